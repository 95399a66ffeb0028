/*
 * Lays out the pause window's first page in three columns: the ways on with the stages, a tabbed
 * middle panel, and either the goals or, in a race, the racers. Which sections and columns exist
 * is settled once in the constructor, by whether a race is on at that moment. After that GamePause
 * calls UpdateState at each opening, and sets the counts of skips and lives through properties.
 * The buttons lead back into GamePause, which does the actual work. Tab numbers follow the order
 * of the sections, and several methods count on that order.
 */
using Brelvo.Game.Hub.Quests;
using Brelvo.Game.Hub.Windows;
using Brelvo.Game.Hud.Results;
using Brelvo.Game.Hud.Tutorials;
using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Multiplayer.Windows;

namespace Brelvo.Game.Hud.Pause;

/// <summary>What the player sees while the run stands still: what he can do, the settings that help now, and the level's goals.</summary>
sealed class PausePage : Page, IPointerClick, IPointerDrag, IShortcuts
{
    const float ContentTop = 112, HeadBottom = 84, ChatHeight = 492;
    const string Chat = "Chat";

    readonly Label _textCurrentTimePassing = new() { Style = Theme.Type.NumeralLarge, Margin = new(0, 0, 0, 2) };
    readonly Label _where = new("pause.where", "", 0, 0) { Style = Theme.Type.Lead, Tone = Theme.Text.Secondary, Margin = new(0, 0, 0, 2) };
    readonly Label _skips = new() { Style = Theme.Type.Caption };
    /// <summary>
    /// The advert icon and the count of skips left. It shares the skip button with
    /// _skipStagesCompletedState, and the SkipsLeft setter decides which of the two is seen.
    /// </summary>
    readonly Row _price;
    readonly ListRow _skipStagesButton, _addLivesButton, _tour, _raceAgain;
    readonly Label _lives = new() { Style = Theme.Type.Caption };
    readonly Label _skipStagesCompletedState = new("pause.no_skips") { Style = Theme.Type.Caption, ActiveSelf = false };
    readonly LevelProgressAdvancedModule _advancedModule = new();
    readonly StagesPanel _stages = new();
    readonly GamePause _pause;
    readonly TabStrip _tabs;
    readonly SwipeMenu _menu;
    /// <summary>
    /// Null unless a race was on when the page was built. It stays set after the race is lost, so
    /// the field alone doesn't tell whether one is still running.
    /// </summary>
    readonly ChatBox? _chat;
    readonly RacersPanel _racers = new() { Components = { new PlayerPauseInformationUI() } };
    readonly TutorialHint[] _hints;

    public PausePage(GamePause pause) : base(ContentTop)
    {
        _pause = pause;
        Scrim = Theme.Scrim.Pause;
        var resume = Action("pause.resume", "play", pause.ResumeGame);
        resume.Content.Add(new KeyCaps(Key.Escape, Key.PadEast));
        _price = new Row { Gap = Theme.Space.X1, Children = { new Icon("advert") { IsSmall = true }, _skips } };
        _skipStagesButton = Action("pause.skip", "skip", pause.SkipStageForAds);
        _skipStagesButton.Content.Add([_price, _skipStagesCompletedState]);
        _addLivesButton = Action("endless.add_life", "life", () => pause.OnAddLife?.Invoke());
        _addLivesButton.Content.Add(new Row { Gap = Theme.Space.X1, Children = { new Icon("advert") { IsSmall = true }, _lives } });
        // Hidden until LivesLeft is set to more than 0, so runs that never set it don't show the
        // button.
        _addLivesButton.ActiveSelf = false;
        FirstFocus = resume;

        // The window is looked up at each click and not kept; where the scene has none, the click
        // does nothing.
        _tour = Action("hub.tour", "eye", () => Scenes.Find<WindowViewLevel>()?.PlayView());
        _raceAgain = Action("race.again", "users", LobbyController.RaceAgain);

        // Read once, here. The hints, the chat tab and the third column all depend on this field,
        // so a race that begins later would not change the page.
        if (MultiplayerController.Race != null) _chat = new ChatBox { Height = ChatHeight, ActiveSelf = false, OnLeave = pause.ResumeGame };

        // The parts of the middle panel, each behind its tab.
        _hints = _chat == null ? [.. TutorialHint.All.Where(h => h.InPause)] : []; // nobody studies while others race on

        (string Name, string Tab, Widget Panel)[] sections =
        [
            ("Settings pause", "pause.settings", new QuickSettings { Margin = Theme.Space.X2 }),
            .. _chat != null ? [(Chat, ChatBox.Title, _chat)] : Array.Empty<(string, string, Widget)>(),
            .. _hints.Select(h => (h.Id, h.Title, (Widget)new TutorialHintGuide(h) { Margin = Theme.Space.X6, ActiveSelf = false, OnReward = MarkHints })),
            .. HasQuests ? [("Quests pause", "progress.quests", Quests())] : Array.Empty<(string, string, Widget)>(),
        ];
        // Tabs and panels are made from the same array, so a number means the same section in
        // both. Settings is 0; from 1 on comes either the chat or the hints, never both, because
        // the hints are empty when there is a chat; quests come last. LeaveRace and MarkHints rely
        // on this, so a new section before the chat or the hints would shift their numbers.
        _tabs = new TabStrip([.. sections.Select(s => s.Tab)]);
        var panels = new Layer();
        var head = new Row { Padding = new(Theme.Space.X6 - 2, Theme.Space.X1, Theme.Space.X4, 0), Children = { _tabs } };
        if (_chat != null) head.Children.Add([new Spacer(), _chat.Corner]);
        panels.Children.Add(sections.Select(s => s.Panel));
        Add(Head());
        Content.Add(new Row
        {
            Gap = Theme.Page.Gutter, Across = Align.Start, Place = Anchor.TopLeft,
            Children =
            {
                new Column { Width = Theme.Page.Columns(3), Gap = Theme.Page.Gutter, Children = { Ways(resume), _stages } },
                new Section
                {
                    Width = Theme.Page.Columns(6), Padding = Theme.Stroke.Hair, Gap = 0,
                    Content = { head, new Divider(), panels },
                },
                _chat == null ? _advancedModule : _racers,
            },
        });
        KeyHint
            select = new("pause.hint_select", Key.Enter, Key.PadSouth),
            section = new("settings.hint_section", Key.Q, Key.E, Key.PadLeftShoulder, Key.PadRightShoulder),
            send = new("chat.send", Key.Enter) { ActiveSelf = false };
        Hints.Add([select, send, new KeyHint("pause.resume", Key.Escape, Key.PadEast), section]);
        // Tied to the time the chat is active: Enter then sends a line and the section keys write
        // letters, so the other hints make way. The end handler puts them back, however the chat
        // was left.
        _chat?.Add(new WhileActive(life =>
        {
            HintAtWriting(true);
            life.Listen(SwipeMenu.OnSwipe, _ => _chat.BeginToWrite());
            life.Life.OnEnd(() => HintAtWriting(false));
        }));
        Add(new NextRace(_raceAgain));
        // Needs the finished sections and tabs, so it is made last. OpenChat and LeaveRace switch
        // sections through it: the first by the section's name, the second by its number.
        Add(_menu = new SwipeMenu { _sections = [.. sections.Select(s => new SwipeMenuSection(s.Name, s.Panel))], Tabs = _tabs });

        void HintAtWriting(bool writes)
        {
            send.SetActive(writes);
            select.SetActive(!writes);
            section.SetActive(!writes);
        }
    }

    /// <summary>
    /// Hidden at first, like all sections after the settings.
    /// </summary>
    static QuestList Quests() => new() { Margin = Theme.Space.X4, ActiveSelf = false, Components = { new QuestsInfoUI() } };

    Layer Head() => new()
    {
        Place = Anchor.Top, Width = Theme.Page.Columns(12), Height = HeadBottom,
        Children =
        {
            new Row
            {
                Place = Anchor.BottomLeft, Gap = Theme.Space.X6, Across = Align.End,
                Children = { new Label("pause.title") { Style = Theme.Type.Display }, _textCurrentTimePassing, _where },
            },
        },
    };

    /// <summary>Where the player can go from here.</summary>
    Panel Ways(Button resume) => new()
    {
        Padding = Edge,
        Children =
        {
            new Column
            {
                Gap = Theme.Space.X1,
                Children =
                {
                    resume, Action(IsHarbour ? "pause.to_start" : "pause.restart", "restart", _pause.RestartGame),
                    _skipStagesButton, _addLivesButton, _tour, _raceAgain,
                    Action("pause.all_settings", "settings", _pause.OpenSettings), Action("pause.leave", "exit", _pause.OnBackToMenu),
                },
            },
        },
    };

    /// <summary>
    /// False as well when the page was built without a chat.
    /// </summary>
    public bool IsChatOpen => _chat is { IsActive: true };

    /// <summary>Ready to write in.</summary>
    public void OpenChat()
    {
        // The section is switched before the focus is set, so that the field is already on show
        // when it gets it.
        _menu.SwipeSection(Chat);
        Focus.Set(_chat?.Field, false);
    }

    // The connection was lost, and he goes on alone.
    void LeaveRace()
    {
        // Tab 1 is the chat whenever there is one. UpdateState comes here at every call once the
        // race is gone, so each step must bear being repeated.
        _tabs.Hide(1, true);
        _racers.SetActive(false);
        // Leads back to the settings, as the open section has just lost its tab.
        if (IsChatOpen) _menu.SwipeSection(0);
    }

    /// <summary>Who has begun none yet needs no list of them.</summary>
    static bool HasQuests => SaveQuestValues.QUEST_STATUS.Count > 0 || IsHarbour;
    /// <summary>
    /// Goes by the saved name of the level, not by the running level, so it can be asked while the
    /// page is still being built.
    /// </summary>
    static bool IsHarbour => SaveManager.PLAY_LEVEL_NAME == LevelInformation.Hub;

    static float Edge => Theme.Space.X2 + Theme.Stroke.Hair;

    static ListRow Action(string text, string icon, Action act) =>
        new(text) { Format = ButtonFormat.Large, Icon = icon, IconTone = Theme.Text.Primary, OnClick = act };

    /// <summary>Whether this run offers it at all.</summary>
    public bool CanSkip { set => _skipStagesButton.SetActive(value); }

    public int? LivesLeft
    {
        set
        {
            // Null compared with 0 is false, so both null and 0 hide the button; 2 shows it with a
            // 2.
            _addLivesButton.SetActive(value > 0);
            _lives.Write($"{value ?? 0}");
        }
    }

    public int SkipsLeft
    {
        set
        {
            // With two skips allowed, the first advert leaves 1 and the button stays usable. The
            // second leaves 0: the button is locked, the price goes and the note that none are
            // left takes its place. GamePause also reports 0 as long as it has no run.
            _skips.Write($"{value}");
            _skipStagesButton.Interactable = value > 0;
            _price.SetActive(value > 0);
            _skipStagesCompletedState.SetActive(value == 0);
        }
    }

    /// <summary>A dot at each tab whose reward still waits.</summary>
    void MarkHints()
    {
        // Hint i sits behind tab 1 + i, after the settings. Zero sets a dot without a number, -1
        // takes it away. In a race there are no hints, so the chat's tab isn't touched.
        for (int i = 0; i < _hints.Length; i++) _tabs.Mark(1 + i, _hints[i].Reward.IsRewardCompleted() ? -1 : 0);
    }

    /// <summary>The run doesn't change while it stands still, except by a skipped stage or one more life.</summary>
    public void UpdateState()
    {
        // Needs a running level: without a LevelController this would throw. GamePause only opens
        // the window once the level is ready.
        var run = LevelController.Instance!.GetGameData();
        AbbrevationUtility.WriteTime(_textCurrentTimePassing, run.GetLevelTimePassed());
        var level = run.GetLevelInformation();
        _textCurrentTimePassing.SetActive(!level.IsHub);
        // The hub shows just its name. An endless run has no last stage, so it changes the key and
        // gives the lives instead of a total. Otherwise the key from the field's initializer
        // holds, and only the values are set. Completed stages count from 0, so the current one is
        // one more: 2 completed of 8 gives 3 and 8.
        if (level.IsHub) _where.Text = level.TranslatedName;
        else if (level.Mode == LevelMode.Endless)
            (_where.Key, _where.Values) =
                ("pause.where_endless", [level.TranslatedName, run.GetCompletedStages() + 1, EndlessLevelController.Instance!.CurrentLivesCount]);
        else _where.Values = [level.TranslatedName, run.GetCompletedStages() + 1, run.GetAllStagesCount()];
        _tour.SetActive(Scenes.Find<WindowViewLevel>() is { CanPlay: true });
        // A chat without a race means that the race ended after the page was built.
        if (_chat != null && MultiplayerController.Race == null) LeaveRace();
        _advancedModule.UpdateState();
        _stages.UpdateState();
        MarkHints();
    }

    /// <summary>
    /// The pattern covers both shortcuts before &amp;&amp; is reached, so any other shortcut gives
    /// false and moves no tab. For these two the answer is whatever Step returns.
    /// </summary>
    public bool Hear(Shortcut shortcut) => shortcut is Shortcut.NextTab or Shortcut.PreviousTab && _tabs.Step(new(shortcut == Shortcut.NextTab ? 1 : -1, 0));

    /// <summary>A click beside the panels goes on with the game; a drag there, as from turning the view, does not.</summary>
    public void OnPointerClick(PointerEvent pointer) { if (pointer.Over == this) _pause.ResumeGame(); }
    public void OnBeginDrag(PointerEvent pointer) { }
    public void OnDrag(PointerEvent pointer) { }
    public void OnEndDrag(PointerEvent pointer) { }
}
