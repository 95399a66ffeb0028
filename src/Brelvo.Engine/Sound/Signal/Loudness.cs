using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Brelvo.Engine.Sound.Signal;

/// <summary>
/// Loudness as the ear weighs it (LUFS weighting): bass counts less, the presence range more.
/// A sound is judged by its loudest tenth of a second.
/// </summary>
static class Loudness
{
    const int Hop = Clip.Rate / 40;

    public static float Loudest(Clip clip) => Loudest(clip.Left, clip.Right);

    public static float Loudest(ReadOnlySpan<float> left, ReadOnlySpan<float> right)
    {
        float[] power = Power(left, right);
        float best = 0;
        for (int i = 0; i < power.Length; i++) best = MathF.Max(best, Mean(power, i, 4));
        return Level(best);
    }

    static float Level(float power) => -0.691f + 10 * MathF.Log10(MathF.Max(power, 1e-12f));

    static float Mean(float[] power, int first, int count)
    {
        float sum = 0;
        for (int i = first; i < first + count && i < power.Length; i++) sum += power[i];
        return sum / count;
    }

    /// <summary>Weighted power of both channels together, in steps of 25 ms.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    static float[] Power(ReadOnlySpan<float> left, ReadOnlySpan<float> right)
    {
        var power = new float[left.Length / Hop + 1];
        Vector128<double> a1 = default, a2 = default, b1 = default, b2 = default;
        for (int hop = 0; hop < power.Length; hop++)
        {
            Vector128<double> sum = default;
            int end = Math.Min(left.Length, (hop + 1) * Hop);
            for (int i = hop * Hop; i < end; i++)
            {
                // A shelf that lifts the highs by 4 dB, then a high-pass at 38 Hz, both for 44.1 kHz.
                var x = Vector128.Create((double)left[i], right[i]) + a1 * 1.66365511 - a2 * 0.71259543;
                var shelf = x * 1.53084123 - a1 * 2.65098000 + a2 * 1.16907908;
                (a2, a1) = (a1, x);
                var y = shelf + b1 * 1.98916967 - b2 * 0.98919904;
                var weighted = y - b1 * 2 + b2;
                (b2, b1) = (b1, y);
                sum += weighted * weighted;
            }
            power[hop] = (float)(Vector128.Sum(sum) / Hop);
        }
        return power;
    }
}
