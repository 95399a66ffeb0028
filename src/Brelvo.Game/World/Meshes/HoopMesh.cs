/*
 * Builds rings of triangles between two concentric circles, upright in the xy plane or level at
 * one height, and lays each strip twice with its edges swapped, so that it is seen from both
 * sides.
 */
namespace Brelvo.Game.World.Meshes;

/// <summary>Thin hoops for whatever hangs in the air. For the shader "object".</summary>
public static class HoopMesh
{
    /// <summary>Across the way.</summary>
    public static void Standing(MeshBuilder m, float radius, float width, Paint paint, float y = 0)
    {
        // 33 points for 32 steps: the last falls on the first and closes the hoop.
        Vector3[] Circle(float r) =>
            [.. Enumerable.Range(0, 33).Select(i => new Vector3(r * MathF.Cos(i * MathF.Tau / 32), y + r * MathF.Sin(i * MathF.Tau / 32), 0))];
        m.Strip(paint, false, Circle(radius), Circle(radius + width));
        m.Strip(paint, false, Circle(radius + width), Circle(radius));
    }

    public static void Flat(MeshBuilder m, float radius, float y, Paint paint)
    {
        Vector3[] Circle(float r) =>
            [.. Enumerable.Range(0, 25).Select(i => new Vector3(r * MathF.Cos(i * MathF.Tau / 24), y, -r * MathF.Sin(i * MathF.Tau / 24)))];
        m.Strip(paint, false, Circle(radius), Circle(radius + .16f));
        m.Strip(paint, false, Circle(radius + .16f), Circle(radius));
    }
}
