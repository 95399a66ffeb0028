using Brelvo.Engine.Objects;

namespace Brelvo.Engine.Physics;

public sealed class BoxCollider : Collider
{
    Vector3 _center, _size = Vector3.One;

    public Vector3 Center { get => _center; set => Change(ref _center, value); }
    public Vector3 Size { get => _size; set => Change(ref _size, value); }

    private protected override void Stand(Solid solid, in Matrix4x4 pose) =>
        solid.Place(Form.Box, Matrix4x4.CreateScale(_size) * Matrix4x4.CreateTranslation(_center) * pose);
}

/// <summary>A triangular prism that lies along z with an edge on top: a ridge with two faces, or a ramp with one.</summary>
public sealed class WedgeCollider : Collider
{
    Vector3 _center, _size = Vector3.One;
    float _edge;
    Form _form = Ridge;
    static readonly Form Ridge = Form.Wedge(0);

    public Vector3 Center { get => _center; set => Change(ref _center, value); }
    public Vector3 Size { get => _size; set => Change(ref _size, value); }

    /// <summary>Where the upper edge stands: 0 in the middle, -0.5 or 0.5 over one side.</summary>
    public float Edge { get => _edge; set { _form = value == 0 ? Ridge : Form.Wedge(value); Change(ref _edge, value); } }

    private protected override void Stand(Solid solid, in Matrix4x4 pose) =>
        solid.Place(_form, Matrix4x4.CreateScale(_size) * Matrix4x4.CreateTranslation(_center) * pose);
}

/// <summary>A ball; an object scaled unevenly gives it its greatest scale.</summary>
public sealed class SphereCollider : Collider
{
    Vector3 _center;
    float _radius = .5f;

    public Vector3 Center { get => _center; set => Change(ref _center, value); }
    public float Radius { get => _radius; set => Change(ref _radius, value); }

    private protected override void Stand(Solid solid, in Matrix4x4 pose)
    {
        var centre = Vector3.Transform(_center, pose);
        solid.PlaceRound(centre, centre, _radius * pose.GreatestScale());
    }
}

/// <summary>An upright capsule; Height is its whole height.</summary>
public sealed class CapsuleCollider : Collider
{
    Vector3 _center;
    float _radius = .5f, _height = 2;

    public Vector3 Center { get => _center; set => Change(ref _center, value); }
    public float Radius { get => _radius; set => Change(ref _radius, value); }
    public float Height { get => _height; set => Change(ref _height, value); }

    private protected override void Stand(Solid solid, in Matrix4x4 pose)
    {
        var half = new Vector3(0, MathF.Max(_height / 2 - _radius, 0), 0);
        solid.PlaceRound(Vector3.Transform(_center - half, pose), Vector3.Transform(_center + half, pose), _radius * pose.GreatestScale());
    }
}

/// <summary>Any surface made of triangles. It can be touched from both sides and has no inside.</summary>
public sealed class MeshCollider : Collider
{
    Form? _form;

    /// <summary>Corners, and three of them for each triangle.</summary>
    public (Vector3[] Points, int[] Triangles) Mesh { set => Change(ref _form, new Form(value.Points, value.Triangles, true)); }

    private protected override void Stand(Solid solid, in Matrix4x4 pose) =>
        solid.Place(_form ?? throw new InvalidOperationException($"{this} has no mesh."), pose);
}
