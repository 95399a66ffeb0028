using System.Runtime.CompilerServices;
using Brelvo.Engine.Sound.Signal;

namespace Brelvo.Engine.Sound.Recipes;

/// <summary>A string: a burst of noise that runs round a loop and loses its edge on the way.</summary>
sealed class PluckSource : Generator
{
    readonly float[] _string;
    readonly float _between;
    readonly float _soft;
    int _now;
    float _last;
    float _before;

    public PluckSource(float hertz, float bright, Dice dice)
    {
        _soft = 0.5f - 0.4f * bright;
        float length = Clip.Rate / hertz - _soft;
        int whole = Math.Max(2, (int)length);
        _between = length - whole;
        _string = new float[whole];

        // Even the noise is a little rounder for a soft finger. Its mean must be zero, or the string hums at 0 Hz.
        float smooth = 0, mean = 0;
        for (int i = 0; i < whole; i++)
        {
            smooth += (dice.Next() - smooth) * (0.06f + 0.9f * bright * bright);
            _string[i] = smooth;
            mean += smooth / whole;
        }
        for (int i = 0; i < whole; i++) _string[i] -= mean;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public override void Fill(Span<float> signal, float hertz, float time)
    {
        for (int i = 0; i < signal.Length; i++)
        {
            float now = _string[_now];
            float tuned = now + (_last - now) * _between;
            _last = now;
            _string[_now] = (tuned + (_before - tuned) * _soft) * 0.9985f;
            _before = tuned;
            _now = _now + 1 == _string.Length ? 0 : _now + 1;
            signal[i] = tuned;
        }
    }
}
