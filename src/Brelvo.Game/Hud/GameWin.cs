/*
 * Shows the time of a finished level in a window that is built once with the component and starts
 * inactive. OnAfterLevelCompleted leads to ShowWindowWin, which raises the win flag, writes the
 * time and opens the window; a restart hides it again.
 */
using Brelvo.Engine.UI;
using Brelvo.Engine.UI.Controls;
using Brelvo.Engine.UI.Windows;
using Brelvo.Game.App;
using Brelvo.Game.Level;

namespace Brelvo.Game.Hud;

/// <summary>The window after a completed level.</summary>
public sealed class GameWin : Component
{
    /// <summary>The level is won and its result shown; a second completion is refused.</summary>
    public static bool _isWinState;

    readonly Label _time = new() { Style = Theme.Type.Display };
    readonly Window _window;

    public GameWin() => _window = new("win.title")
    {
        ActiveSelf = false,
        OnBack = GameEventsManager.BackToMenu,
        Content = { _time },
        Footer =
        {
            new Button("win.menu") { OnClick = GameEventsManager.BackToMenu },
            new Button("win.restart") { OnClick = GameEventsManager.RestartLevel },
            new Spacer(),
            new Button("win.next") { Kind = ButtonKind.Primary, OnClick = GameEventsManager.LoadNextLevel },
        },
    };

    protected override void OnAwake() => Object.Add(_window);

    protected override void OnEnable()
    {
        // The flag is static and outlives this component, so it is cleared here and again in
        // OnDisable; otherwise a win could be carried over into the next level.
        _isWinState = false;
        Listen(GameEventsManager.OnAfterLevelCompleted, ShowWindowWin);
        Listen(GameEventsManager.OnRestart, () => _window.SetActive(false));
    }

    protected override void OnDisable() => _isWinState = false;

    void ShowWindowWin()
    {
        _isWinState = true;
        _time.Text = AbbrevationUtility.AbbreviateTimeMinutesSecondsMiliseconds(LevelController.Instance!.GetGameData().GetLevelTimePassed(), "fff");
        _window.Open();
    }
}
