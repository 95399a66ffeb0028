namespace Brelvo.Game.Menu.Pages;

/// <summary>A page below the menu's main tabs, with the player's balances and the way to the settings.</summary>
public abstract class MenuPage : Page
{
    /// <summary>The main tabs and the panel that each one opens. A feature adds its line here.</summary>
    static readonly (string Text, string Panel)[] Tabs = [("menu.play", HomePage.Panel)];

    /// <param name="tab">The panel of the tab to which the page belongs.</param>
    /// <param name="top">Where its content begins.</param>
    protected MenuPage(string name, string tab, float top) : base(top)
    {
        Name = name;
        var tabs = new TabStrip([.. Tabs.Select(t => t.Text)]) { IsMain = true, Index = Array.FindIndex(Tabs, t => t.Panel == tab), OnChange = i => Open(Tabs[i].Panel) };
        var bar = new Row
        {
            Gap = Theme.Page.Gutter, Width = Theme.Page.Columns(12), Place = Anchor.Top, Height = Theme.Size.TopBar,
            Children =
            {
                tabs, new Spacer(),
                BalanceUI.Show(CurrencyType.SurfCoin, label => new CurrencyUI { _textCurrencyCount = label }),
                BalanceUI.Show(CurrencyType.Likes, label => new LikesWalletUI { _textCurrencyCount = label }),
                new Button { Kind = ButtonKind.Ghost, Icon = "settings", Hint = "menu.settings", OnClick = OpenSettings },
            },
        };
        if (Tabs.Length > 1)
        {
            bar.Add(new KeyHint("", Key.E, Key.PadRightShoulder)).SiblingIndex = 1;
            bar.Add(new KeyHint("", Key.Q, Key.PadLeftShoulder)).SetFirst();
        }
        Add(new TopBar { Place = Anchor.Top, AlignX = Align.Stretch, Height = Theme.Size.TopBar, Children = { bar } });
    }

    protected void Open(string panel) => ((WindowManager)Parent!).Open(panel);
    protected void OpenSettings() => Open("Settings");

    sealed class TopBar : Layer
    {
        protected override void Paint(Painter painter) => painter.Box(new(0, Size.Y - Theme.Stroke.Hair, Size.X, Theme.Stroke.Hair), Theme.Line.Soft);
    }
}
