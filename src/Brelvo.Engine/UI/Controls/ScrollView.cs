using Brelvo.Engine.Objects;
using Brelvo.Engine.Time;
using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI.Controls;

/// <summary>Shows a part of something longer: by wheel, by drag, by its bar, and wherever the focus goes.</summary>
public class ScrollView : Widget, IPointerDrag, IPointerScroll
{
    /// <summary>How far one turn of the wheel goes, in units.</summary>
    const float WheelStep = 88;
    /// <summary>How quickly it comes to rest, a second.</summary>
    const float Rest = 14;
    /// <summary>How quickly it forgets how fast it was drawn, a second.</summary>
    const float Forgets = 30;

    float _offset, _goal, _speed, _lastOffset;
    bool _isHeld, _holdsBar;

    public ScrollView()
    {
        Clips = CatchesPointer = true;
        Add(new Roll(this));
    }

    /// <summary>From left to right instead of downwards.</summary>
    public bool IsHorizontal { get; set => Change(ref field, value); }

    /// <summary>Keeps the ring of a focused control at the edge from being cut.</summary>
    public Edges Padding { get; set => Change(ref field, value); } = 6;

    /// <summary>How long the whole content is.</summary>
    public float Length { get; private set; }
    public float Offset => _offset;
    /// <summary>How much is seen at once.</summary>
    public float Window => Along(Size);
    public float MostOffset => MathF.Max(Length - Window, 0);

    /// <summary>Goes there at once or, rolling, within a moment.</summary>
    public void ScrollTo(float offset, bool rolls = false)
    {
        _goal = Math.Clamp(offset, 0, MostOffset);
        if (!rolls) Put(_goal);
    }

    /// <summary>How much around a thing comes into sight with it, for texts that belong to it; at least the padding does.</summary>
    public float Around { get; set; }

    /// <summary>Brings something in it into sight.</summary>
    public void Reveal(Widget widget)
    {
        var box = widget.PixelBox;
        float density = Canvas?.Density ?? 1, from = (Along(box.Corner) - Along(PixelBox.Corner)) / density + _offset, to = from + Along(box.Size) / density;
        float room = MathF.Max(Along(new(Padding.Left, Padding.Top)), Around);
        if (from - room < _goal) ScrollTo(from - room, true);
        else if (to + room > _goal + Window) ScrollTo(to + room - Window, true);
    }

    /// <summary>The focus is about to step from here: what lies there has to exist.</summary>
    public virtual void MakeWay(Widget from, Vector2 direction) { }

    public void OnScroll(PointerEvent pointer) => ScrollTo(_goal - (pointer.Scroll.Y + pointer.Scroll.X) * WheelStep, true);

    public void OnBeginDrag(PointerEvent pointer)
    {
        (_isHeld, _speed, _lastOffset) = (true, 0, _offset);
        _holdsBar = pointer.Kind == PointerKind.Mouse && Across(pointer.On(this)) > Across(Size) - 3 * Theme.Size.Scrollbar;
    }

    public void OnDrag(PointerEvent pointer)
    {
        float way = Along(pointer.Delta) / (Canvas?.Density ?? 1);
        way = _holdsBar ? way * Length / Window : -way;
        ScrollTo(_offset + way);
    }

    public void OnEndDrag(PointerEvent pointer)
    {
        _isHeld = false;
        if (!_holdsBar) ScrollTo(_offset + _speed / Rest, true);
    }

    // In every frame, also in those that hear nothing from the mouse: it reports more seldom than a fast screen draws.
    void Measure()
    {
        if (Clock.RealDelta > 0) _speed = float.Lerp((_offset - _lastOffset) / Clock.RealDelta, _speed, MathF.Exp(-Forgets * Clock.RealDelta));
        _lastOffset = _offset;
    }

    /// <summary>The room that the content wants, in this width (or height).</summary>
    protected virtual Vector2 MeasureAll(Vector2 offered) => base.MeasureContent(offered);

    /// <summary>Puts the content where it is to be seen.</summary>
    protected virtual void ArrangeAll(Rect room)
    {
        foreach (var child in Shown) child.Arrange(room);
    }

    // It asks for no more than there is: the rest is what one scrolls to.
    protected override Vector2 MeasureContent(Vector2 offered) => Vector2.Min(Whole(offered), offered);

    Vector2 Whole(Vector2 offered)
    {
        var room = offered - Padding.Size;
        return MeasureAll(IsHorizontal ? room with { X = float.PositiveInfinity } : room with { Y = float.PositiveInfinity }) + Padding.Size;
    }

    protected override void ArrangeContent(Vector2 size)
    {
        Length = Along(Whole(size));
        _goal = Math.Clamp(_goal, 0, MostOffset);
        Put(Math.Clamp(_offset, 0, MostOffset));
    }

    void Put(float offset)
    {
        _offset = offset;
        var whole = IsHorizontal ? new Rect(-offset, 0, MathF.Max(Length, Size.X), Size.Y) : new Rect(0, -offset, Size.X, MathF.Max(Length, Size.Y));
        ArrangeAll(whole.Without(Padding));
    }

    protected override void PaintOver(Painter painter)
    {
        if (MostOffset <= 0) return;
        float thick = Theme.Size.Scrollbar, length = Window - 2 * thick, thumb = MathF.Max(length * Window / Length, 24);
        float at = thick + (length - thumb) * _offset / MostOffset;
        painter.Box(Bar(thick, length), Theme.Part.ScrollTrack, thick / 2);
        painter.Box(Bar(at, thumb), Theme.Part.ScrollThumb, thick / 2);

        Rect Bar(float from, float wide) => IsHorizontal ? new(from, Size.Y - thick, wide, thick) : new(Size.X - thick, from, thick, wide);
    }

    protected float Along(Vector2 v) => IsHorizontal ? v.X : v.Y;
    protected float Across(Vector2 v) => IsHorizontal ? v.Y : v.X;

    sealed class Roll(ScrollView view) : Component
    {
        protected override void OnLateUpdate()
        {
            if (view._isHeld) view.Measure();
            if (view._isHeld || view._goal == view._offset) return;
            float next = float.Lerp(view._goal, view._offset, MathF.Exp(-Rest * Clock.RealDelta));
            view.Put(MathF.Abs(next - view._goal) < .25f ? view._goal : next);
        }
    }
}
