using Brelvo.Game.Menu.Windows;

namespace Brelvo.Game.Hud.Tutorials;

/// <summary>A page of help in a window over the menu. It opens by itself until it has been read.</summary>
public sealed class TutorialHintWindow(string id) : Component
{
    readonly TutorialHint _hint = TutorialHint.All.First(h => h.Id == id);
    Window? _windowObject;

    protected override void OnEnable() => SaveManager.WhenLoaded(this, Initialize);

    void Initialize() { if (!_hint.IsRead) OpenWindow(); }

    public void OpenWindow()
    {
        _windowObject ??= (Window)Object.Add(Build());
        _windowObject.Open();
        SoundPlayer.Instance?.PlayBtOpenWindow();
    }

    public void CloseWindow()
    {
        _windowObject?.Close();
        SoundPlayer.Instance?.PlayBtExitWindow();
    }

    Window Build()
    {
        var understood = new Button("tutorial.understood") { Kind = ButtonKind.Primary, OnClick = CloseWindow };
        return new(_hint.Title)
        {
            ActiveSelf = false, OnBack = CloseWindow, Components = { new SimpleWindowGameObject { _buttonBack = understood } },
            Content = { new TutorialHintGuide(_hint) }, Footer = { new Spacer(), understood },
        };
    }
}
