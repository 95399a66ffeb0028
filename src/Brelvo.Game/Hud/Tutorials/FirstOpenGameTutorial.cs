using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer;

namespace Brelvo.Game.Hud.Tutorials;

/// <summary>
/// Decides whether a player begins with the surf tutorial. Whoever has completed any level is past all tutorials; only after
/// the surf tutorial itself the other way of moving is still to be learnt.
/// </summary>
public sealed class FirstOpenGameTutorial : Component
{
    public static readonly string[] AllTutorials = ["full_tutorial_complete", "basic tutorial"];

    static LevelInformation? SurfTutorial => LevelsHandler.Instance?.AllLevelsInfo
        .FirstOrDefault(l => l is { Difficulty: LevelType.Tutorial, LevelBase: LevelInformation.LevelBaseType.Surf });

    public void Initialize()
    {
        if (LevelsHandler.Instance is not { } levels || levels.GetAllCompletedLevelsCount() == 0) return;
        SaveManager.BHOP_TUTORIAL_IS_COMPLETED |= levels.AllLevelsInfo.Any(l => l != SurfTutorial && LevelsHandler.IsCompletedLevel(l));
        if (SurfTutorial is { } tutorial && !LevelsHandler.IsCompletedLevel(tutorial))
        {
            if (!SaveManager.COMPLETED_LEVELS.Contains(tutorial.LevelNumber)) SaveManager.COMPLETED_LEVELS.Add(tutorial.LevelNumber);
            SaveManager.SCORE_COMPLETED_LEVELS[tutorial.LevelName] = 10000;
            SaveManager.TIME_COMPLETED_LEVELS[tutorial.LevelNumber] = 100;
        }
        SaveManager.ANY_GAMEPLAY_TUTORIAL_IS_COMPLETED = SaveManager.SURF_TUTORIAL_IS_COMPLETED = true;
        SaveManager.TUTORIALS_COMPLETED.AddRange(AllTutorials.Except(SaveManager.TUTORIALS_COMPLETED));
    }

    public bool TutorialCompleted() => LevelsHandler.IsCompletedLevel(SurfTutorial);

    public void StartSurfTutorial()
    {
        MenuEventsManager.OpenFirstOpenGameTutorial();
        StartTutorialLevel(SurfTutorial);
    }

    public void StartTutorialLevel(LevelInformation? level)
    {
        if (level == null) throw new InvalidOperationException("No tutorial selected!");
        MenuEventsManager.StartFirstOpenGameTutorial();
        MultiplayerController.Instance?.EnabledMultiplayer = false;
        SceneLoader.Instance?.LoadLevel(level, false, true);
    }
}
