namespace Brelvo.Game.Hud.Tutorials;

/// <summary>
/// A lesson above the speed and the jump, so that what it speaks of stays in sight. With a button it waits until it is
/// read, and a click anywhere presses it; without one the player does what it says.
/// </summary>
sealed class Lesson : Layer, IFocusHolder, IPointerClick
{
    const float Extent = 584, PictureWidth = 132, Bottom = 130;

    readonly Button? _understood;

    public Control? FirstFocus { get; }
    public Control? LastFocus { get; set; }

    /// <param name="enough">Ends it for good.</param>
    public Lesson(Widget picture, string title, Widget text, Button? understood = null, Button? enough = null)
    {
        (Place, ActiveSelf, CatchesPointer, FirstFocus) = (Anchor.Fill, false, understood != null, _understood = understood);
        picture.Place = Anchor.Center;
        var content = new Column
        {
            Children =
            {
                new Row
                {
                    Padding = Theme.Space.X6,
                    Children =
                    {
                        new Layer { Width = PictureWidth, Height = Theme.Size.Row, Children = { picture } },
                        new Column { Grow = 1, Gap = Theme.Space.X1, Children = { new Label(title) { Style = Theme.Type.Heading }, text } },
                    },
                },
            },
        };
        if (understood != null)
            content.Children.Add(
            [
                new Divider(),
                new Row
                {
                    Height = Theme.Size.WindowFooter, Padding = new(Theme.Space.X4, 0), Gap = Theme.Space.X3, Pack = Align.End,
                    Children = { enough == null ? [] : (Widget[])[enough], understood },
                },
            ]);
        var plate = new Panel
        {
            Width = Extent, Place = new(Anchor.Bottom, 0, -Bottom), Border = Theme.Line.Normal, Shadow = Theme.Shadow.Window,
            Children = { content },
        };
        Add(plate);
        Add(new Appearing { Moves = plate });
    }

    public void OnPointerClick(PointerEvent pointer) => _understood?.OnPointerClick(pointer);
}
