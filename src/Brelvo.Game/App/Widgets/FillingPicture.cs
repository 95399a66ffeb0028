namespace Brelvo.Game.App.Widgets;

/// <summary>A picture that fills its box and is never stretched: what stands over is cut off.</summary>
public sealed class FillingPicture : Widget
{
    public Texture? Picture { get; set; }
    /// <summary>Which part of a picture that is too high is seen: 0 its top, 1 its foot.</summary>
    public float Seen { get; set; } = .5f;
    /// <summary>Where its foot begins to go over into the plate below, so that words can stand there: 0 at its top, 1 for a picture that doesn't.</summary>
    public float SinksFrom { get; set; } = 1;

    protected override void Paint(Painter painter)
    {
        if (Picture != null)
        {
            float shape = Size.X / Size.Y, wide = MathF.Min(Picture.Width, Picture.Height * shape), high = wide / shape;
            painter.Picture(
                Picture, new(default, Size), Color.White, new((Picture.Width - wide) / 2, (Picture.Height - high) * Seen, wide, high),
                Theme.Radius.Panel, roundsBelow: false);
        }
        if (SinksFrom >= 1) return;
        Color plate = Theme.Surface.Panel.Color with { A = 255 };
        painter.Box(new(0, Size.Y * SinksFrom, Size.X, Size.Y * (1 - SinksFrom) + 1), plate.Fade(0), plate);
    }
}
