/*
 * Plays the surf and bhop tutorials and the smaller helps for players who are stuck. The
 * constructor subscribes to the milestones before a level starts, so the first one is caught too.
 * Enter stands in for touching a named trigger, Lesson and Hints read what is on display, and a
 * key press closes a lesson. The surf test is one long run in which each step builds on the state
 * left by the one before, so its order matters.
 */
using Brelvo.Game.Gameplay;
using Brelvo.Game.Hud;
using Brelvo.Game.Hud.Indicators;
using Brelvo.Game.Hud.Pause;
using Brelvo.Game.Hud.Tutorials;
using Brelvo.Game.Level;
using Brelvo.Game.Menu.Selection;

namespace Brelvo.Tests;

public class TutorialTests : PlayedLevel
{
    readonly List<string> _milestones = [];

    public TutorialTests()
    {
        Live(new LocalizationManager());
        ChallengeTutorialPause.OnChallengeTutorialPass.Add(_milestones.Add);
    }

    static T Tutorial<T>() where T : GameplayTutorial => HudController.Instance!.Object.Find<T>(inactiveToo: true)!;
    /// <summary>
    /// Gives the indexes of all visible hints, so comparing with [0] also proves that no other is
    /// shown.
    /// </summary>
    static int[] Hints(GameplayTutorial tutorial) =>
        [.. tutorial._gameTutorialStepObjects.Index().Where(hint => hint.Item.IsActive).Select(hint => hint.Index)];
    /// <summary>
    /// The first step that is showing, or -1 when none is.
    /// </summary>
    static int Lesson => Array.FindIndex(Tutorial<SurfTutorial>()._allTutorialSteps, step => step.StepObject.IsActive);

    /// <summary>
    /// The point is where a lost attempt begins again if the lesson has to be repeated. The half
    /// second gives the lesson time to open.
    /// </summary>
    static void Enter(string name, Vector3 point = default)
    {
        var back = Scenes.Current.Add(new SceneObject { LocalPosition = point });
        GameEventsManager.SpecialTriggerEnter(new SpecialTrigger { TriggerName = name, TeleportPoint = back });
        Seconds(.5f);
    }

    [Fact]
    public void The_surf_tutorial_holds_the_game_for_its_three_lessons()
    {
        Play(Level(3, name: "Tutorial"));
        var tutorial = Tutorial<SurfTutorial>();
        Assert.Equal([0], Hints(tutorial));
        Enter("jump bt");
        Press(Key.Space);
        Assert.Equal((-1, true, true), (Lesson, Gate.IsGameProcessPlaying, Gate.DisabledJumpButton)); // not before he can steer

        Vector3 place = new(0, 2, 200);
        Enter("control", place);
        Assert.Equal((0, false), (Lesson, Gate.IsGameProcessPlaying));
        float time = Run.GetLevelTimePassed();
        Pointer.Press(new(100, 100)); // anywhere
        Pointer.Release();
        Assert.Equal((-1, true), (Lesson, Gate.IsGameProcessPlaying));
        // Closing the lesson puts 10 seconds on the clock; the extra .1 allows for the frames in
        // between.
        Assert.InRange(Run.GetLevelTimePassed() - time, 10, 10.1f);
        Assert.InRange(Player._currentFinalSpeed, 49, 51);
        Frames(1);
        var told = (Label)HudController.Instance!.Object.Find<ChargedTimeView>()!.Object;
        Assert.Equal(("+10 s", 1), (told.Text, told.Fade.Alpha));
        // A lesson that was closed does not open again at the same trigger.
        Enter("control", place);
        Assert.Equal(-1, Lesson);

        // The same lesson from where it began, until the stage is passed.
        LoseAndTryAgain();
        Assert.Equal(0, Lesson);
        Assert.Equal(place.Z, Player.motor.Position.Z, .5f);
        // He is held at the start of the lesson, so the display must not keep the speed from
        // before the loss.
        Assert.Equal("0.0", HudController.Instance!.Object.Find<HudView>()!._textSpeed.Text);
        Press(Key.Enter);
        // Passing the stage settles the lesson: the next loss no longer brings it back, and the
        // second hint is on display.
        PassGate();
        LoseAndTryAgain();
        Assert.Equal(-1, Lesson);
        Assert.Equal([1], Hints(tutorial));

        // Written in other capitals than above, and still the same trigger. This time the steering
        // lesson is behind him, so it opens and the jump button is freed.
        Enter("Jump BT", place);
        Assert.Equal((1, false, false), (Lesson, Gate.IsGameProcessPlaying, Gate.DisabledJumpButton));
        Press(Key.PadSouth); // also the jump of a gamepad, but this press only closes the lesson
        Assert.Equal((2, false), (Lesson, Gate.IsGameProcessPlaying));
        float height = Player.motor.Position.Y;
        // The last lesson closes with the jump key, and the same press must also make him jump,
        // which the height shows.
        Press(Key.Space);
        Assert.Equal((-1, true), (Lesson, Gate.IsGameProcessPlaying));
        Seconds(.3f);
        Assert.True(Player.motor.Position.Y > height + 1);
        LoseAndTryAgain();
        Assert.Equal(1, Lesson);
        // A loss goes back to the first of the two jump lessons, so it takes two presses to close
        // both.
        Press(Key.Space);
        Press(Key.Space);

        GameEventsManager.Pause();
        Scenes.Current.Find<GamePause>()!.RestartGame();
        Frames(2);
        Assert.Equal((-1, true), (Lesson, Gate.IsGameProcessPlaying)); // a restart repeats no lesson
        Assert.Equal([0], Hints(tutorial));
        // The restart has forgotten what was learnt, so the first lesson opens at its trigger
        // again.
        Enter("control");
        Assert.Equal(0, Lesson);
        Press(Key.Space);
        for (int i = 0; i < 3; i++) { Seconds(.1f); GameEventsManager.NextStage(); }
        Assert.True(SaveManager.SURF_TUTORIAL_IS_COMPLETED && SaveManager.ANY_GAMEPLAY_TUTORIAL_IS_COMPLETED);
        // The steering lesson opened three times, at first, after the loss and after the restart,
        // yet each milestone is told once and in order.
        Assert.Equal(
            ["start", "control", "control_end", "jump_hint", "use_jump", "jump_hint_end", "use_jump_end", "complete"],
            _milestones.Select(m => m.Replace("surf_tutorial_", "")));
        Assert.Empty(Errors);
    }

    [Fact]
    public void The_bhop_tutorial_has_a_hint_for_each_stage_and_ends_with_the_level()
    {
        int completed = 0;
        GameplayTutorial.OnTutorialComplete.Add(_ => completed++);
        Play(new TestLevel { LevelName = "Bhop Tutorial", LevelBase = LevelInformation.LevelBaseType.Bhop, StageReferences = ["Test/0", "Test/1", "Test/2"] });
        var tutorial = Tutorial<BhopTutorial>();
        Assert.Equal([0], Hints(tutorial));
        PassGate();
        Assert.Equal([1], Hints(tutorial));
        GameEventsManager.RestartLevel();
        Frames(2);
        Assert.Equal([0], Hints(tutorial));
        // One step for each of the three stages; the last one ends the level and with it the
        // tutorial. Only the bhop flag may be set, and the event must come once in spite of the
        // restart.
        for (int i = 0; i < 3; i++) { Seconds(.1f); GameEventsManager.NextStage(); }
        Assert.Equal((1, true, false), (completed, SaveManager.BHOP_TUTORIAL_IS_COMPLETED, SaveManager.SURF_TUTORIAL_IS_COMPLETED));
        Assert.Empty(Hints(tutorial));
    }

    [Fact]
    public void Other_levels_and_who_has_learnt_it_are_left_alone()
    {
        Play(Level(2));
        // The level does not have the tutorial's name, so the trigger that opens a lesson there
        // does nothing here.
        Enter("control");
        Assert.Equal((-1, false, false), (Lesson, Gate.TutorialIsActive, Gate.DisabledJumpButton));
        Assert.True(SaveManager.GAME_TUTORIAL_IS_STARTED);
        SaveManager.SURF_TUTORIAL_IS_COMPLETED = true;
        BeginScene("Tutorial");
        Assert.Equal((-1, false, 0), (Lesson, Gate.TutorialIsActive, Hints(Tutorial<SurfTutorial>()).Length));
        Assert.Empty(_milestones);

        static void BeginScene(string name)
        {
            // The handler lives in the lasting scene and would outlive the first level, so it has
            // to go before another one is played.
            Scenes.Lasting.Find<LevelsHandler>()!.Object.DestroyNow();
            Play(Level(2, name: name));
        }
    }

    [Fact]
    public void Clues_come_for_who_stands_still_or_fails_often()
    {
        Play(Level(2));
        SceneObject clue = new(), help = new();
        Live(new MoveTutorialInWorld { _clueGameObject = clue });
        Live(new ShowObjectIfNotUnderstand { _gameObjectToShow = help, _notUnderstandToShow = 2 });
        Seconds(3);
        // Three seconds bring no clue, since he is running by himself.
        Assert.False(clue.ActiveSelf);
        SaveSettingsValues.CONTROL_TYPE = 2; // he stands until a key is held
        Seconds(6);
        Assert.True(clue.ActiveSelf);
        // Held down and not let go, so he keeps moving and the clue goes away.
        Devices.Press(Key.W);
        Seconds(2);
        Assert.False(clue.ActiveSelf);
        LoseAndTryAgain();
        // One loss is below the 2 set above; the second reaches it.
        Assert.False(help.ActiveSelf);
        LoseAndTryAgain();
        Assert.True(help.ActiveSelf);
    }

    [Fact]
    public void Who_taps_and_falls_twice_learns_once_to_hold_the_jump()
    {
        Play(Level(2));
        // A short press, then time enough to come down before the fall.
        void Tap() { Press(Key.Space); Seconds(2); }
        void Fall() { LoseAndTryAgain(); Seconds(.2f); }
        Tap();
        Fall();
        Tap();
        // One short jump with a fall is not enough; the second pair opens the lesson and halts the
        // game.
        Assert.True(Gate.IsGameProcessPlaying);
        Fall();
        Assert.False(Gate.IsGameProcessPlaying);
        Assert.InRange(Run.GetLevelTimePassed(), 15, 15.5f); // a loss in the first stage puts the clock back
        Seconds(.5f);
        Press(Key.Space); // understood
        Assert.False(Gate.IsGameProcessPlaying);
        // The first press only moves the lesson on; it takes this one to let the game continue.
        Press(Key.Space);
        Assert.True(Gate.IsGameProcessPlaying);
        Assert.Equal(["lose_short_jumps"], SaveManager.TUTORIALS_COMPLETED);
        // Three more rounds of the same mistake: the lesson is listed as completed and must not
        // come back.
        for (int i = 0; i < 3; i++) { Tap(); Fall(); }
        Assert.True(Gate.IsGameProcessPlaying);
    }
}
