using Brelvo.Engine.Animation;
using Brelvo.Game.Items.Models;

namespace Brelvo.Game.Player.FirstPerson;

/// <summary>
/// What movements need not care for: the fingers close around the handle as far as nothing opens them, and the forearm comes
/// from the elbow wherever the hand goes.
/// </summary>
public sealed class HandPose : Component
{
    /// <summary>The elbow goes this share of the hand's way.</summary>
    const float ElbowFollows = 0.45f;
    const float ForearmLength = 0.3f;
    /// <summary>Radians that the wrist bends for it.</summary>
    const float MostBend = 0.75f;

    public required HandRig Hand { get; init; }
    public required Animator Animator { get; init; }

    Vector3 _wristAtRest, _elbowAtRest;

    // Before anything has moved.
    protected override void OnStart()
    {
        _wristAtRest = Wrist;
        _elbowAtRest = Wrist + ForearmLength * Vector3.Transform(HandSkeleton.Forearm, Turn);
    }

    /// <summary>Where the wrist is before the eyes, and how the hand is turned there.</summary>
    Vector3 Wrist => Vector3.Transform(Hand.Sleeve.Position - Object.Position, Quaternion.Inverse(Object.Rotation));
    Quaternion Turn => Quaternion.Inverse(Object.Rotation) * Hand.Arm.Rotation;

    protected override void OnLateUpdate()
    {
        for (int finger = 0; finger < HandSkeleton.Fingers; finger++) Hand.Curl(finger, 1 + Animator.Number(HandSkeleton.FingerNames[finger]));

        var elbow = _elbowAtRest + (Wrist - _wristAtRest) * ElbowFollows;
        var wanted = Vector3.Transform(Vector3.Normalize(elbow - Wrist), Quaternion.Inverse(Turn));
        var axis = Vector3.Cross(HandSkeleton.Forearm, wanted);
        float sine = axis.Length();
        Hand.Sleeve.LocalRotation = sine < 1e-5f ? Quaternion.Identity
            : Quaternion.CreateFromAxisAngle(axis / sine, MathF.Min(MathF.Atan2(sine, Vector3.Dot(HandSkeleton.Forearm, wanted)), MostBend));
    }
}
