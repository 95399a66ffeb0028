using System.Diagnostics;
using Brelvo.Game.Hud.Tutorials;
using Brelvo.Game.Level;

namespace Brelvo.Bot;

/// <summary>The real game without a window, as fast as the computer can.</summary>
static class RealGame
{
    const double LongestWait = 60;

    /// <summary>Opens the game scene with this level and waits until it is being played.</summary>
    public static void Open(LevelInformation level)
    {
        if (LocalizationManager.InstanceOrNone == null) Scenes.Lasting.Add(new SceneObject { Components = { new LocalizationManager() } });
        Scenes.Open(new Scene("Save") { Children = { new SceneObject { Components = { new SaveManager() } } } });
        Frame();
        SaveSettingsValues.CONTROL_TYPE = 0; // the player runs where he looks
        // No lesson and no find holds him up.
        SaveManager.SURF_TUTORIAL_IS_COMPLETED = SaveManager.BHOP_TUTORIAL_IS_COMPLETED = true;
        SaveManager.TUTORIALS_COMPLETED.AddRange([LoseAndShortJumpTutorial.Id, ChallengeTutorialPause.Id]);
        SaveManager.COMPLETED_REWARDS_MENU_LEVELS.AddRange(level.MenuLevelReward?.Rewards.Select(r => r.RewardId) ?? []);
        LevelsHandler.InstanceOrNone?.Object.DestroyNow();
        Scenes.Lasting.Add(new SceneObject { Components = { new LevelsHandler { AllLevelsInfo = [level] } } });
        SaveManager.PLAY_LEVEL_NAME = level.LevelName;
        Scenes.Open(AssetCatalogue.All.Scenes[SceneNames.Gameplay](default).GetAwaiter().GetResult());
        WaitUntilPlaying();
    }

    /// <summary>As a player does it from the window after a loss.</summary>
    public static void Restart()
    {
        if (GameProcess.Instance!.IsPaused) GameEventsManager.Resume(); // first: nobody is pushed off from the start while the game stands still
        if (GameProcess.Instance.IsLoseWindowShow) GameEventsManager.TryAgain();
        GameEventsManager.RestartLevel();
        WaitUntilPlaying();
    }

    static void WaitUntilPlaying()
    {
        for (var waited = Stopwatch.StartNew(); !GameProcess.Instance!.IsGameProcessPlaying; Thread.Yield())
        {
            if (waited.Elapsed.TotalSeconds > LongestWait) throw new TimeoutException("The game doesn't begin to play.");
            Frame();
        }
    }

    /// <summary>One physics step a frame: the movement is the same at any frame rate.</summary>
    public static void Frame()
    {
        FrameLoop.Run(Clock.FixedStep);
        FrameLoop.End();
    }
}
