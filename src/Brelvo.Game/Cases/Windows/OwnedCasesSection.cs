/*
 * Lists the player's cases in a grid and shows the chosen one beside it with its actions. Show
 * fills the grid and chooses the first case; a click on a cell chooses another. Choose fills the
 * panel and binds the three buttons to that case, and the section itself opens nothing but hands
 * the case to its callbacks.
 */
using Brelvo.Game.Items.Widgets;

namespace Brelvo.Game.Cases.Windows;

/// <summary>The player's own cases, and beside them the chosen one with the button that opens it.</summary>
public sealed class OwnedCasesSection : PageSection
{
    readonly Grid _grid = new() { CellWidth = 120, Gap = Theme.Space.X2 };
    readonly Image _picture = new() { Width = 220, Height = 220, AlignX = Align.Center };
    readonly Label _name = new() { Style = Theme.Type.Heading, TextAlign = Align.Center }, _count = new() { TextAlign = Align.Center, Tone = Theme.Text.Secondary };
    readonly Button _open = new("cases.open") { Kind = ButtonKind.Primary, Format = ButtonFormat.Large }, _five = new("cases.open_five"), _look = new("cases.look_inside");

    public OwnedCasesSection() : base("cases.yours")
    {
        Content.Add(new Row
        {
            Gap = Theme.Page.Gutter, Across = Align.Stretch,
            Children =
            {
                new Panel { Width = Theme.Page.Columns(8), Padding = 3, Children = { new ScrollView { Children = { _grid } } } },
                new Panel { Grow = 1, Padding = Theme.Space.X6, Children = { new Column { Gap = Theme.Space.X3, Children = { new Spacer(), _picture, _name, _count, new Spacer(), _open, _five, _look } } } },
            },
        });
        Hints.Add([new KeyHint("menu.hint_select", Key.Enter, Key.PadSouth), new KeyHint("menu.hint_section", Key.Z, Key.C, Key.PadLeftTrigger, Key.PadRightTrigger), new KeyHint("menu.hint_back", Key.Escape, Key.PadEast)]);
    }

    public Action<CaseView>? OnOpen { get; set; }
    public Action<CaseView>? OnOpenFive { get; set; }
    public Action<CaseView>? OnLook { get; set; }

    public void Show(IReadOnlyList<CaseView> cases)
    {
        _grid.Refill(cases.Select(c => new ItemFrame { Rarity = c.Rarity, ItemName = c.Name, Picture = c.Picture, Count = c.Owned, OnClick = () => Choose(c) }));
        // With no cases there is nothing to choose, and the panel is left as it is.
        if (cases.Count > 0) Choose(cases[0]);
        FirstFocus = _open;
    }

    void Choose(CaseView view)
    {
        (_picture.Picture, _name.Text, _count.Key, _count.Values) = (view.Picture, view.Name, "cases.have", [view.Owned]);
        // Opening five needs five of the same case: 5 owned enables the button, 4 does not.
        _five.Interactable = view.Owned >= 5;
        // Assigning replaces the handler of the previous choice, so a click concerns this case
        // alone. The callback is read at the click, so it may be set after Show.
        _open.OnClick = () => OnOpen?.Invoke(view);
        _five.OnClick = () => OnOpenFive?.Invoke(view);
        _look.OnClick = () => OnLook?.Invoke(view);
    }
}
