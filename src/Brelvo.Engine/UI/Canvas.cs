using Brelvo.Engine.UI.Controls;
using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI;

/// <summary>
/// The root of an interface. On the screen it is at least 1280 x 720 units large, whatever the window; its children lie
/// over one another, each at its <see cref="Widget.Place"/>.
/// </summary>
public class Canvas : Layer, IFocusHolder
{
    /// <summary>A higher canvas is drawn later and met first.</summary>
    public int Order { get; set { field = value; Canvases.Sort(); } }

    /// <summary>Whether the player's interface size enlarges it. Pages fill the screen already and say no.</summary>
    public bool FollowsInterfaceSize { get; set; }

    public Control? FirstFocus { get; set; }
    public Control? LastFocus { get; set; }

    /// <summary>Pixels for each unit.</summary>
    public virtual float Density => Canvases.Scale * (FollowsInterfaceSize ? Canvases.InterfaceSize : 1);

    public override Matrix3x2 ToPixels => Matrix3x2.CreateScale(Density);
    private protected override Matrix3x2 Pose => Matrix3x2.Identity;

    internal virtual bool IsOnScreen => true;

    /// <summary>From a pixel of the window to one of the canvas.</summary>
    internal virtual Vector2 FromWindow(Vector2 pixel) => pixel;

    internal Widget? Meet(Vector2 pixel) => At(FromWindow(pixel), ToPixels);

    /// <summary>What is drawn, as of the last frame.</summary>
    public TriangleList Triangles { get; } = new();

    readonly Painter _painter = new();

    protected override void OnActiveChanged()
    {
        base.OnActiveChanged();
        Canvases.Change(this, IsActive);
    }

    /// <summary>In units.</summary>
    protected virtual Vector2 Room => Canvases.ScreenSize / Density;

    internal void LayOut()
    {
        Measure(Room);
        Arrange(new(default, Room));
    }

    internal void Draw()
    {
        LayOut();
        _painter.Begin(Triangles, Density, Room * Density);
        PaintAll(_painter);
        _painter.End();
    }
}
