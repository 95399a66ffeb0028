using System.Text.Json;

namespace Brelvo.Game.Services.Achievements;

/// <summary>One of the hundred. What each field means stands at the head of data/services/achievements.jsonc.</summary>
public sealed record Achievement(
    string Key, string Group, string Icon, Moment When, string? Counts, double? From, double? Above, double? Below, double? Most, JsonElement? Is,
    string? All, string? Half, string[]? Needs, bool Codes)
{
    /// <summary>The whole hundred, in the order of the screen.</summary>
    public static readonly IReadOnlyList<Achievement> Hundred = DataFile.Read<Achievement[]>("services/achievements.jsonc");
    public static readonly ILookup<Moment, Achievement> ByMoment = Hundred.ToLookup(a => a.When);
    /// <summary>They follow values that change all the time, so nobody listens to each change.</summary>
    public static readonly Achievement[] Steady = [.. Hundred.Where(a => a.When >= Moment.Moved)];
    static readonly Achievement[] WithoutCodes = [.. Hundred.Where(a => !a.Codes)];

    /// <summary>Those that can be reached now.</summary>
    public static IReadOnlyList<Achievement> Open => RemoteConfigController.PromoCodesEnabled ? Hundred : WithoutCodes;

    public string Name => $"achievements.{Key}";
    public string Text => $"achievements.{Key}.text";

    /// <summary>What the figure has to reach; 0 where no number tells how far one is.</summary>
    public double Needed => All != null ? AchievementFigures.Of(All) : Half != null ? Math.Floor(AchievementFigures.Of(Half) / 2) : Goal;

    /// <param name="word">Where a word is asked for.</param>
    public bool Accepts(double number, string word) => Is is { ValueKind: JsonValueKind.String } asked
        ? asked.GetString() == word
        : Is is { ValueKind: JsonValueKind.Number } exact ? number == exact.GetDouble()
        : All != null || Half != null ? Needed > 0 && number >= Needed
        : !(number < From) && !(number <= Above) && !(number >= Below) && !(number > Most);

    /// <summary>The number in the condition, for the text.</summary>
    public double Goal => From ?? Above ?? Below ?? (Is is { ValueKind: JsonValueKind.Number } number ? number.GetDouble() : 0);
}

/// <summary>When the game looks whether an achievement is reached.</summary>
public enum Moment
{
    LevelComplete, Lose, StageBuilt, StageEnd, CaseOnLevel, CaseCollected, TurretDestroyed, LevelRewardTaken,
    Item, Crafted, CaseAdded, CaseOpened, CasesOpenedAtOnce, CodeCollected, CodeCreated,
    ClickerUpgrade, Ascent, Exchange, Sold, DailyRace, AllDailyRaces,
    Statistics,
    Moved, Coins, Likes, Coupons, CouponIncome, // from here on again and again
}

/// <summary>How far the player is with one.</summary>
/// <param name="All">0 where there is nothing to show on the way.</param>
public sealed record AchievementState(Achievement What, bool IsDone, double Value = 0, double All = 0)
{
    public float Part => IsDone ? 1 : All > 0 ? (float)Math.Min(Value / All, 1) : 0;
}
