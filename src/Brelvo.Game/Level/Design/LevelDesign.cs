using System.Text.Json.Serialization;
using Brelvo.Game.World;

namespace Brelvo.Game.Level.Design;

/// <summary>Anything that a designer wrote.</summary>
public abstract record Written
{
    /// <summary>File and line, for whoever finds fault with it.</summary>
    public string Place { get; init; } = "";

    public InvalidDataException Fault(string what) => new($"{Place}: {what}");
}

/// <summary>A level as its designer wrote it, for one of its two modes.</summary>
public sealed record LevelDesign : Written
{
    public required int Number { get; init; }
    /// <summary>Begins the names of the level's texts and secrets.</summary>
    public required string Key { get; init; }
    /// <summary>The name under which results are saved. Never change it once players have played.</summary>
    public required string Id { get; init; }
    public required LevelInformation.LevelBaseType Moves { get; init; }
    public required LevelType Difficulty { get; init; }

    /// <summary>What the place feels like, for whoever works on it.</summary>
    public string Mood { get; init; } = "";
    /// <summary>A playlist of data/music.</summary>
    public string Music { get; init; } = "";

    /// <summary>
    /// Numbers of the level that must be passed first and of the one offered afterwards; 0 for none. Without them they are the neighbours
    /// in the catalogue that are moved through alike.
    /// </summary>
    public int? OpensAfter { get; init; }
    public int? Next { get; init; }

    /// <summary>Played without an end, its stages in an order of chance.</summary>
    public bool Endless { get; init; }
    /// <summary>How a stage is passed: through its gate, or by striking all who walk there.</summary>
    public LevelInformation.PassWay Pass { get; init; }

    /// <summary>
    /// After a redesign that makes old best times worthless: a number that no level has had here before. Everybody's times begin anew.
    /// </summary>
    public int Redesign { get; init; }

    public required StageDesign[] Stages { get; init; }
}

/// <summary>One stage: from the spawn to the gate.</summary>
public sealed record StageDesign : Written
{
    public required string Name { get; init; }
    public required string Idea { get; init; }
    public required LevelColors Color { get; init; }

    /// <summary>Seconds in which the camera flies over the course before the player starts; 0 for no such flight.</summary>
    public float Intro { get; init; }

    /// <summary>Metres of air between two neighbours, and how much lower the next one starts, unless a piece says otherwise.</summary>
    public float Gap { get; init; } = 24;
    public float Fall { get; init; } = 2;

    /// <summary>Breadth of the ramps' faces; breadth and length of the pads.</summary>
    public float Width { get; init; } = 16;
    public float[] Size { get; init; } = [10, 13];

    /// <summary>Metres per second by which lava rises below the course; 0 for none. It starts "under" metres below the lowest stone.</summary>
    public float Lava { get; init; }
    public float Under { get; init; } = 20;

    /// <summary>What sets off what, one sentence each: "bells done: vault opens".</summary>
    public string[] When { get; init; } = [];

    /// <summary>Left for right. Endless levels use every version both ways.</summary>
    public bool Mirror { get; init; }

    public required Segment[] Course { get; init; }

    [JsonIgnore] public IEnumerable<Thing> Things => Course.SelectMany(s => s.On);
}
