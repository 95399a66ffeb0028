/*
 * Draws the selling game and passes the player's clicks on; prices and rules come from outside.
 * Show lists the items, Put lays one in the place with its copies and start price, and Round
 * switches between choosing and playing. During a game Price writes the reached price and what a
 * stop would bring. The calls build on each other: Put reads the list that Show stored, Round uses
 * what Put noted in _hasItem, and Price asks the bar whether Round has started a game.
 */
using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Items.Windows;

namespace Brelvo.Game.MiniGames.Windows;

/// <summary>
/// Selling as a game of timing: at the right the items that may go, at the left the one that is sold, its price, and the bar whose cells raise it.
/// </summary>
public sealed class SellSection : PageSection
{
    readonly Layer _place = new() { Width = 120, Height = 140 };
    readonly Label
        _name = new() { Style = Theme.Type.Heading, MostLines = 1 },
        _count = new() { Style = Theme.Type.Label, MinWidth = 64, TextAlign = Align.Center },
        _round = new() { Style = Theme.Type.Label };
    readonly Button _less = new() { Icon = "minus", Format = ButtonFormat.Small }, _more = new() { Icon = "plus", Format = ButtonFormat.Small };
    readonly Row _copies, _rounds, _next;
    readonly Icon _coin = new("coin") { Tone = Coin };
    readonly Rail _rail = new(3) { Width = 96, Height = Theme.Size.Progress };
    readonly Label
        _price = new() { Style = Theme.Type.NumeralHero },
        _made = new() { IsNote = true },
        _then = new() { Style = Theme.Type.NumeralLarge, Tone = Coin },
        _stopText = new() { Tone = Theme.Text.Secondary, Grow = 1 };
    readonly Button
        _start = new("sell.start") { Kind = ButtonKind.Primary, Format = ButtonFormat.Large, Icon = "sell" },
        _stop = new("sell.stop") { Kind = ButtonKind.Primary, Format = ButtonFormat.Large, ActiveSelf = false };
    /// <summary>
    /// Seen only while the list has no items.
    /// </summary>
    readonly Label _none = new("sell.none")
    {
        Tone = Theme.Text.Secondary, MostLines = 4, Margin = new(Theme.Space.X3, Theme.Space.X2, Theme.Space.X3, 0),
    };
    readonly VirtualGrid _grid;
    readonly Panel _list;
    IReadOnlyList<OwnedItem> _items = [];
    /// <summary>Every good stop is felt.</summary>
    readonly Tween _jump;
    /// <summary>
    /// The price last written, kept to tell a rise from a mere rewrite.
    /// </summary>
    double _reached;
    bool _hasItem;

    static Tone Coin => GameTheme.Of(CurrencyType.SurfCoin).Tone;

    public SellSection() : base("games.sell")
    {
        _jump = Tweens.Punch(_price, new(.15f), Theme.Motion.Slow, 1);
        _copies = new() { Gap = Theme.Space.X2, Children = { _less, _count, _more } };
        _rounds = new() { Gap = Theme.Space.X3, Children = { _rail, _round }, ActiveSelf = false };
        _next = new() { Gap = Theme.Space.X3, MinHeight = Theme.Type.NumeralLarge.Line, Children = { _copies, _stopText, _then, _coin } };
        _grid = new()
        {
            CellSize = new(112), Grow = 1,
            Make = () =>
            {
                var cell = new ItemFrame { Format = ItemFormat.Medium, Width = null, Height = null };
                // The frame's name serves as the item's number, and OnPut is read at the click, so
                // it may be set later.
                cell.OnClick = () => OnPut?.Invoke(cell.Name);
                return cell;
            },
            OnShow = (cell, i) => ((ItemFrame)cell).Show(_items[i]),
        };
        _list = new ListPanel("sell.yours") { Grow = 1, HeadPadding = new(Theme.Space.X3, Theme.Space.X3, Theme.Space.X3, 0), Content = { _none, _grid } };
        FirstFocus = _start;
        var made = new Column { Across = Align.End, Children = { new Label("sell.price") { IsNote = true }, _price, _made } };
        var head = new Row
        {
            Gap = Theme.Space.X6,
            Children = { _place, new Column { Grow = 1, Gap = Theme.Space.X3, Across = Align.Start, Children = { _name, _rounds } }, made },
        };
        // Start and stop lie over each other in one layer; Round shows one of them at a time.
        var game = new Section
        {
            Width = Theme.Page.Columns(8),
            Content = { head, new Spacer(), Bar, new Spacer(), _next, new Layer { Children = { _start.Over(), _stop.Over() } } },
        };
        Content.Add(new Row { Gap = Theme.Page.Gutter, Across = Align.Stretch, Children = { game, _list } });
        Hints.Add(new KeyHint("sell.hint", Key.Enter, Key.PadSouth));
        Note = "sell.kept";
    }

    public SellBar Bar { get; } = new();
    /// <summary>An item of the list, by its number.</summary>
    public Action<string>? OnPut { get; set; }
    public Action? OnTakeBack { get; set; }
    /// <summary>
    /// Handed straight to the button, as are the three below, so a new value replaces the old one
    /// at once.
    /// </summary>
    public Action? OnLess { set => _less.OnClick = value; }
    public Action? OnMore { set => _more.OnClick = value; }
    public Action? OnStart { set => _start.OnClick = value; }
    public Action? OnStop { set => _stop.OnClick = value; }

    /// <param name="items">What may be sold.</param>
    public void Show(IReadOnlyList<OwnedItem> items)
    {
        // Stored first, because the grid fills its cells from this list.
        _items = items;
        _none.SetActive(items.Count == 0);
        _grid.Show(items.Count);
    }

    /// <summary>What lies there to be sold; nothing for an empty place.</summary>
    public void Put(SkinInfo? item, int count, int most, double price)
    {
        // An empty place still gets a frame, but one that neither pointer nor focus can reach.
        var cell = item?.Cell() ?? new ItemFrame { CatchesPointer = false, TakesFocus = false };
        // The action is copied here and not looked up at the click, so OnTakeBack must be set
        // before Put is called.
        cell.OnClick = OnTakeBack;
        _place.Refill(cell);
        // Without an item the text depends on the list: choose one, or there is nothing to sell.
        if (item != null) _name.Text = item.ItemName; else _name.Key = _items.Count > 0 ? "sell.choose" : "sell.nothing";
        _hasItem = item != null;
        _copies.SetActive(_hasItem);
        // Takes back the coin colour that ShowSold leaves on the price.
        _price.Tone = null;
        (_count.Key, _count.Values) = ("sell.copies", [count, most]);
        (_less.Interactable, _more.Interactable, _start.Interactable) = (count > 1, count < most, item != null);
        // Shows the price of one copy: 3 copies at 4,800 read "3 × 1,600". The division is made
        // only with an item there, when count is at least 1.
        Price(price, item == null ? "" : $"{count} × {price / count:N0}", null);
    }

    /// <summary>For who comes with an item already chosen.</summary>
    public void LeadToStart() => Focus.Set(_start);

    /// <summary>After a game, until the next item lies there.</summary>
    public void ShowSold(double price, string made)
    {
        // Call it after Put, which would otherwise replace this text and the price.
        _name.Key = "sell.sold";
        Price(price, made, null);
        _price.Tone = Coin;
    }

    /// <param name="made">How the price came about, as "4,800 x 2.40".</param>
    /// <param name="then">The price if the player stops now.</param>
    public void Price(double price, string made, double? then, bool ends = false)
    {
        // Compared before _reached is overwritten. In a running game a rise from 4,800 to 9,600
        // jumps; writing 9,600 again for the next cell does not.
        if (Bar.IsRunning && price > _reached) _jump.Play(Fade);
        _reached = price;
        (_price.Text, _made.Text, _then.Text) = ($"{price:N0}", made, then is { } t ? $"{t:N0}" : "");
        // Three cases: no forecast explains the game, a losing cell warns that a stop would end
        // it, and any other cell announces the price to come.
        _stopText.Key = then == null ? "sell.how" : ends ? "sell.would_end" : "sell.would_be";
        _then.SetActive(then != null);
        _coin.SetActive(then != null);
    }

    /// <param name="round">Counts from 1; 0 when no game runs.</param>
    public void Round(int round, int rounds)
    {
        // Starts or halts the bar as well, which is what Price goes by when it decides on the
        // jump.
        bool runs = Bar.IsRunning = round > 0;
        // The number of copies is fixed during a game, and afterwards there is nothing to count in
        // an empty place.
        _copies.SetActive(!runs && _hasItem);
        _rounds.SetActive(runs);
        _start.SetActive(!runs);
        _stop.SetActive(runs);
        (_list.Fade.Alpha, _list.Fade.Interactable) = (runs ? .5f : 1, !runs);
        (_rail.Count, _rail.Lit) = (rounds, round);
        (_round.Key, _round.Values) = ("sell.round", [round, rounds]);
        // The button used last has just been hidden, so the focus moves to the one that took its
        // place.
        Focus.Set(runs ? _stop : _start);
    }
}
