/*
 * Hands rewards to the player and checks what arrives in the wallets and inventories, then checks
 * the progress numbers that are counted from saved rewards, levels and items. The handing over
 * goes through MenuRewardsController or PromotionalGift and is done twice, because a second call
 * must change nothing. The statistics tests fill the static lists of SaveManager first and call
 * UpdateStats afterwards, since the numbers in GameProgressStats are static and are compared after
 * that call.
 */
using Brelvo.Game.Cases;
using Brelvo.Game.Items;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Goals;
using Brelvo.Game.Rewards;
using Brelvo.Game.Rewards.Statistics;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Tests;

public class RewardTests : Fresh
{
    const int Item = 10101, Glove = 10114, Case = 2;

    /// <summary>
    /// Reads the present amount of whatever a test row names in its "what" column. These are
    /// functions, not values, so that the same entry can be asked before and after the reward is
    /// taken.
    /// </summary>
    static readonly Dictionary<string, Func<double>> Owned = new()
    {
        ["coins"] = () => CurrencyWallet.GetCurrency(), ["likes"] = () => LikesWallet.Get(), ["cases"] = () => CaseInventory.CountCasesInInventoryByID(Case),
        ["knife"] = () => InventoryKnives.Instance.GetNumberOfItems(Item), ["glove"] = () => InventoryHands.Instance.GetNumberOfItems(Glove),
        ["pattern"] = () => PlatformPatternsInventory.GetNumberOfItems(3), ["recipe"] = () => SaveLaboratoryValues.ARTIFACTS_LEVEL.GetValueOrDefault(1),
    };

    /// <summary>
    /// The last number is the gain after two calls. For a case, a count of 0 still gives one, 3
    /// gives three and -1 gives none. The item -5 gives nothing either, yet such a reward must
    /// count as completed like the others, or it could be taken again and again.
    /// </summary>
    [Theory]
    [InlineData(RewardType.Currency, 70, 0, "coins", 70)]
    [InlineData(RewardType.Currency, 0, 0, "coins", 0)]
    [InlineData(RewardType.Likes, 7, 0, "likes", 7)]
    [InlineData(RewardType.Item, Item, 0, "knife", 1)]
    [InlineData(RewardType.Item, Glove, 0, "glove", 1)]
    [InlineData(RewardType.Item, -5, 0, "knife", 0)]
    [InlineData(RewardType.Case, Case, 0, "cases", 1)]
    [InlineData(RewardType.Case, Case, 3, "cases", 3)]
    [InlineData(RewardType.Case, Case, -1, "cases", 0)]
    [InlineData(RewardType.Pattern, 3, 0, "pattern", 1)]
    [InlineData(RewardType.Recipe, 1, 0, "recipe", 1)]
    public void A_reward_is_handed_over_once(RewardType type, int value, int cases, string what, int more)
    {
        int events = 0;
        MenuEventsManager.OnMenuLevelRewardComplete.Add(() => events++);
        var reward = new RewardValue(type, "r", value, isFree: true) { CasesCount = cases };
        // The gain is measured against this, because a new player may already own something of the
        // kind.
        double before = Owned[what]();
        MenuRewardsController.TakeReward(reward, false);
        MenuRewardsController.TakeReward(reward, false);
        Assert.Equal((before + more, 1, true), (Owned[what](), events, reward.IsRewardCompleted()));
        Assert.Equal(["r"], SaveManager.COMPLETED_REWARDS_MENU_LEVELS);
    }

    [Theory]
    [InlineData(DebugParameters.AppsMarket.Rustore, 0, 1)]
    [InlineData(DebugParameters.AppsMarket.Rustore, 1, 0)]
    [InlineData(DebugParameters.AppsMarket.GooglePlay, 0, 0)]
    public void The_gift_of_a_promotion_comes_once_and_up_to_its_end(DebugParameters.AppsMarket market, int secondsLate, int given)
    {
        // PromoDateEnd is read as local time and turned into UTC for the test clock. With 0
        // seconds late the gift is still given, so the end itself belongs to the promotion; one
        // second later it is over.
        Now(TimeZoneInfo.ConvertTimeToUtc(DebugParameters.PromoDateEnd.AddSeconds(secondsLate), TimeZoneInfo.Local));
        DebugParameters.SetCurrentAppMarket(market);
        for (int i = 0; i < 2; i++) PromotionalGift.Give();
        Assert.Equal((given, given), (CaseInventory.CountCasesInInventoryByID(17), InventoryKnives.Instance.GetNumberOfItems(5774111)));
    }

    [Fact]
    public void A_patterns_place_is_in_a_level_and_nowhere_else()
    {
        int events = 0;
        MenuEventsManager.OnCompletionRewardComplete.Add(() => events++);
        var reward = new CompletionRewardValue { RewardId = "p", TypeReward = RewardType.Pattern, Pattern = PlatformPatterns.GetInfoByID(3) };
        MenuRewardsController.TakeReward(reward, false);
        MenuRewardsController.TakeReward(reward, false);
        // No pattern arrives, yet the reward is marked as taken: the second call raises neither
        // another event nor another error.
        Assert.Equal((0, 1, "can't pattern in completion reward!"), (PlatformPatternsInventory.GetNumberOfItems(3), events, Assert.Single(Errors)));
        // The cast picks the overload for RewardValue. Throws accepts this exact exception type
        // and no derived one.
        Assert.Throws<ArgumentException>(() => MenuRewardsController.TakeReward((RewardValue?)null, false));
    }

    [Fact]
    public void Who_has_done_everything_has_done_exactly_all_of_it()
    {
        var levels = Live(new LevelsHandler());
        var stats = Live(new GameProgressStats());
        stats.UpdateStats();
        Assert.Equal((0, 0), (GameProgressStats.GetAllGameProgress(), GameProgressStats.countCompletedSecrets));

        // Simple and hard levels are recorded in separate lists, so both have to be filled before
        // the progress can reach 1.
        SaveManager.COMPLETED_LEVELS.AddRange(levels.AllLevelsInfo.Where(l => l.Mode == LevelMode.Simple).Select(l => l.LevelNumber));
        SaveManager.COMPLETED_HARDMOD_LEVELS.AddRange(levels.AllHardLevelsInfo.Select(l => l.LevelNumber));
        var rewards = levels.AllLevelsInfo.SelectMany(l => l.MenuLevelReward!.Rewards).ToList();
        SaveManager.COMPLETED_REWARDS_MENU_LEVELS.AddRange(rewards.Select(r => r.RewardId));
        foreach (var item in ItemsInformationController.Asset.GetCombinedSkinInfos()) SaveManager.ALL_ITEMS_GOT_DICTIONARY[item.ID] = 1;
        stats.UpdateStats();
        Assert.Equal(
            (1, levels.AllLevelsInfo.Count, rewards.Count),
            (GameProgressStats.GetAllGameProgress(), GameProgressStats.levelsCompleted, GameProgressStats.completedAchivementsRewards));
        Assert.Equal(GameProgressStats.allItemsInGame, GameProgressStats.gotAllItemsFromCollections);
    }

    [Fact]
    public void What_is_taken_and_what_is_found_count_apart()
    {
        var secret = RewardValue.RewardAchievementWay.Secret;
        RewardValue[] rewards =
        [
            new() { RewardId = "taken super", RewardWay = secret, SuperSecret = true }, new() { RewardId = "super", RewardWay = secret, SuperSecret = true },
            new() { RewardId = "found", RewardWay = secret, HiddenBreakablesReward = true },
            new() { RewardId = "diamond", RewardWay = RewardValue.RewardAchievementWay.DiamondTimeResult },
        ];
        // Four rewards in different states: "taken super" is found and taken, "found" is found but
        // not taken, "super" and "diamond" are neither. A secret that was found must not count as
        // a completed reward until it is taken.
        Live(new LevelsHandler { AllLevelsInfo = [new() { MenuLevelReward = new() { Rewards = [.. rewards] } }] });
        SaveManager.ID_SECRETS_COLLECTED.AddRange(["taken super", "found"]);
        SaveManager.COMPLETED_REWARDS_MENU_LEVELS.Add("taken super");
        Live(new GameProgressStats()).UpdateStats();
        Assert.Equal(
            (4, 1, 2, 1),
            (
                GameProgressStats.achievements, GameProgressStats.achievementsSimple,
                GameProgressStats.achievementsSimpleWithCompletedHard, GameProgressStats.completedAchivementsRewards));
        // Three of the four are secrets and two of them were found. Of these two, "taken super" is
        // the super secret and "found" the one behind breakables; "super" adds to the total alone.
        Assert.Equal(
            (3, 2, 1, 1),
            (
                GameProgressStats.countAllSecrets, GameProgressStats.countCompletedSecrets,
                GameProgressStats.countCompletedSuperSecrets, GameProgressStats.countCompletedHiddenBreakables));
        Assert.Equal((1, 0), (GameProgressStats.diamondRewards, GameProgressStats.completedDiamondRewards));
    }
}
