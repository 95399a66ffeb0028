namespace Brelvo.Game.World.Meshes;

/// <summary>The gate to the next stage: broken polished shards, held in a ring by their light, standing across the z axis.</summary>
public static class GateMesh
{
    const int Shards = 15;

    /// <summary>The shards, for the shader "surface" in the next stage's colour.</summary>
    /// <param name="radius">Of the opening.</param>
    public static Mesh BuildFrame(float radius) => MeshBuilder.Build(mesh =>
    {
        var random = new Random(4);
        mesh.Transform = Matrix4x4.CreateScale(radius / 4);
        for (int i = 0; i < Shards; i++)
        {
            float turn = (i + Between(random, -0.12f, 0.12f)) * MathF.Tau / Shards;
            mesh.Within(Matrix4x4.CreateRotationZ(turn), m => AddShard(m, random, i % 5 == 0));
        }
    });

    static void AddShard(MeshBuilder mesh, Random random, bool isLong)
    {
        Paint black = Paint.Surface(0.35f, 0.08f), inner = Paint.Surface(0, 0.3f, 0.5f);
        float half = 4 * MathF.PI / Shards * Between(random, 0.78f, 0.95f), length = isLong ? Between(random, 3.4f, 4.2f) : Between(random, 0.7f, 1.9f);
        float thick = Between(random, 0.16f, 0.34f);
        const float foot = 4.15f;
        Vector3[] front =
        [
            new(foot, -half, thick),
            new(foot + length * 0.45f, -half * Between(random, 0.7f, 1), thick * 0.8f),
            new(foot + length, half * Between(random, -0.5f, 0.5f), 0.05f),
            new(foot + length * Between(random, 0.3f, 0.5f), half * Between(random, 0.7f, 1), thick * 0.8f), new(foot, half, thick),
        ];
        Vector3[] back = [.. front.Select(p => p with { Z = -p.Z })];
        mesh.Face(black, true, front);
        mesh.Face(black, true, [.. back.Reverse()]);
        for (int k = 0; k < 5; k++)
        {
            int next = (k + 1) % 5;
            mesh.Face(k == 4 ? inner : RockMesh.Raw, true, back[k], back[next], front[next], front[k]);
        }
    }

    /// <summary>The disc inside, for the shader "gate": its texture coordinates reach 1 at the border.</summary>
    public static Mesh BuildLight(float radius) => MeshBuilder.Build(mesh =>
    {
        mesh.Vertex(Vector3.Zero, Vector3.UnitZ, Vector2.Zero, default, Color.White);
        for (int i = 0; i <= 48; i++)
        {
            var (s, c) = MathF.SinCos(i * MathF.Tau / 48);
            mesh.Vertex(new(c * radius, s * radius, 0), Vector3.UnitZ, new(c, s), default, Color.White);
            if (i > 0) mesh.Triangle(0, i, i + 1);
        }
    });

    static float Between(Random random, float a, float b) => a + (b - a) * random.NextSingle();
}
