/*
 * Builds money cases out of boxes, flat rings and a crown. Build makes a whole closed case for one
 * rank, whose number picks the paints, the size and the extras; AddOpen puts an open one into a
 * mesh that is already being built, in a colour of the caller's choice. Both use the rings and the
 * lacquer below, and z points to the back, with the lock at the front.
 */
namespace Brelvo.Game.World.Meshes;

/// <summary>Money cases in three ranks, told apart by outline first (no ring, one ring, rings and crown), by metal second. For the shader "object".</summary>
public static class CaseMesh
{
    static readonly Paint Lacquer = Paint.Object(new(0x15, 0x15, 0x1B), 0.7f);
    /// <summary>
    /// The rank is the index, so the order counts, and a rank outside 0 to 2 throws.
    /// </summary>
    static readonly (Paint Metal, Paint Light)[] Ranks =
    [
        (Paint.Object(new(0xAE, 0xB8, 0xC8), 0.8f, 0.85f), Paint.Object(new(0xDC, 0xE6, 0xFF), 0.5f, 0, 1)), // steel
        (Paint.Object(new(0x9F, 0xD0, 0xFF), 0.9f, 0.8f), Paint.Object(new(0x66, 0xC8, 0xFF), 0.5f, 0, 1)), // blue steel
        (Paint.Object(new(0xFF, 0xC4, 0x5A), 0.9f, 0.9f), Paint.Object(new(0xFF, 0xD0, 0x70), 0.5f, 0, 1)), // gold
    ];

    /// <param name="rank">0 common, 1 rare, 2 legendary.</param>
    public static Mesh Build(int rank) => MeshBuilder.Build(mesh =>
    {
        var (metal, light) = Ranks[rank];
        float width = 0.95f + rank * 0.12f, height = 0.5f + rank * 0.06f;
        const float depth = 0.6f;
        // The lower half ends at -.02 of the height and the lid begins at .04. For rank 2, .62
        // high, that is a gap from -.012 to .025, which the strip of light, .025 to either side of
        // zero, just fills. A taller case needs a thicker strip.
        mesh.Box(new(0, -height * 0.27f, 0), new(width, height * 0.5f, depth), 0.05f, Lacquer, metal);
        mesh.Box(Vector3.Zero, new(width - 0.06f, 0.05f, depth - 0.06f), 0.01f, light); // light escapes between the halves
        mesh.Box(new(0, height * 0.22f, 0), new(width, height * 0.36f, depth), 0.07f, Lacquer, metal);
        mesh.Box(new(0, 0.01f, -depth / 2 - 0.02f), new(0.2f, 0.2f, 0.07f), 0.03f, metal); // lock
        foreach (int x in (int[])[-1, 1])
        {
            mesh.Box(new(x * width * 0.31f, 0, 0), new(0.09f, height + 0.02f, depth + 0.05f), 0.02f, metal);
            foreach (int z in (int[])[-1, 1])
                mesh.Box(new(x * width * 0.46f, -height * 0.42f, z * depth * 0.42f), new(0.14f), 0.03f, metal);
        }
        // The steps add up: rank 2 gets these rings too, then its own and the crown, which stands
        // at .4 of the height, exactly on the lid.
        if (rank > 0)
        {
            AddRing(mesh, 0.98f, 0.10f, light);
            AddRing(mesh, 1.11f, 0.025f, light);
        }
        if (rank > 1)
        {
            AddRing(mesh, 1.18f, 0.05f, light);
            AddCrown(mesh, height * 0.4f, metal);
        }
    });

    /// <summary>Without its lid, and light comes out of it.</summary>
    public static void AddOpen(MeshBuilder mesh, Color color)
    {
        var (metal, light) = (Ranks[0].Metal, BonusMesh.Shine(color));
        mesh.Box(new(0, -.05f, 0), new(1.1f, .4f, .7f), .06f, Lacquer, metal);
        mesh.Box(new(0, .16f, 0), new(.94f, .05f, .54f), .01f, light);
        // The lid reaches from z = -.7 to 0, so its back edge is the hinge. It turns there by 109
        // degrees, which lifts the front edge by .66 and leans it back, and only then moves to the
        // back of the case.
        mesh.Within(
            Matrix4x4.CreateRotationX(1.9f) * Matrix4x4.CreateTranslation(0, .2f, .42f),
            lid => lid.Box(new(0, 0, -.35f), new(1.1f, .16f, .7f), .06f, Lacquer, metal));
        AddRing(mesh, 1.05f, .07f, light);
        AddRing(mesh, 1.2f, .025f, light);
    }

    /// <summary>A flat tilted ring of light, the small sister of the arch in the sky.</summary>
    static void AddRing(MeshBuilder mesh, float radius, float width, Paint light) =>
        mesh.Within(Matrix4x4.CreateRotationX(0.13f) * Matrix4x4.CreateRotationZ(0.22f), m =>
        {
            Vector3[] near = Circle(radius), far = Circle(radius + width);
            m.Strip(light, false, near, far); // seen from above and below
            m.Strip(light, false, far, near);
        });

    /// <summary>
    /// 41 points for 40 pieces, the last on the first, so the strip closes.
    /// </summary>
    static Vector3[] Circle(float r) =>
        [.. Enumerable.Range(0, 41).Select(i => new Vector3(r * MathF.Cos(i * MathF.Tau / 40), 0, -r * MathF.Sin(i * MathF.Tau / 40)))];

    /// <summary>
    /// Three spikes whose tips spread from .26 to .3; the outer two are .1 lower. The back faces
    /// take their corners in the other order to look the other way.
    /// </summary>
    static void AddCrown(MeshBuilder mesh, float y, Paint metal)
    {
        for (int i = -1; i <= 1; i++)
        {
            Vector3 a = new(i * 0.26f - 0.1f, y, 0.02f), b = new(i * 0.26f + 0.1f, y, 0.02f), tip = new(i * 0.3f, y + 0.34f - MathF.Abs(i) * 0.1f, 0);
            mesh.Face(metal, false, a, b, tip);
            mesh.Face(metal, false, b with { Z = -0.02f }, a with { Z = -0.02f }, tip);
        }
    }
}
