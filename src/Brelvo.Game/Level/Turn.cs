namespace Brelvo.Game.Level;

/// <summary>
/// Who hears an event of the run before or after the others. Everybody else comes in between, in the order in which they began
/// to listen.
/// </summary>
static class Turn
{
    /// <summary>All others ask the gate whether the game is being played.</summary>
    public const int Gate = -30;

    /// <summary>At a portal: the next stage stands before anybody hears of the passage.</summary>
    public const int Navigator = -20;

    /// <summary>The run writes its results and puts its state right for all others.</summary>
    public const int Level = -10;

    /// <summary>A won run is paid before anything shows it.</summary>
    public const int Pay = -9;

    /// <summary>What was reached is stored, before anybody hears of it who could fail.</summary>
    public const int Keep = -8;

    /// <summary>At a loss: whoever needs the player as he was before he is stopped.</summary>
    public const int Witness = -5;

    /// <summary>Who only looks on comes last.</summary>
    public const int Service = 100;
}
