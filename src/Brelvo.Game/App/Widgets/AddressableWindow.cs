namespace Brelvo.Game.App.Widgets;

/// <summary>Owns one window that is made from its template when somebody first asks for it.</summary>
public class AddressableWindow : Component
{
    SimpleWindowGameObject? _window;
    LocalAssetLoader? _localAssetLoader;

    public string _windowTemplateReference = "";
    public SceneObject? _parent;

    public async Task<SimpleWindowGameObject> LoadWindow()
    {
        if (_window.OrNone() is { } made) return made;
        SoundPlayer.InstanceOrNone?.PlayBtOpenWindow();
        return _window = await (_localAssetLoader ??= new())
            .LoadAssetAndInstantiate<SimpleWindowGameObject>(_windowTemplateReference, _parent, isStartScene: false);
    }
}
