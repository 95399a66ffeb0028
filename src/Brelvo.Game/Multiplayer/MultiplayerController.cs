using Brelvo.Game.Level;

namespace Brelvo.Game.Multiplayer;

/// <summary>The connection to other players.</summary>
public class MultiplayerController : MonoSingleton<MultiplayerController>, IRace
{
    /// <summary>The current or coming run is a race against others.</summary>
    public bool EnabledMultiplayer { get; set { field = value; Play.Race = value ? this : null; } }

    /// <summary>While the player races against others; nothing when he runs alone.</summary>
    public static MultiplayerController? Race => Play.Race as MultiplayerController;

    public bool IsConnected { get; protected set; } = true;

    /// <summary>Whether the race counts: enough others are in it.</summary>
    public bool EnoughPlayersToPlay { get; protected set; }

    public bool EnoughPlayersToComplete { get; protected set; }

    public float LikesMultiplier { get; protected set; } = 1;

    public float? RemainingTime => MultiplayerLevelBestTime.InstanceOrNone?.RemainingTime;

    protected override void Init()
    {
        Object.KeepAcrossScenes();
        Listen(SceneLoader.OnSessionLeft, () => EnabledMultiplayer = false);
    }
}
