/*
 * Tests the money rules of the clicker game: prices and income of upgrades, pay per second,
 * ascents, adverts and the data they are built on. State lives in static SaveManager fields, so a
 * test writes purchases there directly, calls the rule or lets frames pass, and reads the fields
 * again. Frames with a chosen length make the timing exact. Taps go through ClickFrequency, whose
 * recent rate feeds the advert's reward.
 */
using Brelvo.Game.Level;
using Brelvo.Game.MiniGames.Clicker;
using Brelvo.Game.Services;
using Brelvo.Game.Services.Adverts;

namespace Brelvo.Tests;

public class ClickerTests : Fresh
{
    /// <summary>
    /// The first step holds from level 0 with price 10 and income 1, the second from level 10 with
    /// price 500 and income 5.
    /// </summary>
    static readonly MiniGamesUpgradeInformation Upgrade = new() { Id = "test", Growth = 1.25f, Steps = [new(0, 10, 1), new(10, 500, 5)] };

    [Theory]
    [InlineData(0, 0, 10)]
    [InlineData(1, 1, 12.5)]
    [InlineData(10, 50, 500 * 9.313225746154785)]
    public void All_of_a_level_counts_with_the_step_that_it_reached(int level, double income, double price)
    {
        // Level 10 earns 10 * 5 = 50, so the levels below the step are paid at its rate too. The
        // price grows from the step's own base over all levels: 500 * 1.25^10, and 10 * 1.25 at
        // level 1.
        SaveManager.CLICKER_UPGRADES_BOUGHT["test"] = level;
        Assert.Equal((income, price), (Upgrade.GetIncomeWithModificators(), Upgrade.GetPrice()));
        SaveManager.ASCENT_ALL_TIME_STORE_LEVELS = 100; // counts at once
        Assert.Equal(2 * income, Upgrade.GetIncomeWithModificators(), 6);
    }

    [Fact]
    public void A_second_pays_once_however_long_a_frame_is_and_also_in_a_level()
    {
        Live(new ClickerIdleIncomeBackground()).Initialize();
        Frames(1, 1);
        Assert.Equal(0, SaveManager.COUPONS); // nothing was bought, though one upgrade comes with the run
        SaveManager.CLICKER_UPGRADES_BOUGHT["surfers"] = 4;
        // A frame of 2.5 s pays one second's income of 2. Its rest is not carried over, or the .9
        // s that follow would reach another second and pay again.
        Frames(1, 2.5f);
        Assert.Equal(2, SaveManager.COUPONS);
        Frames(1, .9f);
        Assert.Equal(2, SaveManager.COUPONS);

        for (int i = 0; i < 30; i++) ClickFrequency.Click();
        SaveManager.ASCENT_UPGRADES_BOUGHT["night_shift"] = SaveManager.ASCENT_UPGRADES_BOUGHT["quick_fingers"] = 1;
        // Set before the event, so whoever hears of the finished loading already finds a level.
        GameController.IsGameScene = true;
        SceneLoader.OnLoadingSceneComplete.Raise();
        Frames(1, 1);
        Assert.Equal(2 + 2 * 1.2, SaveManager.COUPONS, 5); // the level's bonus, without the taps before it
    }

    [Fact]
    public void Coupons_become_levels_and_an_ascent_banks_them()
    {
        double first = AscentProgress.CalculateMaxXPOnLevel(0), second = AscentProgress.CalculateMaxXPOnLevel(1);
        AscentController.Ascent();
        Assert.False(SaveManager.IS_ASCENT_PROCESS); // with no level there is none
        // Meeting the requirement exactly gives no level yet. With the second requirement and 7
        // more on top there are two levels, and the 7 remain as experience.
        SaveManager.COUPONS_ALL_TIME = first;
        AscentProgress.UpdateProgress();
        Assert.Equal(0, SaveManager.ASCENT_CURRENT_LEVELS);
        SaveManager.COUPONS_ALL_TIME += second + 7;
        AscentProgress.UpdateProgress();
        Assert.Equal((2, 7), (SaveManager.ASCENT_CURRENT_LEVELS, AscentProgress.CurrentExperience));

        SaveManager.COUPONS = 500;
        SaveManager.CLICKER_UPGRADES_BOUGHT["surfers"] = 3;
        SaveManager.ASCENT_UPGRADES_BOUGHT["nest_egg"] = 2;
        AscentController.Ascent();
        Assert.Equal(
            (0, 2, 2, 0d, 7d),
            (
                SaveManager.ASCENT_CURRENT_LEVELS, SaveManager.ASCENT_STORE_LEVELS,
                SaveManager.ASCENT_ALL_TIME_STORE_LEVELS, SaveManager.COUPONS, AscentProgress.CurrentExperience));
        Assert.Empty(SaveManager.CLICKER_UPGRADES_BOUGHT);
        // The second call changes nothing: the starting coupons are not added twice.
        for (int i = 0; i < 2; i++) AscentController.StartNewGame();
        Assert.Equal(200000, SaveManager.COUPONS);

        double next = AscentProgress.CurrentMaxExperience;
        SaveManager.IS_PREMIUM_BOUGHT = true;
        IAPRewardsController.CheckIAPs();
        Assert.Equal((250, next), (SaveManager.ASCENT_CURRENT_LEVELS, AscentProgress.CurrentMaxExperience)); // a gift makes nothing dearer
    }

    [Fact]
    public void An_advert_needs_a_network_and_pays_what_it_offered()
    {
        SaveManager.CLICKER_UPGRADES_BOUGHT["surfers"] = SaveManager.ASCENT_UPGRADES_BOUGHT["quick_fingers"] = 1;
        for (int i = 0; i < 30; i++) ClickFrequency.Click();
        // The reward follows the tapping rate and sinks during 5 s without a tap. What was offered
        // when the advert was opened is what must be paid, so it is noted first.
        double offered = ClickerViewAds.Reward;
        ClickerViewAds.ShowRewardAds();
        Seconds(5); // without a tap
        Assert.True(ClickerViewAds.Reward < offered);
        // Called by hand in place of an advert watched to its end.
        RewardedAdsController.OnEarnedReward!();
        Assert.Equal(offered, SaveManager.COUPONS);

        SaveManager.LAST_TIME_GOT_CLICKER_ADS_REWARD = default;
        Assert.Null(ClickerViewAds.Waiting);
        BeginAnew();
        DebugParameters.Build = DebugParameters.Build with { Connection = false };
        Assert.NotNull(ClickerViewAds.Waiting);
    }

    [Fact]
    public void Ascent_upgrades_have_whole_prices_and_an_end()
    {
        var upgrade = new AscentUpgrade("test", "", AscentEffect.ClicksPower, 10, 1.5f, 3, .5f, .25f);
        SaveManager.ASCENT_STORE_LEVELS = 100;
        var values = new List<(long, float)>();
        // Notes price and effect before each purchase, so three purchases give four entries.
        // Prices are cut to whole numbers from the exact power: 10 * 1.5^2 = 22.5 gives 22, and 10
        // * 1.5^3 = 33.75 gives 33.
        do values.Add((upgrade.GetPrice(), upgrade.GetIncomeMultiplier(ClickerUpgradeType.ClickIncome))); while (upgrade.BuyUpgrade());
        Assert.Equal([(10, 0), (15, .5f), (22, .75f), (33, 1)], values);
        // 53 are left, enough for the price of 33, so it is the limit of three that ended the
        // loop.
        Assert.Equal(100 - 10 - 15 - 22, SaveManager.ASCENT_STORE_LEVELS);
    }

    [Fact]
    public void Upgrades_count_the_stages_of_levels_that_exist()
    {
        var endless = Live(new LevelsHandler()).AllLevelsInfo.Where(l => l.Mode == LevelMode.Endless).Select(l => l.LevelName);
        var counted = ClickerData.All.Upgrades.SelectMany(u => u.Modifiers).Where(m => m.Counts == UpgradeModificator.Deed.EndlessStages).Select(m => m.Level);
        // Both lists are sorted and compared whole, so a missing, a misspelt and a doubly counted
        // level all fail.
        Assert.Equal(endless.Order(), counted.Order());
    }

    /// <summary>A level without a requirement would be granted for ever.</summary>
    [Fact]
    public void Every_level_takes_experience() => Assert.All(ClickerData.All.Experience, e => Assert.True(e.CostUpgrade > 0 && e.IncomeValue >= 0));
}
