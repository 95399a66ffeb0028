namespace Brelvo.Game.Gameplay.Figures;

public enum Bone
{
    Hips, Chest, Head, RightArm, LeftArm, RightForearm, LeftForearm, RightHand, LeftHand, RightThigh, LeftThigh, RightShin, LeftShin, RightFoot, LeftFoot,
}

/// <summary>
/// The bones of a runner. Each has its upper end at its joint; where nothing is turned he stands upright, and arms and legs hang
/// down. All places are metres from the middle of his body; his soles are one metre below it.
/// </summary>
static class Bones
{
    public const int Count = 15;
    public const float UpperArm = .28f, Forearm = .26f, Thigh = .43f, Shin = .41f;
    /// <summary>From the ankle to the ground.</summary>
    public const float Heel = .07f;

    /// <summary>Degrees by which arms and legs are spread in the mesh, so that its skin bends little wherever they go.</summary>
    const float ArmSpread = 50, LegSpread = 7;

    /// <summary>Where the joints are in somebody who stands.</summary>
    public static readonly Vector3[] Standing =
    [
        new(0, -.06f, 0), new(0, .14f, 0), new(0, .5f, 0),
        .. Both(new(.2f, .41f, -.01f)), .. Both(new(.2f, .41f - UpperArm, -.01f)), .. Both(new(.2f, .41f - UpperArm - Forearm, -.01f)),
        .. Both(new(.095f, -.09f, 0)), .. Both(new(.095f, -.09f - Thigh, 0)), .. Both(new(.095f, -.09f - Thigh - Shin, 0)),
    ];

    /// <summary>From each bone's own space to the mesh, and back.</summary>
    public static readonly Matrix4x4[] Modelled = [.. Enumerable.Range(0, Count).Select(i => Model((Bone)i))];
    public static readonly Matrix4x4[] ToBone = [.. Modelled.Select(m => Matrix4x4.Invert(m, out var back) ? back : default)];

    /// <summary>1 for the right side, -1 for the left.</summary>
    public static int Side(this Bone bone) => bone < Bone.RightArm ? 0 : (int)bone % 2 == 1 ? 1 : -1;

    /// <summary>The part of a <see cref="Ragdoll"/> that carries it.</summary>
    public static string Limb(Bone bone) => bone switch
    {
        Bone.Hips or Bone.Chest => "Body",
        Bone.Head => "Head",
        _ =>
            (bone.Side() > 0 ? "Right " : "Left ")
                + (bone < Bone.RightForearm ? "Upper arm"
                    : bone < Bone.RightThigh ? "Lower arm"
                    : bone < Bone.RightShin ? "Upper leg"
                    : "Lower leg"),
    };

    static Vector3[] Both(Vector3 right) => [right, right with { X = -right.X }];

    static Matrix4x4 Model(Bone bone)
    {
        var joint = Standing[(int)bone];
        if (bone < Bone.RightArm) return Matrix4x4.CreateTranslation(joint);
        var (root, spread) = bone < Bone.RightThigh ? (Bone.RightArm, ArmSpread) : (Bone.RightThigh, LegSpread);
        var from = Standing[(int)root + (bone.Side() > 0 ? 0 : 1)];
        return Matrix4x4.CreateTranslation(joint - from) * Matrix4x4.CreateRotationZ(spread * bone.Side() * MathF.PI / 180) * Matrix4x4.CreateTranslation(from);
    }
}
