namespace Brelvo.Engine.UI.Painting;

/// <summary>
/// Masks of a rounded box's top left corner: filled, as an outline, or blurred. The other corners are its mirror pictures
/// and the sides its last row and column, so one small mask serves boxes of every size.
/// </summary>
static class Corners
{
    /// <summary>A blurred corner is made no finer than this; blur hides the rest.</summary>
    const float FinestBlur = 6;

    static readonly Masks<(int Radius, int Stroke)> Sharp = new(key => Make(key.Radius, key.Stroke));
    static readonly Masks<(float Radius, float Sigma, bool Hollow)> Soft = new(key => Blur(key.Radius, key.Sigma, key.Hollow));

    /// <summary>All in pixels. A stroke of 0 fills the box. The mask is as wide as the radius, at least as the stroke.</summary>
    public static Region Of(int radius, int stroke) => Sharp[(radius, stroke)];

    /// <summary>
    /// A corner whose edge is smeared by a bell curve. It reaches three times <paramref name="sigma"/> to both sides of the edge;
    /// A hollow one leaves out the box itself. <paramref name="texel"/> says how many pixels a texel covers.
    /// </summary>
    public static Region Blurred(float radius, float sigma, bool hollow, out float texel)
    {
        texel = hollow ? 1 : MathF.Max(sigma / FinestBlur, 1);
        return Soft[(MathF.Round(radius / texel, 1), MathF.Round(sigma / texel, 1), hollow)];
    }

    public static int Reach(float sigma) => (int)MathF.Ceiling(3 * sigma);

    // One row and column more than is drawn, so that a stretched corner never mixes with its neighbour in the atlas.
    static Region Make(int radius, int stroke)
    {
        int side = Math.Max(radius, stroke) + 1;
        var mask = new byte[side * side];
        for (int y = 0; y < side; y++)
            for (int x = 0; x < side; x++)
            {
                float depth = Depth(x + .5f, y + .5f, radius);
                float inside = Math.Clamp(depth + .5f, 0, 1);
                if (stroke > 0) inside -= Math.Clamp(depth - stroke + .5f, 0, 1);
                mask[y * side + x] = (byte)(inside * 255 + .5f);
            }
        return Atlas.Shared.Add(side, side, mask);
    }

    static Region Blur(float radius, float sigma, bool hollow)
    {
        int reach = Reach(sigma), side = 2 * reach + (int)MathF.Ceiling(radius) + 1;
        var bell = new float[2 * reach + 1];
        for (int i = 0; i < bell.Length; i++) bell[i] = MathF.Exp(-(i - reach) * (i - reach) / (2 * sigma * sigma));
        float sum = bell.Sum();

        // First the rows, then the columns; the box goes on to the right and below.
        int wide = side + reach;
        var rows = new float[wide * side];
        for (int y = 0; y < wide; y++)
            for (int x = 0; x < side; x++)
                for (int i = 0; i < bell.Length; i++)
                    rows[y * side + x] += bell[i] / sum * Math.Clamp(Depth(x + i - 2 * reach + .5f, y - reach + .5f, radius) + .5f, 0, 1);
        var mask = new byte[side * side];
        for (int y = 0; y < side; y++)
            for (int x = 0; x < side; x++)
            {
                float value = 0;
                for (int i = 0; i < bell.Length; i++) if (y + i - reach is >= 0 and var row) value += bell[i] / sum * rows[row * side + x];
                if (hollow) value *= 1 - Math.Clamp(Depth(x - reach + .5f, y - reach + .5f, radius) + .5f, 0, 1);
                mask[y * side + x] = (byte)(value * 255 + .5f);
            }
        return Atlas.Shared.Add(side, side, mask);
    }

    /// <summary>How deep a point lies inside a corner at the origin; below zero outside.</summary>
    static float Depth(float x, float y, float radius) =>
        x < radius && y < radius ? radius - Vector2.Distance(new(x, y), new(radius)) : MathF.Min(x, y);
}
