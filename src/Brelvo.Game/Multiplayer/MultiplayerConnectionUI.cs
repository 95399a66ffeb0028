/*
 * Builds a hidden window once and opens it when the controller reports a lost connection during a
 * race. Going on alone passes through the controller, which ends the race but not the run; a new
 * connection only hides the window.
 */
namespace Brelvo.Game.Multiplayer;

/// <summary>Says that the connection was lost in the middle of a race. The run stands still until the player has chosen how it goes on.</summary>
public sealed class MultiplayerConnectionUI : Component
{
    readonly Window _connectionLostWindow = new("race.lost") { ActiveSelf = false, HearsEscape = true };

    protected override void OnAwake()
    {
        _connectionLostWindow.OnBack = ContinueOffline;
        _connectionLostWindow.Content.Add(new Label("race.lost_text") { Style = Theme.Type.Lead, Tone = Theme.Text.Secondary });
        _connectionLostWindow.Footer.Add(
        [
            new Button("race.to_menu") { Icon = "exit", OnClick = GameEventsManager.BackToMenu }, new Spacer(),
            new Button("race.go_on_alone") { Kind = ButtonKind.Primary, Icon = "play", OnClick = ContinueOffline },
        ]);
        Object.Add(new Canvas { Order = 2, FollowsInterfaceSize = true, Children = { _connectionLostWindow } });
    }

    protected override void OnEnable()
    {
        if (MultiplayerController.Race is not { } race) return;
        Listen(MultiplayerEventsManager.OnConnected, () => _connectionLostWindow.SetActive(false));
        Listen(MultiplayerEventsManager.OnConnectionLost, _connectionLostWindow.Open);
        // The line can break while the level is still loading, when ConnectionLost is raised
        // before this component listens. IsConnected stays false after that, so the window still
        // opens.
        if (!race.IsConnected) _connectionLostWindow.Open();
    }

    void ContinueOffline()
    {
        // Sets EnabledMultiplayer to false, which clears Play.Race, then raises OnContinueOffline.
        MultiplayerController.Instance!.DisconnectAndContinue();
        _connectionLostWindow.Close();
    }
}
