using Brelvo.Game.Level;

namespace Brelvo.Game.Hud.Indicators;

/// <summary>Lets the label that it sits on say for a moment, at each gate, how long the stage before it took.</summary>
public sealed class StageTimeView : Component
{
    readonly Tween _moment;
    float _time;

    public StageTimeView() => _moment = new Sequence { Fade(0, 1, .15f), 2.2f, Fade(1, 0, .5f) };

    Label Label => (Label)Object;

    protected override void OnEnable()
    {
        Label.Fade.Alpha = 0;
        Listen(GameEventsManager.OnBeforeNextStageInitialized, Show);
    }

    // At the gate the run has begun to count anew already.
    protected override void OnUpdate() => _time = Play.Level?.GetGameData().GetStageTimePassed() ?? 0;

    void Show()
    {
        if (_time == 0 || Play.Level is not { } level) return;
        Label.Key = "hud.stage_time";
        Label.Values = [level.GetGameData().GetCompletedStages(), AbbrevationUtility.Time(_time)];
        _moment.Play(this);
    }

    Tween Fade(float from, float to, float seconds) => Tweens.Value(from, to, seconds, alpha => Label.Fade.Alpha = alpha);
}
