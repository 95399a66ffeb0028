/*
 * Plays the level named "Challenge Tutorial" and drives its lessons through raised events instead
 * of real movement. Enter raises a trigger under a zone's name, Jump raises the jump event, and
 * Lesson reads which step object is active. Most checks pair Lesson with the gate's playing state:
 * a lesson must hold the game while it shows and let it run once it is done.
 */
using Brelvo.Game.Gameplay;
using Brelvo.Game.Gameplay.Weapons;
using Brelvo.Game.Hud;
using Brelvo.Game.Hud.Tutorials;

namespace Brelvo.Tests;

public class ChallengeTutorialTests : PlayedLevel
{
    static ChallengeTutorialPause Tutorial => HudController.Instance!.Object.Find<ChallengeTutorialPause>(inactiveToo: true)!;
    /// <summary>
    /// FindIndex gives -1 when no step is active, which the tests read as "no lesson is showing".
    /// </summary>
    static int Lesson => Array.FindIndex(Tutorial._allTutorialSteps, step => step.StepObject.IsActive);

    static void Enter(string name)
    {
        GameEventsManager.SpecialTriggerEnter(new SpecialTrigger
        {
            TriggerName = name,
            TeleportPoint = Scenes.Current.Add(new SceneObject { LocalPosition = new(0, 2, 0) }),
        });
        Seconds(.3f);
    }

    static void Jump()
    {
        HudController.OnJump.Raise();
        Frames(2);
    }

    [Fact]
    public void The_bench_teaches_nine_steps_and_repeats_the_one_that_was_lost()
    {
        Play(Level(5, name: "Challenge Tutorial"));
        Enter("control");
        Assert.Equal((0, false), (Lesson, Gate.IsGameProcessPlaying));
        Tutorial.DisableControlTutorial();
        Frames(2);
        Assert.Equal((-1, true), (Lesson, Gate.IsGameProcessPlaying));

        foreach (var (zone, step) in ((string, int)[])[("jump bt", 1), ("long jump bt", 3), ("jump recovery", 5)])
        {
            Enter(zone);
            Assert.Equal(step, Lesson);
            // Putting the hint away leads to the following step, for example from 1 to 2. Play
            // goes on only after the jump.
            Tutorial.DisableJumpHint();
            Assert.Equal(step + 1, Lesson);
            Jump();
            Assert.Equal((-1, true), (Lesson, Gate.IsGameProcessPlaying));
        }
        // The last lesson before the loss was "jump recovery", so step 5 comes back without its
        // zone being entered again.
        LoseAndTryAgain();
        Assert.Equal(5, Lesson);
        Tutorial.DisableJumpHint();
        Jump();

        Enter("bhop lose");
        Assert.Equal(3, Lesson); // the long jump once more
        Tutorial.DisableJumpHint();
        Jump();
        GameEventsManager.CollectWeaponBonus(WeaponBonusInformation.Of(default));
        Assert.Equal(7, Lesson);
        Tutorial.DisableCollectWeaponBonusStep();
        GameEventsManager.ActivateWeaponBonus(default);
        Frames(2);
        Assert.Equal((-1, true), (Lesson, Gate.IsGameProcessPlaying));

        GameEventsManager.LevelComplete();
        Assert.Equal(["basic tutorial"], SaveManager.TUTORIALS_COMPLETED);
        Assert.True(SaveManager.SURF_TUTORIAL_IS_COMPLETED && SaveManager.BHOP_TUTORIAL_IS_COMPLETED);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_has_learnt_to_steer_and_to_jump_is_only_stopped_for_what_is_new()
    {
        // Only the surf flag is set, yet the first jump zone is passed without a stop as well.
        SaveManager.SURF_TUTORIAL_IS_COMPLETED = true;
        Play(Level(5, name: "Challenge Tutorial"));
        Enter("control");
        Enter("jump bt");
        Assert.Equal((-1, true), (Lesson, Gate.IsGameProcessPlaying));
        GameEventsManager.CollectWeaponBonus(WeaponBonusInformation.Of(default));
        Assert.Equal(7, Lesson);
    }
}
