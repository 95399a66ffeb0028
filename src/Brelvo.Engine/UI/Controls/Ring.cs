/*
 * Paints a whole circle as the track and over it an arc for the share of Value in Max.
 */
using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI.Controls;

/// <summary>Progress around something: its children stand in the middle.</summary>
public sealed class Ring : Layer, IGauge
{
    public Ring() => Width = Height = 96;

    /// <summary>Clockwise from the top.</summary>
    public float Value { get; set; }
    public float Max { get; set; } = 1;
    public float Thickness { get; set; } = 9;
    public Tone Tone { get; set; } = Theme.Accent.Base;

    protected override void Paint(Painter painter)
    {
        // The shorter side decides, so 120 by 96 gives a radius of 48.
        float radius = MathF.Min(Size.X, Size.Y) / 2;
        painter.Arc(Size / 2, radius, Thickness, 0, 1, Theme.Part.RingTrack);
        // Held to one turn: 3 of 2 is a full ring.
        painter.Arc(Size / 2, radius, Thickness, 0, Math.Clamp(Value / Max, 0, 1), Tone);
    }
}
