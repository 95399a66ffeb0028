/*
 * Produces the raw signal of one sounding, which `Strike.Render` then filters and fades. `For`
 * picks the source once per rendered channel, and `Fill` then overwrites consecutive blocks of 16
 * samples. Dice and phases carry over between calls, so blocks must come in order for the sound to
 * run on without a seam.
 */
using System.Runtime.CompilerServices;
using Brelvo.Engine.Sound.Signal;

namespace Brelvo.Engine.Sound.Recipes;

/// <summary>Makes the raw signal of a layer, a few samples at a time, so that the pitch may move in between.</summary>
abstract class Generator
{
    public abstract void Fill(Span<float> signal, float hertz, float time);

    public static Generator For(Layer layer, float hertz, Dice dice) => layer.Source switch
    {
        Source.Noise => new NoiseSource(dice),
        Source.Dust => new DustSource(layer.Density, dice),
        Source.Fm => new FmSource(layer, dice),
        Source.Pluck => new PluckSource(hertz, layer.Bright, dice),
        Source.Struck => new StruckSource(layer, hertz),
        _ => new ToneSource(layer, dice),
    };
}

sealed class NoiseSource(Dice dice) : Generator
{
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public override void Fill(Span<float> signal, float hertz, float time)
    {
        // Draws from a local copy of the struct; unless it is written back, each block repeats the
        // same noise.
        var random = dice;
        for (int i = 0; i < signal.Length; i++) signal[i] = random.Next();
        dice = random;
    }
}

sealed class DustSource(float density, Dice dice) : Generator
{
    /// <summary>
    /// Density counts clicks per second: 441 gives a chance of 0.01 per sample.
    /// </summary>
    readonly float _chance = density / Clip.Rate;

    public override void Fill(Span<float> signal, float hertz, float time)
    {
        for (int i = 0; i < signal.Length; i++) signal[i] = dice.Unit() < _chance ? dice.Next() : 0;
    }
}

sealed class FmSource(Layer layer, Dice dice) : Generator
{
    float _carrier;
    float _modulator = dice.Unit() * 0.05f;

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public override void Fill(Span<float> signal, float hertz, float time)
    {
        float step = hertz / Clip.Rate, modulatorStep = step * layer.Ratio, index = layer.Index.At(time) / MathF.Tau;
        // Writes whole vectors, so the length must be a multiple of the vector width.
        for (int i = 0; i < signal.Length; i += Vector<float>.Count)
        {
            var bend = Phase.Sine(Phase.Run(_modulator + i * modulatorStep, modulatorStep)) * index;
            Phase.Sine(Phase.Run(_carrier + i * step, step) + bend).CopyTo(signal[i..]);
        }
        // Keeping only the fraction of a turn preserves float precision in long sounds.
        _carrier = (_carrier + step * signal.Length) % 1;
        _modulator = (_modulator + modulatorStep * signal.Length) % 1;
    }
}
