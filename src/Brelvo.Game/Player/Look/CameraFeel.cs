/*
 * Holds the tuning numbers for the camera effects, read from one data file and shared; each effect
 * takes its own part when it is constructed.
 */
namespace Brelvo.Game.Player.Look;

/// <summary>How the view answers to speed and to landings, as designers wrote it in data/player/camera.jsonc.</summary>
public sealed record CameraFeel(CameraFeel.OfSpeed Fov, CameraFeel.OfShake Shake, CameraFeel.OfLanding Landing)
{
    public sealed record OfSpeed(
        float BaseAddDegrees, float OverAddDegrees, float OverRange, float MinThresoldMaxSpeedForActivateEffect, float ThresoldMaxSpeedMultiplier,
        float RiseSpeed, float FallSpeed, float AccelBoostDegrees, float AccelForFullBoost, float AccelFilterSpeed);

    /// <summary>
    /// Swings counts full waves per second, not per shake: 5 with 0.4 Seconds gives 2 waves.
    /// </summary>
    public sealed record OfShake(float Dip, float Nod, float Tilt, float Seconds, float Swings);

    public sealed record OfLanding(float DownOnPlatformShakeMinDelay, float VelocityMaxShake, float MaxShakeAmplitude);

    static CameraFeel? _all;
    /// <summary>
    /// Read on first use and then kept.
    /// </summary>
    public static CameraFeel All => _all ??= DataFile.Read<CameraFeel>("player/camera.jsonc");
}
