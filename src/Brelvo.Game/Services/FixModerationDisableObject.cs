namespace Brelvo.Game.Services;

/// <summary>Hides what it sits on while stores still examine this build, as soon as the publisher's values are there.</summary>
public sealed class FixModerationDisableObject : Component
{
    bool _isSubscribed;

    protected override void OnEnable()
    {
        if (RemoteConfigController.IsFetched) CheckState();
        else if (!_isSubscribed) RemoteConfigController.OnFetched.Add(CheckState);
        _isSubscribed = true;
    }

    protected override void OnDestroy() => RemoteConfigController.OnFetched.Remove(CheckState);

    void CheckState() { if (Clock.Utc < DebugParameters.FixModerationDateEnd) Object.SetActive(false); }
}
