/*
 * Lays out the page of one case and fills it from the values handed to Show; it reads neither
 * inventory nor wallet itself. Presses on buy and open go out through the OnBuy, OnOpen and
 * OnOpenFive actions, and the caller drives the public Reel. Show may be called again whenever the
 * values change: it rewrites texts and reuses the widgets it added before. Lock disables the
 * buttons during a run, and the Show after it sets the two open buttons by what is owned.
 */
using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Items.Windows;

namespace Brelvo.Game.Cases.Windows;

/// <summary>One case: its reel, what is in it, how likely each rarity is, and the buttons to buy and open it.</summary>
public sealed class CasePage : MenuPage
{
    public const string Panel = "Case view";
    /// <summary>
    /// The reel starts at 80 + 64 + 8 = 152 from the top of the page. It is laid over the content
    /// and takes no room there, so the row below keeps BelowReel free for it in its margin.
    /// </summary>
    const float Top = 80, HeadHeight = 64, ReelTop = Top + HeadHeight + 8, BelowReel = 192;

    readonly Image _picture = new() { Width = HeadHeight, Height = HeadHeight };
    readonly Label _name = new() { Style = Theme.Type.Heading }, _best = new() { Style = Theme.Type.Caption, Tone = Theme.Text.Secondary }, _received = new() { Style = Theme.Type.Caption, Tone = Theme.Text.Secondary };
    readonly Figure _owned = new("cases.owned"), _opened = new("cases.opened");
    readonly VirtualGrid _contents;
    readonly Column _chances = new();
    readonly Button _buy = new("cases.buy"), _open = new("cases.open"), _openFive = new("cases.open_five");
    readonly Slider _time = new() { Min = 2, Max = 10, Value = 6, Unit = 1, Describe = v => $"{v:0} s" };
    readonly Column _actions;
    /// <summary>
    /// OnShow looks items up here by index, so the list has to be replaced before _contents.Show is
    /// given the new count.
    /// </summary>
    IReadOnlyList<OwnedItem> _items = [];
    Amount? _price;

    public CasePage() : base(Panel, "Shop swipe menu", Top)
    {
        // Make builds an empty cell and OnShow fills it for an index, so a cell must not hold on
        // to one item.
        _contents = new() { CellSize = new(88), Gap = 6, Grow = 1, Padding = new(6, 6), Make = () => new ItemFrame { Format = ItemFormat.Medium }, OnShow = (cell, index) => Fill((ItemFrame)cell, _items[index]) };
        _actions = new() { Gap = Theme.Space.X3 };
        Content.Add(
        [
            new Row
            {
                Place = Anchor.TopLeft, AlignX = Align.Stretch, Gap = Theme.Space.X4, Height = HeadHeight,
                Children = { _picture, new Column { Children = { _name, _best } }, new Spacer(), _owned, new Widget { Width = Theme.Space.X4 }, _opened },
            },
            new Row
            {
                Place = Anchor.Fill, Margin = new(0, HeadHeight + Theme.Space.X2 + BelowReel, 0, 0), Gap = Theme.Page.Gutter, Across = Align.Stretch,
                Children =
                {
                    new Panel
                    {
                        Width = Theme.Page.Columns(6), Padding = 3,
                        Children = { new Column { Children = { new Row { Padding = new(Theme.Space.X3, Theme.Space.X3, Theme.Space.X3, 2), Children = { new Label("cases.inside") { Style = Theme.Type.LeadStrong, Grow = 1 }, _received } }, _contents } } },
                    },
                    new Section("cases.chances") { Width = Theme.Page.Columns(3), Gap = 0, Content = { _chances } },
                    new Panel { Grow = 1, Padding = Theme.Space.X4, Children = { _actions } },
                },
            },
        ]);
        // The strip reaches from edge to edge.
        Add(new Layer { Place = Anchor.Top, AlignX = Align.Stretch, Margin = new(0, ReelTop, 0, 0), Children = { Reel } });
        Hints.Add([new KeyHint("cases.open", Key.Enter, Key.PadSouth), new KeyHint("menu.hint_back", Key.Escape, Key.PadEast)]);
        Notes.Add(Safe);
    }

    public Reel Reel { get; } = new();
    Label Safe { get; } = new("cases.safe") { Style = Theme.Type.Caption, Tone = Theme.Text.Secondary, ActiveSelf = false };

    public Action? OnBuy { set => _buy.OnClick = value; }
    public Action? OnOpen { set => _open.OnClick = value; }
    public Action? OnOpenFive { set => _openFive.OnClick = value; }
    public Slider ReelTime => _time;

    static void Fill(ItemFrame cell, OwnedItem owned)
    {
        // Each kind of item is shown as a single piece; the true count serves just to tell whether
        // it was ever received.
        cell.Show(owned with { Count = 1 });
        (cell.IsReceived, cell.Hint) = (owned.Count > 0, null);
    }

    /// <param name="contents">Rarest first; a count of 0 was never received.</param>
    public void Show(CaseView view, int opened, IReadOnlyList<OwnedItem> contents, IReadOnlyList<(SkinItemRarity Rarity, float Percent)> chances, double balance)
    {
        (_picture.Picture, _name.Text, _items) = (view.Picture, view.Name, contents);
        // Turns the summed percentages of Ancient and rarer into "one in so many": .5 + .3 = .8
        // percent gives 100 / .8 = 125.
        float best = chances.Where(c => c.Rarity >= SkinItemRarity.Ancient).Sum(c => c.Percent);
        (_best.Key, _best.Values) = ("cases.best", [$"{100 / best:0}"]);
        _owned.Value.Write($"{view.Owned}");
        _opened.Value.Write($"{opened}");
        (_received.Key, _received.Values) = ("cases.received", [contents.Count(c => c.Count > 0), contents.Count]);
        _contents.Show(contents.Count);
        // The largest chance goes to each line along with its own, as the common measure. Max
        // throws on an empty sequence, so the caller must pass at least one chance.
        float most = chances.Max(c => c.Percent);
        _chances.Refill(chances.Select(c => new ChanceLine(c.Rarity, c.Percent, most)));
        // The check for null keeps later calls from putting a second price on the button.
        if (_price == null) _buy.Content.Add(_price = new Amount(view.Currency));
        (_price.Value, _price.IsTooMuch) = (view.Price, view.Price > balance);
        // Emphasis and first focus follow ownership: with a case in hand opening leads, without
        // one buying does.
        bool has = view.Owned > 0;
        (_open.Kind, _buy.Kind) = has ? (ButtonKind.Primary, ButtonKind.Secondary) : (ButtonKind.Secondary, ButtonKind.Primary);
        _open.Format = _buy.Format = ButtonFormat.Large;
        // Four owned cases leave this button disabled, five enable it.
        _openFive.Interactable = view.Owned >= 5;
        _open.Interactable = has;
        // Filled on the first Show and left alone afterwards, so the same buttons are not added
        // twice.
        if (_actions.Children.Count == 0)
            _actions.Children.Add([_open, _openFive, _buy, new Spacer(), new Row { Children = { new Label("cases.time") { Style = Theme.Type.Caption, Tone = Theme.Text.Secondary, Grow = 1 } } }, _time]);
        FirstFocus = has ? _open : _buy;
    }

    /// <summary>While the reel runs nothing else can be opened. What it stops at is owned already.</summary>
    public void Lock(bool rolling)
    {
        // Unlocking enables all three whatever is owned, so a Show has to follow to set _open and
        // _openFive by the count again.
        foreach (var button in (Button[])[_open, _openFive, _buy]) button.Interactable = !rolling;
        Safe.SetActive(rolling);
    }
}
