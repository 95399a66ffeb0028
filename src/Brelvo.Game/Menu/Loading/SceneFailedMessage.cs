namespace Brelvo.Game.Menu.Loading;

/// <summary>
/// Tells the player that a scene could not be played: in the menu, where he finds himself then, or over the cover when the
/// menu itself is missing.
/// </summary>
public sealed class SceneFailedMessage : Component
{
    readonly Canvas _canvas = new() { Order = LoadingCover.InFront + 1 };
    bool _waits;

    protected override void OnAwake()
    {
        Object.KeepAcrossScenes();
        Object.Add(_canvas);
        Listen(SceneLoader.OnSceneFailed, scene =>
        {
            _waits = scene != SceneNames.Menu;
            if (_waits) return;
            Show(
                "loading.no_menu",
                new Button("loading.quit") { OnClick = Application.Quit },
                new Button("loading.again") { Kind = ButtonKind.Primary, OnClick = TryAgain });
        });
        Listen(SceneLoader.OnUILoadingSceneDisabled, () =>
        {
            if (_waits) Show("loading.failed", new Button("loading.ok") { Kind = ButtonKind.Primary, OnClick = Close });
            _waits = false;
        });
    }

    void Show(string text, params Button[] buttons)
    {
        Close();
        var window = new Window("loading.failed_title") { Content = { new Label(text) }, Footer = { new Spacer(), buttons } };
        _canvas.Add(window);
        Devices.PointerCaptured = false; // a level may have had it
        window.Open();
    }

    void Close() { foreach (var window in _canvas.Children) window.Destroy(); }

    void TryAgain()
    {
        Close();
        SceneLoader.Instance?.LoadMenu();
    }
}
