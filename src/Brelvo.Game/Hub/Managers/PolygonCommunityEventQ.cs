using Brelvo.Game.Hub.Look;
using Brelvo.Game.Level;

namespace Brelvo.Game.Hub.Managers;

/// <summary>
/// Some rings know each other. Touched one after the other, and then any ring at all, they open the way to the island behind
/// everybody's back. Each right one sounds louder than the last.
/// </summary>
public sealed class PolygonCommunityEventQ : Component
{
    static readonly int[] _orderToOpen = [.. HubZones.All.Sequence.Select(id => UpgradeInfo.Of(id).Number)];
    int _lastIndex;

    public required HubBranches SecretRegion { get; init; }

    /// <summary>Somebody wrote the order down where the way will open.</summary>
    public static SceneObject Inscription() =>
        HubSigns.InFloor(new Label
        {
            Text = string.Join("   ", _orderToOpen), Style = Theme.Type.Title, Tone = Theme.Text.Secondary, Place = Anchor.Center,
        });

    protected override void OnEnable() => Listen(GameEventsManager.OnUpgradeZoneTriggerEnter, UpgradeZoneTriggered);

    public void UpgradeZoneTriggered(PolygonUpgradeZone zone)
    {
        int number = zone.Info.Number;
        if (_lastIndex == _orderToOpen.Length - 1)
        {
            SecretRegion.OpenLee();
            Sounds.Play("Transition");
        }
        else if (_orderToOpen[_lastIndex] == number)
        {
            float volume = (float)++_lastIndex / _orderToOpen.Length;
            Sounds.PlayAt("Laser explosion 3", LevelController.Instance!.GetPlayerController().GetTransform(), volume + .05f);
        }
        else
        {
            // A wrong one that is the first of the order begins it anew.
            bool beginsAnew = _lastIndex > 0 && number == _orderToOpen[0];
            _lastIndex = 0;
            if (beginsAnew) UpgradeZoneTriggered(zone);
        }
    }
}
