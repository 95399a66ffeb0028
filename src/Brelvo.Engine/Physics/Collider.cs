using Brelvo.Engine.Objects;

namespace Brelvo.Engine.Physics;

/// <summary>
/// A shape that others can touch: there while it is enabled, and always where its object is, with its scale.
/// Its object's tag says what it is, its layer who looks for it.
/// </summary>
public abstract class Collider : Component
{
    static int _lastId;

    internal readonly Solid Solid = new();
    /// <summary>Its place among all colliders; -1 while it is off.</summary>
    internal int Place = -1;
    internal bool IsStale;
    /// <summary>How often it was switched on: contacts know by it that a collider was off in between.</summary>
    internal int Switched;

    public int Id { get; } = ++_lastId;

    /// <summary>Felt by others but not solid.</summary>
    public bool IsTrigger { get; set; }

    /// <summary>The motor that carries it, if it belongs to a character.</summary>
    public CharacterMotor? Motor { get; private set; }

    /// <summary>The point of the collider nearest to this one, which is the point itself when it lies inside.</summary>
    public Vector3 ClosestPoint(Vector3 point)
    {
        Refresh();
        return Space.Nearest(Solid, point);
    }

    /// <summary>Puts the shape where its object is.</summary>
    private protected abstract void Stand(Solid solid, in Matrix4x4 pose);

    /// <summary>For setters: the shape changed, so it has to be worked out again before the next question.</summary>
    private protected void Change<T>(ref T field, T value)
    {
        field = value;
        MarkStale();
    }

    internal void StandUp()
    {
        IsStale = false;
        Stand(Solid, Object.World);
    }

    void Refresh()
    {
        if (Place >= 0) Space.Refresh(); else StandUp();
    }

    void MarkStale()
    {
        if (IsStale || Place < 0) return;
        IsStale = true;
        Space.Stale(this);
    }

    protected sealed override void OnEnable()
    {
        Motor = Object.FindAbove<CharacterMotor>();
        Switched++;
        StandUp();
        Space.Add(this);
        Object.Moved += MarkStale;
    }

    protected sealed override void OnDisable()
    {
        Object.Moved -= MarkStale;
        Space.Remove(this);
    }
}
