namespace Brelvo.Game.Items;

/// <summary>Where an item is worn: what stays bare of the hand, or the glove over it.</summary>
public enum HandsType { Hands, Gloves }

/// <summary>The player's hands and gloves, and which of them he wears.</summary>
public sealed class InventoryHands() : Inventory(SkinItemType.Hands, OnDropItem, OnInventoryLoaded)
{
    /// <summary>One item came in; several at once are told by the menu's OnDropItems.</summary>
    public static readonly GameEvent<SkinInfo> OnDropItem = new();
    public static readonly GameEvent OnInventoryLoaded = new(), OnEquipChanged = new();
    /// <summary>The other of the two worn things gives its bonus now.</summary>
    public static readonly GameEvent OnHandsBuffUpdated = new();
    public static readonly InventoryHands Instance = new();

    public override OrderedDictionary<int, int> SavedSkinsByIDInInventory => SaveManager.SAVED_HANDS_SKINS_ID_DICTIONARY;
    public override WearPlace[] Places { get; } =
    [
        new("equipment.on_hands", "equipment.equip_hands", "gloves 1", () => SaveManager.EQUIPED_HANDS_SKIN_ID, id => Instance!.Equip(HandsType.Hands, id)),
        new(
            "equipment.on_gloves", "equipment.equip_gloves", "gloves 1",
            () => SaveManager.EQUIPED_GLOVES_SKIN_ID,
            id => Instance!.Equip(HandsType.Gloves, id),
            Pays: false),
    ];
    public override GameEvent Equipped => OnEquipChanged;
    protected override int[] FirstItems => InformationController.Start.Hands;

    /// <summary>One that he doesn't own gives way to the first that he does.</summary>
    public void Equip(HandsType handsType, int skinId)
    {
        if (GetNumberOfItems(skinId) == 0) skinId = FirstOwned;
        switch (handsType)
        {
            case HandsType.Hands: SaveManager.EQUIPED_HANDS_SKIN_ID = skinId; break;
            case HandsType.Gloves: SaveManager.EQUIPED_GLOVES_SKIN_ID = skinId; break;
            default: throw new ArgumentOutOfRangeException(nameof(handsType), handsType, null);
        }
        UpdateBuffSkin();
        OnEquipChanged.Raise();
    }

    /// <summary>Of the two that he wears only one gives its bonus.</summary>
    public void ChooseBuff(HandsType handsType)
    {
        SaveManager.CHOOSED_HANDS_BUFF_TOGGLE = (int)handsType;
        UpdateBuffSkin();
        OnHandsBuffUpdated.Raise();
    }

    static void UpdateBuffSkin()
    {
        SaveManager.EQUIPED_HANDS_BUFF_SKIN = SaveManager.CHOOSED_HANDS_BUFF_TOGGLE == 0
            ? SaveManager.EQUIPED_HANDS_SKIN_ID
            : SaveManager.EQUIPED_GLOVES_SKIN_ID;
        if (!SaveManager.CUSTOM_EQUIPMENT_BUFF) SaveManager.EQUIPED_CUSTOM_HANDS_BUFF_SKIN = SaveManager.EQUIPED_HANDS_BUFF_SKIN;
    }

    protected override void EquipNewSkinIfCurrentWasRemoved()
    {
        if (GetNumberOfItems(SaveManager.EQUIPED_HANDS_SKIN_ID) == 0) Equip(HandsType.Hands, FirstOwned);
        if (GetNumberOfItems(SaveManager.EQUIPED_GLOVES_SKIN_ID) == 0) Equip(HandsType.Gloves, FirstOwned);
        if (GetNumberOfItems(SaveManager.EQUIPED_CUSTOM_HANDS_BUFF_SKIN) == 0)
            SaveManager.EQUIPED_CUSTOM_HANDS_BUFF_SKIN = SaveManager.EQUIPED_HANDS_BUFF_SKIN;
    }
}
