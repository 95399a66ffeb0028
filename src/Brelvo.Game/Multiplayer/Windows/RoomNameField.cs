namespace Brelvo.Game.Multiplayer.Windows;

/// <summary>
/// The name of a private room; at first that of the last one, so that who has left finds back. A longer one stays as it was typed and is
/// refused in words: cut, it would lead to another room.
/// </summary>
public sealed class RoomNameField : Column
{
    public const int MostCharacters = 16;

    readonly Label _tooLong = new("races.too_long", MostCharacters) { Style = Theme.Type.Caption, Tone = Theme.Status.Danger, ActiveSelf = false };

    /// <param name="placeholder">By its key.</param>
    public RoomNameField(string placeholder)
    {
        Gap = Theme.Space.X1;
        Children.Add([Field = new TextField(placeholder) { Text = LobbyController.RoomName, Icon = "users", OnChange = name => Check(name) }, _tooLong]);
    }

    public TextField Field { get; }

    /// <summary>False, and it says so, when a name has too many letters.</summary>
    public bool Check(string name)
    {
        _tooLong.SetActive(name.Length > MostCharacters);
        return !_tooLong.ActiveSelf;
    }
}
