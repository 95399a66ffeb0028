/*
 * Builds the bar that is seen while another racer's run is watched. Show can be called again at a
 * change: it refills the racer's name, place and buffs, while the buttons stay. Hear turns the tab
 * shortcuts into clicks on Previous and Next, so keys and pointer take the same way.
 */
using Brelvo.Game.Items;

namespace Brelvo.Game.Multiplayer.Windows;

/// <summary>Somebody else's run is seen: whose, where he is, and the ways on.</summary>
public sealed class WatchBar : Panel, IShortcuts
{
    readonly Row _who = new() { Gap = Theme.Space.X3, Grow = 1 };
    /// <summary>
    /// Kept as a field while the row around it is made anew in Show, which puts it into the new
    /// row.
    /// </summary>
    readonly Label _also = new() { IsNote = true };
    readonly Row _buffs = new() { Gap = Theme.Space.X2 };

    public WatchBar()
    {
        (Width, Height, Shadow) = (Theme.Page.Columns(9), 76, Theme.Shadow.Popup);
        Previous.Content.Add(new KeyCaps(Key.Q, Key.PadLeftShoulder));
        // Moves the arrow behind the key caps just added.
        Previous.Picture!.SetLast();
        Next.Content.Add(new KeyCaps(Key.E, Key.PadRightShoulder));
        Add(new Row
        {
            Gap = Theme.Space.X4, Padding = new(Theme.Space.X3, 0),
            Children =
            {
                Previous, _who, _buffs, Next,
                new Button("watch.back") { Icon = "return", OnClick = () => OnLeave?.Invoke(), Content = { new KeyCaps(Key.Escape, Key.PadEast) } },
            },
        });
    }

    public Button Previous { get; } = new() { Kind = ButtonKind.Ghost, Icon = "chevron-left" };
    public Button Next { get; } = new() { Kind = ButtonKind.Ghost, Icon = "chevron-right", Hint = "watch.next" };
    /// <summary>
    /// Looked up at the click, so it may be set or changed after the bar is built; without one the
    /// button does nothing.
    /// </summary>
    public Action? OnLeave { get; set; }

    public bool Hear(Shortcut shortcut)
    {
        // False leaves the other shortcuts unhandled here.
        if (shortcut is not (Shortcut.PreviousTab or Shortcut.NextTab)) return false;
        (shortcut == Shortcut.NextTab ? Next : Previous).Click();
        return true;
    }

    /// <param name="others">So many watch the same racer.</param>
    /// <param name="buffs">Items whose research helps him, and how far it is.</param>
    public void Show(RacerView racer, int stages, int others, params ReadOnlySpan<(SkinInfo Item, int Level)> buffs)
    {
        var where = new Row { Gap = Theme.Space.X3, Children = { new Label("watch.stage", racer.Stage, stages) { IsNote = true }, _also } };
        if (others > 0) (_also.Key, _also.Values) = ("watch.also", [others]);
        _also.SetActive(others > 0);
        var name = new Label { Text = racer.Name, Style = Theme.Type.Title, MostLines = 1 };
        _who.Refill(new Band(racer.Color, 44), new Column { Grow = 1, Children = { new Label("watch.title") { IsNote = true }, name, where } });
        // Empties the row first, because the loop below only adds; without it the buffs of the
        // racer before would stay.
        _buffs.Refill();
        foreach (var (item, level) in buffs) _buffs.Add(new BuffCell(item, level));
    }
}
