using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Hub.Quests;
using Brelvo.Game.Items;
using Brelvo.Game.Level;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation.RewardValue;

namespace Brelvo.Game.Rewards;

/// <summary>
/// How far the player is in everything, never saved: counted when the menu or a level starts, and whenever an achievement may
/// have come of it. A simple goal is one for everybody: neither a super secret nor a diamond time.
/// </summary>
public class GameProgressStats : MonoSingleton<GameProgressStats>
{
    public static int levels, levelsCompleted;
    /// <summary>Levels that have such a trophy.</summary>
    public static int diamondRewards, completedDiamondRewards, goldRewards, completedGoldRewards;

    /// <summary>Goals of all levels; completed ones are those whose reward was taken.</summary>
    public static int achievements, achievementsSimple, completedAchivementsRewards, completedSimpleAchivementsRewards, polygonCompletedRewards;
    /// <summary>What the taken ones are measured against: the others count only once they are taken.</summary>
    public static int achievementsSimpleWithCompletedHard;

    /// <summary>Secrets count as soon as they are found.</summary>
    public static int countAllSecrets, countAllSimpleSecrets, countAllSuperSecrets;
    public static int countCompletedSecrets, countCompletedSimpleSecrets, countCompletedSuperSecrets, countCompletedHiddenBreakables, countCompletedTreasures;

    /// <summary>Items count as soon as they were owned once. The basic collections are all but the three special ones.</summary>
    public static int allItemsInGame, basicItemsInCollectionsCount, gotBasicItemsFromCollections, gotAllItemsFromCollections, fullCollectionsCompletedCount;

    /// <summary>Levels of the laboratory's research, and collections that reached each.</summary>
    public static int countCollectionUpgrades, countCollectionBoughtUpgrades,
        countCollectionLvl1BoughtUpgrades, countCollectionLvl2BoughtUpgrades, countCollectionLvl3BoughtUpgrades;

    public static int polygonUpgradesBought, questsCount, questsCompletedCount;

    protected override void Init() => Object.KeepAcrossScenes();

    /// <summary>All of the game, from 0 to 1.</summary>
    public static float GetAllGameProgress() =>
        (Part(completedAchivementsRewards, achievementsSimpleWithCompletedHard) + Part(levelsCompleted, levels)
            + Part(gotBasicItemsFromCollections, basicItemsInCollectionsCount))
            / 3;

    static float Part(int done, int all) => all == 0 ? 0 : (float)done / all;

    public void UpdateStats()
    {
        CountLevels(LevelsHandler.Instance?.AllLevelsInfo ?? []);
        CountItems();
        CountResearch();
        polygonUpgradesBought = SavePolygonValues.BOUGHT_UPGRADES_ID.Count;
        (questsCount, questsCompletedCount) = QuestManager.InstanceOrNone is { } quests
            ? (quests.Definitions.Count, quests.Definitions.Count(quests.IsCompletedQuest))
            : (0, 0);
    }

    static void CountLevels(IReadOnlyList<LevelInformation> all)
    {
        (levels, levelsCompleted) = (all.Count, all.Count(LevelsHandler.IsCompletedLevel));

        var diamonds = all.Select(l => l.MenuLevelReward?.HasDiamondReward()).OfType<RewardValue>().ToList();
        var golds = all.Select(l => l.MenuLevelReward?.HasGoldReward()).OfType<RewardValue>().ToList();
        (diamondRewards, completedDiamondRewards) = (diamonds.Count, diamonds.Count(r => r.IsRewardCompleted()));
        (goldRewards, completedGoldRewards) = (golds.Count, golds.Count(r => r.IsRewardCompleted()));

        var goals = (from level in all
                     from reward in level.MenuLevelReward?.Rewards ?? []
                     let isSimple = !reward.SuperSecret && reward.RewardWay != RewardAchievementWay.DiamondTimeResult
                     select (Level: level, Reward: reward, IsSimple: isSimple)).ToList();
        var taken = goals.FindAll(g => g.Reward.IsRewardCompleted());
        (achievements, achievementsSimple) = (goals.Count, goals.Count(g => g.IsSimple));
        (completedAchivementsRewards, completedSimpleAchivementsRewards) = (taken.Count, taken.Count(g => g.IsSimple));
        achievementsSimpleWithCompletedHard = achievementsSimple + taken.Count(g => !g.IsSimple);
        polygonCompletedRewards = taken.Count(g => g.Level.IsHub);

        var secrets = goals.FindAll(g => g.Reward.RewardWay == RewardAchievementWay.Secret).ConvertAll(g => g.Reward);
        (countAllSecrets, countAllSuperSecrets) = (secrets.Count, secrets.Count(s => s.SuperSecret));
        countAllSimpleSecrets = countAllSecrets - countAllSuperSecrets;
        secrets.RemoveAll(s => !s.CanRewardCompleted(null));
        (countCompletedSecrets, countCompletedSuperSecrets) = (secrets.Count, secrets.Count(s => s.SuperSecret));
        countCompletedSimpleSecrets = countCompletedSecrets - countCompletedSuperSecrets;
        (countCompletedTreasures, countCompletedHiddenBreakables) = (secrets.Count(s => s.KeysReward), secrets.Count(s => s.HiddenBreakablesReward));
    }

    static void CountItems()
    {
        allItemsInGame = InventoryHelper.GetAllItemsCount();
        var collections = ItemCollectionsData.ItemCollections.Select(c => (c.Name, All: c.Items.Count, Got: c.Items.Count(i => i.WasReceived))).ToList();
        var basic = collections.FindAll(c => c.Name is not (ItemCollectionName.Everything or ItemCollectionName.Crystal or ItemCollectionName.Diamond));
        (basicItemsInCollectionsCount, gotBasicItemsFromCollections) = (basic.Sum(c => c.All), basic.Sum(c => c.Got));
        gotAllItemsFromCollections = collections.Sum(c => c.Got);
        fullCollectionsCompletedCount = collections.Count(c => c.Got == c.All);
    }

    static void CountResearch()
    {
        var research = UpgradeCollectionsInformation.Asset.UpgradesInfoList.OfType<CollectionUpgradeInfo>().ToList();
        var reached = research.Select(r => r.GetCurrentLevel()).ToList();
        (countCollectionUpgrades, countCollectionBoughtUpgrades) = (research.Sum(r => r.MaxLevel), reached.Sum());
        countCollectionLvl1BoughtUpgrades = reached.Count(l => l >= 1);
        countCollectionLvl2BoughtUpgrades = reached.Count(l => l >= 2);
        countCollectionLvl3BoughtUpgrades = reached.Count(l => l >= 3);
    }
}
