namespace Brelvo.Game.Multiplayer;

/// <summary>When the time is up, the race is over for who has finished. All others run on to the finish.</summary>
public sealed class MultiplayerLevel : Component
{
    protected override void OnEnable() => Listen(MultiplayerEventsManager.OnUpdateLevelTimer, RemainingTimeCheck);

    void RemainingTimeCheck(float remainTime)
    {
        if (remainTime > 0 || MultiplayerController.Instance?.GetStateAuthorityPlayer() is not { State.LevelComplete: true }) return;
        Enabled = false;
        GameEventsManager.ForceLevelComplete();
    }
}
