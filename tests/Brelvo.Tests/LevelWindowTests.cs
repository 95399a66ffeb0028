/*
 * Plays small test levels and checks the windows that open over them on pause, defeat and victory,
 * together with what a win pays. The tests press keys, click buttons by name and let game time
 * pass, then read the outcome from the state of the run, the gate, the save and the adverts. The
 * length of the waits matters as much as the presses, since some windows take input only after a
 * delay. Where an advert has to be shown, LoadAdverts must come first; before it the advert
 * buttons have no effect.
 */
using System.Text.RegularExpressions;
using Brelvo.Game.Gameplay.MoneyCases;
using Brelvo.Game.Hud.Results;
using Brelvo.Game.Items;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Level.Goals;
using Brelvo.Game.Menu.Selection;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Services.Adverts;
using Brelvo.Game.World;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Tests;

/// <summary>The windows of a level: paused, lost, won, and what winning pays.</summary>
public class LevelWindowTests : PlayedLevel
{
    /// <summary>
    /// Stays out of the running game until LoadAdverts makes it live, so a test can first see how
    /// the buttons behave without adverts.
    /// </summary>
    readonly RewardedAdsController _adverts = new();

    /// <summary>Adverts are ready, as after the first visit to the menu.</summary>
    void LoadAdverts()
    {
        Live(_adverts);
        _adverts.RequestYandexRewardedAd();
        Seconds(1);
    }

    [Theory]
    [InlineData(Key.Escape)]
    [InlineData(Key.PadStart)]
    public void The_same_key_pauses_and_goes_on(Key key)
    {
        Play(Level(3));
        PlayFor(.5f);
        // Compared exactly after a whole second of pause, so even one frame of running time on the
        // level's clock would fail the test.
        float time = Run.GetLevelTimePassed();
        Press(key);
        PlayFor(1);
        Assert.Equal((false, time, true), (Gate.IsGameProcessPlaying, Run.GetLevelTimePassed(), ButtonOf("pause.resume").IsUsable));
        Assert.Equal(key == Key.PadStart, Focus.IsShown); // a gamepad points at nothing, so its player sees at once where he is
        var tabs = Scenes.Current.Children.SelectMany(Below).OfType<TabStrip>().Single(t => t.IsActive);
        Press(Key.E);
        Assert.Equal(1, tabs.Index);
        // With the focus on the leave button, the key must still resume the game and not use the
        // button in focus.
        Focus.Set(ButtonOf("pause.leave"));
        Press(key);
        PlayFor(1);
        Assert.Equal((true, false), (Gate.IsGameProcessPlaying, ButtonOf("pause.resume").IsUsable));

        // Who leaves the program while a lesson holds the game finds the window when he comes back.
        GameEventsManager.PermanentPause(true);
        // The pause that comes with the lost focus is kept, not dropped: the window stays unusable
        // as long as the permanent pause holds, and is there with its resume button in focus once
        // that ends.
        Application.SetFocus(false);
        Application.SetFocus(true);
        Frames(2);
        Assert.False(ButtonOf("pause.resume").IsUsable);
        GameEventsManager.DisablePermanentPause();
        Assert.True(ButtonOf("pause.resume") is { IsUsable: true, IsFocused: true });
        GameEventsManager.Resume();

        // What is shown at the end of a run brings a window of its own.
        GameWin._isWinState = true;
        GameEventsManager.Pause();
        Assert.False(ButtonOf("pause.resume").IsUsable);
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData("Tutorial")]
    [InlineData("Surf Endless Easy")]
    [InlineData(LevelInformation.Hub)]
    public void All_texts_follow_the_language_in_the_middle_of_a_run(string level)
    {
        SaveManager.TUTORIALS_COMPLETED.Add("visit_polygon"); // or a message of the harbour waits for him
        Play(LevelCatalogue.All.Levels.First(l => l.LevelName == level));
        PlayFor(8); // the welcome has gone
        GameEventsManager.Pause();
        PlayFor(.5f);
        SettingsSetup.SetLanguage(LocalizationManager.Russian);
        Nothing(English());
        GameEventsManager.Resume();
        PlayFor(.5f);
        Nothing(English());
    }

    /// <summary>
    /// Finds visible labels with three Latin letters in a row: "Skip" is caught, "x2" is not.
    /// Labels directly in a key cap, such as one that says Esc, don't count. The query runs when
    /// its result is read, so it sees the labels as they are at that moment.
    /// </summary>
    static IEnumerable<string> English() =>
        from label in Canvases.All.SelectMany(Below).OfType<Label>()
        where label is { IsActive: true, Parent: not KeyCap } && Regex.IsMatch(label.Text, "[A-Za-z]{3}")
        select label.Text;

    [Fact]
    public void The_jump_key_skips_the_intro_only_while_no_window_lies_before_it()
    {
        int skips = 0;
        GameEventsManager.OnSkipIntro.Add(() => skips++);
        Play(Level(3));
        GameEventsManager.StartIntro();
        Press(Key.Escape);
        Press(Key.Space); // uses the window
        Assert.Equal(0, skips);
        // Gives the window time to go away; the same key then reaches the intro instead of the
        // window.
        Frames(30);
        Press(Key.Space);
        Assert.Equal(1, skips);
    }

    [Fact]
    public void A_lost_attempt_is_tried_again_once_the_window_offers_it()
    {
        Play(Level(3));
        PlayFor(1);
        GameEventsManager.Lose();
        Seconds(.5f);
        Press(Key.Escape); // too early
        Assert.True(Gate.IsPaused);
        Seconds(1.5f);
        Assert.True(ButtonOf("lose.try_again").IsUsable);
        Press(Key.Space);
        Frames(2);
        Assert.Equal((true, 1, false), (Gate.IsGameProcessPlaying, Run.GetStageLoses(), ButtonOf("lose.try_again").IsUsable));

        GameEventsManager.Lose();
        Press(Key.Space); // who can't wait is let go on as soon as he may
        Seconds(1.5f);
        // The count rises with the new attempt and not with the defeat, so it is still 1 here
        // although the run was lost twice. The early press takes effect between 1.5 and 1.7
        // seconds after the defeat.
        Assert.Equal((false, 1), (Gate.IsGameProcessPlaying, Run.GetStageLoses()));
        Seconds(.2f);
        Assert.Equal((true, 2), (Gate.IsGameProcessPlaying, Run.GetStageLoses()));

        GameEventsManager.Lose();
        Seconds(2);
        // Unlike trying again, a restart begins a new run and sets the count of defeats back to 0.
        ButtonOf("lose.restart").Click();
        Frames(2);
        Assert.Equal((true, 0), (Gate.IsGameProcessPlaying, Run.GetStageLoses()));
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(0, 2, false)]
    [InlineData(1, 2, false)]
    [InlineData(0, 3, false)]
    [InlineData(1, 3, true)]
    public void Stages_can_be_skipped_in_longer_levels_once_one_is_completed(int completed, int stages, bool can)
    {
        // Level 3 isn't the one being played, which carries the number 7, so a win in another
        // level is enough to allow skipping. The rows show that three stages are needed as well: 1
        // completed with 2 stages still gives no skip.
        if (completed > 0) SaveManager.COMPLETED_LEVELS.Add(3);
        Play(Level(stages));
        Press(Key.Escape);
        Assert.Equal(can, ButtonOf("pause.skip").IsUsable);
    }

    [Fact]
    public void A_skipped_stage_costs_an_advert_time_and_part_of_the_reward()
    {
        SaveManager.COMPLETED_LEVELS.Add(3);
        (RemoteConfigController.AdsNetwork, SaveSettingsValues.NEW_NPA) = (true, GDPRConsentView.Declined);
        var level = Level(10, best: 60);
        Play(level);
        Press(Key.Escape);
        var skip = ButtonOf("pause.skip");
        skip.Click();
        Seconds(1); // adverts are only fetched after the first visit to the menu
        Assert.Equal((false, 0), (AdsManager.AdsOpened, Run.GetCompletedStages()));
        LoadAdverts();

        skip.Click();
        // Half the advert's length, so that it is still running when Escape comes. An advert
        // broken off must give nothing: no stage completed, no skip counted, and the game still
        // paused.
        Seconds(TestAd.Seconds / 2);
        Press(Key.Escape); // closes the advert, not the pause
        Seconds(1.5f);
        Assert.Equal((false, true, 0, 0), (AdsManager.AdsOpened, Gate.IsPaused, Run.GetCompletedStages(), Run.GetSkippedWithAdsCount()));

        for (int i = 1; i <= 2; i++)
        {
            float time = Run.GetLevelTimePassed();
            skip.Click();
            Seconds(1);
            Assert.True(AdsManager.AdsOpened);
            Seconds(TestAd.Seconds + 1);
            // Each skip takes a tenth off the reward: 1 - 1/10 = .9 after the first, 1 - 2/10 = .8
            // after the second.
            Assert.Equal((false, i, 1 - i / 10f), (AdsManager.AdsOpened, Run.GetCompletedStages(), Run.StagesSkippedReduceRewardsMultiplier));
            // The skipped stage is charged with the developer's best time, added to the clock as
            // it stood before the advert. The advert's own seconds don't count, since the
            // tolerance is a tenth of a second.
            Assert.Equal(time + level.BestDeveloperTimeResult, Run.GetLevelTimePassed(), .1f);
            Seconds(1);
        }
        // Two skips are the limit of a run, even with eight of the ten stages still ahead.
        Assert.False(skip.IsUsable);
        // A skipped stage must not leave a time in the save. The key is made of the level's name,
        // "stage" and the index, so this is the first stage of "Test".
        Assert.DoesNotContain("Teststage0", SaveManager.TIME_COMPLETED_STAGES.Keys);

        // Leaving for the menu and going on is still the same run; a restart is another.
        Play(level, isContinue: true);
        Press(Key.Escape);
        Assert.Equal((false, .8f), (ButtonOf("pause.skip").IsUsable, Run.StagesSkippedReduceRewardsMultiplier));
        ButtonOf("pause.restart").Click();
        Frames(1);
        Press(Key.Escape);
        Assert.Equal((true, 1, 0), (ButtonOf("pause.skip").IsUsable, Run.StagesSkippedReduceRewardsMultiplier, Run.GetSkippedWithAdsCount()));
        Assert.Empty(Errors);
    }

    /// <param name="isFirst">The level was never won before.</param>
    [Theory]
    [InlineData(true, 1.22f, .8f, false, 0, 0, 146, 150)]
    [InlineData(true, 1.22f, .8f, true, 0, 0, 266, 0)]
    [InlineData(false, 1, 1, false, 0, 0, 50, 50)]
    [InlineData(false, 1, 1, false, 2, 1, 520, 520)]
    [InlineData(true, 1.04f, 1, false, 0, 2, 884, 850)] // no coin is lost to rounding
    public void Winning_pays_what_the_table_the_items_the_cases_and_the_skips_say(
        bool isFirst, float items, float skips, bool isPremium, int common, int legendary, int pays, int piggyBank)
    {
        if (!isFirst) SaveManager.COMPLETED_FIRST_LEVELS.Add(7);
        SaveManager.IS_PREMIUM_BOUGHT = isPremium;
        (RemoteConfigController.AdsNetwork, SaveSettingsValues.NEW_NPA) = (true, GDPRConsentView.Declined);
        // No earlier wins are needed before the advert offer, so the doubling button can be tested
        // on this first win.
        RemoteConfigController.WinsBeforeAdsOffer = 0;
        Play(Level(1));
        GameEventsManager.UpdateEquippedItems([new SkinInfo { RewardsMultiplier = items }]);
        Run.StagesSkippedReduceRewardsMultiplier = skips;
        for (int i = 0; i < common + legendary; i++)
        {
            // The first cases are common and the rest legendary, so 2 and 1 give common, common,
            // legendary.
            var found = Live(new MoneyCase(i < common ? MoneyCaseType.Common : MoneyCaseType.Legendary, MoneyCaseLevelMode.Normal));
            found.Collect(Player.Object);
            Run.CollectSurfCoinCase(found);
        }
        // Read after the cases are collected, so their worth has to arrive with the win to be part
        // of the difference.
        long before = SaveManager.CURRENCY_LONG;
        PassGate();
        GameEventsManager.OnAfterLevelCompleted.Raise(); // told twice
        // A first win is worth 150 and a later one 50, a common case 60 and a legendary one 350.
        // Row one pays 150 × 1.22 × .8 = 146.4, cut to 146; premium raises 1.22 to 2.22, which
        // makes 266.4 and so 266. Row four is 50 + 2 × 60 + 350 = 520, and the last (150 + 2 ×
        // 350) × 1.04 = 884. The piggy bank gets the sum before the multipliers, or nothing with
        // premium.
        Assert.Equal((pays, piggyBank), (SaveManager.CURRENCY_LONG - before, SaveManager.PIGGY_BANK_VALUE));
        Assert.Equal([7], SaveManager.COMPLETED_FIRST_LEVELS);

        Press(Key.Space); // this was still meant as a jump
        Assert.False(ButtonOf("win.menu").IsUsable);
        Seconds(.5f);
        Press(Key.Space);
        Assert.True(ButtonOf("win.menu").IsUsable);
        Assert.False(ButtonOf("win.double").IsUsable);
        LoadAdverts();
        // The second click must add nothing, so the balance is held against twice the pay both
        // times.
        for (int i = 0; i < 2; i++)
        {
            ButtonOf("win.double").Click();
            Seconds(TestAd.Seconds + 2);
            Assert.Equal(2 * pays, SaveManager.CURRENCY_LONG - before);
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void One_key_takes_all_that_a_win_has_earned_and_then_goes_on()
    {
        RewardValue[] earned = [new(RewardType.Currency, "1", 10, true), new(RewardType.Currency, "2", 10, true)];
        Play(new TestLevel { LevelName = "Test", LevelNumber = 7, StageReferences = ["Test/0"], MenuLevelReward = new() { Rewards = [.. earned] } });
        PassGate();
        Seconds(3);
        // Two presses are left for two rewards after the first, and the focus must then rest on
        // restart without having used it.
        Press(Key.Enter, Key.Enter, Key.Enter); // the first one only brings the ring
        Assert.All(earned, reward => Assert.True(reward.IsRewardCompleted()));
        Assert.True(ButtonOf("win.restart").IsFocused);
    }

    [Fact]
    public void A_win_is_paid_once_also_when_nothing_shows_it()
    {
        Play(Level(1));
        // The pay must not hang on the window: with GameWin switched off, the win still brings
        // 150, and the repeated event brings nothing more.
        Scenes.Find<GameWin>()!.Enabled = false;
        long before = SaveManager.CURRENCY_LONG;
        PassGate();
        GameEventsManager.OnAfterLevelCompleted.Raise();
        Assert.Equal(150, SaveManager.CURRENCY_LONG - before);
    }

    /// <summary>
    /// Stands in for a real session: multiplayer is on and there are always enough players, so one
    /// player without a server can race.
    /// </summary>
    sealed class Race : MultiplayerController
    {
        public Race() => EnabledMultiplayer = true;
        public override bool EnoughPlayersToPlay => true;
    }

    [Fact]
    public void In_a_race_the_level_pays_who_is_through_in_time_and_likes_come_at_the_end()
    {
        Live(new Race());
        Play(Level(1));
        // With time left, passing the gate pays 150 coins and 10 likes but doesn't yet open the
        // win state. When the time is up, the 7 bonus likes make it 17 and the coins stay as they
        // were.
        MultiplayerLevelBestTime.Instance!.RemainingTime = 30;
        Run.BonusLikesCount = 7;
        long before = SaveManager.CURRENCY_LONG;
        PassGate();
        Assert.Equal((150, 10, false), (SaveManager.CURRENCY_LONG - before, SaveMultiplayerValues.LIKES, GameWin._isWinState));
        MultiplayerLevelBestTime.Instance.RemainingTime = 0;
        GameEventsManager.ForceLevelComplete();
        Assert.Equal((150, 17, true), (SaveManager.CURRENCY_LONG - before, SaveMultiplayerValues.LIKES, GameWin._isWinState));
    }
}
