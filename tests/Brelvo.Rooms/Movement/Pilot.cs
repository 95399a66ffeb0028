using Brelvo.Game.Level.Design;
using Brelvo.Game.Player.Look;

namespace Brelvo.Rooms.Movement;

/// <summary>Rides a stage as a calm beginner would: by the mouse alone, looking a little ahead along the road.</summary>
public sealed class Pilot(Course course) : Component
{
    /// <summary>How far ahead he looks, in seconds.</summary>
    const float Ahead = .45f;

    int _at;

    protected override void OnUpdate()
    {
        var (place, speed) = (course.Motor.Position, course.Motor.Velocity);
        if (Vector3.Distance(place, course.Road[0].Line[0]) < 30) _at = 0;
        while (_at < course.Road.Count - 1 && IsDone(course.Road[_at], place, speed)) _at++;
        var surface = course.Road[_at];
        bool isLast = _at == course.Road.Count - 1; // behind it stands the gate
        var goal = surface.IsRamp ? OnRamp(surface, place, speed) : surface.At(isLast ? 1.5f : .5f).Point;
        float look = Compass.Of(goal - place);
        float pitch = surface.IsRamp || isLast ? 0 : Brake(goal, place, speed);
        var eyes = course.Player.camera.Object.Forward;
        Turn(MathF.IEEERemainder(look - Compass.Of(eyes), 360), pitch - MathF.Asin(Math.Clamp(eyes.Y, -1, 1)) * 180 / MathF.PI);
    }

    /// <summary>Turns the view by some degrees to the right and up, as a hand on the mouse does.</summary>
    public static void Turn(float right, float up = 0) => Devices.Move(Axes.Mouse, new Vector2(right, up) / RotateCamera.DegreesPerMouseCount);

    /// <summary>A ramp is done near its end, a pad when it has thrown him up again.</summary>
    static bool IsDone(Surface surface, Vector3 place, Vector3 speed) =>
        Along(surface, place) is var along && (surface.IsRamp ? along > 1 : along > 1 || along > 0 && speed.Y > 1 || along > .5f && speed.Y > -1);

    static float Along(Surface surface, Vector3 place)
    {
        var way = surface.Line[^1] - surface.Line[0];
        return Vector3.Dot(place - surface.Line[0], way) / way.LengthSquared();
    }

    static Vector3 OnRamp(Surface ramp, Vector3 place, Vector3 speed)
    {
        float length = Vector3.Distance(ramp.Line[0], ramp.Line[^1]);
        return ramp.At(Math.Clamp(Along(ramp, place) + speed.Length() * Ahead / length, .02f, 1.1f)).Point;
    }

    /// <summary>Who would fly over the next pad looks down, and so runs slower.</summary>
    float Brake(Vector3 pad, Vector3 place, Vector3 speed)
    {
        float fall = -course.Controller.movementValues.gravity.Y, height = MathF.Max(place.Y - 1 - pad.Y, 0);
        float time = (speed.Y + MathF.Sqrt(speed.Y * speed.Y + 2 * fall * height)) / fall;
        float wanted = (pad - place with { Y = pad.Y }).Length() / MathF.Max(time, .05f), full = MathF.Max(course.Controller._currentFinalSpeed, 1);
        return -MathF.Acos(Math.Clamp(wanted / full, .3f, 1)) * 180 / MathF.PI;
    }
}
