namespace Brelvo.Game.App.Widgets;

/// <summary>Lets a button act when it is pressed, not when it is let go.</summary>
public sealed class ButtonInvokeTriggerOnPointerDown : Component, IPointerPress
{
    public readonly GameEvent _onClick = new();
    public Button? _button;
    public bool _usePointerDown;

    protected override void OnAwake() => Enabled = _usePointerDown;

    public void OnPointerDown(PointerEvent pointer)
    {
        DebugLog.Write(Object.Name);
        _onClick.Raise();
    }

    public void OnPointerUp(PointerEvent pointer) { }
}
