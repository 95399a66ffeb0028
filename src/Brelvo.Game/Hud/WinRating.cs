/*
 * Lists the best runs of one level. CreateNewWinRating asks GPGManager for the scores, and the
 * answer comes back to LoadScoresCallback, which clears the old rows and adds a RankItem for each
 * run, or a single line of text when there are none.
 */
using Brelvo.Engine.UI;
using Brelvo.Engine.UI.Controls;
using Brelvo.Engine.UI.Painting;
using Brelvo.Game.App;
using Brelvo.Game.Level;
using Brelvo.Game.Services;

namespace Brelvo.Game.Hud;

/// <summary>A level's best runs, the best first. They are the runs of this computer; whoever shows the list says so.</summary>
public sealed class WinRating : Column
{
    const int Rows = 12;

    /// <summary>
    /// The level asked for last. It must be set before scores are shown, as the rows read its mode.
    /// </summary>
    LevelInformation? _levelInformation;

    public void CreateNewWinRating(LevelInformation levelInformation)
    {
        _levelInformation = levelInformation;
        // An answer for a level that is no longer the wanted one is dropped, so a late reply can't
        // overwrite the newer list.
        GPGManager.LoadPlayerScore(levelInformation.LevelNumber, Rows, Fade, scores => { if (levelInformation == _levelInformation) LoadScoresCallback(scores); });
    }

    public void LoadScoresCallback(LeaderboardData scores)
    {
        // Runs backwards, so that a row leaving the list doesn't shift those still to be visited.
        for (int i = Children.Count - 1; i >= 0; i--) if (Children[i] is Widget row) row.DestroyNow();
        if (scores.Scores.Count == 0) Add(new Label("rating.none") { Style = Theme.Type.Lead, Tone = Theme.Text.Secondary });
        foreach (var score in scores.Scores) Add(new RankItem(score, _levelInformation!.Mode, score == scores.PlayerScore));
    }
}

/// <summary>One run of the list. The player's last one stands out.</summary>
sealed class RankItem : Row
{
    const float PlaceWidth = 40;

    readonly bool _isLast;

    public RankItem(LeaderboardScore score, LevelMode mode, bool isLast)
    {
        _isLast = isLast;
        (Height, Padding) = (Theme.Size.ButtonSmall, new(Theme.Space.X3, 0));
        // Endless runs show the plain number. Others are times in thousandths: 83456 is passed on
        // as 83.456 seconds.
        string value = mode == LevelMode.Endless ? score.Value.ToString() : AbbrevationUtility.AbbreviateTimeMinutesSecondsMiliseconds(score.Value / 1000f, "fff");
        Children.Add(
        [
            new Label { Text = $"#{score.Rank}.", Style = Theme.Type.Label, Width = PlaceWidth },
            new Label { Text = $"{score.Utc.ToLocalTime():yyyy-MM-dd}", Tone = Theme.Text.Secondary, Grow = 1 },
            new Label { Text = value, Style = Theme.Type.Label },
        ]);
    }

    protected override void Paint(Painter painter)
    {
        if (_isLast) painter.Box(new(default, Size), Theme.Accent.Base.Fade(Theme.State.Selected), Theme.Radius.Control);
    }
}
