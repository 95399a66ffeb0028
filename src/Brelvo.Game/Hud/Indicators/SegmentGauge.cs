/*
 * Paints Value / Max as equal boxes that fill from left to right.
 */
namespace Brelvo.Game.Hud.Indicators;

/// <summary>A gauge in segments that can be read on any background.</summary>
public sealed class SegmentGauge(int count) : Widget, IGauge
{
    public float Value { get; set; }
    /// <summary>
    /// Has to stay above 0, as the value is divided by it.
    /// </summary>
    public float Max { get; set; } = 1;
    public Tone Tone { get; set; } = Theme.Accent.Base;

    protected override void Paint(Painter painter)
    {
        // The gaps come off the width first, so the last segment ends at the right edge. With 5
        // segments and half the maximum, lit is 2.5: two are full, the third is half full and two
        // are empty.
        float gap = Theme.Space.X1 / 2, width = (Size.X - gap * (count - 1)) / count, lit = Math.Clamp(Value / Max, 0, 1) * count;
        for (int i = 0; i < count; i++)
        {
            var segment = new Rect(i * (width + gap), 0, width, Size.Y);
            painter.Box(segment, Theme.Surface.HudPlate, 2);
            var inside = segment.Grow(-Theme.Stroke.Hair);
            painter.Box(inside with { Width = inside.Width * Math.Clamp(lit - i, 0, 1) }, Tone, Theme.Stroke.Hair);
            painter.Outline(segment, Theme.Line.Strong, Theme.Stroke.Hair, 2);
        }
    }
}
