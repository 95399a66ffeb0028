namespace Brelvo.Game.App.Widgets;

/// <summary>A page of the menu: below the main tabs, with the player's balances and the way to the settings.</summary>
public abstract class MenuPage : Page
{
    readonly string _tab;
    readonly Button _likes;
    readonly Row _tabsPlace = new() { Gap = Theme.Page.Gutter };
    TabStrip? _tabs;
    List<MenuPage> _pages = [];
    int _marked = -1;

    /// <param name="tab">The page whose main tab is lit.</param>
    /// <param name="top">Where its content begins.</param>
    protected MenuPage(string name, string tab, float top) : base(top)
    {
        (Name, _tab) = (name, tab);
        _likes = Balance(BalanceUI.Show(CurrencyType.Likes, label => new LikesWalletUI { _textCurrencyCount = label }));
        var bar = new Row
        {
            Gap = Theme.Page.Gutter, Width = Theme.Page.Columns(12), Place = Anchor.Top, Height = Theme.Size.TopBar,
            Children =
            {
                _tabsPlace, new Spacer(),
                Balance(BalanceUI.Show(CurrencyType.SurfCoin, label => new CurrencyUI { _textCurrencyCount = label })),
                _likes,
                new Button { Kind = ButtonKind.Ghost, Icon = "settings", Hint = "menu.settings", OnClick = OpenSettings },
            },
        };
        Add(new WhileActive(ShowTabs));
        Add(new WhileActive(life =>
        {
            SaveManager.WhenLoaded(life, ShowLikes);
            life.Listen(LikesWallet.OnValueChanged, ShowLikes);
        }));
        Add(new TopBar { Place = Anchor.Top, AlignX = Align.Stretch, Height = Theme.Size.TopBar, Children = { bar } });
    }

    /// <summary>Who never had any has no purse for them.</summary>
    void ShowLikes() => _likes.SetActive(SaveMultiplayerValues.LIKES > 0 || SaveMultiplayerValues.RECEIVED_LIKES_FOR_ALL_TIME > 0);

    // Whoever wants more is shown how to get it, once there are ways.
    static Button Balance(Row balance) => new()
    {
        Kind = ButtonKind.Ghost, Format = ButtonFormat.Small, Margin = new(-Theme.Space.X3, 0),
        Content = { balance },
        OnClick = MenuEventsManager.OpenOffersWindow,
        Components =
        {
            new WhileActive(life =>
            {
                var button = (Button)life.Object;
                button.TakesFocus = button.CatchesPointer = MenuGrowth.IsThere("more coins");
            }),
        },
    };

    /// <summary>The text of its main tab. A page without one is reached from others.</summary>
    public string? Tab { get; protected init; }

    /// <summary>What waits there: so many things, 0 for a dot, -1 for nothing.</summary>
    public virtual int News => MenuNews.Of(Name);

    /// <summary>Something on this page calls the player already.</summary>
    protected virtual bool Calls => false;

    // Which pages there are is known when the menu stands. A single tab would lead nowhere, so it isn't shown.
    void ShowTabs(Component life)
    {
        MenuGrowth.Visit(Name);
        var pages = Parent!.Children.OfType<MenuPage>().Where(p => p.Tab != null && (MenuGrowth.IsThere(p.Name) || p.Name == _tab)).ToList();
        if (!pages.SequenceEqual(_pages)) BuildTabs(pages);
        if (_tabs == null) return;
        _tabs.Index = pages.FindIndex(p => p.Name == _tab);
        life.Listen(MenuNews.OnChanged, MarkTabs);
        MarkTabs();
    }

    /// <summary>One mark at a time: whoever took what waits there sees the next one.</summary>
    protected void MarkTabs()
    {
        if (_tabs == null) return;
        _marked = Calls ? -1 : _pages.FindIndex(p => p.Name != _tab && p.News >= 0);
        for (int i = 0; i < _pages.Count; i++) _tabs.Mark(i, i == _marked ? _pages[i].News : -1);
    }

    void BuildTabs(List<MenuPage> pages)
    {
        _pages = pages;
        _tabsPlace.Refill();
        _tabs = pages.Count < 2 ? null : new([.. pages.Select(p => p.Tab!)])
        {
            IsMain = true,
            OnChange = i => { if (i == _marked) pages[i].OpenAtNews(); else Open(pages[i].Name); },
        };
        if (_tabs != null) _tabsPlace.Children.Add([new KeyCaps(Key.Q, Key.PadLeftShoulder), _tabs, new KeyCaps(Key.E, Key.PadRightShoulder)]);
    }

    /// <summary>For who follows the mark on its tab.</summary>
    protected virtual void OpenAtNews() => Open(Name);

    protected void Open(string panel) => ((WindowManager)Parent!).Open(panel);
    protected internal void Leave() => ((WindowManager)Parent!).Back();
    protected void OpenSettings() => Open("Settings");

    sealed class TopBar : Layer
    {
        protected override void Paint(Painter painter) => painter.Box(new(0, Size.Y - Theme.Stroke.Hair, Size.X, Theme.Stroke.Hair), Theme.Line.Soft);
    }
}
