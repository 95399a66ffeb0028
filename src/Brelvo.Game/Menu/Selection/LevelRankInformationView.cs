using Brelvo.Game.Level;
using Brelvo.Game.Services;

namespace Brelvo.Game.Menu.Selection;

/// <summary>The place that the player's last run took among all runs of this level. Here that is all runs on this computer.</summary>
public sealed class LevelRankInformationView : Fact
{
    LevelInformation? _levelInformation;

    public LevelRankInformationView() : base("selection.rank") => Hint = "selection.rank_hint";

    public void EnableRankBlock()
    {
        SetActive(true);
        Value.Text = "-";
    }

    public void SetUpRank(LevelInformation level)
    {
        _levelInformation = level;
        EnableRankBlock();
        if (!LevelsHandler.IsCompletedLevel(level) && LevelsHandler.GetRecordStagesEndlessLevel(level.LevelName) == 0) return;
        // By the time of the answer the card may show another level.
        GPGManager.LoadPlayerScore(level.LevelNumber, 1, Fade, answer => { if (level == _levelInformation) SetPlayerScoreInfo(answer); });
    }

    public void SetPlayerScoreInfo(LeaderboardData data) => Value.Text = data.PlayerScore is { Rank: > 0 } score ? score.Rank.ToString() : "-";
}
