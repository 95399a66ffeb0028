/*
 * Fills the card for one level. Initialize remembers the level, locks or unlocks the play button
 * and lets UpdateUI write every result; UpdateUI ends by offering an unfinished run and starting
 * to load the picture. The picture arrives later than all the rest, and the remembered level
 * decides whether it is still wanted. LevelsHandler.Instance must exist before the first call.
 */
using Brelvo.Game.Level;

namespace Brelvo.Game.Menu.Selection;

/// <summary>The card's content for a level that has an end: its picture, results, rewards and buttons.</summary>
public sealed partial class LevelInformationView : Layer, ILevelInformationView
{
    LevelInformation? _levelInformation;

    public void Initialize(LevelState levelState, LevelInformation levelInformation)
    {
        // Only another level clears the picture. When the same level is set again, the old picture
        // stays while it is loaded once more, so nothing flickers.
        if (levelInformation != _levelInformation) _imageLevel.Picture = null;
        _levelInformation = levelInformation;
        _btPlay.Interactable = levelState != LevelState.Blocked;
        _blockedInfo.SetActive(levelState == LevelState.Blocked);
        UpdateUI(levelInformation);
    }

    void UpdateUI(LevelInformation level)
    {
        _textTimeCompleted.Value.Text = LevelsHandler.GetTimeLevelCompletedString(level);
        _textLevelName.Key = level.TextNameTranslated;
        // The number is the place among levels of the same gameplay, base and mode, counted from
        // 1.
        _textLevelNumber.Values = [LevelsHandler.Instance!.GetLevelInformations(level.Gameplay, level.LevelBase, level.Mode).IndexOf(level) + 1];
        _textStagesCount.Value.Text = level.StageReferences.Count.ToString();
        _textRewardForPass.Value.Text = LevelsHandler.Instance!.WinRewards.GetRewardInfo(level).RewardPassLevel.ToString("N0");
        _difficultyIcon.Initialize(level.Difficulty);
        if (level.NeedPassLevelToOpenThis is { } first) _textBlockedLevelName.Values = [first.TranslatedName];

        // That the level itself is completed counts as one reward more.
        var table = level.MenuLevelReward;
        // With 3 of 4 rewards taken and the level completed this gives 4 of 5, shown as 80 %.
        // Without a table it is 0 or 1 of 1, so the division below never meets a zero.
        int taken = (table?.GetAllRewardsCompletedCount() ?? 0) + (LevelsHandler.IsCompletedLevel(level) ? 1 : 0), all = (table?.Rewards.Count ?? 0) + 1;
        _textProgress.Write($"{100f * taken / all:0} %");
        _fullCompleteLevelState.SetActive(table?.IsAllSimpleRewardsCompleted() == true);
        _textScoreSaved.Value.Text = SaveManager.SCORE_COMPLETED_LEVELS.TryGetValue(level.LevelName, out int score) ? score.ToString("N0") : "-";
        ShowUnfinishedRun(level);
        LoadIcon(level);
    }

    void ShowUnfinishedRun(LevelInformation level)
    {
        // Null means that there is nothing to continue. Then play is the primary button with its
        // icon; otherwise it steps back to secondary and is named as a start from the beginning.
        var run = UnfinishedRun.Of(level);
        _btContinue.SetActive(run != null);
        _btPlay.Kind = run != null ? ButtonKind.Secondary : ButtonKind.Primary;
        _btPlay.Picture!.SetActive(run == null);
        _btPlay.Label!.Key = run != null ? "selection.from_start" : "selection.play";
        // Stages are counted from 0 in the run and from 1 for the player: stage 0 is shown as 1.
        if (run != null) _textContinueSaved.Values = [run.Stage + 1, AbbrevationUtility.AbbreviateTimeHoursMinutesSeconds(run.Seconds)];
    }

    // By the time the picture is there, the card may show another level.
    void LoadIcon(LevelInformation level) => Fade.Run(async life =>
    {
        var picture = await level.LoadIcon().WaitAsync(life);
        if (level == _levelInformation) _imageLevel.Picture = picture;
    });
}
