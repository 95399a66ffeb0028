namespace Brelvo.Game.Core;

/// <summary>Levels have numbers, under which their results are saved. The hard version of a level has one of its own.</summary>
public static class LevelNumbers
{
    /// <summary>So much higher is that of the hard version.</summary>
    public const int Hard = 100;
}
