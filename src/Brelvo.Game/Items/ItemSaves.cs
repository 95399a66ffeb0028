/*
 * Connects the items to the save system. Read initializes both inventories, and AddTo hangs a save
 * on events that change what the player owns, wears or favours, from small equipment saves up to
 * whole ones.
 */
using Brelvo.Game.Items.Crafting;

namespace Brelvo.Game.Items;

sealed class ItemSaves : ISaveTriggers, ISaveReader
{
    public void Read()
    {
        InventoryKnives.Instance.Initialize();
        InventoryHands.Instance.Initialize();
    }

    public void AddTo(SaveDataController saves)
    {
        saves.Listen(InventoryKnives.OnDropItem, SaveAfterDropItem);
        saves.Listen(InventoryHands.OnDropItem, SaveAfterDropItem);
        // Hands have a second listener: a single one also asks for a cloud save, whatever its
        // rarity.
        saves.Listen(InventoryHands.OnDropItem, _ => SaveDataController.SaveCloud());
        saves.Listen(MenuEventsManager.OnDropItems, _ => SaveAfterDropItem(null));
        saves.Listen(InventoryKnives.OnEquip, SaveManager.SaveEquipment);
        saves.Listen(InventoryHands.OnEquipChanged, SaveManager.SaveEquipment);
        saves.Listen(InventoryHands.OnHandsBuffUpdated, SaveManager.SaveEquipment);
        saves.Listen(MenuEventsManager.OnUpdateFavoritesEquipment, SaveManager.SaveEquipment);
        saves.Listen(CraftInventory.OnCrafted, saves.SaveAll);
        saves.Listen(MenuEventsManager.OnItemSold, SaveManager.SaveAllDatas);
        saves.Listen(MenuEventsManager.OnViewItemClose, SaveManager.SaveAllDatas);

        // A single precious item is worth a cloud copy at once; of several together none is.
        void SaveAfterDropItem(SkinInfo? skinInfo)
        {
            // Saved first, so that whoever hears OnProgressSaved comes after the save.
            saves.SaveEquipment();
            if (skinInfo is { SkinItemRarity: SkinItemRarity.ExceedinglyRare or SkinItemRarity.Prime }) SaveDataController.ForceCloud();
            SaveDataController.OnProgressSaved.Raise();
        }
    }
}
