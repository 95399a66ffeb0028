namespace Brelvo.Game.Hub.Windows;

/// <summary>The windows over a walk. Play stands still from the first to the last of them.</summary>
public sealed class RunWindows : MonoSingleton<RunWindows>
{
    readonly Canvas _canvas = new() { Order = 1, FollowsInterfaceSize = true };
    int _open;

    protected override void Init() => Object.Add(_canvas);

    /// <summary>Escape and the cross close it.</summary>
    public void Open(Window window)
    {
        window.HearsEscape = true;
        var back = window.OnBack ?? window.Close;
        window.OnBack = () => { SoundPlayer.InstanceOrNone?.PlayBtExitWindow(); back(); };
        window.OnClosed += () => { window.Destroy(); End(); };
        SoundPlayer.InstanceOrNone?.PlayBtOpenWindow();
        Begin(window);
        window.Open();
    }

    /// <summary>For what closes itself: <see cref="End"/> goes with it.</summary>
    public void Begin(Widget widget)
    {
        _canvas.Add(widget);
        if (_open++ == 0) GameEventsManager.PermanentPause(canUseButtons: false);
    }

    public void End() { if (_open > 0 && --_open == 0) GameEventsManager.DisablePermanentPause(); }
}
