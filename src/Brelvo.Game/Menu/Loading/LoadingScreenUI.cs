using System.Collections;

namespace Brelvo.Game.Menu.Loading;

/// <summary>
/// Covers every change of scene. Its percentage is a guess: the time of this load against the time of the one before.
/// </summary>
public sealed class LoadingScreenUI : MonoSingleton<LoadingScreenUI>
{
    readonly LoadingCover _ui = new();

    /// <summary>How long this load will take, in seconds.</summary>
    public float _loadingTime = 8;
    float _lastLoadingTime;
    Routine? _loadingRoutine;

    protected override void Init()
    {
        Object.KeepAcrossScenes();
        Object.Add(_ui);
        Listen(SceneLoader.OnLevelStart, _ui.Announce);
        Listen(SceneLoader.OnLoadMenu, () => _ui.Announce(null));
        Listen(SceneLoader.OnStartLoadScene, EnableUI);
        Listen(SceneLoader.OnLoadingSceneComplete, DisableUIIfNotGameScenes);
        Listen(GameEventsManager.OnStageInstantiated, DisableUI);
        Listen(MenuEventsManager.OnMenuLevelInstantiate, DisableUI);
        // A menu without its background is still a menu.
        Listen(LoadAssetsController.OnStartSceneAssetFailed, _ => { if (Scenes.Current.Name == SceneNames.Menu) DisableUI(); });
        EnableUI();
    }

    public void EnableUI()
    {
        SceneLoader.IsCovered = true;
        bool counts = _ui.IsShown && _loadingRoutine is { IsOver: false };
        if (!counts)
        {
            StopLoadingRoutine();
            _ui.Percent = 0;
            _ui.Show();
            _loadingRoutine = Run(Count());
        }
        if (!SaveManager.IsLoaded) _ui.Tips.SetActiveTips(false);
        else if (!counts || !_ui.Tips.ActiveSelf) _ui.ShowTip();
    }

    public void DisableUI()
    {
        if (!_ui.IsShown) return;
        if (Scenes.Current.Name == SceneNames.Menu && MenuController.Instance is { IsLoaded: false })
        {
            MenuEventsManager.OnMenuLoaded.Remove(DisableUI);
            MenuEventsManager.OnMenuLoaded.Add(DisableUI);
            return;
        }
        MenuEventsManager.OnMenuLoaded.Remove(DisableUI);
        _loadingTime = _lastLoadingTime > 0 ? _lastLoadingTime : 1;
        _ui.Hide();
        SceneLoader.IsCovered = false;
        SceneLoader.OnUILoadingSceneDisabled.Raise();
        StopLoadingRoutine();
    }

    /// <summary>The game and the menu say themselves when there is something to see, and the first scene has nothing.</summary>
    void DisableUIIfNotGameScenes()
    {
        if (Scenes.Current.Name is SceneNames.Gameplay or SceneNames.Menu or SceneNames.Start) return;
        if (SaveManager.IsLoaded && SceneLoader.Instance is { IsLoadingScene: false }) DisableUI();
    }

    void StopLoadingRoutine()
    {
        _loadingRoutine?.Stop();
        _loadingRoutine = null;
        _lastLoadingTime = 0;
    }

    IEnumerator Count()
    {
        for (; _lastLoadingTime < _loadingTime; _lastLoadingTime += Clock.Delta)
        {
            _ui.Percent = _lastLoadingTime / _loadingTime * 100;
            yield return null;
        }
        _ui.Percent = 100;
    }
}
