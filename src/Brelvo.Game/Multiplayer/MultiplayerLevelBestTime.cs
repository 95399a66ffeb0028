namespace Brelvo.Game.Multiplayer;

/// <summary>The race's clock. Every game scene holds one, alone too.</summary>
public class MultiplayerLevelBestTime : MonoSingleton<MultiplayerLevelBestTime>
{
    /// <summary>Seconds left in the race.</summary>
    public float RemainingTime { get; set; }
}
