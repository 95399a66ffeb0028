using System.Runtime.CompilerServices;

namespace Brelvo.Engine.Sound.Signal;

/// <summary>Small helpers for levels and for adding signals.</summary>
static class Mix
{
    public static float Gain(float decibels) => MathF.Pow(10, decibels / 20);

    /// <summary>Adds <paramref name="source"/> times <paramref name="gain"/> to the target, as far as both reach.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Add(Span<float> target, ReadOnlySpan<float> source, float gain)
    {
        int length = Math.Min(target.Length, source.Length), i = 0;
        for (; i <= length - Vector<float>.Count; i += Vector<float>.Count)
        {
            var sum = new Vector<float>(target[i..]) + new Vector<float>(source[i..]) * gain;
            sum.CopyTo(target[i..]);
        }
        for (; i < length; i++) target[i] += source[i] * gain;
    }

    /// <summary>The same for a finished sound and a gain that moves, so that no change clicks.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Add(Span<float> target, ReadOnlySpan<short> source, float from, float to)
    {
        from /= short.MaxValue;
        float step = (to / short.MaxValue - from) / Math.Max(1, target.Length);
        for (int i = 0; i < target.Length; i++) target[i] += source[i] * (from + i * step);
    }

    /// <summary>The same for a signal in the making.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Add(Span<float> target, ReadOnlySpan<float> source, float from, float to)
    {
        float step = (to - from) / Math.Max(1, target.Length);
        for (int i = 0; i < target.Length; i++) target[i] += source[i] * (from + i * step);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Scale(Span<float> signal, float gain)
    {
        int i = 0;
        for (; i <= signal.Length - Vector<float>.Count; i += Vector<float>.Count)
            (new Vector<float>(signal[i..]) * gain).CopyTo(signal[i..]);
        for (; i < signal.Length; i++) signal[i] *= gain;
    }

    /// <summary>Fades from one gain to another over the signal, whose length is a whole number of vectors.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Fade(Span<float> signal, float from, float to)
    {
        float step = (to - from) / signal.Length;
        for (int i = 0; i < signal.Length; i += Vector<float>.Count)
            (new Vector<float>(signal[i..]) * Phase.Run(from + i * step, step)).CopyTo(signal[i..]);
    }

    /// <summary>A soft, tube-like bend: straight for quiet signals, never beyond 1.</summary>
    public static float Saturate(float x)
    {
        x = Math.Clamp(x, -3, 3);
        return x * (27 + x * x) / (27 + 9 * x * x);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Saturate(Span<float> signal, float drive)
    {
        for (int i = 0; i < signal.Length; i++) signal[i] = Saturate(signal[i] * drive);
    }

    /// <summary>Leaves a signal alone below the knee and bends the rest, so that it never passes the ceiling.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public static void Limit(Span<float> signal, float knee = 0.7f, float ceiling = 0.89f)
    {
        float room = ceiling - knee;
        for (int i = 0; i < signal.Length; i++)
        {
            float size = MathF.Abs(signal[i]);
            if (size > knee) signal[i] = MathF.CopySign(knee + room * Saturate((size - knee) / room), signal[i]);
        }
    }
}
