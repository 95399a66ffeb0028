namespace Brelvo.Engine.Objects;

/// <summary>
/// Lets an object hear what goes on without a component of its own: called each time the object becomes active, and what it
/// starts on the component given ends when the object is switched off.
/// </summary>
public sealed class WhileActive(Action<Component> start) : Component
{
    protected override void OnEnable() => start(this);
}
