/*
 * Maps figure names, the strings an achievement carries in Counts, All or Half, to functions that
 * work out the number when asked. AchievementsController asks Has first and then Of, both to judge
 * an achievement and to show how far the player is, while Achievement.Needed goes straight to Of.
 * Nothing is stored here, but the figures taken from GameProgressStats are only as fresh as its
 * last UpdateStats, which the controller calls before it looks at statistics.
 */
using Brelvo.Game.Cases;
using Brelvo.Game.Hub;
using Brelvo.Game.Items;
using Brelvo.Game.Level;
using Brelvo.Game.MiniGames;
using static Brelvo.Game.Level.LevelInformation;
using static Brelvo.Game.Rewards.GameProgressStats;

namespace Brelvo.Game.Services.Achievements;

/// <summary>
/// What the save counts of all that achievements ask for; what everybody owns from the start is no merit. Whatever isn't here is only known at
/// the moment when it happens.
/// </summary>
static class AchievementFigures
{
    /// <summary>
    /// Functions, not values: plain numbers would stay as they were when the class was first used.
    /// DefaultIfEmpty makes the highest of no entries 0, where Max alone would throw. Except leaves
    /// out what is open from the start and also drops duplicates, so bought {a, b} with a open from
    /// the start counts 1. wholeGame is rounded to three places, so that a sum of fractions such as
    /// 0.9999999 still gives 100.
    /// </summary>
    static readonly Dictionary<string, Func<double>> All = new()
    {
        // Runs
        ["stages"] = () => SaveManager.STAGES_COMPLETED,
        ["metres"] = () => SaveManager.DISTANCE_COVERED,
        ["airSeconds"] = () => SaveManager.AIR_TIME,
        ["topSpeed"] = () => SaveManager.FASTEST_SPEED,
        ["cases"] = () => SaveManager.CASES_COLLECTED,
        ["endlessRecord"] = () => SaveManager.RECORD_STAGES_COMPLETED_ENDLESS_LEVELS.Values.DefaultIfEmpty().Max(),
        ["turrets"] = () => SaveManager.DESTROYED_TURRETS,

        // Levels
        ["normalLevels"] = () => Passed(LevelBaseType.Surf, LevelMode.Simple) + Passed(LevelBaseType.Bhop, LevelMode.Simple),
        ["normalSurf"] = () => Passed(LevelBaseType.Surf, LevelMode.Simple),
        ["normalSurfLevels"] = () => Count(LevelBaseType.Surf, LevelMode.Simple),
        ["hardSurf"] = () => Passed(LevelBaseType.Surf, LevelMode.Hard),
        ["hardSurfLevels"] = () => Count(LevelBaseType.Surf, LevelMode.Hard),
        ["challenges"] = () => Levels.GetCompletedLevels(LevelGameplay.Challenge),
        ["challengeLevels"] = () => Levels.GetCountLevels(LevelGameplay.Challenge),
        ["wholeLevels"] = () => Levels.AllLevelsInfo.Select(l => l.MenuLevelReward)
            .Count(goals => goals?.GetDefaultRewardsCount() > 0 && goals.IsAllSimpleRewardsCompleted()),
        ["simpleSecretsFound"] = () => countCompletedSimpleSecrets,
        ["simpleSecrets"] = () => countAllSimpleSecrets,
        ["superSecrets"] = () => countCompletedSuperSecrets,
        ["hiddenBreakables"] = () => countCompletedHiddenBreakables,
        ["treasures"] = () => countCompletedTreasures,
        ["diamonds"] = () => completedDiamondRewards,
        ["wholeGame"] = () => Math.Round(GetAllGameProgress() * 100, 3),

        // Items
        ["differentItems"] = () => SaveManager.ALL_ITEMS_GOT_DICTIONARY.Count,
        ["rareItems"] = () => Got(SkinItemRarity.Rare),
        ["legendaryItems"] = () => Got(SkinItemRarity.Legendary),
        ["ancientItems"] = () => Got(SkinItemRarity.Ancient),
        ["exceedinglyRareItems"] = () => Got(SkinItemRarity.ExceedinglyRare),
        ["primeItems"] = () => Got(SkinItemRarity.Prime),
        ["ownedItems"] = () => SaveManager.SAVED_SKINS_ID_DICTIONARY.Values.Sum() + SaveManager.SAVED_HANDS_SKINS_ID_DICTIONARY.Values.Sum(),
        ["showcaseItems"] = () => SaveManager.BOUGHT_KNIFE_OFFERS.Count + SaveManager.BOUGHT_KNIFE_SPECIFIC_OFFERS.Count,
        ["craftedItems"] = () => SaveManager.CRAFTED_KNIVES,
        ["fullCollections"] = () => fullCollectionsCompletedCount,
        ["patterns"] = () => PlatformPatternsInventory.GetPatternsInInventory().Count(id => !CasesData.Start.Patterns.Contains(id)),
        ["casesOpened"] = () => SaveManager.CASES_OPENED,
        ["sameCases"] = () => CaseInventory.GetAllCaseIdsInInventory().Values.DefaultIfEmpty().Max(),

        // Hub and games
        ["hubUpgrades"] = () => SavePolygonValues.BOUGHT_UPGRADES_ID.Except(UpgradeInfo.All.Where(u => u.Opened).Select(u => u.Id)).Count(),
        ["quests"] = () => questsCompletedCount,
        ["researched1"] = () => countCollectionLvl1BoughtUpgrades,
        ["researched3"] = () => countCollectionLvl3BoughtUpgrades,
        ["artifacts"] = () => ArtifactsController.InstanceOrNone?.GetActiveArtifacts().Length ?? 0,
        ["ascentLevels"] = () => SaveManager.ASCENT_ALL_TIME_STORE_LEVELS,
        ["exchanges"] = () => SaveManager.EXCHANGES_COUNT,
        ["coupons"] = () => SaveManager.COUPONS,
        ["couponsASecond"] = () => AchievementsController.CouponsASecond,
        ["coins"] = () => SaveManager.CURRENCY_LONG,
        ["likes"] = () => SaveMultiplayerValues.LIKES,
        ["victories"] = () => SaveMultiplayerValues.VICTORIES.Count,
        ["codesRedeemed"] = () => SaveManager.COLLECTED_PROMO,
        ["codesMade"] = () => SaveManager.CREATED_PROMO,
    };

    /// <summary>
    /// Looked up at each use, so the table can be built before the handler exists; it has to exist
    /// once a level figure is asked for.
    /// </summary>
    static LevelsHandler Levels => LevelsHandler.Instance!;
    /// <summary>
    /// Passed is what the player has completed and Count is how many there are, so "hardSurf" can
    /// be measured against "hardSurfLevels".
    /// </summary>
    static int Passed(LevelBaseType moves, LevelMode mode) => Levels.GetCompletedLevels(moves, mode);
    static int Count(LevelBaseType moves, LevelMode mode) => Levels.GetCountLevels(moves, mode);

    /// <summary>
    /// Goes through the keys, so an item counts once whatever stands behind its key. An id that
    /// Find doesn't know gives null, which equals no rarity, and is left out.
    /// </summary>
    static int Got(SkinItemRarity rarity) =>
        SaveManager.ALL_ITEMS_GOT_DICTIONARY.Keys.Count(id => ItemsInformationController.Asset.Find(id)?.SkinItemRarity == rarity);

    /// <summary>
    /// False for null and for figures that only come with an event, such as "stageSeconds"; those
    /// have to be told by the controller.
    /// </summary>
    public static bool Has(string? figure) => figure != null && All.ContainsKey(figure);
    /// <summary>
    /// Throws on an unknown name. Counts is therefore checked with Has first, but the names in All
    /// and Half reach this unchecked and must be keys of the table.
    /// </summary>
    public static double Of(string figure) => All[figure]();
}
