using Brelvo.Engine.Drawing;
using Brelvo.Engine.Physics;
using Brelvo.Game.Level.Look;

namespace Brelvo.Game.Gameplay;

/// <summary>What runners look like from outside: solid when they fall, light when they are ghosts.</summary>
public static class FigureLook
{
    /// <summary>Leaning into the wind with the arms spread, one knee ahead.</summary>
    static readonly Dictionary<string, Vector2> Gliding = new()
    {
        ["Body"] = new(22, 0), ["Head"] = new(-14, 0),
        ["Right Upper arm"] = new(-30, 48), ["Left Upper arm"] = new(-12, -62), ["Right Lower arm"] = new(28, 0), ["Left Lower arm"] = new(34, 0),
        ["Right Upper leg"] = new(38, 6), ["Right Lower leg"] = new(-62, 0), ["Left Upper leg"] = new(-26, -8), ["Left Lower leg"] = new(-30, 0),
    };

    static Dictionary<string, Mesh> _limbs = [];
    static Dictionary<Color, Material> _ghosts = [];
    static Mesh? _runner;

    /// <summary>For the limbs of a <see cref="Ragdoll"/>.</summary>
    public static Component Limb(Limb limb)
    {
        if (!_limbs.TryGetValue(limb.Name, out var mesh)) _limbs[limb.Name] = mesh = FigureMesh.Build(limb);
        return new MeshRenderer { Mesh = mesh, Material = StageMaterials.Thing };
    }

    /// <summary>A runner of light, who hides nothing behind him.</summary>
    public static SceneObject Ghost(Color color) =>
        new("Runner") { Components = { new MeshRenderer { Mesh = _runner ??= FigureMesh.Build(Gliding), Material = GhostLight(color) } } };

    static Material GhostLight(Color color)
    {
        if (_ghosts.TryGetValue(color, out var material)) return material;
        material = new(new("object", "ghost")) { Name = "Ghost", Blend = Blend.Add };
        material.Set("ghostColor", color);
        material.Set("_Transparency", 1f);
        return _ghosts[color] = material;
    }
}
