/*
 * Shows a column of parts on the left and the achievements of the chosen part in a grid of two
 * columns. The controller opens the page and hands the states to Show, which sorts them into parts
 * and chooses the first. Choose swaps the list in _seen, from which the grid fills its cells. The
 * states are a snapshot: what is reached while the page is open appears with the next Show.
 */
namespace Brelvo.Game.Services.Achievements;

/// <summary>All achievements by their groups, and first of all those that are nearly reached.</summary>
public sealed class AchievementsPage : Page, IWindowView
{
    const int MostNear = 10;
    const float LeastNear = .3f;

    /// <summary>
    /// In the order of the screen. The name has to equal the Group of an achievement and also ends
    /// its text key; one with another group appears only under all, and under next when it is near.
    /// </summary>
    static readonly (string Group, string Icon)[] Groups =
    [
        ("runs", "flag"), ("levels", "star"), ("items", "knife"), ("hub", "hub"), ("games", "gamepad"), ("wealth", "coin"),
    ];

    readonly Column _groups = new() { Gap = Theme.Space.X1 };
    readonly Label _name = new() { Style = Theme.Type.Title, Grow = 1 }, _count = new() { Tone = Theme.Text.Secondary };
    readonly VirtualGrid _list;
    List<AchievementState> _seen = [];

    public AchievementsPage() : base("achievements.title")
    {
        Name = "Achievements";
        float wide = Theme.Page.Columns(9) - 2 * Theme.Space.X3 - 12;
        // Two cells and the gap between them fill the width, hence one gap is taken off before
        // halving.
        _list = new VirtualGrid
        {
            CellSize = new((wide - Theme.Space.X2) / 2, AchievementRow.Tall), PerLine = 2, Grow = 1,
            Make = () => new AchievementRow(), OnShow = (cell, i) => ((AchievementRow)cell).Show(_seen[i]),
        };
        Content.Add(new Row
        {
            Gap = Theme.Page.Gutter, Across = Align.Stretch,
            Children =
            {
                new Panel { Width = Theme.Page.Columns(3), Padding = 6, Children = { _groups } },
                new Panel
                {
                    Grow = 1, Padding = Theme.Space.X3,
                    Children =
                    {
                        new Column
                        {
                            Gap = Theme.Space.X2,
                            Children =
                            {
                                new Row { Gap = Theme.Space.X3, Padding = new(6, 0), MinHeight = Theme.Space.X8, Children = { _name, _count } },
                                _list,
                            },
                        },
                    },
                },
            },
        });
        Hints.Add([new KeyHint("menu.hint_select", Key.Enter, Key.PadSouth), new KeyHint("menu.hint_back", Key.Escape, Key.PadEast)]);
    }

    public void Activate() => ((WindowManager)Parent!).Open(Name);
    public void Disable() => ((WindowManager)Parent!).Back();

    public void Show(IReadOnlyList<AchievementState> all)
    {
        // Part is 0 where there is no total, so those never count as near. 30 of 100 is just
        // enough.
        var near = all.Where(a => !a.IsDone && a.Part >= LeastNear).OrderByDescending(a => a.Part).Take(MostNear).ToList();
        List<(PartRow Row, string Name, List<AchievementState> Of)> parts = [];
        // Added first, so it is what the page opens with; when nothing is near, that is the part
        // with all.
        if (near.Count > 0) parts.Add((new PartRow("speed", "achievements.next"), "achievements.next", near));
        Add("medal", "achievements.all", [.. all]);
        foreach (var (group, icon) in Groups) Add(icon, $"achievements.group.{group}", [.. all.Where(a => a.What.Group == group)]);
        foreach (var (row, name, of) in parts) row.OnClick = () => Choose(row, name, of);
        _groups.Refill(parts.Select(p => p.Row));
        FirstFocus = parts[0].Row;
        Choose(parts[0].Row, parts[0].Name, parts[0].Of);

        // The cast keeps the share a fraction: 3 of 12 gives .25, where whole numbers would give
        // 0.
        void Add(string icon, string name, List<AchievementState> of) =>
            parts.Add((new PartRow(icon, name, $"{of.Count(a => a.IsDone)} / {of.Count}", (float)of.Count(a => a.IsDone) / of.Count), name, of));
    }

    void Choose(PartRow row, string name, List<AchievementState> of)
    {
        foreach (var other in _groups.Children) ((PartRow)other).IsSelected = other == row;
        _name.Key = name;
        int done = of.Count(a => a.IsDone);
        (_count.Key, _count.Values) = ("achievements.count", [done, of.Count]);
        // Hidden at zero, as it is for the nearly reached, none of which is done.
        _count.SetActive(done > 0);
        // Must be set before the grid is told the new count, because its cells read _seen by
        // index.
        _seen = of;
        _list.Show(of.Count);
        _list.ScrollTo(0);
    }
}
