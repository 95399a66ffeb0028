namespace Brelvo.Game.Items;

/// <summary>The player's knives, and which one he holds.</summary>
public sealed class InventoryKnives() : Inventory(SkinItemType.Knife, OnDropItem, OnInventoryLoaded)
{
    /// <summary>One knife came in; several at once are told by the menu's OnDropItems.</summary>
    public static readonly GameEvent<SkinInfo> OnDropItem = new();
    public static readonly GameEvent OnInventoryLoaded = new(), OnEquip = new();
    public static readonly InventoryKnives Instance = new();

    public override OrderedDictionary<int, int> SavedSkinsByIDInInventory => SaveManager.SAVED_SKINS_ID_DICTIONARY;
    public override WearPlace[] Places { get; } =
        [new("equipment.knives", "equipment.equip", "EquipWeapon1", () => SaveManager.EQUIPED_SKIN_ID, id => Instance!.EquipSkin(id))];
    public override GameEvent Equipped => OnEquip;
    protected override int[] FirstItems => InformationController.Start.Knives;

    /// <summary>One that he doesn't own gives way to the first that he does.</summary>
    public void EquipSkin(int skinID)
    {
        SaveManager.EQUIPED_SKIN_ID = SaveManager.EQUIPED_WEAPON_BUFF_SKIN = GetNumberOfItems(skinID) > 0 ? skinID : FirstOwned;
        if (!SaveManager.CUSTOM_EQUIPMENT_BUFF) SaveManager.EQUIPED_CUSTOM_WEAPON_BUFF_SKIN = SaveManager.EQUIPED_WEAPON_BUFF_SKIN;
        OnEquip.Raise();
    }

    protected override void EquipNewSkinIfCurrentWasRemoved()
    {
        if (GetNumberOfItems(SaveManager.EQUIPED_SKIN_ID) == 0) EquipSkin(FirstOwned);
        if (GetNumberOfItems(SaveManager.EQUIPED_CUSTOM_WEAPON_BUFF_SKIN) == 0)
            SaveManager.EQUIPED_CUSTOM_WEAPON_BUFF_SKIN = SaveManager.EQUIPED_WEAPON_BUFF_SKIN;
    }
}
