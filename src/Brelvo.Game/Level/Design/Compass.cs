namespace Brelvo.Game.Level.Design;

/// <summary>Headings in degrees: 0 looks along z toward the eclipse, 90 along x, to the right.</summary>
public static class Compass
{
    public static float Of(Vector3 along) => MathF.Atan2(along.X, along.Z) * 180 / MathF.PI;
    public static Vector3 Ahead(float heading) { var (s, c) = MathF.SinCos(heading * MathF.PI / 180); return new(s, 0, c); }
    public static Vector3 Right(float heading) => Ahead(heading + 90);

    /// <summary>Looks along a direction, then leans to the left by some degrees.</summary>
    public static Quaternion Look(Vector3 along, float lean = 0) =>
        Quaternion.CreateFromYawPitchRoll(Of(along) * MathF.PI / 180, -MathF.Asin(along.Y / along.Length()), lean * MathF.PI / 180);
}
