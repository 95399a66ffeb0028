using System.Collections;

namespace Brelvo.Game.App.Loading;

/// <summary>
/// The one way to another scene. It takes one request at a time, leaves a race's session first, waits until the new scene
/// and what belongs to it are there, and tells everybody how far it is. A scene that fails leads back to the menu. How levels
/// and races are asked for stands with them.
/// </summary>
public sealed partial class SceneLoader : MonoSingleton<SceneLoader>
{
    const float TimeOut = 120, Pause = 0.5f, LongestAssetWait = 5;

    /// <summary>A load was accepted; everything of the old scene goes now.</summary>
    public static readonly GameEvent OnStartLoadScene = new();
    public static readonly GameEvent<SceneLoad> OnLoadingSceneProgress = new();
    /// <summary>The new scene runs, but may still be loading what belongs to it.</summary>
    public static readonly GameEvent OnLoadedBaseScene = new();
    public static readonly GameEvent OnLoadingSceneComplete = new();
    public static readonly GameEvent OnUILoadingSceneDisabled = new();
    public static readonly GameEvent OnLoadMenu = new();
    /// <summary>The scene of this name can't be played. Unless it was the menu, the menu comes next.</summary>
    public static readonly GameEvent<string> OnSceneFailed = new();
    /// <summary>The session of a race is closed.</summary>
    public static readonly GameEvent OnSessionLeft = new();

    /// <summary>True from the program's start until its first scene may be asked for, and then during every load.</summary>
    public bool IsLoadingScene { get; set; }
    /// <summary>The loading picture hides what there is.</summary>
    public static bool IsCovered { get; set; }
    /// <summary>The network brings this scene; its session clears the mark when it has.</summary>
    public bool CustomLoading { get; set; }

    bool _loadStarted;
    Routine? _assets, _return;
    INetworkRunner? _networkRunner;

    protected override void Init()
    {
        Object.KeepAcrossScenes();
        IsLoadingScene = true;
        Listen(GameEventsManager.OnBackMenu, LoadMenu);
        Listen(SaveManager.OnDatabaseLoaded, () => _assets = Run(LoadAssetsRoutine()));
        Listen(LoadAssetsController.OnStartSceneAssetFailed, asset =>
        {
            if (Scenes.Current.Name == SceneNames.Gameplay) Fail(SceneNames.Gameplay, $"{asset.Address} is missing.");
        });
    }

    public void LoadMenu()
    {
        if (_loadStarted) return;
        StartLoadScene(SceneNames.Menu, true);
        OnLoadMenu.Raise();
    }

    /// <summary>Remembers the session to leave later. With none, the one remembered is left now.</summary>
    public void SetNetworkRunner(INetworkRunner? networkRunner)
    {
        if (networkRunner == null && _networkRunner is { } old) Run(_ => old.Shutdown());
        _networkRunner = networkRunner;
    }

    public async Task LoadScene(string sceneName, bool sceneLoad)
    {
        if (_loadStarted || IsLoadingScene) return;
        _loadStarted = true;
        _assets?.Stop(); // the old scene is not reported complete any more
        Tween.StopAll(Scenes.Current);
        if (sceneName != SceneNames.Gameplay) await LeaveSession();
        Tell(OnStartLoadScene.Raise);
        Clock.Scale = 1;
        Run(LoadSceneAsync(sceneName, sceneLoad));
    }

    /// <summary>The running scene turned out to be broken: back to the menu, with a word to the player.</summary>
    public void FailScene(Exception error) => Fail(Scenes.Current.Name, error.ToString());

    void StartLoadScene(string sceneName, bool sceneLoad) => Run(_ => LoadScene(sceneName, sceneLoad));

    // A session that can't be closed properly must not keep the player in the race.
    async Task LeaveSession()
    {
        if (_networkRunner is not { } runner) return;
        _networkRunner = null;
        try { await runner.Shutdown(); }
        catch (Exception error) { Log.Error($"The session did not close properly: {error}"); }
        Tell(OnSessionLeft.Raise);
    }

    IEnumerator LoadSceneAsync(string sceneName, bool sceneLoad)
    {
        IsLoadingScene = true;
        if (!CustomLoading) yield return Wait.Seconds(Pause);
        Tween.StopAll(Scenes.Current);
        for (float waited = 0; LoadAssetsController.CompletedStartSceneLoadAssetsPercent() < 0.99f && waited < LongestAssetWait; waited += 0.1f)
        {
            DebugLog.Write("Waiting addressables load before next scene...");
            yield return Wait.Seconds(0.1);
        }

        if (sceneLoad)
        {
            var load = new SceneLoad(sceneName);
            for (float timeLeft = TimeOut; !load.IsDone && timeLeft > 0; timeLeft -= Clock.Delta)
            {
                Tell(() => OnLoadingSceneProgress.Raise(load));
                load.AllowActivation = load.Progress >= SceneLoad.Built;
                yield return null;
            }
            if (!load.IsDone || load.Error != null)
            {
                load.Cancel();
                (IsLoadingScene, _loadStarted) = (false, false);
                SaveManager.SaveAllDatas();
                Fail(sceneName, load.Error?.ToString() ?? $"Scene {sceneName} failed to load in time.");
                yield break;
            }
        }
        while (CustomLoading) yield return Wait.EndOfFrame;

        Clock.Scale = 1;
        Tell(OnLoadedBaseScene.Raise);
        Clock.Scale = 1;
        _assets = Run(LoadAssetsRoutine());
        _loadStarted = false;
        SaveManager.SaveAllDatas();
    }

    IEnumerator LoadAssetsRoutine()
    {
        IsLoadingScene = false;
        while (LoadAssetsController.CompletedStartSceneLoadAssetsPercent() < 1 || !SaveManager.IsLoaded) yield return null;
        yield return Wait.Seconds(Pause);
        OnLoadingSceneComplete.Raise();
    }

    void Fail(string sceneName, string why)
    {
        Log.Error(why);
        if (sceneName != SceneNames.Menu && _return is { IsOver: false }) return;
        Tell(() => OnSceneFailed.Raise(sceneName));
        if (sceneName != SceneNames.Menu) _return = Run(ReturnToMenu(Scenes.Current));
    }

    // A scene may turn out broken in the very moment in which it takes over, or when the player is leaving it anyway.
    IEnumerator ReturnToMenu(Scene broken)
    {
        while (_loadStarted || IsLoadingScene) yield return null;
        if (Scenes.Current == broken) LoadMenu();
        while (_loadStarted) yield return null;
    }

    // A listener that fails must not leave the loader waiting for ever.
    static void Tell(Action happening)
    {
        try { happening(); }
        catch (Exception error) { Log.Unhandled(nameof(SceneLoader), error); }
    }
}
