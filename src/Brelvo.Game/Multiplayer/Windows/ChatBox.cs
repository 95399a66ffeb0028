using Brelvo.Game.Multiplayer.Chat;

namespace Brelvo.Game.Multiplayer.Windows;

/// <summary>A line of the chat; one without a racer comes from the game.</summary>
/// <param name="Tone">Where it differs from the usual.</param>
/// <param name="IsNews">Tells what happens on the way. The next one takes its place, so that news never push words away.</param>
public sealed record ChatMessage(RacerView? From, string Text, string Time = "", Tone? Tone = null, bool IsNews = false);

/// <summary>The whole chat with a field to write in. What others typed is shown letter by letter, never read as markup.</summary>
public sealed class ChatBox : Column
{
    /// <summary>Its tab in the pause.</summary>
    public const string Title = "chat.title";

    /// <summary>So near to the end the line tells how long it is.</summary>
    const int TellsBefore = 50;

    static readonly int Most = ChatRules.All.MostCharacters - 1;

    readonly Column _lines = new() { Gap = Theme.Space.X3 };
    readonly ScrollView _view;
    readonly Label _count = new() { IsNote = true, Place = Anchor.Right, Margin = new(0, 0, Theme.Space.X3, 0), ActiveSelf = false };

    public ChatBox()
    {
        (Padding, Gap) = (Theme.Space.X4, Theme.Space.X4);
        // It takes more than can be sent, so that a long line can be made shorter.
        Field = new TextField("chat.placeholder") { MostCharacters = 2 * Most, OnChange = Tell, OnSubmit = Send };
        Children.Add(
        [
            _view = new ScrollView { Grow = 1, Padding = 4, Children = { _lines } },
            new Row
            {
                Gap = Theme.Space.X2,
                Children =
                {
                    new Layer { Grow = 1, Height = Theme.Size.Field, Children = { Field, _count } },
                    new Button("chat.send") { Kind = ButtonKind.Primary, Icon = "send", OnClick = () => Send(Field.Text) },
                },
            },
        ]);
        Field.Place = Anchor.Fill;
        Corner = new Row { Gap = Theme.Space.X2, ActiveSelf = false, Children = { new Label("chat.shown") { IsNote = true }, InRace } };
        InRace.OnChange = isOn =>
        {
            SaveSettingsValues.HIDE_CHAT = !isOn;
            SaveManager.SaveAllDatas();
            BeginToWrite();
        };
        Add(new WhileActive(Follow));
    }

    /// <summary>What stands at the right end of the tabs' line.</summary>
    public Widget Corner { get; }

    public TextField Field { get; }
    /// <summary>Whether the last lines also stand in the race.</summary>
    public Switch InRace { get; } = new();
    /// <summary>The player has nothing more to say.</summary>
    public Action? OnLeave { get; init; }

    /// <summary>Whoever turned to it with the mouse writes at once. With the keys he goes on to what is beside it.</summary>
    public void BeginToWrite() { if (Devices.Last == Device.Mouse) Focus.Set(Field, false); }

    void Follow(Component life)
    {
        Corner.SetActive(true);
        life.Life.OnEnd(() => Corner.SetActive(false));
        if (ChatController.OfRace is not { } chat) return;
        life.Listen(ChatController.OnLine, Refresh);
        InRace.IsOn = !SaveSettingsValues.HIDE_CHAT;
        Refresh();

        void Refresh()
        {
            chat.Unread = 0;
            Show(chat.Lines);
        }
    }

    void Send(string text)
    {
        if (string.IsNullOrWhiteSpace(text)) OnLeave?.Invoke();
        else if (ChatController.OfRace?.InputSubmitted(text) == true) Tell(Field.Text = "");
    }

    void Tell(string text)
    {
        _count.SetActive(text.Length >= Most - TellsBefore);
        _count.Tone = text.Length > Most ? Theme.Status.Danger : Theme.Text.Secondary;
        _count.Write($"{text.Length} / {Most}");
    }

    public void Show(IEnumerable<ChatMessage> lines)
    {
        _lines.Refill(lines.Select(Line));
        // How long they are is known in the next frame.
        Fade.Run(async life => { await MainThread.NextFrame(life); _view.ScrollTo(float.MaxValue); });
    }

    static Widget Line(ChatMessage line)
    {
        if (line.From is not { } from)
            return new Label
            {
                Text = line.Text, Style = Theme.Type.Caption, Tone = line.Tone ?? Theme.Text.Secondary, Margin = new(Theme.Space.X4, 0, 0, 0),
            };
        var head = new Row { Gap = Theme.Space.X2, Children = { new Label { Text = from.Name, Style = Theme.Type.Label, Tone = from.Color } } };
        head.Children.Add(Role.Signs([.. from.Roles.Where(role => role != Role.You)]));
        head.Add(new Label { Text = line.Time, IsNote = true });
        return new Row
        {
            Gap = Theme.Space.X3, Across = Align.Stretch,
            Children = { new Band(from.Color, 0), new Column { Grow = 1, Children = { head, new Label { Text = line.Text } } } },
        };
    }
}
