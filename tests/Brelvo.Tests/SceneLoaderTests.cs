/*
 * Drives a live SceneLoader against a catalogue of small made-up scenes, some of which fail or
 * never arrive. The constructor replaces the static catalogue, brings up the components and
 * subscribes to the loader's events, each of which adds a word to _told. A test asks for a load,
 * lets the game run with Seconds or Frames, and compares the words. Told() empties the list as it
 * reads it, so a comparison covers only what came since the one before. What is checked is
 * therefore mainly the order of events, and with it which requests were dropped.
 */
using Brelvo.Game.Level;
using Brelvo.Game.Menu.Selection;
using Brelvo.Game.Multiplayer;

namespace Brelvo.Tests;

public class SceneLoaderTests : Fresh
{
    static readonly LevelInformation Surf = new() { LevelName = "Surf 1", LevelNumber = 1 };
    static readonly LevelInformation Hard = new() { LevelName = "Hard 1", LevelNumber = 1, Mode = LevelMode.Hard };

    readonly List<string> _told = [];
    readonly SceneLoader _loader;
    /// <summary>
    /// Read by the menu's factory at the moment a load calls it, so a test can break the menu and
    /// mend it again after the scene was registered.
    /// </summary>
    bool _brokenMenu;

    public SceneLoaderTests()
    {
        var catalogue = AssetCatalogue.All = new();
        catalogue.AddScene(SceneNames.Menu, () => _brokenMenu ? throw new InvalidDataException("no menu") : Empty(SceneNames.Menu));
        catalogue.AddScene(SceneNames.Gameplay, () => Empty(SceneNames.Gameplay));
        catalogue.AddScene("Broken", () => throw new InvalidDataException("no floor"));
        // The condition never comes true, so this scene can't arrive by itself; it stands for a
        // load that only a time limit can end.
        catalogue.AddScene("Endless", async life => { await MainThread.Until(() => false, life); return Empty("Endless"); });
        catalogue.AddTemplate("Stage", () => new("Stage"));
        catalogue.AddTemplate("Broken stage", () => throw new InvalidDataException("no ramp"));

        Live(new SaveManager());
        Live(new LoadAssetsController());
        Live(new MultiplayerController());
        _loader = Live(new SceneLoader());
        // The first second passes before anything is subscribed, so whatever the components raise
        // while starting up doesn't get into _told.
        Seconds(1);

        SceneLoader.OnStartLoadScene.Add(() => _told.Add("start"));
        // The name is taken from Scenes.Current while the event runs, so the word also proves that
        // the new scene is already the current one by then.
        SceneLoader.OnLoadedBaseScene.Add(() => _told.Add("loaded " + Scenes.Current.Name));
        SceneLoader.OnLoadingSceneComplete.Add(() => _told.Add("complete"));
        SceneLoader.OnLoadMenu.Add(() => _told.Add("menu"));
        SceneLoader.OnLoadSimpleLevel.Add(() => _told.Add("simple"));
        SceneLoader.OnLoadHardLevel.Add(() => _told.Add("hard"));
        SceneLoader.OnLevelStart.Add(level => _told.Add(level.LevelName));
        SceneLoader.OnSceneFailed.Add(name => _told.Add("failed " + name));
    }

    static Scene Empty(string name) => new(name) { Children = { new SceneObject { Components = { new SaveManager() } } } };

    string Told() { var told = string.Join(", ", _told); _told.Clear(); return told; }

    [Fact]
    public void A_level_request_tells_its_steps_in_order_even_from_a_paused_game()
    {
        // With the scale at 0 a load that counted game time would never end. The scale of 1 in the
        // last line shows that the loader also sets the clock going again.
        Clock.Scale = 0;
        _loader.LoadLevel(Surf, true, true);
        Assert.True(_loader.IsLoadingScene);
        Seconds(2);
        Assert.Equal("simple, Surf 1, start, loaded Gameplay Scene, complete", Told());
        Assert.Equal(("Surf 1", false, true, 1f), (SaveManager.PLAY_LEVEL_NAME, SaveManager.IS_ENABLED_HARDMOD, SceneStates.isGameContinue, Clock.Scale));
    }

    [Fact]
    public void During_a_load_nothing_else_loads_but_the_last_level_asked_for_is_played()
    {
        _loader.LoadLevel(Surf, false, true);
        // After .2 seconds the load is under way but "loaded" hasn't been told yet, as the words
        // at the end show. The menu asked for in that time is dropped without a word, while a
        // level only replaces the one to be played: the same load goes on, with no second "start".
        Seconds(.2f);
        Told();
        _loader.LoadMenu();
        Assert.Equal("", Told());
        _loader.LoadLevel(Hard, false, true);
        Assert.Equal("hard, Hard 1", Told());
        Seconds(2);
        Assert.Equal("loaded Gameplay Scene, complete", Told());
        Assert.Equal(("Hard 1", true), (SaveManager.PLAY_LEVEL_NAME, SaveManager.IS_ENABLED_HARDMOD));
    }

    [Fact]
    public void A_walk_through_the_harbour_leads_nobody_off_what_he_played_last()
    {
        LevelInformation hub = new() { LevelName = LevelInformation.Hub };
        var levels = Live(new LevelsHandler { AllLevelsInfo = [Surf, hub] });
        // The harbour comes twice, since on the second visit the level played before is itself the
        // harbour, and even then Surf must stay the last one played.
        foreach (var level in (LevelInformation[])[Surf, hub, hub])
        {
            _loader.LoadLevel(level, false, true);
            Seconds(2);
        }
        Assert.Equal((hub.LevelName, Surf), (SaveManager.PLAY_LEVEL_NAME, levels.LastPlayed));
    }

    [Fact]
    public void A_scene_is_complete_half_a_second_after_its_assets()
    {
        double there = 0, complete = 0;
        // The stage is asked for inside the event, so the loader learns of an asset under way
        // before it can call the scene complete.
        SceneLoader.OnLoadedBaseScene.Add(() => _ = LoadStage());
        SceneLoader.OnLoadingSceneComplete.Add(() => complete = Clock.Now);
        _loader.LoadLevel(Surf, false, true);
        Seconds(3);
        // The half second counts from the arrival of the last asset, not from the base scene; the
        // .05 above it leaves room for the frames in between.
        Assert.InRange(complete - there, .5, .55);

        async Task LoadStage()
        {
            await new LocalAssetLoader().LoadAssetAndInstantiate<SceneObject>("Stage", null, true);
            there = Clock.Now;
        }
    }

    [Fact]
    public void A_scene_that_follows_at_once_is_the_only_one_reported_complete()
    {
        _loader.LoadLevel(Surf, false, true);
        while (!_told.Contains("loaded Gameplay Scene")) Frames(1);
        // Called between "loaded" and "complete" of the first scene. The first load must then give
        // up its "complete", or listeners would take the menu for ready too early.
        GameEventsManager.BackToMenu();
        Seconds(3);
        Assert.Equal("simple, Surf 1, start, loaded Gameplay Scene, start, menu, loaded Menu Scene, complete", Told());
    }

    /// <summary>
    /// Hands out the task it was given, so the test decides when the closing of the session ends
    /// and whether it fails.
    /// </summary>
    class Session(Task end) : INetworkRunner { public Task Shutdown() => end; }

    [Fact]
    public void A_race_is_left_before_the_menu_loads_even_when_its_session_does_not_close_properly()
    {
        var end = new TaskCompletionSource();
        _loader.LoadSceneMultiplayerWithoutShutdown(new Session(end.Task), Surf);
        Seconds(2);
        Assert.True(MultiplayerController.Instance!.EnabledMultiplayer);
        Told();

        _loader.LoadMenu();
        _ = _loader.LoadScene(SceneNames.Exit, true); // a second request while the session closes
        Seconds(1);
        // "menu" is told at once, but "start" has to wait until the session's shutdown task has
        // ended. The second request, made in that wait, leaves no trace here or later.
        Assert.Equal("menu", Told());
        // The shutdown ends with an exception. That is logged once and the menu loads all the
        // same, so a session that closes badly can't hold the player.
        end.SetException(new TimeoutException("gone"));
        Seconds(2);
        Assert.Equal("start, loaded Menu Scene, complete", Told());
        Assert.False(MultiplayerController.Instance.EnabledMultiplayer);
        Assert.Contains("gone", Assert.Single(Errors));
    }

    /// <summary>
    /// Three ways to fail: the factory throws, the name isn't in the catalogue, or the scene never
    /// arrives and runs into the limit of 120 seconds. The three seconds added are for the menu,
    /// which is loaded as a second load with a "start" of its own.
    /// </summary>
    [Theory]
    [InlineData("Broken", 0, "no floor")]
    [InlineData("Nowhere", 0, "Nowhere")]
    [InlineData("Endless", 120, "Scene Endless failed to load in time.")]
    public void A_scene_that_fails_leads_to_the_menu(string scene, int seconds, string error)
    {
        _ = _loader.LoadScene(scene, true);
        Seconds(seconds + 3);
        Assert.Equal($"start, failed {scene}, start, menu, loaded Menu Scene, complete", Told());
        Assert.Contains(error, Assert.Single(Errors));
    }

    [Fact]
    public void A_level_without_its_first_stage_leads_to_the_menu_once()
    {
        _loader.LoadLevel(Surf, false, true);
        Seconds(2);
        Told();
        var loader = new LocalAssetLoader();
        // Two stages fail in the same scene, yet "failed" and the way back to the menu may come
        // only once.
        for (int i = 0; i < 2; i++) _ = loader.LoadAssetAndInstantiate<SceneObject>("Broken stage", null, true);
        Seconds(4);
        Assert.Equal("failed Gameplay Scene, start, menu, loaded Menu Scene, complete", Told());
    }

    [Fact]
    public void A_broken_menu_is_reported_and_not_tried_for_ever()
    {
        _brokenMenu = true;
        _ = _loader.LoadScene("Broken", true);
        Seconds(5);
        // The broken scene leads to the menu, and the menu's own failure ends the chain. The
        // loader must be free again afterwards, which the later LoadMenu proves with a full round
        // of words.
        Assert.Equal("start, failed Broken, start, menu, failed Menu Scene", Told());
        _brokenMenu = false;
        _loader.LoadMenu();
        Seconds(2);
        Assert.Equal("start, menu, loaded Menu Scene, complete", Told());
    }
}
