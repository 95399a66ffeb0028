using System.Runtime.CompilerServices;
using Brelvo.Engine.Sound.Signal;

namespace Brelvo.Engine.Sound.Recipes;

/// <summary>One sounding of a layer: when, how high, how slowly, how long held, and with which dice.</summary>
readonly record struct Strike(float At, float Pitch, float Stretch, float Held, uint Seed)
{
    // Pitch, filters and levels move in steps this short: a third of a millisecond.
    const int Block = 16;
    const float Spill = 0.3f;

    public void Play(Layer layer, Clip target)
    {
        int start = Clip.Samples(At);
        using var own = new Clip((Clip.Samples(layer.Duration(Held) * Stretch) / Block + 1) * Block);
        if (layer.Wide)
        {
            // Each ear hears its own noise and its own tuning, and a little of the other's, so that it holds in mono.
            Render(layer, Seed, 0.9988f, own.Left);
            Render(layer, Seed + 1, 1.0012f, own.Right);
            Mix.Add(target.Left[start..], own.Left, 1);
            Mix.Add(target.Left[start..], own.Right, Spill);
            Mix.Add(target.Right[start..], own.Right, 1);
            Mix.Add(target.Right[start..], own.Left, Spill);
            return;
        }

        Render(layer, Seed, 1, own.Left);
        int step = layer.Pan.End > 0 ? Block : own.Length;
        for (int i = 0; i < own.Length && start + i < target.Length; i += step)
        {
            float pan = layer.Pan.At(i / (Clip.Rate * Stretch));
            Mix.Add(target.Left[(start + i)..], own.Left.Slice(i, step), Side(-pan));
            Mix.Add(target.Right[(start + i)..], own.Left.Slice(i, step), Side(pan));
        }
    }

    static float Side(float pan) => MathF.Sqrt(Math.Clamp(0.5f + 0.5f * pan, 0, 1));

    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    void Render(Layer layer, uint seed, float tuning, Span<float> signal)
    {
        tuning *= Pitch;
        var source = Generator.For(layer, layer.Pitch.At(0) * tuning, new Dice(seed));
        Filter low = new(Pass.Low), band = new(Pass.Band), high = new(Pass.High);

        // A higher note is a brighter note, but not by as much.
        float colour = MathF.Sqrt(Pitch);
        float drive = layer.Drive > 0 ? Mix.Gain(layer.Drive) : 0;
        float level = layer.LevelAt(0, Held);

        for (int start = 0; start < signal.Length; start += Block)
        {
            var block = signal.Slice(start, Block);
            float time = start / (Clip.Rate * Stretch);
            float hertz = layer.Pitch.GlideAt(time) * tuning;
            if (layer.Vibrato > 0) hertz *= Tuning.Ratio(layer.Vibrato * MathF.Sin(MathF.Tau * time * layer.VibratoRate));

            source.Fill(block, hertz, time);
            if (layer.Bandpass != null) band.Run(block, layer.Bandpass.GlideAt(time) * colour, layer.Resonance);
            if (layer.Lowpass != null) low.Run(block, layer.Lowpass.GlideAt(time) * colour, layer.Resonance);
            if (layer.Highpass != null) high.Run(block, layer.Highpass.GlideAt(time) * colour);
            if (drive > 0) Mix.Saturate(block, drive);

            float next = layer.LevelAt((start + Block) / (Clip.Rate * Stretch), Held);
            Mix.Fade(block, level, next);
            level = next;
        }
    }
}
