/*
 * Turns the key by which a board names its subject into figures, each an icon with text, and a
 * flag telling whether that subject is finished. Read picks the case and leaves the work to three
 * helpers: one for counts against a total, one that joins two such counts, and one for running
 * sums measured against a threshold in HubZones. Nothing is kept between calls, so a board has to
 * ask again to follow the player's progress.
 */
using System.Globalization;
using Brelvo.Game.Rewards;

namespace Brelvo.Game.Hub;

/// <summary>What the boards of the harbour tell, by the words of data/hub/upgrades.jsonc.</summary>
public static class LevelStatsManager
{
    public readonly record struct Figure(string Icon, string Text);

    /// <param name="IsComplete">There is no more to reach.</param>
    public readonly record struct Board(Figure[] Figures, bool IsComplete);

    /// <summary>
    /// The key has to match exactly, and an unknown one throws. "rewards" shows its count without a
    /// total, though its completion is still measured against one.
    /// </summary>
    public static Board Read(string shows) => shows switch
    {
        "levels" => Of("flag", GameProgressStats.levelsCompleted, GameProgressStats.levels),
        "achievements" => Of("trophy", GameProgressStats.completedAchivementsRewards, GameProgressStats.achievementsSimpleWithCompletedHard),
        "secrets" => Both(
            Of("secret", GameProgressStats.countCompletedSecrets, GameProgressStats.countAllSecrets),
            Of("eye", GameProgressStats.countCompletedSuperSecrets, GameProgressStats.countAllSuperSecrets)),
        "trophies" => Both(
            Of("medal", GameProgressStats.completedGoldRewards, GameProgressStats.goldRewards),
            Of("star-full", GameProgressStats.completedDiamondRewards, GameProgressStats.diamondRewards)),
        "items" => Of("knife", SaveManager.ALL_ITEMS_GOT_DICTIONARY.Count, GameProgressStats.allItemsInGame),
        "research" => Of("flask", GameProgressStats.countCollectionBoughtUpgrades, GameProgressStats.countCollectionUpgrades),
        "upgrades" => Of("hub", UpgradeInfo.All.Count(u => PolygonUpgradeZone.IsBought(u.Id)), UpgradeInfo.All.Count, " / "),
        "rewards" => new(
            [new("gift", $"{GameProgressStats.polygonCompletedRewards}")],
            GameProgressStats.polygonCompletedRewards >= Polygon.Level.MenuLevelReward!.Rewards.Count),
        "time" => Gathered("clock", shows, SaveManager.TIME_LEFT, AbbrevationUtility.AbbreviateTimeHoursMinutesSeconds(SaveManager.TIME_LEFT)),
        "coins" => Gathered("coin", shows, SaveManager.RECEIVED_MONEY_FOR_ALL_TIME),
        "likes" => Gathered("like", shows, SaveMultiplayerValues.RECEIVED_LIKES_FOR_ALL_TIME),
        "losses" => Gathered("return", shows, SaveManager.DEFEATS),
        _ => throw new InvalidDataException($"hub/upgrades.jsonc: no board shows \"{shows}\"."),
    };

    /// <summary>
    /// A total of 0 counts as complete, as 0 &gt;= 0; 3 of 12 reads "3/12" and stays open.
    /// </summary>
    static Board Of(string icon, int done, int all, string between = "/") => new([new(icon, $"{done}{between}{all}")], done >= all);
    /// <summary>
    /// The figures of a come first, and one unfinished half keeps the whole board open.
    /// </summary>
    static Board Both(Board a, Board b) => new([.. a.Figures, .. b.Figures], a.IsComplete && b.IsComplete);
    /// <summary>
    /// The text changes only what is shown; value alone decides about completion. Each key that
    /// comes here needs its entry in Boards, or the lookup throws.
    /// </summary>
    static Board Gathered(string icon, string shows, double value, string? text = null) =>
        new([new(icon, text ?? value.ToString(CultureInfo.InvariantCulture))], value >= HubZones.All.Boards[shows]);
}
