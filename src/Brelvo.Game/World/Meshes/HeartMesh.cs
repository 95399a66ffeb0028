namespace Brelvo.Game.World.Meshes;

/// <summary>A cut heart, one metre wide, that is seen from both sides. For the shader "object".</summary>
public static class HeartMesh
{
    const int Sides = 14;

    public static void Add(MeshBuilder m, Paint paint) =>
        m.Loft(
            [Ring(.02f, -.24f), Ring(.6f, -.2f), Ring(1, -.05f), Ring(1, .05f), Ring(.6f, .2f), Ring(.02f, .24f)],
            [paint, paint, paint, paint, paint], false);

    static Vector3[] Ring(float size, float z) => [.. Enumerable.Range(0, Sides).Select(i =>
    {
        float t = i * MathF.Tau / Sides, s = MathF.Sin(t);
        float y = 13 * MathF.Cos(t) - 5 * MathF.Cos(2 * t) - 2 * MathF.Cos(3 * t) - MathF.Cos(4 * t);
        return new Vector3(-16 * s * s * s * size / 32, (y + 2.5f) * size / 32, z);
    })];
}
