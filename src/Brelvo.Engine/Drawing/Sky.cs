namespace Brelvo.Engine.Drawing;

/// <summary>
/// What stands behind everything, infinitely far away: a box around the eye, whose corners know their place in a flat <see cref="CubeTexture"/>.
/// </summary>
public static class Sky
{
    public static Material? Material { get; set; }
}
