/*
 * Listens to two events of the scene loader and builds a small window on a canvas of its own. A
 * failed menu is reported at once, with a retry and a way out. The failure of another scene is
 * only noted, and shown once the loading picture has gone.
 */
using Brelvo.Engine.Drawing;
using Brelvo.Engine.UI;
using Brelvo.Engine.UI.Controls;

namespace Brelvo.Game.App.Loading;

/// <summary>
/// Tells the player that a scene could not be played: in the menu, where he finds himself then, or over the cover when the
/// menu itself is missing.
/// </summary>
public sealed class SceneFailedMessage : Component
{
    bool _waits;
    Canvas? _message;

    protected override void OnAwake()
    {
        // The loader goes to the menu after a failure, so this object must outlive the scene
        // change to show its message there.
        Object.KeepAcrossScenes();
        Listen(SceneLoader.OnSceneFailed, scene =>
        {
            _waits = scene != SceneNames.Menu;
            if (!_waits) Show("loading.no_menu", new Button("loading.again") { OnClick = TryAgain }, new Button("loading.quit") { Kind = ButtonKind.Primary, OnClick = Application.Quit });
        });
        Listen(SceneLoader.OnUILoadingSceneDisabled, () =>
        {
            if (_waits) Show("loading.failed", new Button("loading.ok") { Kind = ButtonKind.Primary, OnClick = Close });
            // Cleared so that later loads that go well show nothing.
            _waits = false;
        });
    }

    void Show(string text, params Button[] buttons)
    {
        // At most one message stands; a new one replaces the old.
        Close();
        var row = new Row { Gap = Theme.Space.X2, Pack = Align.End };
        row.Children.Add(buttons);
        _message = new Canvas
        {
            Order = 1100,
            Children =
            {
                new Panel { Surface = Theme.Scrim.Window, Border = Color.Clear, Radius = 0 },
                new Panel
                {
                    Place = Anchor.Center,
                    Width = 484,
                    Padding = Theme.Space.X6,
                    Children = { new Column { Gap = Theme.Space.X6, Children = { new Label(text) { Style = Theme.Type.Lead }, row } } },
                },
            },
        };
        Object.Add(_message);
    }

    void Close() => _message?.Destroy();

    void TryAgain()
    {
        Close();
        SceneLoader.Instance?.LoadMenu();
    }
}
