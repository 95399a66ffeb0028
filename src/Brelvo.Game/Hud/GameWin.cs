namespace Brelvo.Game.Hud;

/// <summary>The window after a completed level.</summary>
public class GameWin : Component
{
    /// <summary>The level is won and its result shown; a second completion is refused.</summary>
    public static bool _isWinState;
}
