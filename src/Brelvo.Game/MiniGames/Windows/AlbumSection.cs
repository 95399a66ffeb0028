/*
 * Lays out the album page and turns clicks into callbacks; it changes no inventory itself.
 * ShowPages fills the list of collections, and Show fills the chosen one's name, count, bar,
 * rewards and grid. The grid asks for its cells by index and reads them from _items, so that list
 * has to be in place before the grid is told its length. Clicks leave through OnTurn, OnPutIn and
 * OnView, whose owner is expected to call the Show methods again with new data.
 */
using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Items.Windows;

namespace Brelvo.Game.MiniGames.Windows;

/// <summary>Never owned, waiting to be put in, or in the album for good.</summary>
public enum AlbumState { Missing, Waiting, Collected }

/// <summary>A page of the album.</summary>
/// <param name="HasNews">Something waits there: an item or a reward.</param>
public sealed record AlbumPage(ItemCollectionName Collection, int Collected, int All, bool HasNews);

/// <summary>The album of all collections. At the left its pages, at the right the items of one and what its progress pays.</summary>
public sealed class AlbumSection : PageSection
{
    readonly Column _pages = new() { Gap = 2 };
    readonly ScrollView _list;
    readonly Label _name = new() { Style = Theme.Type.Title, Grow = 1 }, _count = new() { Style = Theme.Type.Numeral };
    readonly ProgressBar _bar = new();
    readonly Row _rewards = new() { Gap = Theme.Space.X2, Across = Align.Stretch };
    readonly VirtualGrid _grid;
    /// <summary>
    /// Kept after Show, because the grid looks items up by index whenever it fills a cell. Its
    /// length has to match the number given to the grid.
    /// </summary>
    IReadOnlyList<(SkinInfo Item, AlbumState State)> _items = [];

    public AlbumSection() : base("games.album")
    {
        _grid = new()
        {
            CellSize = new(114, 134), Grow = 1,
            Make = () => new AlbumCell(),
            OnShow = (cell, i) => ((AlbumCell)cell).Show(_items[i].Item, _items[i].State, this),
        };
        _list = new() { Children = { _pages } };
        Content.Add(new Row
        {
            Gap = Theme.Page.Gutter, Across = Align.Stretch,
            Children =
            {
                new Panel { Width = Theme.Page.Columns(3), Padding = 0, Children = { _list } },
                new Column
                {
                    Grow = 1, Gap = Theme.Page.Gutter,
                    Children =
                    {
                        new Section { Content = { new Row { Children = { _name, _count } }, _bar, _rewards } },
                        new Panel { Grow = 1, Padding = 3, Children = { _grid } },
                    },
                },
            },
        });
        Hints.Add(new KeyHint("album.hint", Key.Enter, Key.PadSouth));
        Note = "album.stays";
    }

    public Action<ItemCollectionName>? OnTurn { get; set; }
    public Action<SkinInfo>? OnPutIn { get; set; }
    public Action<SkinInfo>? OnView { get; set; }

    public void ShowPages(IReadOnlyList<AlbumPage> pages, ItemCollectionName now)
    {
        _pages.Refill(pages.Select(page =>
        {
            // The callback is read at the click, so OnTurn may be set after the pages are shown.
            var row = new ListRow { IsSelected = page.Collection == now, OnClick = () => OnTurn?.Invoke(page.Collection) };
            row.Content.Add(
            [
                new Label { Text = ItemCells.CollectionText(page.Collection), Style = Theme.Type.Label, Grow = 1, MostLines = 1 },
                new Badge { ActiveSelf = page.HasNews },
                new Label
                {
                    Text = $"{page.Collected}/{page.All}",
                    Style = Theme.Type.Caption, Tone = page.Collected == page.All ? Theme.Status.Success : Theme.Text.Secondary,
                },
            ]);
            return row;
        }));
        // The collection in now must be among the pages: First throws when no row is selected. The
        // cast also needs each child of _pages to be a ListRow.
        FirstFocus = _pages.Children.Cast<ListRow>().First(r => r.IsSelected);
    }

    /// <param name="items">Owned ones first, then the rarest.</param>
    /// <param name="rewards">Their condition is the percentage.</param>
    public void Show(ItemCollectionName collection, IReadOnlyList<(SkinInfo Item, AlbumState State)> items, IEnumerable<RewardCell> rewards)
    {
        // Waiting items don't count yet. With 3 collected, 1 waiting and 4 missing the text is "3
        // / 8" and the bar stands at 0.375.
        int collected = items.Count(i => i.State == AlbumState.Collected);
        _name.Text = ItemCells.CollectionText(collection);
        _count.Write($"{collected} / {items.Count}");
        // The cast comes before the division; whole numbers would give 0 until the collection is
        // full.
        _bar.Value = (float)collected / items.Count;
        _rewards.Refill(rewards);
        _items = items;
        _grid.Show(items.Count);
    }

    /// <summary>A place in the album: a shape for what is missing, a call for what waits, the item itself for what is in.</summary>
    sealed class AlbumCell : Layer
    {
        readonly ItemFrame _frame = new() { Place = Anchor.Fill, Width = null, Height = null };
        /// <summary>
        /// Takes no focus, since the frame around it does the same for a waiting item and one stop
        /// per cell is enough.
        /// </summary>
        readonly Button _put = new("album.put")
        {
            Kind = ButtonKind.Primary, Format = ButtonFormat.Small, Place = new(Anchor.Bottom, 0, -8), TakesFocus = false,
        };

        public AlbumCell() => Children.Add([_frame, _put]);

        /// <summary>
        /// Sets each flag, the button and both click actions on every call, so nothing of the item
        /// shown before remains in the cell.
        /// </summary>
        public void Show(SkinInfo item, AlbumState state, AlbumSection album)
        {
            _frame.Show(new OwnedItem(item));
            (_frame.IsUnavailable, _frame.IsSecret, _frame.IsReceived) =
                (state == AlbumState.Missing, state == AlbumState.Missing && item.SecretItem, state == AlbumState.Collected);
            // A missing secret item must not give its name away, and a waiting one shows the
            // button instead of a name.
            if (_frame.IsSecret || state == AlbumState.Waiting) _frame.ItemName = "";
            _put.SetActive(state == AlbumState.Waiting);
            _put.OnClick = () => album.OnPutIn?.Invoke(item);
            // Waiting items are put in and missing secret ones do nothing. The rest, collected or
            // missing, open the view.
            _frame.OnClick = () => { if (state == AlbumState.Waiting) album.OnPutIn?.Invoke(item); else if (!_frame.IsSecret) album.OnView?.Invoke(item); };
        }
    }
}
