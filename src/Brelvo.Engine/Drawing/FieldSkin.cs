namespace Brelvo.Engine.Drawing;

/// <summary>What the skin of a field is like at one place.</summary>
/// <param name="ToEdge">Distance to an edge of the skin, for shaders that draw or cut there; below 0 beyond it.</param>
public readonly record struct SkinPoint(Paint Paint, Grip Grip = default, float ToEdge = 1000);

/// <summary>Turns a distance field (negative inside) into a smooth mesh: one vertex in every cell that the surface crosses.</summary>
public static class FieldSkin
{
    public static void Add(MeshBuilder mesh, Func<Vector3, float> distance, Func<Vector3, SkinPoint> skin, Vector3 from, Vector3 to, float cell)
    {
        int nx = (int)((to.X - from.X) / cell), ny = (int)((to.Y - from.Y) / cell), nz = (int)((to.Z - from.Z) / cell);
        var field = new float[nx, ny, nz];
        var vertex = new int[nx, ny, nz];
        Parallel.For(0, nx, x =>
        {
            for (int y = 0; y < ny; y++)
                for (int z = 0; z < nz; z++) field[x, y, z] = distance(from + new Vector3(x, y, z) * cell);
        });

        for (int x = 0; x + 1 < nx; x++)
            for (int y = 0; y + 1 < ny; y++)
                for (int z = 0; z + 1 < nz; z++)
                {
                    if (Crossing(field, x, y, z) is not { } inside) continue;
                    var p = from + (new Vector3(x, y, z) + inside) * cell;
                    var (paint, grip, toEdge) = skin(p);
                    mesh.Grip = grip;
                    vertex[x, y, z] =
                        mesh.Vertex(p, Slope(distance, p, cell * 0.3f), new(paint.Light, paint.Metal), new(toEdge, 1000, 1000, 1000), paint.Color);
                }

        for (int x = 1; x + 1 < nx; x++)
            for (int y = 1; y + 1 < ny; y++)
                for (int z = 1; z + 1 < nz; z++)
                {
                    bool solid = field[x, y, z] < 0; // every grid edge through the surface joins four cells
                    if (solid != field[x + 1, y, z] < 0) Quad(solid, vertex[x, y - 1, z - 1], vertex[x, y, z - 1], vertex[x, y, z], vertex[x, y - 1, z]);
                    if (solid != field[x, y + 1, z] < 0) Quad(solid, vertex[x - 1, y, z - 1], vertex[x - 1, y, z], vertex[x, y, z], vertex[x, y, z - 1]);
                    if (solid != field[x, y, z + 1] < 0) Quad(solid, vertex[x - 1, y - 1, z], vertex[x, y - 1, z], vertex[x, y, z], vertex[x - 1, y, z]);
                }
        void Quad(bool outwards, int a, int b, int c, int d)
        {
            if (!outwards) (b, d) = (d, b);
            mesh.Triangle(a, b, c);
            mesh.Triangle(a, c, d);
        }
    }

    /// <summary>Mean of the places where the surface cuts the cell's twelve edges, or nothing.</summary>
    static Vector3? Crossing(float[,,] field, int x, int y, int z)
    {
        Vector3 sum = default;
        int count = 0;
        for (int e = 0; e < 12; e++)
        {
            int u = e & 1, v = e >> 1 & 1;
            var (a, b) = (e / 4) switch { 0 => ((0, u, v), (1, u, v)), 1 => ((u, 0, v), (u, 1, v)), _ => ((u, v, 0), (u, v, 1)) };
            float at = field[x + a.Item1, y + a.Item2, z + a.Item3], to = field[x + b.Item1, y + b.Item2, z + b.Item3];
            if (at < 0 == to < 0) continue;
            sum += Vector3.Lerp(new(a.Item1, a.Item2, a.Item3), new(b.Item1, b.Item2, b.Item3), at / (at - to));
            count++;
        }
        return count == 0 ? null : sum / count;
    }

    static Vector3 Slope(Func<Vector3, float> distance, Vector3 p, float step)
    {
        float Along(Vector3 axis) => distance(p + axis * step) - distance(p - axis * step);
        return new(Along(Vector3.UnitX), Along(Vector3.UnitY), Along(Vector3.UnitZ));
    }
}
