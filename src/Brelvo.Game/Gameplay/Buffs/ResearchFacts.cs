using Brelvo.Game.Items;
using Brelvo.Game.Items.Windows;

namespace Brelvo.Game.Gameplay.Buffs;

/// <summary>How windows write what research gives.</summary>
public static class ResearchFacts
{
    public static ResearchFact Of(BuffValue buff) => Of(buff.buffType, buff.value);

    /// <param name="percent">Less gravity is written as less.</param>
    public static ResearchFact Of(BuffType type, float percent) => Of(type, $"{(type == BuffType.Gravitation && percent > 0 ? '-' : '+')}{percent:0} %");

    public static ResearchFact Of(BuffType type, string value)
    {
        var view = UpgradeCollectionsInformation.Asset.GetBuffViewInfo(type);
        return new(view.Icon, view.buffNameLocalization, value);
    }

    public static ResearchFact Of(MegaBuffType type)
    {
        var view = UpgradeCollectionsInformation.Asset.GetMegaBuffViewInfo(type);
        return new(view.Icon, view.buffNameLocalization);
    }

    /// <summary>All that the item's collection can give, with what it gives now. The coins are what research adds to the item's own bonus.</summary>
    public static IEnumerable<ResearchFact> Of(SkinInfo item)
    {
        var research = UpgradeCollectionsInformation.Asset.GetCollectionUpgradeInfo(item.CollectionName);
        var now = research.CurrentBuffs().ToLookup(b => b.buffType, b => b.value);
        foreach (var type in research.BuffLevel1Values.Concat(research.BuffLevel2Values).Select(b => b.buffType).Distinct())
            yield return Of(type, now[type].Sum() * (type == BuffType.EarnSurfcoins ? MathF.Max(item.RewardsMultiplier - 1, 0) : 1));
        if (research.Level3MegaBuff == MegaBuffType.None) yield break;
        var mega = Of(research.Level3MegaBuff);
        yield return mega with { Icon = research.GetCurrentLevel() < 3 ? "lock" : mega.Icon, Name = $"{mega.Name}_short" };
    }
}
