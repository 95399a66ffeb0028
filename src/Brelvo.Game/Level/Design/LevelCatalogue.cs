/*
 * Builds all level descriptions once, on the first use of All, from the design files, rewards and
 * best times. The constructor makes the simple and endless levels, then the hard ones, and links
 * them only when all exist, because a link can point to a later level. Level does the common work
 * and also records each level's win reward and file, which WinRewards and FileOf use.
 */
using Brelvo.Game.Level.Goals;
using Brelvo.Game.Level.Stages;

namespace Brelvo.Game.Level.Design;

/// <summary>Every level of both modes, with what it pays, as designers wrote it in data/levels.</summary>
public sealed class LevelCatalogue
{
    /// <summary>The hub is a level that nobody chooses from a list, in one mode only.</summary>
    public const string HubFile = "0900-hub";
    public const string BestTimes = "levels/best-times.jsonc";

    static LevelCatalogue? _all;
    public static LevelCatalogue All => _all ??= new();

    readonly string[] _files = DataFile.Read<string[]>("levels/catalogue.jsonc");
    readonly LevelRewards _rewards = LevelRewards.Read();
    readonly Dictionary<string, EndlessLevelDailyRewardData> _dailyRewards = EndlessLevelDailyRewardData.Read();
    readonly Dictionary<string, float> _bestTimes = DataFile.Read<Dictionary<string, float>>(BestTimes);
    readonly List<LevelWinReward.LevelWinRewardInfo> _winRewards = [];
    /// <summary>
    /// Filled by Level, so FileOf throws for a level that was not made there.
    /// </summary>
    readonly Dictionary<LevelInformation, string> _fileOf = [];

    /// <summary>Each level's file, and how many stages it holds.</summary>
    public IReadOnlyList<(string Name, int Stages, bool IsEndless)> Files { get; }
    public List<LevelInformation> Levels { get; }
    public LevelWinReward WinRewards { get; }

    LevelCatalogue()
    {
        var designs = _files.Select(f => (File: f, Head: LevelFile.ReadHead($"levels/{f}.jsonc"))).ToList();
        // Numbers must be unique among the files, or ToDictionary throws.
        var simple = designs.ToDictionary(
            d => d.Head.Number,
            d => d.Head.Endless ? EndlessLevel(d.File, d.Head) : Level<LevelInformation>(d.File, d.Head, LevelMode.Simple));
        var hard = designs.Where(d => !d.Head.Endless).ToDictionary(d => d.Head.Number, d => Level<LevelInformation>(d.File, d.Head, LevelMode.Hard));
        foreach (var (_, design) in designs)
        {
            var alike = designs.Select(d => d.Head).Where(d => d.Moves == design.Moves && !d.Endless).ToList();
            // The neighbour among levels that are moved through alike, in catalogue order. Off
            // either end it is null, so the first needs no other level and the last leads to none.
            int? Beside(int step) => design.Endless ? null : alike.ElementAtOrDefault(alike.IndexOf(design) + step)?.Number;
            // A written 0 is not null, so it keeps the neighbour from stepping in, and Named then
            // turns it into no level.
            int? next = design.Next ?? Beside(1);
            simple[design.Number].NeedPassLevelToOpenThis = Named(design, simple, design.OpensAfter ?? Beside(-1));
            simple[design.Number].NextLevelInformation = Named(design, simple, next);
            if (!hard.TryGetValue(design.Number, out var twin)) continue;
            // A hard level opens after its own simple version, whatever OpensAfter says.
            twin.NeedPassLevelToOpenThis = simple[design.Number];
            // Looked up among the hard levels only, so a Next that names an endless level is a
            // fault here.
            twin.NextLevelInformation = Named(design, hard, next);
        }
        Files = [.. designs.Select(d => (d.File, d.Head.Stages.Length, d.Head.Endless))];
        // The hub joins after the linking, so it has no neighbours and isn't among Files.
        Levels = [.. simple.Values, .. hard.Values, Level<LevelInformation>(HubFile, LevelFile.ReadHead($"levels/{HubFile}.jsonc"), LevelMode.Simple)];
        // Made last, when the hub has added its reward to the list as well.
        WinRewards = new(_winRewards);
    }

    /// <summary>The file that a level was written in.</summary>
    public string FileOf(LevelInformation level) => $"levels/{_fileOf[level]}.jsonc";

    static LevelInformation? Named(LevelDesign design, Dictionary<int, LevelInformation> levels, int? number) =>
        number is null or 0 ? null : levels.GetValueOrDefault(number.Value) ?? throw design.Fault($"there is no level {number}");

    EndlessLevelInformation EndlessLevel(string file, LevelDesign design)
    {
        var level = Level<EndlessLevelInformation>(file, design, LevelMode.Endless);
        // Matched by the design's Key; a level without an entry gets the default.
        level.LevelDailyRewardData = _dailyRewards.GetValueOrDefault(design.Key);
        return level;
    }

    T Level<T>(string file, LevelDesign design, LevelMode mode) where T : LevelInformation, new()
    {
        bool isHard = mode == LevelMode.Hard;
        // Best times are looked up by this name, so both modes have their own. One that is missing
        // counts as 0.
        string name = isHard ? $"{design.Id} Hard" : design.Id;
        float best = _bestTimes.GetValueOrDefault(name);
        var pay = _rewards.Of(design.Key, mode);
        var level = new T
        {
            TextNameTranslated = $"levels.{design.Key}",
            TextIntroTutorial = $"levels.{design.Key}.intro",
            LevelName = name,
            LevelNumber = isHard ? design.Number + LevelNumbers.Hard : design.Number,
            Mode = mode,
            Difficulty = design.Difficulty,
            LevelBase = design.Moves,
            Gameplay = LevelInformation.GameplayOf(design.Moves),
            UpdateLevelId = isHard ? -design.Redesign : design.Redesign,
            MultiplayerEnabled = pay.Race != null,
            LevelPassWay = design.Pass,
            LevelMusicPlaylist = design.Music,
            BestDeveloperTimeResult = best,
            StageReferences = [.. design.Stages.Select((_, i) => StageAssets.Address(file, i))],
            StageColors = [.. design.Stages.Select(s => s.Color)],
            MultiplayerReward = _rewards.Race(pay).ByPlace(),
            MenuLevelReward = _rewards.Goals(pay, isHard ? $"{design.Key}_hard" : design.Key, best),
        };
        // The hub and every mode of a level pass through here, so each gets its own entry.
        _winRewards.Add(new(level, pay.First, pay.Win, _rewards.Race(pay).Finish));
        _fileOf[level] = file;
        return level;
    }
}
