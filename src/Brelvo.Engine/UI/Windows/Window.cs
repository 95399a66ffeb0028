using Brelvo.Engine.Objects;
using Brelvo.Engine.UI.Controls;
using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI.Windows;

/// <summary>
/// A window over the page: a title, the content, and the actions below. It darkens what lies behind, holds the focus, and
/// comes and goes softly with <see cref="Open"/> and <see cref="Close"/>.
/// </summary>
public class Window : Layer, IFocusHolder, IClosesFirst
{
    readonly Plate _plate = new();
    readonly Column _content = new() { Gap = Theme.Space.X4, Padding = Theme.Space.X6 };
    readonly Row _footer = new() { Gap = Theme.Space.X3, Height = Theme.Size.WindowFooter, Padding = new(Theme.Space.X4, 0), ActiveSelf = false };
    readonly Button _close;
    readonly Appearing _appearing;

    public Window(string title, params object[] values)
    {
        CatchesPointer = true;
        _close = new Button { Kind = ButtonKind.Ghost, Format = ButtonFormat.Small, Icon = "close", OnClick = Back, TakesFocus = false };
        var header = new Row
        {
            Height = Theme.Size.WindowHeader, Padding = new(Theme.Space.X6, 0, Theme.Space.X3, 0), Gap = Theme.Space.X4,
            Children = { new Label(title, values) { Style = Theme.Type.Title, Grow = 1, MostLines = 1 }, _close },
        };
        _plate.Add(new Column { Children = { header, new Divider(), _content, _footer } });
        Add(_plate);
        Add(_appearing = new Appearing { Moves = _plate });
        Extent = Theme.Size.WindowSmall;
    }

    /// <summary>How wide it is: <c>Theme.Size.WindowSmall</c>, Medium or Large.</summary>
    public float Extent { set => _plate.Width = value; }

    public PartList<SceneObject> Content => _content.Children;

    /// <summary>Quiet actions first, the main action last. A <see cref="Spacer"/> pushes them apart.</summary>
    public PartList<SceneObject> Footer { get { _footer.SetActive(true); return _footer.Children; } }

    /// <summary>What Escape and the cross do: the same as the safe button. Without it the window just closes.</summary>
    public Action? OnBack { get; set; }

    /// <summary>Whether Escape comes here by itself. Off for windows that the game closes in an order of its own.</summary>
    public bool HearsEscape { get; set; }

    /// <summary>Called when it has left the screen.</summary>
    public Action? OnClosed { get; set; }

    /// <summary>Where the focus begins; the last button of the footer when unset.</summary>
    public Control? FirstFocus { get => field ?? LastButton(); set; }
    public Control? LastFocus { get; set; }

    public void Open()
    {
        LastFocus = null;
        SetActive(true);
        _appearing.ComeBack();
        Focus.Enter(this);
    }

    public void Close() => _appearing.Leave(OnClosed);

    public bool TryClose()
    {
        if (HearsEscape) Back();
        return HearsEscape;
    }

    public void Back() { if (OnBack != null) OnBack(); else Close(); }

    Control? LastButton()
    {
        for (int i = _footer.Children.Count - 1; i >= 0; i--) if (_footer.Children[i] is Button { IsUsable: true } button) return button;
        return null;
    }

    protected override void Paint(Painter painter) => painter.Box(new(default, Size), Theme.Scrim.Window);

    sealed class Plate : Panel
    {
        public Plate() { Place = Anchor.Center; Border = Theme.Line.Normal; Shadow = Theme.Shadow.Window; }
    }
}
