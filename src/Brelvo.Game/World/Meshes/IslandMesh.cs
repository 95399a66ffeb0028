namespace Brelvo.Game.World.Meshes;

/// <summary>
/// An island to walk about on: eight sides, polished on top, a broken mountain hanging below. The origin is the middle of the
/// top; only the polished slab is solid. For the shader "surface".
/// </summary>
public static class IslandMesh
{
    /// <summary>Of its breadth and length, this much is cut off at each corner.</summary>
    public const float Cut = .28f;
    const float Lip = 1;

    /// <summary>The slab as a shape of one metre each way, to be scaled.</summary>
    public static (Vector3[] Points, int[] Triangles) Solid { get; } = MakeSolid();

    /// <param name="length">Along z.</param>
    /// <param name="isFar">With a fraction of the triangles, for the distance.</param>
    public static Mesh Build(float width, float length, int seed, bool isFar = false) => MeshBuilder.Build(mesh =>
    {
        var random = new Random(seed);
        float Between(float a, float b) => a + (b - a) * random.NextSingle();
        var rim = Rim(width, length, 0);
        AddTop(mesh, rim, isFar);
        Vector3[] low = Rim(width, length, -Lip);
        for (int i = 0; i < 8; i++) mesh.Face(Paint.Surface(.5f, .5f, 0, .9f), true, low[i], low[(i + 1) % 8], rim[(i + 1) % 8], rim[i]);
        AddMountain(mesh, low, MathF.Min(width, length), Between, isFar);
    });

    /// <summary>
    /// A polished square with a line of light around it, and a calmer border. Both are cut into rings, so that haze and mirror
    /// are right in the middle of a large floor too.
    /// </summary>
    static void AddTop(MeshBuilder mesh, Vector3[] rim, bool isFar)
    {
        const float square = .74f;
        Vector3[] inner = [.. rim.Select(p => p * square)];
        AddFloor(mesh, inner, inner, isFar ? [0, 1] : [0, .3f, .65f, 1], Paint.Surface(1, .42f));
        AddFloor(mesh, rim, inner, isFar ? [square, 1] : [square, .87f, 1], Paint.Surface(.35f, .55f));
    }

    /// <param name="border">Another line that is outlined, beside the rim.</param>
    static void AddFloor(MeshBuilder mesh, Vector3[] rim, Vector3[] border, float[] shares, Paint paint)
    {
        for (int side = 0; side < 8; side++)
        {
            Vector3 a = rim[side], b = rim[(side + 1) % 8], before = rim[(side + 7) % 8], after = rim[(side + 2) % 8];
            int Corner(Vector3 p) => mesh.Vertex(p, Vector3.UnitY, new(-p.Z, p.X),
                new(Away(p, a, b), Away(p, border[side], border[(side + 1) % 8]), Away(p, before, a), Away(p, b, after)), paint.Color);
            int left = -1, right = -1;
            foreach (float share in shares)
            {
                int l = Corner(a * share), r = share == 0 ? l : Corner(b * share);
                if (left >= 0) mesh.Triangle(left, l, r);
                if (left != right) mesh.Triangle(left, r, right);
                (left, right) = (l, r);
            }
        }
    }

    static float Away(Vector3 p, Vector3 a, Vector3 b) => Vector3.Cross(p - a, b - a).Length() / Vector3.Distance(a, b);

    /// <summary>Two broken rings and some hanging teeth, the longest near the middle.</summary>
    static void AddMountain(MeshBuilder mesh, Vector3[] low, float size, Func<float, float, float> between, bool isFar)
    {
        Vector3[] Belly(float from, float to, float shrink) =>
            [.. low.Select(p => new Vector3(p.X * shrink * between(.82f, 1.12f), -size * between(from, to) - Lip, p.Z * shrink * between(.82f, 1.12f)))];
        Vector3[] upper = Belly(.07f, .16f, .92f), lower = Belly(.24f, .36f, .56f);
        var tip = new Vector3(size * between(-.1f, .1f), -size * between(.5f, .66f), size * between(-.1f, .1f));
        for (int i = 0; i < 8; i++)
        {
            int j = (i + 1) % 8;
            if (isFar)
            {
                mesh.Face(RockMesh.Raw, true, lower[i], lower[j], low[j], low[i]);
                mesh.Face(RockMesh.Raw, true, tip, lower[j], lower[i]);
                continue;
            }
            RockMesh.Broken(mesh, upper[i], upper[j], low[j], low[i]);
            RockMesh.Broken(mesh, lower[i], lower[j], upper[j], upper[i]);
            mesh.Face(RockMesh.Raw, true, tip, lower[j], lower[i]);
            // A tooth beside each side, half grown together with the rock.
            Vector3 foot = (upper[i] + upper[j]) / 2 * new Vector3(.93f, 1, .93f), end = foot - new Vector3(0, size * between(.1f, .3f), 0);
            Vector3 out_ = new Vector3(foot.X, 0, foot.Z).Flat(), across = Vector3.Cross(out_, Vector3.UnitY);
            float half = size * between(.05f, .09f);
            Vector3
                a = foot + across * half, b = foot - across * half, c = foot + out_ * half,
                up = Vector3.UnitY * MathF.Min(half * 1.4f, -foot.Y - Lip - .5f);
            mesh.Face(RockMesh.Raw, true, end, c, a);
            mesh.Face(RockMesh.Raw, true, end, b, c);
            mesh.Face(RockMesh.Raw, true, a, c, a + up - out_ * half);
            mesh.Face(RockMesh.Raw, true, c, b, b + up - out_ * half);
            mesh.Face(RockMesh.Raw, true, c, b + up - out_ * half, a + up - out_ * half);
        }
    }

    /// <summary>Each corner in turn, so that the cross product of two neighbours points up.</summary>
    /// <summary>The corners of its edge.</summary>
    internal static Vector3[] Rim(float width, float length, float y)
    {
        float x = width / 2, z = length / 2, cx = width * Cut, cz = length * Cut;
        return
        [
            new(x, y, -z + cz), new(x - cx, y, -z), new(-x + cx, y, -z), new(-x, y, -z + cz),
            new(-x, y, z - cz), new(-x + cx, y, z), new(x - cx, y, z), new(x, y, z - cz),
        ];
    }

    static (Vector3[], int[]) MakeSolid()
    {
        Vector3[] top = Rim(1, 1, .5f), bottom = Rim(1, 1, -.5f);
        var triangles = new List<int>();
        for (int i = 0; i < 8; i++)
        {
            int j = (i + 1) % 8;
            if (i is > 0 and < 7) triangles.AddRange([0, i, j, 8, 8 + j, 8 + i]);
            triangles.AddRange([8 + i, 8 + j, j, 8 + i, j, i]);
        }
        return ([.. top, .. bottom], [.. triangles]);
    }
}
