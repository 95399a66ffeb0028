namespace Brelvo.Game.App.Widgets;

/// <summary>Presses a button for somebody else.</summary>
public sealed class ButtonInvokeOnClick : Component
{
    public Button? _button;

    public void InvokeOnClick() => (_button ?? throw new InvalidOperationException("button is null!")).OnClick?.Invoke();
}
