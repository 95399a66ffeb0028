using Brelvo.Game.Cases;
using Brelvo.Game.Services.Adverts;

namespace Brelvo.Game.App.Input;

/// <summary>Turns Escape, the back key and the gamepad's cancel button into one event for every window that can be left.</summary>
public class BackButtonInputHandler : Component
{
    public static readonly GameEvent OnBackButtonClick = new(), OnForcedWin = new();

    readonly BrelvoInputActions _brelvoInput = new();

    protected override void OnEnable()
    {
        _brelvoInput.UI.Cancel.Enable(Life);
        if (DebugParameters.GetEnableDebugFunctionsOnDevice()) _brelvoInput.Debug.Enable(Life);
        Listen(_brelvoInput.UI.Cancel.Performed, HandleEscape);
    }

    public void HandleEscape()
    {
        if (CaseStore.IsScrollingCase || AdsManager.AdsOpened || SceneLoader.InstanceOrNone is { IsLoadingScene: true } || !SaveManager.IsLoaded) return;
        if (Focus.Back()) return;
        try { OnBackButtonClick.Raise(); }
        catch (Exception error) { Log.Error(error.Message); }
    }
}
