namespace Brelvo.Game.World.Meshes;

/// <summary>What is left of a stone arch over the way, standing across the z axis, for the shader "stone".</summary>
public static class ArchMesh
{
    const int Stones = 13;
    /// <summary>Where the ring is open at its foot, in radians to each side.</summary>
    const float Open = 1.15f;

    /// <param name="radius">Of the opening.</param>
    public static Mesh Build(float radius, int seed) => MeshBuilder.Build(mesh =>
    {
        var random = new Random(seed);
        float Between(float a, float b) => a + (b - a) * random.NextSingle();
        const float arc = MathF.Tau - 2 * Open;
        int missing = random.Next(3, Stones - 3); // what held it together has fallen
        float to = Open - MathF.PI / 2;
        for (int i = 0; i < Stones; i++)
        {
            float from = to + arc / Stones * Between(.03f, .12f);
            to = from + arc / Stones * Between(.6f, 1.2f);
            if (i == missing) continue;
            float inner = radius, outer = radius * Between(1.2f, 1.38f), half = radius * Between(.1f, .17f);
            AddStone(mesh, [Corner(from, inner, -half), Corner(to, inner, -half), Corner(to, outer, -half), Corner(from, outer, -half)],
                [Corner(from, inner, half), Corner(to, inner, half), Corner(to, outer, half), Corner(from, outer, half)]);
        }

        Vector3 Corner(float angle, float distance, float z)
        {
            var (sin, cos) = MathF.SinCos(angle + Between(-.03f, .03f));
            distance += (distance - radius) * Between(-.35f, .3f) + radius * Between(0, .03f);
            return new(cos * distance, sin * distance, z * Between(.6f, 1.15f));
        }
    });

    static void AddStone(MeshBuilder mesh, Vector3[] front, Vector3[] back)
    {
        mesh.Face(RockMesh.Stone, false, [front[0], front[3], front[2], front[1]]);
        mesh.Face(RockMesh.Stone, false, back);
        for (int i = 0; i < 4; i++)
        {
            int next = (i + 1) % 4;
            mesh.Face(RockMesh.Stone, false, front[i], front[next], back[next], back[i]);
        }
    }
}
