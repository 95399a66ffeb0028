namespace Brelvo.Game.App.Widgets;

/// <summary>A window that is built when somebody first asks for it, and then kept as long as its owner.</summary>
public class AddressableWindow : Component
{
    LocalAssetLoader? _localAssetLoader;

    /// <summary>The address of its template.</summary>
    public required string _windowTemplateReference;
    /// <summary>Where it is hung; in the running scene when there is none.</summary>
    public SceneObject? _parent;

    public Task<Window> LoadWindow() =>
        (_localAssetLoader ??= new()).LoadOnce<Window>(_windowTemplateReference, _parent, () => SoundPlayer.Instance?.PlayBtOpenWindow());

    protected override void OnDestroy() => _localAssetLoader?.UnloadAll();
}
