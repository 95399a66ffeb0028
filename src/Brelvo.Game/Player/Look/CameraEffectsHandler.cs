/*
 * Watches the player's movement values each late update, times his stay in the air and starts
 * CameraShake when he lands after long enough.
 */
namespace Brelvo.Game.Player.Look;

/// <summary>Shakes the view when the player lands on a platform, harder after a faster fall.</summary>
public sealed class CameraEffectsHandler : Component
{
    readonly CameraFeel.OfLanding _feel = CameraFeel.All.Landing;

    public required PlayerController _playerController { get; init; }
    public required CameraShake _shake { get; init; }

    bool _isGrounded;
    float _timePastDownPlatform, _lastFallVelocity;

    protected override void OnLateUpdate() => HandleEffects();

    public void HandleEffects()
    {
        ref readonly var values = ref _playerController.movementValues;
        // Only speeds above 0.1 are remembered, so the near-zero speed of touching down does not
        // wipe out the fall.
        if (!values.isOnPlatform && MathF.Abs(values.lastActiveVelocity.Y) is > 0.1f and var fall) _lastFallVelocity = fall;

        // While a shake still runs the landing stays pending, and the air timer goes on.
        if (!_isGrounded && values.isOnPlatform && !_shake.IsShaking)
        {
            if (_timePastDownPlatform > _feel.DownOnPlatformShakeMinDelay) Shake();
            (_timePastDownPlatform, _isGrounded) = (0, true);
        }
        if (_isGrounded && !values.isOnPlatform) (_timePastDownPlatform, _isGrounded) = (0, false);
        _timePastDownPlatform += Clock.Delta;
    }

    void Shake()
    {
        _lastFallVelocity = MathF.Min(_lastFallVelocity, _feel.VelocityMaxShake);
        // A fall at half of VelocityMaxShake gives half of MaxShakeAmplitude; faster falls are
        // capped above.
        _shake.Start(_feel.MaxShakeAmplitude * _lastFallVelocity / _feel.VelocityMaxShake);
    }
}
