using Brelvo.Game.Player;

namespace Brelvo.Game.Gameplay.Platforms;

/// <summary>The faster the player runs, the darker is everything that shares this object's material: at full speed only lines of light are left.</summary>
public class PlatformShaderAnimation : Component
{
    MeshRenderer? _renderer;

    public float MinBrightness { get; init; }
    public float MaxBrightness { get; init; }

    protected override void OnEnable() => Listen(GameEventsManager.OnPlayerMovementValuesChanged, UpdateAnimation);

    public void UpdateAnimation(PlayerMovementValues values)
    {
        float speed = Math.Clamp(values.metersPerSecond / values.currentMaxSpeed, 0, 1);
        _renderer ??= Get<MeshRenderer>();
        _renderer?.Material?.Set("_AnimatedTexBrightness", MathF.Max(MaxBrightness * (1 - speed), MinBrightness));
    }
}
