using Brelvo.Engine.UI.Painting;

namespace Brelvo.Engine.UI.Controls;

/// <summary>A thin line between groups: lying in a column, standing in a row.</summary>
public sealed class Divider : Widget
{
    protected override Vector2 MeasureContent(Vector2 offered) => new(Theme.Stroke.Hair);
    protected override void Paint(Painter painter) => painter.Box(new(default, Size), Theme.Line.Soft);
}
