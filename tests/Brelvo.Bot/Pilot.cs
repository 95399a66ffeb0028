using Brelvo.Game.Player;
using Brelvo.Game.Player.Look;

namespace Brelvo.Bot;

/// <summary>Plays like a person: turns the view with the mouse and presses the jump key. He only knows where everything stands.</summary>
sealed class Pilot(Plan plan, Hand hand = default, Witness? witness = null)
{
    readonly Queue<(float Heading, float Down)> _late = [];
    readonly Random _dice = new(hand.Seed);
    float _error;

    /// <summary>Degrees in a second.</summary>
    const float FastestTurn = 400;
    /// <summary>Degrees into a ramp's face, or out of it.</summary>
    const float MostLean = 22, MostLeanAtTheEnd = 10;
    /// <summary>Seconds that he looks ahead: along a face, before he leaves it, in the air, and for hazards.</summary>
    const float Bend = .16f, End = .15f, Air = .28f, Danger = 1.2f, Desire = 1.8f;

    readonly Track[] _road = [.. plan.Route.Tracks];
    float _clock, _seconds, _letGoAt = float.MaxValue, _height;
    bool _wasRiding;
    float _dodge, _dodgeUntil;
    int _left = -1, _soarsFrom;

    public Plan Plan => plan;
    /// <summary>The last surface that carried him.</summary>
    public int Surface { get; private set; }

    /// <param name="seconds">Since he last steered.</param>
    public void Steer(PlayerController player, float seconds = Clock.FixedStep)
    {
        _clock += seconds;
        _seconds = seconds;
        var place = player.motor.Position;
        bool riding = player.GetPlayerStateID() is PlayerStateID.SurfingState or PlayerStateID.ExtraSurfingState or PlayerStateID.WallSurfing;
        Surface = Under(place, riding);
        if (_left != Surface && !riding && (_road[Surface].IsPad ? player.motor.Velocity.Y > 2 : _wasRiding && !IsThrownOff(place))) Jump();
        if (witness is { Refilled: true })
        {
            witness.Refilled = false;
            if (!riding && plan.Moves[Surface].Jump >= 0) { LetGo(); Devices.Press(Key.Space); _letGoAt = _clock + plan.Moves[Surface].Jump; }
        }
        if (_clock > _letGoAt) LetGo();
        _wasRiding = riding;
        var (heading, down) = riding ? Ride(player, place) : Fly(player, place);
        if (player.GetPlayerStateID() != PlayerStateID.Antigravity) _soarsFrom = Surface;
        else (heading, down) = Soar(place);
        _late.Enqueue((heading, down));
        if (_late.Count > hand.Delay) (heading, down) = _late.Dequeue(); else (heading, down) = _late.Peek();
        _error += -_error * .06f + hand.Error * .35f * (float)(_dice.NextDouble() * 2 - 1);
        Look(player, heading + _error, down, FastestTurn * seconds);
    }

    /// <summary>Without gravity one flies straight to where one wants to ride.</summary>
    (float Heading, float Down) Soar(Vector3 place)
    {
        int to = Math.Min(_soarsFrom + 1, _road.Length - 1);
        var track = _road[to];
        var aim = (
            track.IsPad
                ? track.At(track.Length / 2).Point + Vector3.UnitY * 2
                : track.Rider(Math.Clamp(track.Along(place) + 45, 12, track.Length), 0) + Vector3.UnitY * 2)
            - place;
        return (Compass.Of(aim), -MathF.Atan2(aim.Y, Flat(aim)) * 180 / MathF.PI);
    }

    /// <summary>Right after a ramp or a bounce it carries farthest.</summary>
    void Jump()
    {
        _left = Surface;
        if (plan.Moves[Surface].Knife) PlayerInput.OnUseWeaponBonus.Raise();
        if (plan.Moves[Surface].Jump < 0) return;
        Devices.Press(Key.Space);
        _letGoAt = _clock + plan.Moves[Surface].Jump;
    }

    public void LetGo()
    {
        if (_letGoAt < float.MaxValue) Devices.Release(Key.Space);
        _letGoAt = float.MaxValue;
    }

    /// <summary>The surface that he rides now or has just bounced off.</summary>
    int Under(Vector3 place, bool riding)
    {
        for (int i = Math.Min(Surface + 4, _road.Length - 1); i > Surface; i--)
        {
            if (riding == _road[i].IsPad) continue;
            float along = _road[i].Along(place), near = riding ? _road[i].HalfWidth + 3 : 1.6f;
            if (along < -1 || along > _road[i].Length + 1) continue;
            var away = place - _road[i].At(along).Point;
            if (MathF.Abs(away.Y) < near && Flat(away) < _road[i].HalfWidth + 1) return i;
        }
        return Surface;
    }

    /// <summary>Looks along the face, a little into it to climb and a little out of it to sink. Degrees to the right, and down.</summary>
    (float Heading, float Down) Ride(PlayerController player, Vector3 place)
    {
        var track = _road[Surface];
        float speed = player.movementValues.currentSpeed, along = track.Along(place);
        if (!track.IsRamp) return (Compass.Of((Surface + 1 < _road.Length ? _road[Surface + 1].At(4).Point : plan.Route.Gate) - place), 0);

        var (_, ahead) = track.At(along);
        if (along > track.Length - speed * End && Surface + 1 < _road.Length)
        {
            float now = Compass.Of(ahead), next = MathF.IEEERemainder(Fly(player, place).Heading - now, 360);
            return (now + Math.Clamp(next, -MostLeanAtTheEnd, MostLeanAtTheEnd), 0);
        }
        float height = Vector3.Dot(place - track.Rider(along, 0), track.Up(ahead)), rise = (height - _height) / _seconds;
        float wished = track.SafeHeight(
            along - 3, along + speed * Danger,
            track.Wanted(along - 2, along + speed * Desire) ?? plan.Moves[Surface].Height * track.HalfWidth);
        _height = height;
        if (witness is { Alarm: true }) // out of the shot's line: up, or down
        {
            witness.Alarm = false;
            (_dodge, _dodgeUntil) = (track.HalfWidth * (height > 0 ? -.55f : .6f), _clock + 1.3f);
        }
        if (_clock < _dodgeUntil) wished = track.SafeHeight(along - 3, along + speed * Danger, _dodge);
        float lean = Math.Clamp((wished - height) * 2.2f - rise * .5f, -MostLean, MostLean);
        return (Compass.Of(track.At(along + speed * (Bend - hand.Late)).Ahead) + (int)track.Surface.High * lean, 0);
    }

    (float Heading, float Down) Fly(PlayerController player, Vector3 place)
    {
        var velocity = player.motor.Velocity;
        float speed = MathF.Max(Flat(velocity), 10);
        var (to, time) = Landing(player, speed);
        // What hangs in the air behind a ramp is taken on the way.
        if (_road[Surface] is { IsPad: false, Wish: { } wish } left && left.Along(wish) is var behind && behind > left.Length && left.Along(place) < behind - 1)
            return (Compass.Of(wish - place), 0);
        if (to == _road.Length) return (Compass.Of(plan.Route.Gate - place), 0);
        // Of two pads that take turns, the one that will be there.
        if (_road[to].Twin is { } other && witness != null && !witness.IsThere(_road[to].Surface, time) && witness.IsThere(other.Surface, time))
            _road[to] = other;
        var track = _road[to];
        float along = track.Along(place);
        if (!track.IsPad)
        {
            // Back onto the line soon, but not in a hurry when there is time.
            float there = along + MathF.Max(speed * Air, -along * .5f);
            float height = track.SafeHeight(there - 10, there + speed, plan.Moves[to].Height * track.HalfWidth);
            return (Compass.Of(track.Rider(there, height) - place), 0);
        }
        // Looking down shortens the step. There is time for that: who brakes early falls short.
        var aim = (track.Wish ?? track.At(track.Length / 2).Point) - place;
        float run = player.movementValues.currentSpeed, push = speed - Flat(player.baseVelocity);
        float late = .66f - plan.Moves[to].Height * .6f; // he brakes when this share of his way would be enough
        float wished = Flat(aim) > speed * time * late ? run : Flat(aim) / MathF.Max(time, .05f) - push;
        return (Compass.Of(Flat(aim) < 3 ? velocity : aim), MathF.Acos(Math.Clamp(wished / run, .1f, 1)) * 180 / MathF.PI);
    }

    /// <summary>He bounced, and the ramp goes on below him.</summary>
    bool IsThrownOff(Vector3 place) => _road[Surface].IsRamp && _road[Surface].Along(place) < _road[Surface].Length * .8f;

    /// <summary>Where he will come down, and in how many seconds. Behind the last surface only the gate is left.</summary>
    (int Surface, float Time) Landing(PlayerController player, float speed)
    {
        float rise = player.motor.Velocity.Y, gravity = -player.movementValues.gravity.Y;
        var place = player.motor.Position;
        int first = IsThrownOff(place) ? Surface : Surface + 1, to = first;
        float time = 0;
        for (int i = first; i < _road.Length && i <= Surface + 4; i++)
        {
            // A ramp behind pads has to be reached where it begins.
            float there = _road[first].IsPad && !_road[i].IsPad ? 0 : _road[i].Length * .3f;
            float height = place.Y - _road[i].Rider(there, 0).Y, root = rise * rise + 2 * gravity * height;
            if (root < 0 && i > first) continue; // too high
            float fall = root < 0 ? 0 : (rise + MathF.Sqrt(root)) / gravity, from = -_road[i].Along(place), way = speed * fall;
            // The farthest pad that he can reach, as he can brake for it; the first ramp that he doesn't fly over.
            if (i > first && way < from + (_road[i].IsPad ? _road[i].Length / 2 : 8)) break;
            (to, time) = (i, fall);
            if (!_road[i].IsPad && way < from + _road[i].Length * .85f) break;
        }
        return (to, time);
    }

    static void Look(PlayerController player, float heading, float down, float most)
    {
        var ahead = player.camera.Object.Forward;
        float turn = Math.Clamp(MathF.IEEERemainder(heading - Compass.Of(ahead), 360), -most, most);
        float nod = Math.Clamp(down + MathF.Asin(Math.Clamp(ahead.Y, -1, 1)) * 180 / MathF.PI, -most, most);
        Devices.Move(Axes.Mouse, new Vector2(turn, -nod) / RotateCamera.DegreesPerMouseCount);
    }

    static float Flat(Vector3 v) => new Vector2(v.X, v.Z).Length();
}
