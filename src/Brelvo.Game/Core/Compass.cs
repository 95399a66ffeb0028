namespace Brelvo.Game.Core;

/// <summary>Where something leads, in degrees: heading 0 goes along z toward the eclipse, 90 along x, to the right. A pitch above 0 goes down.</summary>
public static class Compass
{
    const float Degrees = 180 / MathF.PI;

    public static float Of(Vector3 along) => MathF.Atan2(along.X, along.Z) * Degrees;
    public static float Pitch(Vector3 along) => -MathF.Asin(Math.Clamp(along.Y / along.Length(), -1, 1)) * Degrees;
    public static Vector3 Ahead(float heading) { var (s, c) = MathF.SinCos(heading / Degrees); return new(s, 0, c); }
    public static Vector3 Right(float heading) => Ahead(heading + 90);

    /// <summary>The same turn as a number from -180 to 180.</summary>
    public static float Wrap(float degrees) => MathF.IEEERemainder(degrees, 360);

    /// <summary>Looks along a direction, then leans to the left by some degrees.</summary>
    public static Quaternion Look(Vector3 along, float lean = 0) => Turn(Of(along), Pitch(along), lean);
    public static Quaternion Turn(float heading, float pitch, float lean = 0) =>
        Quaternion.CreateFromYawPitchRoll(heading / Degrees, pitch / Degrees, lean / Degrees);

    /// <summary>The level direction of a vector, one metre long; nothing when it points straight up or down.</summary>
    public static Vector3 Flat(this Vector3 vector)
    {
        var level = vector with { Y = 0 };
        return level.Length() is var length && length > .00001f ? level / length : default;
    }
}
