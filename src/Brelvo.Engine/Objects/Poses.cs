namespace Brelvo.Engine.Objects;

public static class Poses
{
    /// <summary>How much larger a ball becomes that must hold everything which this pose stretches.</summary>
    public static float GreatestScale(this in Matrix4x4 pose) => MathF.Sqrt(MathF.Max(MathF.Max(
        new Vector3(pose.M11, pose.M12, pose.M13).LengthSquared(),
        new Vector3(pose.M21, pose.M22, pose.M23).LengthSquared()),
        new Vector3(pose.M31, pose.M32, pose.M33).LengthSquared()));
}
