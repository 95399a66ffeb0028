using Brelvo.Engine.Drawing;

namespace Brelvo.Game.Level.Look;

/// <summary>
/// The shared materials of everything in a stage. A material with a colour of its own keeps it; the others glow in the
/// colour of the stage that the player is in.
/// </summary>
public static class StageMaterials
{
    static Dictionary<(string, LevelColors), Material> _made = [];

    /// <summary>For <see cref="Meshes.RampMesh"/>.</summary>
    public static Material Ramp(LevelColors color = LevelColors.None) => Make("Ramp", color, () => Surface(PatternTexture.Layers, 0.07f, 0.12f, new(1 / 20f, 1 / 10f)));

    /// <summary>For <see cref="Meshes.PadMesh"/> and the frame of a gate.</summary>
    public static Material Pad(LevelColors color = LevelColors.None) => Make("Pad", color, () => Surface(PatternTexture.Cracks, 0.13f, 0.06f, new(1 / 7f, 1 / 7f)));

    /// <summary>For hazards, cases, rocks and whatever else is not ridden.</summary>
    public static Material Thing => Make("Thing", LevelColors.None, () => new(new("object")));

    /// <summary>For the disc of a gate, in the colour of the stage behind it.</summary>
    public static Material Gate(LevelColors color) => Make("Gate", color, () => new(new("flat", "gate")) { TwoSided = true });

    /// <param name="drift">Tiles that the moving light drifts along the ride in a second.</param>
    /// <param name="tiles">Tiles per metre along and across the ride.</param>
    static Material Surface(Texture pattern, float lineWidth, float drift, Vector2 tiles)
    {
        var material = new Material(new("surface"));
        material.Set("patternMap", pattern);
        material.Set("lineWidth", lineWidth);
        material.Set("brightness", 0.9f);
        material.Set("drift", drift);
        material.Set("tiles", tiles);
        material.Set("movingLight", 1f);
        return material;
    }

    static Material Make(string name, LevelColors color, Func<Material> make)
    {
        if (_made.TryGetValue((name, color), out var material)) return material;
        material = make();
        material.Name = color == LevelColors.None ? name : $"{name} {color}";
        if (color != LevelColors.None)
        {
            material.Set("_ColorID", (float)color);
            material.Set("_GlowColor", StagePalette.Of(color).Glow);
        }
        return _made[(name, color)] = material;
    }
}
