/*
 * Finds levels by name or number and counts levels and rewards, in total or narrowed by gameplay,
 * movement, mode or way of earning. The two lookup tables are built on first use and kept, so they
 * rest on a level list that stays the same. The totals stand behind a dirty flag: a loaded or
 * saved progress raises it, and the next total asked for recounts. The other counts walk the list
 * on each call. Whatever is filtered through Where leaves the hub out, while the totals take in
 * the whole list.
 */
using Brelvo.Game.Level.Design;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Game.Level;

/// <summary>
/// The catalogue of all levels. It must wake before the save is loaded, once, and lives to the program's end. What the
/// player has reached in a level stands in <c>LevelsHandler.Results.cs</c>.
/// </summary>
public partial class LevelsHandler : MonoSingleton<LevelsHandler>
{
    /// <summary>No stage, but the mark that this was done; it stands among their times.</summary>
    public const string StageTimesCorrected = "fix";
    /// <summary>Seconds: stage times of old saves were wrong and count as this slow.</summary>
    const float CorrectedStageTime = 720;

    Dictionary<string, LevelInformation>? _byName;
    Dictionary<(int, LevelMode), LevelInformation>? _byNumberMode;
    /// <summary>
    /// True from the start, so the first total asked for is counted even if no event came before
    /// it.
    /// </summary>
    bool _progressDirty = true;
    int _completedLevels;
    /// <summary>
    /// Earned and available rewards per gameplay. A gameplay without levels has no entry and reads
    /// as (0, 0).
    /// </summary>
    readonly Dictionary<LevelInformation.LevelGameplay, (int Completed, int All)> _rewards = [];

    /// <summary>Every level of every mode, in the order in which they are offered.</summary>
    public IReadOnlyList<LevelInformation> AllLevelsInfo { get => field ?? LevelCatalogue.All.Levels; init; }
    public LevelWinReward WinRewards { get => field ?? LevelCatalogue.All.WinRewards; init; }
    public IEnumerable<LevelInformation> AllNormalLevelsInfo => Where(mode: LevelMode.Simple);
    public IEnumerable<LevelInformation> AllHardLevelsInfo => Where(mode: LevelMode.Hard);
    public IEnumerable<LevelInformation> AllEndlessLevelsInfo => Where(mode: LevelMode.Endless);

    protected override void Init()
    {
        Object.KeepAcrossScenes();
        Listen(SaveManager.OnDatabaseLoaded, InitializeCache);
        Listen(SaveDataController.OnProgressSaved, MarkDataDirty);
    }

    /// <summary>
    /// Corrects the old stage times once per save. The mark is stored among the times themselves,
    /// so a later load finds it and returns early. A save without any times gets the mark too,
    /// which keeps times run afterwards from being overwritten.
    /// </summary>
    void InitializeCache()
    {
        MarkDataDirty();
        var times = SaveManager.TIME_COMPLETED_STAGES;
        if (times.ContainsKey(StageTimesCorrected)) return;
        // The keys are copied first, because the loop writes to the dictionary it takes them from.
        foreach (var stage in times.Keys.ToArray()) times[stage] = CorrectedStageTime;
        times[StageTimesCorrected] = CorrectedStageTime;
    }

    /// <summary>Of two levels with one name the first counts.</summary>
    public LevelInformation? GetLevelInformationByName(string? name)
    {
        // No name is an ordinary case and gives null silently; a name that isn't in the catalogue
        // gives null and an error in the log. Upper and lower case must match.
        if (string.IsNullOrEmpty(name)) return null;
        _byName ??= AllLevelsInfo.DistinctBy(l => l.LevelName).ToDictionary(l => l.LevelName, StringComparer.Ordinal);
        if (_byName.TryGetValue(name, out var level)) return level;
        Log.Error($"This levelInformation is not found!: {name}");
        return null;
    }

    /// <summary>What the player played last. A walk through the harbour in between doesn't count.</summary>
    public LevelInformation? LastPlayed =>
        GetLevelInformationByName(SaveManager.PLAY_LEVEL_NAME == LevelInformation.Hub ? SaveManager.LEVEL_BEFORE_HUB : SaveManager.PLAY_LEVEL_NAME);

    /// <summary>
    /// A number alone may occur in several modes, so the key is the pair: (3, Simple) and (3, Hard)
    /// are different levels. Of two levels with the same pair the first counts, and a miss gives
    /// null without a log entry.
    /// </summary>
    public LevelInformation? GetLevelInformationByNumberAndMode(int number, LevelMode mode)
    {
        _byNumberMode ??= AllLevelsInfo.DistinctBy(l => (l.LevelNumber, l.Mode)).ToDictionary(l => (l.LevelNumber, l.Mode));
        return _byNumberMode.GetValueOrDefault((number, mode));
    }

    /// <param name="id">A level's number, whatever its mode.</param>
    public LevelInformation? GetLevelInformation(string id) => AllLevelsInfo.FirstOrDefault(l => l.LevelNumber == int.Parse(id));

    public List<LevelInformation> GetLevelInformations(
        LevelInformation.LevelGameplay gameplay, LevelInformation.LevelBaseType? moves, LevelMode? mode = null) =>
            [.. Where(gameplay, moves, mode)];

    /// <summary>
    /// The null leaves the gameplay open, so legacy and roguelite levels with this movement are
    /// counted together.
    /// </summary>
    public int GetCountLevels(LevelInformation.LevelBaseType moves, LevelMode mode) => Where(null, moves, mode).Count();
    public int GetCompletedLevels(LevelInformation.LevelBaseType moves, LevelMode mode) => Where(null, moves, mode).Count(IsCompletedLevel);
    public int GetCountLevels(LevelInformation.LevelGameplay gameplay) => Where(gameplay).Count();
    public int GetCompletedLevels(LevelInformation.LevelGameplay gameplay) => Where(gameplay).Count(IsCompletedLevel);

    public int GetAllCompletedLevelsCount() { EnsureProgressCaches(); return _completedLevels; }
    public int GetAllCompletedRewards() { EnsureProgressCaches(); return _rewards.Values.Sum(r => r.Completed); }
    public int GetAllCompletedRewards(LevelInformation.LevelGameplay gameplay)
    {
        EnsureProgressCaches();
        return _rewards.GetValueOrDefault(gameplay).Completed;
    }
    public int GetAllRewards(LevelInformation.LevelGameplay gameplay) { EnsureProgressCaches(); return _rewards.GetValueOrDefault(gameplay).All; }

    /// <summary>
    /// Asks each reward anew instead of using the cached totals, which aren't split by the way of
    /// earning.
    /// </summary>
    public int GetCompletedRewards(LevelInformation.LevelGameplay gameplay, RewardValue.RewardAchievementWay way) =>
        Rewards(Where(gameplay), way).Count(r => r.IsRewardCompleted());
    public int GetAllRewards(LevelInformation.LevelGameplay gameplay, RewardValue.RewardAchievementWay way) => Rewards(Where(gameplay), way).Count();
    public int GetAllCompletedRewardsByAchievementWay(RewardValue.RewardAchievementWay way) => Rewards(AllLevelsInfo, way).Count(r => r.IsRewardCompleted());
    public int GetAllCompletedSuperSecretRewards() =>
        Rewards(AllLevelsInfo, RewardValue.RewardAchievementWay.Secret).Count(r => r.SuperSecret && r.IsRewardCompleted());

    /// <summary>The player may have reached more.</summary>
    public void MarkDataDirty() => _progressDirty = true;

    /// <summary>
    /// Must run before _completedLevels or _rewards is read. Several saves in a row cost one
    /// recount, done when a total is next needed. Levels without rewards add 0 to both sums.
    /// </summary>
    void EnsureProgressCaches()
    {
        if (!_progressDirty) return;
        _progressDirty = false;
        _completedLevels = AllLevelsInfo.Count(IsCompletedLevel);
        _rewards.Clear();
        foreach (var levels in AllLevelsInfo.GroupBy(l => l.Gameplay))
            _rewards[levels.Key] =
                (levels.Sum(l => l.MenuLevelReward?.GetAllRewardsCompletedCount() ?? 0), levels.Sum(l => l.MenuLevelReward?.Rewards.Count ?? 0));
    }

    /// <summary>
    /// A filter left null is replaced by the level's own value and so matches: Where(mode: Hard)
    /// tests only the mode and the hub. The query is lazy and runs again each time it is gone
    /// through.
    /// </summary>
    IEnumerable<LevelInformation> Where(
        LevelInformation.LevelGameplay? gameplay = null, LevelInformation.LevelBaseType? moves = null, LevelMode? mode = null) =>
        AllLevelsInfo.Where(l => !l.IsHub && (gameplay ?? l.Gameplay) == l.Gameplay && (moves ?? l.LevelBase) == l.LevelBase && (mode ?? l.Mode) == l.Mode);

    static IEnumerable<RewardValue> Rewards(IEnumerable<LevelInformation> levels, RewardValue.RewardAchievementWay way) =>
        levels.SelectMany(l => l.MenuLevelReward?.Rewards ?? []).Where(r => r.RewardWay == way);
}
