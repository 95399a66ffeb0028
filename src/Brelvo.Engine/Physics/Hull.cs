using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Brelvo.Engine.Physics;

/// <summary>
/// A convex body for questions without a direction: do two touch, and where are they nearest? It may be stretched along
/// a way that it went. Measured from a place nearby, since single numbers lose their fine digits far from the origin.
/// </summary>
readonly struct Hull(Vector3[] corners, int first, int count, Vector3 centre, float radius, Vector3 from, Vector3 way = default) : ISupportMappable
{
    /// <summary>The whole of a solid.</summary>
    public Hull(Solid solid, Vector3 from, Vector3 way = default) : this(solid.Corners, 0, solid.Corners.Length, solid.Centre, solid.Radius, from, way) { }

    /// <summary>The place that the others are measured from.</summary>
    public static readonly Hull Origin = new([default], 0, 1, default, 0, default);

    public void SupportMap(in JVector direction, out JVector result)
    {
        Vector3 d = direction, best = corners[first];
        float most = Vector3.Dot(best, d);
        for (int i = first + 1; i < first + count; i++)
            if (Vector3.Dot(corners[i], d) is var far && far > most) (most, best) = (far, corners[i]);
        best -= from;
        if (radius > 0) best += d * (radius / MathF.Max(d.Length(), 1e-12f));
        if (Vector3.Dot(way, d) > 0) best += way;
        result = best;
    }

    public void GetCenter(out JVector point) => point = centre - from + way / 2;

    public (Vector3 Min, Vector3 Max) Room
    {
        get
        {
            Vector3 min = default, max = default;
            for (int i = 0; i < 3; i++)
            {
                var axis = i switch { 0 => Vector3.UnitX, 1 => Vector3.UnitY, _ => Vector3.UnitZ };
                SupportMap(axis, out var far);
                SupportMap(-axis, out var near);
                (min[i], max[i]) = (Vector3.Dot(near, axis), Vector3.Dot(far, axis));
            }
            return (min, max);
        }
    }

    public static bool Touch(in Hull a, in Hull b) => NarrowPhase.Overlap(a, b, JQuaternion.Identity, JVector.Zero);

    /// <summary>How deep two bodies lie in each other, and the way out for the first.</summary>
    public static bool Inside(in Hull a, in Hull b, out Vector3 wayOut, out float depth)
    {
        bool inside = NarrowPhase.MprEpa(a, b, JQuaternion.Identity, JVector.Zero, out _, out _, out var normal, out depth);
        wayOut = -(Vector3)normal;
        return inside && depth > 0;
    }

    /// <summary>The point of <paramref name="a"/> nearest to <paramref name="b"/>; false when they overlap.</summary>
    public static bool Nearest(in Hull a, in Hull b, out Vector3 onA)
    {
        bool apart = NarrowPhase.Distance(a, b, JQuaternion.Identity, JVector.Zero, out var point, out _, out _, out _);
        onA = point;
        return apart;
    }
}
