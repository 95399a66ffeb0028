using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Level.Goals;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Game.Hub.Quests;

/// <summary>A quest, as it stands in data/hub/quests.jsonc.</summary>
/// <param name="Starts">Where its first message lies.</param>
/// <param name="After">The level to have passed before, by its key.</param>
public sealed record QuestDefinition(int Id, string Key, string Starts, string? After, QuestStepDefinition[] Steps, Gift[] Rewards)
{
    public string Title => LocalizationManager.GetLocalization($"quests.{Key}");

    /// <summary>What it brings, each with an id of its own.</summary>
    public List<RewardValue> RewardsForComplete => field ??= [.. Rewards.Select((gift, i) => gift.Reward($"quest_{Key}_{i + 1}"))];

    public bool CanStartQuest =>
        After == null
            || LevelsHandler.IsCompletedLevel(
                LevelsHandler.Instance!.AllNormalLevelsInfo.FirstOrDefault(l => l.TextNameTranslated == $"levels.{After}"));

    /// <summary>What the player is to do in a step.</summary>
    public string TextOf(int step) => LocalizationManager.GetLocalization($"quests.{Key}.{step + 1}");
    public string[] PagesOf(int step) =>
        [.. Enumerable.Range(1, Steps[step].Say).Select(page => LocalizationManager.GetLocalization($"quests.{Key}.{step + 1}.{page}"))];
}

/// <summary>One thing to do: to read a message, to collect things, or to be somewhere.</summary>
/// <param name="Say">So many pages.</param>
/// <param name="Collect">So many different things that bear the number <paramref name="Event"/>.</param>
/// <param name="Zone">The place to enter.</param>
/// <param name="Run">Only in one go: it isn't saved, and begins anew with the level.</param>
public sealed record QuestStepDefinition(int Say, int Collect, int Event, int Zone, bool Run)
{
    public bool IsMessage => Say > 0;
}

/// <summary>Something to pick up for a quest: at a spot of the harbour, or on a surface of a level. Stage and surface are counted from 1.</summary>
public sealed record QuestPlace(int Quest, int Index, string? Spot, string? Level, int Stage, int Surface, float At, float Across, float Up);

/// <param name="Zones">The numbers of the harbour's islands.</param>
public sealed record QuestPlan(Dictionary<string, int> Zones, QuestDefinition[] Quests, QuestPlace[] Places)
{
    static QuestPlan? _all;
    public static QuestPlan All => _all ??= DataFile.Read<QuestPlan>("hub/quests.jsonc");

    /// <summary>What lies in a level outside the harbour. Its hard version has nothing.</summary>
    public IEnumerable<QuestPlace> PlacesIn(LevelInformation level) =>
        level.Mode == LevelMode.Simple && LevelCatalogue.All.Levels.Contains(level)
            ? Places.Where(p => p.Level != null && LevelCatalogue.All.FileOf(level) == $"levels/{p.Level}.jsonc")
            : [];
}
