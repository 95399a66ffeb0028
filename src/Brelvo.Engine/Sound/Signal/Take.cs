using System.Runtime.CompilerServices;

namespace Brelvo.Engine.Sound.Signal;

/// <summary>A finished sound, kept small: hundreds of them stay in memory.</summary>
sealed class Take(Clip clip)
{
    readonly short[] _left = Pack(clip.Left), _right = Pack(clip.Right);

    public int Length => _left.Length;

    /// <summary>Adds a stretch of it to both sides, each with its gain moving from one value to another.</summary>
    public void AddTo(Span<float> left, Span<float> right, int at, (float Left, float Right) from, (float Left, float Right) to)
    {
        Mix.Add(left, _left.AsSpan(at, left.Length), from.Left, to.Left);
        Mix.Add(right, _right.AsSpan(at, right.Length), from.Right, to.Right);
    }

    /// <summary>Fills both sides from a place on, played faster or slower. After the end it begins again.</summary>
    /// <returns>The place to go on from.</returns>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public double PlayRound(Span<float> left, Span<float> right, double at, float speed)
    {
        for (int i = 0; i < left.Length; i++)
        {
            int near = (int)at, far = near + 1 == Length ? 0 : near + 1;
            float part = (float)(at - near);
            left[i] = (_left[near] + (_left[far] - _left[near]) * part) / short.MaxValue;
            right[i] = (_right[near] + (_right[far] - _right[near]) * part) / short.MaxValue;
            at += speed;
            if (at >= Length) at -= Length;
        }
        return at;
    }

    static short[] Pack(ReadOnlySpan<float> signal)
    {
        var packed = new short[signal.Length];
        for (int i = 0; i < packed.Length; i++) packed[i] = (short)MathF.Round(Math.Clamp(signal[i], -1, 1) * short.MaxValue);
        return packed;
    }
}
