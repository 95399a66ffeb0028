using Brelvo.Engine.Assets;

namespace Brelvo.Game.App.Widgets;

/// <summary>Owns one window that is built from its template when it is first needed, in any scene. The owner opens it.</summary>
public class AddressableWindow : Component
{
    public required string _windowTemplateReference;
    /// <summary>The canvas that it hangs on.</summary>
    public required SceneObject _parent;

    readonly LocalAssetLoader _localAssetLoader = new();
    Task<SimpleWindowGameObject>? _window;

    /// <summary>Whoever asks while it is being built waits for the same one. After a failure the next request tries again.</summary>
    public Task<SimpleWindowGameObject> LoadWindow()
    {
        if (_window is not { IsFaulted: false, IsCanceled: false } || _window is { IsCompletedSuccessfully: true, Result.IsDestroyed: true })
            _window = _localAssetLoader.LoadAssetAndInstantiate<SimpleWindowGameObject>(_windowTemplateReference, _parent, isStartScene: false).WaitAsync(Life.Token);
        return _window;
    }
}
