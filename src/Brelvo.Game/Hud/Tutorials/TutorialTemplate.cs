/*
 * Builds the widgets and components of the tutorials as one layer. Build makes a canvas of stage
 * hints for surf and one for bhop, hands each to its tutorial component, then adds the lessons of
 * the surf tutorial, the long jump and the bench challenge. Those tutorials get their step arrays
 * before they are filled, because a lesson's button calls a method of its own tutorial. Afterwards
 * the tutorials and the components hung on the widgets decide what is seen.
 */
using Brelvo.Game.Level;

namespace Brelvo.Game.Hud.Tutorials;

/// <summary>What the first two levels show: a hint for each stage, and the lessons for which the game is held.</summary>
static class TutorialTemplate
{
    /// <summary>
    /// The text keys run from 1 up to this number, so raising it needs a new text for both surf and
    /// bhop.
    /// </summary>
    const int Stages = 4;
    /// <summary>Hints that ask for a jump show its key. The one for the third stage comes before the key does anything.</summary>
    static readonly string[] AboutJumping = ["tutorial.surf_4", "tutorial.bhop_4"];

    public static Layer Build(PlayerActions actions)
    {
        var hints = new Column
        {
            Place = new(Anchor.Top, 0, Theme.Space.X12), Gap = Theme.Space.X2, Across = Align.Center,
            Components = { new HudElement { _disableIfTutorialCompleted = true } },
        };
        var root = new Layer { Place = Anchor.Fill, Children = { hints, KeysToKnow(actions) } };

        // The canvas goes into the column at the top, while the array lets the tutorial reach the
        // single hints by index.
        var (surf, surfHints) = Hints("surf", actions);
        var (bhop, bhopHints) = Hints("bhop", actions);
        hints.Children.Add([surf, bhop]);
        root.Add(new BhopTutorial { _tutorialCanvas = bhop, _gameTutorialStepObjects = bhopHints });

        // Handed over empty and filled below through the same array. It must be full before
        // SurfTutorial's OnAwake, which hides the object of each step and would fail on a missing
        // one.
        var steps = new PausedTutorialStep[3];
        var tutorial = root.Add(new SurfTutorial { _tutorialCanvas = surf, _gameTutorialStepObjects = surfHints, _allTutorialSteps = steps });
        // The two big keys look alike but are separate widgets, as each hangs in its own lesson
        // and only the second one is animated.
        Widget steering = new SteeringIcon { Width = 56, Height = 56 }, jump = BigKey(actions), jumpNow = BigKey(actions);
        // The places 0, 1 and 2 are SurfTutorial's Steering, JumpHint and UseJump. The name
        // "start" must equal its Start constant: the jump is taught only while that is the current
        // step's name.
        steps[0] = new("start", Hang(new(steering, "tutorial.steer", SteeringText(), Understood(tutorial.DisableControlTutorial, actions))),
            Tweens.Value(-18, 18, 1.1f, x => steering.LocalPosition = new(x, 0, 0), Ease.InOutSine).Repeat(returns: true));
        steps[1] = new("jump", Hang(new(jump, "tutorial.jump", Text("tutorial.jump_text"), Understood(tutorial.DisableJumpButtonTutorial, actions))));
        // No button here: the lesson ends when the player jumps, which SurfTutorial hears through
        // HudController.OnJump.
        steps[2] = new("use jump", Hang(new(jumpNow, "tutorial.jump_now", Text("tutorial.jump_now_text"))),
            Tweens.Value(0, 6, .45f, y => jumpNow.LocalPosition = new(0, y, 0), Ease.InOutSine).Repeat(returns: true));
        AddLongJump(root, actions);
        AddBench(root, actions);
        return root;

        // Puts the lesson on the layer and gives it back, so that one expression can both hang it
        // and make it the step's object.
        Lesson Hang(Lesson lesson) { root.Add(lesson); return lesson; }
    }

    /// <summary>The nine steps of the first challenge.</summary>
    static void AddBench(Layer root, PlayerActions actions)
    {
        // Step 0 has a button, then come three pairs of explaining and doing (1-2, 3-4, 5-6), and
        // 7-8 are the same for the bonus. All nine places must be filled below.
        var steps = new PausedTutorialStep[9];
        var canvas = new Layer { Place = Anchor.Fill };
        var tutorial = root.Add(new ChallengeTutorialPause { _tutorialCanvas = canvas, _allTutorialSteps = steps });
        root.Add(canvas);
        Explain(0, new SteeringIcon { Width = 56, Height = 56 }, "tutorial.steer", SteeringText(), tutorial.DisableControlTutorial);
        foreach (int step in (int[])[1, 3, 5])
        {
            // For step 3 the keys are tutorial.bench_3 and tutorial.bench_3_text; its partner,
            // step 4, has a title of its own but shares the text about jumping now.
            Explain(step, BigKey(actions), $"tutorial.bench_{step}", Text($"tutorial.bench_{step}_text"), tutorial.DisableJumpHint);
            Do(step + 1, BigKey(actions), $"tutorial.bench_{step + 1}", "tutorial.jump_now_text");
        }
        Explain(7, new Icon("trick") { Width = 56, Height = 56 }, "tutorial.bench_7", Text("tutorial.bench_7_text"), tutorial.DisableCollectWeaponBonusStep);
        Do(8, new KeyCaps(actions.UseBonus.Keys) { Zoom = 2 }, "tutorial.bench_8", "tutorial.bench_8_text");

        void Explain(int step, Widget picture, string title, Widget text, Action understood) =>
            Hang(step, new(picture, title, text, Understood(understood, actions)));
        // Has no button, since the player must do the thing itself to go on.
        void Do(int step, Widget picture, string title, string text) => Hang(step, new(picture, title, Text(text)));
        void Hang(int step, Lesson lesson)
        {
            // Lessons hang in the tutorial's own canvas and not directly in the root.
            canvas.Add(lesson);
            steps[step] = new($"bench {step}", lesson);
        }
    }

    /// <summary>For who only taps the jump.</summary>
    static void AddLongJump(Layer root, PlayerActions actions)
    {
        var steps = new PausedTutorialStep[2];
        var tutorial = root.Add(new LoseAndShortJumpTutorial { _allTutorialSteps = steps });
        var enough = new Button("tutorial.never") { Kind = ButtonKind.Ghost, OnClick = tutorial.NeverShow };
        // The one lesson with two ways out: understood, or never to be shown again.
        Lesson hint = new(
            BigKey(actions), "tutorial.long_jump", Text("tutorial.long_jump_text"),
            Understood(tutorial.DisableLongJumpButtonTutorial, actions), enough);
        Lesson now = new(BigKey(actions), "tutorial.long_jump_now", Text("tutorial.jump_now_text"));
        root.Children.Add([hint, now]);
        (steps[0], steps[1]) = (new("long jump", hint), new("use long jump", now));
    }

    /// <summary>One hint for each stage, and a clue for who needs more help.</summary>
    static (Widget Canvas, Widget[] Hints) Hints(string level, PlayerActions actions)
    {
        // Stage 1 lies at index 0. ToArray matters: without it each pass over the query would
        // build new widgets, and the components added below would hang on ones that nobody shows.
        var hints = Enumerable.Range(1, Stages).Select(stage => Hint($"tutorial.{level}_{stage}", actions)).ToArray();
        foreach (var hint in hints) hint.Add(new FadesWhenRead());
        // These two stay out of the returned array, because components of their own switch them
        // and not the tutorial.
        Widget clue = Hint($"tutorial.{level}_clue", actions), run = Hint("tutorial.run", actions);
        var canvas = new Column
        {
            Gap = Theme.Space.X2, Across = Align.Center,
            Components = { new ShowObjectIfNotUnderstand { _gameObjectToShow = clue } },
            Children =
            {
                new Widget
                {
                    // The components sit on the holder and not on the clue itself, which
                    // MoveTutorialInWorld switches off and must be able to switch on again.
                    Children = { run },
                    Components =
                    {
                        new HudElement { _controlType = [ControlType.WASD] },
                        new MoveTutorialInWorld { _clueGameObject = run },
                    },
                },
            },
        };
        canvas.Children.Add([.. hints, clue]);
        return (canvas, hints);
    }

    static Panel Hint(string key, PlayerActions actions)
    {
        var row = new Row { Gap = Theme.Space.X3, Padding = new(Theme.Space.X4, 6), Children = { new Label(key) { Style = Theme.Type.LeadStrong } } };
        // The whole key must match: tutorial.surf_4 gets the key picture in front of its text,
        // tutorial.surf_3 doesn't.
        if (AboutJumping.Contains(key)) row.Add(new KeyCaps(actions.Jump.Keys)).SetFirst();
        // Starts hidden and lets the pointer through, so a hint can't take a click meant for
        // something else.
        return new() { Surface = Theme.Surface.HudPlate, CatchesPointer = false, ActiveSelf = false, Children = { row } };
    }

    /// <summary>On a desktop, as long as the player learns. Borrowed knives take their place, and while a lesson waits they do nothing.</summary>
    static Panel KeysToKnow(PlayerActions actions)
    {
        var jump = new KeyHint("hud.key_jump", actions.Jump.Keys);
        // Hides this row alone while the jump is disabled, as SurfTutorial has it in the first
        // stage; the other keys stay.
        jump.Add(new HudElement { _disableIfDisabledJumpButton = true });
        var panel = new Panel
        {
            Surface = Theme.Surface.HudPlate, CatchesPointer = false, Padding = Theme.Space.X3, Place = new(Anchor.BottomLeft, Theme.Space.X8, -Theme.Space.X8),
            Components = { new HudElement { _disableIfTutorialCompleted = true, _platformTypes = [BuildPlatformType.Desktop] } },
            Children =
            {
                new Column
                {
                    Gap = Theme.Space.X2,
                    Children =
                    {
                        jump,
                        new KeyHint("hud.key_hit", actions.Hit.Keys),
                        new KeyHint("hud.key_pause", Key.Escape, Key.PadEast),
                    },
                },
            },
        };
        // Kept from one event to the next, because the pause events say nothing about knives and
        // Show needs both facts.
        bool hasKnives = false;
        panel.Add(new WholeLife(life =>
        {
            life.Listen(GameEventsManager.OnUpdateWeaponBonusInventory, (knives, _, _) => { hasKnives = knives.Count > 0; Show(); });
            life.Listen(GameEventsManager.OnPermanentPause, _ => Show());
            life.Listen(GameEventsManager.OnDisablePermanentPause, Show);
        }));
        return panel;

        // Either reason alone hides the panel, so the end of a pause doesn't bring it back while
        // knives are held. Without a running GameProcess nothing counts as paused. Only the
        // transparency changes; the panel stays active.
        void Show() => panel.Fade.Alpha = hasKnives || GameProcess.InstanceOrNone is { IsPermanentPause: true } ? 0 : 1;
    }

    static Label Text(string key) => new(key) { Style = Theme.Type.Lead, Tone = Theme.Text.Secondary };

    static Column SteeringText()
    {
        // Both texts are built, and the control type picks between them, so a change of controls
        // needs no new lesson.
        return new() { Children = { For("tutorial.steer_look", ControlType.Default, ControlType.Joystick), For("tutorial.steer_keys", ControlType.WASD) } };

        static Label For(string key, params ControlType[] types)
        {
            var text = Text(key);
            // Lessons are read while the game is held, so pause and a hidden HUD must not take the
            // text away.
            text.Add(new HudElement { _controlType = types, _disableIfPause = false, _disableIfHideHud = false });
            return text;
        }
    }

    /// <summary>
    /// Shows the jump key on the button and lets JumpKeyClicks tie that key to it.
    /// </summary>
    static Button Understood(Action done, PlayerActions actions) => new("tutorial.understood")
    {
        Kind = ButtonKind.Primary, OnClick = done, Components = { new JumpKeyClicks() }, Content = { new KeyCaps(actions.Jump.Keys) },
    };

    static KeyCaps BigKey(PlayerActions actions) => new(actions.Jump.Keys) { Zoom = 2 };

    /// <summary>What turns the view.</summary>
    sealed class SteeringIcon() : Icon("mouse")
    {
        protected override void Paint(Painter painter)
        {
            // Chosen at each painting, so the picture follows the device used last. Whatever isn't
            // a gamepad gets the mouse.
            Show(Devices.Last == Device.Gamepad ? "gamepad" : "mouse");
            base.Paint(painter);
        }
    }
}
