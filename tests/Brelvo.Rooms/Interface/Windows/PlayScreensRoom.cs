/*
 * Shows named screens over the game's own level, either one to look at or many in turn to save as
 * pictures. Build adds the managers, moves the Gameplay scene's children into the room and adds
 * Visit. Visit prepares the save, waits until the level plays, stops the clock and puts the chosen
 * widget on a canvas of its own. PlayScreens maps each name to a function that makes the widget,
 * so nothing is built before it is asked for. A new screen needs an entry in All, and one in Slow
 * if it takes longer to settle.
 */
using System.Collections;
using Brelvo.Engine.UI.Windows;
using Brelvo.Game.Hub;
using Brelvo.Game.Hub.Windows;
using Brelvo.Game.Hud;
using Brelvo.Game.Hud.Indicators;
using Brelvo.Game.Hud.Results;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Goals;
using Brelvo.Game.World;

namespace Brelvo.Rooms.Interface.Windows;

/// <summary>What comes over a running level: parts of the display and the windows that hold the run.</summary>
public sealed class PlayScreensRoom : Room
{
    public override string About =>
        "parts of the display and windows over a running level: play-screens:powers opens one, /ru in Russian; "
        + "play-screens:all/out:here takes a picture of each into out/here";
    /// <summary>
    /// An upper limit for "all", which quits by itself after the last picture.
    /// </summary>
    public override float Seconds => Choice.StartsWith("all") ? 600 : 8;

    public override void Build(Scene scene)
    {
        Chance.Seed(5);
        foreach (var manager in (Component[])[new LocalizationManager(), new GlobalShaderValues(), new LevelsHandler()])
            Scenes.Lasting.Add(new SceneObject { Components = { manager } });
        var level = AssetCatalogue.All.Scenes[SceneNames.Gameplay](default).Result;
        foreach (var thing in level.Children.ToArray()) scene.Add(thing);
        scene.Add(new SceneObject { Components = { new Visit(Choice.Split('/')) } });
    }

    /// <summary>
    /// words[0] is a screen or "all". With "all", words[1] is the folder and words[2] may list the
    /// screens; "ru" is found at any position.
    /// </summary>
    sealed class Visit(string[] words) : Component
    {
        /// <summary>
        /// Separate from the level's canvases, so those can be faded out without hiding the screen
        /// under test.
        /// </summary>
        readonly Canvas _canvas = new() { Order = 5 };
        /// <summary>
        /// Made before the language is set, which does no harm to the texts below: their functions
        /// read the language only when called.
        /// </summary>
        readonly PlayScreens _screens = new();

        protected override void OnEnable() => Listen(SaveManager.OnDatabaseLoaded, () =>
        {
            if (words.Contains("ru")) LocalizationManager.SetLanguage(LocalizationManager.Russian);
            SaveManager.PLAY_LEVEL_NAME = LevelsHandler.Instance!.AllLevelsInfo[4].LevelName;
            SaveManager.COMPLETED_LEVELS.AddRange([1, 2, 3, 4]);
        });

        protected override void OnStart() { Object.Add(_canvas); Run(Show()); }

        IEnumerator Show()
        {
            while (GameProcess.InstanceOrNone is not { IsGameProcessPlaying: true }) yield return null;
            yield return Wait.Seconds(1.4f);
            LevelController.Instance!.GetGameData().SetNewTimePassed(83.48f);
            // A fixed list of the level's canvases, taken before any screen opens, so canvases
            // that appear later are not faded with them.
            var stage = Canvases.All.Where(c => c != _canvas).ToList();
            bool all = words[0] == "all";
            var display = Scenes.Find<HudController>()!;
            (display._textStage.Key, display._textStage.Values) = ("hud.stage_of", [4, 4]);
            // The component is disabled so that its updates don't overwrite the value. 3.6 means
            // three stages passed and 60 percent of the fourth, in step with "4 of 4" above.
            if (Scenes.Find<LevelProgressBar>() is { Object: StageRail rail } progress) (progress.Enabled, rail.Now) = (false, 3.6f);
            if (Scenes.Find<HudView>() is { } view) (view.Enabled, view._textSpeed.Text) = (false, "48.3");
            // Stops game time, so that each picture shows the same moment. From here on waiting
            // has to go by the real clock.
            Clock.Scale = 0;
            // "all/out" and "all/out/ru" go through all screens, "all/out/powers,tour" through
            // those two, and "powers" shows just that one.
            foreach (string name in all ? words.Length > 2 && words[2] != "ru" ? words[2].Split(',') : [.. _screens.All.Keys] : [words[0]])
            {
                _canvas.Refill();
                // A name that isn't known, or an empty choice, prints the valid ones and quits.
                if (!_screens.All.TryGetValue(name, out var build))
                {
                    Console.WriteLine($"There is no screen {name}. Screens: {string.Join(", ", _screens.All.Keys)}");
                    Application.Quit();
                    yield break;
                }
                var (widget, keepsDisplay) = build();
                // Fades the display instead of removing it, so the next screen can have it back.
                foreach (var other in stage) other.Fade.Alpha = keepsDisplay ? 1 : 0;
                _canvas.Add(widget);
                // A Window must be opened after it has joined the canvas; other widgets need only
                // the Add.
                if (widget is Window window) window.Open();
                // A single screen stays up, and the coroutine ends here.
                if (!all) yield break;
                // Lets opening animations finish, 4 seconds for the slow screens and 1.2 for the
                // others. It counts RealNow, because Clock.Scale is zero.
                for (double end = Clock.RealNow + (_screens.Slow.Contains(name) ? 4 : 1.2); Clock.RealNow < end;) yield return null;
                // Slashes already split the choice, so the folder is written with colons:
                // "out:here" becomes out/here.
                Screen.SavePicture(Path.Combine(words[1].Replace(':', '/'), name + ".png"));
                // Keeps the screen for two more frames, so it isn't replaced while its picture is
                // still being taken.
                yield return null;
                yield return null;
            }
            if (all) Application.Quit();
        }
    }
}

/// <summary>All of them by name, each with whether the display stays under it.</summary>
sealed class PlayScreens
{
    /// <summary>
    /// Each call makes a new widget. True in the result keeps the level's display visible below it.
    /// The names also serve as file names for the pictures, so they must be valid as such.
    /// </summary>
    public Dictionary<string, Func<(Widget, bool)>> All { get; } = [];
    /// <summary>
    /// Compared with the whole name, so "upgrade" doesn't cover "upgrade-items".
    /// </summary>
    public HashSet<string> Slow { get; } = ["upgrade", "secret", "quest", "watch", "race-results"];

    /// <summary>
    /// Read anew at each call, so a language set after construction still counts.
    /// </summary>
    static bool Ru => LocalizationManager.CURRENT_LANGUAGE_ID == LocalizationManager.Russian;
    static string Say(string en, string ru) => Ru ? ru : en;
    static void Nothing() { }

    /// <summary>
    /// Only registers functions. The race screens go in first, so an entry below with the same name
    /// would replace theirs.
    /// </summary>
    public PlayScreens()
    {
        RaceScreens.AddTo(All);
        All["powers"] = () => (Powers(), true);
        All["last-chance"] = () => { var chance = new LastChance(23, 19, Nothing, Nothing); chance.Show(6.4f, 10); return (chance, false); };
        // Needs at least 21 sample knives.
        All["secret"] = () => (new SecretFoundWindow("secret.found", "secret", "secret.simple",
            [
                new(RewardType.Currency, "coins", 2400, true),
                new(RewardType.Item, "item", Samples.Knives[20].Item.ID, true),
                new(RewardType.Likes, "likes", 20, true),
            ],
            new()), false);
        // Each turn has its own id, so the three functions keep different upgrades though they are
        // called later.
        foreach (var (name, id) in ((string, string)[])[("upgrade", "generator1"), ("upgrade-items", "banner_skinsopened1"), ("upgrade-locked", "sky_aurora")])
            All[name] = () => (new WindowPolygonBuyUpgrade(HubStage.Upgrade(UpgradeInfo.Of(id))), false);
        All["tour"] = () =>
        {
            var tour = new TourView(Nothing, Nothing, Nothing);
            tour.Show(Say("Bench in the Grove", "Скамья в роще"), 2, 6);
            return (tour, false);
        };
        All["winter"] = () => (new WindowWinterSeasonRewards(), false);
        All["quest"] = () =>
        {
            string page = Say(
                "The tower above the harbour has been dark since the last storm. Bring me three lenses from the old ramps, "
                + "and I will light the way to the <color=#62CCFF>northern islands</color> again.",
                "Башня над гаванью не горит с последней бури. Принесите мне три линзы со старых рамп, "
                + "и я снова освещу путь к <color=#62CCFF>северным островам</color>.");
            return (new QuestMessageWindow(Say("Light the tower", "Зажечь башню"), isFarewell: false, page, "…", "…"), false);
        };
        // One quest of each kind: under way with its bar at 2 / 5 = .4, open without any progress
        // text, and finished with a full bar.
        All["quests"] = () =>
        {
            var list = new QuestList();
            list.Show(
            [
                new(
                    Say("Light the tower", "Зажечь башню"),
                    Say("Find the lenses on the old ramps", "Найдите линзы на старых рампах"), "2 / 5", .4f, false),
                new(Say("A letter for the lookout", "Письмо на смотровую"), Say("Go to the Lookout", "Идите на смотровую"), null, 0, false),
                new(Say("First steps", "Первые шаги"), "", null, 1, true),
            ]);
            var window = new Window("progress.quests") { Content = { list } };
            return (window, false);
        };
    }

    /// <summary>
    /// Puts each panel at its own corner; negative offsets lead inwards from the right and bottom
    /// edges. The values are fixed, so no running game is needed to fill them.
    /// </summary>
    static Layer Powers()
    {
        var (weapons, buffs, tricks, splits) = (
            new PowerBar { Place = new(Anchor.BottomLeft, 32, -40) },
            new PowerBar { Place = new(Anchor.BottomRight, -32, -232) },
            new TricksPanel { Place = new(Anchor.TopRight, -32, 72) },
            new SplitList { Place = new(Anchor.TopLeft, 32, 96) });
        weapons.Show(
        [
            new PowerSlot("jump", 48, Key.D1) { IsSelected = true },
            new PowerSlot("impulse", 48, Key.D2),
            new PowerSlot("dive", 48, Key.D3),
            new PowerSlot("energy", 48, Key.D4),
        ]);
        buffs.Show(
        [
            new PowerSlot("checkpoint", 44, Key.C) { Value = 1 },
            new PowerSlot("return", 44, Key.B),
            new PowerSlot("freeze", 44, Key.Z) { Value = .62f },
            new PowerSlot("halt", 44, Key.V) { Value = .25f },
        ]);
        tricks.Show(
            12360, 640, 1.7f, 3, 4, new TrickTitle(LocalizationManager.GetLocalization("tricks.long_flight"), 120),
            new(LocalizationManager.GetLocalization("tricks.full_turn"), 80),
            new(LocalizationManager.GetLocalization("tricks.close_call"), 50));
        splits.Show(4);
        // Show(4) comes first, because the rows 0 to 3 are reached by index. The times cover the
        // cases: the first and third stage beat their records, the second is slower (26.42 against
        // 25.39), and the fourth has no time yet.
        foreach (var (i, time, record) in ((int, float, float)[])[(0, 21.48f, 21.89f), (1, 26.42f, 25.39f), (2, 18.22f, 18.46f), (3, 0, 24.1f)])
        {
            splits.Stages[i].UpdateCurrentTimer(time);
            splits.Stages[i].UpdateRecord(record);
        }
        return new Layer { Children = { weapons, buffs, tricks, splits } };
    }
}
