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

    public static void Paint(WorldPainter painter, CubeTexture cube)
    {
        if (cube.PaintedVersion == cube.Version) return;
        cube.PaintedVersion = cube.Version;
        var card = GpuTexture.Of(cube);
        Rlgl.DisableDepthTest();
        for (int side = 0; side < 6; side++)
        {
            Rlgl.FramebufferAttach(card.Frame, card.Id, FramebufferAttachType.ColorChannel0, FramebufferAttachTextureType.CubemapPositiveX + side, 0);
            Rlgl.EnableFramebuffer(card.Frame); // attaching lets go of it
            Rlgl.Viewport(0, 0, cube.Width, cube.Height);
            cube.Paint.Set("lookAhead", Sides[side].Ahead);
            cube.Paint.Set("lookRight", Sides[side].Right);
            cube.Paint.Set("lookUp", Sides[side].Up);
            painter.DrawCard(cube.Paint);
        }
    }
}
