namespace Brelvo.Game.Hud;

/// <summary>A point where the player looks. Its child is seen when something there can be hit.</summary>
public sealed class Crosshair : Layer
{
    const float Radius = 2.5f, Rim = 1;

    public Crosshair()
    {
        Width = Height = Theme.Size.IconLarge;
        Add(Target);
    }

    public Widget Target { get; } = new() { Painted = PaintTarget };

    protected override void Paint(Painter painter)
    {
        painter.Disc(Size / 2, Radius + Rim, Theme.Surface.HudPlate);
        painter.Disc(Size / 2, Radius, Color.White);
    }

    // Four short arcs around the point.
    static void PaintTarget(Painter painter)
    {
        float size = Theme.Size.IconLarge;
        for (int i = 0; i < 4; i++) painter.Arc(new(size / 2), size / 2, Theme.Stroke.Normal, i / 4f + .06f, i / 4f + .19f, Theme.Accent.Bright);
    }
}
