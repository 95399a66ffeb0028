using System.Runtime.CompilerServices;
using Brelvo.Engine.Sound.Signal;

namespace Brelvo.Engine.Sound.Recipes;

enum Source
{
    Sine, Triangle, Saw, Square,
    /// <summary>A sine bent by a second sine: bells, glass, electric pianos, lasers.</summary>
    Fm,
    /// <summary>A string that is plucked.</summary>
    Pluck,
    /// <summary>A thing that is struck; <see cref="Layer.Material"/> says what it is made of.</summary>
    Struck,
    /// <summary>Hiss, the raw material of air, sand and water.</summary>
    Noise,
    /// <summary>Separate crackles, <see cref="Layer.Density"/> a second.</summary>
    Dust,
}

enum Material { Glass, Bar, Bell, Plate, Wood }

/// <summary>One voice of a sound. Times are seconds, pitches and filters hertz or notes, gains decibels.</summary>
sealed record Layer
{
    public Source Source { get; init; }
    public Curve Pitch { get; init; } = Tuning.Hertz(Tuning.MiddleC);

    // How loud over time: rises, stays, falls to Sustain and, once a note is let go, to nothing.
    public float Attack { get; init; } = 0.001f;
    public float Hold { get; init; }
    public float Decay { get; init; } = 0.2f;
    public float Sustain { get; init; }
    public float Release { get; init; } = 0.1f;
    public Curve? Level { get; init; }

    // Colour of the source.
    public float Ratio { get; init; } = 1;
    public Curve Index { get; init; } = 1;
    public Material Material { get; init; }
    public float Bright { get; init; } = 0.5f;
    public float Density { get; init; } = 100;
    public int Voices { get; init; } = 1;
    public float Detune { get; init; } = 12;
    public float Vibrato { get; init; }
    public float VibratoRate { get; init; } = 5;

    // What happens to it.
    public Curve? Lowpass { get; init; }
    public Curve? Highpass { get; init; }
    public Curve? Bandpass { get; init; }
    public float Resonance { get; init; } = 0.7f;
    public float Drive { get; init; }

    // Where it stands. Gain is the loudness beside the other layers, whatever the source.
    public float Gain { get; init; }
    public Curve Pan { get; init; } = 0;
    public bool Wide { get; init; }

    // When it sounds: once, as a row of notes, or as a handful of strikes thrown over a time.
    public float At { get; init; }
    public string? Notes { get; init; }
    public float Step { get; init; } = 0.08f;
    public int Repeat { get; init; } = 1;
    public float Within { get; init; }
    public float Scatter { get; init; }

    /// <summary>How long an effect is held: it ends by itself.</summary>
    public const float Forever = float.MaxValue;

    /// <summary>Seconds that one strike can be heard. What has no sustain rings out, however short its note.</summary>
    public float Duration(float held) => EndsWith(held) ? held + Release : Attack + Hold + Decay;

    /// <summary>The loudness at a time after the strike, 0 to 1.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    public float LevelAt(float time, float held)
    {
        float level = time < Attack ? time / Attack : Sustain + (1 - Sustain) * Fall((time - Attack - Hold) / Decay);
        if (Level != null) level *= Level.At(time);
        return EndsWith(held) && time > held ? level * Fall((time - held) / Release) : level;
    }

    bool EndsWith(float held) => Sustain > 0 && held < Forever;

    /// <summary>Fades like a struck thing: fast at first, by 60 dB in all, and then exactly to zero.</summary>
    static float Fall(float part) => part switch
    {
        <= 0 => 1,
        >= 1 => 0,
        _ => (MathF.Exp(-6.9078f * part) - 0.001f) / 0.999f,
    };
}
