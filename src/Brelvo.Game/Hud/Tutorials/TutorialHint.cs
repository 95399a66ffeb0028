/*
 * Describes the pages of help, read from the data file at first use, and derives title, reward and
 * read state from a page's Id.
 */
using Brelvo.Game.Level.Goals;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Game.Hud.Tutorials;

/// <summary>A page of help, as data/ui/hints.jsonc lists it.</summary>
public sealed record TutorialHint(string Id, int Lines, int Coins, bool InPause = false)
{
    static TutorialHint[]? _all;
    public static IReadOnlyList<TutorialHint> All => _all ??= DataFile.Read<TutorialHint[]>("ui/hints.jsonc");

    public string Title => $"hints.{Id}";

    /// <summary>For reading it.</summary>
    public RewardValue Reward { get; } = new(RewardType.Currency, $"hints.{Id}", Coins, isFree: true) { RewardWay = RewardValue.RewardAchievementWay.Secret };

    /// <summary>
    /// Asks the save each time, so it turns true as soon as TutorialHintGuide adds the Id.
    /// </summary>
    public bool IsRead => SaveManager.TUTORIALS_COMPLETED.Contains(Id);
}
