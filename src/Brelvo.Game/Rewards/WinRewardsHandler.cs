using Brelvo.Game.Level;

namespace Brelvo.Game.Rewards;

/// <summary>Works out what a won run pays, and pays it.</summary>
public abstract class WinRewardsHandler : Component
{
    /// <summary>The player wants to watch an advert and be paid once more.</summary>
    public static readonly GameEvent OnGetAdsReward = new();

    protected LevelGameData? _levelGameData;

    public virtual void InitializeWinRewards(LevelGameData levelGameData) => _levelGameData = levelGameData;
    public virtual void EarnRewards() { }
}
