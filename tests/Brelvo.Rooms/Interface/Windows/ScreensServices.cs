/*
 * Adds the achievements, races, lobby, boards, adverts and consent to the table of screens, each
 * as an action that opens a page or window and fills it with sample values. BuildServices creates
 * three pages once, hangs them under the shared window manager and lets the actions capture them.
 * Some actions first run another entry, such as "home" or "races"; it is looked up only when the
 * action runs, so the order of registration doesn't matter. The sample progress in the static
 * tables becomes achievement states through State.
 */
using Brelvo.Engine.UI.Windows;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Level;
using Brelvo.Game.Menu.Pages;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Multiplayer.Windows;
using Brelvo.Game.Rewards;
using Brelvo.Game.Services;
using Brelvo.Game.Services.Achievements;
using Brelvo.Game.Services.Adverts;

namespace Brelvo.Rooms.Interface.Windows;

sealed partial class Screens
{
    /// <summary>How far the sample player is, by what an achievement counts.</summary>
    static readonly Dictionary<string, double> Reached = new()
    {
        ["stages"] = 84, ["metres"] = 128_400, ["airSeconds"] = 412, ["topSpeed"] = 118, ["cases"] = 97, ["endlessRecord"] = 13,
        ["normalLevels"] = 9, ["normalSurf"] = 7, ["hardSurf"] = 2, ["challenges"] = 1, ["simpleSecretsFound"] = 31, ["superSecrets"] = 0,
        ["hiddenBreakables"] = 4, ["treasures"] = 0, ["diamonds"] = 0, ["wholeGame"] = 38.4, ["differentItems"] = 127, ["ownedItems"] = 304,
        ["showcaseItems"] = 1, ["fullCollections"] = 0, ["patterns"] = 7, ["casesOpened"] = 137, ["sameCases"] = 22,
        ["hubUpgrades"] = 14, ["quests"] = 2, ["researched1"] = 3, ["researched3"] = 1, ["artifacts"] = 0,
        ["coupons"] = 4.2e6, ["couponsASecond"] = 3900, ["coins"] = 128_460, ["likes"] = 1284, ["victories"] = 2,
    };
    /// <summary>
    /// Totals under the names that an achievement's All or Half may give. State reads them by the
    /// indexer, so a name without an entry here throws.
    /// </summary>
    static readonly Dictionary<string, double> Whole = new()
    {
        ["normalSurfLevels"] = 15, ["hardSurfLevels"] = 15, ["challengeLevels"] = 9, ["simpleSecrets"] = 95,
    };
    /// <summary>
    /// Achievements that count as done whatever the sample numbers say.
    /// </summary>
    static readonly HashSet<string> Done =
    [
        "perfect_surf", "true_technique", "more_money_1", "rare", "legendary", "want_better", "first_ascent", "upgrade_surfers",
        "upgrade_bhopers", "upgrade_rare_collectors", "sell_single", "daily_level_bonus", "legendary_money_case",
    ];

    static AchievementState State(Achievement what)
    {
        // Without a counter, or without a sample for it, only the Done set decides and no progress
        // is passed on.
        if (what.Counts == null || !Reached.TryGetValue(what.Counts, out double value)) return new(what, Done.Contains(what.Key));
        // All takes the whole total, Half rounds down, and otherwise the achievement's own Goal
        // holds. Half of 15 is 7.5, so a value of 7 is enough.
        double all = what.All is { } whole ? Whole[whole] : what.Half is { } half ? Math.Floor(Whole[half] / 2) : what.Goal;
        // A goal of 1 or less is passed on as 0, though being done is still judged by the real
        // goal.
        return new(what, Done.Contains(what.Key) || value >= all, value, all > 1 ? all : 0);
    }

    void BuildServices()
    {
        var (achievements, races, lobby) = (new AchievementsPage(), new RacesPage(), new LobbyPage());
        pages.Children.Add([achievements, races, lobby]);
        // The tour waits 5 seconds instead of 1.3 before it takes pictures of these.
        Slow.UnionWith(["boards", "races", "lobby"]);
        All["achievements"] = () => { pages.Open(achievements.Name); achievements.Show([.. Achievement.Open.Select(State)]); };
        // Clicks the third button found below the page, so a button added ahead of it would change
        // what this entry shows.
        All["achievements-runs"] = () => { All["achievements"](); Below(achievements).OfType<Button>().ElementAt(2).Click(); };
        All["achievement"] = () =>
        {
            All["home"]();
            var what = Achievement.Open.First(a => a.Key == "air_surfer");
            var toast = new Toast(what.Icon, Theme.Accent.Bright, new Label(what.Name), new Label("achievements.unlocked"))
            {
                Place = new(Anchor.Top, 0, Theme.Size.TopBar + Theme.Space.X3),
            };
            Show(toast);
        };
        All["boards"] = () =>
        {
            // The fixed seed gives the same times on each start.
            var chance = new Random(4);
            foreach (var level in LevelsHandler.Instance!.AllLevelsInfo.Where(l => l.Mode == LevelMode.Simple && l.HasDeveloperResult).Take(9))
                for (int i = 0; SaveManager.LEVEL_RUNS.GetValueOrDefault(level.LevelNumber)?.Count is null or < 8 && i < 8; i++)
                    Leaderboard.Add(level.LevelNumber, (long)(level.BestDeveloperTimeResult * (985 + chance.Next(620))), false);
            MenuWindowsLoader.Open<BoardsPage>();
        };
        All["races"] = () =>
        {
            pages.Open(races.Name);
            var levels = LevelsHandler.Instance!.AllLevelsInfo;
            races.Show([.. RaceData.All.Daily[2].Select(Daily)], Cell(RaceData.All.AllThree, RewardState.OutOfReach));
            races.ShowTimeLeft("07:24:10");
            races.Offer([.. RaceData.All.Daily[2].Select(key => new RoomLevel(LevelOf(key), null))]);

            // The first race is shown as run, with a time of 72.64 and its gift ready; the others
            // have no time and a gift out of reach, so both looks stand side by side.
            DailyRace Daily(string key, int i)
            {
                var gift = Cell(RaceData.All.Gifts[i], i == 0 ? RewardState.Ready : RewardState.OutOfReach);
                return new(LevelOf(key), i == 0, i == 0 ? 72.64f : 0, gift, () => { }, () => { });
            }
            // The mode is compared as well as the name, so a level of the same name in another
            // mode isn't taken. An unknown key throws.
            LevelInformation LevelOf(string key) => levels.First(l => l.TextNameTranslated == $"levels.{key}" && l.Mode == LevelMode.Simple);
        };
        All["lobby"] = () => { pages.Open(lobby.Name); Fill(lobby, 4); lobby.Show(new LobbyMoment(4, 3, 3, IsReady: true, StartsIn: 5.7f)); };
        All["lobby-late"] = () =>
        {
            pages.Open(lobby.Name);
            // Fill opens the lobby and sets its racers, so it comes before the moment that is to
            // be shown.
            Fill(lobby, 4);
            lobby.Show(2, true, true);
            lobby.Show(new LobbyMoment(4, 3, 3, HasBegun: true, Left: 187));
        };
        All["race-room"] = () => { All["races"](); MenuWindowsLoader.Open<MenuSelectRoomUI>().OpenSelectRoomUI(LevelsHandler.Instance!.AllLevelsInfo[4], _ => { }); };
        All["advert"] = () => { All["home"](); RemoteConfigController.AdsNetwork = true; new TestAd("ads.between", "ads.skip").Show(); };
        All["advert-soon"] = () =>
        {
            All["home"]();
            var soon = new InterstitialTimerCanvasUI();
            Scenes.Current.Add(soon);
            soon.Show();
            soon.UpdateTimer(2.35f);
        };
        All["banner"] = () => { All["home"](); Scenes.Current.Add(new TestBanner { ActiveSelf = true }); };
        All["consent"] = () =>
        {
            All["home"]();
            var consent = new GDPRConsent();
            Scenes.Current.Add(new SceneObject { Components = { consent } });
            consent.Run(consent.ShowGDPRDialog);
        };
        All["lobby-alone"] = () => { pages.Open(lobby.Name); Fill(lobby, 1); lobby.Show(new LobbyMoment(1, 0, 3)); };

        static RewardCell Cell(DailyGift gift, RewardState state)
        {
            var cell = new RewardCell();
            cell.ShowReward(gift.Reward());
            cell.State = state;
            return cell;
        }
        static void Fill(LobbyPage lobby, int count)
        {
            lobby.Open(LocalizationManager.GetLocalization("levels.surf_intermediate_1"), "K7F2", [14, 11, 9, 7]);
            // A racer alone in the lobby is never shown as ready.
            var all = RaceScreens.Racers.Take(count).Select(r => r with { IsReady = r.IsReady && count > 1 }).ToList();
            lobby.Show(all, 10);
            // If the last racer is the player, the first is looked at, otherwise the second. With
            // a count of 1 that one racer must be the player, because there is no second to take.
            // The chosen racer also needs a knife and hands.
            var owner = all[^1].IsMe ? all[0] : all[1];
            lobby.Look(owner, owner.Best, (owner.Knife!, 2), (owner.Hands!, 1));
        }
    }
}
