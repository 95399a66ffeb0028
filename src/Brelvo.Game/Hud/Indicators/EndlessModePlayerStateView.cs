/*
 * Reports the player's growth after a gate in an endless run. Each callback from
 * EndlessLevelController.Follow runs UpdateView, which writes four movement values and the stage
 * reward into the rows, opens the rows whose value moved far enough, and plays one fade in, pause
 * and fade out. The values last told are kept between calls, and they decide what counts as news.
 */
using Brelvo.Game.Level;
using Brelvo.Game.Player;

namespace Brelvo.Game.Hud.Indicators;

/// <summary>
/// What an endless run makes of the player. At each gate it says for a while what has clearly grown since it was told last, and
/// what the new stage pays.
/// </summary>
public sealed class EndlessModePlayerStateView : Widget
{
    /// <summary>In metres per second, and per second again.</summary>
    const float WorthTelling = .99f;

    readonly Column _rows = new() { ActiveSelf = false };
    readonly Label[] _values;
    /// <summary>
    /// One entry for each of the first four rows. It moves only when its row is told or a run
    /// begins, so small steps add up: two gains of 0.6 stay silent at the first gate and are told
    /// at the second, as 1.2 passes the threshold.
    /// </summary>
    readonly float[] _told = new float[4];
    readonly Tween _moment;

    public EndlessModePlayerStateView()
    {
        Add(_rows);
        Add(new WhileActive(life => EndlessLevelController.Follow(life, rules => UpdateView(
            rules.GameData!, rules.IPlayerController.GetPlayerMovementValues(), rules.EndlessLevelValues))));
        // The first four must keep the order of the values in UpdateView, and the reward must stay
        // last, as it is written through ^1.
        _values =
        [
            AddRow("hud.extra_speed", "hud.speed_unit"),
            AddRow("hud.extra_lane_speed", "hud.speed_unit"),
            AddRow("hud.jump_force"),
            AddRow("hud.gravity"),
            AddRow("hud.stage_reward"),
        ];
        _moment = new Sequence { Tweens.Value(0, 1, .2f, Show), 5, Tweens.Value(1, 0, .6f, Show) };
    }

    public void UpdateView(LevelGameData run, in PlayerMovementValues values, EndlessLevelValues tuning)
    {
        _rows.SetActive(true);
        // At the beginning the values are only noted as the base for later gates, and the reward
        // is the one row seen.
        bool begins = run.GetCompletedStages() == EndlessStart.Of(run.GetLevelInformation());
        ReadOnlySpan<float> now = [values.extraMaxSpeed, values.extraMaxSpeedAcceleration, values.jumpMovementElement.force, values.gravity.Y];
        for (int i = 0; i < now.Length; i++)
        {
            _values[i].Write($"{now[i]:0.0}");
            // The distance counts, so a value that falls far enough is told as well.
            bool hasGrown = MathF.Abs(now[i] - _told[i]) >= WorthTelling;
            _values[i].Parent!.SetActive(hasGrown && !begins);
            if (hasGrown || begins) _told[i] = now[i];
        }
        _values[^1].Write($"{tuning.CalculateRewardForStage(run)}");
        _moment.Play(Fade);
    }

    void Show(float alpha) => Fade.Alpha = alpha;

    Label AddRow(string key, string? unit = null)
    {
        var value = new Label { Style = Theme.Type.CaptionStrong, HasShadow = true };
        var row = new Row { Gap = Theme.Space.X1, Children = { Word(key), value } };
        if (unit != null) row.Add(Word(unit));
        _rows.Add(row);
        return value;

        static Label Word(string text) => new(text) { Style = Theme.Type.Caption, HasShadow = true };
    }
}
