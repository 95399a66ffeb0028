namespace Brelvo.Game.App.Widgets;

/// <summary>
/// One of several contents below a page's own tabs, with the keys that work there and one short fact. Its title is the text of its tab.
/// The keys that lead on and back are the same in all of them, and always named.
/// </summary>
public class PageSection : Layer, IWindowView
{
    readonly Layer _content = new();
    readonly Row _hints = new() { Gap = Theme.Space.X6 }, _notes = new() { Gap = Theme.Space.X2, Place = Anchor.Right };

    public PageSection(string title) : base()
    {
        var (grid, width) = (Theme.Page, Theme.Page.Columns(12));
        (Name, Place) = (title, Anchor.Fill);
        var hints = new Row
        {
            Gap = _hints.Gap,
            Children =
            {
                _hints,
                new KeyHint("menu.hint_section", Key.Z, Key.C, Key.PadLeftTrigger, Key.PadRightTrigger),
                new KeyHint("menu.hint_back", Key.Escape, Key.PadEast),
            },
        };
        Children.Add(
        [
            new Layer { Place = Anchor.Fill, AlignX = Align.Center, Width = width, Margin = new(0, SectionsPage.Top, 0, grid.Bottom), Children = { _content } },
            new Layer { Place = Anchor.Bottom, Width = width, Height = grid.Hints, Children = { hints, _notes } },
        ]);
    }

    public PartList<SceneObject> Content => _content.Children;
    public PartList<SceneObject> Hints => _hints.Children;
    public PartList<SceneObject> Notes => _notes.Children;
    public string Note { set => Notes.Add(new Label(value) { IsNote = true }); }

    /// <summary>What stands at the right end of the tabs' line.</summary>
    public Widget? Corner { get; init; }

    /// <summary>What waits here: so many things, 0 for a dot, -1 for nothing.</summary>
    public int News => MenuNews.Of(Name);

    /// <summary>Where the focus begins when the player turns here.</summary>
    public Control? FirstFocus { get; set; }

    /// <summary>Opens its page and turns to it.</summary>
    public void Activate() => ((SectionsPage)Parent!).Open(this);
    public void Disable() => ((SectionsPage)Parent!).Leave();
}

/// <summary>A page of the menu with tabs of its own. Z and C, or the triggers, turn them.</summary>
public class SectionsPage : MenuPage, IClosesFirst
{
    public const float Top = 124;
    const float TabsTop = 68;

    readonly Layer _corner = new() { Place = Anchor.Right };
    readonly PageSection[] _parts;
    PageSection? _now;
    /// <summary>The one from which something led on to another here. The way back leads there first.</summary>
    string? _before;

    /// <param name="panel">Its name among the menu's panels.</param>
    /// <param name="tab">The text of the main tab that leads there.</param>
    public SectionsPage(string panel, string tab, params PageSection[] sections) : base(panel, panel, Top)
    {
        Tab = tab;
        _parts = sections;
        Tabs = new([.. sections.Select(s => s.Name)]);
        Strip = new() { Tabs = Tabs, _sections = [.. sections.Select(s => new SwipeMenuSection(s.Name, s))] };
        foreach (var section in sections) { Add(section).SetFirst(); section.SetActive(false); }
        Add(new Layer
        {
            Place = new(Anchor.Top, 0, TabsTop), Width = Theme.Page.Columns(12), Height = Theme.Size.Tab,
            Children = { new Layer { Place = Anchor.Left, Children = { Tabs } }, _corner },
        });
        foreach (var corner in sections.Select(s => s.Corner).OfType<Widget>()) { corner.Place = Anchor.Right; _corner.Add(corner); }
        Add(Strip);
        Add(new WhileActive(life =>
        {
            life.Listen(SwipeMenu.OnSwipe, _ => { _before = null; Turn(); });
            life.Listen(WindowManager.OnOpenPanel, _ => _before = null); // he comes anew, not back
            life.Listen(MenuNews.OnChanged, Mark);
            for (int i = 0; i < _parts.Length; i++) Tabs.Hide(i, !MenuGrowth.IsThere(_parts[i].Name));
            Turn();
        }));
    }

    public override int News => Math.Max(
        MenuNews.Of(Name),
        _parts.Where(p => MenuGrowth.IsThere(p.Name)).Select(p => p.News).Where(news => news >= 0).DefaultIfEmpty(-1).Sum());

    protected override void OpenAtNews()
    {
        if (Array.Find(_parts, p => MenuGrowth.IsThere(p.Name) && p.News >= 0) is { } section) Open(section); else base.OpenAtNews();
    }

    internal void Open(PageSection section)
    {
        string? before = IsActive && Strip.CurrentSection() != section.Name ? Strip.CurrentSection() : null;
        Open(Name);
        Tabs.Hide(Array.IndexOf(_parts, section), false); // whoever leads there has a reason
        Strip.SwipeSection(section.Name);
        _before = before;
    }

    public bool TryClose()
    {
        if (_before is not { } before) return false;
        SoundPlayer.InstanceOrNone?.PlayBtExitWindow();
        Strip.SwipeSection(before);
        return true;
    }

    void Mark() { for (int i = 0; i < _parts.Length; i++) Tabs.Mark(i, i == Tabs.Index ? -1 : _parts[i].News); }

    public TabStrip Tabs { get; }
    public SwipeMenu Strip { get; }

    void Turn()
    {
        var now = Array.Find(_parts, p => p.Name == Strip.CurrentSection()) ?? _parts[0];
        foreach (var part in _parts) part.Corner?.SetActive(part == now);
        MenuGrowth.Visit(now.Name);
        MenuNews.Look(now.Name);
        FirstFocus = Canvases.Controls(now).Any() ? now.FirstFocus : Tabs;
        Mark();
        // Who turned the page from within it goes on in the new section; who stands on the tabs stays there.
        if (Focus.Current == Tabs || !IsActive) return;
        if (_now != now) LastFocus = null; // who comes back from looking at something finds himself where he was
        _now = now;
        Focus.Enter(this);
    }
}
