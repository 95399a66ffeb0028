using Brelvo.Engine.Objects;
using Brelvo.Engine.UI.Controls;

namespace Brelvo.Engine.UI.Windows;

/// <summary>
/// A small list of actions beside the thing that it belongs to, never over it. It follows when that moves, goes when that goes, and a
/// click elsewhere closes it, or opens that of another thing in the same list. The wheel still turns the list behind.
/// </summary>
public sealed class Popup : Layer, IFocusHolder, IClosesFirst, IPointerPress, IPointerScroll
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
        Add(new Following(this));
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
        SetActive(false); // it may still be fading away
        SetActive(true);
        Relayout();
        Focus.Enter(this);
    }

    public void Close()
    {
        if (!ActiveSelf) return;
        if (Focus.Current is { } on && Holds(on)) Focus.Set(_anchor.OrNone() as Control, Focus.IsShown); // back to the thing itself
        Get<Appearing>()!.Leave();
        OnClosed?.Invoke();
    }

    public bool TryClose() { Close(); return true; }

    public void OnPointerDown(PointerEvent pointer)
    {
        if (_plate.PixelBox.Contains(pointer.Position)) return;
        var before = _anchor;
        if (_anchor?.Parent is Widget list && list.PixelBox.Contains(pointer.Position))
            list.Children.OfType<Control>().FirstOrDefault(c => c != before && c.ActiveSelf && c.PixelBox.Contains(pointer.Position))?.Submit();
        if (_anchor == before) Close();
    }

    public void OnPointerUp(PointerEvent pointer) { }

    public void OnScroll(PointerEvent pointer)
    {
        for (var above = _anchor?.Parent; above != null; above = above.Parent)
            if (above is IPointerScroll list) { list.OnScroll(pointer); return; }
    }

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

    sealed class Following(Popup popup) : Component
    {
        Rect _last;

        protected override void OnLateUpdate()
        {
            if (popup._anchor.OrNone() is not { IsActive: true } anchor) { popup.Close(); return; }
            if (anchor.PixelBox == _last) return;
            _last = anchor.PixelBox;
            popup.Relayout();
        }
    }
}
