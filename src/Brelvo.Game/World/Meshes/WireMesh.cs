namespace Brelvo.Game.World.Meshes;

/// <summary>A cable in the air. For the shader "object".</summary>
public static class WireMesh
{
    const float Thickness = .2f;

    static readonly Paint Live = Paint.Object(new(0x30, 0x80, 0xC0), .5f, 0, 1), Char = Paint.Object(new(0x15, 0x15, 0x1B), .3f);

    /// <summary>Leaps over what lies between two places, the higher the farther they are apart.</summary>
    public static Vector3[] Arc(Vector3 from, Vector3 to)
    {
        const int pieces = 16;
        float height = 4 + Vector3.Distance(from, to) * .1f;
        return
        [
            .. Enumerable.Range(0, pieces + 1).Select(i => (float)i / pieces).Select(t =>
                Vector3.Lerp(from, to, t) + new Vector3(0, height * 4 * t * (1 - t), 0)),
        ];
    }

    /// <summary>A burnt one hangs in shreds.</summary>
    public static Mesh Build(Vector3[] line, bool isLive) => MeshBuilder.Build(m =>
    {
        for (int i = 1; i < line.Length; i++)
        {
            if (!isLive && i % 3 == 0) continue;
            var way = line[i] - line[i - 1];
            m.Within(Matrix4x4.CreateFromQuaternion(SceneObject.Toward(way)) * Matrix4x4.CreateTranslation((line[i] + line[i - 1]) / 2),
                a => a.Box(Vector3.Zero, new(Thickness, Thickness, way.Length()), .03f, isLive ? Live : Char));
        }
    });
}
