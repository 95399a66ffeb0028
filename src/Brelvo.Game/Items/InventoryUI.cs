/*
 * Ties the view of one inventory to the game. Initialize hangs the player's choices on the view's
 * callbacks; OnEnable draws the list and has it drawn again whenever the items, what is equipped
 * or the favourites change.
 */
using Brelvo.Game.Items.Windows;

namespace Brelvo.Game.Items;

/// <summary>Fills the section with the player's knives, or with his hands, and does what he chooses there.</summary>
public sealed class InventoryUI(Inventory inventory) : MainWindowAddressable
{
    InventorySection View => (InventorySection)Section;

    public override void Initialize()
    {
        View.Recall();
        View.Options.OnWear = (place, item) => place.Wear(item);
        View.Options.OnView = item =>
        {
            // The item may be null: then Look is left out, but ViewItem is still told.
            if (item != null) Inventory.Look(item);
            MenuEventsManager.ViewItem(item);
        };
        View.Options.OnCraft = MenuEventsManager.OpenCraftWindowWithItem;
        View.Options.OnSell = MenuEventsManager.OpenSellWindowWithItem;
        View.Options.OnFavourite = Favour;
        // The cast needs the view's bonus places to be numbered as HandsType is.
        View.OnChooseBonus = place => { InventoryHands.Instance.ChooseBuff((HandsType)place); SoundPlayer.InstanceOrNone?.PlayInterfaceClick3(); };
    }

    protected override void OnEnable()
    {
        Listen([inventory.Changed, inventory.Equipped, MenuEventsManager.OnUpdateFavoritesEquipment], Show);
        Show();
    }

    void Show()
    {
        var items = inventory.GetSavedSkinsInfoSortedByRarityCollection();
        View.Show(inventory, [.. items.Select(i => i.Owned(inventory.GetNumberOfItems(i.ID)) with { IsNew = Inventory.IsNew(i) })]);
    }

    static void Favour(SkinInfo item)
    {
        // The list is turned before the event is raised, because the redraw and the save both
        // answer that event.
        Favourites.Turn(SaveManager.FAVORITES_EQUIPMENT_ID_LIST, item.ID);
        MenuEventsManager.UpdateFavoritesEquipment();
    }
}
