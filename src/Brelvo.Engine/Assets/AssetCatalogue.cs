using Brelvo.Engine.Objects;

namespace Brelvo.Engine.Assets;

/// <summary>
/// Lists what a feature can be asked for by name. Every feature has one such class in its folder; the catalogue finds it.
/// </summary>
public interface IAssetSource
{
    void AddTo(AssetCatalogue catalogue);
}

/// <summary>
/// Everything that is built on request: scenes by their name, and assets by their address, each with the function that
/// builds it. Nothing is built before somebody asks.
/// </summary>
public sealed class AssetCatalogue
{
    readonly Dictionary<string, Func<CancellationToken, Task<Scene>>> _scenes = [];
    readonly List<(string Scene, Func<SceneObject> Build)> _guests = [];
    readonly Dictionary<(Type, string), Delegate> _assets = [];
    readonly Queue<Action> _unread = new();

    /// <summary>What all features listed.</summary>
    public static AssetCatalogue All { get => field ??= Collect(); internal set; }

    public IReadOnlyDictionary<string, Func<CancellationToken, Task<Scene>>> Scenes => _scenes;
    public IEnumerable<string> Templates => Assets.Keys.Where(k => k.Item1 == typeof(SceneObject)).Select(k => k.Item2);

    public void AddScene(string name, Func<Scene> build) => AddScene(name, _ => Task.FromResult(build()));

    /// <summary>For a scene that reads or works out much first: what it awaits doesn't hold up the loading screen.</summary>
    public void AddScene(string name, Func<CancellationToken, Task<Scene>> build) => _scenes.Add(name, async life =>
    {
        var scene = await build(life);
        int place = 0;
        foreach (var guest in _guests) if (guest.Scene == name) scene.Add(guest.Build()).SiblingIndex = place++;
        return scene;
    });

    /// <summary>Hangs a branch into a scene of others. It wakes before all that the scene itself lists.</summary>
    public void AddToScene(string name, Func<SceneObject> build) => _guests.Add((name, build));

    /// <summary>The same for a manager on an object of its own.</summary>
    public void AddToScene<T>(params ReadOnlySpan<string> names) where T : Component, new()
    {
        foreach (string name in names) AddToScene(name, () => new SceneObject(typeof(T).Name) { Components = { new T() } });
    }

    /// <summary>A template gives a finished branch, a new one each time.</summary>
    public void AddTemplate(string address, Func<SceneObject> build) => Add(address, build);

    /// <summary>Materials, textures and the like. It is built once and shared by all who load it.</summary>
    public void Add<T>(string address, Func<T> build) where T : class => _assets.Add((typeof(T), address), build);

    /// <summary>For assets whose names stand in data files: those are read once somebody asks for an asset.</summary>
    public void AddFromFiles(Action add) => _unread.Enqueue(add);

    public Func<T>? Find<T>(string address) where T : class => Assets.GetValueOrDefault((typeof(T), address)) as Func<T>;

    Dictionary<(Type, string), Delegate> Assets
    {
        get
        {
            lock (_unread)
                for (; _unread.TryPeek(out var add); _unread.Dequeue()) add();
            return _assets;
        }
    }

    /// <summary>Reads the files too, for instance while the first picture is drawn.</summary>
    public void Complete() => _ = Assets;

    static AssetCatalogue Collect()
    {
        var all = new AssetCatalogue();
        foreach (var source in Roles.All<IAssetSource>()) source.AddTo(all);
        return all;
    }
}
