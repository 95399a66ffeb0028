using System.Collections;
using Brelvo.Game.Items.Windows;

namespace Brelvo.Game.Items.Crafting;

/// <summary>
/// Makes a new item out of others. Things and result change places in the very moment in which the player presses the button;
/// what follows is only the show, and he may leave it.
/// </summary>
public sealed class CraftInventory : MainWindowAddressable
{
    public static readonly GameEvent OnCrafted = new();
    public static readonly GameEvent<SkinInfo> OnCraftedSkinInfo = new();

    const float Seconds = 2.5f;

    static CraftItemsList Data => CraftItemsList.Asset;

    readonly List<SkinInfo> _table = [];
    SkinInfo? _result;

    CraftSection View => (CraftSection)Section;

    /// <summary>Something is being made now, and the table can't be changed.</summary>
    public bool IsCraftProcess => _result != null;

    public override void Initialize()
    {
        View.OnPut = EquipSkinForCraftCell;
        View.OnTake = DeleteSkinFromCraft;
        View.OnEmpty = Empty;
        View.OnCraft = StartCraftKnife;
    }

    protected override void OnEnable()
    {
        Listen(InventoryKnives.OnInventoryLoaded, Show);
        Listen(InventoryHands.OnInventoryLoaded, Show);
        Show();
    }

    // Who leaves has his item all the same.
    protected override void OnDisable() => Finish(isSeen: false);

    /// <summary>How many copies may still go onto the table.</summary>
    int Left(SkinInfo item) => (item.Unique ? UniqueLeft(item) : Inventory.Of(item.SkinItemType).GetSpareItems(item)) - _table.Count(i => i == item);

    /// <summary>A unique thing may go in only where one can come out.</summary>
    static int UniqueLeft(SkinInfo item) =>
        SaveLaboratoryValues.USED_UNIQUE_ITEMS_IDS.Count > 0 && Data.UniqueItemsCanBeUseInCraft.Contains(item.ID)
            ? Inventory.Of(item.SkinItemType).GetSpareItems(item)
            : 0;

    public void EquipSkinForCraftCell(SkinInfo item)
    {
        if (IsCraftProcess || _table.Count == Data.Cells || Left(item) <= 0) return;
        _table.Add(item);
        Sounds.Play("Item put in craft");
        Show();
    }

    /// <summary>Those behind it move up.</summary>
    public void DeleteSkinFromCraft(int place)
    {
        if (IsCraftProcess || place >= _table.Count) return;
        _table.RemoveAt(place);
        Sounds.Play("Unequip from craft");
        Show();
    }

    void Empty()
    {
        if (IsCraftProcess || _table.Count == 0) return;
        _table.Clear();
        Sounds.Play("Unequip from craft");
        Show();
    }

    /// <summary>The player comes with this item.</summary>
    public void ForcePutItemInCraft(SkinInfo itemInfo)
    {
        if (IsCraftProcess) return;
        _table.Clear();
        EquipSkinForCraftCell(itemInfo);
    }

    void Show()
    {
        if (IsCraftProcess) return;
        // Something may have been sold meanwhile.
        for (int i = _table.Count - 1; i >= 0; i--) if (Left(_table[i]) < 0) _table.RemoveAt(i);
        View.Show(_table, [.. Offered()], new(_table));
    }

    IEnumerable<OwnedItem> Offered() =>
        from item in InventoryKnives.Instance.GetAllSavedSkins().Concat(InventoryHands.Instance.GetAllSavedSkins())
        let left = Left(item)
        where left > 0 || _table.Contains(item)
        orderby item.SkinItemRarity descending
        select item.Owned(left);

    public void StartCraftKnife()
    {
        if (IsCraftProcess || _table.Count < Data.Cells || new CraftChances(_table).Draw() is not { } result) return;
        _result = result;
        if (result.Unique) SaveLaboratoryValues.USED_UNIQUE_ITEMS_IDS.Remove(result.ID);
        Inventory.Exchange(_table, result);
        SaveManager.CRAFTED_KNIVES++;
        SaveManager.SaveAllDatas();

        Sounds.Play("Craft bt");
        Sounds.Play("Craft knife process");
        Run(CraftProcess());
    }

    IEnumerator CraftProcess()
    {
        for (float passed = 0; passed <= Seconds; passed += Clock.Delta)
        {
            View.ShowProcess(passed / Seconds);
            yield return Wait.EndOfFrame;
        }
        Finish(isSeen: true);
    }

    void Finish(bool isSeen)
    {
        if (_result is not { } result) return;
        _result = null;
        var given = _table.Select(i => i.SkinItemType).ToHashSet();
        _table.Clear();
        View.ShowProcess(0);
        var home = Inventory.Of(result.SkinItemType);
        home.Welcome(result, isSeen);
        foreach (var other in given.Select(Inventory.Of).Where(i => i != home)) other.ReloadInventoryData();
        OnCrafted.Raise();
        OnCraftedSkinInfo.Raise(result);
    }
}
