/*
 * Builds the level selection from one table of modes, each of which gets a tab, a button, a
 * progress count and a line of facts. The strip decides which mode is open: a swipe reaches
 * ShowLevels, which finds the mode by its section name and opens the button at the same index.
 * Position in the table therefore ties tabs, buttons and marks together. Show and ShowRewards lead
 * from other pages to the card of one level, and the marks on the tabs are renewed when a mode
 * opens or a reward is taken.
 */
using Brelvo.Game.Level;
using Brelvo.Game.Menu.Selection;
using Brelvo.Game.Menu.Windows;
using Brelvo.Game.Multiplayer.Ways;
using Brelvo.Game.Rewards;
using Brelvo.Game.World;

namespace Brelvo.Game.Menu.Pages;

/// <summary>All levels, tab by tab, and the card of the chosen one.</summary>
public sealed class LevelsPage : MenuPage
{
    const float Top = 124, TabsTop = 68;

    /// <param name="Moves">Nothing for levels of every kind.</param>
    /// <param name="WaitsForTutorial">Not there until the player has completed a tutorial.</param>
    sealed record Mode(string Name, LevelInformation.LevelBaseType? Moves, LevelMode Levels, LevelColors Color, bool WaitsForTutorial = true)
    {
        /// <summary>The name under which it comes: data/ui/menu.jsonc.</summary>
        public string Part => $"levels.{Name}";
        public LevelInformation.LevelGameplay Gameplay => LevelInformation.GameplayOf(Moves);

        /// <summary>Where a player can do nothing yet there is nothing to see.</summary>
        public bool IsThere(IEnumerable<LevelInformation> levels) =>
            MenuGrowth.IsThere(Part) && levels.Any(l => Offers(l) && LevelsHandler.GetLevelState(l) != LevelState.Blocked);

        /// <summary>So many rewards wait there, 0 for a tab that is new, -1 for nothing.</summary>
        public int News(IEnumerable<LevelInformation> levels) => levels.Where(Offers).Sum(l => l.ReadyRewards) is > 0 and var ready ? ready : -1;

        /// <summary>
        /// Without Moves the level is compared with itself, so the endless mode takes endless
        /// levels of every base type. Hubs belong to no mode.
        /// </summary>
        public bool Offers(LevelInformation level) => !level.IsHub && level.Mode == Levels && (Moves ?? level.LevelBase) == level.LevelBase;
    }

    /// <summary>
    /// The index in this table is also the index of the tab and of the button, so an entry added in
    /// the middle shifts all three together. The first entry is the section used for a level that
    /// no mode offers.
    /// </summary>
    static readonly Mode[] Modes =
    [
        new("surf", LevelInformation.LevelBaseType.Surf, LevelMode.Simple, LevelColors.LightBlue, false),
        new("surf_hard", LevelInformation.LevelBaseType.Surf, LevelMode.Hard, LevelColors.Red),
        new("bhop", LevelInformation.LevelBaseType.Bhop, LevelMode.Simple, LevelColors.Green),
        new("bhop_hard", LevelInformation.LevelBaseType.Bhop, LevelMode.Hard, LevelColors.Orange),
        new("challenge", LevelInformation.LevelBaseType.Challenge, LevelMode.Simple, LevelColors.Turquoise),
        new("challenge_hard", LevelInformation.LevelBaseType.Challenge, LevelMode.Hard, LevelColors.Pink),
        new("endless", null, LevelMode.Endless, LevelColors.Violet),
    ];

    /// <summary>However few levels there are, the way to the right leads to the card, and not to the balances above it.</summary>
    const float BesideCard = 464;

    readonly LevelGrid _grid = new();
    /// <summary>
    /// Built from the same table, so each name needs a text under selection.
    /// </summary>
    readonly TabStrip _tabs = new([.. Modes.Select(m => $"selection.{m.Name}")]);
    readonly Layer _counts = new() { Place = Anchor.Right };
    readonly List<ButtonLevelChooseGameMode> _buttons = [];
    readonly IReadOnlyList<LevelInformation> _levels;
    /// <summary>
    /// The index of the mode opened last. It starts at -1, which no mode has, so the first call of
    /// ShowLevels always gets through.
    /// </summary>
    int _shown = -1;

    public LevelsPage(IReadOnlyList<LevelInformation> levels) : base(LevelSelectorController.Panel, HomePage.Panel, Top)
    {
        _levels = levels;
        var card = new LevelInformationController();
        // The selector needs both the tiles of the grid and the card, so it can only be made once
        // the two exist.
        var selector = _grid.Selector = new() { _indicatorsParent = _grid.Tiles, _levelInformationController = card };
        (_grid.Width, _grid.MinHeight, _grid.Place) = (Theme.Page.Columns(7), BesideCard, Anchor.TopLeft);
        FirstFocus = _grid;
        var races = LevelSelectSectionsController.Switch(Name);
        races.Place = Anchor.BottomLeft;
        Content.Add([_grid, races, new Layer { Place = Anchor.TopRight, Clips = true, Children = { card } }]);
        Add(new WhileActive(_ => races.SetActive(MultiplayerStartScreen.IsOffered)));
        Add(new Layer
        {
            Place = new(Anchor.Top, 0, TabsTop), Width = Theme.Page.Columns(12), Height = Theme.Size.Tab,
            Children = { new Layer { Place = Anchor.Left, Children = { _tabs } }, _counts },
        });
        Hints.Add(
        [
            new KeyHint("selection.play", Key.Enter, Key.PadSouth),
            new KeyHint("selection.hint_level", Key.Left, Key.Up, Key.Down, Key.Right, Key.PadLeft, Key.PadUp, Key.PadDown, Key.PadRight),
            new KeyHint("selection.hint_mode", Key.Z, Key.C, Key.PadLeftTrigger, Key.PadRightTrigger),
            new KeyHint("menu.hint_back", Key.Escape, Key.PadEast),
        ]);
        var flag = new Icon("flag") { IsSmall = true };
        var facts = new Layer(); // only one of them is seen
        Notes.Add([flag, facts]);

        // The list of buttons is still empty here and is filled by AddTab further down.
        var view = new LevelChooseView { _levelChooseGameModeButtons = _buttons, _changeColorImages = [flag] };
        // Must be set before AddTab runs, because each button is given this property. Modes
        // without a base type pass the default of the enum, and their levels are still picked by
        // Offers.
        ChooseLevelMode = new()
        {
            _levelSelectorController = selector, _levelChooseView = view,
            _levelsChooseInformations =
                [.. Modes.Select(m => new LevelsChooseInformation(m.Gameplay, m.Moves ?? default, m.Levels, [.. levels.Where(m.Offers)]))],
        };
        var tabs = new List<LevelSelectButtonView>();
        // The collection is built at once, so AddTab runs here for each mode in turn and fills the
        // facts, counts, buttons and tabs.
        Strip = new() { Tabs = _tabs, _sections = [.. Modes.Select(AddTab)] };
        Components.Add([selector, ChooseLevelMode, view, Strip, new LevelSelectButtonsWindow { _levelSelectButtonViews = tabs }]);
        Add(new WhileActive(FollowStrip));

        // Adds the parts of one mode in the order of the table and returns its section. ShowLevels
        // later finds the mode again by the name of that section.
        SwipeMenuSection AddTab(Mode mode, int index)
        {
            var fact = new Label($"selection.{mode.Name}_fact") { IsNote = true, Place = Anchor.Right, ActiveSelf = false };
            var count = new ViewCountLevelsProgress
            {
                _levelGameplay = mode.Gameplay, _levelBaseType = mode.Moves, _levelMode = mode.Levels,
                _includeCompletedLevelsCount = mode.Levels != LevelMode.Endless, Place = Anchor.Right,
            };
            facts.Add(fact);
            _counts.Add(count);
            // The fact label is handed over as an object that this mode requires, as all facts
            // share one place and would otherwise lie on top of each other.
            _buttons.Add(Add(new ButtonLevelChooseGameMode
            {
                _chooseLevelMode = ChooseLevelMode,
                _levelGameplay = mode.Gameplay, _levelBaseType = mode.Moves ?? default, _levelMode = mode.Levels,
                _color = StagePalette.Of(mode.Color).Accent, _requiredObjects = [fact],
            }));
            // Given as a delegate, so that the tab can be judged again after levels have been
            // unlocked.
            tabs.Add(Add(new LevelSelectButtonView
            {
                _button = _tabs, _tab = index, _blockInStartGame = mode.WaitsForTutorial,
                _isThere = () => mode.IsThere(levels),
            }));
            return new(mode.Name, count);
        }
    }

    public ChooseLevelMode ChooseLevelMode { get; }
    public SwipeMenu Strip { get; }

    /// <summary>The section in which a level is offered.</summary>
    public static string SectionOf(LevelInformation level) => Array.Find(Modes, m => m.Offers(level))?.Name ?? Modes[0].Name;

    /// <summary>The player can choose it by now.</summary>
    public static bool IsOffered(LevelInformation level) => Array.Exists(Modes, m => m.IsThere([level]));

    /// <summary>Opens the page at a level's card.</summary>
    public void Show(LevelInformation level)
    {
        // The page is opened first, then the section, and the level is chosen last, since turning
        // the strip replaces the levels on show.
        Open(Name);
        Strip.SwipeSection(SectionOf(level));
        _grid.Selector.SelectLevel(level);
    }

    /// <summary>The same, with what can be taken there at hand.</summary>
    public void ShowRewards(LevelInformation level)
    {
        Show(level);
        ToRewards();
    }

    /// <summary>From a reward that was taken to the next one. Who presses once too often starts nothing.</summary>
    void ToRewards() { if (_grid.Selector._levelInformationController.ReadyReward is { } next) Focus.Set(next, Focus.IsShown); }

    /// <summary>Whoever turns the strip, its levels are shown.</summary>
    void FollowStrip(Component life)
    {
        life.Listen(SwipeMenu.OnSwipe, _ => ShowLevels());
        // The marks change with any reward taken. The focus moves on only if it still rests on a
        // reward, so a player who has gone elsewhere isn't pulled back.
        life.Listen(MenuEventsManager.OnMenuLevelRewardComplete, () =>
        {
            Mark();
            if (Focus.Current is MenuLevelRewardView) ToRewards();
        });
        // Catches up with a strip that was turned while the page wasn't active.
        ShowLevels();
        // Needed on its own because ShowLevels returns early when the section is the same, while
        // rewards may have changed meanwhile.
        Mark();
    }

    /// <summary>
    /// The open tab gets -1, that is no mark, because its rewards can already be seen on the page.
    /// </summary>
    void Mark() { for (int i = 0; i < Modes.Length; i++) _tabs.Mark(i, i == _tabs.Index ? -1 : Modes[i].News(_levels)); }

    void ShowLevels()
    {
        int chosen = Array.FindIndex(Modes, m => m.Name == Strip.CurrentSection());
        // An unknown section gives -1 and is ignored. The second test keeps a repeated swipe to
        // the same section from reopening it and its tutorial.
        if (chosen < 0 || chosen == _shown) return;
        _buttons[_shown = chosen].OpenWindow();
        // Records the visit under the same key that IsThere asks for.
        MenuGrowth.Visit(Modes[chosen].Part);
        Mark();
        // Until the tutorial is completed, it opens at each change to a hard mode, including the
        // change from one hard mode to another.
        if (Modes[chosen].Levels == LevelMode.Hard && !SaveManager.HARDMOD_TUTORIAL_IS_COMPLETED) MenuWindowsLoader.Open<HardmodTutorialWindow>();
    }
}
