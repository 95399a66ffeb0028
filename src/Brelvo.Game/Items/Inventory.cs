namespace Brelvo.Game.Items;

/// <summary>
/// What the player owns of one kind of item: numbers with counts, in the order in which he got them. The save holds them, so they
/// are the same in every scene and nothing needs a window to arrive. Who takes something away calls
/// <see cref="ReloadInventoryData"/> when he is done, and saves.
/// </summary>
public abstract class Inventory(SkinItemType type, GameEvent<SkinInfo> onDropItem, GameEvent onInventoryLoaded)
{
    const int FewItems = 3;

    static HashSet<int> _new = [];

    public abstract OrderedDictionary<int, int> SavedSkinsByIDInInventory { get; }

    /// <summary>What a player has who has nothing.</summary>
    protected abstract int[] FirstItems { get; }

    /// <summary>Where its items are worn.</summary>
    public abstract WearPlace[] Places { get; }

    public SkinItemType Type => type;
    /// <summary>Something came, went, or was read anew.</summary>
    public GameEvent Changed => onInventoryLoaded;
    /// <summary>Something else is worn now.</summary>
    public abstract GameEvent Equipped { get; }

    protected int FirstOwned => SavedSkinsByIDInInventory.GetAt(0).Key;

    public static ItemsInformationController InformationController => ItemsInformationController.Asset;

    public static Inventory Of(SkinItemType type) => type switch
    {
        SkinItemType.Knife => InventoryKnives.Instance,
        SkinItemType.Hands => InventoryHands.Instance,
        _ => throw new ArgumentOutOfRangeException(nameof(type), type, null),
    };

    /// <summary>Items that the game no longer has go, and so does what lies in the wrong inventory.</summary>
    public void Initialize()
    {
        foreach (int id in SavedSkinsByIDInInventory.Keys.Where(id => !IsOurs(id)).ToList()) SavedSkinsByIDInInventory.Remove(id);
        ReloadInventoryData();
    }

    public void ReloadInventoryData()
    {
        SetupSkins();
        onInventoryLoaded.Raise();
    }

    /// <summary>Nobody is without an item, and whatever is worn is owned.</summary>
    void SetupSkins()
    {
        if (SavedSkinsByIDInInventory.Count == 0)
            foreach (int id in FirstItems)
            {
                CountUp(SavedSkinsByIDInInventory, id);
                SaveManager.ALL_ITEMS_GOT_DICTIONARY.TryAdd(id, 1);
            }
        EquipNewSkinIfCurrentWasRemoved();
    }

    protected abstract void EquipNewSkinIfCurrentWasRemoved();

    public int GetNumberOfItems(int id) => SavedSkinsByIDInInventory.GetValueOrDefault(id);
    public bool ContainsInInventory(SkinInfo skinInfo, int count = 1) => GetNumberOfItems(skinInfo.ID) >= count;

    /// <summary>It came while the game runs, and the player hasn't chosen it in his list yet.</summary>
    public static bool IsNew(SkinInfo item) => _new.Contains(item.ID);
    public static void Look(SkinInfo item) => _new.Remove(item.ID);

    /// <summary>All there are of this kind, the rarest first.</summary>
    public List<SkinInfo> GetAllSkinsByType() =>
        ByRarity(type == SkinItemType.Knife ? InformationController.AllKnivesInGame : InformationController.AllHandsInGame);

    /// <summary>The owned ones, each once, the rarest first.</summary>
    public List<SkinInfo> GetAllSavedSkins() => ByRarity(SavedSkinsByIDInInventory.Keys.Select(InformationController.Find).OfType<SkinInfo>());

    /// <summary>The same with the player's favourites first.</summary>
    public List<SkinInfo> GetSavedSkinsInfoSortedByRarityCollection() =>
        [.. GetAllSavedSkins().OrderByDescending(i => SaveManager.FAVORITES_EQUIPMENT_ID_LIST.Contains(i.ID))];

    static List<SkinInfo> ByRarity(IEnumerable<SkinInfo> items) => [.. items.OrderByDescending(i => i.SkinItemRarity)];

    /// <summary>The least precious thing that he owns. One copy of it always stays with him.</summary>
    public SkinInfo GetPurestItem() =>
        SavedSkinsByIDInInventory.Keys.Select(InformationController.Find).OfType<SkinInfo>().MinBy(i => (i.Unique, i.SkinItemRarity))!;

    /// <summary>How many copies he may put into crafting.</summary>
    public int GetSpareItems(SkinInfo skinInfo) => GetNumberOfItems(skinInfo.ID) - (skinInfo == GetPurestItem() ? 1 : 0);

    /// <summary>How many he may sell: nothing unique, not the last copy of the plainest, and while he has few different ones, one of each stays.</summary>
    public int GetItemsForSale(SkinInfo skinInfo)
    {
        int owned = GetNumberOfItems(skinInfo.ID);
        if (skinInfo.Unique || owned == 1 && skinInfo == GetPurestItem()) return 0;
        return SavedSkinsByIDInInventory.Count < FewItems ? owned - 1 : owned;
    }

    /// <param name="viewKnife">Shows the new item in 3D, if the player is in the menu.</param>
    public void AddNewSkin(int skinID, bool viewKnife)
    {
        if (!Receive(skinID)) { Log.Error($"this skin item not found by type!AddNewSkin {skinID}"); return; }
        Welcome(InformationController.Find(skinID)!, viewKnife);
    }

    /// <summary>Tells everybody of a thing that has come in.</summary>
    internal void Welcome(SkinInfo skinInfo, bool viewKnife)
    {
        onDropItem.Raise(skinInfo);
        if (viewKnife) MenuEventsManager.ViewItem(skinInfo);
        ReloadInventoryData();
        Sounds.Play("Item drop");
    }

    /// <summary>Those of the other kind are left out.</summary>
    public void AddMultipleSkins(List<SkinInfo> skinInfos)
    {
        foreach (var skinInfo in skinInfos)
            if (!Receive(skinInfo.ID)) Log.Error($"this skin item not found by type!AddMultipleSkins {skinInfo.ID}");
        MenuEventsManager.DropItems(skinInfos);
        ReloadInventoryData();
        Sounds.Play("Item drop");
    }

    /// <summary>Gives things away for another one, in one step. <see cref="Welcome"/> follows when the player may know of it.</summary>
    internal static void Exchange(IEnumerable<SkinInfo> given, SkinInfo got)
    {
        Of(got.SkinItemType).Receive(got.ID); // first, so that he is never without anything
        foreach (var item in given) Of(item.SkinItemType).RemoveSkinWithoutReloadInventory(item.ID);
    }

    bool Receive(int id)
    {
        if (!IsOurs(id)) return false;
        CountUp(SavedSkinsByIDInInventory, id);
        CountUp(SaveManager.ALL_ITEMS_GOT_DICTIONARY, id);
        _new.Add(id);
        return true;
    }

    /// <summary>Nothing changes when he owns fewer.</summary>
    public void RemoveSkinWithoutReloadInventory(int skinID, int count = 1)
    {
        int owned = GetNumberOfItems(skinID);
        if (owned > 0 && owned >= count)
        {
            if (owned == count) SavedSkinsByIDInInventory.Remove(skinID); else SavedSkinsByIDInInventory[skinID] = owned - count;
            SetupSkins();
            DebugLog.Write($"Skin with id: {skinID} |was removed");
        }
        MenuEventsManager.ItemWasRemove(InventoryHelper.GetSkinInfoByID(skinID, type));
    }

    bool IsOurs(int id) => InformationController.Find(id)?.SkinItemType == type;

    static void CountUp(IDictionary<int, int> counts, int id) => counts[id] = counts.TryGetValue(id, out int count) ? count + 1 : 1;
}
