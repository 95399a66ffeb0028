/*
 * Keeps the owned patterns as a plain list of ids in the save, where a pattern owned three times
 * stands three times. Adding one also plays a sound and tells the listeners.
 */
namespace Brelvo.Game.Cases;

/// <summary>The patterns that the player owns: one entry in the save for each copy.</summary>
public static class PlatformPatternsInventory
{
    public static readonly GameEvent<PlatformSkinInformation> OnCollectItem = new();

    public static List<int> GetPatternsInInventory() => SaveManager.SAVED_PLATFORM_PATTERNS;
    public static int GetNumberOfItems(int id) => GetPatternsInInventory().Count(p => p == id);

    public static void AddToInventory(PlatformSkinInformation? itemInfo) { if (itemInfo != null) AddToInventory(itemInfo.ID); }

    public static void AddToInventory(int id)
    {
        if (PlatformPatterns.GetInfoByID(id) is not { } pattern) { Log.Error($"Platform patterns not exists! {id}"); return; }
        // Must come before the event, because CaseSaves writes the save when it is raised.
        GetPatternsInInventory().Add(id);
        Sounds.Play("Metal Jingle 8");
        OnCollectItem.Raise(pattern);
    }
}
