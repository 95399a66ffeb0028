namespace Brelvo.Game.App.Widgets;

/// <summary>A long text, by its key.</summary>
public sealed class ReadingWindow : Window
{
    public ReadingWindow(string title, string text) : base(title)
    {
        (Extent, HearsEscape) = (Theme.Size.WindowMedium, true);
        Content.Add(new ScrollView { Height = Theme.Size.WindowSmall, Children = { new Label(text) } });
    }
}
