using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Game.Level.Goals;

/// <summary>What every level pays, as designers wrote it in data/rewards/levels.jsonc.</summary>
/// <param name="Par">Points for each second of the developer's time.</param>
/// <param name="Kinds">What the goals of these names ask for, unless they say otherwise.</param>
sealed record LevelRewards(
    float Par, Dictionary<string, RacePay> Races, Dictionary<string, Goal> Kinds,
    Dictionary<string, Dictionary<LevelMode, LevelPay>> Levels)
{
    public static LevelRewards Read() => DataFile.Read<LevelRewards>("rewards/levels.jsonc");

    public LevelPay Of(string key, LevelMode mode) => Levels.GetValueOrDefault(key)?.GetValueOrDefault(mode) ?? LevelPay.Nothing;

    /// <summary>Likes for a race on this level.</summary>
    public RacePay Race(LevelPay level) => level.Race == null ? RacePay.Nothing : Races[level.Race];

    /// <param name="key">The level's, with its mode: saves hold it together with the goal's id.</param>
    /// <param name="developerTime">Seconds.</param>
    public MenuLevelRewardInformation Goals(LevelPay level, string key, float developerTime) =>
        new() { Rewards = [.. level.Goals.Select(g => g.Reward(key, developerTime, Par, Kinds.GetValueOrDefault(g.Id)))] };
}

/// <param name="First">Coins for the first victory, beside those for every victory.</param>
/// <param name="Race">A line of the races' table.</param>
sealed record LevelPay(int First, int Win, string? Race, Goal[] Goals)
{
    public static readonly LevelPay Nothing = new(0, 0, null, []);
}

/// <param name="Finish">For everybody who finishes.</param>
/// <param name="Places">On top for the best, from the first place on.</param>
sealed record RacePay(int Finish, int[] Places)
{
    public static readonly RacePay Nothing = new(0, []);

    public MenuLevelRewardInformation ByPlace() => new()
    {
        Rewards =
        [
            .. Places.Select((likes, place) => new RewardValue(RewardType.Likes, $"{place}", likes, isFree: true)
            {
                RewardPlacement = RewardValue.RewardPlace.Repeated,
            }),
        ],
    };
}

/// <summary>A goal on a level's card, with what it brings.</summary>
/// <param name="Time">Share of the developer's time.</param>
/// <param name="Score">Share of the level's par.</param>
/// <param name="Keys">Opened by keys, as <paramref name="Breakables"/> by crystals.</param>
/// <param name="With">Other goals of the level, found together with this one.</param>
sealed record Goal(string Id, RewardValue.RewardAchievementWay? Way, float? Time, float? Score, int Stages, bool Super, bool Keys, bool Breakables, bool Hidden,
    string[]? With, int Coins, int Likes, string? Case, int Count, string? Item, string? Pattern, string? Recipe)
    : Gift(Coins, Likes, Case, Count, Item, Pattern, Recipe)
{
    const float ScoreStep = 100;

    public RewardValue Reward(string level, float developerTime, float par, Goal? kind)
    {
        string id = $"{level}_{Id}";
        float time = Time ?? kind?.Time ?? 0, score = Score ?? kind?.Score ?? 0;
        var reward = new RewardValue
        {
            RewardWay = Way ?? kind?.Way ?? throw new InvalidDataException($"The goal {id} says no way to reach it."),
            TimePassLevelForOpen = MathF.Round(time * developerTime),
            MaxScoreForOpen = (int)(MathF.Round(score * par * developerTime / ScoreStep) * ScoreStep),
            StagesCompleteForOpen = Stages,
            SuperSecret = Super,
            KeysReward = Keys,
            HiddenBreakablesReward = Breakables || kind is { Breakables: true },
            HideReward = Hidden,
            ChildrenRewardIds = [.. (With ?? []).Select(other => $"{level}_{other}")],
        };
        Fill(reward, id, isFree: false);
        return reward;
    }
}
