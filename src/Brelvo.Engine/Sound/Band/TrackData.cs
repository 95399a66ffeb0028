using Brelvo.Engine.Sound.Signal;

namespace Brelvo.Engine.Sound.Band;

/// <summary>A piece of music as a composer writes it: chords, melodies, who plays, and what happens when.</summary>
sealed record TrackData
{
    public string Title { get; init; } = "";
    public float Tempo { get; init; } = 120;

    /// <summary>How late every second sixteenth comes, as a part of a sixteenth.</summary>
    public float Swing { get; init; }

    /// <summary>Decibels that bring the whole track to the common loudness.</summary>
    public float Gain { get; init; }

    /// <summary>How far everything else steps back for the kick drum, 0 to 1.</summary>
    public float Duck { get; init; } = 0.4f;

    /// <summary>Seconds that the hall rings.</summary>
    public float Hall { get; init; } = 2.5f;

    public Dictionary<string, Part> Parts { get; init; } = [];

    /// <summary>Rows of chords, one a bar: "Dm9 Bbmaj7 F C". Two in one bar are joined: "Gm7|C".</summary>
    public Dictionary<string, string> Chords { get; init; } = [];

    /// <summary>Tunes in eighths: a note, "-" holds it, "." rests; "A4,C5" are two sixteenths.</summary>
    public Dictionary<string, string> Melodies { get; init; } = [];

    public Section[] Form { get; init; } = [];
}

/// <summary>One player of the band.</summary>
sealed record Part
{
    public string Instrument { get; init; } = "";

    /// <summary>The lowest note it takes when it follows the chords.</summary>
    public string From { get; init; } = "C3";

    public float Gain { get; init; }
    public float Pan { get; init; }

    /// <summary>How much of it goes into the hall and into the echo, 0 to 1.</summary>
    public float Space { get; init; }
    public float Echo { get; init; }
}

sealed record Section
{
    public string Name { get; init; } = "";
    public int Bars { get; init; } = 8;
    public string Chords { get; init; } = "";

    /// <summary>What each part plays: names of melodies or figures, one after the other, again and again until the section ends.</summary>
    public Dictionary<string, string> Play { get; init; } = [];

    /// <summary>Names of beats, in the same way.</summary>
    public string Drums { get; init; } = "";

    /// <summary>How open everything but the drums sounds, 0 (under water) to 1, over the bars of the section.</summary>
    public Curve Open { get; init; } = 1;
}
