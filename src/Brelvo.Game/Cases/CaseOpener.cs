using Brelvo.Game.Items;
using Brelvo.Game.Items.Windows;

namespace Brelvo.Game.Cases;

/// <summary>
/// Draws what is in a case. The save keeps it for the player while the reel still runs, so that it is never lost; it is his, and
/// seen anywhere, when the reel has stopped.
/// </summary>
public static class CaseOpener
{
    /// <summary>What runs past on the reel, and what of it is won.</summary>
    public sealed record Roll(IReadOnlyList<SkinInfo> Pool, IReadOnlyList<SkinInfo> Drops);

    /// <summary>The latest roll.</summary>
    public static Roll? Last { get; private set; }

    /// <summary>Draws for a case that is opened now, and notes the drops. A case that holds nothing is an error, and nothing has changed.</summary>
    internal static void Open(CaseInfo caseInfo, int count)
    {
        int opened = SaveManager.CASES_OPENED + count;
        Last = Draw(caseInfo, count, opened);
        SaveManager.CASE_DROPS.AddRange(Last.Drops.Select(d => d.ID)); // to whatever could not be given before
        SaveManager.CASES_OPENED = opened;
        if (caseInfo.CaseRarity >= SkinItemRarity.Ancient) SaveManager.CASES_OPENED_ANCIENT_PLUS += count;
    }

    /// <summary>The reel has stopped, or will never stop: the drops become the player's own. Gives them as he gets them.</summary>
    /// <param name="view">Shows a single one in 3D.</param>
    public static List<OwnedItem> GetRewardAfterScroll(bool view)
    {
        var items = SaveManager.CASE_DROPS.Select(ItemsInformationController.Asset.Find).OfType<SkinInfo>().ToList();
        SaveManager.CASE_DROPS = [];
        if (items.Count == 0) return [];
        // Of two equal ones only the first is new.
        var seen = SaveManager.ALL_ITEMS_GOT_DICTIONARY.Keys.ToHashSet();
        List<OwnedItem> rewards = [.. items.Select(i => new OwnedItem(i, IsNew: seen.Add(i.ID)))];
        if (items is [var one]) Inventory.Of(one.SkinItemType).AddNewSkin(one.ID, view);
        else foreach (var kind in items.GroupBy(i => i.SkinItemType)) Inventory.Of(kind.Key).AddMultipleSkins([.. kind]);
        MenuEventsManager.CaseOpenedAndItemCollected();
        SaveManager.SaveAllDatas();
        return rewards;
    }

    /// <param name="opened">How many cases the player has opened, with this one.</param>
    public static Roll Draw(CaseInfo caseInfo, int count, int opened)
    {
        var byRarity = caseInfo.ContainedItems.ToLookup(i => i.SkinItemRarity);
        List<SkinInfo> pool = [];
        for (int i = 0; i < CaseTuning.All.GenerateItemIdsCount; i++)
            if (byRarity[GetRandomSkinType(caseInfo, Chance.Range(0f, 1f), opened)].ToList() is { Count: > 0 } fitting) pool.Add(Chance.Pick(fitting));
        if (pool.Count == 0) throw new InvalidDataException($"_itemsInCase.Count == 0 in ReloadCase case: {caseInfo.TechName}");

        List<SkinInfo> drops = [Chance.Pick(pool)], left = [.. pool];
        while (drops.Count < count)
        {
            var next = Chance.Pick(left);
            left.Remove(next);
            drops.Add(next);
        }
        return new(pool, drops);
    }

    /// <summary>
    /// The rarity at this place between 0 and 1. A place that belongs to one of the two rarest falls to the most common one while the
    /// player is new.
    /// </summary>
    public static SkinItemRarity GetRandomSkinType(CaseInfo caseInfo, float value, int opened)
    {
        var all = Enum.GetValues<SkinItemRarity>();
        float upTo = 0;
        foreach (var rarity in all)
        {
            upTo += caseInfo.GetDropChance(rarity);
            if (value < upTo && (rarity < SkinItemRarity.ExceedinglyRare || opened > CaseTuning.All.OpenedBeforeRarest)) return rarity;
        }
        return all.FirstOrDefault(r => caseInfo.GetDropChance(r) > 0);
    }
}
