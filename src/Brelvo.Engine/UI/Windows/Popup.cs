using Brelvo.Engine.Objects;
using Brelvo.Engine.UI.Controls;

namespace Brelvo.Engine.UI.Windows;

/// <summary>A small list of actions beside the thing that it belongs to, never over it. A click anywhere else closes it.</summary>
public sealed class Popup : Layer, IFocusHolder, IClosesFirst, IPointerPress
{
    const float Distance = 10;

    readonly Panel _plate = new()
    {
        Surface = Theme.Surface.Popup, Border = Theme.Line.Normal, Shadow = Theme.Shadow.Popup, Padding = 6, Place = Anchor.TopLeft, MinWidth = 232,
    };
    readonly Column _content = new();
    Widget? _anchor;

    public Popup()
    {
        CatchesPointer = true;
        _plate.Add(_content);
        Add(_plate);
        Add(new Appearing { Moves = _content });
    }

    public PartList<SceneObject> Content => _content.Children;
    /// <summary>What holds them.</summary>
    public Column Column => _content;
    public Control? FirstFocus { get; set; }
    public Control? LastFocus { get; set; }

    public Action? OnClosed { get; set; }

    /// <summary>Opens beside this widget, on the side that has room.</summary>
    public void Open(Widget beside)
    {
        _anchor = beside;
        LastFocus = null;
        SetActive(true);
        Relayout();
        Focus.Enter(this);
    }

    public void Close()
    {
        if (!ActiveSelf) return;
        Get<Appearing>()!.Leave();
        OnClosed?.Invoke();
    }

    public bool TryClose() { Close(); return true; }

    public void OnPointerDown(PointerEvent pointer) { if (!_plate.PixelBox.Contains(pointer.Position)) Close(); }
    public void OnPointerUp(PointerEvent pointer) { }

    protected override void ArrangeContent(Vector2 size)
    {
        if (_anchor.OrNone() is { } anchor && Canvas is { } canvas)
        {
            var box = anchor.PixelBox;
            Vector2 corner = (box.Corner - PixelBox.Corner) / canvas.Density, wanted = _plate.Wanted;
            float right = corner.X + box.Width / canvas.Density + Distance, x = right + wanted.X <= size.X ? right : corner.X - Distance - wanted.X;
            _plate.Place = new(Anchor.TopLeft, MathF.Max(x, 0), Math.Clamp(corner.Y, 0, MathF.Max(size.Y - wanted.Y, 0)));
        }
        base.ArrangeContent(size);
    }
}
