namespace Brelvo.Game.App.Widgets;

/// <summary>A plate that a list fills up to its edges, with a line above it: what lies there, and at its end what sorts it.</summary>
public sealed class ListPanel : Panel
{
    readonly Row _head = new() { Padding = new(Theme.Space.X3, Theme.Space.X2, Theme.Space.X2, 0) };
    readonly Column _content = new() { Grow = 1 };

    public ListPanel()
    {
        Padding = 3;
        Add(new Column { Children = { _head, _content } });
    }

    public ListPanel(string title) : this() => _head.Add(new Label(title) { Style = Theme.Type.LeadStrong, Grow = 1, MostLines = 1 });

    public PartList<SceneObject> Head => _head.Children;
    public PartList<SceneObject> Content => _content.Children;
    public Edges HeadPadding { set => _head.Padding = value; }
    public float HeadGap { set => _head.Gap = value; }
}
