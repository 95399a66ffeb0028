namespace Brelvo.Game.App.Widgets;

/// <summary>Takes away what makes no sense on this kind of machine.</summary>
public class DisableDependsOfPlatform : Component
{
    public bool _disableIfDesktop, _disableIfMobile;

    protected override void OnEnable() => IsEnabled();
    protected override void OnStart() => IsEnabled();

    /// <summary>Whether its object is still there afterwards.</summary>
    public bool IsEnabled()
    {
        if (BuildPlatform.IsDesktop ? _disableIfDesktop : _disableIfMobile) Object.SetActive(false);
        return Object.ActiveSelf;
    }
}
