/*
 * Builds its controls once and is then filled by Show, which AchievementsPage calls whenever its
 * grid puts an achievement into a cell. The same row can serve different achievements, so Show has
 * to set everything that depends on the state. Paint draws the background from the _isDone that
 * Show left behind.
 */
namespace Brelvo.Game.Services.Achievements;

/// <summary>An achievement in the list: lit when it is reached; else what to do for it, and how much of that is done.</summary>
sealed class AchievementRow : Control
{
    public const float Tall = 84;
    /// <summary>
    /// Used for the icon's layer and for the plate that Paint draws behind it, so the two stay the
    /// same size.
    /// </summary>
    const float Plate = 44;

    readonly Icon _icon = new("medal") { Place = Anchor.Center }, _check = new("check") { Tone = Theme.Status.Success, IsSmall = true };
    readonly Label _name = new() { Style = Theme.Type.Label, MostLines = 1, Grow = 1 }, _text = new() { IsNote = true, MostLines = 2 };
    readonly Label _value = new() { IsNote = true };
    readonly ProgressBar _bar = new() { IsThin = true, Grow = 1, Tone = Theme.Text.Secondary };
    readonly Row _way;
    bool _isDone;

    public AchievementRow()
    {
        _way = new Row { Gap = Theme.Space.X3, Children = { _bar, _value } };
        Add(new Row
        {
            Gap = Theme.Space.X3, Padding = new(Theme.Space.X3, 0),
            Children =
            {
                new Layer { Width = Plate, Height = Plate, Children = { _icon } },
                new Column { Grow = 1, Gap = 2, Children = { new Row { Gap = Theme.Space.X2, Children = { _name, _check } }, _text, _way } },
            },
        });
    }

    public void Show(AchievementState state)
    {
        _isDone = state.IsDone;
        _icon.Show(state.What.Icon);
        _icon.Tone = _isDone ? Theme.Accent.Bright : Theme.Text.Disabled;
        _name.Key = state.What.Name;
        _name.Tone = _isDone ? Theme.Text.Primary : Theme.Text.Secondary;
        (_text.Key, _text.Values) = (state.What.Text, [Short(state.What.Goal)]);
        _check.SetActive(_isDone);
        // Without a total there is nothing to measure against, so bar and figures go together.
        _way.SetActive(!_isDone && state.All > 0);
        _bar.Value = state.Part;
        // Whoever counts seconds thinks in minutes.
        Func<double, string> say = state.What.Counts?.EndsWith("Seconds") == true ? seconds => $"{(int)seconds / 60}:{(int)seconds % 60:00}" : Short;
        // Rounded down, as N0 would turn 99.7 of 100 into a full 100. For seconds, 125 reads 2:05.
        _value.Text = $"{say(Math.Floor(state.Value))} / {say(state.All)}";
    }

    static string Short(double number) => number < 1e6 ? number.ToString("N0") : AbbrevationUtility.AbbreviateAccurateNumber(number, "F2");

    protected override void Paint(Painter painter)
    {
        var box = new Rect(default, Size);
        // Lies under the icon: X3 is the row's own padding, and at full height the top is (84 -
        // 44) / 2 = 20.
        var plate = new Rect(Theme.Space.X3, (Size.Y - Plate) / 2, Plate, Plate);
        painter.Box(box, Theme.Surface.Card, Theme.Radius.Control);
        if (!_isDone) { painter.Box(plate, Theme.Surface.Well, Theme.Radius.Control); return; }
        painter.Box(box, Theme.Accent.Base.Fade(Theme.State.Selected / 2), Theme.Radius.Control);
        painter.Box(plate, Theme.Accent.Base.Fade(Theme.State.Selected * 2), Theme.Radius.Control);
    }
}
