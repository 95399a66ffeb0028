namespace Brelvo.Game.Hud;

/// <summary>Light over the whole screen or at its edges: it flashes once, or stays while it is switched on.</summary>
public sealed class ScreenLight : Widget
{
    public sealed record Look(float Strength, Color? Color = null, float? Edge = null, float Seconds = 0);

    readonly Look _look;
    readonly Tween _fading;
    Color? _color;

    public ScreenLight(Look look)
    {
        (_look, ActiveSelf) = (look, false);
        _fading = Tweens.Value(1, 0, look.Seconds, alpha => Fade.Alpha = alpha).WhenDone(() => SetActive(false));
    }

    /// <param name="color">Instead of the look's own.</param>
    public void Flash(Color? color)
    {
        _color = color;
        Flash();
    }

    public void Flash()
    {
        SetActive(true);
        _fading.Play(Fade);
    }

    protected override void Paint(Painter painter)
    {
        var color = (_color ?? _look.Color ?? Theme.Accent.Base).Fade(_look.Strength);
        if (_look.Edge is { } depth) painter.Edges(new(default, Size), color, depth);
        else painter.Box(new(default, Size), color);
    }
}
