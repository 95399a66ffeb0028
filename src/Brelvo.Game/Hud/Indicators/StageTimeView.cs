using Brelvo.Game.Level;

namespace Brelvo.Game.Hud.Indicators;

/// <summary>Says for a moment, at each gate, how long the stage before it took, and in large how far that is from the best time so far.</summary>
public sealed class StageTimeView : Component
{
    readonly Tween _moment;
    float _time, _record;
    int _stage = -1;

    public StageTimeView() => _moment = new Sequence { Fade(0, 1, .15f), 2.2f, Fade(1, 0, .5f) };

    public required Label _textTime { get; init; }
    public required Label _textDifference { get; init; }

    protected override void OnEnable()
    {
        ((Widget)Object).Fade.Alpha = 0;
        Listen(GameEventsManager.OnBeforeNextStageInitialized, Show);
    }

    // At the gate the run has begun to count anew already, and a better time is the record.
    protected override void OnUpdate()
    {
        if (Play.Level?.GetGameData() is not { } run) return;
        var (stage, time) = (run.GetCompletedStages(), run.GetStageTimePassed());
        if (stage != _stage || time < _time) _record = run.GetLevelMode() == LevelMode.Endless ? 0 : run.GetStageTimePassedRecord(stage);
        (_stage, _time) = (stage, time);
    }

    void Show()
    {
        if (_time == 0 || Play.Level is not { } level) return;
        _textTime.Key = "hud.stage_time";
        _textTime.Values = [level.GetGameData().GetCompletedStages(), AbbrevationUtility.ShortTime(_time)];
        float difference = _time - _record;
        _textDifference.SetActive(_record > 0);
        _textDifference.Text = $"{(difference < 0 ? "−" : "+")}{MathF.Abs(difference):0.00}";
        _textDifference.Tone = difference < 0 ? Theme.Status.Success : Theme.Text.Primary;
        _moment.Play(this);
    }

    Tween Fade(float from, float to, float seconds) => Tweens.Value(from, to, seconds, alpha => ((Widget)Object).Fade.Alpha = alpha);
}
