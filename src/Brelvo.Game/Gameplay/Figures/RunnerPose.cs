namespace Brelvo.Game.Gameplay.Figures;

/// <summary>
/// How a runner holds himself: where his hips, hands and feet are, and how hips, chest and head are turned. Knees and elbows follow
/// from that. Poses mix, so he flows from one into the next.
/// </summary>
/// <param name="Hips">In metres from the middle of his body; so are the feet, which means the ankles.</param>
/// <param name="RightHand">In metres from the chest's joint, and turned with the chest.</param>
readonly record struct RunnerPose(
    Vector3 Hips, Quaternion HipsTurn, Quaternion ChestTurn, Vector3 RightHand, Vector3 LeftHand,
    Vector3 RightFoot, Vector3 LeftFoot, Quaternion RightFootTurn, Quaternion LeftFootTurn)
{
    public static RunnerPose Mix(in RunnerPose a, in RunnerPose b, float share) => share <= 0 ? a : share >= 1 ? b : new(
        Vector3.Lerp(a.Hips, b.Hips, share), Quaternion.Slerp(a.HipsTurn, b.HipsTurn, share), Quaternion.Slerp(a.ChestTurn, b.ChestTurn, share),
        Vector3.Lerp(a.RightHand, b.RightHand, share), Vector3.Lerp(a.LeftHand, b.LeftHand, share),
        Vector3.Lerp(a.RightFoot, b.RightFoot, share), Vector3.Lerp(a.LeftFoot, b.LeftFoot, share),
        Quaternion.Slerp(a.RightFootTurn, b.RightFootTurn, share), Quaternion.Slerp(a.LeftFootTurn, b.LeftFootTurn, share));

    /// <summary>Degrees: forward, to the left, and around to the right.</summary>
    public static Quaternion Lean(float forward, float left = 0, float turn = 0) => Compass.Turn(turn, forward, left);

    /// <summary>Left and right exchanged.</summary>
    public RunnerPose Mirrored => new(
        Over(Hips), Over(HipsTurn), Over(ChestTurn), Over(LeftHand), Over(RightHand),
        Over(LeftFoot), Over(RightFoot), Over(LeftFootTurn), Over(RightFootTurn));

    static Vector3 Over(Vector3 v) => v with { X = -v.X };
    static Quaternion Over(Quaternion q) => new(q.X, -q.Y, -q.Z, q.W);

    /// <param name="head">Where he looks, seen from his body.</param>
    public void Apply(SceneObject[] bones, Quaternion head)
    {
        Set(bones, Bone.Hips, Hips, HipsTurn);
        var chest = Hips + Vector3.Transform(Bones.Standing[(int)Bone.Chest] - Bones.Standing[(int)Bone.Hips], HipsTurn);
        Set(bones, Bone.Chest, chest, ChestTurn);
        Set(bones, Bone.Head, chest + Vector3.Transform(Bones.Standing[(int)Bone.Head] - Bones.Standing[(int)Bone.Chest], ChestTurn), head);
        var back = Vector3.Transform(-Vector3.UnitZ, ChestTurn);
        var ahead = Vector3.Transform(Vector3.UnitZ, HipsTurn);
        foreach (int side in (ReadOnlySpan<int>)[0, 1])
        {
            var shoulder = chest + Vector3.Transform(Bones.Standing[(int)Bone.RightArm + side] - Bones.Standing[(int)Bone.Chest], ChestTurn);
            var hand = chest + Vector3.Transform(side == 0 ? RightHand : LeftHand, ChestTurn);
            var outside = Vector3.Transform(side == 0 ? Vector3.UnitX : -Vector3.UnitX, ChestTurn);
            var (wrist, forearm) = Bend(
                bones, Bone.RightArm + side, Bone.RightForearm + side, shoulder, hand,
                Bones.UpperArm, Bones.Forearm, back + outside * .5f - Vector3.UnitY * .4f, -1);
            Set(bones, Bone.RightHand + side, wrist, forearm);

            var hip = Hips + Vector3.Transform(Bones.Standing[(int)Bone.RightThigh + side] - Bones.Standing[(int)Bone.Hips], HipsTurn);
            var (ankle, _) = Bend(bones, Bone.RightThigh + side, Bone.RightShin + side, hip, side == 0 ? RightFoot : LeftFoot, Bones.Thigh, Bones.Shin,
                ahead + Vector3.Transform(side == 0 ? Vector3.UnitX : -Vector3.UnitX, HipsTurn) * .25f, 1);
            Set(bones, Bone.RightFoot + side, ankle, side == 0 ? RightFootTurn : LeftFootTurn);
        }
    }

    static void Set(SceneObject[] bones, Bone bone, Vector3 place, Quaternion turn) =>
        (bones[(int)bone].LocalPosition, bones[(int)bone].LocalRotation) = (place, turn);

    /// <summary>Two bones that reach from their root to a goal, or as far as they can, and bend towards a side.</summary>
    /// <param name="front">1 when they bend to their front, as knees do.</param>
    static (Vector3 End, Quaternion Turn) Bend(
        SceneObject[] bones, Bone upper, Bone lower, Vector3 root, Vector3 goal, float first, float second, Vector3 towards, int front)
    {
        var way = goal - root;
        float distance = Math.Clamp(way.Length(), .12f, (first + second) * .998f);
        way = way.LengthSquared() > 1e-6f ? Vector3.Normalize(way) : -Vector3.UnitY;
        var side = towards - way * Vector3.Dot(towards, way);
        side = side.LengthSquared() > 1e-6f ? Vector3.Normalize(side) : Vector3.Normalize(Vector3.Cross(way, Vector3.UnitX));
        float along = (first * first - second * second + distance * distance) / (2 * distance);
        var joint = root + way * along + side * MathF.Sqrt(MathF.Max(first * first - along * along, 0));
        var end = root + way * distance;
        var turn = Hang(end - joint, side * front);
        Set(bones, upper, root, Hang(joint - root, side * front));
        Set(bones, lower, joint, turn);
        return (end, turn);
    }

    /// <summary>The turn of a bone that points along a way, with its front to one side.</summary>
    static Quaternion Hang(Vector3 way, Vector3 front)
    {
        var y = -Vector3.Normalize(way);
        var x = Vector3.Normalize(Vector3.Cross(y, front));
        var z = Vector3.Cross(x, y);
        return Quaternion.CreateFromRotationMatrix(new(x.X, x.Y, x.Z, 0, y.X, y.Y, y.Z, 0, z.X, z.Y, z.Z, 0, 0, 0, 0, 1));
    }
}
