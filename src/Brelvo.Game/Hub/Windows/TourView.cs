/*
 * Lays the name of a place, its number and three buttons over the view of a tour. It knows nothing
 * of the tour itself: the owner passes the actions for back, next and leave, and calls Show after
 * each turn with what is to be read.
 */
namespace Brelvo.Game.Hub.Windows;

/// <summary>The tour of the hub's finest places: only the name of the place and two arrows lie over it.</summary>
public sealed class TourView : Layer, IFocusHolder, IClosesFirst
{
    readonly Label
        _name = new() { Style = Theme.Type.Display, HasShadow = true, TextAlign = Align.Center },
        _number = new() { Style = Theme.Type.Label, Tone = Theme.Accent.Bright, HasShadow = true, TextAlign = Align.Center };

    readonly Button _back = new() { Icon = "chevron-left" }, _next = new() { Icon = "chevron-right" }, _leave = new("hub.leave_tour") { MinWidth = 148 };

    public TourView(Action back, Action next, Action leave)
    {
        (_back.OnClick, _next.OnClick, _leave.OnClick) = (back, next, leave);
        Place = Anchor.Fill;
        Children.Add(
        [
            new Column { Place = new(Anchor.Bottom, 0, -112), Gap = Theme.Space.X1, Children = { _number, _name } },
            new Row
            {
                Place = new(Anchor.Bottom, 0, -Theme.Space.X8), Gap = Theme.Space.X3,
                Children = { _back, _leave, _next },
            },
        ]);
    }

    public Control? FirstFocus => _leave;
    public Control? LastFocus { get; set; }

    /// <summary>
    /// Leaves by pressing the leave button, so closing from outside runs the same action as a
    /// click. It reports the request as handled in every case.
    /// </summary>
    public bool TryClose()
    {
        _leave.Submit();
        return true;
    }

    /// <summary>
    /// The number is shown as it comes and so must count from 1: index 0 of four places is passed
    /// as 1 and reads "1 / 4".
    /// </summary>
    public void Show(string name, int number, int all)
    {
        (_name.Text, _number.Text) = (name, $"{number} / {all}");
        // With a single place there is nothing to turn to, so arrows and number go and only the
        // name and the leave button stay.
        foreach (Widget turn in (Widget[])[_number, _back, _next]) turn.SetActive(all > 1);
    }

    // Two dark bands, as in a film.
    protected override void Paint(Painter painter)
    {
        painter.Box(new(0, 0, Size.X, 56), Theme.Surface.Well);
        painter.Box(new(0, Size.Y - 240, Size.X, 240), Theme.Surface.Well.Fade(0), Theme.Surface.Well.Fade(.95f));
    }
}
