namespace Brelvo.Game.App.Loading;

/// <summary>
/// Knows every loader, to clear the scene before the next one comes, and the scene assets: those that must be there before
/// the scene counts as loaded.
/// </summary>
public sealed class LoadAssetsController : MonoSingleton<LoadAssetsController>
{
    static List<LocalAssetLoader> _localAssetLoaders = [];
    static List<AssetInstance> _startSceneLoadAssets = [];

    /// <summary>A scene asset will never come.</summary>
    public static readonly GameEvent<AssetInstance> OnStartSceneAssetFailed = new();

    public static void AddLocalAssetLoader(LocalAssetLoader loader)
    {
        if (!_localAssetLoaders.Contains(loader)) _localAssetLoaders.Add(loader);
    }

    public static void AddAsyncOperationHandle(AssetInstance handle, bool isStartSceneAsset)
    {
        if (isStartSceneAsset) _startSceneLoadAssets.Add(handle);
    }

    /// <summary>The share of the scene assets that are there. One that failed or is gone again holds nothing up.</summary>
    public static float CompletedStartSceneLoadAssetsPercent()
    {
        int all = 0, done = 0;
        foreach (var asset in _startSceneLoadAssets)
        {
            if (asset.IsReleased) continue;
            all++;
            if (asset.Task.IsCompleted) done++;
        }
        return all == 0 ? 1 : (float)done / all;
    }

    internal static void Failed(AssetInstance asset)
    {
        asset.Release();
        if (_startSceneLoadAssets.Remove(asset)) OnStartSceneAssetFailed.Raise(asset);
    }

    /// <summary>Clears the scene of everything that was loaded into it.</summary>
    public static void Toggle()
    {
        var loaders = _localAssetLoaders;
        _localAssetLoaders = [];
        _startSceneLoadAssets = [];
        foreach (var loader in loaders) loader.UnloadAll();
    }

    protected override void Init()
    {
        Object.KeepAcrossScenes();
        Listen(SceneLoader.OnStartLoadScene, Toggle);
    }
}
