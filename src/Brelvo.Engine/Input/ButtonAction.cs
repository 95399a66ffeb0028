using Brelvo.Engine.Objects;
using Brelvo.Engine.Time;

namespace Brelvo.Engine.Input;

/// <summary>A key that does something; on a gamepad perhaps only with one family's labels.</summary>
public readonly record struct KeyBinding(Key Key, PadFamily? Only = null)
{
    public static implicit operator KeyBinding(Key key) => new(key);
    internal bool Counts => Only == null || Only == Devices.Pad;
}

/// <summary>An action that is pressed and let go.</summary>
public sealed class ButtonAction(string name, params KeyBinding[] keys) : InputAction(name)
{
    int _frame, _step;

    /// <summary>At every press of one of its keys.</summary>
    public readonly GameEvent Performed = new();
    /// <summary>When the last of its keys is let go, or the action is disabled while held.</summary>
    public readonly GameEvent Cancelled = new();

    public KeyBinding[] Keys => keys;
    public bool IsPressed { get; private set; }

    /// <summary>True once for each press: in the frame's calls in one frame, in the fixed steps in one step.</summary>
    public bool WasPressed => Enabled && (Clock.InStep ? _step == Clock.Step : _frame == Clock.Frame);

    private protected override void Look()
    {
        bool pressed = false, held = false;
        foreach (var binding in keys)
            if (binding.Counts)
            {
                pressed |= Devices.WasPressed(binding.Key);
                held |= Devices.IsDown(binding.Key);
            }
        if (!held) LetGo();
        if (!pressed) return;
        IsPressed = true;
        _frame = Clock.Frame;
        _step = Clock.Step + 1;
        Performed.Raise();
    }

    private protected override void LetGo()
    {
        if (!IsPressed) return;
        IsPressed = false;
        Cancelled.Raise();
    }
}
