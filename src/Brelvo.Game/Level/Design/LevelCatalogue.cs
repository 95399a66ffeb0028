using Brelvo.Game.Level.Goals;
using Brelvo.Game.Level.Stages;

namespace Brelvo.Game.Level.Design;

/// <summary>Every level of both modes, with what it pays, as designers wrote it in data/levels.</summary>
public sealed class LevelCatalogue
{
    /// <summary>The hard version of a level has a number of its own.</summary>
    const int HardNumber = 100;
    public const string BestTimes = "levels/best-times.jsonc";

    static LevelCatalogue? _all;
    public static LevelCatalogue All => _all ??= new();

    readonly string[] _files = DataFile.Read<string[]>("levels/catalogue.jsonc");
    readonly LevelRewards _rewards = LevelRewards.Read();
    readonly Dictionary<string, float> _bestTimes = DataFile.Read<Dictionary<string, float>>(BestTimes);
    readonly List<LevelWinReward.LevelWinRewardInfo> _winRewards = [];

    /// <summary>Each level's file, and how many stages it holds.</summary>
    public IReadOnlyList<(string Name, int Stages)> Files { get; }
    public List<LevelInformation> Levels { get; }
    public LevelWinReward WinRewards { get; }

    LevelCatalogue()
    {
        var designs = _files.Select(f => (File: f, Head: LevelFile.ReadHead($"levels/{f}.jsonc"))).ToList();
        var simple = designs.ToDictionary(d => d.Head.Number, d => Level(d.File, d.Head, LevelMode.Simple));
        var hard = designs.ToDictionary(d => d.Head.Number, d => Level(d.File, d.Head, LevelMode.Hard));
        foreach (var (_, design) in designs)
        {
            simple[design.Number].NeedPassLevelToOpenThis = Named(design, simple, design.OpensAfter);
            simple[design.Number].NextLevelInformation = Named(design, simple, design.Next);
            hard[design.Number].NeedPassLevelToOpenThis = simple[design.Number];
            hard[design.Number].NextLevelInformation = Named(design, hard, design.Next);
        }
        Files = [.. designs.Select(d => (d.File, d.Head.Stages.Length))];
        Levels = [.. simple.Values, .. hard.Values];
        WinRewards = new(_winRewards);
    }

    /// <summary>The file that a level was written in.</summary>
    public string FileOf(LevelInformation level) => $"levels/{Files[Levels.IndexOf(level) % Files.Count].Name}.jsonc";

    static LevelInformation? Named(LevelDesign design, Dictionary<int, LevelInformation> levels, int number) =>
        number == 0 ? null : levels.GetValueOrDefault(number) ?? throw design.Fault($"there is no level {number}");

    LevelInformation Level(string file, LevelDesign design, LevelMode mode)
    {
        bool isHard = mode == LevelMode.Hard;
        string name = isHard ? $"{design.Id} Hard" : design.Id;
        float best = _bestTimes.GetValueOrDefault(name);
        var pay = _rewards.Of(design.Key, mode);
        var level = new LevelInformation
        {
            TextNameTranslated = $"levels.{design.Key}",
            TextIntroTutorial = $"levels.{design.Key}.intro",
            LevelName = name,
            LevelNumber = isHard ? design.Number + HardNumber : design.Number,
            Mode = mode,
            Difficulty = design.Difficulty,
            LevelBase = design.Moves,
            LevelPassWay = design.Pass,
            LevelMusicPlaylist = design.Music,
            BestDeveloperTimeResult = best,
            StageReferences = [.. design.Stages.Select((_, i) => StageAssets.Address(file, i))],
            StageColors = [.. design.Stages.Select(s => s.Color)],
            MenuLevelReward = _rewards.Goals(pay, isHard ? $"{design.Key}_hard" : design.Key, best),
        };
        _winRewards.Add(new(level, pay.First, pay.Win, _rewards.Race(pay).Finish));
        return level;
    }
}
