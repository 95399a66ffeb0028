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

    /// <summary>Lets the player read something: on the publisher's page where he has one, else here.</summary>
    /// <param name="over">What the window comes in front of.</param>
    public static void Read(string page, string title, SceneObject over)
    {
        if (Link.Open(page)) return;
        var text = new ReadingWindow(title, $"{title}_text");
        text.OnClosed = text.Destroy;
        over.Add(text);
        text.Open();
    }
}
