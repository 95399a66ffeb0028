using Brelvo.Game.Player;

namespace Brelvo.Game.Hud.Indicators;

/// <summary>Whether the jump is ready, and while the button is held how strong the jump has become.</summary>
public class JumpForceIndicator : Component
{
    const float Leap = .1f, Seconds = .1f;

    public required IGauge _progressForceFill { get; init; }
    /// <summary>Seen while the jump is ready.</summary>
    public required SceneObject _activeState { get; init; }

    SoftGauge? _force;

    protected override void OnEnable()
    {
        (_force ??= new(_progressForceFill, Seconds)).Set(0);
        Listen(GameEventsManager.OnJumpReady, () => _activeState.SetActive(true));
        Listen(GameEventsManager.OnJumpDisabled, () => _activeState.SetActive(false));
        Listen(GameEventsManager.OnJumpForceProgressUpdate, JumpForceProgressUpdate);
    }

    public void JumpForceProgressUpdate(MovementElementState jump)
    {
        if (!jump.isJumpElement) return;
        float force = jump.GetProgressInPercent() / 100;
        if (jump.FullComplete) _force!.Glide(0, this);
        else if (force > _force!.Value + Leap) _force.Glide(force, this);
    }
}
