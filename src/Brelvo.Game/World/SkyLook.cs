using System.Text.Json.Serialization;

namespace Brelvo.Game.World;

/// <summary>One sky, as it stands in its file. The words are those of the shader that paints it.</summary>
public sealed record SkyLook
{
    /// <summary>A colour, and how far the stage's own is pulled towards it.</summary>
    public sealed record Tone(Color To, float By)
    {
        public static Color Pull(Color color, Tone? tone) => tone == null ? color : Color.Lerp(color, tone.To, tone.By);
    }

    public sealed record Tones(Tone? Zenith, Tone? Horizon, Tone? Deep, Tone? Corona);

    static SkyLook[]? _all;

    public string Key { get; init; } = "";
    public int Id { get; init; }
    public float Glow { get; init; } = 4.2f;
    public float Stars { get; init; } = 1;
    public float[] Arch { get; init; } = [0, -.62f, .545f, .075f];
    public float ArchLight { get; init; } = 1;
    public float[] Banks { get; init; } = [.075f, .034f, .26f, 3];
    public float[] Walls { get; init; } = [0, 0];
    public float Ceiling { get; init; }
    public float Curtains { get; init; }
    public float[] Sea { get; init; } = [1.1f, 1];
    public float Haze { get; init; } = .0028f;
    /// <summary>Of the dust in the air: metres that it sinks in a second, and how much larger it is.</summary>
    public float[] Dust { get; init; } = [0, 0];
    /// <summary>The light by which one knows it from the others, where it is sold.</summary>
    public Color Mark { get; init; } = new(0xFF, 0xE0, 0xB0);
    [JsonPropertyName("tones")] public Tones Mood { get; init; } = new(null, null, null, null);

    public static IReadOnlyList<SkyLook> All => _all ??= DataFile.Read<SkyLook[]>("look/skies.jsonc");
    /// <summary>The first one for a name that none has.</summary>
    public static SkyLook Of(string key) => All.FirstOrDefault(s => s.Key == key) ?? All[0];

    /// <summary>A stage's colours under this sky.</summary>
    public StagePalette Shade(StagePalette stage) => stage with
    {
        Zenith = Tone.Pull(stage.Zenith, Mood.Zenith),
        Horizon = Tone.Pull(stage.Horizon, Mood.Horizon),
        Deep = Tone.Pull(stage.Deep, Mood.Deep),
        Corona = Tone.Pull(stage.Corona, Mood.Corona),
    };

    /// <summary>Tells the material that paints the sky what to paint.</summary>
    public void Describe(Material paint)
    {
        paint.Set("skyGlow", Glow);
        paint.Set("skyStars", Stars);
        paint.Set("skyArch", new Vector4(Arch));
        paint.Set("skyArchLight", ArchLight);
        paint.Set("skyBanks", new Vector4(Banks));
        paint.Set("skyWalls", new Vector2(Walls));
        paint.Set("skyCeiling", Ceiling);
        paint.Set("skyCurtains", Curtains);
        paint.Set("skySea", new Vector2(Sea));
    }
}
