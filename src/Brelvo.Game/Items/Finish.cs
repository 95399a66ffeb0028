namespace Brelvo.Game.Items;

/// <summary>
/// What the items of one collection are made of, for the shader "skin". A finish comes in several tones, and in eight steps: the
/// rarer the item, the finer its lines, the more light in them, and at last they move.
/// </summary>
/// <param name="Tiles">Of the pattern in a metre.</param>
/// <param name="Second">Where the second colour shows: with the pattern's tone, along the item, at its edges, piece by piece.</param>
/// <param name="Body">Gloss, metal, slope of the pieces, depth under glass in metres.</param>
/// <param name="Line">Width, metal, light, light that soaks out beside it.</param>
/// <param name="Sheen">Colours of a soap film, by the view and by the piece; light at flat angles; sparkle.</param>
public sealed record Finish(string Pattern, float Tiles, float[] Second, float[] Body, float[] Line, float[] Sheen, Dictionary<string, Finish.Tone> Tones)
{
    public sealed record Tone(Color Ground, Color Second, Color Line, Color Trim, Color Light);

    /// <summary>What one rarity makes of it.</summary>
    /// <param name="Color">How strong the colours are; below 1 greyer, as if worn.</param>
    /// <param name="Fittings">0 dull iron, 1 the tone's own metal.</param>
    /// <param name="Plain">How much of a bare hand is still skin, and of a grip still cord.</param>
    /// <param name="Halo">Light along the outline.</param>
    public sealed record Step(float Color, float Fittings, float Light, float Lines, float Sheen, float Plain, float Halo, float Movement, float Speed);

    static readonly Color Iron = new(0x4A, 0x4C, 0x54);

    sealed record Data(Step[] Steps, Dictionary<string, Finish> Finishes);

    static Data? _data;
    static Data All => _data ??= DataFile.Read<Data>("items/finishes.jsonc");

    /// <summary>Every finish in every tone and step, as knives wear it.</summary>
    public static IEnumerable<string> Addresses =>
        from finish in All.Finishes
        from tone in finish.Value.Tones.Keys
        from step in Enumerable.Range(0, All.Steps.Length)
        select $"Finishes/{finish.Key}/{tone}/{step}";

    /// <summary>Lists every material as "Finishes/lava/ember/4" for knives and cases, and with "/worn" behind it for hands.</summary>
    public static void AddTo(AssetCatalogue catalogue)
    {
        foreach (string address in Addresses)
        {
            catalogue.Add(address, () => Build(address, "", new(0, 5, 0, -0.35f)));
            catalogue.Add(address + "/worn", () => Build(address, "CUT", new(0, 0, 5, 0.6f)));
        }
    }

    static Material Build(string address, string switches, Vector4 along)
    {
        string[] words = address.Split('/');
        var finish = All.Finishes[words[1]];
        if (finish.Sheen is not [0, 0, _, 0]) switches = $"{switches} RICH".TrimStart();
        return finish.Build(new(new("skin", "skin", switches)) { Name = address }, finish.Tones[words[2]], All.Steps[int.Parse(words[3])], along);
    }

    /// <param name="along">From a place in metres to its share of the way along the item.</param>
    Material Build(Material material, Tone tone, Step step, Vector4 along)
    {
        material.Set("patternMap", FinishPattern.Of(Pattern));
        material.Set("tiles", Tiles);
        material.Set("along", along);
        material.Set("groundColor", Worn(tone.Ground, step.Color));
        material.Set("secondColor", Worn(tone.Second, step.Color));
        material.Set("lineColor", Worn(tone.Line, step.Color));
        material.Set("trimColor", Color.Lerp(Iron, tone.Trim, step.Fittings));
        material.Set("lightColor", tone.Light);
        material.Set("second", Four(Second));
        material.Set("body", Four(Body));
        material.Set("line", Four(Line) * new Vector4(step.Lines, 1, 1, 1));
        material.Set("sheen", Four(Sheen) * step.Sheen + new Vector4(0, 0, step.Halo, 0));
        material.Set("shining", step.Light);
        material.Set("plain", step.Plain);
        material.Set("_AnimatedTexBrightness", step.Movement);
        material.Set("_ScrollXSpeed", step.Speed);
        material.Set("_ScrollYSpeed", step.Speed);
        material.Set("_AnimatedTex", Vector2.One * 2);
        material.Set("_AnimatedColor", 0f);
        material.Set("_StageLight", 0f);
        return material;
    }

    static Color Worn(Color color, float strength)
    {
        byte grey = (byte)((color.R * 3 + color.G * 6 + color.B) / 10 * 0.85f);
        return Color.Lerp(new(grey, grey, grey), color, strength);
    }

    static Vector4 Four(float[] numbers) => new(numbers[0], numbers[1], numbers[2], numbers[3]);
}
