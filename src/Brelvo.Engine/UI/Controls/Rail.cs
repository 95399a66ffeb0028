using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI.Controls;

/// <summary>Segments in a line: whatever the game counts is shown like this.</summary>
public class Rail : Widget
{
    const float Ahead = .38f;

    public Rail(int count = 0) { Count = count; Height = Theme.Size.ProgressThin; }

    public int Count { get; set; }
    /// <summary>How many are lit; a fraction fills the next one in part.</summary>
    public float Lit { get; set; }
    public Tone Tone { get; set; } = Theme.Accent.Base;
    /// <summary>A colour for each segment; those ahead are dim instead of empty.</summary>
    public IReadOnlyList<Tone>? Tones { get; set { field = value; Count = value?.Count ?? Count; } }
    public float Gap { get; set; } = Theme.Size.SegmentGap;

    protected override void Paint(Painter painter)
    {
        float width = (Size.X - Gap * (Count - 1)) / Count, radius = MathF.Min(Size.Y / 4, 2);
        for (int i = 0; i < Count; i++)
        {
            var segment = new Rect(i * (width + Gap), 0, width, Size.Y);
            float part = Math.Clamp(Lit - i, 0, 1);
            if (part < 1) painter.Box(segment, Tones?[i].Fade(Ahead) ?? Theme.Part.RailEmpty, radius);
            if (part > 0) painter.Box(segment with { Width = width * part }, Tones?[i] ?? Tone, radius);
        }
    }
}
