namespace Brelvo.Game.App.Loading;

/// <summary>
/// Loads what one feature needs and remembers what it put into the scene, so that all of it can go at once: when the
/// owner says so, and at every scene change.
/// </summary>
public sealed class LocalAssetLoader
{
    readonly List<AssetInstance> _instances = [];

    public LocalAssetLoader() => LoadAssetsController.AddLocalAssetLoader(this);

    /// <summary>The objects that live, in the order of the requests.</summary>
    public IEnumerable<SceneObject> CachedObjectsList => _instances.Select(i => i.Object).OfType<SceneObject>();
    public int LoadedObjectsCount => CachedObjectsList.Count();

    /// <summary>
    /// Builds the template and gives its object, or a component of it. A scene asset must be there before the scene
    /// counts as loaded. Fails when the template does, and ends as cancelled when the scene changes meanwhile.
    /// </summary>
    public async Task<T> LoadAssetAndInstantiate<T>(string assetReference, SceneObject? parent, bool isStartScene) where T : class
    {
        LoadAssetsController.AddLocalAssetLoader(this); // a scene change forgot this loader if its owner outlived it
        _instances.RemoveAll(i => i is { Task.IsCompleted: true, Object: null }); // what was destroyed since needs nobody any more
        var instance = new AssetInstance(assetReference, parent);
        _instances.Add(instance);
        LoadAssetsController.AddAsyncOperationHandle(instance, isStartScene);
        SceneObject made;
        try { made = await instance.Task; }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Error($"Failed to instantiate asset '{assetReference}': {error}");
            _instances.Remove(instance);
            LoadAssetsController.Failed(instance);
            throw new InvalidOperationException($"Failed to instantiate {assetReference}", error);
        }
        return Part<T>(made);
    }

    static T Part<T>(SceneObject made) where T : class =>
        made as T ?? made.Get<T>() ?? throw new NullReferenceException($"Component of type {typeof(T).Name} not found on instantiated object");

    /// <summary>Despite its name it gives a texture.</summary>
    public Task<Texture> LoadSpriteAsset(string assetReference) => Load<Texture>(assetReference);
    public Task<Material> LoadMaterialAsset(string assetReference) => Load<Material>(assetReference);
    /// <summary>A data file, read as this type.</summary>
    public Task<T> LoadDataAsset<T>(string assetReference) where T : class => Load<T>(assetReference);

    public void UnloadAll()
    {
        foreach (var instance in _instances) instance.Release();
        _instances.Clear();
    }

    static Task<T> Load<T>(string assetReference) where T : class
    {
        ArgumentException.ThrowIfNullOrEmpty(assetReference);
        return SharedAssets.Load<T>(assetReference);
    }
}
