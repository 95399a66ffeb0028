/*
 * Checks how loaders deliver, count, cancel and share assets. The constructor fills a new
 * catalogue with a window that works, one that throws and a texture whose building is counted and
 * can be made to fail. The tests start loads, let frames pass and look at the tasks and at the
 * loading share of LoadAssetsController.
 */
using Brelvo.Game.Menu.Selection;

namespace Brelvo.Tests;

public class AssetTests : Fresh
{
    class Window : Component;

    int _built;
    bool _broken;

    public AssetTests()
    {
        AssetCatalogue.All = new();
        AssetCatalogue.All.AddTemplate("Window", () => new("Window") { Components = { new Window() } });
        AssetCatalogue.All.AddTemplate("Broken", () => throw new InvalidDataException("no wall"));
        // Counted before the throw, so failed attempts are in _built too.
        AssetCatalogue.All.Add("Ruby", () => { _built++; return _broken ? throw new InvalidDataException("no ruby") : new Texture(1, 1); });
        Live(new LoadAssetsController());
    }

    /// <summary>
    /// Two frames must be enough for the load. GetResult throws the task's own exception, not one
    /// wrapped in an AggregateException, which the checks for exact types need.
    /// </summary>
    static T Wait<T>(Task<T> task) { Frames(2); return task.GetAwaiter().GetResult(); }

    [Fact]
    public void A_scene_change_clears_every_loader_also_one_that_outlives_it()
    {
        var loader = new LocalAssetLoader();
        // The second round shows that the same loader can be used again after it was cleared. In
        // each, one window is finished and one still loading when the scene changes: the first is
        // destroyed, the other cancelled.
        for (int round = 0; round < 2; round++)
        {
            var window = Wait(loader.LoadAssetAndInstantiate<Window>("Window", Scenes.Lasting, false));
            var late = loader.LoadAssetAndInstantiate<Window>("Window", null, false);
            SceneLoader.OnStartLoadScene.Raise();
            Frames(2);
            Assert.True(window.IsDestroyed);
            Assert.True(late.IsCanceled);
            Assert.Equal(0, loader.LoadedObjectsCount);
        }
        Assert.Empty(Errors);
    }

    [Fact]
    public void Scene_assets_count_until_they_are_there_and_a_broken_one_holds_nothing_up()
    {
        Assert.Equal(1, LoadAssetsController.CompletedStartSceneLoadAssetsPercent());
        var loader = new LocalAssetLoader();
        var window = loader.LoadAssetAndInstantiate<Window>("Window", null, true);
        Frames(2);
        var broken = loader.LoadAssetAndInstantiate<Window>("Broken", null, true);
        _ = loader.LoadAssetAndInstantiate<Window>("Window", null, true);
        _ = loader.LoadAssetAndInstantiate<Window>("Window", null, false);
        // Three loads were started as scene assets and one of them is done, so the share is 1/3.
        // The last load passed false and isn't counted.
        Assert.Equal(1 / 3f, LoadAssetsController.CompletedStartSceneLoadAssetsPercent());
        Frames(2);
        Assert.Equal(1, LoadAssetsController.CompletedStartSceneLoadAssetsPercent());
        Assert.Equal("Failed to instantiate Broken", Assert.Throws<InvalidOperationException>(() => Wait(broken)).Message);
        // Destroying a window that was loaded must not lower the share again.
        Wait(window).Object.DestroyNow();
        Assert.Equal(1, LoadAssetsController.CompletedStartSceneLoadAssetsPercent());
    }

    [Fact]
    public void Shared_assets_are_loaded_once_and_again_after_a_failure()
    {
        LocalAssetLoader one = new(), other = new();
        _broken = true;
        Assert.Throws<InvalidDataException>(() => Wait(one.LoadSpriteAsset("Ruby")));
        _broken = false;
        var (first, second) = (one.LoadSpriteAsset("Ruby"), other.LoadSpriteAsset("Ruby"));
        Assert.Same(Wait(first), Wait(second));
        // One failed attempt and one shared success make two, though three loads were asked for.
        Assert.Equal(2, _built);
        // An empty name is refused in the call itself, before there is a task to wait for.
        Assert.Throws<ArgumentException>("assetReference", () => { _ = one.LoadSpriteAsset(""); });
    }
}
