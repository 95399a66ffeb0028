namespace Brelvo.Game.Level;

/// <summary>What a race adds to a run.</summary>
public sealed partial class LevelGameData
{
    /// <summary>Likes collected in a race.</summary>
    public int BonusLikesCount { get; set; }
}
