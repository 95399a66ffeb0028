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

    static short[] Pack(ReadOnlySpan<float> signal)
    {
        var packed = new short[signal.Length];
        for (int i = 0; i < packed.Length; i++) packed[i] = (short)MathF.Round(Math.Clamp(signal[i], -1, 1) * short.MaxValue);
        return packed;
    }
}
