using Brelvo.Game.Level;
using Brelvo.Game.Services;
using static Brelvo.Game.Level.LevelInformation;

namespace Brelvo.Game.Rewards.Statistics;

/// <summary>One part of the game: how much of it the player has done, and what that pays.</summary>
/// <param name="Id">Saves and reports know it by this; its text is "statistics.ID".</param>
/// <param name="Count">How many things are done, and how many there are; without it the part is no list of things.</param>
public sealed record StatisticsCompletionProgress(string Id, string Icon, Func<(int Done, int All)>? Count)
{
    const int MilestoneStep = 5;
    const float Complete = .999f;

    /// <summary>In the order of the window, the whole game first.</summary>
    public static List<StatisticsCompletionProgress> All() =>
    [
        new("all_game", "trophy", null),
        new("level_rewards", "medal", () => (GameProgressStats.completedAchivementsRewards, GameProgressStats.achievementsSimpleWithCompletedHard)),
        new("items", "knife", () => (GameProgressStats.gotBasicItemsFromCollections, GameProgressStats.basicItemsInCollectionsCount)),
        new("normal_surf", "portal", () => Levels(LevelBaseType.Surf, LevelMode.Simple)),
        new("normal_bhop", "jump", () => Levels(LevelBaseType.Bhop, LevelMode.Simple)),
        new("hard_surf", "portal", () => Levels(LevelBaseType.Surf, LevelMode.Hard)),
        new("hard_bhop", "jump", () => Levels(LevelBaseType.Bhop, LevelMode.Hard)),
        new("challenge", "turret", () => Levels(LevelBaseType.Challenge, LevelMode.Simple, LevelMode.Hard)),
    ];

    public List<CompletionRewardValue> Rewards { get; } = CompletionRewards.Of(Id);

    /// <summary>Percent.</summary>
    public float Progress { get; private set; }
    public (int Done, int All) Counted { get; private set; }

    static (int, int) Levels(LevelBaseType moves, params LevelMode[] modes) =>
        (modes.Sum(mode => LevelsHandler.Instance!.GetCompletedLevels(moves, mode)), modes.Sum(mode => LevelsHandler.Instance!.GetCountLevels(moves, mode)));

    public ProgressSectionState State =>
        Rewards.Exists(r => r.CanRewardComplete(Progress) && !r.IsRewardCompleted()) ? ProgressSectionState.canInteractState
        : Progress / 100 >= Complete ? ProgressSectionState.completedState
        : ProgressSectionState.defaultState;

    /// <summary>Something that this player can take at once.</summary>
    public bool HasReady =>
        Rewards.Exists(r => r.CanRewardComplete(Progress) && !r.IsRewardCompleted() && (!r.IsPremium || IAPRewardsController.CanPremiumAccess()));

    public void CalculateProgress()
    {
        Counted = Count?.Invoke() ?? default;
        Progress = 100 * (Count == null ? GameProgressStats.GetAllGameProgress() : Counted.All == 0 ? 0 : (float)Counted.Done / Counted.All);
        // Each step on the way is told once, for reports.
        for (int passed = MilestoneStep; passed < (int)Progress; passed += MilestoneStep)
        {
            if (SaveManager.WALKTHROUGH_PROGRESS.Contains($"{Id}{passed}")) continue;
            MenuEventsManager.WalkthroughProgressInPercents(Id, passed);
            SaveManager.WALKTHROUGH_PROGRESS.Add($"{Id}{passed}");
        }
    }
}
