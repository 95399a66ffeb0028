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

    // Also while it is hidden: at the beginning of a new try it is not yet seen.
    protected override void OnAwake()
    {
        _force = new(_progressForceFill, Seconds);
        Listen(GameEventsManager.OnJumpReady, () => _activeState.SetActive(true));
        Listen(GameEventsManager.OnJumpDisabled, () => _activeState.SetActive(false));
        Listen(GameEventsManager.OnJumpForceProgressUpdate, JumpForceProgressUpdate);
    }

    protected override void OnEnable() => _force!.Set(0);

    public void JumpForceProgressUpdate(MovementElementState jump)
    {
        if (!jump.isJumpElement) return;
        float force = jump.GetProgressInPercent() / 100;
        if (jump.FullComplete) _force!.Glide(0, this);
        else if (force > _force!.Value + Leap) _force.Glide(force, this);
    }
}
