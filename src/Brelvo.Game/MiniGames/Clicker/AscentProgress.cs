using Brelvo.Game.Services;

namespace Brelvo.Game.MiniGames.Clicker;

/// <summary>Every coupon ever earned is experience. It fills one ascent level after the other, each larger than the last.</summary>
public static class AscentProgress
{
    /// <summary>Levels of this run and of all before it. Those that came with the pass make the next one no dearer: it would be days away.</summary>
    static long Level => Math.Max(
        SaveManager.ASCENT_CURRENT_LEVELS + SaveManager.ASCENT_ALL_TIME_STORE_LEVELS
            - (SaveManager.IS_ASCENTS_PREMIUM_COLLECTED ? IAPRewardsController.premiumAscentsReward : 0),
        0);

    public static double CurrentExperience => SaveManager.COUPONS_ALL_TIME - SaveManager.ASCENT_ALL_LEVELS_EARNED_EXPERIENCE;
    public static double CurrentMaxExperience => CalculateMaxXPOnLevel(Level);

    public static double CalculateMaxXPOnLevel(long level)
    {
        if (level < 0) return 0;
        var step = UpgradeLevelingParameters.At(ClickerData.All.Experience, level);
        return step.CostUpgrade + step.IncomeValue * level;
    }

    /// <summary>Grants all levels that are paid for. What is left counts for the next one.</summary>
    public static void UpdateProgress()
    {
        for (double most = CurrentMaxExperience; CurrentExperience > most; most = CurrentMaxExperience)
        {
            SaveManager.ASCENT_ALL_LEVELS_EARNED_EXPERIENCE += most;
            AscentLevelsWallet.EarnAscentLevels("up_level", 1);
        }
        SaveManager.ASCENT_PROGRESS_CURRENT_EXPERIENCE = CurrentExperience;
    }
}
