namespace Brelvo.Game.World;

/// <summary>
/// The shared materials of everything in a stage. A material with a colour of its own keeps it; the others glow in the
/// colour of the stage that the player is in.
/// </summary>
public static class StageMaterials
{
    static Dictionary<(string, LevelColors), Material> _made = [];
    static Dictionary<(string, Color), Material> _lights = [];

    /// <summary>For <see cref="Meshes.RampMesh"/>.</summary>
    public static Material Ramp(LevelColors color = LevelColors.None) => PlatformPattern.Of("layers").Material(color);

    /// <summary>For <see cref="Meshes.PadMesh"/> and the frame of a gate.</summary>
    public static Material Pad(LevelColors color = LevelColors.None) => PlatformPattern.Of("cracks").Material(color);

    /// <summary>For hazards, cases and whatever else is not ridden.</summary>
    public static Material Thing => Make("Thing", LevelColors.None, () => new(new("object")));

    /// <summary>For raw stone, which costs next to nothing.</summary>
    public static Material Rock => Make("Rock", LevelColors.None, () => new(new("stone")));

    /// <summary>For rocks that drift high above, in thinner air.</summary>
    public static Material DriftingRock => Make("Drifting rock", LevelColors.None, () =>
    {
        var rock = new Material(new("stone"));
        rock.Set("hazePerMetre", 0.001f);
        return rock;
    });

    /// <summary>For the disc of a gate, in the colour of the stage behind it.</summary>
    public static Material Gate(LevelColors color) => Make("Gate", color, () => GateLight("", Blend.Solid));

    /// <summary>The rays around that disc.</summary>
    public static Material GateRays(LevelColors color) => Make("Gate rays", color, () => GateLight("RAYS", Blend.Add));

    /// <summary>Where a platform will be that is away just now.</summary>
    public static Material Shadow(LevelColors color) => Make("Shadow", color, () =>
    {
        var shadow = new Material(new("object", "ghost")) { Blend = Blend.Add };
        shadow.Set("ghostColor", StagePalette.Of(color).Glow);
        return shadow;
    });

    /// <summary>A crust over fire, hot in any stage.</summary>
    public static Material Lava => Make("Lava", LevelColors.None, () =>
    {
        var lava = Pad(LevelColors.MidOrangeRed).Copy();
        lava.Set("_AnimatedTexBrightness", 2.2f);
        lava.Set("lineWidth", .09f);
        lava.Set("soaked", .5f);
        return lava;
    });

    /// <summary>A laser's beam, in the stage's colour of danger.</summary>
    public static Material Laser => Make("Laser", LevelColors.None, () => Light(new("flat", "beam", "DANGER"), 0.12f, 0.5f, 0));

    public static Material BulletTrail => Make("Bullet trail", LevelColors.None, () => Light(new("flat", "beam", "DANGER"), 0.2f, 0.7f, 1));

    /// <summary>The light around something dangerous.</summary>
    public static Material DangerHalo => Make("Danger halo", LevelColors.None, () => Light(new("flat", "halo", "DANGER"), 0, 1.1f, 0));

    /// <summary>The warm light around a watchman's lantern.</summary>
    public static Material LanternHalo => Make("Lantern halo", LevelColors.None, () =>
    {
        var halo = Light(new("flat", "halo"), 0, .9f, 0);
        halo.Set("lightColor", new Color(0xFF, 0xB0, 0x50));
        return halo;
    });

    /// <summary>The column of light above what is worth a detour.</summary>
    public static Material Column => ColumnOf(new(0xFF, 0xC4, 0x5A));
    public static Material ColumnOf(Color color) => Lit("column", color, () => Light(new("flat", "beam"), .05f, .22f, 1));

    /// <summary>The light that stands on pads which do more than bounce, in their own colour.</summary>
    public static Material PadLight(LevelColors color) => Make("Pad light", color, () =>
    {
        var light = Light(new("flat", "beam"), 0, 0.22f, 1);
        light.Set("lightColor", StagePalette.Of(color).Glow);
        return light;
    });

    /// <summary>A soft light around something small, to be seen from afar.</summary>
    public static Material Halo(Color color) => Lit("halo", color, () => Light(new("flat", "halo"), 0, .35f, 0));

    /// <summary>A beam that stands above what somebody looks for.</summary>
    public static Material Ray(Color color) => Lit("ray", color, () =>
    {
        var ray = Light(new("flat", "beam"), .06f, .45f, 1);
        ray.Set("hazePerMetre", .0003f); // through the whole stage
        return ray;
    });

    static Material Lit(string kind, Color color, Func<Material> make)
    {
        if (_lights.TryGetValue((kind, color), out var light)) return light;
        light = make();
        light.Set("lightColor", color);
        return _lights[(kind, color)] = light;
    }

    static Material GateLight(string switches, Blend blend)
    {
        var light = new Material(new("flat", "gate", switches)) { TwoSided = true, Blend = blend };
        light.Set("patternMap", PatternTexture.Cracks);
        light.Set("hazePerMetre", .0002f); // the goal is seen from the first stone
        return light;
    }

    /// <param name="core">Width of the white middle.</param>
    /// <param name="halo">Strength of the light around it.</param>
    /// <param name="fade">How much it loses until its end.</param>
    static Material Light(Shader shader, float core, float halo, float fade)
    {
        var light = new Material(shader) { TwoSided = true, Blend = Blend.Add };
        light.Set("core", core);
        light.Set("halo", halo);
        light.Set("fade", fade);
        return light;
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
