using Brelvo.Game.Cases;
using Brelvo.Game.Items;

namespace Brelvo.Game.Menu;

/// <summary>Marks on the menu's tabs where new items and cases lie, wherever the player got them.</summary>
public sealed class ItemNews : Component
{
    protected override void OnAwake()
    {
        Object.KeepAcrossScenes();
        Listen(InventoryKnives.OnDropItem, Mark);
        Listen(InventoryHands.OnDropItem, Mark);
        Listen(MenuEventsManager.OnDropItems, items => { foreach (var item in items) Mark(item); });
        Listen(CaseInventory.OnAddCase, _ => MenuNews.Add("cases.yours"));
        Listen(CaseInventory.OnRemovedCase, _ => MenuNews.Look("cases.yours")); // who opens one knows of them
    }

    static void Mark(SkinInfo item) => MenuNews.Add(item.SkinItemType == SkinItemType.Knife ? "equipment.knives" : "equipment.hands");
}
