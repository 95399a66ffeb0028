/*
 * Lists the parts of the player's progress on the left and shows the chosen one on the right, with
 * its bar and rewards, above the figures of all runs. Show fills everything and must run before
 * the section has anything to show; it ends in Choose, which a click on a row also calls. Choose
 * remembers the part by its id, so that the next Show finds it again among the parts it is given.
 * UpdateRewards is the lighter way, for when only the state of rewards has changed.
 */
using Brelvo.Game.Rewards.Statistics;
using Brelvo.Game.Rewards.Store;

namespace Brelvo.Game.Rewards.Windows;

/// <summary>How far the player is in everything, and the figures of all runs.</summary>
public sealed class ProgressSection : PageSection
{
    readonly Column _parts = new() { Gap = Theme.Space.X1 };
    readonly Label
        _name = new() { Style = Theme.Type.Title },
        _count = new() { Tone = Theme.Text.Secondary, Grow = 1 },
        _percent = new() { Style = Theme.Type.NumeralLarge },
        _whole;
    readonly ProgressBar _bar = new();
    readonly Row _rewards = new() { Gap = Theme.Space.X2, Across = Align.Stretch };
    readonly Grid _figures = new() { Columns = 4, Gap = Theme.Space.X6 };
    readonly Button _premium = new("shop.premium")
    {
        Icon = "crown", Kind = ButtonKind.Ghost, Format = ButtonFormat.Small, OnClick = MenuEventsManager.PremiumNeed,
    };
    readonly Button _toAlbum = new("statistics.to_album")
    {
        Icon = "album", Format = ButtonFormat.Small,
        OnClick = () => MenuEventsManager.OpenItemCollectorMiniGame(),
    };
    /// <summary>
    /// Id of the part shown on the right, null until the first Choose. An id outlives the list,
    /// which Show may be given with new objects.
    /// </summary>
    string? _chosen;

    public ProgressSection() : base("rewards.progress")
    {
        _whole = new() { Style = Theme.Type.Numeral };
        Corner = new Row { Gap = Theme.Space.X3, Children = { _premium, new Label("progress.whole") { Tone = Theme.Text.Secondary }, _whole } };
        Content.Add(new Row
        {
            Gap = Theme.Page.Gutter, Across = Align.Stretch,
            Children =
            {
                new Panel { Width = Theme.Page.Columns(4), Padding = 6, Children = { _parts } },
                new Column
                {
                    Grow = 1, Gap = Theme.Page.Gutter,
                    Children =
                    {
                        new Section
                        {
                            Content =
                            {
                                new Row { Gap = Theme.Space.X3, Children = { _name, _count, _toAlbum, _percent } },
                                _bar,
                                _rewards,
                            },
                        },
                        new Section("progress.figures") { Grow = 1, Content = { _figures } },
                    },
                },
            },
        });
        Hints.Add(new KeyHint("menu.hint_select", Key.Enter, Key.PadSouth));
    }

    /// <param name="whole">Percent.</param>
    public void Show(IReadOnlyList<StatisticsCompletionProgress> parts, float whole, IEnumerable<StatisticBlocks.Entry> figures)
    {
        // The rows must exist before Choose below, which marks one of them as selected. Each row
        // captures its own part for the click.
        _parts.Refill(parts.Select(part => new CompletionRow(part) { OnClick = () => Choose(part) }));
        _whole.Write($"{whole:0.0} %");
        _premium.SetActive(PremiumPass.IsOffered);
        _figures.Refill(figures.Select(f => new Row
        {
            Gap = Theme.Space.X3,
            Children = { new Icon(f.Icon) { Tone = Theme.Text.Disabled }, new Figure(f.Text, f.Result) },
        }));
        // Keeps the player's choice over a refresh; the first time, or when that id is gone, the
        // first part is taken. The list must hold at least one part, or parts[0] throws.
        Choose(parts.FirstOrDefault(p => p.Id == _chosen) ?? parts[0]);
        // Has to follow Choose, which sets IsSelected; First throws if no row is selected.
        FirstFocus = _parts.Children.OfType<CompletionRow>().First(row => row.IsSelected);
    }

    /// <summary>Something was taken.</summary>
    public void UpdateRewards()
    {
        // Sets only the marks of the rows again. The bar, the counts and the reward views are not
        // touched here.
        foreach (var row in _parts.Children.OfType<CompletionRow>()) row.UpdateState();
    }

    void Choose(StatisticsCompletionProgress part)
    {
        _chosen = part.Id;
        // Runs over all rows, so choosing one also takes the mark off the one before.
        foreach (var row in _parts.Children.OfType<CompletionRow>()) row.IsSelected = row.Part == part;
        _name.Key = $"statistics.{part.Id}";
        // A part without a count is measured in percent alone, so the text is emptied, or the
        // count of the part chosen before would stay.
        if (part.Count == null) _count.Text = "";
        else (_count.Key, _count.Values) = ("progress.of", [part.Counted.Done, part.Counted.All]);
        // The album button belongs to the part "items" alone, and even there only once the menu
        // has that page.
        _toAlbum.SetActive(part.Id == "items" && MenuGrowth.IsThere("Canvas Mini games"));
        _percent.Write($"{part.Progress:0.##} %");
        // Progress runs in percent and the bar in fractions: 40 gives 0.4.
        _bar.Value = part.Progress / 100;
        // Each reward view gets the progress in percent, not the fraction that the bar takes.
        _rewards.Refill(part.Rewards.Select(reward => new CompletionRewardView(reward, part.Progress)));
    }

    sealed class CompletionRow : PartRow
    {
        readonly ProgressSectionView _state;

        /// <summary>
        /// The row shows done and all where there is a count, such as 12 / 30, and otherwise the
        /// percentage with one decimal. The bar follows Progress in both cases, not the two counts.
        /// </summary>
        public CompletionRow(StatisticsCompletionProgress part)
            : base(
                part.Icon, $"statistics.{part.Id}",
                part.Count == null ? $"{part.Progress:0.0} %" : $"{part.Counted.Done} / {part.Counted.All}", part.Progress / 100)
        {
            // Part comes first, because UpdateState reads the state from it, and _state must be
            // there to receive it.
            Part = part;
            Components.Add(_state = new() { _canInteractState = [Mark] });
            UpdateState();
        }

        public StatisticsCompletionProgress Part { get; }

        public void UpdateState() => _state.SetState(Part.State);
    }
}
