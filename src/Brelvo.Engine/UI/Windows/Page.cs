using Brelvo.Engine.Objects;
using Brelvo.Engine.UI.Controls;
using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI.Windows;

/// <summary>
/// A whole screen: a title, the content below it, and at the bottom the keys that work here and one short fact. Content is
/// usually a row of panels, each so many <c>Theme.Page.Columns</c> wide.
/// </summary>
public class Page : Layer, IFocusHolder
{
    readonly Layer _content = new();
    readonly Row _hints = new() { Gap = Theme.Space.X6 }, _notes = new() { Gap = Theme.Space.X2, Place = Anchor.Right };

    public Page(string title, params object[] values) : this(Theme.Page.Top) =>
        Add(new Label(title, values)
        {
            Style = Theme.Type.Heading, Place = Anchor.Top, Width = Theme.Page.Columns(12), Margin = new(0, Theme.Page.Title, 0, 0),
        }).SetFirst();

    /// <summary>For a page that has tabs above its content, and no title.</summary>
    protected Page(float top)
    {
        var (grid, width) = (Theme.Page, Theme.Page.Columns(12));
        CatchesPointer = true;
        Children.Add(
        [
            Middle = new Layer { Place = Anchor.Fill, AlignX = Align.Center, Width = width, Margin = new(0, top, 0, grid.Bottom), Children = { _content } },
            new Layer { Place = Anchor.Bottom, Width = width, Height = grid.Hints, Children = { _hints, _notes } },
        ]);
    }

    /// <summary>What darkens the world behind; nothing leaves it bright.</summary>
    public Tone? Scrim { get; set; } = Theme.Scrim.Page;

    /// <summary>What holds the content; it may move while the page appears.</summary>
    public Widget Middle { get; }

    public PartList<SceneObject> Content => _content.Children;

    /// <summary>The keys that do something here, each a <see cref="KeyHint"/>.</summary>
    public PartList<SceneObject> Hints => _hints.Children;

    /// <summary>One short fact at the bottom right, by its key.</summary>
    public string Note { set => Notes.Add(new Label(value) { IsNote = true }); }

    /// <summary>The same place, for more than a text.</summary>
    public PartList<SceneObject> Notes => _notes.Children;

    public Control? FirstFocus { get; set; }
    public Control? LastFocus { get; set; }

    protected override void Paint(Painter painter) { if (Scrim != null) painter.Box(new(default, Size), Scrim); }
}
