/*
 * Checks the main menu from its loading to the start of a level: pages, windows, news marks, saved
 * progress and the replay shown to an idle player. Most tests call Open with a number of completed
 * levels and an action that fills the saved values, then act through keys, buttons, Pages or
 * MenuWindowsLoader and read what is seen or saved. Two rules shape the steps: the first key may
 * only bring the focus ring, so some tests press one key more, and windows, fades and counters
 * need Frames or Seconds before their result can be read.
 */
using Brelvo.Engine.Sound;
using Brelvo.Game.Level;
using Brelvo.Game.Menu;
using Brelvo.Game.Menu.Loading;
using Brelvo.Game.Menu.Selection;
using Brelvo.Game.Menu.Windows;

namespace Brelvo.Tests;

public class MenuTests : OpenMenu
{
    [Fact]
    public void Nothing_can_be_used_before_everything_is_there()
    {
        // Both start with the wrong value, so the check below also fails if the handler is never
        // called.
        bool wasLoaded = false, wasUsable = true;
        MenuEventsManager.OnMenuLoaded.Add(() => (wasLoaded, wasUsable) = (MenuController.Instance!.IsLoaded, ButtonOf("Play").IsUsable));
        // Captured beforehand, so that the check below shows the menu letting the pointer go.
        Devices.PointerCaptured = true;
        Open();
        Assert.Equal((true, false), (wasLoaded, wasUsable));
        Assert.False(Devices.PointerCaptured);
        Assert.Equal([Application.Version], SaveManager.VERSION_INITIALIZATIONS);
        Assert.Empty(Errors);
        Assert.True(ButtonOf("Play").IsUsable);
    }

    [Fact]
    public void A_step_that_fails_costs_neither_the_other_steps_nor_the_menu()
    {
        // The cover has to be there before the menu opens, or there would be nothing that could
        // stay stuck on the screen.
        var cover = new LoadingScreenUI();
        Scenes.Lasting.Add(new SceneObject { Components = { cover } });
        foreach (var step in new[] { MenuEventsManager.OnMenuStartLoading, MenuEventsManager.OnMenuLoaded })
            step.Add(() => throw new InvalidDataException("broken"));
        Open();
        // One error for each of the two events: each is reported and neither ends the loading.
        Assert.Equal(2, Errors.Count(e => e.Contains("broken")));
        Assert.Equal([Application.Version], SaveManager.VERSION_INITIALIZATIONS);
        Assert.False(cover.Object.Children.OfType<LoadingCover>().Single().IsShown);
        Assert.True(ButtonOf("Play").IsUsable);
    }

    [Fact]
    public void The_back_button_leaves_page_after_page_and_then_asks_before_it_ends_the_game()
    {
        Open();
        Pages.Open("Settings");
        Press(Key.Escape);
        Assert.Equal("Play", Pages.CurrentName);
        Press(Key.Escape);
        Assert.True(ButtonOf("Keep playing").IsFocused);
        // Escape on the question closes it and does not end the game; the next Escape asks again.
        Press(Key.Escape);
        Seconds(1);
        Assert.DoesNotContain("Keep playing", Texts(Canvases.All[0]));
        Press(Key.Escape);
        Frames(2);
        // The focus starts on "Keep playing", so the second Left has to move off it before Enter
        // ends the game.
        Press(Key.Left, Key.Left, Key.Enter); // the first key brings the ring
        Seconds(2);
        Assert.Empty(Errors);
        Assert.True(Application.IsQuitting);
    }

    [Fact]
    public void Whatever_the_player_uses_is_heard_once()
    {
        Open(completed: 10);
        List<string> heard = [];
        Sounds.Played.Add(heard.Add);
        foreach (string text in new[] { "Settings", "In the level", "Show hands", "Reset" })
        {
            // The control is looked up anew in each round, because the one before may have opened
            // the page it is on.
            var control = Seen().OfType<Control>().First(c => Texts(c).Contains(text));
            control.Submit();
            Frames(1);
        }
        // The whole list is compared, so a missing, doubled or misplaced sound fails. "Checkbox
        // off" means that the hands were shown before.
        Assert.Equal(["Open window", "Interface click 1", "Checkbox off", "Interface click 2"], heard);
    }

    [Fact]
    public void There_is_one_window_of_a_kind_and_the_topmost_closes_first()
    {
        Open();
        int sounds = 0;
        Sounds.Played.Add(_ => sounds++);
        var exit = MenuWindowsLoader.Open<ExitWindowView>();
        Assert.Same(exit, MenuWindowsLoader.Open<ExitWindowView>()); // a double click
        // The second call hands back the open window and makes no second sound.
        Assert.Equal(1, sounds);
        var best = MenuWindowsLoader.Open<LeaderboardWindowView>();
        MenuWindowsLoader.Open<ExitWindowView>(); // it was there before the other one, and comes to the top
        Press(Key.Escape);
        // Opened as exit, best, exit, so exit lies on top and goes first, although it is the older
        // one.
        Assert.Equal((false, true), (exit.IsActivated(), best.IsActivated()));
        Press(Key.Escape);
        Assert.False(best.IsActivated());
        Assert.Equal("Play", Pages.CurrentName);
    }

    /// <summary>
    /// Counts how often it is initialized, to show that this waits for the first opening and
    /// happens once.
    /// </summary>
    sealed class Stall : MainWindowAddressable
    {
        public int Starts;
        public override void Initialize() => Starts++;
    }

    [Fact]
    public void A_large_window_opens_by_its_type_in_its_tab_begins_then_and_shows_what_is_new_there()
    {
        Open();
        var stall = new Stall();
        // The stall sits in the second section, so opening it by type has to find both the page
        // and the tab.
        Pages.Add(new SectionsPage("Market", "menu.rewards", new PageSection("menu.play"), new PageSection("menu.stay") { Components = { stall } }));
        MenuNews.Set("menu.stay", 2);
        MenuNews.Set("menu.play", 0);
        Pages.Open("Settings");
        // The page exists but the stall has not begun. The page's news is 2, from 2 and 0 in its
        // sections.
        Assert.Equal((0, 2), (stall.Starts, Pages.Children.OfType<MenuPage>().Last().News));
        Assert.Same(stall, MenuWindowsLoader.Open<Stall>());
        Assert.Equal(("Market", "menu.stay", 1), (Pages.CurrentName, Pages.Current!.Find<SwipeMenu>()!.CurrentSection(), stall.Starts));
        MenuWindowsLoader.Open<Stall>().Disable();
        // Closing leads back to the page he came from, and the second opening has not initialized
        // the stall again.
        Assert.Equal(("Settings", 1), (Pages.CurrentName, stall.Starts));
    }

    [Fact]
    public void What_opens_by_itself_comes_one_at_a_time_and_news_once_a_version()
    {
        // The save lasts from visit to visit. At the first an older version is noted, so what is
        // new opens and the leaderboard has to wait; at the second the leaderboard opens; at the
        // third neither does.
        for (int visit = 0; visit < 3; visit++)
        {
            Open(2, () =>
            {
                if (visit == 0) SaveSettingsValues.WHATS_NEW_WINDOW_FIRST_SHOW_VERSIONS.Add("0.9");
                // The calendar keeps still.
                (SaveRewardsValues.DAILY_REWARD_SEED_START_DATE_DAY, SaveRewardsValues.DAILY_REWARDS_LAST_CLAIMED_DAY) =
                    (Utilities.GetCurrentDayStartsFrom2000(), 1);
            });
            MenuWindowsLoader.Offer(() => MenuWindowsLoader.Open<ExitWindowView>(), asks: true);
            if (visit < 2) MenuWindowsLoader.Offer(() => MenuWindowsLoader.Open<LeaderboardWindowView>());
            Frames(2);
            Assert.Equal(
                (visit == 0, visit == 1),
                (
                    MenuWindowsLoader.Load<WhatsNewWindowView>().IsActivated(),
                    MenuWindowsLoader.Load<LeaderboardWindowView>().IsActivated()));
            Press(Key.Escape);
            Seconds(1);
            // At the first visit this also shows that the leaderboard does not follow once the
            // other window is closed.
            Assert.False(MenuWindowsLoader.Load<LeaderboardWindowView>().IsActivated());
        }
        // The current version was added once in three visits.
        Assert.Equal(["0.9", Application.Version], SaveSettingsValues.WHATS_NEW_WINDOW_FIRST_SHOW_VERSIONS);
    }

    [Fact]
    public void A_newcomer_sees_one_page_and_later_ones_are_new_until_he_has_been_there()
    {
        Open(1);
        // After one completed level there is neither a tab strip nor a side panel; a failure lists
        // what was seen instead.
        Nothing(Seen().OfType<TabStrip>().Select(tabs => $"He sees tabs: {string.Join(", ", Texts(tabs))}"));
        Nothing(Seen().OfType<Game.Menu.Pages.SidePanelMenu>().Select(panel => $"He sees the side panel: {string.Join(", ", Texts(panel))}"));
        Open(20);
        Assert.Equal(4, MenuGrowth.NewPages); // the calendar has opened by itself
        var cases = Pages.Children.OfType<MenuPage>().First(p => p.Name == "Shop swipe menu");
        Assert.Contains("Cases", Texts(Seen().OfType<TabStrip>().First()));
        Assert.Equal(3, cases.News); // his first cases wait there
        Pages.Open(cases.Name);
        Frames(1);
        Press(Key.C);
        Assert.Equal(3, MenuGrowth.NewPages);
    }

    [Fact]
    public void Best_runs_begin_with_the_last_level_and_lead_to_the_card_of_any()
    {
        Open(3, () =>
        {
            // 71234 milliseconds are 1 minute, 11 seconds and 234, shown as 01:11:234. Level 2 has
            // an entry without a run.
            SaveManager.LEVEL_RUNS = new() { [2] = new(), [2000] = new() { Best = [new(71234, DateTime.UnixEpoch)] } };
            SaveManager.PLAY_LEVEL_NAME = "Bhop Tutorial";
        });
        ButtonOf("Best runs").Click();
        Frames(3);
        Assert.Contains("01:11:234", Texts(Pages.Current!));
        Assert.DoesNotContain("Endless", Texts(Pages.Current!)); // not there yet
        // The page begins at the last played level, so another group has to be chosen before
        // "Paper Birds", level 3, can be clicked.
        Press(Key.Z);
        Frames(1);
        ButtonOf("Paper Birds").Click();
        ButtonOf("To the level").Click();
        Frames(2);
        Assert.Equal((LevelSelectorController.Panel, 3), (Pages.CurrentName, Seen().OfType<LevelInformationController>().Single().GetLevelNumber()));
        Assert.Empty(Errors);
    }

    /// <summary>It begins with the last run, far down.</summary>
    [Fact]
    public void Who_has_no_mouse_reaches_the_first_place_of_a_long_table()
    {
        Open(3, () =>
        {
            // Twelve runs of 80 to 91 seconds, the last one at place 12, so that the table opens
            // scrolled down.
            SaveManager.LEVEL_RUNS[1] = new() { Best = [.. Enumerable.Range(80, 12).Select(s => new LevelRuns.Run(s * 1000, DateTime.UnixEpoch))], LastPlace = 12 };
            SaveManager.PLAY_LEVEL_NAME = "Tutorial";
        });
        ButtonOf("Best runs").Click();
        Seconds(1);
        var runs = Seen(Pages.Current!).OfType<ScrollView>().Last();
        // Without this the check at the end would also pass for a table that never scrolled.
        Assert.True(runs.Offset > 0);
        foreach (var key in (Key[])[Key.Right, Key.Right, Key.Up, Key.Up]) // the first one only brings the ring back
        {
            Press(key);
            Seconds(.5f);
        }
        Assert.Equal(0, runs.Offset, 1f);
    }

    [Theory]
    [InlineData(Key.Escape)]
    [InlineData(Key.Enter)]
    public void Who_rests_sees_a_run_and_his_first_touch_only_brings_the_menu_back(Key touch)
    {
        Open(2);
        var replay = Scenes.Find<MenuLevel>()!;
        // Shortened to 2 seconds, so the 4 seconds on the settings page are long enough to show
        // that no run starts there.
        replay._secondsUntilRun = 2;
        Pages.Open("Settings");
        Seconds(4);
        Assert.False(replay.IsPlaying); // he may be reading
        Pages.OpenFirst();
        Seconds(5);
        Assert.True(replay.IsPlaying);
        Seconds(15);
        Assert.False(replay._place.IsActive);
        // The replay's camera is kept, to see that it moves and that another one is the main
        // camera after the touch.
        var eyes = Camera.Main!.Object;
        var before = eyes.Position;
        Until(() => Vector3.Distance(before, eyes.Position) > 10); // some runs begin slowly
        Press(touch);
        Seconds(1);
        Assert.Equal((false, true, 1f), (replay.IsPlaying, replay._place.IsActive, replay._menuCanvas.Fade.Alpha));
        Assert.NotSame(eyes, Camera.Main!.Object);
        // The touch must not do its usual work as well: Enter starts no level and Escape does not
        // ask about leaving.
        Assert.False(SceneLoader.Instance!.IsLoadingScene);
        Assert.False(MenuWindowsLoader.Load<ExitWindowView>().IsActivated());
        Assert.Empty(Errors);
    }

    [Theory]
    [InlineData(30, false)]
    [InlineData(51, true)]
    public void A_visit_forgets_what_was_taken_on_other_days_and_knows_a_harbour_that_is_built(int upgrades, bool isComplete)
    {
        // An id ends with its day, so of the two saved below only the one made here outlives the
        // visit.
        string today = "coins_5" + Utilities.GetCurrentDateInDayID();
        Open(1, () =>
        {
            SaveManager.COMPLETED_REWARDS_DAILY_ENDLESS_LEVELS = ["coins_52020101", today];
            // Only the number of different ids varies: 30 leave the harbour unfinished, 51
            // complete it.
            SavePolygonValues.BOUGHT_UPGRADES_ID = [.. Enumerable.Range(0, upgrades).Select(i => $"{i}")];
        });
        Assert.Equal([today], SaveManager.COMPLETED_REWARDS_DAILY_ENDLESS_LEVELS);
        Assert.Equal(isComplete, LevelsHandler.IsCompletedLevel(Game.Hub.Polygon.Level));
    }

    [Fact]
    public void A_section_that_comes_later_is_there_for_who_is_led_to_it()
    {
        Open(3);
        Pages.Open("Equipment swipe menu");
        Assert.DoesNotContain("Crafting", Seen(Pages).OfType<TabStrip>().SelectMany(Texts));
        // After three levels the page has no such tab yet. Opening the window by its type has to
        // add it, or he would be led to a place he cannot see.
        MenuWindowsLoader.Open<Game.Items.Crafting.CraftInventory>();
        Assert.Contains("Crafting", Seen(Pages).OfType<TabStrip>().SelectMany(Texts));
    }

    [Fact]
    public void A_part_of_the_menu_is_explained_at_the_first_visit_only()
    {
        Open(5);
        for (int visit = 0; visit < 2; visit++)
        {
            Pages.Open("Equipment swipe menu");
            Frames(1);
            Assert.Equal(visit == 0, Seen().OfType<Label>().Any(l => l.Text == "Your equipment"));
            // Escape closes the explanation at the first visit. OpenFirst then makes both rounds
            // start from the same page.
            Press(Key.Escape);
            Seconds(1);
            Pages.OpenFirst();
        }
    }

    [Fact]
    public void A_hidden_balance_stands_still_and_then_counts_on_from_where_it_was()
    {
        Open();
        // Gives the counter time to arrive at 5,000 before the menu is faded.
        Seconds(3);
        var balance = Pages.Current!.Find<CurrencyUI>()!._textCurrencyCount;
        Assert.Equal("5,000", balance.Text);
        var fade = MenuWindowsLoader.Instance!._menuCanvas.Fade;
        // A menu faded to .2 already counts as hidden, so the 4,000 earned next must not move the
        // number.
        fade.Alpha = .2f;
        CurrencyWallet.EarnCurrency("test", 4000, false);
        Seconds(3);
        Assert.Equal("5,000", balance.Text);
        fade.Alpha = 1;
        Until(() => balance.Text != "5,000");
        // The first change has to lie strictly between 5,000 and 9,000: it counts on and neither
        // jumps to the end nor starts from zero.
        Assert.InRange(int.Parse(balance.Text.Replace(",", "")), 5001, 8999);
        Seconds(3);
        Assert.Equal("9,000", balance.Text);
    }

    [Fact]
    public void Of_all_that_can_be_taken_one_thing_is_marked_and_cases_until_the_player_opens_one()
    {
        Open(6);
        // Counts the badges in the first visible tab strip only.
        int Marks() => Seen(Seen().OfType<TabStrip>().First()).OfType<Badge>().Count();
        Pages.Open("Equipment swipe menu");
        // Three places have something to take, yet the strip shows one badge.
        foreach (string place in (string[])["games.album", "games.deposits", "rewards.today"]) MenuNews.Set(place, 3);
        Assert.Equal(1, Marks());
        Pages.OpenFirst(); // a card of today calls already
        Assert.Equal(0, Marks());

        MenuNews.Look("cases.yours");
        Game.Cases.CaseInventory.AddCaseToInventory(1, 3);
        Assert.Equal(3, MenuNews.Of("cases.yours"));
        Game.Cases.CaseInventory.OpenCase(1); // whoever opens one knows of them
        // Opening one of the three does not leave 2: the value becomes -1 and the mark is gone.
        Assert.Equal(-1, MenuNews.Of("cases.yours"));
    }

    [Fact]
    public void A_marked_tab_leads_to_what_is_new_also_after_a_restart()
    {
        Open(3, () => SaveManager.MENU_NEWS["cases.yours"] = 2); // as the save brings it back
        Pages.Open("Rewards");
        Press(Key.Q);
        // Q goes to the neighbouring page and there straight to the section with news. Being seen
        // clears it, from 2 to -1.
        Assert.Equal(("Shop swipe menu", "cases.yours"), (Pages.CurrentName, Pages.Current!.Find<SwipeMenu>()!.CurrentSection()));
        Assert.Equal(-1, MenuNews.Of("cases.yours"));
    }

    /// <summary>
    /// The words first to fourth stand for places in the level list and are turned into real names
    /// by Named. Without unfinishedAt no unfinished run is saved. In the last two rows the same run
    /// goes on at stage 2, but at 9 the fourth level is started instead.
    /// </summary>
    [Theory]
    [InlineData(0, "", "Tutorial", false)]
    [InlineData(1, "Tutorial", "Bhop Tutorial", false)] // both first lessons come before the first real level
    [InlineData(1, "Bhop Tutorial", "Bhop Tutorial", false)] // left before its first gate
    [InlineData(3, "third", "fourth", false)]
    [InlineData(3, "Tutorial Hard", "fourth", false)]
    [InlineData(3, "second", "second", true, 2)]
    [InlineData(3, "second", "fourth", false, 9)] // a redesign has taken the stage away where his run stood
    public void One_press_goes_on_where_the_player_was(int completed, string last, string next, bool isContinue, int unfinishedAt = -1)
    {
        // "third" is place 2 and gives the name of AllLevelsInfo[2]. A name not in the array, such
        // as "Tutorial", gives -1 and is returned as it is.
        string Named(string level) =>
            Array.IndexOf(["first", "second", "third", "fourth"], level) is >= 0 and var place ? Levels.AllLevelsInfo[place].LevelName : level;
        string name = Named(last);
        Open(completed, () =>
        {
            SaveManager.PLAY_LEVEL_NAME = name;
            if (unfinishedAt < 0) return;
            SaveManager.NOT_COMPLETED_LEVEL_TIME_STATES[name] = 62;
            SaveManager.NOT_COMPLETED_LEVEL_STAGE_NUMBER_STATES[name] = unfinishedAt;
        });
        Press(Key.Enter, Key.Enter); // the first one only brings the ring
        Assert.Equal((Named(next), isContinue), (SaveManager.PLAY_LEVEL_NAME, SceneStates.isGameContinue));
        Assert.True(SceneLoader.Instance!.IsLoadingScene);
    }

    /// <summary>
    /// Level 2000 settles the pads and 3000 the knives. In the first row level 1 was completed, so
    /// he knows the tutorials and is still taught both; in the last it is missing, which marks an
    /// older player who is taught nothing.
    /// </summary>
    [Theory]
    [InlineData(new[] { 1, 2, 3 }, false, false)]
    [InlineData(new[] { 1, 2000 }, true, false)]
    [InlineData(new[] { 1, 2000, 3000 }, true, true)]
    [InlineData(new[] { 2 }, true, true)] // he played before there were tutorials
    public void What_moves_differently_is_taught_until_one_such_level_was_completed(int[] completed, bool knowsPads, bool knowsKnives)
    {
        Open(progress: () => SaveManager.COMPLETED_LEVELS.AddRange(completed));
        Assert.Equal(
            (true, knowsPads, knowsKnives),
            (SaveManager.SURF_TUTORIAL_IS_COMPLETED, SaveManager.BHOP_TUTORIAL_IS_COMPLETED, SaveManager.TUTORIALS_COMPLETED.Contains("basic tutorial")));
    }

    [Fact]
    public void A_redesigned_level_forgets_its_time_once_unless_the_developers_were_beaten()
    {
        // Each such level has a developer time of 50 and a reward for beating it, whose id is
        // "best" and the number.
        LevelInformation Redesigned(int number, int update) => new()
        {
            LevelNumber = number, LevelName = $"{number}", UpdateLevelId = update, BestDeveloperTimeResult = 50,
            MenuLevelReward = new()
            {
                Rewards =
                {
                    new()
                    {
                        RewardId = $"best {number}",
                        RewardWay = Game.Level.Goals.MenuLevelRewardInformation.RewardValue.RewardAchievementWay.BestDeveloperResult,
                    },
                },
            },
        };
        // The old handler has to be gone at once, so that the one added below, with the redesigned
        // levels at the front of its list, takes its place.
        LevelsHandler.Instance!.Object.DestroyNow();
        Scenes.Lasting.Add(new SceneObject
        {
            Components =
            {
                new LevelsHandler
                {
                    AllLevelsInfo = [Redesigned(1, 7), Redesigned(2, 8), Redesigned(3, 9), .. Game.Level.Design.LevelCatalogue.All.Levels],
                },
            },
        });
        Open(2, () =>
        {
            // All three times are 20. Level 1 loses its time and gets 600. Level 2 has its
            // developer reward, so it falls back only to the developers' 50. Level 3 keeps 20,
            // because its update 9 is already noted as done.
            SaveManager.TIME_COMPLETED_LEVELS = new() { [1] = 20, [2] = 20, [3] = 20 };
            SaveManager.COMPLETED_REWARDS_MENU_LEVELS.Add("best 2");
            SaveManager.UPDATED_LEVELS_RESET.Add(9);
            SaveManager.COMPLETED_LEVELS.Add(3);
        });
        Assert.Equal([600f, 50f, 20f], [.. new[] { 1, 2, 3 }.Select(n => SaveManager.TIME_COMPLETED_LEVELS[n])]);
        // Updates 7 and 8 are added behind the 9, so the next visit will not reset these times
        // again.
        Assert.Equal([9, 7, 8], SaveManager.UPDATED_LEVELS_RESET);
    }
}
