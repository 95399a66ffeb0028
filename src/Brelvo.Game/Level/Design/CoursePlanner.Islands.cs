/*
 * Lays islands and the ways between them, and records each way in the plan as a slice of its road.
 * LayIsland and LayTo close the running way on arrival and begin a new one at the island reached,
 * while Leave breaks it off and starts again from an island laid before. All three keep _point,
 * _island and _wayStart in step, which EndWay relies on.
 */
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Level.Design;

/// <summary>The net of ways between islands.</summary>
public sealed partial class CoursePlanner
{
    /// <summary>How far a bridge reaches under the islands' edges.</summary>
    const float Hold = .5f;

    /// <summary>Where the way began that is being laid, and what has been laid since.</summary>
    Surface? _island;
    /// <summary>
    /// Index in the road of the first piece after the island, which itself is not part of the way.
    /// </summary>
    int _wayStart;

    void LayIsland(Island island)
    {
        Approach(island, island.Gap ?? _stage.Gap);
        var floor = Floor(PieceKind.Island, _point + Compass.Ahead(_heading) * (island.Size[1] / 2), island.Size) with { Name = island.Name };
        // This comes before Add, or the new island would be counted among the pieces of the way
        // that leads to it.
        if (_island != null) EndWay(floor);
        Add(island, floor);
        _point = floor.Line[1];
        (_island, _wayStart) = (floor, _plan.Road.Count);
    }

    void Leave(From from)
    {
        var island = Find(from, from.Name);
        EndWay(null);
        (_island, _wayStart, _heading) = (island, _plan.Road.Count, from.Heading);
        _point = Edge(island, Compass.Ahead(from.Heading));
    }

    void LayTo(To to)
    {
        var island = Find(to, to.Name);
        var middle = island.Middle;
        var end = Edge(island, (_point - middle).Flat());
        _heading = Compass.Of(end - _point);
        float length = Vector3.Distance(_point, end);
        // Pads split the way evenly: three of them lie at 1/4, 1/2 and 3/4.
        for (int i = 1; i <= to.Pads; i++) Add(to, Floor(PieceKind.Pad, Vector3.Lerp(_point, end, i / (to.Pads + 1f)), [to.Width, to.Width * 1.25f]));
        if (to is { Pads: 0, Width: > 0 })
        {
            var along = Vector3.Normalize(end - _point);
            Vector3 from = _point - along * Hold, there = end + along * Hold;
            var turn = Compass.Look(along);
            Add(to, new Surface([from, there], 0, Side.Right, to.Width,
                [new(PieceKind.Deck, (from + there) / 2 - Vector3.Transform(Vector3.UnitY, turn) / 2, turn, new(to.Width, 1, length + 2 * Hold))]));
        }
        EndWay(island);
        (_point, _island, _wayStart) = (end, island, _plan.Road.Count);
    }

    void EndWay(Surface? to)
    {
        // Ways without pieces aren't recorded, such as when one leaves an island straight after
        // laying it.
        if (_plan.Road.Count > _wayStart) _plan.Ways.Add(new(_island!, to, [.. _plan.Road[_wayStart..]]));
    }

    Surface Find(Segment asker, string name) => _plan.Road.Find(s => s.Name == name) ?? throw asker.Fault($"there is no island {name} yet");

    /// <summary>Where a level line from the island's middle leaves it.</summary>
    static Vector3 Edge(Surface island, Vector3 way)
    {
        var middle = island.Middle;
        var ahead = (island.Line[1] - island.Line[0]).Flat();
        float length = island.Length / 2, width = island.Width / 2;
        // Both reach 1 at the island's sides. The length of the given direction cancels out below,
        // so it needn't be normalised, but it must not be zero.
        float z = MathF.Abs(Vector3.Dot(way, ahead)) / length, x = MathF.Abs(Vector3.Dot(way, Compass.Right(Compass.Of(ahead)))) / width;
        // Seen as a square of two by two with its corners cut off.
        return middle + way / MathF.Max(MathF.Max(x, z), (x + z) / (2 - 2 * IslandMesh.Cut));
    }
}
