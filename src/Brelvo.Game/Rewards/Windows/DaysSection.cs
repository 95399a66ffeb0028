using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Rewards.Adverts;

namespace Brelvo.Game.Rewards.Windows;

/// <summary>A month of gifts, today's one large beside it, and what playing and watching bring today.</summary>
public sealed class DaysSection : PageSection
{
    const int Across = 7;
    const float CellGap = 6;

    readonly Column _days = new() { Gap = CellGap };
    readonly Label _today = new() { Style = Theme.Type.LeadStrong };
    readonly Row _what = new() { Gap = Theme.Space.X3, Pack = Align.Center, Grow = 1 };
    readonly Button
        _take = new("rewards.take") { Kind = ButtonKind.Primary, Format = ButtonFormat.Large },
        _double = new("rewards.double") { Icon = "advert", Components = { new RewardAdButton() } };
    readonly Column _tracks = new() { Gap = Theme.Space.X3 };
    readonly Label _reset = new() { IsNote = true };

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
                        new Section { Grow = 1, Content = { _today, _what, _take, _double } },
                        new Section("rewards.played") { Remark = { _reset }, Content = { _tracks } },
                    },
                },
            },
        });
        Hints.Add(new KeyHint("menu.hint_select", Key.Enter, Key.PadSouth));
        Note = "rewards.missed";
    }

    public Action? OnTake { set => _take.OnClick = value; }
    public Action? OnDouble { set => _double.OnClick = value; }

    /// <summary>Lays out a month; the last cell is as wide as the room that is left.</summary>
    /// <param name="today">Counts from 1.</param>
    public void Show(IReadOnlyList<RewardCell> days, int today, Widget[] what)
    {
        _days.Refill(days.Chunk(Across).Select(line =>
        {
            var row = new Row { Gap = CellGap, Grow = 1, Across = Align.Stretch };
            row.Children.Add(line);
            if (line.Length < Across)
                foreach (var cell in line[..^1])
                    (cell.Grow, cell.Width) = (0, (Theme.Page.Columns(8) - 2 * Theme.Space.X3 - CellGap * (Across - 1)) / Across);
            return row;
        }));
        (_today.Key, _today.Values) = ("rewards.day", [today]);
        _what.Refill(what);
    }

    /// <summary>Whether today's present waits, and whether it can be had once more.</summary>
    public void ShowToday(bool isReady, bool canDouble)
    {
        (_take.Interactable, _double.Interactable) = (isReady, canDouble);
        _take.Label!.Key = isReady ? "rewards.take" : "rewards.tomorrow";
        _double.Hint = isReady ? "rewards.double_after" : null;
        FirstFocus = isReady ? _take : _double;
    }

    public PartList<SceneObject> Tracks => _tracks.Children;

    /// <param name="left">Until the day ends and its goals begin anew.</param>
    public void ShowReset(string left) => (_reset.Key, _reset.Values) = ("rewards.until", [left]);
}

/// <summary>A way with rewards on it: the longer one plays today, the more of them open.</summary>
public sealed class ActivityTrack : Column
{
    readonly FactLine _line;
    readonly ProgressBar _bar = new() { IsThin = true };

    public ActivityTrack(string name, params IEnumerable<RewardCell> rewards)
    {
        Gap = Theme.Space.X2;
        var row = new Row { Gap = Theme.Space.X2 };
        foreach (var cell in rewards) { cell.MinHeight = 60; cell.IsSmall = true; row.Add(cell); }
        Children.Add([_line = new FactLine(name), _bar, row]);
    }

    /// <summary>What the player can do for it here.</summary>
    public Button Action { set => _line.Add(value); }

    /// <param name="part">How much of the whole way is done.</param>
    public void Show(string value, float part) => (_line.Value.Text, _bar.Value) = (value, part);
}
