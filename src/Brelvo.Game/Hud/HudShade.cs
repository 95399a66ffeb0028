namespace Brelvo.Game.Hud;

/// <summary>Darkens the upper and the lower edge of the world, so that the texts there can be read in front of a bright sky.</summary>
public sealed class HudShade : Widget
{
    const float Top = 130, Bottom = 150, Alpha = .62f;

    protected override void Paint(Painter painter)
    {
        var dark = Theme.Surface.Well.Fade(Alpha);
        var clear = dark with { A = 0 };
        painter.Box(new(0, 0, Size.X, Top), dark, clear);
        painter.Box(new(0, Size.Y - Bottom, Size.X, Bottom), clear, dark);
    }
}
