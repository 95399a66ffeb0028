namespace Brelvo.Game.App.Widgets;

/// <summary>A window that is built when somebody first asks for it, and then kept as long as its owner.</summary>
public class AddressableWindow : Component
{
    Task<Window>? _window;
    LocalAssetLoader? _localAssetLoader;

    /// <summary>The address of its template.</summary>
    public required string _windowTemplateReference;
    /// <summary>Where it is hung; in the running scene when there is none.</summary>
    public SceneObject? _parent;

    /// <summary>Whoever asks while it is being built gets the same window. After a failure it is tried anew.</summary>
    public Task<Window> LoadWindow()
    {
        if (_window is { IsCompleted: false } or { IsCompletedSuccessfully: true, Result.IsDestroyed: false }) return _window;
        SoundPlayer.Instance?.PlayBtOpenWindow();
        _localAssetLoader ??= new();
        return _window = _localAssetLoader.LoadAssetAndInstantiate<Window>(_windowTemplateReference, _parent, false);
    }

    protected override void OnDestroy() => _localAssetLoader?.UnloadAll();
}
