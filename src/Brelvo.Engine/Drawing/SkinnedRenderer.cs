using Brelvo.Engine.Objects;

namespace Brelvo.Engine.Drawing;

/// <summary>Draws a mesh that bends with its bones. Bones hang somewhere below the renderer's object.</summary>
public sealed class SkinnedRenderer : Renderer
{
    Vector4[] _rows = [];
    Mesh? _mesh;
    bool _isNew;

    /// <summary>Asked at every frame until it gives a mesh, for one that takes long to build. Until then the one before is shown.</summary>
    public required Func<Mesh?> MeshSource { get; set { field = value; _isNew = true; } }
    /// <summary>Simpler meshes on the same bones, each from so many metres on, the nearest first.</summary>
    public (float From, Func<Mesh?> Mesh)[] FarMeshes { get; init; } = [];
    /// <summary>Metres around its object in which it always is, to skip it when nobody sees it; endless for hands before the eyes.</summary>
    public float Radius { get; init; } = float.PositiveInfinity;
    /// <summary>Beyond this distance nothing is drawn.</summary>
    public float Reach { get; init; } = float.PositiveInfinity;
    public Material? Material { get; set; }
    public required SceneObject[] Bones { get; init; }
    /// <summary>For each bone, the way from the mesh as it was modelled into the bone's own space.</summary>
    public required Matrix4x4[] ToBone { get; init; }

    protected internal override void Show(in View view, DrawList list)
    {
        float distance = Vector3.Distance(Object.Position, view.Eye);
        if (distance > Reach || Radius < float.PositiveInfinity && !view.Sees(new(Object.Position, Radius))) return;
        if (_isNew && MeshSource() is { } mesh) (_mesh, _isNew) = (mesh, false);
        if (_mesh == null || Material == null || !Matrix4x4.Invert(Object.World, out var fromWorld)) return;
        if (_rows.Length == 0) _rows = new Vector4[Bones.Length * 3];
        var toEye = fromWorld * Object.World with { Translation = Object.World.Translation - view.Eye };
        for (int i = 0; i < Bones.Length; i++)
        {
            var m = ToBone[i] * Bones[i].World * toEye;
            _rows[i * 3] = new(m.M11, m.M21, m.M31, m.M41);
            _rows[i * 3 + 1] = new(m.M12, m.M22, m.M32, m.M42);
            _rows[i * 3 + 2] = new(m.M13, m.M23, m.M33, m.M43);
        }
        var shown = _mesh;
        foreach (var (from, far) in FarMeshes) if (distance > from) shown = far() ?? shown;
        foreach (var part in shown.Parts) list.Add(shown, part, Material, Object.World, _rows, distance);
    }
}
