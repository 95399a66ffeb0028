/*
 * Checks that the display of a running level shows, hides and updates its parts as the game's
 * events arrive. The first tests start a level with Play from the base class, raise
 * GameEventsManager events or feed Devices and Pointer, and then read the widgets found below the
 * HudController instance. The last three need no running level and put single components live with
 * fields set by hand. Settings, Gate and event lists are static, so each test sets what it depends
 * on before the step that reads it.
 */
using Brelvo.Game.Gameplay.MoneyCases;
using Brelvo.Game.Hud;
using Brelvo.Game.Hud.Indicators;
using Brelvo.Game.Level;
using Brelvo.Game.Menu.Selection;

namespace Brelvo.Tests;

/// <summary>The display of a running level.</summary>
public class HudTests : PlayedLevel
{
    static HudController Hud => HudController.Instance!;
    /// <summary>
    /// Hidden parts are searched as well, because a test may ask for one that a rule has switched
    /// off. A part that is missing altogether shows up as a null reference at its first use.
    /// </summary>
    static T Find<T>() where T : class => Hud.Object.Find<T>(inactiveToo: true)!;
    /// <summary>
    /// The cast holds only for a component that sits directly on a Label; on another widget it
    /// throws.
    /// </summary>
    static Label LabelOf<T>() where T : Component => (Label)Find<T>().Object;

    /// <summary>
    /// xUnit builds the class anew for each case, so the texts are there before any test body
    /// starts a level.
    /// </summary>
    public HudTests() => Live(new LocalizationManager());

    /// <summary>
    /// A row holds the name shown on failure, the element's rules, what happens after the first
    /// update, and whether the element is then seen. Where nothing happens and the element is still
    /// unseen, the first update alone has applied the rule. Sequences show which causes outlast
    /// others: HideHud, Pause, Resume ends unseen, because the end of a pause does not undo the
    /// hiding.
    /// </summary>
    public static TheoryData<string, HudElement, Action, bool> Rules => new()
    {
        { "nothing set", new(), () => { }, true },
        { "another kind of level", new() { _elementLevelBaseType = [LevelInformation.LevelBaseType.Bhop] }, () => { }, false },
        { "this mode among others", new() { _elementLevelMode = [LevelMode.Hard, LevelMode.Simple] }, () => { }, true },
        { "phones only", new() { _platformTypes = [BuildPlatformType.Mobile] }, () => { }, false },
        { "a race only", new() { _enabledIfMultiplayer = true }, () => { }, false },
        { "a pause", new(), GameEventsManager.Pause, false },
        { "a pause that it may outlast", new() { _disableIfPause = false }, GameEventsManager.Pause, true },
        { "the end of a pause", new(), () => { GameEventsManager.Pause(); GameEventsManager.Resume(); }, true },
        { "a hidden display", new(), GameEventsManager.HideHud, false },
        { "a pause of a hidden display", new(), () => { GameEventsManager.HideHud(); GameEventsManager.Pause(); GameEventsManager.Resume(); }, false },
        { "a display shown again", new(), () => { GameEventsManager.HideHud(); GameEventsManager.ShowHUD(); }, true },
        { "a player who wants none", new(), () => { GameEventsManager.Pause(); SaveSettingsValues.IS_HIDE_HUD = true; GameEventsManager.Resume(); }, false },
        { "a tutorial", new() { _disableIfTutorialNotCompleted = true }, () => { Gate.TutorialIsActive = true; GameEventsManager.UpdateTutorial(); }, false },
        { "no tutorial", new() { _disableIfTutorialCompleted = true }, () => { }, false },
        { "no jump yet", new() { _disableIfDisabledJumpButton = true }, () => { Gate.DisabledJumpButton = true; GameEventsManager.UpdateTutorial(); }, false },
        { "other controls", new() { _controlType = [ControlType.Default] }, () => PlayerControlSettingsManager.SetControlType((int)ControlType.WASD), false },
        { "a loss, beside its window", new() { _enableIfLose = true }, () => { GameEventsManager.Lose(); GameEventsManager.Pause(); }, true },
        { "a loss", new(), () => { GameEventsManager.Lose(); GameEventsManager.Pause(); }, false },
    };

    /// <summary>
    /// The element is registered, initialized and updated before the row's action runs, so the
    /// action meets an element that already takes part in the display. Run earlier, an event could
    /// pass before the element's rules were in force.
    /// </summary>
    [Theory]
    [MemberData(nameof(Rules))]
    public void An_element_is_seen_when_its_moment_has_come(string when, HudElement rules, Action happens, bool seen)
    {
        Play(Level(2));
        // The scene builds the display anew, so the element takes the place of one of its own.
        var thing = new SceneObject { Components = { rules } };
        Hud.Object.Add(thing);
        Hud._hudElements.Add(rules);
        Hud.InitializeHudElements();
        Hud.UpdateHudElements();
        happens();
        // Compared by hand because Assert.True takes a message, and the row's name is what tells
        // the cases apart.
        Assert.True(seen == thing.ActiveSelf, when);
    }

    /// <summary>
    /// Every callback appends its word to one string, so a single comparison checks which events
    /// came, how often and in what order.
    /// </summary>
    [Fact]
    public void Keys_become_what_the_player_does_but_not_while_they_answer_a_window()
    {
        string told = "";
        foreach (var (happening, name) in new[]
        {
            (HudController.OnJumpStarted, "start "), (HudController.OnJump, "jump "), (HudController.OnJumpCanceled, "end "), (HudController.OnHit, "hit "),
            (HudController.OnNextWeapon, "next "), (HudController.OnPreviousWeapon, "previous "), (HudController.OnUseWeaponBonus, "use "),
        })
            happening.Add(() => told += name);
        // Press and release are both reported before a frame runs, so the expected words also show
        // that a tap shorter than a frame still gives its start, its jump and its end.
        string Press(params Key[] keys)
        {
            told = "";
            foreach (var key in keys) { Devices.Press(key); Devices.Release(key); }
            Frames(2);
            return told;
        }

        Play(Level(2));
        Assert.Equal("start jump end ", Press(Key.Space));
        Assert.Equal("hit use ", Press(Key.X, Key.F));
        told = "";
        // A frame runs after each turn of the wheel; without it both turns would fall into one
        // poll, where 1 and -1 could add up to nothing.
        foreach (float turn in new[] { 1f, -1 }) { Devices.Move(Axes.Scroll, new(0, turn)); Frames(1); }
        Assert.Equal("next previous ", told);

        Gate.DisabledJumpButton = true;
        // A forbidden jump holds back the start and the jump but not the end, so whoever waits for
        // the release is still told. Lack of energy below gives the same result.
        Assert.Equal("end ", Press(Key.Space));
        Gate.DisabledJumpButton = false;
        GameEventsManager.EnableNoEnergy(2);
        Assert.Equal("end ", Press(Key.Space));
        GameEventsManager.DisableNoEnergy();

        // This pause is told to leave the buttons usable, so the jump comes through whole, unlike
        // in the plain pause that follows.
        GameEventsManager.PermanentPause(canUseButtons: true);
        Frames(1);
        Assert.Equal("start jump end ", Press(Key.Space));
        GameEventsManager.DisablePermanentPause();
        GameEventsManager.Pause();
        Frames(1);
        Assert.False(Devices.PointerCaptured);
        // The same press closes the window and is seen here afterwards.
        Devices.Press(Key.Space);
        // The key went down during the pause, but the next poll comes only after Resume. It must
        // not turn into a jump then, and as the key is never let go, no end is expected either.
        GameEventsManager.Resume();
        told = "";
        Frames(1);
        Assert.Equal("", told);
        Assert.True(Devices.PointerCaptured);
    }

    [Fact]
    public void On_a_phone_fingers_steer_and_jump()
    {
        Play(Level(2));
        SaveSettingsValues.CONTROL_TYPE = (int)ControlType.Joystick;
        // Elements for phones only stay hidden on this platform, as the rule table shows, so their
        // platform rule is lifted and the display initialized again. The pattern matches a list of
        // exactly one entry; elements that name further platforms keep their rule.
        foreach (var element in Hud._hudElements) if (element._platformTypes is [BuildPlatformType.Mobile]) element._platformTypes = null;
        Hud.InitializeHudElements();
        Hud.UpdateHudElements();
        Frames(1);

        var stick = Hud._joystick.PixelBox;
        // A quarter of the height is half the way from the centre to the edge, hence .5. The pixel
        // offset is negative for up, while the stick reads up as positive.
        Pointer.Press(stick.Center + new Vector2(0, -stick.Height / 4), 0, PointerKind.Touch);
        Assert.Equal(new(0, .5f), Hud.ReadJoystick());
        // 500 pixels lie far outside the stick, so the value is cut to a length of 1. The height
        // is back at the centre, which leaves nothing of the earlier .5.
        Pointer.Move(stick.Center + new Vector2(500, 0), 0);
        Assert.Equal(new(1, 0), Hud.ReadJoystick());
        string told = "";
        HudController.OnJump.Add(() => told += "jump ");
        HudController.OnJumpCanceled.Add(() => told += "end ");
        // Finger 1 jumps while finger 0 still holds the stick, so the two have to be told apart by
        // their numbers. The jump is told on touch and its end on release.
        Pointer.Press(((Widget)Hud._joystick.Parent!.Find<HoldButton>()!.Object).PixelBox.Center, 1, PointerKind.Touch);
        Assert.Equal("jump ", told);
        Pointer.Release(1);
        Pointer.Release(0);
        Assert.Equal(("jump end ", default), (told, Hud.ReadJoystick()));
    }

    [Fact]
    public void The_display_follows_the_run()
    {
        SaveManager.ANY_GAMEPLAY_TUTORIAL_IS_COMPLETED = true;
        Play(Level(3));
        PlayFor(1);
        var rail = (StageRail)Find<LevelProgressBar>().Object;
        Assert.Equal(3, rail.Marks.Count);
        // The whole part of Now counts the stages passed and the fraction is the way through the
        // current one. One second into the first stage gives a little above 0, and after the gate
        // the whole part is 1.
        Assert.InRange(rail.Now, .01f, .2f);
        // The expected text is made from the run's own clock. It matches only because no frame
        // passes between the last update of the label and this reading.
        Assert.Equal(AbbrevationUtility.AbbreviateTimeMinutesSecondsMiliseconds(Run.GetLevelTimePassed(), "fff"), LabelOf<TimeLeftText>().Text);
        Assert.Equal(LabelOf<TimeLeftText>().Text, ((Label)Run.GetCurrentStage()!.Object.Find<TimeLeftText>()!.Object).Text); // the clock in the gate
        Assert.Equal($"{Player.movementValues.metersPerSecond:0.0}", Find<HudView>()._textSpeed.Text);
        PassGate();
        Frames(1);
        Assert.Equal("Stage 2 of 3", Hud._textStage.Text);
        Assert.Equal(1, (int)rail.Now);

        var cases = Find<CasesProgressUI>();
        // No frame runs between collecting and reading, so the labels must change within the call
        // itself. Only the middle one may move.
        Run.GetCurrentStage()!.Object.Find<MoneyCase>()!.Collect(Player.Object);
        Assert.Equal(["0", "120", "0"], cases._textCasesProgress.Select(t => t.Text));
        GameEventsManager.RestartLevel();
        Frames(1);
        // The restart has to reset stage, rail and collected cases together; a part that kept its
        // old value would show in this one comparison.
        Assert.Equal(("Stage 1 of 3", 0, "0"), (Hud._textStage.Text, (int)rail.Now, cases._textCasesProgress[1].Text));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Values_appear_when_they_change_but_not_for_who_still_learns()
    {
        // Both passes share a scene, and the first panel stays in it, but only the panel of the
        // current pass is read. The saved flag is set before the panel is made.
        foreach (bool learns in new[] { true, false })
        {
            SaveManager.ANY_GAMEPLAY_TUTORIAL_IS_COMPLETED = !learns;
            var panel = new Widget { Components = { new ChangeValuesHUDAnimator() } };
            Scenes.Current.Add(new Canvas { Children = { panel } });
            // Long enough for the panel to be gone, whatever it shows at first. After a change it
            // is full at 1 second and gone by 6, whereas a pause keeps it up for 9, longer than a
            // change would.
            Seconds(8);
            Assert.Equal(0, panel.Fade.Alpha);
            CurrencyWallet.OnCurrencyValueChanged.Raise();
            Seconds(1);
            Assert.Equal(learns ? 0 : 1, panel.Fade.Alpha);
            Seconds(5);
            Assert.Equal(0, panel.Fade.Alpha);
            GameEventsManager.OnPause.Raise();
            Seconds(9);
            Assert.Equal(learns ? 0 : 1, panel.Fade.Alpha);
        }
    }

    [Fact]
    public void The_jump_loads_in_leaps_that_take_a_moment()
    {
        ProgressBar charge = new(), force = new();
        SceneObject ready = new(), fast = new();
        Live(new JumpButton { _progressFill = charge, _progressForceFill = force, _activeState = ready, _fastJumpState = fast });
        GameEventsManager.JumpDisabled();
        GameEventsManager.JumpProgressUpdate(.15f, false);
        Assert.Equal((.15f, false, false), (charge.Value, ready.ActiveSelf, fast.ActiveSelf));
        // The fast state switches at once, but the bar still reads .15 and glides: between .2 and
        // .64 after .1 seconds, exactly .65 after .3. The fall to 0 further down takes no time, so
        // a spent jump never looks loaded.
        GameEventsManager.JumpProgressUpdate(.65f, true);
        Assert.Equal((.15f, true), (charge.Value, fast.ActiveSelf));
        Seconds(.1f);
        Assert.InRange(charge.Value, .2f, .64f);
        Seconds(.2f);
        Assert.Equal(.65f, charge.Value);
        GameEventsManager.JumpProgressUpdate(0, false);
        Assert.Equal(0, charge.Value);
        GameEventsManager.JumpReady();
        Assert.True(ready.ActiveSelf);
    }

    [Fact]
    public void The_words_of_a_level_are_written_during_its_intro()
    {
        var (text, plate) = (new Label { ReadsTags = true }, new SceneObject());
        Live(new IntroTutorialView { _introTutorialCanvas = plate, _textTutorial = text, _introTextAppearanceDuration = 1, _introHideDelay = 2 });
        Live(new LevelsHandler());
        var level = LevelsHandler.Instance!.AllLevelsInfo[0];
        string whole = level.IntroTutorial;
        var run = new LevelGameData();
        // The run must know its level before it is announced, because the view takes the words
        // from there.
        run.SetLevelInformation(level);
        GameEventsManager.LevelDataInitialize(run);
        // The whole text is in the label from the start, with a tag placed after the letters
        // already written. The position of the first "<" is therefore the number of visible
        // letters, about half of them after .5 of the 1 second. This needs an intro text without a
        // "<" of its own.
        Assert.StartsWith(whole[..1] + "<", text.Text);
        Seconds(.5f);
        Assert.InRange(text.Text.IndexOf('<'), whole.Length * .45f, whole.Length * .55f);
        Seconds(.6f);
        Assert.StartsWith(whole, text.Text);
        Assert.True(plate.ActiveSelf);
        // 3.1 seconds have now passed, just beyond 1 for writing and 2 for the delay before
        // hiding.
        Seconds(2);
        Assert.False(plate.ActiveSelf);
        GameEventsManager.LevelDataInitialize(run);
        Assert.True(plate.ActiveSelf);
        GameEventsManager.SkipIntro();
        Assert.False(plate.ActiveSelf);
        run.SetCompletedStagesCount(1); // who goes on with a run has read them
        GameEventsManager.LevelDataInitialize(run);
        Assert.False(plate.ActiveSelf);
    }
}
