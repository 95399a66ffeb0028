using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI.Controls;

/// <summary>Something that is on or off, with its text beside it; the text can be clicked too.</summary>
public abstract class OnOff : Control, IPointerClick
{
    readonly Row _row = new();

    protected OnOff() => Add(_row);
    protected OnOff(string key) : this() => _row.Add(new Label(key));

    /// <summary>Called when the player changes it, never when the program does.</summary>
    public Action<bool>? OnChange { get; set; }

    public virtual bool IsOn { get; set; }

    /// <summary>As if the player had clicked.</summary>
    public virtual void Flip()
    {
        if (!IsUsable) return;
        IsOn = !IsOn;
        OnChange?.Invoke(IsOn);
        OnUsed.Raise();
    }

    public override void Submit() => Flip();
    public void OnPointerClick(PointerEvent pointer) { if (IsUse(pointer)) Flip(); }

    protected abstract Vector2 MarkSize { get; }
    protected abstract void PaintMark(Painter painter, Rect box);

    protected override Vector2 MeasureContent(Vector2 offered)
    {
        bool hasText = _row.Children.Count > 0;
        _row.Padding = hasText ? new(MarkSize.X + Theme.Space.X2, 0, Theme.Space.X2, 0) : new(MarkSize.X, 0, 0, 0);
        return Vector2.Max(_row.Measure(offered), MarkSize);
    }

    protected override void Paint(Painter painter)
    {
        if (!IsUsable) painter.Foreground = Theme.Text.Disabled;
        PaintMark(painter, new(new Vector2(0, (Size.Y - MarkSize.Y) / 2), MarkSize));
    }
}
