namespace Brelvo.Game.Player.Look;

/// <summary>Shakes the view when the player lands on a platform, harder after a faster fall.</summary>
public sealed class CameraEffectsHandler : Component
{
    /// <summary>Who was off the platform for less than this did not land.</summary>
    public float _downOnPlatformShakeMinDelay = 0.1f;
    /// <summary>The fall speed of the full shake.</summary>
    public float _velocityMaxShake = 125;
    public float _maxShakeAmplitude = 0.3f;

    public required PlayerController _playerController { get; init; }
    public required CameraShake _shake { get; init; }

    bool _isGrounded;
    float _timePastDownPlatform, _lastFallVelocity;

    protected override void OnLateUpdate() => HandleEffects();

    public void HandleEffects()
    {
        ref readonly var values = ref _playerController.movementValues;
        if (!values.isOnPlatform && MathF.Abs(values.lastActiveVelocity.Y) is > 0.1f and var fall) _lastFallVelocity = fall;

        if (!_isGrounded && values.isOnPlatform && !_shake.IsShaking)
        {
            if (_timePastDownPlatform > _downOnPlatformShakeMinDelay) Shake();
            (_timePastDownPlatform, _isGrounded) = (0, true);
        }
        if (_isGrounded && !values.isOnPlatform) (_timePastDownPlatform, _isGrounded) = (0, false);
        _timePastDownPlatform += Clock.Delta;
    }

    void Shake()
    {
        _lastFallVelocity = MathF.Min(_lastFallVelocity, _velocityMaxShake);
        _shake.Start(_maxShakeAmplitude * _lastFallVelocity / _velocityMaxShake);
    }
}
