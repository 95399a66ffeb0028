/*
 * Shows the newest chat lines during a race, above the hints for the keys that open the chat and
 * the players. While it is active, Follow redraws it whenever a line comes. It only reads the
 * unread count; ChatBox sets that to zero when it shows the lines.
 */
using Brelvo.Game.Multiplayer.Chat;

namespace Brelvo.Game.Multiplayer.Windows;

/// <summary>The last lines during a race, and the keys that lead to the others.</summary>
public sealed class ChatFeed : Panel
{
    const int LinesInRace = 3;
    /// <summary>So many, with the name, stand beside it. Longer words begin below.</summary>
    const int LettersBeside = 32;

    readonly Badge _unread = new() { ActiveSelf = false };

    public ChatFeed()
    {
        (Width, Padding, CatchesPointer) = (268, new(Theme.Space.X3, Theme.Space.X2), false);
        (Surface, Border, Radius) = (Theme.Surface.HudPlate, Color.Clear, Theme.Radius.Control);
        var keys = new Row
        {
            Gap = Theme.Space.X6,
            Children =
            {
                new Row { Gap = Theme.Space.X2, Children = { new KeyHint(ChatBox.Title, Key.Enter, Key.PadSelect), _unread } },
                new KeyHint("race.players", Key.P, Key.PadStart),
            },
        };
        Add(new Column { Gap = Theme.Space.X2, Children = { Lines, keys } });
        Add(new WhileActive(Follow));
    }

    /// <summary>The player may hide them; the keys stay.</summary>
    public Column Lines { get; } = new() { Gap = 2 };

    void Follow(Component life)
    {
        if (ChatController.OfRace is not { } chat) return;
        life.Listen(ChatController.OnLine, Refresh);
        // Lines may have come while the feed was inactive, so it doesn't wait for the next one.
        Refresh();

        void Refresh()
        {
            _unread.Count = chat.Unread;
            // Counts only for a player who hides the chat; otherwise the lines themselves can be
            // read here.
            _unread.SetActive(chat.Unread > 0 && SaveSettingsValues.HIDE_CHAT);
            Show(chat.Lines);
        }
    }

    /// <summary>
    /// Keeps their order: of five lines the third, fourth and fifth remain, the newest last.
    /// </summary>
    public void Show(IEnumerable<ChatMessage> lines) => Lines.Refill(lines.TakeLast(LinesInRace).Select(Line));

    static Widget Line(ChatMessage line)
    {
        if (line.From is not { } from) return new Label { Text = line.Text, Style = Theme.Type.Caption, Tone = line.Tone ?? Theme.Text.Secondary };
        var name = new Label { Text = from.Name, Style = Theme.Type.Label, Tone = from.Color };
        var words = new Label { Text = line.Text, Grow = 1, MostLines = 2 };
        // Letters are counted, not measured: a name of 6 with a text of 26 makes 32 and stays
        // beside it, one letter more puts the words below.
        return from.Name.Length + line.Text.Length <= LettersBeside
            ? new Row { Gap = Theme.Space.X2, Across = Align.Start, Children = { name, words } }
            : new Column { Children = { name, words } };
    }
}
