/*
 * Waits for the player to lose, plays the sound and opens a window after a short delay. The window
 * is built once, hidden, and used again for each loss; its buttons only call GameEventsManager.
 */
using System.Collections;
using Brelvo.Engine.Sound;
using Brelvo.Engine.UI;
using Brelvo.Engine.UI.Controls;
using Brelvo.Engine.UI.Windows;

namespace Brelvo.Game.Hud;

/// <summary>Offers another try, a moment after the player lost.</summary>
public sealed class WindowLoseController : Component
{
    const float ShowWindowDelay = 1.5f;

    readonly Window _window;

    /// <summary>
    /// Going back means the same as the main button: another try, not the menu.
    /// </summary>
    public WindowLoseController() => _window = new("lose.title")
    {
        ActiveSelf = false,
        OnBack = GameEventsManager.TryAgain,
        Footer =
        {
            new Button("lose.menu") { OnClick = GameEventsManager.BackToMenu },
            new Spacer(),
            new Button("lose.try_again") { Kind = ButtonKind.Primary, OnClick = GameEventsManager.TryAgain },
        },
    };

    protected override void OnAwake() => Object.Add(_window);

    protected override void OnEnable()
    {
        Listen(GameEventsManager.OnLose, () => Run(Lose()));
        // Hidden by the event and not by the button, so that a try begun in another way closes it
        // too.
        Listen(GameEventsManager.OnTryAgain, () => _window.SetActive(false));
    }

    IEnumerator Lose()
    {
        Sounds.Play("Lose");
        yield return Wait.Seconds(ShowWindowDelay);
        _window.Open();
    }
}
