/*
 * Measures and paints the slider: the track, its filled part, the knob and, when Describe is set,
 * the value as text at the right. Follow reads the same Track to turn a pointer's place into a
 * value, so the knob lands where the player points; a change to Track alters both.
 */
using Brelvo.Engine.UI.Fonts;
using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI.Controls;

public partial class Slider
{
    const float ValueWidth = 72, LeastTrack = 120;

    readonly TextBlock _text = new();
    /// <summary>
    /// The value that _text was written for; null makes the next Paint write it anew, so Describe
    /// runs on a change and not on each frame.
    /// </summary>
    float? _shown;

    /// <summary>Where the middle of the knob goes.</summary>
    Rect Track => new(0, (Size.Y - Theme.Size.SliderTrack) / 2, Size.X - (Describe != null ? ValueWidth : 0), Theme.Size.SliderTrack);

    protected override Vector2 MeasureContent(Vector2 offered)
    {
        _shown = null; // another language may write it otherwise
        return new(float.IsFinite(offered.X) ? offered.X : LeastTrack + (Describe != null ? ValueWidth : 0), Theme.Size.Choice);
    }

    protected override void Paint(Painter painter)
    {
        var track = Track;
        float strength = IsUsable ? 1 : Theme.State.Disabled, radius = track.Height / 2;
        painter.Box(track, Theme.Surface.Well, radius);
        painter.Outline(track.Grow(1), Theme.Line.Normal, Theme.Stroke.Hair, radius + 1);
        painter.Box(track with { Width = track.Width * Part }, Theme.Accent.Base.Fade(strength), radius);
        // With width 300 and a described value the track is 228 wide, so a Part of .25 puts the
        // knob's middle at 57.
        var knob = new Vector2(track.X + track.Width * Part, track.Center.Y);
        float half = Theme.Size.SliderKnob / 2;
        painter.Shadow(new(knob - new Vector2(half), new(2 * half)), Theme.Shadow.Knob, half);
        painter.Disc(knob, half, Theme.Line.Focus.Fade(strength));
        if (Describe == null) return;
        if (_shown != _value) { _text.Set(Describe(_value), Theme.Type.Label); _shown = _value; }
        painter.Text(_text, new(track.Right, (Size.Y - _text.Size.Y) / 2, ValueWidth, _text.Size.Y), painter.Foreground, Align.End);
    }
}
