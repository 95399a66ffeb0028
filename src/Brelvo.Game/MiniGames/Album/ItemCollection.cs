using Brelvo.Game.Items;
using Brelvo.Game.MiniGames.Windows;
using Brelvo.Game.Rewards.Statistics;

namespace Brelvo.Game.MiniGames.Album;

/// <summary>A page of the album. What was owned once can be put in once, and stays there whatever becomes of the item.</summary>
public sealed class ItemCollection(ItemCollectionName name)
{
    /// <summary>What the player has had first, then the rarest.</summary>
    public List<SkinInfo> Items { get; } =
        [.. ItemCollectionsData.GetItemsInCollection(name).OrderByDescending(i => i.WasReceived).ThenByDescending(i => i.SkinItemRarity)];
    public List<CompletionRewardValue> Rewards { get; } = CompletionRewards.Of(name);

    public int Collected => Items.Count(i => StateOf(i) == AlbumState.Collected);
    /// <summary>Percent.</summary>
    public float Progress => 100f * Collected / Items.Count;

    /// <summary>Items that wait to be put in, and rewards that can be taken.</summary>
    public int Waiting
    {
        get
        {
            float progress = Progress;
            return Items.Count(i => StateOf(i) == AlbumState.Waiting) + Rewards.Count(r =>
                r.CanRewardComplete(progress) && !r.IsRewardCompleted());
        }
    }

    public static AlbumState StateOf(SkinInfo item) =>
        SaveManager.COLLECTED_IN_COLLECTION_ITEMS_ID.Contains(item.ID) ? AlbumState.Collected : item.WasReceived ? AlbumState.Waiting : AlbumState.Missing;

    public static void PutIn(SkinInfo item)
    {
        if (StateOf(item) != AlbumState.Waiting) return;
        SaveManager.COLLECTED_IN_COLLECTION_ITEMS_ID.Add(item.ID);
        MenuEventsManager.PutItemInCollection(item);
    }
}
