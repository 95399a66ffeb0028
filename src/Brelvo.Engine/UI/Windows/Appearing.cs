using Brelvo.Engine.Objects;
using Brelvo.Engine.Time;

namespace Brelvo.Engine.UI.Windows;

/// <summary>Lets a widget come in softly whenever it is switched on, and leave the same way.</summary>
public sealed class Appearing : Component
{
    const float Rise = 12;

    Tween? _in, _out;
    Widget Widget => (Widget)Object;

    /// <summary>What moves; the widget itself when unset. The rest only fades.</summary>
    public Widget? Moves { get; set; }

    /// <summary>When set, the widget leaves by itself after so many seconds and is destroyed.</summary>
    public float? Stays { get; set; }

    protected override void OnEnable()
    {
        _out?.Stop();
        Widget.Fade.BlocksPointer = Widget.Fade.Interactable = true;
        if (Stays is { } seconds) Run(async life => { await MainThread.RealSeconds(seconds, life); Leave(Widget.Destroy); });
        (_in ??= Tweens.Value(0, 1, Theme.Motion.Normal, Show, Ease.OutExpo).InRealTime()).Play(this);
    }

    /// <summary>It was called once more while it faded out.</summary>
    internal void ComeBack() { if (IsRunning && !Widget.Fade.BlocksPointer) OnEnable(); }

    /// <summary>Fades it out and switches it off. Nothing on it can be used from now on.</summary>
    public void Leave(Action? gone = null)
    {
        if (!IsRunning) return;
        _in?.Stop();
        Widget.Fade.BlocksPointer = Widget.Fade.Interactable = false;
        _out = Tweens.Value(Widget.Fade.Alpha, 0, Theme.Motion.Fast, alpha => Widget.Fade.Alpha = alpha, Ease.InOutCubic).InRealTime();
        _out.WhenDone(() => { Widget.SetActive(false); gone?.Invoke(); }).Play(this);
    }

    void Show(float part)
    {
        Widget.Fade.Alpha = part;
        (Moves ?? Widget).LocalPosition = new(0, Rise * (1 - part), 0);
    }
}
