/*
 * Fills the card for endless levels in two steps, because part of the values has to be loaded.
 * Initialize remembers the level and waits for its deep information, then Show writes what is
 * fixed for the level, and the picture follows when it is there. UpdateDynamicTextValues handles
 * what hangs on the start stage; it runs at the end of Show and after a change in the stage
 * chooser, and restarts a tween that calls ShowDynamicValues with a share from 0 to 1.
 * _levelInformation is the shared key: a load that returns for another level is dropped.
 */
using Brelvo.Game.Level;
using Brelvo.Game.Player;
using Brelvo.Game.Rewards;
using Brelvo.Game.Rewards.Daily;

namespace Brelvo.Game.Menu.Selection;

/// <summary>The card's content for a level without an end: how far the player came, where he begins, and what that changes.</summary>
public sealed class EndlessLevelInformationView : Layer, ILevelInformationView
{
    const float PictureHeight = 220, Edge = 20;

    readonly FillingPicture _picture = new() { Place = Anchor.Top, AlignX = Align.Stretch, Height = PictureHeight, SinksFrom = .4f };
    /// <summary>
    /// The three zeros hold the places that ShowDynamicValues fills: start speed, gain in top speed
    /// and jump force.
    /// </summary>
    readonly Label _textLevelName = new() { Style = Theme.Type.Heading, MostLines = 1 }, _movement = new("endless.movement", 0, 0, 0) { IsNote = true };
    readonly Label _textBlockedLevelName = new("selection.blocked") { IsNote = true };
    readonly Icon _availableWithPremium = new("crown") { IsSmall = true, Tone = Theme.Text.Secondary, Hint = "endless.with_premium" };
    readonly Icon _bgRewardsCompleted = new("star-full") { Tone = Theme.Status.Success };
    readonly Fact _textStagesCompletedRecord = new("endless.record"), _textScoreRecord = new("selection.score");
    readonly Fact _textLivesCount = new("endless.lives") { Icon = new("life") { IsSmall = true, Tone = Theme.Status.Danger } };
    readonly Label _textRewardIncrementStageComplete = new() { IsNote = true };
    readonly Fact _textRewardForStageComplete = new("endless.each_stage")
    {
        Icon = new("coin") { IsSmall = true, Tone = GameTheme.Of(CurrencyType.SurfCoin).Tone },
        Hint = "endless.each_stage_more",
    };
    readonly EndlessStartStageChoose _endlessStartStageChoose = new();
    readonly LevelAchievementsRewardController _goals = new() { IsNarrow = true };
    readonly EndlessLevelDailyRewardView _endlessLevelDailyRewards = new();
    readonly Row _blockedInfo;
    readonly Button _btPlay;
    readonly Tween _counting;

    LevelInformation? _levelInformation;
    LevelPlayerSettings? _levelPlayerSettings;
    EndlessLevelValues? _endlessLevelValues;

    public EndlessLevelInformationView(LevelInformationController card)
    {
        _btPlay = new Button("selection.play") { Kind = ButtonKind.Primary, Format = ButtonFormat.Large, Icon = "play", Grow = 1, OnClick = card.StartLevel };
        _blockedInfo = new Row { Gap = Theme.Space.X2, Children = { new Icon("lock") { IsSmall = true, Tone = Theme.Text.Secondary }, _textBlockedLevelName } };
        _textRewardForStageComplete.After = _textRewardIncrementStageComplete;
        // The chooser has stored the new stage by the time it calls this.
        _endlessStartStageChoose.OnChangedToggle = UpdateDynamicTextValues;
        _counting = Tweens.Value(0, 1, Theme.Motion.Count, ShowDynamicValues);
        Children.Add(
        [
            _picture,
            new Column
            {
                Place = Anchor.Bottom, AlignX = Align.Stretch, Margin = new(Edge, 0, Edge, Edge), Gap = Theme.Space.X2 + 2,
                Children =
                {
                    Head(),
                    Facts(),
                    Start(),
                    _endlessStartStageChoose,
                    new Column
                    {
                        Gap = Theme.Space.X1,
                        Children = { new Label("endless.today") { IsNote = true }, _endlessLevelDailyRewards },
                    },
                    _goals,
                    new Row
                    {
                        Gap = Theme.Space.X3,
                        Children =
                        {
                            _btPlay,
                            new Button
                            {
                                Format = ButtonFormat.Large, Icon = "trophy",
                                Hint = "selection.best_runs", OnClick = card.ShowLevelLeaderboard,
                            },
                        },
                    },
                },
            },
        ]);
        // The pass decides which start stages are open, so a purchase redraws the card with a
        // freshly read state; without a level there is nothing to redraw.
        Add(new WhileActive(life => life.Listen(Services.Purchaser.OnBuyPremiumPass, () =>
        {
            if (_levelInformation != null) Show(LevelsHandler.GetLevelState(_levelInformation), _levelInformation);
        })));
    }

    public Control? ReadyReward => _goals.Ready;

    Column Head() => new()
    {
        Children =
        {
            new Row
            {
                Gap = Theme.Space.X2,
                Children = { new Chip("endless.endless") { Tone = Theme.Accent.Base }, _bgRewardsCompleted, _blockedInfo },
            },
            _textLevelName,
        },
    };

    Row Facts() => new()
    {
        Children =
        {
            _textStagesCompletedRecord,
            new Spacer(),
            _textScoreRecord,
            new Spacer(),
            _textLivesCount,
            new Spacer(),
            _textRewardForStageComplete,
        },
    };

    Row Start() => new()
    {
        Gap = Theme.Space.X2,
        Children = { new Label("endless.start") { Style = Theme.Type.Label }, _availableWithPremium, new Spacer(), _movement },
    };

    /// <summary>By the time the level's values are there, the card may show another one.</summary>
    public void Initialize(LevelState levelState, LevelInformation levelInformation)
    {
        // The old picture goes at once when another level comes; for the same level it stays, so a
        // refresh doesn't flicker.
        if (_levelInformation != levelInformation) _picture.Picture = null;
        _levelInformation = levelInformation;
        Fade.Run(async life =>
        {
            var deep = await levelInformation.LoadDeepLevelInformation().WaitAsync(life);
            if (deep == null || levelInformation != _levelInformation) return;
            // Both fields have to be set before Show, which needs them for the lives and the
            // counted values.
            _levelPlayerSettings = deep.PlayerSettings;
            _endlessLevelValues = _levelPlayerSettings.GetEndlessLevelValues(levelInformation.LevelBase);
            Show(levelState, levelInformation);
            var picture = await levelInformation.LoadIcon().WaitAsync(life);
            // The player may have moved on during the second wait too, so the level is compared
            // again.
            if (levelInformation == _levelInformation) _picture.Picture = picture;
        });
    }

    /// <summary>
    /// Writes what stays the same whatever the start stage. It needs _endlessLevelValues, so
    /// Initialize calls it after the load.
    /// </summary>
    void Show(LevelState state, LevelInformation level)
    {
        _btPlay.Interactable = state != LevelState.Blocked;
        _blockedInfo.SetActive(state == LevelState.Blocked);
        if (level.NeedPassLevelToOpenThis is { } first) _textBlockedLevelName.Values = [first.TranslatedName];
        _availableWithPremium.SetActive(DebugParameters.NeedsPass);
        _textLevelName.Key = level.TextNameTranslated;
        // A level without a reward table gives null here, which counts as not completed and hides
        // the star.
        _bgRewardsCompleted.SetActive(level.MenuLevelReward?.IsAllSimpleRewardsCompleted() == true);
        _textStagesCompletedRecord.Value.Write($"{LevelsHandler.GetRecordStagesEndlessLevel(level.LevelName)}");
        _textScoreRecord.Value.Write($"{LevelsHandler.GetScoreLevelCompletedFloat(level):N0}");
        _textLivesCount.Value.Write($"{_endlessLevelValues!._livesCount}");
        _textRewardIncrementStageComplete.Write($"+{_endlessLevelValues._stageCompleteIncrementReward}");
        _goals.Initialize(level);
        _endlessStartStageChoose.Initialize(level);
        UpdateDynamicTextValues();
    }

    /// <summary>What depends on the stage at which the player begins.</summary>
    public void UpdateDynamicTextValues()
    {
        _endlessLevelDailyRewards.UpdateView(_levelInformation!, EndlessStart.Of(_levelInformation!));
        // Stopping first lets a count that is still running begin again from 0 with the new stage.
        _counting.Stop();
        _counting.Play(Fade);
    }

    void ShowDynamicValues(float share)
    {
        // Nothing to show until the values are loaded. Initialize sets the player settings just
        // before them, so the settings are there whenever this check passes.
        if (_endlessLevelValues is not { } more) return;
        // The number of stages already passed, so 0 at the first stage adds nothing.
        int start = EndlessStart.Of(_levelInformation!);
        var first = _levelPlayerSettings!.MovementValues;
        // The reward grows by a fixed step for each passed stage: 10 with a step of 2 and a start
        // of 10 makes 30, and halfway through the count 15 is shown.
        _textRewardForStageComplete.Value.Write($"{(more._rewardForStageComplete + more._stageCompleteIncrementReward * start) * share:N0}");
        // Start speed and jump force are totals, the middle value is just the gain. With a start
        // of 10, a start speed of 8 that rises by .1 a stage shows as 9.0, while a top speed that
        // rises by .2 shows as 2.0, and as 0.0 at the first stage.
        _movement.Values =
        [
            $"{(first.startSpeed + more._stageCompleteUpStartSpeedValue * start) * share:0.0}", $"{more._stageCompleteUpMaxSpeedValue * start * share:0.0}",
            $"{(first.jumpMovementElement.force + more._stageCompleteUpJumpForce * start) * share:0.0}",
        ];
    }
}
