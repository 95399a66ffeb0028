/*
 * Lays its children on a painted plate, inside the padding. All shown children get the same inner
 * box, so several of them lie over each other unless a container arranges them.
 */
using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI.Controls;

/// <summary>A plate that things lie on. The pointer does not go through it.</summary>
public class Panel : Widget
{
    public Panel() => CatchesPointer = true;

    public Tone Surface { get; set; } = Theme.Surface.Panel;
    public Tone Border { get; set; } = Theme.Line.Soft;
    public float Radius { get; set; } = Theme.Radius.Panel;
    /// <summary>For what floats above the page.</summary>
    public Shadow? Shadow { get; set; }
    public Edges Padding { get; set => Change(ref field, value); }

    /// <summary>
    /// The children are offered only what the padding leaves, and it is added again to what they
    /// ask for.
    /// </summary>
    protected override Vector2 MeasureContent(Vector2 offered) => base.MeasureContent(offered - Padding.Size) + Padding.Size;

    protected override void ArrangeContent(Vector2 size)
    {
        foreach (var child in Shown) child.Arrange(new Rect(default, size).Without(Padding));
    }

    protected override void Paint(Painter painter)
    {
        // Shadow, plate, outline: the order matters, as later ones cover earlier ones.
        if (Shadow != null) painter.Shadow(new(default, Size), Shadow, Radius);
        painter.Box(new(default, Size), Surface, Radius);
        painter.Outline(new(default, Size), Border, Theme.Stroke.Hair, Radius);
    }
}
