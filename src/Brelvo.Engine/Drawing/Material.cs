namespace Brelvo.Engine.Drawing;

/// <summary>A shader's two source files in "data/shaders", and the switches it asks for with #ifdef.</summary>
public sealed record Shader(string Vertex, string Fragment, string Switches = "")
{
    public Shader(string name) : this(name, name) { }
}

/// <summary>How drawn pixels join the picture: in place of what is there, mixed with it by their alpha, or added as light.</summary>
public enum Blend { Solid, Mix, Add }

/// <summary>
/// How a surface looks: a shader and the values it reads, by name. Renderers share a material;
/// whoever wants to change one thing alone takes a <see cref="Copy"/> first.
/// </summary>
public sealed class Material(Shader shader) : ShaderValues
{
    /// <summary>From here on things are drawn after all solid ones, the farthest first.</summary>
    public const int Transparent = 3000;

    int? _queue;

    public string Name { get; set; } = shader.Fragment;
    public Shader Shader { get; set; } = shader;
    public Blend Blend { get; set; }
    /// <summary>Also seen from behind.</summary>
    public bool TwoSided { get; set; }

    /// <summary>Lower ones are drawn first. Follows the blending unless set.</summary>
    public int Queue { get => _queue ?? (Blend == Blend.Solid ? 2000 : Transparent); set => _queue = value; }

    public Material Copy()
    {
        var copy = new Material(Shader) { Name = Name, Blend = Blend, TwoSided = TwoSided, _queue = _queue };
        CopyTo(copy);
        return copy;
    }

    public override string ToString() => Name;
}
