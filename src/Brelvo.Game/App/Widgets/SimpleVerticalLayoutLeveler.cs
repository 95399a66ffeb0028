namespace Brelvo.Game.App.Widgets;

/// <summary>Puts the children of a layer one below the other when asked, and lets them move freely in between.</summary>
public sealed class SimpleVerticalLayoutLeveler : Component
{
    public float spacing = 5;

    public void Rebuild()
    {
        // Counted at the middles: only the first child brings half of its height.
        float y = 0;
        foreach (var child in Object.Children)
        {
            if (child is not Widget { ActiveSelf: true } widget) continue;
            if (y == 0) y += widget.Size.Y / 2;
            widget.Place = new(Anchor.TopLeft, widget.Place.X, y - widget.Size.Y / 2);
            y += widget.Size.Y + spacing;
        }
    }
}
