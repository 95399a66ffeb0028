/*
 * Paints a bar as wide as the share of Value in Max, over a track if there is one.
 */
using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI.Controls;

/// <summary>How much of something is done, without steps.</summary>
public sealed class ProgressBar : Widget, IGauge
{
    public ProgressBar() => Height = Theme.Size.Progress;

    public float Value { get; set; }
    public float Max { get; set; } = 1;
    public Tone Tone { get; set; } = Theme.Accent.Base;
    /// <summary>Off: only what is done is seen.</summary>
    public bool HasTrack { get; set; } = true;
    public bool IsThin { set => Height = value ? Theme.Size.ProgressThin : Theme.Size.Progress; }

    protected override void Paint(Painter painter)
    {
        var box = new Rect(default, Size);
        if (HasTrack) painter.Box(box, Theme.Surface.Well, Size.Y / 2);
        // At least as wide as it is high, to keep its round ends: of 200 by 8, one hundredth would
        // be 2 wide but is drawn 8.
        if (Value > 0) painter.Box(box with { Width = MathF.Max(Size.X * Math.Clamp(Value / Max, 0, 1), Size.Y) }, Tone, Size.Y / 2);
    }
}
