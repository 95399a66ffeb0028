namespace Brelvo.Game.Multiplayer.Windows;

/// <summary>A line of the chat; one without a racer comes from the game.</summary>
public sealed record ChatLine(RacerView? From, string Text, string Time = "");

/// <summary>The whole chat with a field to write in. What others typed is shown letter by letter, never read as markup.</summary>
public sealed class ChatPanel : Column
{
    /// <summary>Its tab in the pause.</summary>
    public const string Title = "chat.title";

    /// <summary>So near to the end the line tells how long it is.</summary>
    const int TellsBefore = 50;

    static readonly int Most = ChatRules.All.MostCharacters - 1;

    readonly Column _lines = new() { Gap = Theme.Space.X3 };
    readonly ScrollView _view;
    readonly Label _count = new() { IsNote = true, Place = Anchor.Right, Margin = new(0, 0, Theme.Space.X3, 0), ActiveSelf = false };

    public ChatPanel()
    {
        (Padding, Gap) = (Theme.Space.X4, Theme.Space.X4);
        Field = new TextField("chat.placeholder") { MostCharacters = Most, OnChange = Tell, OnSubmit = Send };
        Children.Add(
        [
            _view = new ScrollView { Grow = 1, Padding = 4, Children = { _lines } },
            new Row { Gap = Theme.Space.X2, Children = { new Layer { Grow = 1, Height = Theme.Size.Field, Children = { Field, _count } }, new Button("chat.send") { Kind = ButtonKind.Primary, Icon = "send", OnClick = () => Send(Field.Text) } } },
        ]);
        Field.Place = Anchor.Fill;
        Corner = new Row { Gap = Theme.Space.X2, Children = { new Label("chat.shown") { IsNote = true }, InRace } };
    }

    /// <summary>What stands at the right end of the tabs' line.</summary>
    public Widget Corner { get; }

    public TextField Field { get; }
    /// <summary>Whether the last lines also stand in the race.</summary>
    public Switch InRace { get; } = new();
    public Action<string>? OnSend { get; set; }

    void Send(string text)
    {
        if (string.IsNullOrWhiteSpace(text)) return;
        OnSend?.Invoke(text);
        Field.Text = "";
        Tell("");
    }

    void Tell(string text)
    {
        _count.SetActive(text.Length >= Most - TellsBefore);
        _count.Write($"{text.Length} / {Most}");
    }

    public void Show(IEnumerable<ChatLine> lines)
    {
        _lines.Refill(lines.TakeLast(ChatRules.All.Lines).Select(Line));
        // How long they are is known in the next frame.
        Fade.Run(async life => { await MainThread.NextFrame(life); _view.ScrollTo(float.MaxValue); });
    }

    static Widget Line(ChatLine line)
    {
        if (line.From is not { } from) return new Label { Text = line.Text, IsNote = true, Margin = new(Theme.Space.X4, 0, 0, 0) };
        var head = new Row { Gap = Theme.Space.X2, Children = { new Label { Text = from.Name, Style = Theme.Type.Label, Tone = from.Color } } };
        foreach (var role in from.Roles) if (role != Role.You) head.Add(role.Chip());
        head.Add(new Label { Text = line.Time, IsNote = true });
        return new Row { Gap = Theme.Space.X3, Across = Align.Stretch, Children = { new Band(from.Color, 0), new Column { Grow = 1, Children = { head, new Label { Text = line.Text } } } } };
    }
}

/// <summary>The last lines during a race, and the keys that lead to the others.</summary>
public sealed class ChatFeed : Panel
{
    const int LinesInRace = 3;

    readonly Column _lines = new() { Gap = 2 };

    public ChatFeed()
    {
        (Width, Surface, Border, Radius, Padding, CatchesPointer) = (268, Theme.Surface.HudPlate, Color.Clear, Theme.Radius.Control, new(Theme.Space.X3, Theme.Space.X2), false);
        Add(new Column { Gap = Theme.Space.X2, Children = { _lines, new Row { Gap = Theme.Space.X6, Children = { new KeyHint(ChatPanel.Title, Key.U), new KeyHint("race.players", Key.P) } } } });
    }

    public void Show(IEnumerable<ChatLine> lines) => _lines.Refill(lines.TakeLast(LinesInRace).Select(line =>
        line.From is { } from
            ? (Widget)new Row { Gap = Theme.Space.X2, Across = Align.Start, Children = { new Label { Text = from.Name, Style = Theme.Type.Label, Tone = from.Color }, new Label { Text = line.Text, Grow = 1, MostLines = 2 } } }
            : new Label { Text = line.Text, IsNote = true }));
}
