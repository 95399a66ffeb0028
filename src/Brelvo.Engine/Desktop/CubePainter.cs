using Brelvo.Engine.Drawing;
using Raylib_cs;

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

    public static void Paint(WorldPainter painter, CubeTexture cube)
    {
        if (cube.IsComplete) return;
        if (cube.Meanwhile is { } meanwhile) Paint(painter, meanwhile);
        int across = Math.Max(cube.Width / Piece, 1), all = 6 * across * across;
        do PaintPiece(painter, cube, cube.PaintedPieces++, across);
        while (cube.PaintedPieces < all && (cube.Meanwhile == null || cube.IsUrgent || GameWindow.IsPatient));
        if (cube.PaintedPieces < all) return;
        (cube.PaintedPieces, cube.PaintedVersion, cube.IsUrgent) = (0, cube.Version, false);
    }

    static void PaintPiece(WorldPainter painter, CubeTexture cube, int piece, int across)
    {
        var card = GpuTexture.Of(cube);
        int side = piece / (across * across), x = piece % across, y = piece / across % across, size = cube.Width / across;
        Rlgl.DisableDepthTest();
        Rlgl.FramebufferAttach(card.Frame, card.Id, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.CubemapPositiveX + side, 0);
        Rlgl.EnableFramebuffer(card.Frame); // attaching lets go of it
        Rlgl.Viewport(x * size, y * size, size, size);
        var (ahead, right, up) = Sides[side];
        cube.Paint.Set("lookAhead", ahead + right * Middle(x) + up * Middle(y));
        cube.Paint.Set("lookRight", right / across);
        cube.Paint.Set("lookUp", up / across);
        painter.DrawCard(cube.Paint);

        float Middle(int place) => (place * 2 + 1f) / across - 1;
    }
}
