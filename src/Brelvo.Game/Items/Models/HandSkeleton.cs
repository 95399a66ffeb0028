namespace Brelvo.Game.Items.Models;

/// <summary>A joint of the hand. Its place is given in centimetres, in a fist around the y axis; there nothing is turned.</summary>
/// <param name="Axis">Around it the joint opens.</param>
/// <param name="Open">Degrees from the fist to the stretched finger.</param>
public readonly record struct Joint(string Name, int Parent, Vector3 Place, Vector3 Axis = default, float Open = 0);

/// <summary>The bones of a right hand: x points out of its back, z from the wrist to the knuckles, y to the thumb.</summary>
public static class HandSkeleton
{
    public const int Arm = 0, Hand = 1, FirstFinger = 2, Fingers = 5, JointsOfFinger = 3, Sleeve = FirstFinger + Fingers * JointsOfFinger;

    static readonly Vector3 Wrist = new(2.3f, -1.1f, -8.2f);
    /// <summary>From the wrist to the elbow.</summary>
    public static readonly Vector3 Forearm = Vector3.Normalize(new(0.10f, -0.55f, -1));

    /// <summary>The thumb comes last.</summary>
    public static readonly string[] FingerNames = ["Index", "Middle", "Ring", "Little", "Thumb"];

    public static readonly Joint[] Joints = [.. MakeJoints()];

    static IEnumerable<Joint> MakeJoints()
    {
        yield return new("Arm", -1, default);
        yield return new("Hand", Arm, Wrist);
        for (int i = 0; i < 4; i++)
        {
            var line = FingerLine(i);
            float[] open = [64, 78, 56];
            for (int j = 0; j < JointsOfFinger; j++)
                yield return new($"{FingerNames[i]} {j + 1}", j == 0 ? Hand : FirstFinger + i * JointsOfFinger + j - 1, line[j], Vector3.UnitY, open[j]);
        }
        var thumb = FingerLine(4);
        var aside = Vector3.Normalize(new Vector3(0.35f, 0.25f, 1));
        yield return new("Thumb 1", Hand, thumb[0], aside, -32);
        yield return new("Thumb 2", FirstFinger + 4 * JointsOfFinger, thumb[1], Vector3.Normalize(new(0.2f, 0.9f, 0.3f)), 24);
        yield return new("Thumb 3", FirstFinger + 4 * JointsOfFinger + 1, thumb[2], Vector3.Normalize(new(0.2f, 0.9f, 0.3f)), 20);
        yield return new("Sleeve", Arm, Wrist);
    }

    /// <summary>The three joints of a finger and its tip, in the fist.</summary>
    public static Vector3[] FingerLine(int finger)
    {
        if (finger == 4) return [new(1.0f, 2.4f, -4.6f), new(-1.3f, 4.6f, -1.8f), new(-2.6f, 5.0f, 0.9f), new(-2.7f, 4.9f, 2.9f)];
        float y = 3.5f - 2.05f * finger, size = Size(finger), back = finger switch { 0 => 0.15f, 3 => 0.5f, _ => 0 }; // the index finger is on top
        return [new(2.9f, y, 1.7f - back), new(-0.6f, y, 3.3f * size - back * 0.3f), new(-2.75f, y + 0.1f, 0.95f), new(-1.75f, y + 0.12f, -1.45f)];
    }

    public static float Size(int finger) => finger switch { 1 => 1.04f, 3 => 0.86f, _ => 1 };

    /// <summary>How a joint is turned when its finger is this much of a fist: 1 holds the handle, 0 is stretched.</summary>
    public static Quaternion Turn(int joint, float curl) =>
        Joints[joint].Open == 0 ? Quaternion.Identity : Quaternion.CreateFromAxisAngle(Joints[joint].Axis, Joints[joint].Open * (1 - curl) * MathF.PI / 180);

    /// <summary>Where all joints are in centimetres when every finger is curled the same.</summary>
    public static Matrix4x4[] Pose(float curl)
    {
        var pose = new Matrix4x4[Joints.Length];
        for (int i = 0; i < pose.Length; i++)
        {
            int parent = Joints[i].Parent;
            pose[i] = Matrix4x4.CreateFromQuaternion(Turn(i, curl))
                * Matrix4x4.CreateTranslation(Joints[i].Place - (parent < 0 ? default : Joints[parent].Place));
            if (parent >= 0) pose[i] *= pose[parent];
        }
        return pose;
    }
}
