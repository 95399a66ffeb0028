namespace Brelvo.Game.Core;

/// <summary>The layers of scene objects, for rays and cameras.</summary>
public static class Layers
{
    public const int Default = 0;
}
