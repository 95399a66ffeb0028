namespace Brelvo.Engine.Drawing;

/// <summary>Takes corners out of a smooth mesh where its skin hardly bends. Those that stay don't change, so neither does its shading.</summary>
public static class Thinning
{
    /// <summary>What else counts as moving the skin: this share of an edge's length, against slivers, and so many metres from black to white.</summary>
    const float Sliver = 0.01f, Tint = 0.004f;
    /// <summary>Skin that follows two bones bends wrongly when its corners differ by more of the second one's share.</summary>
    const int Bend = 12;

    /// <param name="tolerance">How far the skin may move, in metres.</param>
    public static Mesh Thin(Mesh mesh, float tolerance)
    {
        var corners = mesh.Vertices;
        int[][] triangles = [.. mesh.Indices.Chunk(3).Select(t => new int[] { t[0], t[1], t[2] })];
        var around = new HashSet<int>[corners.Length]; // the triangles at each corner
        for (int i = 0; i < around.Length; i++) around[i] = [];
        for (int t = 0; t < triangles.Length; t++) foreach (int corner in triangles[t]) around[corner].Add(t);

        var moved = new float[corners.Length]; // how far the skin has come already
        var next = new PriorityQueue<(int From, int To), float>();
        for (int i = 0; i < corners.Length; i++) Consider(i);
        while (next.TryDequeue(out var edge, out float expected))
        {
            float cost = Cost(edge.From, edge.To);
            if (cost > expected) Enqueue(edge.From, edge.To, cost); // its neighbours have changed since
            else Pull(edge.From, edge.To, cost);
        }

        var places = new Dictionary<int, ushort>();
        var indices = new List<ushort>();
        for (int t = 0; t < triangles.Length; t++)
            foreach (int corner in triangles[t])
                if (around[corner].Contains(t))
                {
                    places.TryAdd(corner, (ushort)places.Count);
                    indices.Add(places[corner]);
                }
        return new([.. places.Keys.Select(i => corners[i])], [.. indices]);

        IEnumerable<int> Neighbours(int corner) => around[corner].SelectMany(t => triangles[t]).Where(i => i != corner).Distinct();

        void Consider(int from) { foreach (int to in Neighbours(from)) Enqueue(from, to, Cost(from, to)); }

        void Enqueue(int from, int to, float cost) { if (cost < tolerance) next.Enqueue((from, to), cost); }

        void Pull(int from, int to, float cost)
        {
            moved[to] = MathF.Max(moved[to], cost);
            foreach (int t in around[from])
                if (triangles[t].Contains(to)) foreach (int corner in triangles[t]) { if (corner != from) around[corner].Remove(t); }
                else
                {
                    triangles[t][Array.IndexOf(triangles[t], from)] = to;
                    around[to].Add(t);
                }
            around[from].Clear();
            Consider(to);
            foreach (int other in Neighbours(to)) Enqueue(other, to, Cost(other, to));
        }

        // Of pulling one corner into another: how far that one lies off the planes around the first.
        float Cost(int from, int to)
        {
            Vertex a = corners[from], b = corners[to];
            if (a.Grip.Bone != b.Grip.Bone || Math.Abs(a.Grip.Share - b.Grip.Share) > Bend) return float.PositiveInfinity;
            var way = b.Position - a.Position;
            float off = moved[from] + way.Length() * Sliver + Vector4.Distance(a.Color.ToVector(), b.Color.ToVector()) * Tint, far = 0;
            foreach (int t in around[from])
            {
                if (triangles[t].Contains(to)) continue;
                int at = Array.IndexOf(triangles[t], from);
                Vector3 one = corners[triangles[t][(at + 1) % 3]].Position, other = corners[triangles[t][(at + 2) % 3]].Position;
                var before = Vector3.Normalize(Vector3.Cross(one - a.Position, other - a.Position));
                var after = Vector3.Normalize(Vector3.Cross(one - b.Position, other - b.Position));
                if (!(Vector3.Dot(before, after) > 0.7f)) return float.PositiveInfinity; // a fold
                far = MathF.Max(far, MathF.Abs(Vector3.Dot(before, way)));
                if (off + far >= tolerance) return float.PositiveInfinity;
            }
            bool touchesItself = Neighbours(from).Intersect(Neighbours(to)).Count() != 2;
            return touchesItself ? float.PositiveInfinity : off + far;
        }
    }
}
