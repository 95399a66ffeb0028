namespace Brelvo.Game.World.Meshes;

/// <summary>What shuts the way: a net of light through which one sees the road behind, and the posts that hold it. For the shader "object".</summary>
public static class CurtainMesh
{
    public static Mesh BuildNet(float width, float height, Color glow) => MeshBuilder.Build(m =>
    {
        var light = Paint.Object(glow, .5f, 0, .45f);
        for (float x = -width / 2; x <= width / 2; x += 2.5f) m.Box(new(x, 0, 0), new(.28f, height, .28f), .05f, light);
        for (float y = -height / 2; y <= height / 2; y += 4) m.Box(new(0, y, 0), new(width, .2f, .2f), .05f, light);
    });

    /// <summary>Dark, with a lamp at either end: nobody takes them for something deadly.</summary>
    public static Mesh BuildPosts(float width, float height, Color glow) => MeshBuilder.Build(m =>
    {
        Paint
            iron = Paint.Object(new(0x2A, 0x2E, 0x3A), .7f, .6f),
            edge = Paint.Object(new(0x8A, 0x94, 0xA8), .8f, .85f), light = Paint.Object(glow, .5f, 0, .45f);
        foreach (int side in (int[])[-1, 1])
        {
            float x = side * (width / 2 + .7f);
            m.Box(new(x, 0, 0), new(1.2f, height + 2, 1.2f), .2f, iron, edge);
            foreach (int end in (int[])[-1, 1]) m.Box(new(x, end * (height / 2 + 1.4f), 0), new(1.5f, .8f, 1.5f), .25f, edge, light);
        }
    });
}
