using System.Runtime.CompilerServices;

namespace Brelvo.Engine.Sound.Signal;

enum Pass { Low, Band, High }

/// <summary>A two-pole filter that stays stable while its frequency moves.</summary>
struct Filter(Pass pass)
{
    float _first;
    float _second;

    /// <summary>Filters in place. Resonance 0.7 is neutral, 2 sings, 10 whistles.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public void Run(Span<float> signal, float hertz, float resonance = 0.7f)
    {
        float g = MathF.Tan(MathF.PI * Math.Clamp(hertz, 10, Clip.Rate * 0.45f) / Clip.Rate);
        float k = 1 / resonance;
        float a = 1 / (1 + g * (g + k)), b = g * a, c = g * b;
        float first = _first, second = _second;

        // The three outputs are blends of the same three signals, so the loop needs no branch.
        float low = pass == Pass.Low ? 1 : 0, band = pass == Pass.Band ? k : 0, high = pass == Pass.High ? 1 : 0;
        band -= high * k;
        low -= high;
        for (int i = 0; i < signal.Length; i++)
        {
            float input = signal[i];
            float drive = input - second;
            float middle = a * first + b * drive;
            float bottom = second + b * first + c * drive;
            first = 2 * middle - first;
            second = 2 * bottom - second;
            signal[i] = high * input + band * middle + low * bottom;
        }
        _first = first;
        _second = second;
    }
}
