namespace Brelvo.Engine.Drawing;

/// <summary>Draws one mesh at many places with a single call. The places are poses in the world.</summary>
public sealed class InstancedRenderer : Renderer
{
    Matrix4x4[] _seen = [];

    public required Mesh Mesh { get; set; }
    public required Material Material { get; set; }
    public List<Matrix4x4> Places { get; } = [];
    /// <summary>Places beyond this distance are not drawn.</summary>
    public float Reach { get; set; } = float.PositiveInfinity;

    protected internal override void Show(in View view, DrawList list)
    {
        if (_seen.Length < Places.Count) _seen = new Matrix4x4[Places.Capacity];
        int count = 0;
        float nearest = float.MaxValue;
        foreach (var place in Places)
        {
            var bounds = Mesh.Bounds.Transform(place);
            float distance = Vector3.Distance(bounds.Center, view.Eye) - bounds.Radius;
            if (distance > Reach || bounds.Radius == 0 || !view.Sees(bounds)) continue;
            nearest = MathF.Min(nearest, distance);
            _seen[count++] = place;
        }
        if (count > 0) list.Add(Mesh, Material, _seen, count, nearest);
    }
}
