using System.Text.Json.Serialization;

namespace Brelvo.Game.Level.Design;

public enum Side { Left = -1, Right = 1 }

/// <summary>A stretch of the course. It starts where the one before ended, plus the gap.</summary>
[JsonPolymorphic(TypeDiscriminatorPropertyName = LevelFile.Kind)]
[JsonDerivedType(typeof(Ramp), "ramp"), JsonDerivedType(typeof(Deck), "deck"), JsonDerivedType(typeof(Pads), "pads")]
[JsonDerivedType(typeof(Wall), "wall"), JsonDerivedType(typeof(Shortcut), "shortcut"), JsonDerivedType(typeof(Portal), "portal")]
[JsonDerivedType(typeof(Island), "island"), JsonDerivedType(typeof(From), "from"), JsonDerivedType(typeof(To), "to")]
public abstract record Segment : Written
{
    public float? Gap { get; init; }
    public float? Fall { get; init; }
    public float Aside { get; init; }
    /// <summary>Turn in the air before it, right is positive.</summary>
    public float Veer { get; init; }
    public Thing[] On { get; init; } = [];
    /// <summary>It stands only once this upgrade is owned.</summary>
    public string? With { get; init; }
}

/// <summary>A ridge with two steep faces. The course follows one of them.</summary>
public sealed record Ramp : Segment
{
    [JsonPropertyName("ramp")] public required float Length { get; init; }
    /// <summary>The side of the ridge; by default the other one than last time.</summary>
    public Side? High { get; init; }
    public float Tilt { get; init; } = 50;
    public float? Width { get; init; }
    public float Turn { get; init; }
    public float Drop { get; init; } = 2;

    /// <summary>Degrees by which the ramp enters downhill and leaves uphill, like a hammock.</summary>
    public float Dip { get; init; } = 7.5f;

    /// <summary>From and to, as shares of the length: the upper third of the face speeds up whoever rides there.</summary>
    public float[]? Fast { get; init; }
    public int Times { get; init; } = 1;
}

/// <summary>A flat floor to run on.</summary>
public sealed record Deck : Segment
{
    [JsonPropertyName("deck")] public required float Length { get; init; }
    public float Width { get; init; } = 14;
}

public enum PadKind { Bounce, Mega, Boost }

/// <summary>A chain of pads. Each step turns, goes ahead and falls by the same amounts; distances run from middle to middle.</summary>
public sealed record Pads : Segment
{
    [JsonPropertyName("pads")] public required int Count { get; init; }
    public PadKind Kind { get; init; }
    public float Every { get; init; } = 48;
    public float Grow { get; init; }
    public float Turn { get; init; }
    /// <summary>Metres to the left and to the right in turn.</summary>
    public float Weave { get; init; }
    public float[]? Size { get; init; }
    /// <summary>0 is the kind's own.</summary>
    public float Force { get; init; }

    /// <summary>Metres to the right at which each pad has a twin. Both rows take turns, each staying for "seconds".</summary>
    public float Twin { get; init; }
    public float Seconds { get; init; } = 4;
}

/// <summary>A steep wall that carries whoever runs along it.</summary>
public sealed record Wall : Segment
{
    [JsonPropertyName("wall")] public required float Length { get; init; }
    public Side High { get; init; } = Side.Right;
    public float Lean { get; init; } = 20;
    public float Height { get; init; } = 12;
}

/// <summary>
/// A second way, straight from here to the surface that comes after the skipped ones. It fits itself: only its kind and
/// breadth are chosen, and how much air lies at its two ends.
/// </summary>
public sealed record Shortcut : Segment
{
    [JsonPropertyName("shortcut")] public required int Skips { get; init; }
    public int Ramps { get; init; }
    public int Pads { get; init; }
    public Side High { get; init; } = Side.Right;
    public float Width { get; init; } = 11;
    public float Tilt { get; init; } = 50;
    public float Dip { get; init; } = 6;
    public float[]? Fast { get; init; }
}

/// <summary>
/// An eight-sided floor to walk about on. Where there are islands the course is a net of ways: one ends at an island, and the
/// next begins there or where <see cref="From"/> says. Such a stage needs no portal.
/// </summary>
public sealed record Island : Segment
{
    [JsonPropertyName("island")] public required string Name { get; init; }
    /// <summary>Breadth and length, seen by who arrives.</summary>
    public float[] Size { get; init; } = [60, 60];
}

/// <summary>Begins another way at the edge of an island.</summary>
public sealed record From : Segment
{
    [JsonPropertyName("from")] public required string Name { get; init; }
    /// <summary>Where it leaves: 0 toward the eclipse, 90 to the right of that.</summary>
    public float Heading { get; init; }
}

/// <summary>
/// Ends the way at an island that stands already. It fits itself: pads in equal steps, or one bridge, or with a width of 0
/// nothing at all: then the last piece throws the player there.
/// </summary>
public sealed record To : Segment
{
    [JsonPropertyName("to")] public required string Name { get; init; }
    public int Pads { get; init; }
    /// <summary>Breadth of the bridge, or of the pads.</summary>
    public float Width { get; init; } = 9;
}

/// <summary>The way out. It stands over the end of the last surface.</summary>
public sealed record Portal : Segment
{
    [JsonPropertyName("portal")] public required float Size { get; init; }
    /// <summary>Leads to the start of the same stage, for whoever hasn't done there what must be done.</summary>
    public bool Back { get; init; }
}
