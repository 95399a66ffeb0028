using Brelvo.Game.Multiplayer;

namespace Brelvo.Game.Services.Portals;

/// <summary>Buttons over a run that only this portal has. A build for it hangs them into the game scene.</summary>
public sealed class CrazyGamesGameplayUIController : AddressableWindow
{
    public Button? _onMenuPauseButton, _createSameLobbyAfterWinButton;
    public SimpleWindowGameObject? _joinMultiplayerWindow;

    protected override void OnStart()
    {
        UpdateMultiplayerButton();
        Listen(GameEventsManager.OnLevelComplete, UpdateMultiplayerButton);
    }

    public void UpdateMultiplayerButton()
    {
        foreach (var part in (Widget?[])[_onMenuPauseButton, _joinMultiplayerWindow, _createSameLobbyAfterWinButton]) part?.SetActive(false);
    }

    /// <summary>Back to the menu, and from there into the same room.</summary>
    public static void RestartInLobby()
    {
        CrazyGamesWebGL.ContinueMultiplayerLobby = MultiplayerController.Race != null;
        if (MultiplayerController.Race?.SessionHandle?.Session.Properties is { } room)
            CrazyGamesWebGL.InviteRoomParameters = new[]
            {
                MultiplayerProperties.LevelIdName, MultiplayerProperties.LevelModeName, MultiplayerProperties.CodeName,
            }
                .Where(room.ContainsKey).ToDictionary(name => name, name => $"{room[name]}");
        GameEventsManager.BackToMenu();
    }

    public void ContinueTutorial() => _joinMultiplayerWindow?.Disable();
    public static void SkipTutorial() => GameEventsManager.BackToMenu();
}
