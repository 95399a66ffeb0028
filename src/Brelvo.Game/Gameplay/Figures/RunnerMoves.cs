namespace Brelvo.Game.Gameplay.Figures;

/// <summary>What runners do, as poses. Each is for one moment; <see cref="Runner"/> mixes them.</summary>
static class RunnerMoves
{
    const float Ankle = -1 + Bones.Heel;

    static Quaternion Lean(float forward, float left = 0, float turn = 0) => RunnerPose.Lean(forward, left, turn);

    /// <summary>Ready, with the weight on both feet, and breathing.</summary>
    public static RunnerPose Stand(float time)
    {
        float breath = MathF.Sin(time * 2.1f);
        return new(new(0, -.11f + .006f * breath, -.02f), Lean(8, 0, 14), Lean(12 - breath, 0, 8),
            new(.3f, -.08f + .01f * breath, .27f), new(-.31f, -.17f + .01f * breath, .12f),
            new(.15f, Ankle, -.14f), new(-.13f, Ankle, .17f), Lean(0, 0, 28), Lean(0, 0, -6));
    }

    /// <param name="stride">In whole pairs of steps.</param>
    /// <param name="pace">0 at a trot, 1 at full speed.</param>
    public static RunnerPose Run(float stride, float pace)
    {
        float at = stride * MathF.Tau, swing = MathF.Cos(at);
        var (right, rightTurn) = Foot(at, pace);
        var (left, leftTurn) = Foot(at + MathF.PI, pace);
        return new(
            new(0, -.1f - .04f * pace - .05f * MathF.Cos(at * 2 + .6f), -.02f - .04f * pace),
            Lean(12 + 16 * pace, 2 * swing, -10 * swing),
            Lean(16 + 26 * pace, 0, 15 * swing),
            Hand(-swing, pace), Hand(swing, pace) with { X = -Hand(swing, pace).X },
            right with { X = .07f }, left with { X = -.07f }, rightTurn, leftTurn);
    }

    static Vector3 Hand(float swing, float pace) => swing > 0
        ? Vector3.Lerp(new(.27f, -.1f, .08f), new(.12f, .12f + .12f * pace, .4f), swing)
        : Vector3.Lerp(new(.27f, -.1f, .08f), new(.31f, .02f + .1f * pace, -.3f - .08f * pace), -swing);

    // On the ground it goes back; then the heel comes up behind and the knee brings it forward.
    static (Vector3 Place, Quaternion Turn) Foot(float at, float pace)
    {
        float lift = MathF.Max(-MathF.Sin(at), 0), ahead = MathF.Cos(at), back = MathF.Max(-MathF.Cos(at), 0);
        return (
            new(0, Ankle + lift * (.34f + .2f * pace - .08f * ahead) + (.1f + .1f * pace) * back * back, (.38f + .2f * pace) * ahead - .1f),
            Lean(55 * back + 35 * lift * (1 - ahead) - 14 * MathF.Max(ahead, 0)));
    }

    /// <summary>Off the ground: one knee up, the other leg behind.</summary>
    /// <param name="sway">Slowly from -1 to 1 and back, so that nobody hangs in the air like a picture.</param>
    public static RunnerPose Leap(float sway) => new(new(0, -.02f, 0), Lean(14, 0, -10), Lean(20, 3 * sway, 16),
        new(.46f, .1f + .04f * sway, -.28f), new(-.24f, .42f - .04f * sway, .34f),
        new(.1f, -.5f + .03f * sway, .34f), new(-.09f, -.62f, -.52f + .03f * sway), Lean(12), Lean(78));

    /// <summary>On the way down: arms wide, feet looking for the ground.</summary>
    public static RunnerPose Fall(float sway) => new(new(0, 0, -.04f), Lean(2, 4 * sway, 8), Lean(12, -5 * sway, -4),
        new(.6f, .46f + .09f * sway, .02f), new(-.6f, .44f - .09f * sway, .08f),
        new(.15f, -.77f + .04f * sway, .2f), new(-.14f, -.66f - .04f * sway, -.16f), Lean(-4), Lean(38));

    /// <summary>
    /// Along a ramp like on a wave: feet in one line, low, the upper hand on the face and the other one out for balance.
    /// </summary>
    /// <param name="ground">Where the body touches the ramp, and the way out of it.</param>
    public static RunnerPose Surf(Vector3 ground, Vector3 normal, float sway)
    {
        if (normal.X > 0) return Surf(ground with { X = -ground.X }, normal with { X = -normal.X }, sway).Mirrored; // now it rises to the right
        var ahead = Vector3.Normalize(Vector3.UnitZ - normal * normal.Z);
        var uphill = Vector3.Cross(ahead, normal) is var side && side.X < 0 ? -side : side;
        var up = Vector3.Normalize(Vector3.UnitY * .75f + normal * .6f);
        var sole = ground + normal * Bones.Heel;
        float lean = MathF.Asin(Math.Clamp(-up.X, -1, 1)) * 180 / MathF.PI;
        var hips = ground + up * (.64f + .02f * sway) + uphill * .03f - ahead * .04f;
        var chest = Lean(24, lean * .6f + 3 * sway, -34);
        var joint = hips + up * .2f;
        var turned = Quaternion.Inverse(chest);
        return new(hips, Lean(16, lean, -48), chest,
            Vector3.Transform(ground + uphill * .74f - ahead * (.16f + .03f * sway) + normal * .05f - joint, turned),
            Vector3.Transform(new Vector3(-.52f, .3f + .05f * sway, .3f), turned),
            sole + ahead * .36f + uphill * .05f, sole - ahead * .34f - uphill * .07f, OnFace(ahead, normal, 40), OnFace(ahead, normal, 62));
    }

    static Quaternion OnFace(Vector3 ahead, Vector3 normal, float turn)
    {
        var right = Vector3.Cross(normal, ahead);
        return Quaternion.CreateFromRotationMatrix(new(
            right.X, right.Y, right.Z, 0, normal.X, normal.Y, normal.Z, 0, ahead.X, ahead.Y, ahead.Z, 0, 0, 0, 0, 1))
            * Lean(0, 0, -turn);
    }
}
