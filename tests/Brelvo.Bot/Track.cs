using Brelvo.Game.Gameplay;
using Brelvo.Game.Gameplay.Ghosts;
using Brelvo.Game.Gameplay.Hazards;
using Brelvo.Game.Gameplay.HitBonuses;
using Brelvo.Game.Gameplay.Turrets;
using Brelvo.Game.Gameplay.Weapons;
using Brelvo.Game.Gameplay.Zones;
using Brelvo.Game.Level.Design;

namespace Brelvo.Bot;

/// <summary>A surface as a rider sees it: how far along it he is, and how far up its face.</summary>
sealed class Track
{
    readonly Vector3[] _line;
    readonly float[] _at;
    readonly List<(Vector3 Middle, Vector3 HalfSize, float Heading)> _hazards = [];
    readonly float _sin, _cos;
    readonly int _high;

    public Surface Surface { get; }
    public float Length => _at[^1];
    public float HalfWidth => Surface.Width / 2;
    /// <summary>Small and flat: it has to be hit, not ridden.</summary>
    public bool IsPad => Surface.Pieces[^1].Kind is PieceKind.Pad or PieceKind.MegaPad or PieceKind.BoostPad;
    public bool IsRamp => Surface.IsRamp;

    /// <summary>The pad with which it takes turns.</summary>
    public Track? Twin { get; set; }

    /// <summary>What glows on the face: how far along it stands, and how many metres above the middle one rides to have it.</summary>
    readonly List<(float Along, float Height)> _wants = [];
    public Vector3? Wish { get; }

    /// <summary>The next of them that is near enough to make for it now.</summary>
    public float? Wanted(float from, float to)
    {
        foreach (var (along, height) in _wants) if (along > from && along < to) return height;
        return null;
    }

    /// <param name="wish">Something to be had before all else.</param>
    public Track(Surface surface, IEnumerable<Placed> things, Vector3? wish = null)
    {
        Surface = surface;
        _line = surface.Line;
        _high = (int)surface.High;
        (_sin, _cos) = MathF.SinCos(surface.Tilt * MathF.PI / 180);
        _at = new float[_line.Length];
        for (int i = 1; i < _at.Length; i++) _at[i] = _at[i - 1] + Flat(_line[i] - _line[i - 1]).Length();
        foreach (var thing in things)
            if (IsGood(thing.What) && surface.IsRamp
                && Along(thing.Position) is var along && along > 0 && along < Length && (thing.Position - At(along).Point).Length() < surface.Width * .7f)
                _wants.Add((along, Math.Clamp(Vector3.Dot(thing.Position - Rider(along, 0), Up(At(along).Ahead)), HalfWidth * -.65f, HalfWidth * .85f)));
        foreach (var thing in things) // a watchman may be anywhere on his way
            if (thing.What is WalkerDesign { Deadly: false } && surface.IsRamp
                && _wants.FindIndex(w => MathF.Abs(w.Along - Along(thing.Position)) < .1f) is >= 0 and var first)
                for (float way = 8; way <= Vector3.Distance(thing.Position, thing.Other); way += 8)
                    _wants.Add((_wants[first].Along + way, _wants[first].Height));
        Wish = wish;
        if (wish is { } place)
        {
            _wants.Clear();
            float up = Vector3.Dot(place - Rider(Along(place), 0), Up(At(Math.Clamp(Along(place), 0, Length)).Ahead));
            _wants.Add((Math.Clamp(Along(place), 3, Length), Math.Clamp(up, HalfWidth * -.8f, HalfWidth * .88f)));
        }
        _wants.Sort();
        foreach (var thing in things)
            if (thing.What is StrikeDesign { Kind: StrikeKind.Bomb or StrikeKind.Drain or StrikeKind.Home })
                _hazards.Add((thing.Position, new(Witness.Reach(thing.What)), thing.Heading));
            else if (thing.What is ObstacleDesign obstacle)
                for (int i = 0; i <= (obstacle.Swing == 0 ? 0 : 4); i++) // a swinging one counts everywhere on its way
                    _hazards.Add((Vector3.Lerp(thing.Position, thing.Other, i / 4f), obstacle.Size / 2, thing.Heading));
    }

    /// <summary>What a rider wants to reach.</summary>
    static bool IsGood(Thing thing) =>
        thing is KnifeDesign or WalkerDesign { Deadly: false } or TurretDesign or ZoneDesign or RobotDesign
            or StrikeDesign { Kind: not (StrikeKind.Bomb or StrikeKind.Drain or StrikeKind.Refill or StrikeKind.Home) };

    static Vector3 Flat(Vector3 v) => v with { Y = 0 };

    /// <summary>Metres along the line: below 0 before it, above its length behind it.</summary>
    public float Along(Vector3 place)
    {
        float best = float.MaxValue, along = 0;
        for (int i = 1; i < _line.Length; i++)
        {
            Vector3 a = _line[i - 1], part = Flat(_line[i] - a);
            float length = part.Length(), share = Vector3.Dot(Flat(place - a), part) / (length * length);
            float inside = Math.Clamp(share, i == 1 ? float.MinValue : 0, i == _line.Length - 1 ? float.MaxValue : 1);
            float distance = Flat(place - a - part * inside).LengthSquared();
            if (distance < best) (best, along) = (distance, _at[i - 1] + inside * length);
        }
        return along;
    }

    /// <summary>The middle of the face there, and the way on.</summary>
    public (Vector3 Point, Vector3 Ahead) At(float along)
    {
        int i = 1;
        while (i < _line.Length - 1 && _at[i] < along) i++;
        var part = _line[i] - _line[i - 1];
        return (_line[i - 1] + part * ((along - _at[i - 1]) / (_at[i] - _at[i - 1])), Vector3.Normalize(part));
    }

    /// <summary>Across the face, toward its high edge.</summary>
    public Vector3 Up(Vector3 ahead) => Compass.Right(Compass.Of(ahead)) * (_high * _cos) + Vector3.UnitY * _sin;

    /// <summary>Where the middle of a rider's body is who rides so many metres above the middle of the face.</summary>
    public Vector3 Rider(float along, float above)
    {
        const float radius = .5f, halfSegment = .5f;
        var (point, ahead) = At(along);
        var away = Vector3.UnitY * _cos - Compass.Right(Compass.Of(ahead)) * (_high * _sin);
        return point + Up(ahead) * above + away * (radius + halfSegment * _cos);
    }

    /// <summary>The height on the face nearest to the wished one at which nothing deadly stands in the next metres.</summary>
    public float SafeHeight(float from, float to, float wished)
    {
        const float step = .5f;
        float limit = MathF.Max(HalfWidth - 1, 0), best = wished, least = float.MaxValue;
        for (float above = -limit; above <= limit; above += step)
        {
            float cost = MathF.Abs(above - wished);
            if (cost < least && IsFree(from, to, above - 1) && IsFree(from, to, above) && IsFree(from, to, above + 1)) (least, best) = (cost, above);
        }
        return best;
    }

    bool IsFree(float from, float to, float above)
    {
        foreach (var (middle, half, heading) in _hazards)
        {
            float along = Along(middle);
            if (along + half.Z < from || along - half.Z > to) continue;
            var away = Rider(Math.Clamp(along, 0, Length), above) - middle;
            float side = MathF.Abs(Vector3.Dot(away, Compass.Right(heading)));
            if (side < half.X + .8f && MathF.Abs(away.Y) < half.Y + 1.3f) return false;
        }
        return true;
    }
}
