using Brelvo.Engine.Objects;

namespace Brelvo.Engine.Input;

/// <summary>Four keys that together point somewhere.</summary>
public readonly record struct Cross(Key Up, Key Down, Key Left, Key Right)
{
    internal Vector2 Value
    {
        get
        {
            var value = new Vector2(One(Right) - One(Left), One(Up) - One(Down));
            return value == default ? value : Vector2.Normalize(value);
        }
    }

    static int One(Key key) => Devices.IsDown(key) ? 1 : 0;
}

/// <summary>An action with a direction: walking, looking, scrolling. What is moved furthest counts.</summary>
public sealed class VectorAction(string name, Axes[] axes, params Cross[] keys) : InputAction(name)
{
    bool _moving;

    /// <summary>In every frame in which it moves.</summary>
    public readonly GameEvent<Vector2> Performed = new();
    /// <summary>When it comes to rest.</summary>
    public readonly GameEvent Cancelled = new();

    /// <summary>Right and up are positive.</summary>
    public Vector2 Value => Enabled ? Strongest().Value : default;

    /// <summary>What moves it in this frame; nothing while it rests.</summary>
    public Device? Device => Enabled ? Strongest().Device : null;

    private protected override void Look()
    {
        var value = Strongest().Value;
        if (value == default) { LetGo(); return; }
        _moving = true;
        Performed.Raise(value);
    }

    private protected override void LetGo()
    {
        if (!_moving) return;
        _moving = false;
        Cancelled.Raise();
    }

    (Vector2 Value, Device? Device) Strongest()
    {
        (Vector2 Value, Device? Device) best = default;
        foreach (var one in axes) Consider(Devices.Read(one), one.Device());
        foreach (var cross in keys) Consider(cross.Value, cross.Up.Device());
        return best;

        void Consider(Vector2 value, Device device)
        {
            if (value.LengthSquared() > best.Value.LengthSquared()) best = (value, device);
        }
    }
}
