/*
 * Draws the picture over the whole widget and then, with or without a picture, fades the lower 60
 * percent into the panel's colour: at a height of 200, from 80 down.
 */
namespace Brelvo.Game.Menu.Selection;

/// <summary>The level's picture, which ends in the plate below it.</summary>
sealed class LevelImage : Widget
{
    public Texture? Picture { get; set; }

    protected override void Paint(Painter painter)
    {
        var box = new Rect(default, Size);
        Color plate = Theme.Surface.Panel.Color with { A = 255 };
        if (Picture != null) painter.Picture(Picture, box, Color.White, null, Theme.Radius.Panel, roundsBelow: false);
        painter.Box(box with { Y = Size.Y * .4f, Height = Size.Y * .6f }, plate.Fade(0), plate);
    }
}
