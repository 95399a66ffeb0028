using Brelvo.Game.Items.Widgets;

namespace Brelvo.Game.Items.Windows;

/// <summary>
/// What can be done with one item, beside its cell, and how it compares with what is worn. It is about this item only: when the cell
/// comes to show another one, it closes.
/// </summary>
public sealed class ItemOptions : Layer
{
    readonly Popup _popup = new() { ActiveSelf = false };
    readonly ItemsGrid _grid;
    ItemFrame _cell = null!;
    Inventory _inventory = null!;
    SkinInfo _item = null!;

    public ItemOptions(ItemsGrid grid)
    {
        (_grid, Place) = (grid, Anchor.Fill);
        Add(_popup);
        _popup.OnClosed = () => SoundPlayer.InstanceOrNone?.PlayInterfaceClick4();
    }

    /// <summary>The one they are about, while they are open.</summary>
    public SkinInfo? Item => _popup.ActiveSelf ? _item : null;

    public Action<WearPlace, SkinInfo>? OnWear { get; set; }
    public Action<SkinInfo?>? OnView { get; set; }
    public Action<SkinInfo>? OnCraft { get; set; }
    public Action<SkinInfo>? OnSell { get; set; }
    public Action<SkinInfo>? OnFavourite { get; set; }

    public void Open(ItemFrame cell, Inventory inventory)
    {
        (_cell, _inventory, _item) = (cell, inventory, _grid[cell]!.Item);
        Inventory.Look(_item);
        cell.IsNew = false;
        Fill();
        _popup.Open(cell);
        SoundPlayer.InstanceOrNone?.PlayInterfaceClick5();
    }

    /// <summary>The list was filled anew.</summary>
    public void Refresh()
    {
        if (!_popup.ActiveSelf) return;
        if (_grid[_cell]?.Item != _item) { _popup.Close(); return; }
        Fill();
        Focus.Enter(_popup);
    }

    // Who turned away from the list doesn't find them open again.
    protected override void OnActiveChanged()
    {
        base.OnActiveChanged();
        if (!IsActive) _popup.SetActive(false);
    }

    void Fill()
    {
        var worn = _inventory.Places[0].Item;
        bool isOnly = _inventory.SavedSkinsByIDInInventory.Count == 1;
        bool isFavourite = SaveManager.FAVORITES_EQUIPMENT_ID_LIST.Contains(_item.ID);
        _popup.Column.Refill(
        [
            new Column { Padding = new(Theme.Space.X3, Theme.Space.X2), Gap = 2, Children = { Facts(worn) } },
            new Divider { Margin = new(0, Theme.Space.X1) },
            .. _inventory.Places.Select(WearRow),
            Row("equipment.view", "eye", OnView),
            .. Leading("equipment.crafting", () => Row("equipment.craft", "craft", OnCraft, WhyNot(isOnly ? 0 : _inventory.GetSpareItems(_item)))),
            .. Leading("games.sell", () => Row("equipment.sell", "sell", OnSell, WhyNot(isOnly ? 0 : _inventory.GetItemsForSale(_item)))),
            Row(isFavourite ? "equipment.unfavourite" : "equipment.favourite", isFavourite ? "star-full" : "star", OnFavourite),
            .. Leading("Canvas Mini games", () => Row("equipment.album", "album", i => MenuEventsManager.OpenItemCollectorMiniGame(i.CollectionName))),
            .. MenuGrowth.HasCodes
                ? (ListRow[])[Row("equipment.give", "gift", i => MenuEventsManager.Give(PromotionalCodeRewardType.Item, i.ID), WhyNotGive())]
                : [],
        ]);
    }

    string? WhyNot(int copies) => _item.Unique ? "equipment.is_unique" : copies == 0 ? "equipment.is_kept" : null;

    string? WhyNotGive() =>
        WhyNot(_inventory.GetItemsForSale(_item)) ?? (Inventory.InformationController.ItemsToGift.Contains(_item) ? null : "equipment.is_kept");

    IEnumerable<Widget> Facts(SkinInfo worn)
    {
        yield return new Label { Text = _item.ItemName, Style = Theme.Type.Title };
        yield return _item.RarityName();
        if (_item.SkinItemType == SkinItemType.Knife)
            yield return Compare("equipment.reach_name", ItemCells.Metres(_item.HitDistance), _item.HitDistance - worn.HitDistance, "0.0");
        yield return Compare(
            "equipment.reward_name", $"+{(_item.RewardsMultiplier - 1) * 100:0} %",
            100 * (_item.RewardsMultiplier - worn.RewardsMultiplier), "0");
    }

    /// <summary>Leads to a part of the menu, once that is there.</summary>
    static IEnumerable<ListRow> Leading(string part, Func<ListRow> row) => MenuGrowth.IsThere(part) ? [row()] : [];

    // Stays open, so that the player sees what he wears now.
    ListRow WearRow(WearPlace place)
    {
        bool isWorn = place.Now() == _item.ID;
        return WithReason(
            new(place.Action) { Format = ButtonFormat.Small, Icon = "check", OnClick = () => OnWear?.Invoke(place, _item) },
            isWorn ? "equipment.worn_now" : null);
    }

    ListRow Row(string text, string icon, Action<SkinInfo>? action, string? why = null)
    {
        var item = _item;
        return WithReason(new(text) { Format = ButtonFormat.Small, Icon = icon, OnClick = () => { _popup.Close(); action?.Invoke(item); } }, why);
    }

    /// <param name="why">It can't be used now.</param>
    static ListRow WithReason(ListRow row, string? why)
    {
        row.Interactable = why == null;
        if (why != null) row.Content.Add(new Label(why) { Style = Theme.Type.Caption });
        return row;
    }

    /// <summary>The value, and how much more or less it is than that of what is worn.</summary>
    static FactLine Compare(string name, string value, float more, string format)
    {
        var line = new FactLine(name, value);
        string text = more.ToString($"+{format};−{format};=");
        bool isSame = MathF.Abs(more) < .05f;
        line.Add(new Label
        {
            Text = isSame ? "=" : text, Style = Theme.Type.CaptionStrong, Width = 32, TextAlign = Align.End,
            Tone = isSame ? Theme.Text.Disabled : more > 0 ? Theme.Status.Success : Theme.Status.Danger,
        });
        return line;
    }
}
