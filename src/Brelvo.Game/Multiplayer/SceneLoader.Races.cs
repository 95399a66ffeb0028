using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer;

namespace Brelvo.Game.App.Loading;

/// <summary>The way into a race.</summary>
public sealed partial class SceneLoader
{
    /// <summary>Starts a race: the session stays open while the level loads.</summary>
    public void LoadSceneMultiplayerWithoutShutdown(INetworkRunner networkRunner, LevelInformation levelInformation)
    {
        _networkRunner = networkRunner;
        MultiplayerController.Instance?.EnabledMultiplayer = true;
        LoadLevel(levelInformation, false, true);
    }
}
