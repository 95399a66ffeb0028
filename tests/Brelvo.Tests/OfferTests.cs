/*
 * Checks what the menu offers unasked: the daily calendar, the starter offer, presents after
 * adverts and coins for watching one. A test sets the clock and the saved progress, opens the menu
 * through Visit or Open and lets some seconds pass so that windows can come up. Adverts aren't
 * shown; a test raises the event or calls the handler that would follow one. Visits within a test
 * build on each other's saved state, so their order matters.
 */
using Brelvo.Game.Cases;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Rewards;
using Brelvo.Game.Rewards.Adverts;
using Brelvo.Game.Rewards.Daily;
using Brelvo.Game.Rewards.Store;
using Brelvo.Game.Rewards.Windows;
using Brelvo.Game.Services.Adverts;

namespace Brelvo.Tests;

/// <summary>What comes to the player by itself in the menu.</summary>
public class OfferTests : OpenMenu
{
    static readonly DateTime Day = new(2026, 12, 23, 12, 0, 0);

    static void Visit(int levels, DateTime now)
    {
        Now(now);
        Open(progress: () =>
        {
            // The list is emptied first, so that levels from an earlier visit in the same test
            // don't add to the number asked for.
            SaveManager.COMPLETED_LEVELS.Clear();
            SaveManager.COMPLETED_LEVELS.AddRange(Levels.AllLevelsInfo.Take(levels).Select(l => l.LevelNumber));
        });
        Seconds(2);
    }

    [Fact]
    public void The_calendar_opens_from_the_second_visit_on_once_a_day()
    {
        SaveManager.OnBeforeDatabaseLoaded.Add(() => SaveManager.ANY_GAMEPLAY_TUTORIAL_IS_COMPLETED = true);
        bool Comes(int levels, DateTime now)
        {
            Visit(levels, now);
            return MenuWindowsLoader.Load<DailyRewardsView>().Object.IsActive;
        }
        // The calls run from left to right on the same save. The first visit shows nothing; the
        // second has two levels and shows nothing either, but doesn't use up the day, since the
        // third succeeds. The fourth falls on the same day, the fifth on the next.
        Assert.Equal([false, false, true, false, true], new[] { Comes(3, Day), Comes(2, Day), Comes(3, Day), Comes(3, Day), Comes(3, Day.AddDays(1)) });
    }

    [Fact]
    public void The_last_present_of_a_calendar_can_still_be_doubled_after_a_look_elsewhere()
    {
        Now(Day);
        Open(3, () =>
        {
            (SaveRewardsValues.DAILY_REWARDS_CURRENT_SEED, SaveRewardsValues.DAILY_REWARDS_LAST_CLAIMED_DAY) = (6, 29);
            // The calendar began 29 days ago and 29 is the last day claimed, so today's present is
            // the one that ends it.
            SaveRewardsValues.DAILY_REWARD_SEED_START_DATE_DAY = Utilities.GetCurrentDayStartsFrom2000() - 29;
        });
        MenuWindowsLoader.Open<DailyRewardsView>().Claim();
        // Leaving the page and coming back builds up the window's state again; the finished
        // calendar must still offer the doubling.
        Pages.Open("Play");
        MenuWindowsLoader.Open<DailyRewardsView>();
        Frames(1);
        Assert.True(ButtonOf("Double it for an advert").IsUsable);
    }

    [Fact]
    public void An_advert_that_ends_after_midnight_still_doubles_the_present()
    {
        Now(Day.Date.AddDays(1).AddSeconds(-1));
        Open(3);
        MenuWindowsLoader.Open<DailyRewardsView>().Claim();
        int doubled = 0;
        // The handler is added after the first claim, so the 1 below is the doubled present alone.
        MenuEventsManager.OnDailyRewardClaimed.Add(_ => doubled++);
        ButtonOf("Double it for an advert").Click();
        // Midnight passes between the click and the reward, and two seconds of frames give the
        // menu time to notice the new day before the advert pays.
        Now(Day.Date.AddDays(1));
        Seconds(2);
        RewardedAdsController.OnEarnedReward!();
        Assert.Equal((1, true), (doubled, ButtonOf("Take").IsUsable));
    }

    [Fact]
    public void The_starter_offer_comes_once_where_there_is_a_store_and_its_days_begin_with_it()
    {
        Visit(7, Day.AddDays(-9));
        Visit(7, Day.AddDays(-9));
        // Seven levels and two visits aren't enough while the build has no purchases. After they
        // are switched on, six levels aren't enough either.
        Assert.False(NoDonateOfferController.Instance!.IsOffered);
        DebugParameters.Build = DebugParameters.Build with { Purchases = true };
        Visit(6, Day);
        Assert.False(NoDonateOfferController.Instance!.IsOffered);
        Visit(7, Day.AddDays(9)); // the day's present comes first
        Visit(7, Day.AddDays(9));
        Assert.True(NoDonateOfferController.Instance!.IsOffered && MenuWindowsLoader.Load<NoDonateMenuWindowView>().IsActivated());
        // Three whole days are left although the player first came long before: the time runs from
        // the moment of the offer. It ends at Day + 12, and the visit a day later doesn't bring it
        // back.
        Assert.Equal(3, NoDonateOfferController.Instance._updateNextDateTimer.TimeLeft.TotalDays);
        Now(Day.AddDays(12));
        Seconds(2);
        Assert.False(NoDonateOfferController.Instance.IsOffered);
        Visit(7, Day.AddDays(13));
        Assert.False(NoDonateOfferController.Instance!.IsOffered);
    }

    [Fact]
    public void What_comes_by_itself_leads_nobody_away_from_the_lobby()
    {
        bool came = false;
        Open();
        Pages.Open("Lobby");
        MenuWindowsLoader.Offer(() => came = true);
        Seconds(3);
        // The offer is kept, not dropped: it waits while the lobby is open and comes once the
        // first page is back.
        Assert.False(came);
        Pages.OpenFirst();
        Seconds(1);
        Assert.True(came);
    }

    [Fact]
    public void After_an_advert_comes_a_present_and_for_more_adverts_the_next_ones()
    {
        Visit(0, Day);
        var presents = Live(new AdsReward());
        SaveManager.TIME_LEFT = 100;
        var room = Live(new MultiplayerController { EnabledMultiplayer = true });
        InterstitialAdsController.OnInterstitialAdClosed.Raise();
        var window = MenuWindowsLoader.Load<AdsRewardView>();
        Frames(2);
        Assert.False(window.IsActivated()); // others wait for nobody who takes presents
        room.EnabledMultiplayer = false;
        Frames(2);
        Assert.True(window.IsActivated());
        long coins = CurrencyWallet.GetCurrency();
        // Each round takes the present that is there, which brings up the advert button, and then
        // EarnReward puts the next present in its place. After the last round one present is left,
        // and taking it brings no further button.
        for (int advert = 0; advert < AdsReward.maxRewardedAdsPerOneView; advert++)
        {
            Assert.DoesNotContain(Seen(window).OfType<Button>(), b => b.Get<RewardAdButton>() != null); // first what is there
            Seen(window).OfType<MenuLevelRewardView>().First().TakeReward();
            Assert.Contains(Seen(window).OfType<Button>(), b => b.Get<RewardAdButton>() != null);
            presents.EarnReward();
        }
        Seen(window).OfType<MenuLevelRewardView>().First().TakeReward();
        Assert.DoesNotContain(Seen(window).OfType<Button>(), b => b.Get<RewardAdButton>() != null);
        Assert.Equal(coins + 3000 + 6000 + 3 * AdsReward.currencyRewardForRewardedAds, CurrencyWallet.GetCurrency());

        window.Disable();
        SaveManager.TIME_LEFT += 20;
        InterstitialAdsController.OnInterstitialAdClosed.Raise();
        // 20 more on TIME_LEFT is too soon for another window. After a further 5, and with
        // COMPLETED_REWARDS_ADS emptied, the next advert brings a present again.
        Assert.False(window.IsActivated());

        SaveManager.TIME_LEFT += 5;
        SaveManager.COMPLETED_REWARDS_ADS.Clear(); // in the game each advert has a name of its own
        InterstitialAdsController.OnInterstitialAdClosed.Raise();
        // Counted after the advert and before closing, so the additional case can only come from
        // closing the window without taking the present.
        int cases = CaseInventory.CountAllCasesInInventory();
        window.Disable(); // without a look at what there was
        Assert.Equal(cases + 1, CaseInventory.CountAllCasesInInventory());
    }

    [Fact]
    public void An_advert_pays_in_coins_then_the_next_one_waits_three_minutes()
    {
        DebugParameters.Build = new() { Connection = true };
        Now(Day);
        long coins = SaveManager.CURRENCY_LONG;
        // Pays as soon as an advert is asked for, so StartWatchRewardAd has its result when it
        // returns and no frames are needed.
        ShopOffersWindow.OnGetRewardForAds.Add(() => RewardedAdsController.OnEarnedReward!());
        ShopOffersWindow.StartWatchRewardAd();
        Assert.Equal(coins + ShopOffersWindow.currencyRewardAds, SaveManager.CURRENCY_LONG);
        // The clock stands still, and the wait reads one second less than three minutes. At
        // exactly three minutes watching is allowed again.
        Assert.Equal(179, ShopOffersWindow.AdvertWait.TotalSeconds);
        Assert.False(ShopOffersWindow.CanWatch);
        Now(Day.AddMinutes(3));
        Assert.True(ShopOffersWindow.CanWatch);
    }
}
