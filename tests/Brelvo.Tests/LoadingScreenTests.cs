/*
 * Checks when the loading cover is shown, what percentage it counts and which tips it offers. The
 * constructor makes the localization live before the screen, then takes the cover that the screen
 * has put among its children. Tests open either the real menu scene or a bare scene holding a save
 * manager, and let frames pass until the events that end loading have arrived. The tips tests
 * leave the screen aside and ask a TipsController directly.
 */
using Brelvo.Game.Level;
using Brelvo.Game.Menu.Loading;
using Brelvo.Game.Menu.Selection;

namespace Brelvo.Tests;

public class LoadingScreenTests : Fresh
{
    readonly LoadingScreenUI _screen;
    readonly LoadingCover _cover;

    public LoadingScreenTests()
    {
        Live(new LocalizationManager());
        _screen = Live(new LoadingScreenUI());
        _cover = _screen.Object.Children.OfType<LoadingCover>().Single();
    }

    IEnumerable<Label> Labels => Below(_cover).OfType<Label>();
    /// <summary>
    /// Takes the first label whose whole text is a number, and throws if the cover has none.
    /// </summary>
    int Percent => int.Parse(Labels.First(l => int.TryParse(l.Text, out _)).Text);

    static void OpenMenu() => Scenes.Open(AssetCatalogue.All.Scenes[SceneNames.Menu](default).Result);

    static void Open(string scene, params Component[] components)
    {
        var opened = new Scene(scene) { Children = { new SceneObject { Components = { new SaveManager() } } } };
        foreach (var component in components) opened.Add(new SceneObject { Components = { component } });
        Scenes.Open(opened);
        Frames(1);
    }

    [Fact]
    public void The_percentage_counts_against_the_load_before()
    {
        Open(SceneNames.Gameplay);
        // Open has already run one frame, so one sixtieth less makes four seconds in all, half of
        // the eight guessed. Ending the load here makes four seconds the new measure: two seconds
        // of the next load are 50 again, and five would be 125 but stop at 100 with the cover
        // still up.
        Seconds(4 - 1 / 60f);
        Assert.Equal(50, Percent); // of the first guess, eight seconds
        GameEventsManager.StageInstantiate();
        Assert.False(_cover.IsShown);
        GameEventsManager.StageInstantiate(); // the next stage of the run says nothing about loading
        SceneLoader.OnStartLoadScene.Raise();
        Seconds(2);
        Assert.Equal(50, Percent);
        Seconds(3);
        Assert.Equal((100, true), (Percent, _cover.IsShown));
    }

    [Fact]
    public void The_menu_is_uncovered_when_its_background_and_everything_else_are_ready()
    {
        bool covered = false;
        // Notes whether the cover was still up when the background arrived. As the value starts as
        // false, the later check also proves that the event came.
        MenuEventsManager.OnMenuLevelInstantiate.Add(() => covered = _cover.IsShown);
        Live(new LevelsHandler()).Object.KeepAcrossScenes();
        OpenMenu();
        Frames(3);
        Assert.True(_cover.IsShown);
        Frames(5);
        Assert.True(covered);
        Assert.False(_cover.IsShown);
    }

    [Fact]
    public void A_menu_whose_background_is_missing_is_uncovered_too()
    {
        Open(SceneNames.Menu);
        Assert.True(_cover.IsShown);
        // The load isn't awaited; its failure has to lift the cover within two frames, or the
        // player would never see the menu.
        _ = new LocalAssetLoader().LoadAssetAndInstantiate<SceneObject>("Nowhere", null, true);
        Frames(2);
        Assert.False(_cover.IsShown);
    }

    [Fact]
    public void Only_tips_that_fit_are_shown_and_count()
    {
        DebugParameters.DeactivatePurchases();
        var tips = new TipsController
        {
            _includeOnlyGameplayTips = true,
            _tipsLocalizations = [new("sec_short", false, true, true), new("min_short", false, false, false), new("hour_short", true, false, true)],
        };
        // The date decides about the last entry: a day after the end it is the one tip left, a day
        // before it there is none and the widget hides. It is third in the list yet called "Tip
        // 1", because tips that don't fit aren't numbered.
        Now(DebugParameters.FixModerationDateEnd.AddDays(1));
        Assert.Equal("Tip 1|h ", Show(tips));
        Now(DebugParameters.FixModerationDateEnd.AddDays(-1));
        Show(tips);
        Assert.False(tips.ActiveSelf);
    }

    [Theory, InlineData("Challenge 5 Hard", "hour_short"), InlineData("Challenge 6", "min_short")]
    public void A_level_that_has_tips_of_its_own_shows_no_others(string name, string expected)
    {
        var tips = new TipsController
        {
            _tipsLocalizations = [new("min_short", false, false, true), new("hour_short", false, false, true, Level: "Challenge 5")],
        };
        // One candidate is left in either case, so the random choice has a fixed result.
        // "Challenge 5 Hard" takes the tip listed for "Challenge 5", and "Challenge 6" falls back
        // to the general one.
        Assert.Equal($"Tip 1|{LocalizationManager.GetLocalization(expected)}", Show(tips, new() { LevelName = name }));
    }

    static string Show(TipsController tips, LevelInformation? level = null)
    {
        tips.InitializeRandomTip(level);
        return string.Join("|", Below(tips).OfType<Label>().Select(l => l.Text));
    }
}
