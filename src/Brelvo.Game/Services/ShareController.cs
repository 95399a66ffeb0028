namespace Brelvo.Game.Services;

/// <summary>Shares the game with friends.</summary>
public class ShareController
{
    /// <summary>For the first time.</summary>
    public static readonly GameEvent OnShared = new();
}
