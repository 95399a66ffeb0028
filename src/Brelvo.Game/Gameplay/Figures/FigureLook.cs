using Brelvo.Game.Gameplay.Ghosts;
using Brelvo.Game.World;

namespace Brelvo.Game.Gameplay.Figures;

/// <summary>What runners look like from outside: solid when they fall, light when they are ghosts.</summary>
public static class FigureLook
{
    /// <summary>Leaning into the wind with the arms spread, one knee ahead.</summary>
    static readonly Dictionary<string, Vector2> Gliding = new()
    {
        ["Body"] = new(28, 0), ["Head"] = new(-20, 0),
        ["Right Upper arm"] = new(20, 50), ["Left Upper arm"] = new(38, -66), ["Right Lower arm"] = new(-40, 0), ["Left Lower arm"] = new(-24, 0),
        ["Right Upper leg"] = new(-68, 5), ["Right Lower leg"] = new(72, 0), ["Left Upper leg"] = new(4, -6), ["Left Lower leg"] = new(38, 0),
    };

    static Dictionary<string, Mesh> _limbs = [];
    static Mesh? _runner;

    /// <summary>For the limbs of a <see cref="Ragdoll"/>.</summary>
    public static Component Limb(Limb limb)
    {
        if (!_limbs.TryGetValue(limb.Name, out var mesh)) _limbs[limb.Name] = mesh = FigureMesh.Build(limb);
        return new MeshRenderer { Mesh = mesh, Material = StageMaterials.Thing };
    }

    /// <summary>A runner of light, who hides nothing behind him.</summary>
    public static SceneObject Ghost(Color color)
    {
        var light = new MeshRenderer { Mesh = _runner ??= FigureMesh.Build(Gliding), Material = GhostLight(color) };
        var halo = new Beam { From = new(0, -1.8f, 0), To = new(0, 1.8f, 0), HalfWidth = 1.4f, Material = new(new("flat", "halo")) { TwoSided = true, Blend = Blend.Add } };
        halo.Material.Set("lightColor", color);
        return new("Runner") { Components = { light, halo, new GhostPlayerModelAnimationController { Renderer = light, Halo = halo } } };
    }

    static Material GhostLight(Color color)
    {
        var material = new Material(new("object", "ghost")) { Name = "Ghost", Blend = Blend.Add };
        material.Set("ghostColor", color);
        return material;
    }
}
