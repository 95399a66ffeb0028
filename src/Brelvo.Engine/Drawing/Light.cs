using Brelvo.Engine.Objects;

namespace Brelvo.Engine.Drawing;

/// <summary>Light from far away that falls along its object's forward axis.</summary>
public sealed class Light : Component
{
    static List<Light> _all = [];

    public Color Color { get; set; } = Color.White;
    public float Strength { get; set; } = 1;

    protected override void OnEnable() => _all.Add(this);
    protected override void OnDisable() => _all.Remove(this);

    /// <summary>The strongest light is the one that shaders know: "sunDir" leads towards it, "sunColor" is its amount of light.</summary>
    internal static void Publish()
    {
        Light? sun = null;
        foreach (var light in _all) if (sun == null || light.Strength > sun.Strength) sun = light;
        if (sun == null) return;
        ShaderValues.Global.Set("sunDir", -sun.Object.Forward);
        ShaderValues.Global.Set("sunColor", sun.Color.ToLight() * sun.Strength);
    }
}
