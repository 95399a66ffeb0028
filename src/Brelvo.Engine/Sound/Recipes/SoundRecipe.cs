using Brelvo.Engine.Sound.Signal;

namespace Brelvo.Engine.Sound.Recipes;

/// <summary>How to make one sound. Everything that a designer tunes stands in the files in data/sounds.</summary>
sealed record SoundRecipe
{
    public Layer[] Layers { get; init; } = [];

    /// <summary>Another sound that this one is a variation of, moved by <see cref="Transpose"/> and <see cref="Stretch"/>.</summary>
    public string? Like { get; init; }
    public float Transpose { get; init; }
    public float Stretch { get; init; } = 1;

    /// <summary>Decibels above or below the loudness of its kind.</summary>
    public float Trim { get; init; }

    /// <summary>Decibels by which the music steps back for it.</summary>
    public float Hush { get; init; }

    /// <summary>Amount of hall, 0 to 1, and the seconds it rings.</summary>
    public float Space { get; init; }
    public float Room { get; init; } = 1;

    /// <summary>Takes to choose from at random, so that a repeated sound stays alive, and how far they differ in half tones.</summary>
    public int Takes { get; init; } = 1;
    public float Loose { get; init; } = 0.4f;

    /// <summary>
    /// Above 0 the takes are a stair instead: each has its notes a step higher on the scale of the rewards, and is heard so
    /// often before the next one. After a pause the first follows.
    /// </summary>
    public int Climbs { get; init; }

    /// <summary>Seconds after which the sound begins again without a seam; 0 for a sound that ends.</summary>
    public float Loop { get; init; }

    /// <summary>How a steady sound answers to what happens: speed, distance, whatever the game tells it.</summary>
    public Dictionary<string, Response> Follow { get; init; } = [];

    /// <summary>How often it may sound at the same time. The oldest makes room.</summary>
    public int AtOnce { get; init; } = 4;
}

/// <summary>What a value does to a sound: how loud it is, how much faster it plays, how bright it is, from 0 to 1. Several answers are multiplied.</summary>
sealed record Response
{
    public Curve Volume { get; init; } = 1;
    public Curve Pitch { get; init; } = 1;
    public Curve Open { get; init; } = 1;
}
