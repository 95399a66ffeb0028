namespace Brelvo.Game.Hud.Results;

/// <summary>Shows a rating that may be longer than its place. No line of it takes the focus, so the whole does, and up and down roll it.</summary>
sealed class RatingView : Control
{
    const float LeastStep = 1;

    readonly ScrollView _view;

    public RatingView(WinRating rating, float padding)
    {
        Grow = 1;
        Add(_view = new ScrollView { Padding = padding, Children = { rating } });
    }

    public override bool Step(Vector2 direction)
    {
        float to = Math.Clamp(_view.Offset + direction.Y * _view.Window / 2, 0, _view.MostOffset);
        if (MathF.Abs(to - _view.Offset) < LeastStep) return false;
        _view.ScrollTo(to, rolls: true);
        return true;
    }

    protected override void ArrangeContent(Vector2 size)
    {
        base.ArrangeContent(size);
        TakesFocus = _view.MostOffset > 0;
    }
}
