/*
 * Switches two lists of objects in opposite directions as the player enters and leaves the
 * trigger, with a sound for each crossing. Both trigger methods go through Change, which filters,
 * and then Show, which OnEnable also calls directly to begin unlit and silent.
 */
using Brelvo.Game.Level;

namespace Brelvo.Game.Gameplay;

/// <summary>Shows other objects while the player is in its trigger: speed lanes light up.</summary>
public class AccelerationPlatformActivator : Component
{
    public IReadOnlyList<SceneObject> ActivateStateGameObjects { get; init; } = [];
    public IReadOnlyList<SceneObject> DisableStateGameObjects { get; init; } = [];

    protected override void OnEnable() => Show(false);

    protected override void OnTriggerEnter(Collider other) => Change(other, true, "Laser explosion", .35f);
    protected override void OnTriggerExit(Collider other) => Change(other, false, "Laser shoot", .04f);

    void Change(Collider other, bool isActive, string sound, float volume)
    {
        // The pattern also fails on null, so without a GameProcess nothing switches.
        if (other.Object.Tag != "Player" || GameProcess.InstanceOrNone is not { IsGameProcessPlaying: true }) return;
        Show(isActive);
        Sounds.PlayAt(sound, Object, volume);
    }

    void Show(bool isActive)
    {
        foreach (var thing in ActivateStateGameObjects) thing.ActiveSelf = isActive;
        // This loop runs last, so it decides for an object that is in both lists.
        foreach (var thing in DisableStateGameObjects) thing.ActiveSelf = !isActive;
    }
}
