/*
 * Computes the camera's field of view in each late update as the player's chosen base plus a
 * widening for speed. UpdateFov asks Widening for the steady part, adds Boost while the player
 * accelerates, and lets SmoothTo approach the sum. A changed setting skips the smoothing and sets
 * base and current view together.
 */
using Brelvo.Game.Level;

namespace Brelvo.Game.Player.Look;

/// <summary>Widens the view with speed: smoothly on the way to the speed cap and beyond it, and further for whoever breaks it.</summary>
public sealed class CameraFovEffect : Component
{
    readonly CameraFeel.OfSpeed _feel = CameraFeel.All.Fov;

    public required Camera _virtualCamera { get; init; }
    public required PlayerController _playerController { get; init; }

    float _baseFov, _currentFov, _prevSpeed, _accelFiltered;

    protected override void OnStart()
    {
        ReadSetting();
        Listen(SaveManager.OnDatabaseLoaded, ReadSetting);
        Listen(SettingsSetup.OnUpdatedFOV, ReadSetting);
        if (!Play.IsGameScene) Enabled = false;
    }

    void ReadSetting() => OnBaseFovChanged(SaveSettingsValues.FOV);

    /// <summary>The player chose another view: he sees it at once, also in a pause.</summary>
    public void OnBaseFovChanged(float degrees) => SetFov(_baseFov = degrees);
    public void SetFov(float degrees) => _virtualCamera.FieldOfView = _currentFov = degrees;

    protected override void OnLateUpdate() => UpdateFov(Clock.Delta);

    public void UpdateFov(float deltaTime)
    {
        // Boost divides by the time step, so a step of 0 must not get through; the view then
        // simply holds.
        if (deltaTime <= 0 || !Play.IsOn && !Play.IsWatching) return;
        ref readonly var values = ref _playerController.movementValues;
        float widening = Widening(values.metersPerSecondXZ, values.currentSpeed, _playerController.GetFinalCurrentMaxSpeed());
        if (widening > 0) widening += Boost(values.metersPerSecond, deltaTime);
        SmoothTo(_baseFov + widening, deltaTime);
    }

    /// <summary>Degrees for a speed over the ground, a forward speed and the speed cap.</summary>
    internal float Widening(float speed, float forward, float cap)
    {
        float full = cap * _feel.ThresoldMaxSpeedMultiplier;
        if (speed < cap * _feel.MinThresoldMaxSpeedForActivateEffect || full <= 0.0001f) return 0;
        // The logarithm makes the first speed above the cap count most: with an OverRange of 15,
        // being 3 over gives log 4 / log 16 = 0.5, and being 15 over gives 1.
        float over = _feel.OverRange > 0.0001f ? MathF.Log(MathF.Max(0, forward - cap) + 1) / MathF.Log(_feel.OverRange + 1) : 0;
        return SmoothStep01(speed / full) * _feel.BaseAddDegrees + SmoothStep01(over) * _feel.OverAddDegrees;
    }

    float Boost(float speed, float deltaTime)
    {
        bool isGrowing = _feel.AccelBoostDegrees > 0 && _feel.AccelForFullBoost > 0.0001f && speed > _prevSpeed;
        float share = isGrowing ? Math.Clamp((speed - _prevSpeed) / deltaTime / _feel.AccelForFullBoost, 0, 1) : 0;
        _prevSpeed = speed;
        // The boost builds up gradually but drops to 0 as soon as speed stops growing; SmoothTo
        // keeps that drop from showing as a jump.
        _accelFiltered = isGrowing ? _accelFiltered + Follow(_feel.AccelFilterSpeed, deltaTime) * (share - _accelFiltered) : 0;
        return _feel.AccelBoostDegrees * _accelFiltered;
    }

    void SmoothTo(float target, float deltaTime) =>
        SetFov(_currentFov + (target - _currentFov) * Follow(_currentFov < target ? _feel.RiseSpeed : _feel.FallSpeed, deltaTime));

    /// <summary>
    /// The exponential makes smoothing independent of the frame rate: two half steps leave the same
    /// remainder as one whole step.
    /// </summary>
    static float Follow(float rate, float deltaTime) => Math.Clamp(1 - MathF.Exp(-rate * deltaTime), 0, 1);

    static float SmoothStep01(float x)
    {
        x = Math.Clamp(x, 0, 1);
        return x * x * (3 - 2 * x);
    }
}
