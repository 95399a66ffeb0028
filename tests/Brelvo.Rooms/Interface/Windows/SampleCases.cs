using Brelvo.Game.Cases;
using Brelvo.Game.Cases.Windows;
using Brelvo.Game.Items;
using Brelvo.Game.Items.Windows;

namespace Brelvo.Rooms.Interface.Windows;

/// <summary>The cases, and some that the player owns.</summary>
sealed record SampleCase(CaseInfo Info)
{
    static readonly Dictionary<int, int> Mine = new() { [1] = 7, [2] = 3, [5] = 12, [4] = 2, [8] = 1, [15] = 1, [12] = 4 };

    public static readonly List<SampleCase> All = [.. CasesData.AllCases.Select(c => new SampleCase(c))];

    public List<OwnedItem> Contents()
    {
        var owned = Samples.Knives.Concat(Samples.Hands).Select(o => o.Item.ID).ToHashSet();
        return [.. Info.ContainedItems.OrderByDescending(i => i.SkinItemRarity).Select(i => new OwnedItem(i, owned.Contains(i.ID) ? 1 : 0))];
    }

    public List<(SkinItemRarity, float)> Chances() => [.. Enum.GetValues<SkinItemRarity>().Select(r => (r, Info.GetDropChance(r) * 100)).Reverse()];

    public CaseView View()
    {
        var (progress, text) = Info.Condition switch
        {
            CaseInfo.ConditionsToBuy.PassAllLevels when Info.Needed > 8 => ($"8 / {Info.Needed}", "cases.needs_levels"), CaseInfo.ConditionsToBuy.AllItemsOpened when Info.Needed > 110 => ($"127 / {Info.Needed}", "cases.needs_items"),
            CaseInfo.ConditionsToBuy.ItemsInOpenedByCollection => ($"3 / {Info.Needed}", "cases.needs_collection"), _ => ((string?)null, ""),
        };
        return new(Info.Name, Info.CaseRarity, CasePicture.Of(Info), Info.PriceCurrency, Info.Cost, Mine.GetValueOrDefault(Info.ID), progress, text, Info.CaseTypeValue == CaseInfo.CaseType.RewardedAds);
    }
}
