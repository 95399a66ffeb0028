/*
 * Shows the album page by page and keeps the menu's count of waiting things up to date. Initialize
 * hands the section its handlers and listens for dropped items, items put in and completed
 * rewards. Those events lead to UpdateCollections or ShowPages, which build the collections anew
 * each time; only the chosen page is remembered between updates.
 */
using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Items;
using Brelvo.Game.MiniGames.Windows;
using Brelvo.Game.Rewards.Statistics;

namespace Brelvo.Game.MiniGames.Album;

/// <summary>The album of all collections.</summary>
public sealed class ItemCollectorController : MainWindowAddressable
{
    /// <summary>In the order of the laboratory: what is easy to come by stands first.</summary>
    static readonly ItemCollectionName[] Pages = [.. UpgradeCollectionsInformation.Asset.UpgradesInfoList.Select(c => c!.CollectionName)];

    /// <summary>
    /// The data must hold at least one collection, or this first access throws.
    /// </summary>
    ItemCollectionName _page = Pages[0];

    AlbumSection Window => (AlbumSection)Section;

    public override void Initialize()
    {
        (Window.OnTurn, Window.OnPutIn, Window.OnView) = (Turn, ItemCollection.PutIn, MenuEventsManager.ViewItem);
        Listen(InventoryKnives.OnDropItem, _ => UpdateCollections());
        Listen(InventoryHands.OnDropItem, _ => UpdateCollections());
        Listen(MenuEventsManager.OnDropItems, _ => UpdateCollections());
        Listen(MenuEventsManager.OnPutItemInCollection, _ => UpdateCollections());
        // A taken reward changes what waits, not which items are in, so the counts are enough.
        Listen(MenuEventsManager.OnCompletionRewardComplete, ShowPages);
        UpdateCollections();
    }

    protected override void OnEnable() => UpdateCollections();

    public void Turn(ItemCollectionName page)
    {
        if (page == _page) return;
        _page = page;
        UpdateCollections();
    }

    void UpdateCollections()
    {
        // Stands before the check because the menu's count has to be right while the album is
        // closed too; the page itself is built only when it is shown.
        ShowPages();
        if (!Section.IsActive) return;
        var now = new ItemCollection(_page);
        Window.Show(_page, [.. now.Items.Select(i => (i, ItemCollection.StateOf(i)))], now.Rewards.Select(r => new CompletionRewardView(r, now.Progress)));
    }

    /// <summary>How full each page is, and where something waits.</summary>
    void ShowPages()
    {
        var pages = Pages.Select(name => (Name: name, Collection: new ItemCollection(name))).ToList();
        int waiting = pages.Sum(p => p.Collection.Waiting);
        // Zero is passed as -1. Three waiting items and one reward, over all pages together, give
        // 4.
        MenuNews.Set(Section.Name, waiting > 0 ? waiting : -1);
        if (Section.IsActive)
            Window.ShowPages([.. pages.Select(p => new AlbumPage(p.Name, p.Collection.Collected, p.Collection.Items.Count, p.Collection.Waiting > 0))], _page);
    }
}
