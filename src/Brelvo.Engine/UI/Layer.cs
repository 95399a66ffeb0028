namespace Brelvo.Engine.UI;

/// <summary>Children over one another, each at its own <see cref="Widget.Place"/>.</summary>
public class Layer : Widget
{
    protected override void ArrangeContent(Vector2 size)
    {
        foreach (var child in Shown)
            child.Arrange(new(child.Place.X, child.Place.Y, size.X, size.Y), child.Place.AlongX, child.Place.AlongY);
    }
}
