using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Level.Design;

/// <summary>The first three are ridges, the others boxes.</summary>
public enum PieceKind { Ramp, SpeedLane, RampFront, Deck, Pad, MegaPad, BoostPad, Wall, WallFront, Island }

/// <summary>One solid: a unit shape, scaled by Size, turned and placed. A force of 0 is the kind's own.</summary>
public readonly record struct Piece(PieceKind Kind, Vector3 Position, Quaternion Rotation, Vector3 Size, float Force = 0)
{
    static readonly Vector3[] Ridge =
        [new(-.5f, -.5f, -.5f), new(.5f, -.5f, -.5f), new(0, .5f, -.5f), new(-.5f, -.5f, .5f), new(.5f, -.5f, .5f), new(0, .5f, .5f)];
    static readonly Vector3[] Box = [.. from x in new[] { -.5f, .5f } from y in new[] { -.5f, .5f } from z in new[] { -.5f, .5f } select new Vector3(x, y, z)];

    public bool IsRidge => Kind <= PieceKind.RampFront;

    /// <summary>The corners where they stand.</summary>
    public Vector3[] Corners()
    {
        var (position, rotation, size) = (Position, Rotation, Size);
        return [.. (IsRidge ? Ridge : Kind == PieceKind.Island ? IslandMesh.Solid.Points : Box).Select(c => position + Vector3.Transform(c * size, rotation))];
    }
}

/// <summary>What the player rides: the middle line of a face, a floor or a pad, with the pieces that it is made of.</summary>
public sealed record Surface(Vector3[] Line, float Tilt, Side High, float Width, Piece[] Pieces)
{
    public bool IsRamp => Tilt > 0;
    /// <summary>Of a straight one, as islands, decks and pads are.</summary>
    public Vector3 Middle => (Line[0] + Line[1]) / 2;
    public float Length => Vector3.Distance(Line[0], Line[1]);
    /// <summary>From its start to its end, through the air.</summary>
    public float Span => Vector3.Distance(Line[0], Line[^1]);
    /// <summary>From its middle to the nearest edge.</summary>
    public float Reach => MathF.Min(Width, Length) / 2;

    /// <summary>The sharp edge of a ramp, from its start to its end.</summary>
    public Vector3[] Ridge { get; init; } = [];
    /// <summary>The name of an island.</summary>
    public string? Name { get; init; }
    /// <summary>The upgrade with which it stands.</summary>
    public string? With { get; init; }
    /// <summary>Of the rows that take turns, the one that it stands in.</summary>
    public string? Row { get; init; }
    /// <summary>The part of the ridge along which the face speeds up whoever rides there.</summary>
    public Vector3[] FastRidge { get; init; } = [];

    /// <summary>
    /// A place on or near the surface: share of its length, share of its half width, metres above. On ramps 1 across is the
    /// ridge and 3 the foot of the far side.
    /// </summary>
    public (Vector3 Point, float Heading) At(float share, float across = 0, float up = 0)
    {
        float step = Math.Clamp(share, 0, 1) * (Line.Length - 1);
        int i = Math.Min((int)step, Line.Length - 2);
        var along = Line[i + 1] - Line[i];
        float beyond = share < 0 ? share : share > 1 ? share - 1 : 0, heading = Compass.Of(along);
        var point = Line[i] + along * (step - i + beyond * (Line.Length - 1));
        var (sin, cos) = MathF.SinCos(Tilt * MathF.PI / 180);
        float climb = IsRamp && across > 1 ? 2 - across : across;
        return (point + (Compass.Right(heading) * (int)High * cos * across + Vector3.UnitY * sin * climb) * (Width / 2) + Vector3.UnitY * up, heading);
    }
}

/// <summary>Something placed that nobody rides: a case, an obstacle, a trigger, scenery.</summary>
/// <param name="Other">The far end of its way, or the place before it to which the player goes back.</param>
public readonly record struct Placed(Thing What, Vector3 Position, float Heading, Vector3 Other)
{
    /// <summary>The places that it passes, for whatever follows the course.</summary>
    public Vector3[] Path { get; init; } = [];
}

/// <summary>A second way: it leaves the main road after so many surfaces and comes back after skipping some.</summary>
public sealed record SideRoad(int After, int Skips, Surface[] Surfaces)
{
    /// <summary>The second of two rows of pads that take turns.</summary>
    public bool IsTwin => Seconds > 0;
    /// <summary>For which each of the two rows stays.</summary>
    public float Seconds { get; init; }
}

/// <summary>What leads from one island to another. A way without surfaces at its end stops there.</summary>
public sealed record Way(Surface From, Surface? To, Surface[] Surfaces);

/// <summary>Where everything of a stage stands.</summary>
public sealed class StagePlan
{
    public Vector3 Spawn;
    public float SpawnHeading;
    public readonly List<Surface> Road = [];
    public readonly List<SideRoad> SideRoads = [];
    public readonly List<Way> Ways = [];
    public readonly List<Placed> Things = [];
    /// <summary>The middle of the way out.</summary>
    public (Portal? What, Vector3 Position, float Heading) Gate;

    public Surface Island(string name) => Road.Find(s => s.Name == name) ?? throw new ArgumentException($"There is no island {name}.");

    /// <summary>The island on which an upgrade stands.</summary>
    public Surface IslandOf(string upgrade)
    {
        var place = Things.Find(t => t.What is Upgrade u && u.Id == upgrade).Position;
        return Road.Where(s => s.Name != null).MinBy(s => Vector3.Distance(s.Middle, place))!;
    }

    public IEnumerable<Surface> Surfaces => Road.Concat(SideRoads.SelectMany(r => r.Surfaces));
}
