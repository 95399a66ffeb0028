using System.Runtime.InteropServices;
using Brelvo.Engine.Objects;

namespace Brelvo.Engine.Physics;

/// <summary>What a ray or a sweep met, and where.</summary>
public readonly record struct Hit(Collider Collider, float Distance, Vector3 Point, Vector3 Normal);

/// <summary>
/// All colliders that are switched on, and the questions about them. Answers are up to date with everything that moved
/// a moment ago. Triggers are left out unless asked for.
/// </summary>
public static class Space
{
    static BoxList _boxes = new();
    static List<Collider> _colliders = [], _stale = [];
    static List<int> _found = [];

    /// <summary>The colliders that belong to characters.</summary>
    internal static List<Collider> Carried = [];

    /// <summary>The nearest collider that a ray meets. Bodies in which it starts are not met.</summary>
    public static bool Ray(Vector3 from, Vector3 direction, float distance, out Hit hit, LayerMask layers = default, bool triggersToo = false)
    {
        var sweep = new CapsuleSweep(from, Along(direction, distance), 0, 0);
        foreach (int i in Near(from, sweep.Move, default))
            if (Counts(_colliders[i], layers, triggersToo)) sweep.Against(_colliders[i]);
        hit = sweep.Hit == null ? default : Answer(sweep, 0);
        return sweep.Hit != null;
    }

    public static bool Ray(Vector3 from, Vector3 direction, float distance, LayerMask layers = default, bool triggersToo = false) =>
        Ray(from, direction, distance, out _, layers, triggersToo);

    /// <summary>
    /// Everything that a ball meets on its way, nearest first, as far as there is room for it; a body in which it starts
    /// is met at distance 0. Gives the number of hits.
    /// </summary>
    public static int SweepSphere(
        Vector3 from, Vector3 direction, float distance, float radius, Span<Hit> hits, LayerMask layers = default, bool triggersToo = false)
    {
        int count = 0;
        var move = Along(direction, distance);
        foreach (int i in Near(from, move, new(radius)))
        {
            if (!Counts(_colliders[i], layers, triggersToo)) continue;
            var sweep = new CapsuleSweep(from, move, radius, 0);
            sweep.Against(_colliders[i]);
            if (Vector3.Distance(Nearest(_colliders[i].Solid, from), from) < radius)
                Insert(hits, ref count, new(_colliders[i], 0, from, -Vector3.Normalize(direction)));
            else if (sweep.Hit != null) Insert(hits, ref count, Answer(sweep, radius));
        }
        return count;
    }

    static Vector3 Along(Vector3 direction, float distance) =>
        direction.LengthSquared() < 1e-12f ? default : Vector3.Normalize(direction) * distance;

    static bool Counts(Collider collider, LayerMask layers, bool triggersToo) => (triggersToo || !collider.IsTrigger) && layers.Has(collider.Object.Layer);

    static Hit Answer(in CapsuleSweep sweep, float radius) =>
        new(sweep.Hit!, sweep.Time * sweep.Move.Length(), sweep.From + sweep.Move * sweep.Time - sweep.Normal * radius, sweep.Normal);

    static void Insert(Span<Hit> hits, ref int count, Hit hit)
    {
        int at = count;
        while (at > 0 && hits[at - 1].Distance > hit.Distance) at--;
        if (at == hits.Length) return;
        if (count < hits.Length) count++;
        hits[at..(count - 1)].CopyTo(hits[(at + 1)..]);
        hits[at] = hit;
    }

    /// <summary>The places of all colliders near a way, triggers included; the list is good until the next question.</summary>
    internal static Span<int> Near(Vector3 from, Vector3 move, Vector3 room)
    {
        Refresh();
        _found.Clear();
        _boxes.Find(Vector3.Min(from, from + move) - room, Vector3.Max(from, from + move) + room, _found);
        return CollectionsMarshal.AsSpan(_found);
    }

    internal static Collider At(int place) => _colliders[place];

    internal static Vector3 Nearest(Solid solid, Vector3 point)
    {
        if (!solid.IsShell) return Nearest(new Hull(solid, point), point);
        var best = solid.Corners[0];
        for (int i = 0; i < solid.Faces.Length; i++)
            if (Nearest(solid.Part(i, point), point) is var here && Vector3.DistanceSquared(here, point) < Vector3.DistanceSquared(best, point)) best = here;
        return best;
    }

    static Vector3 Nearest(in Hull hull, Vector3 point) => Hull.Nearest(hull, Hull.Origin, out var onIt) ? onIt + point : point;

    internal static void Add(Collider collider)
    {
        collider.Place = _boxes.Add(collider.Solid.Min, collider.Solid.Max);
        _colliders.Add(collider);
        if (collider.Motor != null) Carried.Add(collider);
    }

    internal static void Remove(Collider collider)
    {
        int at = collider.Place;
        _boxes.RemoveAt(at);
        _colliders[at] = _colliders[^1];
        _colliders[at].Place = at;
        _colliders.RemoveAt(_colliders.Count - 1);
        collider.Place = -1;
        Carried.Remove(collider);
    }

    internal static void Stale(Collider collider) => _stale.Add(collider);

    /// <summary>Puts what has moved since the last question where it is now.</summary>
    internal static void Refresh()
    {
        if (_stale.Count == 0) return;
        foreach (var collider in _stale)
        {
            if (collider.Place < 0 || !collider.IsStale) continue;
            collider.StandUp();
            _boxes.Set(collider.Place, collider.Solid.Min, collider.Solid.Max);
        }
        _stale.Clear();
    }
}
