namespace Brelvo.Game.Multiplayer;

/// <summary>The connection to other players.</summary>
public class MultiplayerController : MonoSingleton<MultiplayerController>
{
    /// <summary>The current or coming run is a race against others.</summary>
    public bool EnabledMultiplayer { get; set; }

    protected override void Init() => Object.KeepAcrossScenes();
}
