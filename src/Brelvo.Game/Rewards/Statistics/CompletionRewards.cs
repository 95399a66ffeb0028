using Brelvo.Game.Items;

namespace Brelvo.Game.Rewards.Statistics;

/// <summary>What pays for having come far, as designers wrote it in data/rewards/completion.jsonc.</summary>
public static class CompletionRewards
{
    sealed record Plan(Dictionary<string, GiftStep[]> Panels, Dictionary<ItemCollectionName, GiftStep[]> Collections);

    static Plan? _plan;
    static Plan Data => _plan ??= DataFile.Read<Plan>("rewards/completion.jsonc");

    public static IEnumerable<string> Panels => Data.Panels.Keys;

    /// <summary>For a part of the game.</summary>
    public static List<CompletionRewardValue> Of(string panel) => [.. Data.Panels[panel].Select(s => s.Completion($"walkthrough_{panel}"))];

    /// <summary>For a page of the album.</summary>
    public static List<CompletionRewardValue> Of(ItemCollectionName collection) =>
        [.. Data.Collections[collection].Select(s => s.Completion($"collection_{char.ToLowerInvariant($"{collection}"[0])}{$"{collection}"[1..]}"))];
}
