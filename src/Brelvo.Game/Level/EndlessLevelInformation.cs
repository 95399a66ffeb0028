using Brelvo.Game.Level.Goals;

namespace Brelvo.Game.Level;

/// <summary>A level without an end.</summary>
public sealed class EndlessLevelInformation : LevelInformation
{
    public EndlessLevelDailyRewardData? LevelDailyRewardData { get; internal set; }
}
