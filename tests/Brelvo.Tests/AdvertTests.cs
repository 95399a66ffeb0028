/*
 * Checks the adverts from request to reward, with test adverts in place of real ones. The
 * constructor wires the three controllers to an AdsManager and logs their events in _happened;
 * UseNetwork switches to the network's rules, Open brings up the menu, and each test then raises
 * game events and lets time pass. The order counts: the player's answer and the remote values are
 * set around UseNetwork and before Open, because the menu already fetches adverts.
 */
using Brelvo.Engine.Sound;
using Brelvo.Game.Hud.Pause;
using Brelvo.Game.Level;
using Brelvo.Game.Menu.Windows;
using Brelvo.Game.Rewards.Adverts;
using Brelvo.Game.Services;
using Brelvo.Game.Services.Adverts;

namespace Brelvo.Tests;

/// <summary>When adverts are there at all, when they come by themselves, and whom they pay.</summary>
public class AdvertTests : OpenMenu
{
    /// <summary>
    /// What the controllers reported, in order: "fetched" for a request, "none" for a rewarded
    /// advert that failed, "came" for one between levels that was closed.
    /// </summary>
    readonly List<string> _happened = [];

    public AdvertTests()
    {
        // The manager must get the same instances that are added as components, or the events and
        // the state would belong to different objects.
        var (rewarded, between, banner) = (new RewardedAdsController(), new InterstitialAdsController(), new StickyBannerAdsController());
        Live(new GDPRConsent());
        Scenes.Lasting.Add(new SceneObject
        {
            Components =
            {
                rewarded,
                between,
                banner,
                new AdsManager
                {
                    _rewardedAdsController = rewarded, _interstitialAdsController = between, _stickyBannerAdsController = banner,
                },
            },
        });
        RewardedAdsController.OnRequest.Add(() => _happened.Add("fetched"));
        AdsEvents.OnRewardedAdsFailed.Add(() => _happened.Add("none"));
        InterstitialAdsController.OnInterstitialAdClosed.Add(() => _happened.Add("came"));
        // The callback reads _answer when the save is loaded, not now, so a test can still change
        // it in its first lines.
        SaveManager.OnBeforeDatabaseLoaded.Add(() => (SaveManager.ANY_GAMEPLAY_TUTORIAL_IS_COMPLETED, SaveSettingsValues.NEW_NPA) = (true, _answer));
    }

    int _answer = GDPRConsentView.Accepted;

    static GDPRConsentView? Question => Scenes.Current.Find<GDPRConsentView>();
    static bool HasBanner => Seen().OfType<Label>().Any(l => l.Text == "Test banner");

    /// <summary>Adverts come from a network, and don't wait long.</summary>
    static void UseNetwork(int between = 0)
    {
        Live(new RemoteConfigController());
        // The values below are set after the fetch has ended, so that what it brings can't replace
        // them.
        Until(() => RemoteConfigController.IsFetched);
        (RemoteConfigController.AdsNetwork, RemoteConfigController.SecondsBetweenAds, RemoteConfigController.SecondsBeforeFirstAds) = (true, between, 0);
    }

    [Fact]
    public void Without_a_network_nobody_is_asked_and_none_comes_by_itself_but_one_that_is_wanted_plays()
    {
        // Not even an unasked player sees the question here, for there is no network whose adverts
        // would need consent. An advert he asks for still plays to its end and pays.
        _answer = GDPRConsentView.NotAsked;
        Open();
        Seconds(200);
        MenuEventsManager.StartLevel();
        Seconds(10);
        Assert.Equal((null, false, 0), (Question, HasBanner, _happened.Count));
        bool isPaid = false;
        RewardedAdsController.AddEarnRewardListener(() => isPaid = true);
        GamePause.OnSkipStageWithAds.Raise();
        Seconds(TestAd.Seconds + 2);
        Assert.True(isPaid);
    }

    [Fact]
    public void A_returning_player_gets_adverts_with_the_first_menu_and_new_ones_when_he_changes_his_answer()
    {
        UseNetwork();
        Open();
        Assert.Equal(["fetched"], _happened);
        // Opening has fetched already; the menu event brings the banner but no second request.
        // Only the changed answer makes a second one, for adverts that aren't personal.
        MenuEventsManager.MenuLoad();
        Seconds(5);
        Assert.Equal((1, true, true), (_happened.Count, TestAd.IsPersonal, HasBanner));
        SettingsSetup.OnAskConsent.Raise();
        Question!.Decline();
        Seconds(1);
        Assert.Equal((2, false, null), (_happened.Count, TestAd.IsPersonal, Question));
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_new_player_is_asked_in_a_quiet_moment_unless_he_has_answered_in_the_settings(bool answers)
    {
        UseNetwork();
        (_answer, RemoteConfigController.SecondsBeforeConsent) = (GDPRConsentView.NotAsked, 20);
        Open();
        // 15 of the 20 seconds before the question have passed, so there is neither a question nor
        // an advert, and the request for one ends in "none".
        Seconds(15);
        GamePause.OnSkipStageWithAds.Raise();
        Assert.Equal((null, "none"), (Question, string.Join(" ", _happened)));
        if (answers)
        {
            SettingsSetup.OnAskConsent.Raise();
            Question!.Accept();
            // The 20 seconds are over by now, but an answer given in the settings makes the
            // question needless.
            Seconds(10);
            Assert.Equal((null, "none fetched"), (Question, string.Join(" ", _happened)));
            return;
        }
        // By the time the window closes, 25 seconds have passed. The question was due, but waits
        // until nothing else is open.
        var window = MenuWindowsLoader.Open<ExitWindowView>();
        Seconds(10);
        Assert.Null(Question);
        window.Disable();
        Seconds(1);
        Question!.Decline();
        Assert.Equal((false, "none fetched"), (TestAd.IsPersonal, string.Join(" ", _happened)));
    }

    [Fact]
    public void One_comes_by_itself_after_a_single_warning_also_while_time_stands_and_none_soon_after()
    {
        UseNetwork();
        Open();
        Live(new AdsReward());
        Seconds(100);
        // With the clock at 0 the warning can run only on real time, which this test depends on.
        Clock.Scale = 0;
        MenuEventsManager.StartLevel();
        Seconds(2);
        MenuEventsManager.StartLevel(); // asks again
        Assert.Equal((true, false), (InterstitialTimerCanvasUI.AdsTimerIsEnabled, AdsManager.AdsOpened));
        // Now 3.2 seconds have passed since the first request and 1.2 since the second. The advert
        // is open, so the second request didn't start the warning anew.
        Seconds(1.2f);
        Assert.Equal((false, true), (InterstitialTimerCanvasUI.AdsTimerIsEnabled, AdsManager.AdsOpened));
        Clock.Scale = 1;
        SaveManager.TIME_LEFT = 100;
        Seconds(TestAd.Seconds + 1);
        Assert.Equal(("fetched came", true), (string.Join(" ", _happened), AdsRewardView.IsDisplayed));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false, false)]                                     // bought off
    [InlineData(true, false, true)]                                // and switched on again
    [InlineData(false, true, false, false)]                        // before he has learned to play
    [InlineData(false, true, false, true, 200)]                    // too early after the start
    [InlineData(true, false, false, true, 200, 0, true)]           // who develops needn't wait for that
    [InlineData(false, true, false, true, 0, 200)]                 // too soon after the last one
    public void Few_moments_bring_one(
        bool comes, bool isFree = true, bool isOnAgain = false, bool canPlay = true, int before = 0, int between = 0, bool isDebug = false)
    {
        // Each row changes the defaults, under which an advert comes, just enough to forbid it or
        // to allow it again. With 200 seconds demanded between two adverts, the 100 waited here
        // are too few.
        UseNetwork(between);
        (RemoteConfigController.SecondsBeforeFirstAds, RemoteConfigController.NeedPassTutorialForAds) = (before, true);
        if (isDebug) DebugParameters.Build = DebugParameters.Build with { DebugFunctions = true, Debug = new(AdsDebug: true) };
        // These values follow Open because the constructor's callback sets the tutorial as
        // completed while the save is loaded, which would undo canPlay.
        Open();
        (SaveManager.IS_NO_ADS_BOUGHT, SaveSettingsValues.ENABLE_ADS, SaveManager.ANY_GAMEPLAY_TUTORIAL_IS_COMPLETED, SaveManager.CURRENT_SESSION_TIME_LEFT) =
            (!isFree, isOnAgain, canPlay, 100);
        Seconds(100);
        MenuEventsManager.StartLevel();
        Seconds(4);
        Assert.Equal(comes, AdsManager.AdsOpened);
    }

    [Theory]
    [InlineData(0, true, true)]
    [InlineData(60, true, false)] // the others still run
    [InlineData(0, false, false)]
    public void A_race_is_left_in_peace(float secondsLeft, bool allows, bool comes)
    {
        UseNetwork();
        RemoteConfigController.MultiplayerAdsEnabled = allows;
        Open();
        Live(new InterstitialAdsController.AtLevelEnd());
        Seconds(100);
        // The race decides by its remaining time: at 0 an advert may come if the remote value
        // allows it, while at 60 the end of the player's own run brings none.
        Play.Race = new Race(secondsLeft);
        GameEventsManager.OnLevelComplete.Raise();
        Seconds(4);
        Assert.Equal(comes, AdsManager.AdsOpened);
    }

    /// <summary>
    /// A race in which just the remaining time matters; the other answers are fixed so that they
    /// don't stand in the way.
    /// </summary>
    sealed record Race(float? RemainingTime) : IRace
    {
        public bool IsConnected => true;
        public bool EnoughPlayersToComplete => true;
        public float LikesMultiplier => 1;
    }

    [Fact]
    public void The_simpler_rule_brings_one_after_every_second_lost_attempt()
    {
        // The menu isn't opened here, so the consent and the completed tutorial are written
        // straight into the save values.
        UseNetwork();
        (SaveSettingsValues.NEW_NPA, SaveManager.ANY_GAMEPLAY_TUTORIAL_IS_COMPLETED) = (GDPRConsentView.Accepted, true);
        var rule = Live(new Test());
        rule.RequestYandex();
        List<bool> shown = [];
        for (int attempt = 0; attempt < 4; attempt++)
        {
            Seconds(1);
            rule.TryAgainHandle();
            Seconds(3);
            shown.Add(Scenes.Lasting.Children.SelectMany(Below).OfType<TestAd>().Any());
            // Lets a shown advert run out, so that the next look can't find the one from the
            // attempt before.
            Seconds(TestAd.Seconds);
        }
        Assert.Equal([false, true, false, true], shown);
    }

    [Theory, InlineData(5, false), InlineData(7, true)]
    public void What_stores_dislike_is_hidden_until_they_have_examined_the_build(int day, bool isSeen)
    {
        // The date is set before the object lives and before the remote values come. Until those
        // are there it stays visible, on either day.
        Now(new(2025, 5, day, 0, 0, 0));
        var disliked = Live(new FixModerationDisableObject()).Object;
        Assert.True(disliked.ActiveSelf);
        UseNetwork(); // brings the publisher's values
        Assert.Equal(isSeen, disliked.ActiveSelf);
        // Switching it off and on again must not bring back what the date hides.
        disliked.SetActive(false);
        disliked.SetActive(true);
        Assert.Equal(isSeen, disliked.ActiveSelf);
    }

    [Fact]
    public void What_could_not_be_fetched_comes_once_there_is_a_connection()
    {
        UseNetwork();
        // The build is copied with one value changed, so the connection is missing from the moment
        // the menu opens and the first fetch fails.
        DebugParameters.Build = DebugParameters.Build with { Connection = false };
        Open();
        Seconds(30);
        Assert.Equal((false, false), (RewardedAdsController.IsLoaded, HasBanner));
        DebugParameters.Build = DebugParameters.Build with { Connection = true };
        // Nobody waits for this task; the frames within the 120 seconds carry it and the new
        // fetches on.
        _ = AuthorizationCheck.CheckInternetConnection(default);
        Seconds(120);
        Assert.True(HasBanner);
        MenuEventsManager.StartLevel();
        Seconds(4);
        Assert.True(AdsManager.AdsOpened);
    }

    [Fact]
    public void The_game_is_silent_in_the_background_also_after_an_advert_and_keeps_its_speed()
    {
        GamePause.OnSkipStageWithAds.Raise();
        Seconds(1);
        Assert.Equal((true, 0), (AdsManager.AdsOpened, Speakers.Volume));
        // Changed while the advert is open and looked at after it has closed, to show that its end
        // doesn't reset the speed.
        Clock.Scale = .5f;
        Application.SetFocus(false);
        Seconds(TestAd.Seconds + 1);
        // The advert is over, but the game is still in the background, so the sound stays off
        // until the focus returns.
        Assert.Equal((false, 0), (AdsManager.AdsOpened, Speakers.Volume));
        Application.SetFocus(true);
        Assert.Equal((.5f, 1), (Clock.Scale, Speakers.Volume));
    }

    [Fact]
    public void Only_the_last_who_asked_is_paid_and_only_once()
    {
        List<string> paid = [];
        RewardedAdsController.AddEarnRewardListener(() => paid.Add("forgotten"));
        // Takes the place of the listener before it, which is never paid.
        RewardedAdsController.AddEarnRewardListener(() => paid.Add("asked"));
        GamePause.OnSkipStageWithAds.Raise();
        while (!AdsManager.AdsOpened) Frames(1);
        Frames(5);
        // The key press during the advert must neither close it with a second reward nor ask for
        // another.
        Press(Key.Enter); // the key that asked for it, once more
        Seconds(1);
        RewardedAdsController.AddEarnRewardListener(() => paid.Add("during the advert"));
        while (AdsManager.AdsOpened) Frames(1);
        // Added after the advert has closed, this one must not be paid for it. It is paid by the
        // next advert and not again by the one after, which has no listener of its own.
        RewardedAdsController.AddEarnRewardListener(() => paid.Add("another offer"));
        Seconds(2);
        Assert.Equal(["asked"], paid);
        GamePause.OnSkipStageWithAds.Raise();
        Seconds(TestAd.Seconds + 2);
        GamePause.OnSkipStageWithAds.Raise();
        Seconds(TestAd.Seconds + 2);
        Assert.Equal(["asked", "another offer"], paid);
        Assert.Empty(Errors);
    }
}
