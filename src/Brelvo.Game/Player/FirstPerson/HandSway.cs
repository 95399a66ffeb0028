using Brelvo.Engine.Animation;

namespace Brelvo.Game.Player.FirstPerson;

/// <summary>
/// Gives the hands weight: they lag a little behind the view, sink and rise with the body, and settle like on a soft spring.
/// It only watches its parent, so it needs nobody to tell it what the player does.
/// </summary>
public sealed class HandSway : Component
{
    /// <summary>The spring's stiffness, and how soon it rests.</summary>
    const float Stiff = 110, Damp = 13;
    const float MostTurn = 7, MostShift = 0.035f;
    /// <summary>Metres that the hand sinks for who is fast, metres a second that this takes, and how soon it happens.</summary>
    const float Low = 0.06f, Fast = 40, Sinking = 4;

    public required Animator Animator { get; init; }

    float _low;

    Vector3 _turn, _turnSpeed, _shift, _shiftSpeed, _lastPlace, _lastSpeed;
    Vector2 _lastLook;
    bool _knows;

    protected override void OnEnable() => _knows = false;

    protected override void OnLateUpdate()
    {
        float delta = MathF.Min(Clock.Delta, 0.05f);
        if (delta <= 0 || Object.Parent is not { } eyes) return;
        var look = new Vector2(Compass.Of(eyes.Forward), Compass.Pitch(eyes.Forward));
        var speed = (eyes.Position - _lastPlace) / delta;
        var jolt = speed - _lastSpeed;
        // A teleport is no movement.
        if (!_knows || jolt.LengthSquared() > 200 * 200) (_lastLook, _lastSpeed, speed, jolt, _knows) = (look, default, default, default, true);
        float yaw = MathF.IEEERemainder(look.X - _lastLook.X, 360), pitch = look.Y - _lastLook.Y;
        (_lastLook, _lastPlace, _lastSpeed) = (look, eyes.Position, speed);

        // The view turned away under the hands; the body was pushed from under them.
        _turn -= new Vector3(pitch, yaw, 0) * 0.18f;
        _shiftSpeed -= new Vector3(Vector3.Dot(jolt, eyes.Right), jolt.Y, Vector3.Dot(jolt, eyes.Forward) * 0.3f) * 0.012f;
        Settle(ref _turn, ref _turnSpeed, MostTurn, delta);
        Settle(ref _shift, ref _shiftSpeed, MostShift, delta);

        // On a ride the blade leaves the way ahead free. A strike goes where it always went.
        float low = Animator.IsAtRest ? Low * MathF.Min(speed.Length() / Fast, 1) : 0;
        _low += (low - _low) * (1 - MathF.Exp(-(Animator.IsAtRest ? Sinking : Sinking * 5) * delta));

        Object.LocalPosition = _shift - Vector3.UnitY * _low;
        Object.LocalRotation = Compass.Turn(_turn.Y, _turn.X, -_turn.Y * 0.5f);
    }

    static void Settle(ref Vector3 at, ref Vector3 speed, float most, float delta)
    {
        speed += (-at * Stiff - speed * Damp) * delta;
        at += speed * delta;
        float length = at.Length();
        if (length > most) at *= most / length;
    }
}
