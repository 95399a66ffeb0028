using Brelvo.Game.Level;

namespace Brelvo.Game.Hud.Results;

/// <summary>A panel that shows what a won run pays.</summary>
public abstract class WinRewardsHandler : Component
{
    /// <summary>The player wants to watch an advert and be paid once more.</summary>
    public static readonly GameEvent OnGetAdsReward = new();

    protected LevelGameData? _levelGameData;

    public virtual void InitializeWinRewards(LevelGameData levelGameData) => _levelGameData = levelGameData;
    public virtual void EarnRewards() { }
}
