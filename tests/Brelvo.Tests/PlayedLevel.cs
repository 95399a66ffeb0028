using Brelvo.Game.Gameplay.Ghosts;
using Brelvo.Game.Gameplay.MoneyCases;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Level.Stages;
using Brelvo.Game.Player;
using Brelvo.Game.World;

namespace Brelvo.Tests;

/// <summary>Base of the tests that play a small level in the real game scene: long decks, each with a gate far ahead.</summary>
public abstract class PlayedLevel : Fresh
{
    const float GateAhead = 1000;

    protected sealed class TestLevel : LevelInformation
    {
        public List<GhostPlayer.GhostPlayerTimeState> Record { get; init; } = [];
        public override Task<DeepLevelInformation> LoadDeepLevelInformation() =>
            Task.FromResult(new DeepLevelInformation(LevelPlayerSettings.Read(LevelBase), Record));
    }

    protected static TestLevel Level(int stages, LevelMode mode = LevelMode.Simple, string name = "Test", int number = 7, float race = 420, float best = 0) =>
        new()
        {
            SessionDurationInSeconds = race, LevelName = name, LevelNumber = number, Mode = mode, LevelMusicPlaylist = "Long Ramp",
            StageReferences = [.. Enumerable.Range(0, stages).Select(i => $"Test/{i}")], BestDeveloperTimeResult = best,
        };

    protected static LevelController Controller => LevelController.Instance!;
    protected static LevelGameData Run => Controller.GetGameData();
    protected static GameProcess Gate => GameProcess.Instance!;
    protected static PlayerController Player => (PlayerController)Controller.GetPlayerController();

    protected PlayedLevel()
    {
        Live(new LocalizationManager());
        Live(new SaveManager());
        Frames(1);
        SaveSettingsValues.CONTROL_TYPE = 0; // he runs by himself
        AddStages();
    }

    /// <summary>The stages of which <see cref="Level"/> makes levels.</summary>
    protected static void AddStages()
    {
        for (int i = 0; i < 12; i++)
        {
            var color = (LevelColors)i;
            AssetCatalogue.All.AddTemplate($"Test/{i}", () => Stage(color));
        }
    }

    static SceneObject Stage(LevelColors color)
    {
        var stage = new Stage { StageBuildingConfig = StageTemplates.Config, StageColor = color, StageObjectsEndlessLevel = new() };
        var root = new SceneObject($"Stage {color}") { ActiveSelf = false, Components = { stage, stage.StageObjectsEndlessLevel! } };
        stage.SpawnPoint = root.Add(new SceneObject("Spawn Point") { LocalPosition = new(0, 1, 0), LocalRotation = Compass.Look(Compass.Ahead(-90)) });
        var deck = StageTemplates.Of(PieceKind.Deck)(root).Object;
        (deck.LocalPosition, deck.LocalScale) = (new(0, -.5f, 900), new(30, 1, 2000));
        var gate = StageTemplates.Config.TransitionPrefab!.Instantiate(root).Object;
        (gate.LocalPosition, gate.LocalScale) = (new(0, 5, GateAhead), new(20));
        foreach (var mode in Enum.GetValues<MoneyCaseLevelMode>())
            root.Add(new SceneObject { LocalPosition = new(0, 1.5f, 100), Components = { new MoneyCase(MoneyCaseType.Rare, mode) } });
        stage.Bake();
        return root;
    }

    /// <summary>A level of two equal stages, written as in the level files. The player starts at 0, 0 on a long deck along z.</summary>
    /// <param name="on">What stands on the deck, which is 1000 metres long and 30 wide.</param>
    protected static TestLevel Designed(string on, string stage = "", LevelMode mode = LevelMode.Simple, string? course = null)
    {
        string file = Path.GetTempFileName(), name = Path.GetFileName(file);
        course ??= $$"""{ "deck": 1000, "width": 30, "on": [{{on}}] }, { "ramp": 100 }, { "portal": 20 }""";
        File.WriteAllText(file, $$"""
            { "number": 1, "key": "k", "id": "K", "moves": "surf", "difficulty": "easy",
              "stages": [{ "name": "A", "idea": "", "color": "Blue", {{stage}} "course": [{{course}}] }] }
            """);
        AssetCatalogue.All.AddTemplate(name, () => StageAssembler.Build(file, 0));
        return new() { LevelName = "Test", LevelNumber = 7, Mode = mode, LevelMusicPlaylist = "Long Ramp", StageReferences = [name, name] };
    }

    /// <summary>Opens the game scene and waits until the level is being played.</summary>
    protected static void Play(LevelInformation level, bool isContinue = false)
    {
        if (!LevelsHandler.HasInstance)
            Scenes.Lasting.Add(new SceneObject
            {
                Components = { new LevelsHandler { AllLevelsInfo = [level], WinRewards = new([new(level, 100, 50, 10)]) } },
            });
        SaveManager.PLAY_LEVEL_NAME = level.LevelName;
        SceneStates.isGameContinue = isContinue;
        Scenes.Open(AssetCatalogue.All.Scenes[SceneNames.Gameplay](default).Result);
        for (int i = 0; i < 200 && !Gate.IsGameProcessPlaying; i++)
        {
            if (Gate.IsIntro) GameEventsManager.SkipIntro();
            Frames(1);
        }
        Assert.True(Gate.IsGameProcessPlaying);
    }

    /// <summary>In any window, also one that isn't open.</summary>
    protected static Button ButtonOf(string text) => Scenes.Current.Children.SelectMany(Below).OfType<Button>().Single(b => b.Label?.Key == text);

    /// <summary>Another try at once, without waiting for the window that offers it.</summary>
    protected static void TryAgain()
    {
        GameEventsManager.TryAgain();
        GameEventsManager.Resume();
    }

    protected static void LoseAndTryAgain()
    {
        GameEventsManager.Lose();
        Frames(2);
        TryAgain();
        Frames(2);
    }

    /// <summary>Lets the player run for a while.</summary>
    protected static void PlayFor(float seconds) => Seconds(seconds);

    /// <summary>Puts the player before the gate so fast that he is through in the next step.</summary>
    protected static void PassGate()
    {
        var stage = Run.GetCurrentStage();
        int passed = Run.GetCompletedStages();
        Player.motor.SetPosition(new(0, 3, GateAhead - 3));
        Player.baseVelocity.Z = Player.movementValues.currentSpeed = 100;
        for (int i = 0; i < 30 && passed == Run.GetCompletedStages(); i++) Frames(1);
        Assert.True(passed != Run.GetCompletedStages(), $"The gate of {stage?.Object} leads nowhere.");
    }
}
