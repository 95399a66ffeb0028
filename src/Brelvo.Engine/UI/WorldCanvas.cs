using Brelvo.Engine.Drawing;
using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI;

/// <summary>
/// A canvas that stands in the world where its object stands, as large as its <see cref="Widget.Width"/> and
/// <see cref="Widget.Height"/> say. Who looks along its forward axis can read it; walls hide it.
/// </summary>
public sealed class WorldCanvas : Canvas
{
    public WorldCanvas() => Add(new Standing(this));

    /// <summary>How large a unit is.</summary>
    public float MetresPerUnit { get; init; } = .01f;

    /// <summary>How finely it is drawn.</summary>
    public float PixelsPerUnit { get; init; } = 2;

    public override float Density => PixelsPerUnit;
    internal override bool IsOnScreen => false;
    protected override Vector2 Room => new(Width ?? 400, Height ?? 100);

    /// <summary>Where the line of sight through a pixel of the window meets the canvas.</summary>
    internal override Vector2 FromWindow(Vector2 pixel)
    {
        if (Camera.Main is not { } camera) return new(float.NaN);
        var view = camera.View;
        var through = view.Through(new(pixel.X / Screen.Width, 1 - pixel.Y / Screen.Height));
        float way = Vector3.Dot(Position - view.Eye, Forward) / Vector3.Dot(through, Forward);
        if (!Matrix4x4.Invert(World, out var back) || way <= 0) return new(float.NaN);
        var point = Vector3.Transform(view.Eye + through * way, back) / MetresPerUnit;
        return (new Vector2(point.X, -point.Y) + Room / 2) * Density;
    }

    /// <summary>Gives the triangles to the cameras as a mesh. A clock that runs changes it in place.</summary>
    sealed class Standing(WorldCanvas canvas) : Renderer
    {
        static readonly Shader Shader = new("ui", "ui", "IN_WORLD");

        readonly List<Material> _materials = [];
        Corner[] _drawn = [];
        Mesh? _mesh;

        protected internal override void Show(in View view, DrawList list)
        {
            var bounds = new Sphere(default, canvas.Room.Length() / 2 * canvas.MetresPerUnit).Transform(canvas.World);
            if (!view.Sees(bounds)) return;
            canvas.Draw();
            if (canvas.Triangles.Batches.Length == 0) return;
            if (_mesh == null || !canvas.Triangles.Corners.SequenceEqual(_drawn)) Make();
            for (int i = 0; i < _mesh!.Parts.Length; i++)
            {
                _materials[i].Set("picture", canvas.Triangles.Batches[i].Texture ?? Atlas.Shared.Texture);
                list.Add(_mesh, _mesh.Parts[i], _materials[i], canvas.World, Vector3.Distance(bounds.Center, view.Eye));
            }
        }

        void Make()
        {
            var triangles = canvas.Triangles;
            if (_mesh == null || _drawn.Length != triangles.Corners.Length || !triangles.Indices.SequenceEqual(_mesh.Indices)) MakeAnew();
            triangles.Corners.CopyTo(_drawn);
            var middle = canvas.Room / 2;
            for (int i = 0; i < _drawn.Length; i++)
            {
                var place = (_drawn[i].Position / canvas.Density - middle) * canvas.MetresPerUnit;
                _mesh!.Vertices[i] = new() { Position = new(place.X, -place.Y, 0), Normal = -Vector3.UnitZ, Uv = _drawn[i].Texel, Color = _drawn[i].Color };
            }
            _mesh!.Version++;
        }

        void MakeAnew()
        {
            var triangles = canvas.Triangles;
            _drawn = new Corner[triangles.Corners.Length];
            var parts = new MeshPart[triangles.Batches.Length];
            for (int i = 0; i < parts.Length; i++) parts[i] = new(triangles.Batches[i].FirstIndex, triangles.Batches[i].Count);
            while (_materials.Count < parts.Length) _materials.Add(new(Shader) { Blend = Blend.Mix, TwoSided = true });
            _mesh = new(new Vertex[_drawn.Length], triangles.Indices.ToArray(), parts);
        }
    }
}
