namespace Brelvo.Game.Menu.Windows;

/// <summary>Asks before the game ends.</summary>
public sealed class ExitWindowView : MenuWindow
{
    public static SceneObject Build()
    {
        var view = new ExitWindowView();
        return new Window("menu.quit_title")
        {
            Components = { view },
            OnBack = view.Disable,
            Content = { new Label("menu.quit_text") { Style = Theme.Type.Lead, Tone = Theme.Text.Secondary } },
            Footer =
            {
                new Spacer(),
                new Button("menu.quit_now") { OnClick = view.ExitGame },
                new Button("menu.stay") { Kind = ButtonKind.Primary, OnClick = view.Disable },
            },
        };
    }

    /// <summary>The loader outlives this window.</summary>
    public void ExitGame() => SceneLoader.Instance?.Run(_ => SceneLoader.Instance.LoadScene(SceneNames.Exit, true));
}
