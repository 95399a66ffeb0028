namespace Brelvo.Game.Level;

/// <summary>What winning pays, level by level.</summary>
public sealed class LevelWinReward(IReadOnlyList<LevelWinReward.LevelWinRewardInfo> rows)
{
    /// <param name="RewardFirstPassLevel">Coins for the first win, beside those for every win.</param>
    /// <param name="Likes">For a won race.</param>
    public readonly record struct LevelWinRewardInfo(LevelInformation LevelInformation, int RewardFirstPassLevel, int RewardPassLevel, int Likes);

    public LevelWinRewardInfo GetRewardInfo(LevelInformation level)
    {
        foreach (var row in rows) if (row.LevelInformation == level) return row;
        Log.Error("Level information about win rewards is null!");
        return rows[0];
    }
}
