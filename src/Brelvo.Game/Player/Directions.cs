namespace Brelvo.Game.Player;

static class Directions
{
    /// <summary>The level direction of a vector, one metre long; nothing when it points straight up or down.</summary>
    public static Vector3 Flat(this Vector3 vector)
    {
        var level = vector with { Y = 0 };
        return level.Length() is var length && length > .00001f ? level / length : default;
    }
}
