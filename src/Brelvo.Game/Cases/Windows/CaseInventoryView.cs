/*
 * Shows the cases a player owns as a filtered grid, with a side panel for the chosen one and its
 * buttons to open, look inside, give away or mark it. The constructor builds both halves once;
 * while the section is active, inventory and favourites events lead to UpdateSavedCasesInventory,
 * which refills the grid and ends in Choose. Choose sets _chosen, the field that every button
 * handler reads when pressed. The panel is hidden while the list is empty, so the handlers may
 * take _chosen as set. _shown keeps the cases in the order of the grid's cells, and Choose finds
 * cells by that order.
 */
using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Items.Windows;

namespace Brelvo.Game.Cases.Windows;

/// <summary>The player's own cases, favourites first, and beside them the chosen one with the button that opens it.</summary>
public sealed class CaseInventoryView : PageSection, IShortcuts
{
    readonly RarityFilter _rarities = new("Cases", isRow: true);
    readonly Grid _grid = new() { CellWidth = 120, Gap = Theme.Space.X2 };
    readonly Image _picture = new() { Width = 220, Height = 220, AlignX = Align.Center };
    readonly Label
        _name = new() { Style = Theme.Type.Heading, TextAlign = Align.Center },
        _count = new() { TextAlign = Align.Center, Tone = Theme.Text.Secondary };
    readonly Label _totals, _none = new("cases.none") { Tone = Theme.Text.Secondary, TextAlign = Align.Center, ActiveSelf = false };
    readonly Button
        _open = new("cases.open") { Kind = ButtonKind.Primary, Format = ButtonFormat.Large },
        _five = new("cases.open_five"), _look = new("cases.look_inside") { Grow = 1 },
        _give = new("equipment.give") { Grow = 1 };
    readonly Button _favourite = new() { Kind = ButtonKind.Ghost, Icon = "star", Hint = "equipment.favourite", Place = Anchor.TopRight };
    readonly Layer _chosenPanel;
    List<CaseInfo> _shown = [];
    CaseInfo? _chosen;

    /// <summary>
    /// The label is made here so that the one object can be both kept in _totals and set as the
    /// section's Corner.
    /// </summary>
    public CaseInventoryView() : this(new() { IsNote = true }) { }

    CaseInventoryView(Label totals) : base("cases.yours")
    {
        (_totals, Corner) = (totals, totals);
        _rarities.OnChange = UpdateSavedCasesInventory;
        _open.OnClick = () => Open(1);
        _five.OnClick = () => Open(CaseTuning.All.OpenMultipleCaseCount);
        _look.OnClick = () => CaseInventory.ShowCase(_chosen!.ID);
        _give.OnClick = () => MenuEventsManager.Give(PromotionalCodeRewardType.Case, _chosen!.ID);
        _favourite.OnClick = TurnFavourite;
        _chosenPanel = new Layer
        {
            Children =
            {
                new Column
                {
                    Place = Anchor.Fill, Gap = Theme.Space.X3,
                    Children =
                    {
                        new Spacer(), _picture, _name, _count, new Spacer(), _open, _five,
                        new Row { Gap = Theme.Space.X2, Children = { _look, _give } },
                    },
                },
                _favourite,
            },
        };
        Content.Add(new Row
        {
            Gap = Theme.Page.Gutter, Across = Align.Stretch,
            Children =
            {
                new ListPanel
                {
                    Width = Theme.Page.Columns(8),
                    HeadPadding = new(Theme.Space.X2, Theme.Space.X2, Theme.Space.X3, 0),
                    Head = { _rarities, new Spacer(), _rarities.Remember },
                    Content = { new ScrollView { Grow = 1, Children = { _grid } } },
                    Children = { _none },
                },
                new Panel { Grow = 1, Padding = Theme.Space.X6, Children = { _chosenPanel } },
            },
        });
        Hints.Add([new KeyHint("menu.hint_select", Key.Enter, Key.PadSouth), new KeyHint("equipment.hint_favourite", Key.X, Key.PadWest)]);
        Add(new WhileActive(life =>
        {
            life.Listen(CaseInventory.OnAddCase, _ => UpdateSavedCasesInventory());
            life.Listen(CaseInventory.OnRemovedCase, _ => UpdateSavedCasesInventory());
            life.Listen(MenuEventsManager.OnUpdateFavoritesCases, UpdateSavedCasesInventory);
            // The filter is recalled before the fill, since the fill asks it which rarities to
            // show.
            _rarities.Recall();
            UpdateSavedCasesInventory();
        }));
    }

    public bool Hear(Shortcut shortcut)
    {
        // Without a chosen case there is nothing to mark, and false reports the shortcut as not
        // taken.
        if (shortcut != Shortcut.Second || _chosen == null) return false;
        TurnFavourite();
        return true;
    }

    static bool IsFavourite(CaseInfo c) => SaveManager.FAVORITES_CASES_ID_LIST.Contains(c.ID);

    /// <summary>
    /// Changes the saved list and then announces it. The grid is not refilled here: that hangs on
    /// OnUpdateFavoritesCases, which the constructor listens to.
    /// </summary>
    void TurnFavourite()
    {
        Favourites.Turn(SaveManager.FAVORITES_CASES_ID_LIST, _chosen!.ID);
        MenuEventsManager.UpdateFavoritesCases();
    }

    // The reel is in the case's own window.
    void Open(int count)
    {
        // The ID is read once, so both calls mean the same case even if a refill in between moves
        // _chosen to another.
        int id = _chosen!.ID;
        // Showing comes before opening: CaseUI hears the open events while it is active, and would
        // miss one sent earlier.
        CaseInventory.ShowCase(id);
        CaseInventory.OpenMultipleCase(id, count);
    }

    void UpdateSavedCasesInventory()
    {
        // True sorts after false, hence the descending order on IsFavourite. Rarity decides within
        // each half, so a Common favourite stands before an Ancient case that is none.
        var cases = CaseInventory.GetAllCasesInInventory().Where(c => _rarities.Shows(c.Key.CaseRarity))
            .OrderByDescending(c => IsFavourite(c.Key)).ThenByDescending(c => c.Key.CaseRarity).ToList();
        _grid.Refill<ItemFrame, KeyValuePair<CaseInfo, int>>(cases, (cell, owned) =>
        {
            var (c, count) = owned;
            (cell.Rarity, cell.ItemName, cell.Picture, cell.Count, cell.IsFavourite, cell.OnClick) =
                (c.CaseRarity, c.Name, CasePicture.Of(c), count, IsFavourite(c), () => Choose(c));
        });
        // Must have the same order as the cells just filled, as Choose takes the cell at index i
        // for _shown[i].
        _shown = [.. cases.Select(c => c.Key)];
        (_totals.Key, _totals.Values) = ("cases.totals", [CaseInventory.CountAllCasesInInventory(), SaveManager.CASES_OPENED]);
        _none.SetActive(cases.Count == 0);
        // An empty grid has two causes: the filter hides all that is owned, or nothing is owned at
        // all.
        _none.Key = CaseInventory.CountAllCasesInInventory() > 0 ? "equipment.none_shown" : "cases.none";
        _chosenPanel.SetActive(cases.Count > 0);
        // A choice that is still listed survives the refill; one the filter now hides gives way to
        // the first case, and an empty list gives null.
        Choose(_chosen != null && _shown.Contains(_chosen) ? _chosen : _shown.FirstOrDefault());
        FirstFocus = _open;
    }

    /// <summary>
    /// Null leaves the old texts standing, which nobody sees because the caller has hidden the
    /// panel by then.
    /// </summary>
    void Choose(CaseInfo? chosen)
    {
        _chosen = chosen;
        if (chosen == null) return;
        foreach (var (i, shown) in _shown.Index()) ((ItemFrame)_grid.Children[i]).IsChosen = shown == chosen;
        // Counted anew instead of passed in, so a click on a cell and a refill both show the
        // present number.
        int owned = CaseInventory.CountCasesInInventoryByID(chosen.ID);
        (_picture.Picture, _name.Text, _count.Key, _count.Values) = (CasePicture.Of(chosen), chosen.Name, "cases.have", [owned]);
        _give.SetActive(MenuGrowth.HasCodes);
        _five.Interactable = owned >= CaseTuning.All.OpenMultipleCaseCount;
        _favourite.Icon = IsFavourite(chosen) ? "star-full" : "star";
    }
}
