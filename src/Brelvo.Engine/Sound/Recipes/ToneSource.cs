using System.Runtime.CompilerServices;
using Brelvo.Engine.Sound.Signal;

namespace Brelvo.Engine.Sound.Recipes;

/// <summary>The classic waves, one or several slightly out of tune with each other.</summary>
sealed class ToneSource : Generator
{
    readonly Source _wave;
    readonly float[] _phases;
    readonly float[] _tunes;

    public ToneSource(Layer layer, Dice dice)
    {
        _wave = layer.Source;
        _phases = new float[layer.Voices];
        _tunes = new float[layer.Voices];
        for (int i = 0; i < layer.Voices; i++)
        {
            // A single voice starts at zero and so without a click; a choir starts anywhere.
            _phases[i] = layer.Voices > 1 ? dice.Unit() : 0;
            float place = layer.Voices > 1 ? 2f * i / (layer.Voices - 1) - 1 + 0.1f * dice.Next() : 0;
            _tunes[i] = Tuning.Ratio(place * layer.Detune / 100);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public override void Fill(Span<float> signal, float hertz, float time)
    {
        signal.Clear();
        for (int voice = 0; voice < _phases.Length; voice++)
        {
            float step = Math.Min(hertz * _tunes[voice] / Clip.Rate, 0.45f);
            float phase = _phases[voice];
            for (int i = 0; i < signal.Length; i += Vector<float>.Count)
            {
                var phases = Phase.Run(phase + i * step, step);
                var wave = _wave switch
                {
                    Source.Sine => Phase.Sine(phases),
                    Source.Triangle => Vector<float>.One - 4 * Vector.Abs(Phase.Wrap(phases + new Vector<float>(0.25f)) - new Vector<float>(0.5f)),
                    Source.Saw => Saw(phases, step),
                    _ => Saw(phases, step) - Saw(phases + new Vector<float>(0.5f), step),
                };
                (new Vector<float>(signal[i..]) + wave).CopyTo(signal[i..]);
            }
            phase += step * signal.Length;
            _phases[voice] = phase - MathF.Floor(phase);
        }
    }

    /// <summary>A saw taken as the slope of a parabola: it has far less of the harsh mirror tones of a plain ramp.</summary>
    static Vector<float> Saw(Vector<float> phases, float step) =>
        (Parabola(phases) - Parabola(phases - new Vector<float>(step))) * (0.25f / step);

    static Vector<float> Parabola(Vector<float> phases)
    {
        var ramp = 2 * Phase.Wrap(phases) - Vector<float>.One;
        return ramp * ramp;
    }
}
