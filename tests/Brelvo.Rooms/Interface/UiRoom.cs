namespace Brelvo.Rooms.Interface;

/// <summary>Shows widgets on a page, below its title.</summary>
public abstract class UiRoom : Room
{
    protected abstract Widget Content();

    public override void Build(Scene scene) => scene.Add(new Canvas
    {
        Children = { new Panel { Surface = Theme.Surface.Page.Color with { A = 255 }, Border = Color.Clear, Radius = 0 }, Content() },
    });
}
