/*
 * Brings the tutorial flags of the save in line with the levels already completed, and starts
 * tutorial levels from the menu. Initialize changes nothing for a player without completed levels;
 * for others it marks as learnt what their levels prove. StartSurfTutorial finds its level and
 * passes it to StartTutorialLevel, which loads it outside multiplayer.
 */
using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer;

namespace Brelvo.Game.Hud.Tutorials;

/// <summary>
/// Decides whether a player begins with the surf tutorial. The other two wait on their levels until he has completed one that is moved
/// through alike. Who played before there were tutorials needs none.
/// </summary>
public sealed class FirstOpenGameTutorial : Component
{
    const string Id = "full_tutorial_complete";

    static LevelInformation? SurfTutorial => LevelsHandler.Instance?.AllLevelsInfo
        .FirstOrDefault(l => l is { Difficulty: LevelType.Tutorial, LevelBase: LevelInformation.LevelBaseType.Surf });

    public void Initialize()
    {
        if (LevelsHandler.Instance is not { } levels || levels.GetAllCompletedLevelsCount() == 0) return;
        // Levels completed, but not the surf tutorial: such a player is excused from all three.
        // With three ordinary levels done, each Knows below is true; with the surf tutorial done,
        // it takes a completed level of the same LevelBase.
        bool needsNone = !TutorialCompleted();
        // The |= keeps a tutorial completed that was so before.
        SaveManager.BHOP_TUTORIAL_IS_COMPLETED |= Knows(LevelInformation.LevelBaseType.Bhop);
        Learn(Id);
        if (Knows(LevelInformation.LevelBaseType.Challenge)) Learn(ChallengeTutorialPause.Id);
        SaveManager.ANY_GAMEPLAY_TUTORIAL_IS_COMPLETED = SaveManager.SURF_TUTORIAL_IS_COMPLETED = true;
        // An excused player also gets the surf tutorial entered as a completed level, with a fixed
        // score and time.
        if (!needsNone || SurfTutorial is not { } tutorial) return;
        if (!SaveManager.COMPLETED_LEVELS.Contains(tutorial.LevelNumber)) SaveManager.COMPLETED_LEVELS.Add(tutorial.LevelNumber);
        SaveManager.SCORE_COMPLETED_LEVELS[tutorial.LevelName] = 10000;
        SaveManager.TIME_COMPLETED_LEVELS[tutorial.LevelNumber] = 100;

        bool Knows(LevelInformation.LevelBaseType moves) =>
            needsNone || levels.AllLevelsInfo.Any(l => l.LevelBase == moves && LevelsHandler.IsCompletedLevel(l));
        static void Learn(string id) { if (!SaveManager.TUTORIALS_COMPLETED.Contains(id)) SaveManager.TUTORIALS_COMPLETED.Add(id); }
    }

    public bool TutorialCompleted() => LevelsHandler.IsCompletedLevel(SurfTutorial);

    public void StartSurfTutorial()
    {
        MenuEventsManager.OpenFirstOpenGameTutorial();
        StartTutorialLevel(SurfTutorial);
    }

    public void StartTutorialLevel(LevelInformation? level)
    {
        // SurfTutorial is null without a LevelsHandler or a matching level; this stops before
        // anything is loaded.
        if (level == null) throw new InvalidOperationException("No tutorial selected!");
        MenuEventsManager.StartFirstOpenGameTutorial();
        MultiplayerController.Instance?.EnabledMultiplayer = false;
        SceneLoader.Instance?.LoadLevel(level, false, true);
    }
}
