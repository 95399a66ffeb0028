namespace Brelvo.Engine.Objects;

/// <summary>Where the object stands: a pose relative to its parent, and the world matrix that follows from it.</summary>
public partial class SceneObject
{
    Vector3 _localPosition, _localScale = Vector3.One;
    Quaternion _localRotation = Quaternion.Identity;
    Matrix4x4 _world = Matrix4x4.Identity;
    bool _moved = true;
    int _version;

    /// <summary>Called when the world pose changes, once until somebody has read the new one.</summary>
    internal Action? Moved;

    /// <summary>Changes whenever the world pose does; whoever keeps something worked out from the pose compares it.</summary>
    public int PoseVersion { get { _ = World; return _version; } }

    public Vector3 LocalPosition { get => _localPosition; set { _localPosition = value; MarkMoved(); } }
    public Quaternion LocalRotation { get => _localRotation; set { _localRotation = value; MarkMoved(); } }
    public Vector3 LocalScale { get => _localScale; set { _localScale = value; MarkMoved(); } }

    public Vector3 Position
    {
        get => World.Translation;
        set => LocalPosition = Parent == null || !Matrix4x4.Invert(Parent.World, out var inverse) ? value : Vector3.Transform(value, inverse);
    }

    public Quaternion Rotation
    {
        get => Parent == null ? _localRotation : Parent.Rotation * _localRotation;
        set => LocalRotation = Parent == null ? value : Quaternion.Inverse(Parent.Rotation) * value;
    }

    /// <summary>The scale in the world, as far as turned parents allow one.</summary>
    public Vector3 Scale => Parent == null ? _localScale : Parent.Scale * _localScale;

    /// <summary>The upright turn that looks along a direction.</summary>
    public static Quaternion Toward(Vector3 along) =>
        Quaternion.CreateFromYawPitchRoll(MathF.Atan2(along.X, along.Z), -MathF.Asin(along.Y / along.Length()), 0);

    /// <summary>Forward is +Z, right is +X, up is +Y.</summary>
    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);
    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);
    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Matrix4x4 World
    {
        get
        {
            if (!_moved) return _world;
            _moved = false;
            _version++;
            _world = Matrix4x4.CreateScale(_localScale) * Matrix4x4.CreateFromQuaternion(_localRotation) * Matrix4x4.CreateTranslation(_localPosition);
            if (Parent != null) _world *= Parent.World;
            return _world;
        }
    }

    /// <summary>Turns the forward axis to a point and stays upright.</summary>
    public void LookAt(Vector3 point)
    {
        var ahead = point - Position;
        if (ahead.LengthSquared() > 1e-12f) Rotation = Toward(ahead);
    }

    public Vector3 ToWorld(Vector3 local) => Vector3.Transform(local, World);

    private protected void MarkMoved()
    {
        if (_moved) return;
        _moved = true;
        Moved?.Invoke();
        foreach (var child in _children) child.MarkMoved();
    }
}
