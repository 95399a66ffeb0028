using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace Brelvo.Engine.Sound.Signal;

/// <summary>A wide, smooth hall: eight echoes of unequal length that feed each other.</summary>
sealed class Reverb
{
    const int Lines = 8;
    const int Size = 8192;

    // Without common divisors, so that no two echoes ever fall together.
    static readonly int[] SmallHall = [1433, 1601, 1867, 2053, 2251, 2399, 3109, 3527];

    // Even lines are fed by the left ear and heard on the left, odd ones on the right.
    static readonly Vector256<float> ToLeft = Vector256.Create(0.6f, 0, -0.6f, 0, 0.6f, 0, -0.6f, 0);
    static readonly Vector256<float> ToRight = Vector256.Create(0, 0.6f, 0, -0.6f, 0, 0.6f, 0, -0.6f);

    readonly float[] _memory = new float[Size * Lines];
    readonly int[] _lengths;
    readonly Vector256<float> _loss;
    readonly float _clear;
    readonly Smear[] _smears = [new(113), new(337), new(157), new(401)];
    readonly Drift _driftLeft = new(0.8f);
    readonly Drift _driftRight = new(-0.67f);
    Vector256<float> _dull;
    int _now;

    /// <param name="seconds">Time until the hall has fallen silent (-60 dB).</param>
    /// <param name="damping">How fast the air swallows the high tones, 0 to 1.</param>
    public Reverb(float seconds, float damping = 0.35f)
    {
        _clear = 1 - damping;

        // A hall that rings long is a large one.
        float size = Math.Clamp(0.6f + 0.4f * seconds, 0.8f, 2);
        _lengths = [.. SmallHall.Select(length => (int)(length * size) | 1)];
        _loss = Vector256.Create([.. _lengths.Select(length => MathF.Pow(0.001f, length / (seconds * Clip.Rate)))]);
    }

    /// <summary>Replaces the signal by its reverberation.</summary>
    public void Run(Span<float> left, Span<float> right)
    {
        _driftLeft.Run(left);
        _driftRight.Run(right);
        _smears[0].Run(left);
        _smears[1].Run(left);
        _smears[2].Run(right);
        _smears[3].Run(right);
        Echo(left, right, _lengths, ToLeft, ToRight);
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Echo(Span<float> left, Span<float> right, int[] lengths, Vector256<float> toLeft, Vector256<float> toRight)
    {
        var dull = _dull;
        int now = _now;
        float[] memory = _memory;
        int a = lengths[0], b = lengths[1], c = lengths[2], d = lengths[3], e = lengths[4], f = lengths[5], g = lengths[6], h = lengths[7];
        for (int n = 0; n < left.Length; n++, now++)
        {
            var echoes = Vector256.Create(
                memory[(now - a & Size - 1) * Lines], memory[(now - b & Size - 1) * Lines + 1],
                memory[(now - c & Size - 1) * Lines + 2], memory[(now - d & Size - 1) * Lines + 3],
                memory[(now - e & Size - 1) * Lines + 4], memory[(now - f & Size - 1) * Lines + 5],
                memory[(now - g & Size - 1) * Lines + 6], memory[(now - h & Size - 1) * Lines + 7]);
            dull += (echoes - dull) * _clear;
            var lines = dull * _loss;

            var input = Vector256.Create(Vector128.Create(left[n], right[n], left[n], right[n])) * 0.5f;
            left[n] = Vector256.Sum(lines * toLeft);
            right[n] = Vector256.Sum(lines * toRight);

            // Every line gives a part of itself to all others; no energy is won or lost by it.
            lines -= Vector256.Create(Vector256.Sum(lines) * (2f / Lines));
            (lines + input).CopyTo(memory, (now & Size - 1) * Lines);
        }
        _dull = dull;
        _now = now;
    }

    /// <summary>Spreads a click over a few milliseconds, so that the hall does not rattle.</summary>
    sealed class Smear(int length)
    {
        readonly float[] _memory = new float[length];
        int _now;

        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        public void Run(Span<float> signal)
        {
            for (int i = 0; i < signal.Length; i++)
            {
                float old = _memory[_now];
                float output = old - 0.6f * signal[i];
                _memory[_now] = signal[i] + 0.6f * output;
                _now = _now + 1 == _memory.Length ? 0 : _now + 1;
                signal[i] = output;
            }
        }
    }

    /// <summary>Lets the pitch wander by a few cents: a hall of few echoes would swallow some notes and shout others.</summary>
    sealed class Drift(float hertz)
    {
        const int Size = 256;
        readonly float[] _memory = new float[Size];
        readonly float _turn = MathF.Tau * hertz / Clip.Rate;
        float _sine;
        float _cosine = 1;
        int _now;

        [MethodImpl(MethodImplOptions.AggressiveOptimization)]
        public void Run(Span<float> signal)
        {
            float[] memory = _memory;
            for (int i = 0; i < signal.Length; i++, _now++)
            {
                memory[_now & Size - 1] = signal[i];
                _sine += _turn * _cosine;
                _cosine -= _turn * _sine;
                float delay = 80 + 60 * _sine;
                int whole = (int)delay;
                float near = memory[_now - whole & Size - 1], far = memory[_now - whole - 1 & Size - 1];
                signal[i] = near + (far - near) * (delay - whole);
            }
        }
    }
}
