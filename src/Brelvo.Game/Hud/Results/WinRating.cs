using Brelvo.Game.Level;
using Brelvo.Game.Services;

namespace Brelvo.Game.Hud.Results;

/// <summary>
/// A level's best runs, the best first, and among them the developers'. They are the runs of this computer; whoever shows the
/// list says so.
/// </summary>
public sealed class WinRating : Column
{
    const int Rows = 12;

    LevelInformation? _levelInformation;

    /// <summary>How many runs came through, to be put where there is room for it.</summary>
    public Label RunsCount { get; } = new("rating.runs", 0) { IsNote = true };

    public void CreateNewWinRating(LevelInformation levelInformation)
    {
        _levelInformation = levelInformation;
        GPGManager.LoadPlayerScore(levelInformation.LevelNumber, Rows, Fade, scores =>
        {
            if (levelInformation == _levelInformation) LoadScoresCallback(scores);
        });
    }

    public void LoadScoresCallback(LeaderboardData scores)
    {
        for (int i = Children.Count - 1; i >= 0; i--) if (Children[i] is Widget row) row.DestroyNow();
        (RunsCount.Key, RunsCount.Values) = (AuthorizationCheck.IsAuthorized ? "rating.runs" : "rating.signed_out", [scores.RunsCount]);
        if (scores.Scores.Count == 0) Add(new Label("rating.none") { Tone = Theme.Text.Secondary, Margin = Theme.Space.X3 });
        var level = _levelInformation!;
        bool isEndless = level.Mode == LevelMode.Endless;
        long developer = isEndless || !level.HasDeveloperResult ? long.MaxValue : (long)(level.BestDeveloperTimeResult * 1000);
        RankItem? last = null;
        foreach (var score in scores.Scores)
        {
            if (score.Value >= developer) AddDeveloper();
            var row = new RankItem(score.Rank - 1, score.Value, isEndless, score.Utc, score == scores.PlayerScore) { IsShaded = IsNextShaded };
            if (score == scores.PlayerScore) last = row;
            Add(row);
        }
        if (scores.Scores.Count > 0) AddDeveloper();
        if (last != null) Fade.Run(life => Reveal(last, life));

        void AddDeveloper()
        {
            if (developer < long.MaxValue) Add(new RankItem(-1, developer, isEndless: false) { IsShaded = IsNextShaded });
            developer = long.MaxValue;
        }
    }

    bool IsNextShaded => Children.Count % 2 == 0;

    // Where it stands is known in the next frame.
    async Task Reveal(RankItem row, CancellationToken life)
    {
        await MainThread.NextFrame(life);
        for (var above = Parent as Widget; above != null; above = above.Parent as Widget) (above as ScrollView)?.Reveal(row);
    }
}
