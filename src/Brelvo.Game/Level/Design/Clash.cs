/*
 * Pairs up the surfaces of a plan and yields those whose pieces overlap. Find skips the pairs that
 * Holds allows to touch and lets Meet compare the rest piece by piece. Meet works on boxes that
 * Tall has stretched upwards.
 */
namespace Brelvo.Game.Level.Design;

/// <summary>Finds surfaces that cut into each other or leave no headroom for whoever rides below.</summary>
public static class Clash
{
    /// <summary>
    /// Both pieces grow by this much, so whichever is higher must clear the other by 4.5 metres.
    /// </summary>
    const float Headroom = 4.5f;

    public static IEnumerable<(Surface, Surface)> Find(StagePlan plan)
    {
        Surface[] all = [.. plan.Surfaces];
        for (int i = 0; i < all.Length; i++)
            for (int j = i + 1; j < all.Length; j++)
                if (!Holds(all[i], all[j]) && all[i].Pieces.Any(a => all[j].Pieces.Any(b => Meet(a, b)))) yield return (all[i], all[j]);
    }

    static bool Meet(Piece a, Piece b)
    {
        if (Vector3.Distance(a.Position, b.Position) > (a.Size.Length() + b.Size.Length()) / 2 + Headroom) return false;
        Vector3[] p = Tall(a), q = Tall(b);
        // One axis along which the two don't overlap is enough to clear them. Merely touching
        // doesn't count as overlap.
        return new[] { Vector3.UnitY }.Concat(Sides(a)).Concat(Sides(b))
            .All(axis =>
                p.Max(v => Vector3.Dot(v, axis)) > q.Min(v => Vector3.Dot(v, axis))
                    && q.Max(v => Vector3.Dot(v, axis)) > p.Min(v => Vector3.Dot(v, axis)));
    }

    /// <summary>A bridge rests on its islands.</summary>
    static bool Holds(Surface a, Surface b) => a.Name != null && b.Pieces[0].Kind == PieceKind.Deck || b.Name != null && a.Pieces[0].Kind == PieceKind.Deck;

    /// <summary>
    /// An island's cut corners add two slanting sides, so it needs two more axes.
    /// </summary>
    static IEnumerable<Vector3> Sides(Piece p) => p.Kind != PieceKind.Island
        ? [Level(p, Vector3.UnitX), Level(p, Vector3.UnitZ)]
        : [Level(p, Vector3.UnitX), Level(p, Vector3.UnitZ), Level(p, new(p.Size.Z, 0, p.Size.X)), Level(p, new(p.Size.Z, 0, -p.Size.X))];

    static Vector3 Level(Piece p, Vector3 axis) => Vector3.Normalize(Vector3.Transform(axis, p.Rotation) with { Y = 0 });
    static Vector3[] Tall(Piece p) { var c = p.Corners(); return [.. c, .. c.Select(v => v + Vector3.UnitY * Headroom)]; }
}
