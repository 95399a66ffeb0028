namespace Brelvo.Engine.Drawing;

/// <summary>
/// A strip between two points that always shows its face: laser beams, columns of light, trails. The shader gets x across (-1 to 1) and y
/// along (0 to 1).
/// </summary>
public sealed class Beam : Renderer
{
    static readonly Mesh Strip = MeshBuilder.Card(bottom: 0);

    /// <summary>Relative to the object.</summary>
    public Vector3 From { get; set; }
    public Vector3 To { get; set; }
    /// <summary>From the middle to one side.</summary>
    public float HalfWidth { get; set; } = 0.5f;
    public required Material Material { get; set; }

    protected internal override void Show(in View view, DrawList list)
    {
        Vector3 from = Object.ToWorld(From), to = Object.ToWorld(To), middle = (from + to) / 2;
        float half = Vector3.Distance(from, to) / 2;
        if (half == 0 || !view.Sees(new(middle, half + HalfWidth))) return;
        var along = to - from;
        var side = Vector3.Normalize(Vector3.Cross(along, view.Eye - from)) * HalfWidth;
        var face = Vector3.Normalize(Vector3.Cross(side, along));
        var world = new Matrix4x4(
            side.X, side.Y, side.Z, 0,
            along.X, along.Y, along.Z, 0,
            face.X, face.Y, face.Z, 0,
            from.X, from.Y, from.Z, 1);
        list.Add(Strip, Strip.Parts[0], Material, world, Vector3.Distance(middle, view.Eye) - half);
    }
}
