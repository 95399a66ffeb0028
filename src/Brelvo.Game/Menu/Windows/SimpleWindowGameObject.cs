/*
 * Registers itself with MenuUIControl when enabled and passes presses on as events or to the back
 * button's handler; destroying it drops the listeners.
 */
namespace Brelvo.Game.Menu.Windows;

/// <summary>A simple window that the back key can close by its back button.</summary>
public class SimpleWindowGameObject : Component
{
    public readonly GameEvent OnClickButton1 = new(), OnClickButton2 = new();

    /// <summary>
    /// OnEnable reads it, so a window that shall stay unregistered needs false here before it is
    /// enabled.
    /// </summary>
    public bool _autoRegister = true;
    public Button? _buttonBack;

    protected override void OnEnable() { if (_autoRegister) MenuUIControl.RegisterWindow(this); }

    public void InvokeButtonBack() => _buttonBack?.OnClick?.Invoke();
    public void InvokeOnClick1() => OnClickButton1.Raise();
    public void InvokeOnClick2() => OnClickButton2.Raise();

    protected override void OnDestroy()
    {
        OnClickButton1.Clear();
        OnClickButton2.Clear();
    }
}
