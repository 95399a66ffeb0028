using Brelvo.Game.Level;
using Brelvo.Game.Player;

namespace Brelvo.Game.Hud.Indicators;

/// <summary>
/// What an endless run makes of the player. At each gate it says for a while what has just grown, and what the new stage pays.
/// </summary>
public sealed class EndlessModePlayerStateView : Widget
{
    readonly Column _rows = new() { ActiveSelf = false };
    readonly Label[] _values;
    readonly Tween _moment;
    int _stages;

    public EndlessModePlayerStateView()
    {
        Add(_rows);
        Add(new WhileActive(life => EndlessLevelController.Follow(life, rules => UpdateView(rules.GameData!, rules.IPlayerController.GetPlayerMovementValues(), rules.EndlessLevelValues))));
        _values = [.. new[] { "hud.extra_speed", "hud.extra_lane_speed", "hud.jump_force", "hud.gravity", "hud.stage_reward" }.Select(AddRow)];
        _moment = new Sequence { Tweens.Value(0, 1, .2f, Show), 5, Tweens.Value(1, 0, .6f, Show) };
    }

    public void UpdateView(LevelGameData run, in PlayerMovementValues values, EndlessLevelValues tuning)
    {
        _rows.SetActive(true);
        bool isFurther = run.GetCompletedStages() > _stages;
        _stages = run.GetCompletedStages();
        ReadOnlySpan<float> now = [values.extraMaxSpeed, values.extraMaxSpeedAcceleration, values.jumpMovementElement.force, values.gravity.Y];
        for (int i = 0; i < now.Length; i++)
        {
            string before = _values[i].Text;
            _values[i].Text = $"{now[i]:0.0}";
            ((Row)_values[i].Parent!).SetActive(isFurther && before != "" && before != _values[i].Text);
        }
        _values[^1].Text = $"{tuning.CalculateRewardForStage(run)}";
        _moment.Play(Fade);
    }

    void Show(float alpha) => Fade.Alpha = alpha;

    Label AddRow(string key)
    {
        var value = new Label { Style = Theme.Type.CaptionStrong, HasShadow = true, TextAlign = Align.End, Width = Theme.Space.X12 };
        _rows.Add(new Row { Children = { new Label(key) { Style = Theme.Type.Caption, HasShadow = true, Grow = 1 }, value } });
        return value;
    }
}
