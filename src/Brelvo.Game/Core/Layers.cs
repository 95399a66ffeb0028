namespace Brelvo.Game.Core;

/// <summary>The layers of scene objects, for rays and cameras.</summary>
public static class Layers
{
    /// <summary>What bounds the play space and hides what lies behind it.</summary>
    public const int Default = 0;
    /// <summary>The player's own body.</summary>
    public const int Player = 1;
    /// <summary>What the player holds before his eyes: drawn over everything, touched by nothing.</summary>
    public const int FirstPerson = 2;
    /// <summary>What floats in the world to be read by those who are there.</summary>
    public const int Signs = 3;
}
