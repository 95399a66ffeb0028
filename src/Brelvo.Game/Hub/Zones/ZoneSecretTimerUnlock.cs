/*
 * Keeps a real secret and a shut one in the same place and shows one of them. ZoneParkourChallenge
 * puts Place behind its finish, calls UpdateState with the record when it is set up and after an
 * accepted run, and reads SecretReward to light a star.
 */
using Brelvo.Game.Gameplay.Secrets;
using Brelvo.Game.Hub.Look;

namespace Brelvo.Game.Hub.Zones;

/// <summary>A secret behind a course. It lies shut until somebody was fast enough.</summary>
public sealed class ZoneSecretTimerUnlock
{
    readonly HubZones.Secret _plan;
    readonly SceneObject _fakeSecret = HubThings.Thing("shut secret", StandMesh.BuildStash), _secret;

    public ZoneSecretTimerUnlock(HubZones.Secret plan)
    {
        _plan = plan;
        (_secret, SecretReward) = HubThings.Secret(plan.Id);
        var limit = new Label { Text = plan.Seconds > 0 ? AbbrevationUtility.Time(plan.Seconds) : "-", Style = Theme.Type.Display, Place = Anchor.Center };
        Place = new SceneObject(plan.Id) { Children = { _secret, _fakeSecret, HubThings.At(HubSigns.Floating(limit), new(0, 2.6f, 0)).Scaled(.34f) } };
    }

    public SceneObject Place { get; }
    public SecretReward SecretReward { get; }

    /// <param name="recordTime">Seconds; 0 without a record.</param>
    public static bool IsOpen(float limit, float recordTime) => recordTime > 0 && (limit == 0 || recordTime <= limit);

    /// <summary>
    /// With a limit of 60, a record of 60 opens it and 60.1 doesn't. A limit of 0 opens with any
    /// record; without a record it stays shut.
    /// </summary>
    public void UpdateState(float recordTime)
    {
        bool isOpen = IsOpen(_plan.Seconds, recordTime);
        _secret.SetActive(isOpen);
        _fakeSecret.SetActive(!isOpen);
    }
}
