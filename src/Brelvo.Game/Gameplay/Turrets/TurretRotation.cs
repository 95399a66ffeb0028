namespace Brelvo.Game.Gameplay.Turrets;

/// <summary>How a turret's head turns: evenly, and no farther than it can.</summary>
public sealed record TurretRotation
{
    /// <summary>Degrees to the left and to the right, down and up.</summary>
    public (float Least, float Most) HorizontalAngle { get; init; } = (-180, 180);
    public (float Least, float Most) VerticalAngle { get; init; } = (-30, 30);
    /// <summary>Degrees in a second.</summary>
    public float RotationSpeed { get; init; } = 180;
    /// <summary>Opening of the cone in which it fires.</summary>
    public float FireAngle { get; init; } = 10;

    /// <param name="aim">From the head, in the axes of its foot.</param>
    /// <returns>Yaw and pitch in degrees after this time.</returns>
    public (float Yaw, float Pitch) LookAt(Vector3 aim, float yaw, float pitch, float time)
    {
        float level = new Vector2(aim.X, aim.Z).Length(), step = RotationSpeed * time;
        if (level > 1e-4f) yaw = Turn(yaw, Clamp(Degrees(MathF.Atan2(aim.X, aim.Z)), HorizontalAngle), step); // else it is right above or below
        return (yaw, Turn(pitch, Clamp(Degrees(MathF.Atan2(aim.Y, level)), VerticalAngle), step));
    }

    public static Quaternion Pose(float yaw, float pitch) => Quaternion.CreateFromYawPitchRoll(Radians(yaw), Radians(-pitch), 0);

    public bool IsCoverForFire(Vector3 aim, float yaw, float pitch) =>
        aim.LengthSquared() < 1e-8f
            || Vector3.Dot(Vector3.Normalize(aim), Vector3.Transform(Vector3.UnitZ, Pose(yaw, pitch))) >= MathF.Cos(Radians(FireAngle / 2));

    static float Turn(float from, float to, float step)
    {
        float way = MathF.IEEERemainder(to - from, 360);
        return MathF.Abs(way) <= step ? to : MathF.IEEERemainder(from + MathF.CopySign(step, way), 360);
    }

    static float Clamp(float angle, (float Least, float Most) limits) => Math.Clamp(angle, limits.Least, limits.Most);
    static float Degrees(float radians) => radians * 180 / MathF.PI;
    static float Radians(float degrees) => degrees * MathF.PI / 180;
}
