/*
 * Leaves the game through the Exit scene, loaded in a routine that runs on the SceneLoader, or
 * closes the window again; without a loader the quit button does nothing.
 */
namespace Brelvo.Game.Menu.Windows;

/// <summary>Asks before the game ends.</summary>
public sealed class ExitWindowView : MenuWindow
{
    public ExitWindowView() : base("menu.quit_title")
    {
        Content.Add(new Label("menu.quit_text") { Style = Theme.Type.Lead, Tone = Theme.Text.Secondary });
        Footer.Add(
        [
            new Spacer(),
            new Button("menu.quit_now") { OnClick = ExitGame },
            new Button("menu.stay") { Kind = ButtonKind.Primary, OnClick = Disable },
        ]);
    }

    /// <summary>The loader outlives this window.</summary>
    public void ExitGame() => SceneLoader.Instance?.Run(_ => SceneLoader.Instance.LoadScene(SceneNames.Exit, true));
}
