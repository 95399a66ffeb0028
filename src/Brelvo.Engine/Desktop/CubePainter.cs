using Brelvo.Engine.Drawing;
using Raylib_cs;
using Color = Brelvo.Engine.Drawing.Color;
using Mesh = Brelvo.Engine.Drawing.Mesh;

namespace Brelvo.Engine.Desktop;

/// <summary>Paints the six sides of a cube texture with its material, anew whenever its version grows.</summary>
static class CubePainter
{
    static readonly (Vector3 Ahead, Vector3 Right, Vector3 Up)[] Sides =
    [
        (Vector3.UnitX, -Vector3.UnitZ, -Vector3.UnitY), (-Vector3.UnitX, Vector3.UnitZ, -Vector3.UnitY),
        (Vector3.UnitY, Vector3.UnitX, Vector3.UnitZ), (-Vector3.UnitY, Vector3.UnitX, -Vector3.UnitZ),
        (Vector3.UnitZ, Vector3.UnitX, -Vector3.UnitY), (-Vector3.UnitZ, -Vector3.UnitX, -Vector3.UnitY),
    ];

    /// <summary>The side of a piece in pixels.</summary>
    const int Piece = 256;
    /// <summary>
    /// A flat texture's sides are painted a little beyond their edges, so that they meet without a seam. The same share for all sizes:
    /// one box fits all.
    /// </summary>
    const float Beyond = 1 / 128f;

    /// <summary>Around the eye, with the places of a flat texture.</summary>
    public static readonly Mesh Box = MeshBuilder.Build(m =>
    {
        for (int side = 0; side < Sides.Length; side++)
        {
            var (ahead, right, up) = Sides[side];
            foreach (var corner in (Vector2[])[new(-1, -1), new(1, -1), new(1, 1), new(-1, 1)])
            {
                var inside = (corner / (1 + Beyond) + Vector2.One) / 2;
                m.Vertex(
                    ahead + right * corner.X + up * corner.Y, -ahead,
                    (new Vector2(side % CubeTexture.Across, side / CubeTexture.Across) + inside)
                        / new Vector2(CubeTexture.Across, CubeTexture.Down),
                    default, Color.White);
            }
            m.Triangle(side * 4, side * 4 + 1, side * 4 + 2);
            m.Triangle(side * 4, side * 4 + 2, side * 4 + 3);
        }
    });

    public static void Paint(WorldPainter painter, CubeTexture cube)
    {
        if (cube.IsComplete) return;
        if (cube.Meanwhile is { } meanwhile) Paint(painter, meanwhile);
        int across = Math.Max(cube.Side / Piece, 1), all = 6 * across * across;
        do PaintPiece(painter, cube, cube.PaintedPieces++, across);
        while (cube.PaintedPieces < all && (cube.Meanwhile == null || cube.IsUrgent || GameWindow.IsPatient));
        if (cube.PaintedPieces < all) return;
        (cube.PaintedPieces, cube.PaintedVersion, cube.IsUrgent) = (0, cube.Version, false);
    }

    static void PaintPiece(WorldPainter painter, CubeTexture cube, int piece, int across)
    {
        var card = GpuTexture.Of(cube);
        int side = piece / (across * across), x = piece % across, y = piece / across % across, size = cube.Side / across;
        var (left, low, wide) = cube.IsFlat ? (side % CubeTexture.Across * cube.Side, side / CubeTexture.Across * cube.Side, 1 + Beyond) : (0, 0, 1);
        Rlgl.DisableDepthTest();
        if (!cube.IsFlat)
            Rlgl.FramebufferAttach(
                card.Frame, card.Id, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.CubemapPositiveX + side, 0);
        Rlgl.EnableFramebuffer(card.Frame); // attaching lets go of it
        Rlgl.Viewport(left + x * size, low + y * size, size, size);
        var (ahead, right, up) = Sides[side];
        cube.Paint.Set("lookAhead", ahead + right * Middle(x) + up * Middle(y));
        cube.Paint.Set("lookRight", right * wide / across);
        cube.Paint.Set("lookUp", up * wide / across);
        painter.DrawCard(cube.Paint);

        float Middle(int place) => ((place * 2 + 1f) / across - 1) * wide;
    }
}
