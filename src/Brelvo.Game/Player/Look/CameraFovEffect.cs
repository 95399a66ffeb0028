using Brelvo.Game.Level;

namespace Brelvo.Game.Player.Look;

/// <summary>Widens the view with speed: smoothly on the way to the speed cap and beyond it, and further for whoever breaks it.</summary>
public sealed class CameraFovEffect : Component
{
    /// <summary>Smoothing of the acceleration's share.</summary>
    const float AccelFilterSpeed = 12;

    public required Camera _virtualCamera { get; init; }
    public required PlayerController _playerController { get; init; }

    /// <summary>Degrees at full speed, and further ones for speed above the cap.</summary>
    public float _baseAddDegrees = 6, _overAddDegrees = 4;
    /// <summary>So much above the cap gives all of the further widening.</summary>
    public float _overRange = 15;
    /// <summary>In shares of the speed cap: where the widening begins, and where it is complete.</summary>
    public float _minThresoldMaxSpeedForActivateEffect = 0.5f, _thresoldMaxSpeedMultiplier = 2.3f;
    /// <summary>How fast the view follows, growing and shrinking.</summary>
    public float _riseSpeed = 14, _fallSpeed = 9;
    /// <summary>Degrees at full acceleration; 0 switches this off.</summary>
    public float _accelBoostDegrees;
    public float _accelForFullBoost = 12;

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
        if (deltaTime <= 0 || !Play.IsOn) return;
        ref readonly var values = ref _playerController.movementValues;
        float widening = Widening(values.metersPerSecondXZ, values.currentSpeed, _playerController.GetFinalCurrentMaxSpeed());
        if (widening > 0) widening += Boost(values.metersPerSecond, deltaTime);
        SmoothTo(_baseFov + widening, deltaTime);
    }

    /// <summary>Degrees for a speed over the ground, a forward speed and the speed cap.</summary>
    internal float Widening(float speed, float forward, float cap)
    {
        float full = cap * _thresoldMaxSpeedMultiplier;
        if (speed < cap * _minThresoldMaxSpeedForActivateEffect || full <= 0.0001f) return 0;
        float over = _overRange > 0.0001f ? MathF.Log(MathF.Max(0, forward - cap) + 1) / MathF.Log(_overRange + 1) : 0;
        return SmoothStep01(speed / full) * _baseAddDegrees + SmoothStep01(over) * _overAddDegrees;
    }

    float Boost(float speed, float deltaTime)
    {
        bool isGrowing = _accelBoostDegrees > 0 && _accelForFullBoost > 0.0001f && speed > _prevSpeed;
        float share = isGrowing ? Math.Clamp((speed - _prevSpeed) / deltaTime / _accelForFullBoost, 0, 1) : 0;
        _prevSpeed = speed;
        _accelFiltered = isGrowing ? _accelFiltered + Follow(AccelFilterSpeed, deltaTime) * (share - _accelFiltered) : 0;
        return _accelBoostDegrees * _accelFiltered;
    }

    void SmoothTo(float target, float deltaTime) => SetFov(_currentFov + (target - _currentFov) * Follow(_currentFov < target ? _riseSpeed : _fallSpeed, deltaTime));

    static float Follow(float rate, float deltaTime) => Math.Clamp(1 - MathF.Exp(-rate * deltaTime), 0, 1);

    static float SmoothStep01(float x)
    {
        x = Math.Clamp(x, 0, 1);
        return x * x * (3 - 2 * x);
    }
}
