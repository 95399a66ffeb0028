/*
 * Builds its goal lines once, in the constructor, and refills them from the running level each
 * time the pause page calls UpdateState. Every line is a Goal, which hides itself when the level
 * doesn't offer that goal. Counted goals and goals with a reward take different Show overloads,
 * and both end in the private one that sets text, colours and check mark together.
 */
using Brelvo.Game.Gameplay.Secrets;
using Brelvo.Game.Level;
using Brelvo.Game.MiniGames;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Game.Hud.Pause;

/// <summary>What there is to reach in the level, and how far the player is. Only the compass shows it.</summary>
sealed class LevelProgressAdvancedModule : Panel
{
    readonly Goal _secrets = new("pause.secrets", "secret"), _superSecrets = new("pause.super_secrets", "star"), _gold = new("pause.gold", "medal"),
        _diamond = new("pause.diamond", "trophy"), _score = new("pause.score", "trick"),
        _daggers = new("pause.daggers", "knife"), _keys = new("pause.keys", "key");
    readonly Label _textNearestSecretDistance = new() { Style = Theme.Type.Numeral };

    public LevelProgressAdvancedModule()
    {
        Width = Theme.Page.Columns(3);
        Padding = Theme.Stroke.Hair;
        var head = new Row
        {
            Height = Theme.Size.RowLarge,
            Children =
            {
                new Label("pause.goals") { Style = Theme.Type.Label, Grow = 1 },
                new Icon("compass") { IsSmall = true, Tone = Theme.Accent.Base },
            },
        };
        var nearest = new Row
        {
            Height = Theme.Size.Button,
            Children = { new Label("pause.nearest_secret") { Tone = Theme.Text.Secondary, Grow = 1 }, _textNearestSecretDistance },
        };
        Add(new Column
        {
            Children =
            {
                Inset(head), new Divider(),
                new Column { Padding = new(Theme.Space.X4, Theme.Space.X2), Children = { _secrets, _superSecrets, _gold, _diamond, _score, _daggers, _keys } },
                Inset(new Divider()), Inset(nearest),
            },
        });
    }

    /// <summary>
    /// Changes the widget it is given and hands the same one back, so that it can stand inside the
    /// initializer.
    /// </summary>
    static Widget Inset(Widget widget) { widget.Margin = new(Theme.Space.X4, 0); return widget; }

    public void UpdateState()
    {
        // Without a level the panel keeps its last state, visible or not.
        if (Play.Level is not { } controller) return;
        // Comes first because all that follows is only read while the compass is active. A missing
        // controller gives null, which isn't true, and so hides the panel.
        SetActive(ArtifactsController.InstanceOrNone?.IsActiveArtifact(ArtifactType.Compass) == true);
        if (!ActiveSelf) return;
        var (run, keys) = (controller.GetGameData(), KeysController.Instance!);
        var level = run.GetLevelInformation();
        var rewards = level.MenuLevelReward ?? new();
        _secrets.Show(rewards.GetSimpleSecretsRewardsCompletedCount(), rewards.GetSimpleSecretsRewardsCount());
        _superSecrets.Show(rewards.GetSuperSecretsRewardsCompletedCount(), rewards.GetSuperSecretsRewardsCount());
        // The time shown comes from the level, so the reward passed in is ignored; the diamond
        // line reads its time from the reward itself.
        _gold.Show(rewards.HasGoldReward(), level, _ => AbbrevationUtility.Time(level.BestDeveloperTimeResult));
        _diamond.Show(rewards.HasDiamondReward(), level, reward => AbbrevationUtility.Time(reward.TimePassLevelForOpen));
        _score.Show(rewards.HasBestScoreReward(), level, reward => $"{run.GetScore():N0} / {reward.MaxScoreForOpen:N0}");
        // Done means here that the reward was collected, not that the count is full: 5 / 5 stays
        // unmarked until then.
        _daggers.Show(run.GetHiddenBreakablesCollected(), run.GetHiddenBreakables(), run.GetHiddenBreakablesRewardCollected());
        _keys.Show(keys.CollectedKeys, keys.TotalKeys);
        // Distance from the player to the secret, rounded to whole metres; a dash when no
        // uncollected secret is left.
        _textNearestSecretDistance.Text = run.GetNearestNotCollectedSecretReward() is { } secret
            ? string.Format(
                LocalizationManager.GetLocalization("settings.metres"),
                $"{Vector3.Distance(controller.GetPlayerController().GetTransform().Position, secret.Object.Position):0}")
            : "-";
    }

    /// <summary>One line: what it is, how far, and a mark when it is done.</summary>
    sealed class Goal : Row
    {
        const float Line = 36;

        readonly Icon _icon, _done = new("check") { Tone = Theme.Status.Success };
        readonly Label _value = new() { Style = Theme.Type.Label };

        public Goal(string key, string icon)
        {
            (Height, Gap) = (Line, Theme.Space.X3);
            _icon = new Icon(icon);
            foreach (var small in (Icon[])[_icon, _done]) small.Width = small.Height = Theme.Size.IconSmall;
            Children.Add([_icon, new Label(key) { Grow = 1 }, _value, _done]);
        }

        public void Show(int reached, int all, bool? isDone = null)
        {
            // A total of 0 means that the level has none of these, so the line goes away instead
            // of showing 0 / 0.
            SetActive(all > 0);
            // The comparison binds tighter than ??, so counts decide only when the caller gave no
            // verdict: 3 / 3 is done, 2 / 3 is not.
            Show($"{reached} / {all}", isDone ?? reached == all);
        }

        public void Show(RewardValue? reward, LevelInformation level, Func<RewardValue, string> describe)
        {
            SetActive(reward != null);
            // The mark also appears when the reward could be completed now but hasn't been yet.
            // The description is only asked for with a reward at hand, so the lambdas never get
            // null.
            if (reward != null) Show(describe(reward), reward.IsRewardCompleted() || reward.CanRewardCompleted(level));
        }

        void Show(string value, bool isDone)
        {
            // Both outcomes set every colour and the mark anew, since the same line is reused and
            // may go from done back to open.
            _value.Text = value;
            _value.Tone = isDone ? Theme.Status.Success : null;
            _icon.Tone = isDone ? Theme.Status.Success : Theme.Text.Secondary;
            _done.SetActive(isDone);
        }
    }
}
