namespace Brelvo.Game.Gameplay.Ghosts;

/// <summary>Fades a ghost that comes near, so that it never stands in the player's view.</summary>
public sealed class GhostPlayerModelAnimationController : Component
{
    const float MinDistance = 2, MaxDistance = 10, MinTransparency = .04f;

    public required Material Light { get; init; }

    protected override void OnLateUpdate()
    {
        if (Camera.Main is not { } eyes) return;
        float distance = Vector3.Distance(eyes.Object.Position, Object.Position);
        Light.Set("_Transparency", Math.Clamp((distance - MinDistance) / (MaxDistance - MinDistance), MinTransparency, 1));
    }
}
