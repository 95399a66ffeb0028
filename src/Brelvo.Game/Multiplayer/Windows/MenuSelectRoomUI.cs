/*
 * Takes a room's name from the keyboard, the digit buttons or the clipboard and hands it to the
 * action given at opening. OpenSelectRoomUI has to come first, since it sets that action and the
 * level's text. The digit and edit buttons work on the same text field, and the play button and
 * submitting the field both end in Play.
 */
using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer.Ways;

namespace Brelvo.Game.Multiplayer.Windows;

/// <summary>Names the private room in which friends meet on a level. The name stays from one time to the next.</summary>
public sealed class MenuSelectRoomUI : MenuWindow
{
    readonly Label _where = new() { Tone = Theme.Text.Secondary };
    readonly RoomNameField _name = new("lobby.room_name");
    readonly Button _buttonPlay = new("races.race") { Kind = ButtonKind.Primary, Icon = "flag", MinWidth = 148 };
    Action<string>? _enter;

    TextField _roomName => _name.Field;

    public MenuSelectRoomUI() : base("lobby.private")
    {
        var digits = new Row { Gap = Theme.Space.X1 };
        foreach (string digit in "1234567890".Select(letter => $"{letter}"))
            digits.Add(new Button { Format = ButtonFormat.Small, Grow = 1, Content = { new Label { Text = digit } }, OnClick = () => InputMessage(digit) });
        var edit = new Row
        {
            Gap = Theme.Space.X1, Children = { Key("lobby.paste", PasteMessage), Key("lobby.erase", BackMessage), Key("lobby.clear", ClearMessage) },
        };
        Content.Add([_where, _name, digits, edit]);
        Footer.Add([new Spacer(), _buttonPlay]);
        _buttonPlay.OnClick = Play;
        _roomName.OnSubmit = _ => Play();

        static Button Key(string text, Action press) => new(text) { Format = ButtonFormat.Small, Grow = 1, OnClick = press };
    }

    /// <param name="enter">The way into the room of that name.</param>
    public void OpenSelectRoomUI(LevelInformation level, Action<string> enter)
    {
        _enter = enter;
        (_where.Key, _where.Values) = ("lobby.private_text", [level.TranslatedName]);
        _buttonPlay.Interactable = RemoteConfigController.MultiplayerEnabled;
        // A name from an earlier opening is kept; the default fills an empty field.
        if (_roomName.Text == "") _roomName.Text = SaveManager.USER_PROMO_ID2; // his own room, unless he knows another
    }

    /// <summary>For those who have no keyboard at hand.</summary>
    internal void InputMessage(string text)
    {
        SoundPlayer.InstanceOrNone?.PlayInterfaceClick2();
        // The limit is tested before adding, so it holds exactly for one character at a time, as
        // the digit buttons send it.
        if (_roomName.Text.Length < RoomNameField.MostCharacters) _roomName.Text += text;
    }

    void BackMessage()
    {
        SoundPlayer.InstanceOrNone?.PlayInterfaceClick2();
        if (_roomName.Text != "") _roomName.Text = _roomName.Text[..^1];
        _name.Check(_roomName.Text);
    }

    void ClearMessage()
    {
        SoundPlayer.InstanceOrNone?.PlayInterfaceClick2();
        _roomName.Text = "";
        _name.Check("");
    }

    internal void PasteMessage()
    {
        SoundPlayer.InstanceOrNone?.PlayInterfaceClick2();
        // Drops control characters, such as the line break at the end of a copied line.
        string text = string.Concat(Clipboard.Text.Where(letter => !char.IsControl(letter)));
        // A text that fails the check leaves the field as it was.
        if (_name.Check(text)) _roomName.Text = text;
    }

    void Play()
    {
        // Submitting the field gets here without the button, so whether the button is usable has
        // to be asked again.
        if (!_buttonPlay.IsUsable || !_name.Check(_roomName.Text)) return;
        if (!MultiplayerStartScreen.CanPlayMultiplayer(true)) return; // the network may have gone while he typed
        // The window closes before the action runs; the other way round, Disable would come after
        // whatever the action opened.
        Disable();
        _enter?.Invoke(_roomName.Text);
    }
}
