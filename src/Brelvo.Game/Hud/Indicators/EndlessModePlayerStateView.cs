using Brelvo.Game.Level;
using Brelvo.Game.Player;

namespace Brelvo.Game.Hud.Indicators;

/// <summary>What an endless run has made of the player so far, and what the stage of now pays.</summary>
public sealed class EndlessModePlayerStateView : Widget
{
    readonly Column _rows = new() { ActiveSelf = false };
    readonly Label[] _values;

    public EndlessModePlayerStateView()
    {
        Add(_rows);
        Add(new WhileActive(life => EndlessLevelController.Follow(life, rules => UpdateView(rules.GameData!, rules.IPlayerController.GetPlayerMovementValues(), rules.EndlessLevelValues))));
        _values = [.. new[] { "hud.extra_speed", "hud.extra_lane_speed", "hud.jump_force", "hud.gravity", "hud.stage_reward" }.Select(AddRow)];
    }

    public void UpdateView(LevelGameData run, in PlayerMovementValues values, EndlessLevelValues tuning)
    {
        _rows.SetActive(true);
        ReadOnlySpan<float> now = [values.extraMaxSpeed, values.extraMaxSpeedAcceleration, values.jumpMovementElement.force, values.gravity.Y];
        for (int i = 0; i < now.Length; i++) _values[i].Write($"{now[i]:0.0}");
        _values[^1].Write($"{tuning.CalculateRewardForStage(run)}");
    }

    Label AddRow(string key)
    {
        var value = new Label { Style = Theme.Type.CaptionStrong, HasShadow = true, TextAlign = Align.End, Width = Theme.Space.X12 };
        _rows.Add(new Row { Children = { new Label(key) { Style = Theme.Type.Caption, HasShadow = true, Grow = 1 }, value } });
        return value;
    }
}
