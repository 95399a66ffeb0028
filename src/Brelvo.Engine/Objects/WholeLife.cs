namespace Brelvo.Engine.Objects;

/// <summary>
/// Like <see cref="WhileActive"/>, but called once, and what it starts goes on while the object is hidden: for what has to be
/// right when it is seen again and can't ask anew.
/// </summary>
public sealed class WholeLife(Action<Component> start) : Component
{
    protected override void OnAwake() => start(this);
}
