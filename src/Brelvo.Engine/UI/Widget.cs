using Brelvo.Engine.Objects;
using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI;

/// <summary>
/// A piece of the interface. It hangs in the scene's tree like everything else, so it has components, a life and SetActive.
/// Its container gives it a box; LocalPosition moves it from there, LocalScale and LocalRotation act about its middle.
/// All sizes are units of a 1280 x 720 screen.
/// </summary>
public partial class Widget(string name = "") : SceneObject(name)
{
    /// <summary>Whether the pointer meets this widget itself. Where it doesn't, what lies behind is met.</summary>
    public bool CatchesPointer { get; set; }

    /// <summary>Cuts off what its children draw outside of its box, and hides it from the pointer.</summary>
    public bool Clips { get; set; }

    /// <summary>A text that appears after a moment under the pointer, by its key.</summary>
    public string? Hint { get; set; }

    /// <summary>
    /// Draws it and all below it larger or smaller, from its anchor on and as sharp as ever. For a size that stays;
    /// LocalScale is for movement.
    /// </summary>
    public float Zoom { get; set; } = 1;

    /// <summary>For a component that draws something onto its widget, below the children.</summary>
    public Action<Painter>? Painted { get; set; }

    internal FadeGroup? OwnFade;

    /// <summary>Alpha and reach of the pointer for this widget and all below it.</summary>
    public FadeGroup Fade => OwnFade ??= Get<FadeGroup>() ?? Add(new FadeGroup());

    /// <summary>The canvas it is drawn on.</summary>
    public Canvas? Canvas => this as Canvas ?? (Parent as Widget)?.Canvas;

    /// <summary>From the widget's own units, origin at its top left corner, to pixels of its canvas.</summary>
    public virtual Matrix3x2 ToPixels => Pose * ((Parent as Widget)?.ToPixels ?? Matrix3x2.Identity);

    /// <summary>Where it stands on its canvas, in pixels.</summary>
    public Rect PixelBox
    {
        get
        {
            var toPixels = ToPixels;
            Vector2 a = Vector2.Transform(default, toPixels), b = Vector2.Transform(Size, toPixels);
            return new(Vector2.Min(a, b), Vector2.Abs(b - a));
        }
    }

    /// <summary>A pixel of the window in the widget's own units.</summary>
    public Vector2 FromScreen(Vector2 pixel) =>
        Canvas is { } canvas && Matrix3x2.Invert(ToPixels, out var back) ? Vector2.Transform(canvas.FromWindow(pixel), back) : pixel;

    /// <summary>False when it or a group above it is switched off for the player.</summary>
    public bool IsReachable
    {
        get
        {
            for (Widget? widget = this; widget != null; widget = widget.Parent as Widget) if (widget.OwnFade is { Interactable: false }) return false;
            return IsActive;
        }
    }

    /// <summary>Draws the widget itself, below its children.</summary>
    protected virtual void Paint(Painter painter) { }

    /// <summary>Draws what lies above its children.</summary>
    protected virtual void PaintOver(Painter painter) { }

    /// <summary>From here to the parent's box, with the widget's own movement.</summary>
    private protected virtual Matrix3x2 Pose
    {
        get
        {
            var place = _corner + new Vector2(LocalPosition.X, LocalPosition.Y);
            bool rests = LocalScale == Vector3.One && LocalRotation.IsIdentity;
            if (rests && Zoom == 1) return Matrix3x2.CreateTranslation(place);
            var zoom = Matrix3x2.CreateScale(Zoom, Place.Point * Size);
            if (rests) return zoom * Matrix3x2.CreateTranslation(place);
            var middle = Size / 2;
            float turn = 2 * MathF.Atan2(LocalRotation.Z, LocalRotation.W);
            return zoom * Matrix3x2.CreateTranslation(-middle) * Matrix3x2.CreateScale(LocalScale.X, LocalScale.Y)
                * Matrix3x2.CreateRotation(turn) * Matrix3x2.CreateTranslation(place + middle);
        }
    }

    /// <summary>The language or the theme changed: everything is measured anew.</summary>
    internal void Renew()
    {
        Relayout();
        foreach (var child in Children) (child as Widget)?.Renew();
    }

    internal void PaintAll(Painter painter)
    {
        var before = painter.Enter(Pose, Zoom, OwnFade?.Alpha ?? 1, Clips ? new(default, Size) : null);
        if (painter.IsVisible(Size))
        {
            Paint(painter);
            Painted?.Invoke(painter);
            foreach (var child in Shown) child.PaintAll(painter);
            PaintOver(painter);
        }
        painter.Leave(before);
    }

    /// <summary>The frontmost widget at a pixel of the canvas that catches the pointer.</summary>
    internal Widget? At(Vector2 pixel, Matrix3x2 parentToPixels)
    {
        if (OwnFade is { BlocksPointer: false }) return null;
        var toPixels = Pose * parentToPixels;
        if (!Matrix3x2.Invert(toPixels, out var fromPixels)) return null;
        bool inside = new Rect(default, Size).Contains(Vector2.Transform(pixel, fromPixels));
        if (Clips && !inside) return null;
        for (int i = Children.Count - 1; i >= 0; i--)
            if (Children[i] is Widget { ActiveSelf: true } child && child.At(pixel, toPixels) is { } hit) return hit;
        return inside && CatchesPointer ? this : null;
    }
}
