using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Gameplay.MoneyCases;
using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Services;
using Brelvo.Game.World;

namespace Brelvo.Game.Rewards;

/// <summary>What a won run pays, and why.</summary>
/// <param name="FirstPass">For the level's first victory; nothing once that was paid.</param>
/// <param name="Stages">For the stages of an endless run; nothing where there is an end.</param>
/// <param name="Items">The worn items multiply it by this.</param>
/// <param name="Teleported">The share that is left after a jump to a later stage, as <paramref name="Skipped"/> is after skipped ones.</param>
public sealed record WinPay(int? FirstPass, int Pass, int Cases, int? Stages, float Items, bool IsPremium, float Teleported, float Skipped, int Likes)
{
    /// <summary>Who owns the premium pass gets this once more. For all others it goes into the piggy bank.</summary>
    public int Premium => (FirstPass ?? 0) + Pass + Cases;

    public int Total
    {
        get
        {
            int whole = Part(Items, Premium + (Stages ?? 0)) + (IsPremium ? Premium : 0);
            return Part(Skipped, Part(Teleported, whole));
        }
    }

    // In whole coins. A float is a little less than the 1.04 that is meant, which would cost the last coin: 4 % more than 7,500 are 7,800.
    static int Part(float part, int coins) => (int)Math.Min((decimal)part * coins, int.MaxValue);

    /// <param name="isFirst">The first victory is still to be paid.</param>
    public static WinPay Of(LevelGameData run, float items, bool isFirst)
    {
        var level = run.GetLevelInformation();
        var (_, first, pass, likes) = LevelsHandler.Instance!.WinRewards.GetRewardInfo(level);
        bool isPremium = SaveManager.IS_PREMIUM_BOUGHT;
        float more = (1 + GameplayBuffsController.Buffs.likesBuff) * likes * (isPremium ? IAPRewardsController.premiumLikesMultiplier : 1);
        return new(
            isFirst ? first : null, pass,
            Enum.GetValues<MoneyCaseType>().Sum(type => run.GetCollectedSurfCoinCases(type, level.Mode) * MoneyCaseRewards.GetRewardByCaseType(type)),
            level.Mode == LevelMode.Endless
                ? run.GetDeepLevelInformation()!.PlayerSettings.GetEndlessLevelValues(level.LevelBase)
                    .CalculateRewardForStagesCompleteCount(run)
                : null,
            items, isPremium, run.StagesTeleportReduceRewardsMultiplier, run.StagesSkippedReduceRewardsMultiplier,
            MultiplayerController.Race is { EnoughPlayersToComplete: true } ? (int)more : 0);
    }
}
