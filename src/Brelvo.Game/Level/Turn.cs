namespace Brelvo.Game.Level;

/// <summary>
/// Who hears an event of the run before the others. Everybody else comes after them, in the order in which they began to
/// listen.
/// </summary>
static class Turn
{
    /// <summary>All others ask the gate whether the game is being played.</summary>
    public const int Gate = -30;

    /// <summary>At a portal: the next stage stands before anybody hears of the passage.</summary>
    public const int Navigator = -20;

    /// <summary>Results are written down before the save controller stores them.</summary>
    public const int Results = -10;
}
