namespace Brelvo.Game.World.Meshes;

/// <summary>A raw rock that stands in the sea of cloud and ends a little below the way beside it, for the shader "stone".</summary>
public static class PillarMesh
{
    const int Sides = 7;

    /// <summary>Heights from the top down, in metres, and how broad it is there. The sea hides the last.</summary>
    static readonly (float Down, float Share)[] Steps = [(165, 2.6f), (62, 1.75f), (27, 1.25f), (9, 1.05f), (0, .62f)];

    public static void Add(MeshBuilder mesh, Vector3 top, float radius, Random random)
    {
        float Between(float a, float b) => a + (b - a) * random.NextSingle();
        float turn = Between(0, MathF.Tau);
        Vector3[][] rings = [.. Steps.Select(step =>
        {
            var middle = top - new Vector3(Between(-.3f, .3f) * radius, step.Down * Between(.85f, 1.1f), Between(-.3f, .3f) * radius);
            return Enumerable.Range(0, Sides).Select(i =>
            {
                var (sin, cos) = MathF.SinCos(turn - (i + Between(-.2f, .2f)) * MathF.Tau / Sides);
                float width = radius * step.Share * Between(.75f, 1.15f);
                return middle + new Vector3(cos * width, Between(-.35f, .35f) * radius, sin * width);
            }).ToArray();
        })];
        for (int r = 0; r + 1 < rings.Length; r++)
            for (int i = 0; i < Sides; i++)
            {
                int next = (i + 1) % Sides;
                mesh.Face(RockMesh.Stone, false, rings[r][i], rings[r][next], rings[r + 1][next]);
                mesh.Face(RockMesh.Stone, false, rings[r][i], rings[r + 1][next], rings[r + 1][i]);
            }
        for (int i = 0; i < Sides; i++) mesh.Face(RockMesh.Stone, false, top, rings[^1][i], rings[^1][(i + 1) % Sides]);
    }
}
