using Brelvo.Game.Gameplay.Hazards;
using Brelvo.Game.Level;

namespace Brelvo.Game.Gameplay.Ghosts;

/// <summary>A ghost that no knife ends. It goes to and fro only while somebody plays, or is shown the way.</summary>
public sealed class GhostObstacle : MovingHazard
{
    protected override bool IsHeld => base.IsHeld || GameProcess.InstanceOrNone is { IsGameProcessPlaying: false, IsIntro: false };

    protected override void OnAwake()
    {
        base.OnAwake();
        Listen(GameEventsManager.OnCompleteIntro, Reset);
    }
}
