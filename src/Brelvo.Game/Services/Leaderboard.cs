namespace Brelvo.Game.Services;

/// <summary>One line of a leaderboard.</summary>
/// <param name="Value">Milliseconds, or the stages of an endless run.</param>
public readonly record struct LeaderboardScore(int Rank, long Value, DateTime Utc);

/// <param name="PlayerScore">The player's own line; nothing when he has none.</param>
/// <param name="RunsCount">Of all, also those that have no line.</param>
public sealed record LeaderboardData(IReadOnlyList<LeaderboardScore> Scores, LeaderboardScore? PlayerScore, int RunsCount = 0);

/// <summary>
/// Stands in for the game services' leaderboards, which do not exist here: it ranks the runs that were finished on this
/// computer. The player's own line is his last run. Whoever shows it says whose runs these are.
/// </summary>
static class Leaderboard
{
    /// <param name="Group">The section in which its levels are offered.</param>
    public sealed record Board(string Group, BoardLevel[] Levels);
    public sealed record BoardLevel(int Level, string Id);

    const int Places = 12;

    public static readonly Board[] Boards = DataFile.Read<Board[]>("services/leaderboards.jsonc");

    /// <summary>The tables' names by level number. Where a level has one, its hard version has another.</summary>
    public static readonly Dictionary<int, string> Names = Boards.SelectMany(b => b.Levels)
        .SelectMany(b => new[] { (b.Level, b.Id), (Level: b.Level + LevelNumbers.Hard, Id: $"{b.Id}_hard") }).ToDictionary(t => t.Level, t => t.Id);

    /// <summary>Hears of every run that is worth a place.</summary>
    public sealed class Reporter : Component
    {
        protected override void OnEnable() =>
            this.Overhear(GameEventsManager.OnLevelScoreWrote, run => GPGManager.ReportLevelScore(run, run.GetLevelTimePassed()));
    }

    public static void Add(int levelNumber, long value, bool moreIsBetter)
    {
        if (!SaveManager.LEVEL_RUNS.TryGetValue(levelNumber, out var runs)) SaveManager.LEVEL_RUNS[levelNumber] = runs = new();
        int place = runs.Best.FindIndex(r => moreIsBetter ? r.Value < value : r.Value > value);
        if (place < 0) place = runs.Best.Count;
        runs.LastPlace = place < Places ? place + 1 : 0;
        runs.Best.Insert(place, new(value, Clock.Utc));
        if (runs.Best.Count > Places) runs.Best.RemoveAt(Places);
        runs.Count++;
    }

    /// <summary>A newer run has none of the places.</summary>
    public static void ForgetLast(int levelNumber) => SaveManager.LEVEL_RUNS.GetValueOrDefault(levelNumber)?.LastPlace = 0;

    public static LeaderboardData Read(int levelNumber, int rowCount)
    {
        if (!SaveManager.LEVEL_RUNS.TryGetValue(levelNumber, out var runs)) return new([], null);
        var scores = runs.Best.Select((r, i) => new LeaderboardScore(i + 1, r.Value, r.Utc)).ToList();
        return new(scores.Take(rowCount).ToList(), runs.LastPlace > 0 ? scores[runs.LastPlace - 1] : null, Math.Max(runs.Count, scores.Count));
    }
}
