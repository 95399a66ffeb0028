/*
 * Lays out the first page of the menu and keeps its figures current. The constructor builds
 * everything once; after that Refresh recomputes the counts and decides what is visible, when the
 * save is loaded and after each purchase. ShowToday runs at the end of Refresh and then every
 * second, because the cards hold countdowns. The strip of today's cards and the badge on the level
 * row compete for attention, and the badge yields as long as a card calls.
 */
using Brelvo.Game.Level;
using Brelvo.Game.Menu.Selection;
using Brelvo.Game.Menu.Windows;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Multiplayer.Ways;
using Brelvo.Game.Rewards.Statistics;
using Brelvo.Game.Services;

namespace Brelvo.Game.Menu.Pages;

/// <summary>Where the menu begins: the run to go on with, and the ways to everything else. The world behind it stays bright.</summary>
public sealed class HomePage : MenuPage
{
    /// <summary>
    /// Serves both as the name of this page and as the key of its main tab. LevelsPage passes it as
    /// its tab too, so the same tab stays chosen there.
    /// </summary>
    public const string Panel = "Play";
    const float Top = 112, Shade = 130, ShadeAlpha = .62f;

    readonly NextRun _next = new();
    readonly MenuStatisticsUI _figures = new() { ActiveSelf = false };
    readonly Label _levels = new() { IsNote = true };
    readonly ListRow _choose = new("menu.choose_level") { Icon = "flag" };
    readonly Label _raced = new() { IsNote = true };
    readonly Panel _races;
    /// <summary>Rewards that wait on the cards of the levels.</summary>
    readonly Badge _ready = new();

    public HomePage() : base(Panel, Panel, Top)
    {
        (Tab, Scrim) = ("menu.play", null);
        FirstFocus = _next.Button;
        _choose.Content.Add([_ready, _levels]);
        _choose.OnClick = ChooseLevel;
        _races = Row(new("races.title") { Icon = "users", OnClick = () => MenuWindowsLoader.Open<MultiplayerStartScreen>(), Content = { _raced } });
        Content.Add(new Column
        {
            Place = Anchor.TopLeft, Gap = Theme.Space.X1, Across = Align.Start,
            Children =
            {
                _next,
                Row(_choose),
                _races,
                Row(new("menu.settings") { Icon = "settings", OnClick = OpenSettings }),
                Row(new("menu.quit") { Icon = "exit", OnClick = () => MenuWindowsLoader.Open<ExitWindowView>() }),
            },
        });
        Content.Add([new Column { Place = Anchor.TopRight, Gap = Theme.Space.X2, Children = { Account, _figures } }, Today]);
        Hints.Add([new KeyHint("menu.hint_select", Key.Enter, Key.PadSouth), new KeyHint("menu.hint_quit", Key.Escape, Key.PadEast)]);
        Notes.Add(new SocialPanel());
        Notes.Add(new Label("menu.version", Application.Version) { IsNote = true, HasShadow = true });
        // The subscriptions and the loop belong to the time in which the page is active. The loop
        // has no exit of its own and depends on the token given to the wait.
        Add(new WhileActive(life =>
        {
            SaveManager.WhenLoaded(life, Refresh);
            life.Listen(Purchaser.OnBoughtProduct, Refresh);
            life.Run(async end => { while (true) { await MainThread.RealSeconds(1, end); ShowToday(); } });
        }));
    }

    /// <summary>Both stay away until somebody has something to show there.</summary>
    public SidePanelMenu Account { get; } = new(HomeEntries.Account) { ActiveSelf = false };
    /// <summary>
    /// Starts hidden, like the account panel, since nothing is known before the first Refresh.
    /// </summary>
    public TodayStrip Today { get; } = new() { Place = Anchor.Bottom, AlignX = Align.Stretch, ActiveSelf = false };

    static Panel Row(ListRow row)
    {
        row.Format = ButtonFormat.Large;
        return new Panel { Width = Theme.Page.Columns(3), Radius = Theme.Radius.Control, Children = { row } };
    }

    // Only the edges are darkened, where texts lie.
    protected override void Paint(Painter painter)
    {
        // The clear end keeps the same colour and only loses its alpha, so the gradient doesn't
        // drift towards another hue.
        Color dark = Theme.Surface.Well.Color.Fade(ShadeAlpha), none = dark with { A = 0 };
        painter.Box(new(0, 0, Size.X, Shade), dark, none);
        painter.Box(new(0, Size.Y - Shade, Size.X, Shade), none, dark);
    }

    /// <summary>
    /// Reads what ShowToday has set, so it is current only after that method has run.
    /// </summary>
    protected override bool Calls => Today.Calls || _ready.ActiveSelf;

    // What ends with the day calls first, then the rewards of the levels, then the other pages.
    void ShowToday()
    {
        // Each function gives a card or null, and OfType drops the nulls. The strip must be filled
        // before the next line asks whether it calls.
        Today.Show([.. HomeEntries.Today.Select(card => card()).OfType<Today>()]);
        // The count itself comes from Refresh and isn't recomputed each second.
        _ready.SetActive(_ready.Count > 0 && !Today.Calls);
        MarkTabs();
    }

    /// <summary>
    /// Follows what the player sees: with the badge shown, a press leads straight to the first
    /// level with rewards. While a card of today hides the badge, the same press opens the level
    /// selection as usual, even though rewards wait.
    /// </summary>
    void ChooseLevel()
    {
        var rewards = _ready.ActiveSelf ? Levels.FirstOrDefault(l => l.ReadyRewards > 0) : null;
        if (rewards == null) Open(LevelSelectorController.Panel);
        else ((WindowManager)Parent!).Children.OfType<LevelsPage>().First().ShowRewards(rewards);
    }

    /// <summary>
    /// Wider than the normal levels counted in Refresh: all but the hubs, so that rewards are found
    /// on every kind of level.
    /// </summary>
    static IEnumerable<LevelInformation> Levels => LevelsHandler.Instance!.AllLevelsInfo.Where(l => !l.IsHub);

    void Refresh()
    {
        var levels = LevelsHandler.Instance!.AllNormalLevelsInfo.ToList();
        _levels.Write($"{levels.Count(LevelsHandler.IsCompletedLevel)} / {levels.Count}");
        _ready.Count = Levels.Sum(l => l.ReadyRewards);
        // Depends on the count and not on the badge, so the hint stays even while a card of today
        // hides the badge.
        _choose.Hint = _ready.Count > 0 ? "menu.rewards_wait" : null;
        _races.SetActive(MultiplayerStartScreen.IsOffered);
        if (_races.ActiveSelf) _raced.Write($"{DailyRaces.Today.Count(DailyRaces.IsRaced)} / {RaceData.All.Gifts.Length}");
        _next.Show();
        Account.UpdateButtonsInSidePanel();
        _figures.SetActive(MenuGrowth.IsThere("figures"));
        // Comes last because the badge is shown or hidden by the count set above.
        ShowToday();
    }
}
