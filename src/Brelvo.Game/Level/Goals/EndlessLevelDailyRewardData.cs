using System.Text.Json.Serialization;

namespace Brelvo.Game.Level.Goals;

/// <summary>What an endless level gives once a day to whoever comes so far: coins, or lives for the run. From data/rewards/endless.jsonc.</summary>
public sealed record EndlessLevelDailyRewardData(IReadOnlyList<EndlessLevelDailyRewardData.EndlessDailyRewardValue> EndlessDailyRewardValues)
{
    public enum EndlessDailyRewardType { Currency, Life }

    /// <param name="rewardId">Begins the mark that the save keeps for the day. It ends with a letter.</param>
    public sealed record EndlessDailyRewardValue(
        [property: JsonPropertyName("id")] string rewardId, [property: JsonPropertyName("stages")] int StagesCompleteForOpen,
        [property: JsonPropertyName("coins")] int Currency, [property: JsonPropertyName("lives")] int LivesCount)
    {
        [JsonIgnore] public EndlessDailyRewardType RewardType => LivesCount > 0 ? EndlessDailyRewardType.Life : EndlessDailyRewardType.Currency;

        string TodaysMark => rewardId + Utilities.GetCurrentDateInDayID();

        public bool IsRewardCompleted() => SaveManager.COMPLETED_REWARDS_DAILY_ENDLESS_LEVELS.Contains(TodaysMark);
        public void CompleteReward() { if (!IsRewardCompleted()) SaveManager.COMPLETED_REWARDS_DAILY_ENDLESS_LEVELS.Add(TodaysMark); }
    }

    /// <summary>By the levels' keys.</summary>
    internal static Dictionary<string, EndlessLevelDailyRewardData> Read() =>
        DataFile.Read<Dictionary<string, EndlessDailyRewardValue[]>>("rewards/endless.jsonc")
            .ToDictionary(level => level.Key, level => new EndlessLevelDailyRewardData(level.Value));
}
