namespace Brelvo.Game.App.Widgets;

/// <summary>A long text, by its key.</summary>
public sealed class ReadingWindow : Window
{
    const float High = 300;

    public ReadingWindow(string title, string text) : base(title)
    {
        (Extent, HearsEscape) = (Theme.Size.WindowMedium, true);
        Content.Add(new ScrollView { Height = High, Children = { new Column { Children = { new Label(text) } } } });
    }
}
