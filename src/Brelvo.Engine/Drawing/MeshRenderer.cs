namespace Brelvo.Engine.Drawing;

/// <summary>Draws a mesh where its object stands, one material for each of the mesh's parts.</summary>
public sealed class MeshRenderer : Renderer
{
    /// <summary>Off: everything keeps its finest mesh, however far away.</summary>
    public static bool SimplifiesFarAway { get; set; } = true;

    int _seenPose = -1;
    Mesh? _seenMesh;
    Sphere _bounds;

    public Mesh? Mesh { get; set; }

    /// <summary>A simpler mesh of the same parts for the distance, used from <see cref="FarFrom"/> metres on.</summary>
    public Mesh? FarMesh { get; set; }
    public float FarFrom { get; set; } = 120;

    /// <summary>Shared with every renderer that holds the same ones.</summary>
    public Material?[] Materials { get; set; } = [];

    /// <summary>The first slot.</summary>
    public Material? Material
    {
        get => Materials.Length > 0 ? Materials[0] : null;
        set { if (Materials.Length > 0) Materials[0] = value; else Materials = [value]; }
    }

    /// <summary>For things whose shader moves them away from their mesh's place.</summary>
    public bool AlwaysSeen { get; set; }
    /// <summary>Beyond this distance nothing is drawn.</summary>
    public float Reach { get; set; } = float.PositiveInfinity;

    protected internal override void Show(in View view, DrawList list)
    {
        if (Mesh == null) return;
        var world = Object.World;
        if (_seenPose != Object.PoseVersion || _seenMesh != Mesh)
            (_seenPose, _seenMesh, _bounds) = (Object.PoseVersion, Mesh, Mesh.Bounds.Transform(world));
        float distance = Vector3.Distance(_bounds.Center, view.Eye) - _bounds.Radius;
        if (!AlwaysSeen && (distance > Reach || !view.Sees(_bounds))) return;
        var mesh = FarMesh != null && SimplifiesFarAway && distance > FarFrom ? FarMesh : Mesh;
        for (int i = 0; i < mesh.Parts.Length && i < Materials.Length; i++)
            if (Materials[i] is { } material) list.Add(mesh, mesh.Parts[i], material, world, distance);
    }
}
