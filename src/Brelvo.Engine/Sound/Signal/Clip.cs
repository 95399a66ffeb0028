using System.Buffers;

namespace Brelvo.Engine.Sound.Signal;

/// <summary>Stereo sound in the making, 44,100 samples a second, full scale at 1. Dispose it and its room serves the next one.</summary>
sealed class Clip : IDisposable
{
    public const int Rate = 44100;

    float[] _left, _right;

    public Clip(int length)
    {
        (_left, _right, Length) = (ArrayPool<float>.Shared.Rent(length), ArrayPool<float>.Shared.Rent(length), length);
        Clear();
    }

    public int Length { get; private set; }
    public Span<float> Left => _left.AsSpan(0, Length);
    public Span<float> Right => _right.AsSpan(0, Length);

    public static int Samples(float seconds) => (int)(seconds * Rate);

    public void Clear()
    {
        Left.Clear();
        Right.Clear();
    }

    public void Add(Clip other, float gain)
    {
        Mix.Add(Left, other.Left, gain);
        Mix.Add(Right, other.Right, gain);
    }

    public void Scale(float gain)
    {
        Mix.Scale(Left, gain);
        Mix.Scale(Right, gain);
    }

    public void Limit()
    {
        Mix.Limit(Left);
        Mix.Limit(Right);
    }

    /// <summary>Cuts the silence after the sound and fades the last few milliseconds, so that no end clicks.</summary>
    public void TrimEnd(float silence)
    {
        while (Length > 1 && MathF.Abs(_left[Length - 1]) < silence && MathF.Abs(_right[Length - 1]) < silence) Length--;
        int fade = Math.Min(Length, Samples(0.004f));
        for (int i = 0; i < fade; i++)
        {
            float gain = (float)i / fade;
            _left[Length - 1 - i] *= gain;
            _right[Length - 1 - i] *= gain;
        }
    }

    public void Dispose()
    {
        ArrayPool<float>.Shared.Return(_left);
        ArrayPool<float>.Shared.Return(_right);
        (_left, _right, Length) = ([], [], 0);
    }
}
