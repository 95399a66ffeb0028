using Brelvo.Game.Level;

namespace Brelvo.Game.Gameplay.Hazards;

/// <summary>Sweeps a laser beam while the game is being played.</summary>
public sealed class LaserTurret : MovingHazard
{
    protected override void OnEnable()
    {
        Listen(GameProcess.OnPause, Pause);
        Listen(GameProcess.OnResume, GoOn);
        Listen(GameEventsManager.OnTryAgain, StartOver);
        Listen(GameEventsManager.OnStopObstacles, Pause);
        Listen(GameEventsManager.OnCompleteStopObstacles, GoOn);
        Listen(GameEventsManager.OnCreatedCheckpoint, SaveStateCheckpoint);
        Listen(GameEventsManager.OnLoadSavedStateFromCheckpoint, LoadStateCheckpoint);
        GoOn();
    }

    // Both the pause and the buff hold it; it goes on when neither does. Behind the menu nobody plays, and it sweeps for show.
    void GoOn()
    {
        if (GameProcess.InstanceOrNone is null or { IsGameProcessPlaying: true, IsStopObstaclesBuffActive: false }) Resume();
        else Pause();
    }

    void StartOver()
    {
        Restart();
        GoOn();
    }
}
