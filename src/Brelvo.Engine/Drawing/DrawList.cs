using Brelvo.Engine.Objects;

namespace Brelvo.Engine.Drawing;

/// <summary>One order to the graphics card.</summary>
public struct DrawCall
{
    public Mesh Mesh;
    public MeshPart Part;
    public Material Material;
    public Matrix4x4 World;
    /// <summary>Set for many equal things: their places, of which the first Count are drawn.</summary>
    public Matrix4x4[]? Places;
    public int Count;
    /// <summary>Set for what bends: three rows for each bone.</summary>
    public Vector4[]? Bones;
}

/// <summary>All that one camera draws in this frame, in the order in which it is drawn.</summary>
public sealed class DrawList
{
    DrawCall[] _calls = new DrawCall[256];
    ulong[] _keys = new ulong[256];
    int[] _order = new int[256];
    readonly Dictionary<Material, int> _materials = [];

    public int Count { get; private set; }
    public ref readonly DrawCall this[int index] => ref _calls[_order[index]];

    public void Add(Mesh mesh, MeshPart part, Material material, in Matrix4x4 world, float distance) =>
        Add(new() { Mesh = mesh, Part = part, Material = material, World = world }, distance);

    public void Add(Mesh mesh, Material material, Matrix4x4[] places, int count, float distance) =>
        Add(
            new()
            {
                Mesh = mesh, Part = new(0, mesh.Indices.Length), Material = material,
                World = Matrix4x4.Identity, Places = places, Count = count,
            },
            distance);

    /// <param name="world">From the places that the bones give to the world.</param>
    public void Add(Mesh mesh, MeshPart part, Material material, in Matrix4x4 world, Vector4[] bones, float distance) =>
        Add(new() { Mesh = mesh, Part = part, Material = material, World = world, Bones = bones }, distance);

    void Add(in DrawCall call, float distance)
    {
        if (Count == _calls.Length)
        {
            Array.Resize(ref _calls, Count * 2);
            Array.Resize(ref _keys, Count * 2);
            Array.Resize(ref _order, Count * 2);
        }
        _calls[Count] = call;
        _keys[Count] = Key(call.Material, distance);
        _order[Count] = Count;
        Count++;
    }

    // Solid things nearest first, so that they hide the rest before it costs anything; within 16 metres they are grouped by
    // material. Transparent things farthest first, or they would hide each other.
    ulong Key(Material material, float distance)
    {
        if (!_materials.TryGetValue(material, out int number)) _materials[material] = number = _materials.Count;
        const ulong deepest = 0xFFFFFF;
        ulong depth = (ulong)Math.Clamp(distance * 16, 0, deepest);
        ulong order = material.Queue < Material.Transparent
            ? Math.Min(depth >> 8, 0xFFF) << 40 | (ulong)(uint)(number & 0xFFFF) << 24 | depth
            : deepest - depth << 16 | (uint)(number & 0xFFFF);
        return (ulong)material.Queue << 52 | order;
    }

    /// <summary>Gathers what the view sees on these layers.</summary>
    internal void Gather(in View view, LayerMask layers, LayerMask except)
    {
        Count = 0;
        _materials.Clear();
        foreach (var renderer in Renderer.All)
            if (layers.Has(renderer.Object.Layer) && !except.Has(renderer.Object.Layer)) renderer.Show(view, this);
        _keys.AsSpan(0, Count).Sort(_order.AsSpan(0, Count));
    }
}
