namespace Brelvo.Engine.Drawing;

/// <summary>What stands behind everything, infinitely far away. The shader gets the direction it draws as "dir".</summary>
public static class Sky
{
    public static Material? Material { get; set; }
}
