using Brelvo.Game.Items.Widgets;

namespace Brelvo.Game.Rewards.Windows;

/// <summary>A month of gifts, today's one large beside it, and what playing and watching bring today.</summary>
public sealed class DaysSection : PageSection
{
    const int Across = 7;
    const float CellGap = 6;

    readonly Column _days = new() { Gap = CellGap };
    readonly Label _today = new() { Style = Theme.Type.LeadStrong };
    readonly Row _what = new() { Gap = Theme.Space.X3, Pack = Align.Center, Grow = 1 };
    readonly Button _take = new("rewards.take") { Kind = ButtonKind.Primary, Format = ButtonFormat.Large }, _double = new("rewards.double") { Icon = "advert" };
    readonly Column _tracks = new() { Gap = Theme.Space.X4 };
    readonly Label _reset = new() { Style = Theme.Type.Caption, Tone = Theme.Text.Secondary };

    public DaysSection() : base("rewards.today")
    {
        FirstFocus = _take;
        Content.Add(new Row
        {
            Gap = Theme.Page.Gutter, Across = Align.Stretch,
            Children =
            {
                new Panel { Width = Theme.Page.Columns(8), Padding = Theme.Space.X3, Children = { _days } },
                new Column
                {
                    Grow = 1, Gap = Theme.Page.Gutter,
                    Children =
                    {
                        new Panel { Grow = 1, Padding = Theme.Space.X4, Children = { new Column { Gap = Theme.Space.X3, Children = { _today, _what, _take, _double } } } },
                        new Section("rewards.played") { Remark = { _reset }, Content = { _tracks } },
                    },
                },
            },
        });
        Hints.Add([new KeyHint("rewards.take", Key.Enter, Key.PadSouth), new KeyHint("menu.hint_section", Key.Z, Key.C, Key.PadLeftTrigger, Key.PadRightTrigger), new KeyHint("menu.hint_back", Key.Escape, Key.PadEast)]);
        Note = "rewards.missed";
    }

    public Action? OnTake { set => _take.OnClick = value; }
    public Action? OnDouble { set => _double.OnClick = value; }

    /// <param name="days">The cells of the whole month; the last one is as wide as the room that is left.</param>
    /// <param name="today">Counts from 1.</param>
    public void Show(IReadOnlyList<RewardCell> days, int today, Widget what, string reset, IEnumerable<ActivityTrack> tracks)
    {
        _days.Refill(days.Chunk(Across).Select(line =>
        {
            var row = new Row { Gap = CellGap, Grow = 1, Across = Align.Stretch };
            row.Children.Add(line);
            if (line.Length < Across) foreach (var cell in line[..^1]) (cell.Grow, cell.Width) = (0, (Theme.Page.Columns(8) - 2 * Theme.Space.X3 - CellGap * (Across - 1)) / Across);
            return row;
        }));
        (_today.Key, _today.Values) = ("rewards.day", [today]);
        _what.Refill(what);
        bool ready = days[today - 1].State == RewardState.Ready;
        (_take.Interactable, _double.Interactable) = (ready, !ready);
        _double.Hint = ready ? "rewards.double_after" : null;
        (_reset.Key, _reset.Values) = ("rewards.until", [reset]);
        _tracks.Refill(tracks);
    }
}

/// <summary>A way with rewards on it: the longer one plays today, the more of them open.</summary>
public sealed class ActivityTrack : Column
{
    /// <param name="part">How much of the whole way is done.</param>
    public ActivityTrack(string name, string value, float part, params IEnumerable<RewardCell> rewards)
    {
        Gap = Theme.Space.X2;
        var row = new Row { Gap = Theme.Space.X2 };
        foreach (var cell in rewards) { cell.MinHeight = 60; cell.IsSmall = true; row.Add(cell); }
        Children.Add([new FactLine(name, value), new ProgressBar { IsThin = true, Value = part }, row]);
    }
}
