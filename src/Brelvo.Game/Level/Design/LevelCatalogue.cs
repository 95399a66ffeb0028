using Brelvo.Game.Level.Goals;
using Brelvo.Game.Level.Stages;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Game.Level.Design;

/// <summary>Every level of both modes, with what it pays, as designers wrote it in data/levels.</summary>
public sealed class LevelCatalogue
{
    /// <summary>The hard version of a level has a number of its own.</summary>
    const int HardNumber = 100;
    public const string BestTimes = "levels/best-times.jsonc";

    static LevelCatalogue? _all;
    public static LevelCatalogue All => _all ??= new();

    sealed record Plan(Entry[] Levels, float HardMode, float EveryWin, float FirstWin, int RaceLikes, Goal[] Goals);
    sealed record Entry(string File, int Worth);

    /// <summary>A goal on a level's card. Time is a share of the developer's.</summary>
    sealed record Goal(string Id, RewardValue.RewardAchievementWay Way, float Time, float Coins, int Likes);

    readonly Plan _plan = DataFile.Read<Plan>("levels/catalogue.jsonc");
    readonly Dictionary<string, float> _bestTimes = DataFile.Read<Dictionary<string, float>>(BestTimes);
    readonly List<LevelWinReward.LevelWinRewardInfo> _winRewards = [];

    /// <summary>Each level's file, and how many stages it holds.</summary>
    public IReadOnlyList<(string Name, int Stages)> Files { get; }
    public List<LevelInformation> Levels { get; }
    public LevelWinReward WinRewards { get; }

    LevelCatalogue()
    {
        var designs = _plan.Levels.Select(e => (Entry: e, Head: LevelFile.ReadHead($"levels/{e.File}.jsonc"))).ToList();
        var simple = designs.ToDictionary(d => d.Head.Number, d => Level(d.Entry, d.Head, LevelMode.Simple));
        var hard = designs.ToDictionary(d => d.Head.Number, d => Level(d.Entry, d.Head, LevelMode.Hard));
        foreach (var (_, design) in designs)
        {
            simple[design.Number].NeedPassLevelToOpenThis = Named(design, simple, design.OpensAfter);
            simple[design.Number].NextLevelInformation = Named(design, simple, design.Next);
            hard[design.Number].NeedPassLevelToOpenThis = simple[design.Number];
            hard[design.Number].NextLevelInformation = Named(design, hard, design.Next);
        }
        Files = [.. designs.Select(d => (d.Entry.File, d.Head.Stages.Length))];
        Levels = [.. simple.Values, .. hard.Values];
        WinRewards = new(_winRewards);
    }

    /// <summary>The file that a level was written in.</summary>
    public string FileOf(LevelInformation level) => $"levels/{Files[Levels.IndexOf(level) % Files.Count].Name}.jsonc";

    static LevelInformation? Named(LevelDesign design, Dictionary<int, LevelInformation> levels, int number) =>
        number == 0 ? null : levels.GetValueOrDefault(number) ?? throw design.Fault($"there is no level {number}");

    LevelInformation Level(Entry entry, LevelDesign design, LevelMode mode)
    {
        bool isHard = mode == LevelMode.Hard;
        string name = isHard ? $"{design.Id} Hard" : design.Id;
        float worth = entry.Worth * (isHard ? _plan.HardMode : 1), best = _bestTimes.GetValueOrDefault(name);
        var level = new LevelInformation
        {
            TextNameTranslated = $"levels.{design.Key}",
            TextIntroTutorial = $"levels.{design.Key}.intro",
            LevelName = name,
            LevelNumber = isHard ? design.Number + HardNumber : design.Number,
            Mode = mode,
            Difficulty = design.Difficulty,
            LevelBase = design.Moves,
            LevelMusicPlaylist = design.Music,
            BestDeveloperTimeResult = best,
            StageReferences = [.. design.Stages.Select((_, i) => StageAssets.Address(entry.File, i))],
            StageColors = [.. design.Stages.Select(s => s.Color)],
            MenuLevelReward = new() { Rewards = [.. _plan.Goals.Select(g => Reward(g, $"{design.Key}_{(isHard ? "hard_" : "")}{g.Id}", worth, best))] },
        };
        _winRewards.Add(new(level, (int)(worth * _plan.FirstWin), (int)(worth * _plan.EveryWin), _plan.RaceLikes));
        return level;
    }

    static RewardValue Reward(Goal goal, string id, float worth, float developerTime) => new()
    {
        RewardId = id,
        RewardWay = goal.Way,
        TypeReward = goal.Likes > 0 ? RewardType.Likes : RewardType.Currency,
        Likes = goal.Likes,
        Currency = (int)(worth * goal.Coins),
        TimePassLevelForOpen = MathF.Round(goal.Time * developerTime),
    };
}
