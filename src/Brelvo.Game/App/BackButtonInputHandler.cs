namespace Brelvo.Game.App;

/// <summary>The way back out of windows, and out of play into the pause.</summary>
public class BackButtonInputHandler : Component
{
    /// <summary>Completes the level at once. Nothing in the game raises it.</summary>
    public static readonly GameEvent OnForcedWin = new();
}
