namespace Brelvo.Engine.Physics;

/// <summary>
/// What a body is made of, before it stands anywhere: corners and the triangles between them. Each real edge and corner
/// belongs to one triangle alone, and seams inside a flat face to none, so that nothing is touched twice.
/// </summary>
sealed class Form
{
    public readonly Vector3[] Corners;
    public readonly Face[] Faces;

    /// <summary>True for a mesh: triangles that can be touched from both sides, without an inside.</summary>
    public readonly bool IsShell;

    /// <param name="Owns">Bits 0 to 2: the edges AB, BC, CA. Bits 3 to 5: the corners A, B, C.</param>
    public readonly record struct Face(int A, int B, int C, byte Owns)
    {
        public int this[int corner] => corner switch { 0 => A, 1 => B, _ => C };
    }

    public static readonly Form Box = new([
        new(-.5f, -.5f, -.5f), new(.5f, -.5f, -.5f), new(.5f, -.5f, .5f), new(-.5f, -.5f, .5f),
        new(-.5f, .5f, -.5f), new(.5f, .5f, -.5f), new(.5f, .5f, .5f), new(-.5f, .5f, .5f)],
        [0, 1, 2, 0, 2, 3, 7, 6, 5, 7, 5, 4, 3, 2, 6, 3, 6, 7, 1, 0, 4, 1, 4, 5, 0, 3, 7, 0, 7, 4, 2, 1, 5, 2, 5, 6]);

    /// <summary>A triangular prism along z, its upper edge at x = <paramref name="edge"/>.</summary>
    public static Form Wedge(float edge) => new([
        new(-.5f, -.5f, -.5f), new(.5f, -.5f, -.5f), new(edge, .5f, -.5f), new(-.5f, -.5f, .5f), new(.5f, -.5f, .5f), new(edge, .5f, .5f)],
        [0, 1, 2, 3, 5, 4, 0, 3, 4, 0, 4, 1, 1, 4, 5, 1, 5, 2, 2, 5, 3, 2, 3, 0]);

    public Form(Vector3[] corners, ReadOnlySpan<int> triangles, bool isShell = false)
    {
        (Corners, IsShell) = (corners, isShell);
        Faces = new Face[triangles.Length / 3];
        for (int i = 0; i < Faces.Length; i++) Faces[i] = new(triangles[i * 3], triangles[i * 3 + 1], triangles[i * 3 + 2], 0);
        ShareOut();
    }

    void ShareOut()
    {
        // Points that lie in the same place are one point, however often a mesh names them.
        var places = new Dictionary<Vector3, int>();
        int[] same = [.. Corners.Select(c => places.TryAdd(c, places.Count) ? places.Count - 1 : places[c])];
        var edges = new Dictionary<(int, int), List<(int Face, int Side)>>();
        for (int i = 0; i < Faces.Length; i++)
            for (int side = 0; side < 3; side++)
            {
                int a = same[Faces[i][side]], b = same[Faces[i][(side + 1) % 3]];
                var key = (Math.Min(a, b), Math.Max(a, b));
                if (!edges.TryGetValue(key, out var users)) edges[key] = users = [];
                users.Add((i, side));
            }

        var taken = new HashSet<int>();
        foreach (var ((a, b), users) in edges)
        {
            if (users.Count == 2 && MathF.Abs(Vector3.Dot(Normal(users[0].Face), Normal(users[1].Face))) > .99999f) continue;
            var (face, side) = users[0];
            int owns = 1 << side;
            for (int end = side; end <= side + 1; end++)
                if (taken.Add(same[Faces[face][end % 3]])) owns |= 8 << end % 3;
            Faces[face] = Faces[face] with { Owns = (byte)(Faces[face].Owns | owns) };
        }
    }

    Vector3 Normal(int face)
    {
        var (a, b, c) = (Corners[Faces[face].A], Corners[Faces[face].B], Corners[Faces[face].C]);
        return Vector3.Normalize(Vector3.Cross(b - a, c - a));
    }
}
