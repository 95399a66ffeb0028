/*
 * Builds the tree of the display and wires its views to the widgets they write to. Build makes the
 * parts that several places share, puts the play layer, the watching view, the tutorial and the
 * intro side by side, then gathers every HudElement in the tree and hands the list to
 * HudController. The other methods each build one part, and the HudElement on a part holds the
 * conditions under which it is seen. Where parts are nested, each HudElement judges only its own
 * object, so a condition has to be set on every level that needs it.
 */
using Brelvo.Engine.UI.Fonts;
using Brelvo.Game.Hub.Quests;
using Brelvo.Game.Hub.Windows;
using Brelvo.Game.Hud.Indicators;
using Brelvo.Game.Hud.Tutorials;
using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer.Watching;
using Brelvo.Game.Multiplayer.Windows;
using Brelvo.Game.World;

namespace Brelvo.Game.Hud;

/// <summary>The whole display during play. The places of its movable parts stand in data/ui/hud.jsonc.</summary>
static class HudTemplate
{
    /// <summary>Where a level's words leave room for the time and the cases.</summary>
    const float BesideWords = 260;

    /// <summary>
    /// Shared by the tutorial, the jump gauge and the skip button, which take the keys they show
    /// from it.
    /// </summary>
    static readonly PlayerActions Actions = new();

    public static SceneObject Build()
    {
        // Made here and not in Time because HudController writes to them as well.
        Label level = Text(Theme.Type.Label), stage = Text(Theme.Type.Caption);
        // The level's name has no such element of its own, so in the hub the name stays and only
        // the stage disappears.
        stage.Add(new HudElement { _inHub = false });
        // A HudElement with nothing set passes in every level, yet its defaults still hide it
        // during a pause and while the HUD is hidden.
        var crosshair = new Crosshair { Place = Anchor.Center, Components = { new HudElement() } };
        var touch = new TouchControls();
        // The shade sits on a layer of its own, so that its HudElement can switch it without
        // touching the rest; with _enableIfLose the edges stay dark beside the window after a
        // loss.
        var main = new Layer
        {
            Place = Anchor.Fill,
            Children =
            {
                new Layer { Components = { new HudShade(), new HudElement { _enableIfLose = true } } },
                crosshair, Time(level, stage), Stages(), RaceTime(), StageTime(), StageReward(), Lives(),
                Cases(), Tricks(), Speed(), Weapons(), Buffs(), Balance(), CourseTime(), Chat(), touch,
            },
        };
        var watching = ObservePlayerView.Build();
        // Tutorial and intro are siblings of the play layer and no sections of the swipe menu, so
        // swiping to the watching view doesn't swap them out with it.
        var display = new Layer
        {
            Place = Anchor.Fill,
            Components = { new HUDEffectsController() },
            Children = { main, watching, TutorialTemplate.Build(Actions), Intro() },
        };
        // Must follow the building of the whole tree: the list is a snapshot, and a HudElement
        // added later would never be initialized or updated by HudController. Those with an id
        // also go to CustomizedHUDController, so giving a part an id opens it to the player's
        // layout.
        var elements = display.All<HudElement>().ToList();
        return new("HUD")
        {
            Components =
            {
                new HudController
                {
                    // The section names are the constants that HudController swipes to, so both
                    // sides have to use the same ones.
                    _hudElements = elements, _textLevelName = level, _textStage = stage, _joystick = touch.Joystick,
                    _mainSwipeMenu = display.Add(new SwipeMenu { _sections = [new(HudController.MainScreen, main), new(ObservePlayerView.Section, watching)] }),
                },
                new CustomizedHUDController { _customizeHudElements = [.. elements.Where(e => e.ID != "")], _canHitImg = crosshair.Target },
            },
            Children = { new Canvas { Order = -1, FollowsInterfaceSize = true, Children = { display } } },
        };
    }

    /// <summary>A text that lies on the bare world.</summary>
    public static Label Text(TextStyle style, string? key = null) => new() { Key = key, Style = style, HasShadow = true };

    /// <summary>
    /// The speedrun splits and the list of players exclude each other by _enabledIfMultiplayer: the
    /// first is seen only outside a race, the second only in one. Parts that lack _enableIfLose go
    /// away when a loss pauses the game, though the column around them stays.
    /// </summary>
    static Column Time(Label level, Label stage) => new()
    {
        Gap = Theme.Space.X1,
        Across = Align.Start,
        Components = { new HudElement { _id = "time", _enableIfLose = true } },
        Children =
        {
            new Row
            {
                // The column stays in the hub for the level's name and the quests, so the clock
                // needs its own _inHub. It repeats _enableIfLose because the column's setting
                // doesn't reach it.
                Gap = Theme.Space.X3,
                Components = { new HudElement { _inHub = false, _enableIfLose = true } },
                Children =
                {
                    new Label { Style = Theme.Type.NumeralLarge, HasShadow = true, Components = { new TimeLeftText() } },
                    new Label("hud.charged") { Style = Theme.Type.Label, Tone = Theme.Status.Warning, HasShadow = true, Components = { new ChargedTimeView() } },
                },
            },
            new Row { Gap = Theme.Space.X2, Children = { level, stage } },
            new SplitList
            {
                Margin = new(0, Theme.Space.X2, 0, 0),
                Components =
                {
                    new SpeedrunView(),
                    new HudElement
                    {
                        _inHub = false, _elementLevelMode = [LevelMode.Simple, LevelMode.Hard], _showFullInformationOnHud = true,
                        _disableIfTutorialNotCompleted = true, _enabledIfMultiplayer = false,
                    },
                },
            },
            new Column
            {
                Gap = Theme.Space.X2, Across = Align.Start, Margin = new(0, Theme.Space.X2, 0, 0),
                Components = { new PlayersListUI(), new HudElement { _enabledIfMultiplayer = true, _enableIfLose = true } },
            },
            new QuestList { Width = 300, Components = { new QuestsInfoUI { OnlyHere = true }, new HudElement() } },
            new EndlessToday { Width = 210, Components = { new HudElement { _elementLevelMode = [LevelMode.Endless], _showFullInformationOnHud = true } } },
            new EndlessModePlayerStateView
            {
                Width = 300,
                Components = { new HudElement { _elementLevelMode = [LevelMode.Endless], _showFullInformationOnHud = true } },
            },
            new Row
            {
                Gap = Theme.Space.X2,
                Components = { new HudElement { _levelPassWay = [LevelInformation.PassWay.KillEnemies] } },
                Children = { new Icon("ghost"), new Label { Style = Theme.Type.Label, HasShadow = true, Components = { new EnemiesKilledCounterView() } } },
            },
        },
    };

    /// <summary>
    /// The id "stages" is borne by this rail, by the race clock and by the lives, so the player's
    /// layout knows all three under one name. Rail and lives can't meet, as their level modes don't
    /// overlap; the race clock may stand beside either.
    /// </summary>
    static StageRail Stages() => new()
    {
        Width = 300,
        Components =
        {
            new LevelProgressBar(),
            new HudElement { _inHub = false, _id = "stages", _elementLevelMode = [LevelMode.Simple, LevelMode.Hard], _enableIfLose = true },
        },
    };

    /// <summary>At the end of the stages, wherever the player has put them.</summary>
    static Layer RaceTime() => new()
    {
        Width = 300, Components = { new HudElement { _id = "stages", _enabledIfMultiplayer = true, _enableIfLose = true } },
        Children = { new RaceClock { Place = new(Anchor.TopRight, 176, -4) } },
    };

    /// <summary>Below the hints.</summary>
    static Column StageTime()
    {
        // Both labels are given to the view that fills them and to the column that shows them;
        // leaving out either would give an empty or an unseen text.
        Label time = Text(Theme.Type.Title), difference = Text(Theme.Type.NumeralLarge);
        return new()
        {
            Across = Align.Center, Place = new(Anchor.Top, 0, Theme.Space.X12 * 2),
            Components = { new StageTimeView { _textTime = time, _textDifference = difference }, new HudElement() }, Children = { time, difference },
        };
    }

    /// <summary>
    /// Lies one X8 below the place of StageTime, since in an endless level both may be seen.
    /// </summary>
    static EndlessRewardView StageReward() => new()
    {
        Place = new(Anchor.Top, 0, Theme.Space.X12 * 2 + Theme.Space.X8),
        Components = { new HudElement { _elementLevelMode = [LevelMode.Endless] } },
    };

    /// <summary>In the hub there is something to buy, and courses to be run against the clock.</summary>
    static Row Balance() => new()
    {
        Gap = Theme.Space.X4, Place = new(Anchor.TopRight, -Theme.Space.X8, Theme.Space.X6), Components = { new HudElement { _inHub = true } },
        Children =
        {
            BalanceUI.Show(CurrencyType.SurfCoin, label => new CurrencyUI { _textCurrencyCount = label }),
            BalanceUI.Show(CurrencyType.Likes, label => new LikesWalletUI { _textCurrencyCount = label }),
        },
    };

    /// <summary>
    /// Shown only in the hub; in the other levels the clock is the one in Time.
    /// </summary>
    static Label CourseTime() => new()
    {
        Style = Theme.Type.NumeralLarge, HasShadow = true, Place = new(Anchor.Top, 0, Theme.Space.X12 * 2),
        Components = { new ParkourTimeView(), new HudElement { _inHub = true } },
    };

    static Widget Lives()
    {
        // Two objects on purpose: the outer widget is switched by its HudElement, the inner row is
        // handed to PlayerLivesView and starts inactive. On a single object the two would
        // overwrite each other's decision.
        var text = Text(Theme.Type.Numeral);
        var lives = new Row
        {
            Gap = Theme.Space.X2, Margin = new(0, -Theme.Space.X2, 0, 0), ActiveSelf = false,
            Children = { new Icon("life") { Tone = Theme.Status.Danger }, text },
        };
        return new()
        {
            Components =
            {
                new HudElement { _id = "stages", _elementLevelMode = [LevelMode.Endless], _enableIfLose = true },
                new PlayerLivesView { _livesObject = lives, _textLivesCount = text },
            },
            Children = { lives },
        };
    }

    static Row Cases()
    {
        // One text for each kind of case, found by the number of the kind. CasesProgressUI writes
        // by the same index, so the kinds from Common to Legendary have to be 0 to 2; a further
        // kind needs a further text.
        var texts = Enumerable.Range(0, 3).Select(_ => Text(Theme.Type.Label)).ToArray();
        // ChangeValuesHUDAnimator fades the object it sits on and casts it to Widget, so it
        // belongs on the row itself. Fading and the HudElement's switching work independently of
        // each other.
        var row = new Row
        {
            Gap = Theme.Space.X4,
            Components =
            {
                new HudElement { _id = "cases", _inHub = false, _showFullInformationOnHud = true },
                new ChangeValuesHUDAnimator(),
                new CasesProgressUI { _textCasesProgress = texts },
            },
        };
        // Added before the loop so that keys and breakables stand ahead of the crates.
        row.Children.Add([FoundView.Keys(), FoundView.Breakables()]);
        for (var type = MoneyCaseType.Common; type <= MoneyCaseType.Legendary; type++)
            row.Add(new Row { Gap = Theme.Space.X2, Children = { texts[(int)type], new Icon("crate") { Tone = GameTheme.Of(type) } } });
        return row;
    }

    /// <summary>
    /// Needs three things at once: not the hub, no tutorial under way, and the setting for full
    /// information switched on.
    /// </summary>
    static TricksPanel Tricks() => new()
    {
        Components =
        {
            new TricksView(),
            new HudElement { _inHub = false, _id = "tricks", _showFullInformationOnHud = true, _disableIfTutorialNotCompleted = true },
        },
    };
    static WeaponBonusesInventoryView Weapons() => new() { Components = { new HudElement { _id = "bonuses" } } };

    static ChatFeed Chat()
    {
        var chat = new ChatFeed { Components = { new HudElement { _id = "chat", _enabledIfMultiplayer = true } } };
        // Only the lines carry this condition, so the setting that hides the chat leaves the rest
        // of the feed in place, while the outer element removes all of it outside a race.
        chat.Lines.Add(new HudElement { _disableIfHideChat = true });
        return chat;
    }

    static Column Buffs() => new()
    {
        Gap = Theme.Space.X4, Across = Align.End,
        Components = { new HudElement { _id = "buffs" } },
        Children = { new GameplayMegaBuffsView(), new MegaBuffButtons() },
    };

    // The number stands in the middle of the screen, whatever stands beside it.
    static Column Speed()
    {
        Label speed = Text(Theme.Type.NumeralHero), most = Text(Theme.Type.Caption);
        return new()
        {
            Width = 440, Gap = 10, Padding = new(0, 0, 0, 6), // the jump's key reaches below its gauge
            Components = { new HudElement { _id = "speed" }, new HudView { _textSpeed = speed, _textMaxSpeed = most } },
            Children =
            {
                new Row
                {
                    // The spacer on the left answers the growing column on the right, which keeps
                    // the number between them in the middle; its unit and the maximum hang on the
                    // right side alone.
                    Children =
                    {
                        new Spacer(), speed,
                        new Column
                        {
                            Grow = 1, Margin = new(Theme.Size.Icon, Theme.Space.X2, 0, 0),
                            Children =
                            {
                                Text(Theme.Type.CaptionStrong, "hud.speed_unit"),
                                new Row { Gap = Theme.Space.X1, Children = { Text(Theme.Type.Caption, "hud.speed_max"), most } },
                            },
                        },
                    },
                },
                Jump(),
            },
        };
    }

    static Layer Jump()
    {
        // All places below are reckoned from these two. Half the width is 100, so the mark stands
        // 100 and X4 left of the centre and the keys 100 and X8 right of it; the force bar lies 8
        // above the gauge.
        const float width = 200, height = 8;
        var charge = new SegmentGauge(4) { Width = width, Height = height, Place = Anchor.Center };
        // Takes exactly the place of the charge and is filled from the start, so JumpButton only
        // needs to switch it and never has to set its value.
        var ready = new SegmentGauge(4) { Width = width, Height = height, Place = Anchor.Center, Value = 1, Tone = Color.White };
        var force = new ProgressBar { IsThin = true, HasTrack = false, Width = width, Place = new(Anchor.Center, 0, -height), Tone = Theme.Accent.Bright };
        // Both marks share one place. Only the fast one is handed to JumpButton; the plain one is
        // left as it is.
        Icon mark = Mark(Theme.Text.Primary), fast = Mark(Theme.Status.Warning);
        return new()
        {
            Height = height,
            Components =
            {
                new HudElement { _disableIfDisabledJumpButton = true },
                new JumpButton { _progressFill = charge, _progressForceFill = force, _activeState = ready, _fastJumpState = fast },
            },
            Children =
            {
                charge, ready, force, mark, fast,
                new KeyCaps(Actions.Jump.Keys)
                {
                    Place = new(Anchor.Center, width / 2 + Theme.Space.X8, 0),
                    Components = { new HudElement { _platformTypes = [BuildPlatformType.Desktop] } },
                },
            },
        };

        // A static local function can't capture variables; it may use width only because that is a
        // constant.
        static Icon Mark(Tone tone) => new("jump") { Tone = tone, Place = new(Anchor.Center, -width / 2 - Theme.Space.X4, 0), IsSmall = true };
    }

    static Layer Intro()
    {
        var text = new Label { Style = Theme.Type.LeadStrong, ReadsTags = true };
        // The plate lets the pointer through, so it doesn't block what lies behind it, and its
        // margin keeps 260 free at either side for the level's words.
        var plate = new Panel
        {
            Surface = Theme.Surface.HudPlate, CatchesPointer = false, Padding = new(Theme.Space.X4, 6), Margin = new(BesideWords, 0),
            Place = new(Anchor.Top, 0, Theme.Space.X12), Children = { text },
        };
        var skip = new Button("hud.skip_intro") { Place = new(Anchor.BottomRight, -Theme.Space.X8, -Theme.Space.X12), Components = { new JumpKeyClicks() } };
        skip.Content.Add(new KeyCaps(Actions.Jump.Keys));
        // The layer around the plate turns off _disableIfHideHud, so the intro's text can be read
        // even while the HUD is hidden, but a pause still hides it. IntroTutorialView gets the
        // plate inside, so the two don't switch the same object. The skip button stands outside
        // that layer and isn't subject to its conditions.
        return new()
        {
            Place = Anchor.Fill,
            Components = { new IntroTutorialView { _introTutorialCanvas = plate, _textTutorial = text }, new SkipIntro { _buttonSkip = skip } },
            Children = { new Layer { Place = Anchor.Fill, Components = { new HudElement { _disableIfHideHud = false } }, Children = { plate } }, skip },
        };
    }
}
