/*
 * Rings a struck material as a sum of decaying sines, one per vector lane. The constructor turns
 * each tone into the two factors of a recurrence and a starting state, and `Fill` steps all lanes
 * together, carrying the last two values from block to block. Pitch is fixed at construction:
 * `Fill` ignores its `hertz` and `time`, so glides and vibrato have no effect here.
 */
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using Brelvo.Engine.Sound.Signal;

namespace Brelvo.Engine.Sound.Recipes;

/// <summary>A struck body: up to eight tones in which its material rings, the high ones dying first.</summary>
sealed class StruckSource : Generator
{
    static readonly (float[] Tones, float Damping) Glass = ([1, 2.32f, 4.25f, 6.63f, 9.38f], 0.7f);
    static readonly (float[] Tones, float Damping) Bar = ([1, 2.756f, 5.404f, 8.933f], 0.9f);
    static readonly (float[] Tones, float Damping) Bell = ([0.5f, 1, 1.19f, 1.5f, 2, 2.51f, 3.01f, 4.17f], 0.6f);
    static readonly (float[] Tones, float Damping) Plate = ([1, 1.42f, 1.78f, 2.36f, 2.93f, 3.61f, 5.18f, 7.71f], 0.35f);
    static readonly (float[] Tones, float Damping) Wood = ([1, 2.57f, 3.95f, 6.2f], 1.3f);

    readonly Vector256<float> _turn;
    readonly Vector256<float> _loss;
    Vector256<float> _now;
    Vector256<float> _before;

    public StruckSource(Layer layer, float hertz)
    {
        var (tones, damping) = layer.Material switch
        {
            Material.Glass => Glass,
            Material.Bar => Bar,
            Material.Bell => Bell,
            Material.Plate => Plate,
            _ => Wood,
        };
        // Tones are listed in rising order, so the first one too high ends the loop; lanes left at
        // zero stay silent.
        for (int i = 0; i < tones.Length && tones[i] * hertz < 16000; i++)
        {
            float angle = MathF.Tau * tones[i] * hertz / Clip.Rate;

            // The layer's own decay already carries the lowest tone; the higher ones lose more than that.
            float extra = MathF.Max(0, MathF.Pow(tones[i], damping) - 1) * 6.9f / layer.Decay;
            // Glass at 2.32 has an extra of about 5.5 / Decay, so it falls to about 0.004 after
            // Decay seconds.
            float keep = MathF.Exp(-extra / Clip.Rate);
            float strength = MathF.Pow(tones[i], -1.6f * (1 - layer.Bright));
            _turn = _turn.WithElement(i, 2 * keep * MathF.Cos(angle));
            _loss = _loss.WithElement(i, keep * keep);
            // With `_now` at zero, this makes sample n equal strength * keep^n * sin(n * angle), a
            // start without a click.
            _before = _before.WithElement(i, -strength * MathF.Sin(angle) / keep);
        }
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public override void Fill(Span<float> signal, float hertz, float time)
    {
        Vector256<float> turn = _turn, loss = _loss, now = _now, before = _before;
        for (int i = 0; i < signal.Length; i++)
        {
            signal[i] = Vector256.Sum(now);
            (now, before) = (turn * now - loss * before, now);
        }
        _now = now;
        _before = before;
    }
}
