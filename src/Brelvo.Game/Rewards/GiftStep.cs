using System.Globalization;
using Brelvo.Game.Level.Goals;
using Brelvo.Game.Rewards.Statistics;

namespace Brelvo.Game.Rewards;

/// <summary>What is given for having come so far.</summary>
/// <param name="At">In what the way is measured in: seconds, adverts, percent.</param>
/// <param name="Premium">Only for owners of the premium pass.</param>
public sealed record GiftStep(
    float At, bool Premium = false, int Coins = 0, int Likes = 0, string? Case = null, int Count = 0, string? Item = null)
    : Gift(Coins, Likes, Case, Count, Item)
{
    /// <summary>For having completed so many percent of something.</summary>
    public CompletionRewardValue Completion(string of)
    {
        var reward = new CompletionRewardValue { CompletionProgressForOpen = At, IsPremium = Premium && DebugParameters.PurchasesIsAvailable() };
        Fill(reward, string.Create(CultureInfo.InvariantCulture, $"{of}_{At}"), isFree: true);
        return reward;
    }
}
