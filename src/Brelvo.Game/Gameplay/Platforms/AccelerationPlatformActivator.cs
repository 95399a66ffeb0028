using Brelvo.Game.Level;

namespace Brelvo.Game.Gameplay.Platforms;

/// <summary>Shows other objects while the player is in its trigger: speed lanes light up.</summary>
public class AccelerationPlatformActivator : Component
{
    public IReadOnlyList<SceneObject> ActivateStateGameObjects { get; init; } = [];
    public IReadOnlyList<SceneObject> DisableStateGameObjects { get; init; } = [];

    protected override void OnEnable() => Show(false);

    protected override void OnTriggerEnter(Collider other)
    {
        if (other.Object.Tag != "Player" || !Play.IsOn) return;
        Show(true);
        Sounds.PlayAt("Laser explosion", Object, .35f);
    }

    // Who is lost here leaves while nobody plays.
    protected override void OnTriggerExit(Collider other)
    {
        if (other.Object.Tag != "Player") return;
        Show(false);
        if (Play.IsOn) Sounds.PlayAt("Laser shoot", Object, .04f);
    }

    void Show(bool isActive)
    {
        foreach (var thing in ActivateStateGameObjects) thing.ActiveSelf = isActive;
        foreach (var thing in DisableStateGameObjects) thing.ActiveSelf = !isActive;
    }
}
