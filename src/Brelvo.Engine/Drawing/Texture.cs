namespace Brelvo.Engine.Drawing;

/// <summary>A picture for the GPU. Whoever changes its pixels raises <see cref="Version"/>, and it is sent again.</summary>
public class Texture(int width, int height)
{
    public int Width { get; } = width;
    public int Height { get; } = height;

    /// <summary>Row by row from the top, four bytes a pixel (red, green, blue, alpha); nothing when the GPU itself draws the picture.</summary>
    public byte[]? Pixels { get; init; }
    public int Version { get; set; }
}
