using Brelvo.Game.Gameplay;
using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Gameplay.Secrets;
using Brelvo.Game.Hud;
using Brelvo.Game.Hud.Pause;
using Brelvo.Game.Hud.Results;
using Brelvo.Game.Hud.Tutorials;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;

namespace Brelvo.Tests;

/// <summary>The first level, with its intro and lessons, and a player who does everything in any order.</summary>
public class AnyOrderTests : PlayedLevel
{
    static GamePause Window => Scenes.Current.Find<GamePause>()!;

    /// <summary>What he can do at a moment; the rest of the time he just plays.</summary>
    static Action[] Deeds =>
    [
        () => HudController.Instance!.PauseButtonClick(),
        BackButtonInputHandler.OnBackButtonClick.Raise,
        () => { if (Gate is { IsPaused: true, IsPermanentPause: false }) Window.RestartGame(); },
        () => { if (Gate.IsGameProcessPlaying) GameEventsManager.Lose(); },
        () => { if (Gate.IsGameProcessPlaying) GameEventsManager.NextStage(); },
        () => { if (Gate.IsGameProcessPlaying && Run.GetCurrentStage()!.Object.Find<SpecialTrigger>() is { } zone) GameEventsManager.SpecialTriggerEnter(zone); },
        () => { if (Gate.IsLoseWindowShow) GameEventsManager.Resume(); }, // as whoever paused for something else
        () => { if (Gate.IsGameProcessPlaying) Run.GetCurrentStage()!.Object.All<SecretReward>().FirstOrDefault()?.Collect(Player.Object); },
        Controller._teleportToCheckpoint.CreateCheckpoint, GameEventsManager.TeleportToCheckpoint, GameEventsManager.CollectTeleportToSpawn, GoOnWithoutReward,
        GameEventsManager.SkipIntro, Understand, Understand, () => Seconds(.3f), () => Seconds(2),
    ];

    /// <summary>Does what the shown lesson asks for.</summary>
    static void Understand()
    {
        if (Gate is not { IsPermanentPause: true, IsPaused: false }) return;
        var tutorial = HudController.Instance!.Object.Find<SurfTutorial>()!;
        int lesson = Array.FindIndex(tutorial._allTutorialSteps, step => step.StepObject.IsActive);
        if (lesson == 0) tutorial.DisableControlTutorial();
        else if (lesson == 1) tutorial.DisableJumpButtonTutorial();
        else HudController.OnJump.Raise();
    }

    static void GoOnWithoutReward() => Scenes.Current.Find<GameWin>()!.Object.Children.OfType<SecretFoundWindow>().FirstOrDefault(w => w.IsActive)?.Back();

    static void Open()
    {
        Scenes.Lasting.Add(new SceneObject { Components = { new LevelsHandler() } });
        SaveManager.PLAY_LEVEL_NAME = LevelCatalogue.All.Levels[0].LevelName;
        Scenes.Open(AssetCatalogue.All.Scenes[SceneNames.Gameplay](default).Result);
        Frames(30);
        GameplayBuffsController.Instance!.GetActiveMegaBuffs().Add(MegaBuffType.Checkpoints);
        Controller._teleportToCheckpoint.Initialize();
    }

    [Fact]
    public void The_game_always_goes_on()
    {
        Open();
        var (dice, deeds) = (new Random(1), Deeds);
        string done = "";
        for (int round = 0; round < 40; round++)
        {
            for (int i = 0; i < 15; i++)
            {
                int deed = dice.Next(deeds.Length);
                done += $" {deed}";
                deeds[deed]();
                if (dice.Next(2) == 0) Frames(1);
            }
            for (int i = 0; i < 20 && !Gate.IsGameProcessPlaying; i++)
            {
                Understand();
                GoOnWithoutReward();
                if (Gate.IsWin) Window.RestartGame(); else if (Gate.IsPaused || Gate.IsLoseWindowShow) Window.ResumeGame();
                Seconds(1);
            }
            Assert.True(Gate.IsGameProcessPlaying, $"The game stands still after{done}.");
            done = "";
        }
    }
}
