namespace Brelvo.Engine.Physics;

/// <summary>What the capsule touches without running into it, and how its object is drawn.</summary>
public sealed partial class CharacterMotor
{
    /// <summary>So near counts as touched.</summary>
    const float Feel = .02f;
    /// <summary>Deeper than this something has moved into the capsule, which then gives way.</summary>
    const float Pressed = .005f;

    Vector3 _previous, _shown = new(float.NaN); // the first place is always news

    void Touch(Collider collider)
    {
        if (!Touches.Contains(collider)) Touches.Add(collider);
    }

    /// <summary>Gives way to bodies that were moved into the capsule by code.</summary>
    void GetOut()
    {
        for (int tries = 0; tries < 4; tries++)
        {
            bool pressed = false;
            foreach (int i in Space.Near(Position, default, new(Radius, Height / 2, Radius)))
            {
                var other = Space.At(i);
                if (other.IsTrigger || other.Motor == this || other.Solid.IsShell || !other.Solid.Touches(Capsule(-Pressed), Position)) continue;
                if (!Hull.Inside(Capsule(0), new Hull(other.Solid, Position), out var wayOut, out float depth)) continue;
                Position += wayOut * (depth + Skin);
                Touch(other);
                pressed = true;
            }
            if (!pressed) return;
        }
    }

    /// <summary>Notices what it stands on, what came close by itself, and the triggers along the way.</summary>
    void FeelAround()
    {
        foreach (int i in Space.Near(Position, default, new(Radius + Feel, Height / 2 + Feel, Radius + Feel)))
            if (Space.At(i) is { IsTrigger: false } other && other.Motor != this && other.Solid.Touches(Capsule(Feel), Position)) Touch(other);
        foreach (var (from, move) in Way)
            foreach (int i in Space.Near(from, move, new(Radius, Height / 2, Radius)))
                if (Space.At(i) is { IsTrigger: true } other && other.Motor != this && other.Solid.Touches(Capsule(0, move), from)) Touch(other);
    }

    readonly Vector3[] _segment = new Vector3[2];

    Hull Capsule(float more, Vector3 way = default)
    {
        (_segment[0], _segment[1]) = (new(0, -HalfSegment, 0), new(0, HalfSegment, 0));
        return new(_segment, 0, 2, default, Radius + more, default, way);
    }

    protected override void OnEnable()
    {
        Adopt();
        _previous = Object.Position; // goes on from where it was last drawn
        PhysicsStep.Motors.Add(this);
    }

    protected override void OnDisable()
    {
        PhysicsStep.Motors.Remove(this);
        Way.Clear();
    }

    /// <summary>While a step runs, the object stands where the capsule is. Whoever moved the object itself moved the character.</summary>
    internal void Stand()
    {
        Adopt();
        Show(Position);
    }

    internal void Draw(float betweenSteps) => Show(Vector3.Lerp(_previous, Position, betweenSteps));

    void Adopt()
    {
        if (Object.LocalPosition != _shown) SetPosition(Object.Position);
    }

    void Show(Vector3 position)
    {
        Object.Position = position;
        _shown = Object.LocalPosition;
    }
}
