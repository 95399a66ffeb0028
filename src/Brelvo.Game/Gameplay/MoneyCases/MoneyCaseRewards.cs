using Brelvo.Game.World;

namespace Brelvo.Game.Gameplay.MoneyCases;

/// <summary>What a case is worth at the end of the run.</summary>
public static class MoneyCaseRewards
{
    public const int CommonCaseReward = 60, RareCaseReward = 120, LegendaryCaseReward = 350;

    public static int GetRewardByCaseType(MoneyCaseType type) => type switch
    {
        MoneyCaseType.Common => CommonCaseReward,
        MoneyCaseType.Rare => RareCaseReward,
        MoneyCaseType.Legendary => LegendaryCaseReward,
        _ => 0,
    };
}
