/*
 * Runs the sale of an item, from choosing it and its number of copies to a bar game that sets the
 * price and the payment in coins. The window's callbacks change the chosen item and count, and
 * ShowItem hands both to the game and back to the window. While a game runs, that choice is
 * locked. OnUpdate moves the handle, each stop goes through CommitCoefficient, and a game that is
 * over, or left after a stop, ends in SellItem.
 */
using Brelvo.Game.Items;
using Brelvo.Game.MiniGames.Windows;

namespace Brelvo.Game.MiniGames.Selling;

/// <summary>Items for coins. What was chosen is sold when the game behind it is over.</summary>
public sealed class SellItemsController : MainWindowAddressable
{
    /// <summary>So many copies of an item were sold.</summary>
    public static readonly GameEvent<SkinInfo, int> OnSell = new();

    SkinInfo? _sellItem;
    /// <summary>
    /// The cell last written to the window. ShowBar sets it back to -1, so the next frame counts as
    /// a change and writes the new round's prices even if the handle has not left its cell.
    /// </summary>
    int _count, _maxCount, _below = -1;

    public SellCoefficientGame Game { get; } = new(SellingData.All);

    SellSection Window => (SellSection)Section;

    public override void Initialize()
    {
        Window.OnPut = id => ReadyToPlay(ItemsInformationController.Asset.Find(int.Parse(id)));
        (Window.OnLess, Window.OnMore, Window.OnTakeBack) = (() => ChangeItemsCount(-1), () => ChangeItemsCount(1), DeselectItem);
        (Window.OnStart, Window.OnStop) = (StartSelling, CommitCoefficient);
        Listen(InventoryKnives.OnInventoryLoaded, UpdateItemsList);
        Listen(InventoryHands.OnInventoryLoaded, UpdateItemsList);
    }

    protected override void OnEnable()
    {
        ShowBar();
        UpdateItemsList();
    }

    protected override void OnDisable() => Leave();

    protected override void OnApplicationQuit()
    {
        if (!IsPlaying) return;
        // The game is settled before the save, so that sold copies and earned coins are in it.
        Leave();
        SaveManager.SaveBeforeExit();
    }

    /// <summary>A game that is left ends at the price it had. Before its first stop nothing is sold yet.</summary>
    void Leave()
    {
        if (!IsPlaying) return;
        // SellItem finishes the game itself. Without a stop the item stays chosen, as only the
        // game is ended.
        if (Game.CurrentLevel > 0) SellItem(); else Game.FinishGame();
    }

    bool IsPlaying => Game.IsPlaying;

    void UpdateItemsList()
    {
        if (IsPlaying || !Section.IsActive) return;
        var items = ItemsForSale.All();
        Window.Show(items);
        _maxCount = items.Find(i => i.Item == _sellItem)?.Count ?? 0;
        // With 3 chosen and 2 left this gives 2. With none left, or nothing chosen, it gives 0,
        // which clears the choice.
        _count = Math.Min(Math.Max(_count, 1), _maxCount);
        if (_count == 0) _sellItem = null;
        ShowItem();
    }

    public void ForcePutItem(SkinInfo item)
    {
        if (IsPlaying) return;
        // Otherwise ReadyToPlay could take the same item for a second click and add a copy.
        DeselectItem();
        ReadyToPlay(item);
        Window.LeadToStart();
    }

    /// <summary>The same item once more adds a copy.</summary>
    void ReadyToPlay(SkinInfo? item)
    {
        if (IsPlaying || item == null) return;
        // With all copies chosen the item starts over: a click at 3 of 3 leads to 1 of 3.
        if (item == _sellItem && _count < _maxCount) { ChangeItemsCount(1); return; }
        int count = ItemsForSale.All().Find(i => i.Item == item)?.Count ?? 0;
        if (count == 0) { UpdateItemsList(); return; }
        (_sellItem, _count, _maxCount) = (item, 1, count);
        Sounds.Play("Item put in craft");
        ShowItem();
    }

    void ChangeItemsCount(int amount)
    {
        if (IsPlaying || _sellItem == null) return;
        if (_count + amount < 1 || _count + amount > _maxCount) { Log.Error("Items count is out of range."); return; }
        _count += amount;
        Sounds.Play(amount > 0 ? "Item plus in craft" : "Item minus from craft");
        ShowItem();
    }

    void DeselectItem()
    {
        if (IsPlaying || _sellItem == null) return;
        (_sellItem, _count, _maxCount) = (null, 0, 0);
        ShowItem();
    }

    void ShowItem()
    {
        // The game must know the item and count before StartPrice is read for the window.
        Game.UpdateNewItemState(_sellItem, _count);
        Window.Put(_sellItem, _count, _maxCount, Game.StartPrice);
    }

    void StartSelling()
    {
        Game.StartSelling();
        ShowBar();
    }

    void CommitCoefficient()
    {
        if (Game.CommitCoefficient(Window.Bar.Below)) SellItem();
        ShowBar();
    }

    void SellItem()
    {
        // Taken before the game and the choice are reset. The cast drops fractions: 1234.9 pays
        // 1234.
        var (item, count, price) = (_sellItem!, _count, (long)Game.FinalPrice);
        string made = Made;
        Game.FinishGame();
        (_sellItem, _count, _maxCount) = (null, 0, 0);
        if (Inventory.Of(item.SkinItemType).ContainsInInventory(item, count))
        {
            Inventory.Of(item.SkinItemType).RemoveSkinWithoutReloadInventory(item.ID, count);
            CurrencyWallet.EarnCurrency("sell_item", price, true);
            // One reload after removal and payment; OnSell follows, so its listeners find both
            // done.
            Inventory.Of(item.SkinItemType).ReloadInventoryData();
            MenuEventsManager.SoldItem();
            OnSell.Raise(item, count);
        }
        // Must come before ShowSold, because it empties the place and would overwrite the sold
        // price.
        UpdateItemsList();
        Window.ShowSold(price, made);
    }

    /// <summary>How the price came about, with all places that count.</summary>
    string Made => string.Join(" × ", Game.Multipliers.DefaultIfEmpty(1).Select(m => $"{m:0.00####}").Prepend($"{Game.StartPrice:N0}"));

    void ShowBar()
    {
        Window.Bar.Show([.. SellingData.All.Cells.Select((c, i) => new SellCellView((float)Game.ValueOf(i), c.Wide, Game.IsLose(i)))]);
        // Level 2 shows as round 3. A running game gives at least 1, as 0 tells the window that
        // none runs.
        Window.Round(IsPlaying ? Math.Max(Game.CurrentLevel + 1, 1) : 0, SellingData.All.Rounds);
        _below = -1;
    }

    protected override void OnUpdate()
    {
        if (!IsPlaying) return;
        Game.Pass(Clock.Delta);
        Window.Bar.Handle = Game.Handle;
        if (Window.Bar.Below == _below) return;
        _below = Window.Bar.Below;
        bool ends = Game.IsLose(_below);
        Window.Price(Game.FinalPrice, Made, Game.PriceAfter(_below), ends);
        Sounds.Play(ends ? "Sell multiplier changed on lose" : "Sell multiplier changed", ends ? .05f : .15f);
    }
}
