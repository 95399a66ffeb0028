/*
 * Paints the on-off mark as a pill with a sliding knob. One number, way, runs from 0 for off to 1
 * for on and drives the colours, the fading outline and the knob together, so they stay in step.
 */
using Brelvo.Engine.Drawing;
using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI.Controls;

/// <summary>A setting that takes effect at once.</summary>
public sealed class Switch : OnOff
{
    Glide _way;

    public Switch() { }
    public Switch(string key) : base(key) { }

    protected override Vector2 MarkSize => new(Theme.Size.SwitchWidth, Theme.Size.SwitchHeight);
    protected override float RingRadius => Theme.Size.SwitchHeight / 2;

    protected override void PaintMark(Painter painter, Rect box)
    {
        float way = _way.Toward(IsOn, Theme.Motion.Fast), strength = IsUsable ? 1 : Theme.State.Disabled, inset = (box.Height - Theme.Size.SwitchKnob) / 2;
        painter.Box(box, Color.Lerp(Theme.Surface.Well, Theme.Accent.Base, way).Fade(strength), box.Height / 2);
        painter.Outline(box, Theme.Line.Normal.Fade(1 - way), Theme.Stroke.Hair, box.Height / 2);
        // Off, the middle lies half a height from the left end. With a box of 40 by 22 it goes
        // from 11 to 11 + 19 = 30.
        var knob = new Vector2(box.X + inset + Theme.Size.SwitchKnob / 2 + way * (box.Width - box.Height + 1), box.Center.Y);
        painter.Disc(knob, Theme.Size.SwitchKnob / 2, Color.Lerp(Theme.Text.Secondary, Theme.Text.OnAccent, way).Fade(strength));
    }
}
