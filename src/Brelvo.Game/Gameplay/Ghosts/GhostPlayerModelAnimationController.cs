namespace Brelvo.Game.Gameplay.Ghosts;

/// <summary>Fades a ghost that comes near, so that it never stands in the player's view.</summary>
public sealed class GhostPlayerModelAnimationController : Component
{
    const float MinDistance = 2, MaxDistance = 10, MinTransparency = .04f;
    /// <summary>Metres from which on the halo shines fully: it is for those who are far ahead.</summary>
    const float HaloDistance = 60, HaloLight = 1.2f;

    public required MeshRenderer Renderer { get; init; }
    public required Beam Halo { get; init; }

    protected override void OnLateUpdate()
    {
        if (Camera.Main is not { } eyes) return;
        float distance = Vector3.Distance(eyes.Object.Position, Object.Position);
        Renderer.Material!.Set("_Transparency", Math.Clamp((distance - MinDistance) / (MaxDistance - MinDistance), MinTransparency, 1));
        Halo.Material.Set("halo", Math.Clamp(distance / HaloDistance, 0, 1) * HaloLight);
    }
}
