using Brelvo.Engine.Sessions;
using Brelvo.Game.Level;
using Brelvo.Network;

namespace Brelvo.Game.Multiplayer.Racers;

/// <summary>How far a racer is, his times, and how long the race lasts by his clock. All times are seconds; 0 is none.</summary>
public sealed class NetworkPlayerLevelInformation : NetworkComponent
{
    /// <summary>Counted from 0.</summary>
    [Networked] public int NetworkStageNumber { get; private set; }
    /// <summary>By the session's age he came there then: of two in one stage he is ahead who came first.</summary>
    [Networked] public float InStageSince { get; private set; }
    [Networked] public float BestTodayTimeSavedResult { get; private set => field = Believed(value); }
    [Networked] public float BestAllTimeSavedResult { get; private set; }
    /// <summary>In this race.</summary>
    [Networked] public float BestTimeResult { get; private set => field = Believed(value); }
    /// <summary>Of his running try.</summary>
    [Networked(Fast = true)] public float NetworkCurrentTime { get; private set; }
    [Networked(Fast = true)] public float SessionTime { get; private set; }

    double _sessionTime; // exact; others get it rounded

    /// <summary>He is in the stage that this computer's player sees.</summary>
    public bool IsSameStages => MultiplayerController.IsSeen(NetworkStageNumber);

    protected override void OnSpawned()
    {
        if (!IsMine) return;
        Listen(MultiplayerEventsManager.OnLevelCompleteMultiplayerWrote, LevelCompleted);
        if (MultiplayerController.Instance?.SelectedLevelInformation is not { } level) return;
        BestTodayTimeSavedResult = LevelsHandler.GetTimeLevelCompletedMultiplayerFloat(level);
        BestAllTimeSavedResult = LevelsHandler.GetTimeLevelCompletedFloat(level);
    }

    protected override void OnNetworkTick(float seconds)
    {
        if (Play.Level?.GetGameData() is not { } run) return;
        if (run.GetCurrentStageIndex() is var stage && stage != NetworkStageNumber)
            (NetworkStageNumber, InStageSince) = (stage, (float)Network.Session.Age);
        if (MultiplayerController.Instance is not { IsRaceRunning: true }) return;
        SetSessionTime(_sessionTime + seconds);
        NetworkCurrentTime = run.GetLevelTimePassed();
        MultiplayerEventsManager.FixedNetworkUpdate(seconds);
    }

    /// <summary>The race is older than he knew.</summary>
    internal void SetSessionTime(double seconds) => SessionTime = (float)(_sessionTime = seconds);

    /// <summary>
    /// None for a time in which nobody can get through. It depends on nothing that was seen or heard, so all others come to the same
    /// result, also who came late; and the race's clock says nothing against a time, as jumps and checkpoints add minutes to it.
    /// </summary>
    float Believed(float seconds) =>
        !IsMine && MultiplayerController.Instance?.SelectedLevelInformation is { HasDeveloperResult: true } level
        && seconds < level.BestDeveloperTimeResult * RaceData.All.Room.LeastTime ? 0 : seconds;

    void LevelCompleted()
    {
        BestTimeResult = Play.Run!.GetBestTimeResult();
        if (BestTodayTimeSavedResult == 0 || BestTodayTimeSavedResult > BestTimeResult) BestTodayTimeSavedResult = BestTimeResult;
    }
}
