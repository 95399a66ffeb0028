/*
 * Each Update first spends the whole intervals that have gathered in a timer, then places the
 * figures by the remainder, and only then adds the frame's time for the next call. Losers and the
 * developer ghost have separate timers, as their records may differ in interval.
 */
namespace Brelvo.Game.Gameplay.Ghosts;

/// <summary>Runs the ghosts' clocks: records the player, and moves the figures along their records.</summary>
public sealed class GhostsUpdateController(GhostsRecordingData data, GhostsRecordController recorder)
{
    float _currentLoserTimer, _currentUpdateDeveloperTimer;

    public GhostPlayer.GhostPlayerTimeState GetCurrentTimeState() => data.GhostDeveloper.OrNone()?.GetCurrentTimeState() ?? default;

    public void SetDeveloperStartTimer(float seconds) => _currentUpdateDeveloperTimer = seconds;
    public void IncreaseDeveloperTimer(float seconds) => _currentUpdateDeveloperTimer += seconds;

    public void Update()
    {
        UpdateLoserTimerValues();
        UpdateDeveloperTimerValues();
    }

    void UpdateLoserTimerValues()
    {
        float interval = data.LoserGhostsUpdateInterval;
        // A long frame is caught up in several passes: .25 seconds at an interval of .1 records
        // two samples, moves each loser two samples on and leaves .05, half of the next step.
        for (; _currentLoserTimer >= interval; _currentLoserTimer -= interval)
        {
            recorder.RecordLoserData();
            foreach (var loser in data.GhostLosers) loser.OrNone()?.IncrementCounter();
        }
        foreach (var loser in data.GhostLosers) loser.OrNone()?.UpdateState(data.CurrentStage, _currentLoserTimer);
        _currentLoserTimer += Clock.Delta;
    }

    void UpdateDeveloperTimerValues()
    {
        if (data.GhostDeveloper.OrNone() is not { } ghost || data.BestDeveloperRecordedData is not [var first, ..]) return;
        // The first sample's interval counts for the whole record, so its samples must be equally
        // spaced.
        for (; _currentUpdateDeveloperTimer >= first.timeInterval; _currentUpdateDeveloperTimer -= first.timeInterval) ghost.IncrementCounter();
        ghost.UpdateState(data.CurrentStage, _currentUpdateDeveloperTimer);
        _currentUpdateDeveloperTimer += Clock.Delta;
    }
}
