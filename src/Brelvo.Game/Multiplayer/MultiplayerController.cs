namespace Brelvo.Game.Multiplayer;

/// <summary>The connection to other players.</summary>
public class MultiplayerController : MonoSingleton<MultiplayerController>
{
    /// <summary>The current or coming run is a race against others.</summary>
    public bool EnabledMultiplayer { get; set; }

    /// <summary>While the player races against others; nothing when he runs alone.</summary>
    public static MultiplayerController? Race => InstanceOrNone is { EnabledMultiplayer: true } race ? race : null;

    /// <summary>False once the session was lost in the middle of a race.</summary>
    public bool IsConnected { get; protected set; } = true;

    /// <summary>Whether the race counts: enough others are in it.</summary>
    public bool EnoughPlayersToPlay { get; protected set; }

    /// <summary>Whether a finished race has had enough players to count. Alone it never does.</summary>
    public bool EnoughPlayersToComplete { get; protected set; }

    protected override void Init() => Object.KeepAcrossScenes();
}
