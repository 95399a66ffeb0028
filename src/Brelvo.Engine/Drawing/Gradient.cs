/*
 * Blends colour keys and alpha keys separately, since their times need not match, then joins both
 * results. Around finds the two keys next to a time for either list. Both lists need at least one
 * key, in rising order of time.
 */
namespace Brelvo.Engine.Drawing;

/// <summary>Colours along a line from 0 to 1. How opaque they are has keys of its own; the colours' alpha doesn't count.</summary>
public sealed record Gradient(IReadOnlyList<Gradient.ColorKey> Colors, IReadOnlyList<Gradient.AlphaKey> Alphas)
{
    public readonly record struct ColorKey(float Time, Color Color);
    public readonly record struct AlphaKey(float Time, float Alpha);

    public Color At(float time)
    {
        var (from, to, share) = Around(Colors.Count, i => Colors[i].Time, time);
        var color = Color.Lerp(Colors[from].Color, Colors[to].Color, share);
        (from, to, share) = Around(Alphas.Count, i => Alphas[i].Time, time);
        return (color with { A = 255 }).Fade(float.Lerp(Alphas[from].Alpha, Alphas[to].Alpha, share));
    }

    static (int From, int To, float Share) Around(int count, Func<int, float> timeOf, float time)
    {
        int to = 0;
        while (to < count - 1 && timeOf(to) < time) to++;
        int from = Math.Max(to - 1, 0);
        float length = timeOf(to) - timeOf(from);
        // Keys at 0, 0.5 and 1 with time 0.6 give share 0.2 between the last two. Before the first
        // key, both indices are 0 and length is 0.
        return (from, to, length <= 0 ? 1 : Math.Clamp((time - timeOf(from)) / length, 0, 1));
    }
}
