using Brelvo.Game.Menu.Windows;

namespace Brelvo.Game.Menu;

/// <summary>Explains a part of the menu when the player first comes there.</summary>
public sealed class MenuTutorial : Component
{
    readonly Window _hardmodTutorialWindow;

    public MenuTutorial() => _hardmodTutorialWindow = Build("selection.hard_title", "selection.hard_text", CloseHardmodTutorialWindow);

    protected override void OnAwake() => Object.Add(_hardmodTutorialWindow);

    public void OpenHardmodFirstTimeCheck() { if (!SaveManager.HARDMOD_TUTORIAL_IS_COMPLETED) OpenHardmodTutorialWindow(); }
    public void OpenHardmodTutorialWindow() => _hardmodTutorialWindow.Open();

    public void CloseHardmodTutorialWindow()
    {
        SaveManager.HARDMOD_TUTORIAL_IS_COMPLETED = true;
        _hardmodTutorialWindow.Close();
    }

    static Window Build(string title, string text, Action close)
    {
        var understood = new Button("menu.understood") { Kind = ButtonKind.Primary, OnClick = close };
        return new Window(title)
        {
            ActiveSelf = false, OnBack = close, Components = { new SimpleWindowGameObject { _buttonBack = understood } },
            Content = { new Label(text) { Style = Theme.Type.Lead, Tone = Theme.Text.Secondary } }, Footer = { new Spacer(), understood },
        };
    }
}
