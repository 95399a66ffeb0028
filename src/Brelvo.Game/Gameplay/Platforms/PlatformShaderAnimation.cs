using Brelvo.Game.Player;

namespace Brelvo.Game.Gameplay.Platforms;

/// <summary>
/// The faster the player runs, the darker is everything that shares this object's material: at full speed only lines of light
/// are left. What the player has tuned keeps its measure.
/// </summary>
public class PlatformShaderAnimation : Component
{
    const string Brightness = "_AnimatedTexBrightness", Tuned = "tunedBrightness", Written = "writtenBrightness";

    MeshRenderer? _renderer;

    public float MinBrightness { get; init; }
    public float MaxBrightness { get; init; }

    protected override void OnEnable() => Listen(GameEventsManager.OnPlayerMovementValuesChanged, UpdateAnimation);

    public void UpdateAnimation(PlayerMovementValues values)
    {
        float speed = Math.Clamp(values.metersPerSecond / values.currentMaxSpeed, 0, 1);
        _renderer ??= Get<MeshRenderer>();
        if (_renderer?.Material is { } material) Dim(material, MathF.Max(MaxBrightness * (1 - speed), MinBrightness));
    }

    // Many stages share a material, so it remembers itself what it was tuned to: whatever was not written here.
    static void Dim(Material material, float share)
    {
        float now = material.Has(Brightness) ? material.GetNumber(Brightness) : 1;
        if (!material.Has(Written) || now != material.GetNumber(Written)) material.Set(Tuned, now);
        float dimmed = material.GetNumber(Tuned) * share;
        material.Set(Brightness, dimmed);
        material.Set(Written, dimmed);
    }
}
