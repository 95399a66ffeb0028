namespace Brelvo.Game.Level;

/// <summary>What a run has to know of the race that it belongs to.</summary>
public interface IRace
{
    /// <summary>False once the session was lost in the middle of the race.</summary>
    bool IsConnected { get; }
    /// <summary>Whether a finished race has had enough players to count. Alone it never does.</summary>
    bool EnoughPlayersToComplete { get; }
    /// <summary>Seconds left; nothing while no clock runs.</summary>
    float? RemainingTime { get; }
    /// <summary>What likes are worth in it: the more players, the more.</summary>
    float LikesMultiplier { get; }
}
