/*
 * Turns buffs into lines of icon, name and value for the windows. The overloads of Line narrow
 * down to the one that takes ready text, which looks up the icon and name; a mega buff has a
 * lookup of its own.
 */
using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.MiniGames.Windows;

namespace Brelvo.Game.MiniGames.Laboratory;

/// <summary>How windows write what research gives.</summary>
static class ResearchViews
{
    /// <summary>
    /// Three groups in the order of the levels, all filled whatever level is reached; the third
    /// holds just the mega buff.
    /// </summary>
    public static ResearchView Of(CollectionUpgradeInfo research) =>
        new(research.CollectionName, research.GetCurrentLevel(), [[.. research.BuffLevel1Values.Select(Line)], [.. research.BuffLevel2Values.Select(Line)], [Line(research.Level3MegaBuff)]]);

    /// <summary>
    /// A value of 15 becomes "-15 %" for Gravitation and "+15 %" for other types.
    /// </summary>
    public static BuffLine Line(BuffValue buff) => Line(buff.buffType, buff.value);

    /// <param name="percent">Less gravity is written as less.</param>
    public static BuffLine Line(BuffType type, float percent) => Line(type, $"{(type == BuffType.Gravitation ? '-' : '+')}{percent:0} %");

    /// <summary>
    /// Takes the value as it stands, for texts that are no percentage.
    /// </summary>
    public static BuffLine Line(BuffType type, string value)
    {
        var view = UpgradeCollectionsInformation.Asset.GetBuffViewInfo(type);
        return new(view.Icon, view.buffNameLocalization, value);
    }

    /// <summary>
    /// A mega buff has no amount, so the line goes out without a value.
    /// </summary>
    public static BuffLine Line(MegaBuffType type)
    {
        var view = UpgradeCollectionsInformation.Asset.GetMegaBuffViewInfo(type);
        return new(view.Icon, view.buffNameLocalization);
    }
}
