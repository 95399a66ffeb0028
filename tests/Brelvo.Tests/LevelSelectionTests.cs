/*
 * Uses the level menu as a player would, by keys and clicks, and reads what the visible card, tabs
 * and tiles say. Open brings up the menu with a number of levels completed and can take an action
 * that prepares the save; a test then opens the selector page and checks the chosen level or the
 * scene being loaded. With the keyboard, the first key only brings up the ring and does nothing
 * else, so the presses are counted with one more. Tests of a single view put it on a canvas of
 * their own and use levels with negative numbers.
 */
using Brelvo.Game.Hud.Results;
using Brelvo.Game.Level;
using Brelvo.Game.Menu.Selection;
using Brelvo.Game.Services;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation.RewardValue;

namespace Brelvo.Tests;

public class LevelSelectionTests : OpenMenu
{
    /// <summary>
    /// Looked up anew at each use, so it is the card visible at that moment. Single fails when
    /// there is none or more than one.
    /// </summary>
    static LevelInformationController Card => Seen().OfType<LevelInformationController>().Single();
    static LevelSelectorController Selector => Pages.Find<LevelSelectorController>()!;
    static string Chosen => Card.SceneName;
    /// <summary>By its place among the levels for surfing.</summary>
    static string Named(int place) => Levels.AllLevelsInfo[place].LevelName;
    static int SurfLevels => Levels.GetCountLevels(LevelInformation.LevelBaseType.Surf, LevelMode.Simple);

    [Fact]
    public void It_begins_at_the_first_level_to_do_and_the_arrows_choose_another()
    {
        Open(2);
        Pages.Open(LevelSelectorController.Panel);
        Press(Key.Right); // brings the ring
        Assert.Equal(Named(2), Chosen);
        // Left goes from place 2 to 1 and down from 1 to 5, as a row holds four tiles. Level 5 is
        // still closed, so Enter must load nothing there.
        Press(Key.Left, Key.Down);
        Assert.Equal((Named(5), LevelState.Blocked), (Chosen, Card.LevelState));
        Press(Key.Enter);
        Assert.False(SceneLoader.Instance!.IsLoadingScene);
        Press(Key.Up, Key.Enter);
        Assert.Equal((Named(1), true), (SaveManager.PLAY_LEVEL_NAME, SceneLoader.Instance.IsLoadingScene));
    }

    [Fact]
    public void Tabs_offer_other_levels_once_a_tutorial_is_done_and_the_last_played_kind_comes_first()
    {
        // The last level played was a hard one, so the selector has to open on the hard tab.
        Open(1, () => SaveManager.PLAY_LEVEL_NAME = "Surf Easy 1 Hard");
        Pages.Open(LevelSelectorController.Panel);
        Frames(1);
        Assert.Equal(LevelMode.Hard, Card.Mode);
        // While the explanation is in front the key must not reach the tabs behind it. Closing it
        // with Escape marks the tutorial as done.
        Press(Key.C); // the explanation of hard levels is in front
        Assert.Equal(LevelMode.Hard, Card.Mode);
        Press(Key.Escape);
        Seconds(.5f);
        Assert.True(SaveManager.HARDMOD_TUTORIAL_IS_COMPLETED);
        Press(Key.C);
        Assert.Equal(Levels.AllNormalLevelsInfo.First(l => l.LevelBase == LevelInformation.LevelBaseType.Bhop).LevelName, Chosen);
        // Two tabs back, from Bhop over the hard levels to the simple ones for surfing.
        Press(Key.Z, Key.Z);
        Assert.Equal(SurfLevels, Selector.Indicators.Count);
    }

    [Fact]
    public void The_card_of_a_run_that_was_left_goes_on_with_it()
    {
        Open(2, () =>
        {
            // The time and the stage number together make an unfinished run. With two levels
            // completed, place 2 is the one chosen at the start.
            SaveManager.NOT_COMPLETED_LEVEL_TIME_STATES[Named(2)] = 62;
            SaveManager.NOT_COMPLETED_LEVEL_STAGE_NUMBER_STATES[Named(2)] = 1;
        });
        Pages.Open(LevelSelectorController.Panel);
        Frames(1);
        Assert.Contains("Continue", Texts(Seen(Card).OfType<Button>().Single(b => b.Kind == ButtonKind.Primary)));
        Press(Key.Enter, Key.Enter); // the first one only brings the ring
        Assert.Equal((Named(2), true), (SaveManager.PLAY_LEVEL_NAME, SceneStates.isGameContinue));
    }

    [Theory]
    [InlineData(0, "Surf")]
    [InlineData(1, "Surf", "Bhop")]
    [InlineData(10, "Surf", "Surf hard", "Bhop", "Challenges", "Endless")]
    public void Tabs_come_when_there_is_something_to_play_behind_them(int completed, params string[] tabs)
    {
        Open(completed);
        Pages.Open(LevelSelectorController.Panel);
        Frames(1);
        Assert.Equal(tabs, Texts(Seen(Pages).OfType<TabStrip>().Last()).Where(text => text != ""));
        // One press for each tab leads back to the first. With a single tab the key changes
        // nothing.
        foreach (var _ in tabs) Press(Key.C);
        Assert.Equal(SurfLevels, Selector.Indicators.Count); // once round
    }

    [Fact]
    public void What_a_level_has_ready_is_marked_on_the_way_there_until_it_is_taken()
    {
        Open(2, () => SaveManager.TIME_COMPLETED_LEVELS[1] = 100);
        int Marked() => Seen().OfType<Badge>().Sum(b => b.Count);
        int ready = Marked();
        Assert.NotEqual(0, ready);
        ButtonOf("Choose level").Click(); // leads there
        Frames(1);
        // The card must show as many marks as the menu did before, so none is lost or counted
        // twice on the way.
        Assert.Equal((Named(0), ready), (Chosen, Marked()));
        // Makes ready + 2 presses: with 3 rewards that is one for the ring, three to take them and
        // one too many. The last one must not start the level.
        for (int i = 0; i <= ready + 1; i++) Press(Key.Enter); // the first one only brings the ring, and the last one is too much
        Assert.Equal(0, Marked());
        Assert.False(SceneLoader.Instance!.IsLoadingScene);
    }

    [Fact]
    public void Names_in_sentences_follow_the_language_too()
    {
        Open(1);
        Pages.Open(LevelSelectorController.Panel);
        Pages.Open("Settings");
        // The language changes while the selector lies behind the settings. On the way back both
        // the sentence and the level name set into it have to be in the new language.
        LocalizationManager.SetLanguage(LocalizationManager.Russian);
        Press(Key.Escape);
        Assert.Contains($"Сначала «{Levels.AllLevelsInfo[1].TranslatedName}»", Texts(Pages));
    }

    /// <summary>
    /// A goal of 0 points is met without any result, which the tile test uses for "met". Its open
    /// goals ask for 9.
    /// </summary>
    static RewardValue Goal(string id, RewardAchievementWay way = RewardAchievementWay.MaxScore, int score = 0, bool super = false) =>
        new() { RewardId = id, RewardWay = way, MaxScoreForOpen = score, SuperSecret = super };

    /// <summary>
    /// The share is the earned goals divided by those that count. A super secret counts only once
    /// it is found: two of three give .667, and with the found one three of four give .75. An empty
    /// list gives 0 and no division by zero.
    /// </summary>
    [Theory]
    [InlineData(new[] { "met", "met", "open" }, .667f)]
    [InlineData(new[] { "met", "super found", "met", "open" }, .75f)] // one for the few counts as one more for who has it
    [InlineData(new[] { "open", "super", "met", "met" }, .667f)]
    [InlineData(new string[0], 0)]
    public void A_tile_shows_the_share_of_the_earned_rewards(string[] goals, float share)
    {
        SaveManager.ID_SECRETS_COLLECTED.Add("super found");
        var level = new LevelInformation
        {
            LevelNumber = -1,
            MenuLevelReward = new()
            {
                Rewards =
                [
                    .. goals.Select(g =>
                        g.StartsWith("super") ? Goal(g, RewardAchievementWay.Secret, super: true) : Goal(g, score: g == "met" ? 0 : 9)),
                ],
            },
        };
        var tile = new LevelIndicatorView();
        tile.UpdateIndicatorView(level, 1);
        Assert.Equal(share, tile.Progress, .001f);
    }

    [Fact]
    public void The_card_tells_the_results_and_the_unfinished_run()
    {
        Open(2, () =>
        {
            SaveManager.TIME_COMPLETED_LEVELS[2] = 83.456f;
            SaveManager.SCORE_COMPLETED_LEVELS["Surf Easy 1"] = 5120;
            foreach (var taken in Levels.AllLevelsInfo[1].MenuLevelReward!.Rewards.Take(2)) SaveManager.COMPLETED_REWARDS_MENU_LEVELS.Add(taken.RewardId);
            SaveManager.NOT_COMPLETED_LEVEL_TIME_STATES["Surf Easy 1"] = 3725;
            SaveManager.NOT_COMPLETED_LEVEL_STAGE_NUMBER_STATES["Surf Easy 1"] = 2;
        });
        Pages.Open(LevelSelectorController.Panel);
        // The selector starts at place 2, the first level not completed, so one step back gives
        // the level with the saved results.
        Selector.PreviousClick();
        Frames(1);
        string[] texts = Texts(Card);
        string progress = $"{300f / (Levels.AllLevelsInfo[1].MenuLevelReward!.Rewards.Count + 1):0} %"; // two goals and the victory
        // Except leaves the expected texts that the card lacks, so a failure names them and
        // further texts do no harm. Two completed stages are shown as stage 3, and 3725 seconds
        // are 1 hour, 2 minutes and 5 seconds.
        Assert.Equal([], new[] { Levels.AllLevelsInfo[1].TranslatedName, "01:23:456", "5,120", progress, "Stage 3, 01:02:05" }.Except(texts));
        ButtonOf("Continue").Click();
        Assert.True(SceneStates.isGameContinue);
    }

    /// <summary>
    /// Its picture arrives only when the test sets the result, so the order of arrival can be
    /// chosen.
    /// </summary>
    sealed class SlowLevel : LevelInformation
    {
        public readonly TaskCompletionSource<Texture?> Picture = new();
        public override Task<Texture?> LoadIcon() => Picture.Task;
    }

    [Fact]
    public void A_late_picture_or_rank_of_another_level_does_not_reach_the_card()
    {
        Open();
        SlowLevel first = new() { LevelNumber = -1, LevelName = "a" }, second = new() { LevelNumber = -2, LevelName = "b" };
        SaveManager.LEVEL_RUNS[-1] = new() { Best = { new(1000, default) }, LastPlace = 1 };
        var card = new LevelInformationController();
        Scenes.Current.Add(new Engine.UI.Canvas { Children = { card } });
        card.Initialize(first);
        card.Initialize(second);
        var picture = new Texture(2, 2);
        // The pictures arrive in reverse order, with that of the level shown first on the card
        // coming last. It has to be dropped, and so has the rank: the run saved above belongs to
        // level -1, while the card shows -2.
        second.Picture.SetResult(picture);
        first.Picture.SetResult(new Texture(1, 1));
        Frames(3);
        Assert.Same(picture, card._levelInformationView.Picture);
        Assert.Equal("-", card._levelRankInformationView.Value.Text);
    }

    [Fact]
    public void A_reached_goal_is_paid_once()
    {
        Open(2, () => SaveManager.TIME_COMPLETED_LEVELS[2] = 1000);
        Pages.Open(LevelSelectorController.Panel);
        Selector.PreviousClick();
        long before = SaveManager.CURRENCY_LONG;
        // Sets the time to exactly what the first goal asks. The 1000 seconds before were too
        // slow, so nothing was ready when the page opened.
        SaveManager.TIME_COMPLETED_LEVELS[2] = Levels.AllLevelsInfo[1].MenuLevelReward!.Rewards[0].TimePassLevelForOpen;
        Selector.UpdateLevelSelector();
        var goals = Seen(Card).OfType<Game.Rewards.MenuLevelRewardView>().ToList();
        // Submits each goal twice. The sum may grow by the first goal's pay once, and by nothing
        // for the goals not reached.
        foreach (var goal in goals.Concat(goals)) goal.Submit();
        Assert.Equal(before + Levels.AllLevelsInfo[1].MenuLevelReward!.Rewards[0].Currency, SaveManager.CURRENCY_LONG);
    }

    [Fact]
    public void The_developers_among_the_best_runs_take_no_place()
    {
        Open();
        var level = new LevelInformation { LevelNumber = -1, LevelName = "a", BestDeveloperTimeResult = 2 };
        foreach (int run in (int[])[1000, 3000]) Leaderboard.Add(-1, run, moreIsBetter: false);
        var (list, card) = (new WinRating(), new LevelRankInformationView());
        Scenes.Current.Add(new Engine.UI.Canvas { Children = { list, card } });
        list.CreateNewWinRating(level);
        SaveManager.COMPLETED_LEVELS.Add(-1);
        card.SetUpRank(level);
        Frames(3);
        // The developer's 2 seconds lie between the runs of 1000 and 3000, which are thousandths
        // of a second. That row is shown without a number, and the run behind it is still second,
        // on the list and on the card.
        Assert.Equal(["1", "", "2"], list.Children.OfType<RankItem>().Select(row => row.Children.OfType<Label>().First().Text));
        Assert.Equal("2", card.Value.Text);
    }

    [Fact]
    public void The_best_runs_of_this_computer_are_ranked()
    {
        for (int i = 0; i < 15; i++) Leaderboard.Add(1, 100 - i, moreIsBetter: false);
        Leaderboard.Add(1, 92, moreIsBetter: false);
        var list = Leaderboard.Read(1, 5);
        Assert.Equal([86L, 87, 88, 89, 90], list.Scores.Select(s => s.Value));
        // The runs go from 86 to 100, and 92 is then added again. Six runs are faster and the
        // older 92 stays ahead of the new one, so the last run takes place 8. It is reported
        // although only five rows were asked for.
        Assert.Equal((8, 92L), (list.PlayerScore!.Value.Rank, list.PlayerScore.Value.Value));
        Leaderboard.Add(1, 1000, moreIsBetter: false);
        // A last run of 1000 is slower than the sixteen before it and gets no place at all.
        Assert.Null(Leaderboard.Read(1, 5).PlayerScore);
    }
}
