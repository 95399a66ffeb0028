using Brelvo.Engine.Objects;

namespace Brelvo.Engine.Input;

/// <summary>Actions that belong together: derive, and write each as a public field.</summary>
public abstract class ActionMap
{
    InputAction[]? _all;

    public IReadOnlyList<InputAction> All => _all ??= [.. GetType().GetFields().Select(f => f.GetValue(this)).OfType<InputAction>()];

    public void Enable(Life life) { foreach (var action in All) action.Enable(life); }
    public void Disable() { foreach (var action in All) action.Disable(); }
}
