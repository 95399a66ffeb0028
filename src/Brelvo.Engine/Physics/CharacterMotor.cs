using Brelvo.Engine.Objects;

namespace Brelvo.Engine.Physics;

/// <summary>
/// Moves a character as an upright capsule that slides along whatever is in its way and never passes through it, however
/// fast. Its object is drawn between the last two steps, and stands at the true place while a step runs.
/// </summary>
public sealed partial class CharacterMotor : Component
{
    /// <summary>How far the capsule keeps from what it hit.</summary>
    const float Skin = .001f;
    const float GroundProbe = .05f;

    public float Radius { get; set; } = .5f;
    public float Height { get; set; } = 2;
    /// <summary>In degrees; steeper ground carries nobody.</summary>
    public float MaxStableSlope { get; set; } = 40;
    public ICharacterController? Controller { get; set; }
    /// <summary>Off: the controller hears of no touched colliders.</summary>
    public bool ReportsTouches { get; set; } = true;

    /// <summary>The middle of the capsule after the last move.</summary>
    public Vector3 Position { get; private set; }
    /// <summary>What is left of the velocity after sliding. The next step begins with it.</summary>
    public Vector3 Velocity;
    public bool OnStableGround { get; private set; }
    public bool OnAnyGround { get; private set; }
    public Vector3 Up => Vector3.UnitY;

    internal readonly List<Collider> Touches = [];
    /// <summary>The straight stretches of the last move: triggers feel the whole way.</summary>
    internal readonly List<(Vector3 From, Vector3 Move)> Way = [];

    float HalfSegment => MathF.Max(Height / 2 - Radius, 0);
    float _ungrounded;
    Vector3? _target;

    /// <summary>Lets go of the ground for this long, even if it is still there.</summary>
    public void ForceUnground(float seconds)
    {
        _ungrounded = MathF.Max(_ungrounded, seconds);
        OnStableGround = OnAnyGround = false;
    }

    /// <summary>Puts the character there at once, whatever is between, and draws it there.</summary>
    public void SetPosition(Vector3 position)
    {
        Position = _previous = position;
        _target = null;
        Way.Clear();
        Touches.Clear();
        Show(position);
    }

    /// <summary>Goes there at the start of the next step, as far as nothing is in the way. The velocity stays.</summary>
    public void MoveTo(Vector3 position) => _target = position;

    internal void Step(float seconds)
    {
        try { Move(seconds); }
        catch (Exception error) { Log.Unhandled($"{this} (step)", error); }
    }

    void Move(float seconds)
    {
        _previous = Position;
        Touches.Clear();
        Way.Clear();
        Touches.Clear();
        Controller?.BeforeMove(seconds);
        if (!IsRunning) return;
        GoToTarget();
        GetOut();
        FindGround(seconds);
        Controller?.UpdateVelocity(ref Velocity, seconds);
        if (!IsRunning) return;
        if (OnStableGround && Velocity.Y > 0 && _ungrounded <= 0) Velocity.Y = 0; // stable ground holds the feet until it is told to let go
        Slide(seconds);
        FeelAround();
        Show(Position);
        Controller?.AfterMove(seconds);
        if (ReportsTouches) for (int i = 0; i < Touches.Count; i++) Controller?.Touched(Touches[i]);
    }

    void FindGround(float seconds)
    {
        OnStableGround = OnAnyGround = false;
        if ((_ungrounded -= seconds) > 0 || Sweep(Position, new(0, -GroundProbe, 0)) is not { Hit: not null, Normal: var normal } || normal.Y < .05f) return;
        OnAnyGround = true;
        OnStableGround = normal.Y >= MathF.Cos(MaxStableSlope * MathF.PI / 180);
    }

    void GoToTarget()
    {
        if (_target is not { } target) return;
        _target = null;
        var way = Sweep(Position, target - Position);
        Position += way.Move * way.Time + way.Normal * Skin;
    }

    void Slide(float seconds)
    {
        Span<Vector3> planes = stackalloc Vector3[8];
        for (int i = 0; i < planes.Length && seconds > 1e-6f; i++)
        {
            var move = Velocity * seconds;
            if (move.LengthSquared() < 1e-12f) return;
            var way = Sweep(Position, move);
            Way.Add((Position, move * way.Time));
            Position += move * way.Time + way.Normal * (Skin + way.Lift);
            if (way.Hit == null) return;
            Touch(way.Hit);
            seconds *= 1 - way.Time;
            planes[i] = way.Normal;
            Velocity = Along(Velocity, planes[..(i + 1)]);
        }
    }

    /// <summary>What is left of a velocity that may enter none of the planes: along one, along the crease of two, or nothing.</summary>
    static Vector3 Along(Vector3 velocity, ReadOnlySpan<Vector3> planes)
    {
        for (int i = planes.Length - 1; i >= 0; i--)
            if (velocity - planes[i] * MathF.Min(0, Vector3.Dot(velocity, planes[i])) is var slid && Free(slid, planes)) return slid;
        for (int i = planes.Length - 1; i > 0; i--)
            for (int j = 0; j < i; j++)
            {
                var crease = Vector3.Cross(planes[i], planes[j]);
                if (crease.LengthSquared() < 1e-8f) continue;
                crease = Vector3.Normalize(crease);
                if (crease * Vector3.Dot(velocity, crease) is var slid && Free(slid, planes)) return slid;
            }
        return default;
    }

    static bool Free(Vector3 velocity, ReadOnlySpan<Vector3> planes)
    {
        foreach (var normal in planes) if (Vector3.Dot(velocity, normal) < -1e-3f) return false;
        return true;
    }

    CapsuleSweep Sweep(Vector3 from, Vector3 move)
    {
        var sweep = new CapsuleSweep(from, move, Radius, HalfSegment);
        foreach (int i in Space.Near(from, move, new(Radius + .01f, Height / 2 + .01f, Radius + .01f)))
            if (Space.At(i) is { IsTrigger: false } collider && collider.Motor != this) sweep.Against(collider);
        return sweep;
    }
}
