using Brelvo.Engine.Objects;
using Brelvo.Engine.Time;

namespace Brelvo.Engine.Input;

/// <summary>Something the player can do, whatever key or stick does it. It works while enabled, at most as long as the life it was enabled for.</summary>
public abstract class InputAction(string name)
{
    static List<InputAction> _listening = [];

    bool _enabled, _listed;
    Life.Lifetime _life;
    int _since;

    public bool Enabled => _enabled && !_life.IsOver;

    /// <summary>In a component: <c>_input.Player.Jump.Enable(Life)</c>.</summary>
    public void Enable(Life life)
    {
        _life = life.Current;
        if (_enabled) return;
        _enabled = true;
        // The key press that led here was meant for somebody else.
        _since = Clock.Frame;
        if (!_listed) _listening.Add(this);
        _listed = true;
    }

    public void Disable()
    {
        if (!_enabled) return;
        _enabled = false;
        LetGo();
    }

    /// <summary>Looks at its keys and tells its listeners.</summary>
    private protected abstract void Look();
    /// <summary>Ends what was being held.</summary>
    private protected abstract void LetGo();

    public override string ToString() => name;

    internal static void Frame()
    {
        for (int i = 0; i < _listening.Count; i++)
        {
            var action = _listening[i];
            try
            {
                if (action._life.IsOver) action.Disable();
                if (action._enabled && action._since != Clock.Frame) action.Look();
            }
            catch (Exception error) { Log.Unhandled($"input {action}", error); }
        }
        for (int i = _listening.Count - 1; i >= 0; i--)
            if (!_listening[i]._enabled) { _listening[i]._listed = false; _listening.RemoveAt(i); }
    }
}
