using Brelvo.Engine.Objects;
using Jitter2;
using Jitter2.Collision.Shapes;
using Jitter2.Dynamics;
using Jitter2.Dynamics.Constraints;

namespace Brelvo.Engine.Physics;

/// <summary>One limb of a standing figure: an upright capsule, hanging on another limb.</summary>
/// <param name="Length">From end to end.</param>
/// <param name="HangsOn">The limb that it hangs on, by its place in the list; the first hangs on none.</param>
/// <param name="Joint">Where the two are joined.</param>
/// <param name="Bend">By how many degrees the joint gives.</param>
public sealed record Limb(string Name, Vector3 Middle, float Radius, float Length, int HangsOn = -1, Vector3 Joint = default, float Bend = 60);

/// <summary>
/// A limp figure that falls, is thrown and comes to rest. Each limb is an object below this one.
/// </summary>
public sealed class Ragdoll : Component
{
    /// <summary>A person of 1.8 metres whose feet stand one metre below the middle.</summary>
    public static readonly Limb[] Person =
    [
        new("Body", new(0, .22f, 0), .19f, .66f),
        new("Head", new(0, .71f, 0), .13f, .3f, 0, new(0, .56f, 0), 40),
        .. Both("Upper arm", new(.2f, .27f, 0), .065f, .36f, 0, new(.2f, .41f, 0), 110),
        .. Both("Lower arm", new(.2f, -.03f, 0), .055f, .36f, 2, new(.2f, .13f, 0), 80),
        .. Both("Upper leg", new(.11f, -.3f, 0), .095f, .48f, 0, new(.11f, -.1f, 0), 70),
        .. Both("Lower leg", new(.11f, -.75f, 0), .08f, .5f, 6, new(.11f, -.52f, 0), 70),
    ];

    static Limb[] Both(string name, Vector3 middle, float radius, float length, int on, Vector3 joint, float bend) =>
    [
        new("Right " + name, middle, radius, length, on, joint, bend),
        new("Left " + name, middle with { X = -middle.X }, radius, length, on == 0 ? 0 : on + 1, joint with { X = -joint.X }, bend),
    ];

    public Limb[] Limbs { get; init; } = Person;
    RigidBody[] _bodies = [];
    SceneObject[] _shown = [];
    (Vector3 Position, Quaternion Rotation)[] _last = [];

    /// <summary>The objects of its limbs, in the order of the list. What hangs on one moves with it.</summary>
    public IReadOnlyList<SceneObject> Shown => _shown;

    /// <summary>Where its first limb is drawn.</summary>
    public Vector3 Middle => _shown.Length > 0 ? _shown[0].Position : Object.Position;

    /// <summary>Sends the whole figure off, tumbling a little.</summary>
    public void Throw(Vector3 velocity)
    {
        foreach (var body in _bodies) body.Velocity += velocity;
        if (_bodies.Length > 0)
            _bodies[0].AngularVelocity += Vector3.Cross(Vector3.UnitY, velocity) * .15f
                + Object.Right * MathF.Min(velocity.Length() * .25f, 7);
    }

    protected override void OnAwake() => _shown = [.. Limbs.Select(limb => Object.Add(new SceneObject(limb.Name) { LocalPosition = limb.Middle }))];

    protected override void OnEnable() => Bodies.Add(this);
    protected override void OnDisable() => Bodies.Remove(this);

    internal void Build(World world)
    {
        _bodies = [.. Limbs.Select((limb, i) =>
        {
            var body = world.CreateRigidBody();
            body.Tag = this;
            body.AddShape(new CapsuleShape(limb.Radius, MathF.Max(limb.Length - 2 * limb.Radius, 0)));
            (body.Position, body.Orientation) = (_shown[i].Position, _shown[i].Rotation);
            (body.EnableCcd, body.Friction, body.Damping) = (true, .4f, (.002f, .01f));
            return body;
        })];
        for (int i = 0; i < Limbs.Length; i++)
        {
            if (Limbs[i].HangsOn < 0) continue;
            var other = _bodies[Limbs[i].HangsOn];
            world.CreateConstraint<BallSocket>(other, _bodies[i]).Initialize(Object.ToWorld(Limbs[i].Joint));
            world.CreateConstraint<ConeLimit>(other, _bodies[i]).Initialize(Object.Up, AngularLimit.FromDegree(0, Limbs[i].Bend));
        }
        _last = new (Vector3, Quaternion)[_bodies.Length];
        Remember();
    }

    internal void Clear(World world)
    {
        foreach (var body in _bodies) world.Remove(body);
        _bodies = [];
    }

    internal void Remember()
    {
        for (int i = 0; i < _bodies.Length; i++) _last[i] = (_bodies[i].Position, _bodies[i].Orientation);
    }

    internal void Draw(float betweenSteps)
    {
        for (int i = 0; i < _bodies.Length; i++)
        {
            _shown[i].Position = Vector3.Lerp(_last[i].Position, _bodies[i].Position, betweenSteps);
            _shown[i].Rotation = Quaternion.Slerp(_last[i].Rotation, _bodies[i].Orientation, betweenSteps);
        }
    }
}
