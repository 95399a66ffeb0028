using System.Text.Json;
using System.Text.Json.Serialization;
using Brelvo.Game.World;

namespace Brelvo.Game.Level.Design;

/// <summary>Something that stands on a surface, floats above it or beside it.</summary>
[JsonPolymorphic(TypeDiscriminatorPropertyName = LevelFile.Kind)]
[JsonDerivedType(typeof(Case), "case"), JsonDerivedType(typeof(Secret), "secret"), JsonDerivedType(typeof(Breakable), "breakable")]
[JsonDerivedType(typeof(Trigger), "trigger"), JsonDerivedType(typeof(Scenery), "scenery"), JsonDerivedType(typeof(Obstacle), "obstacle")]
[JsonDerivedType(typeof(Upgrade), "upgrade"), JsonDerivedType(typeof(Spot), "spot")]
[JsonDerivedType(typeof(Strike), "strike"), JsonDerivedType(typeof(Knife), "knife"), JsonDerivedType(typeof(KeyLock), "lock"), JsonDerivedType(typeof(Door), "door")]
[JsonDerivedType(typeof(EnergyBarrier), "barrier"), JsonDerivedType(typeof(Shutter), "shutter"), JsonDerivedType(typeof(Zone), "zone"), JsonDerivedType(typeof(Robot), "robot")]
[JsonDerivedType(typeof(Turret), "turret"), JsonDerivedType(typeof(Walker), "walker"), JsonDerivedType(typeof(Rift), "rift")]
public abstract record Thing : Written
{
    /// <summary>By which a "when" sentence calls it. Shutters and timed runs have a name anyway.</summary>
    public string Name { get; init; } = "";
    [JsonIgnore] public string Called => this switch { Shutter s => s.Shuts, Zone z => z.Run, _ => Name };

    /// <summary>The spot to which it leads or at which it aims.</summary>
    [JsonIgnore] public string NeedsSpot => this switch { Strike s => s.To, Turret t => t.Aims, _ => "" };

    /// <summary>0 is the surface's start, 1 its end; more lies in the air behind it.</summary>
    public float At { get; init; } = .5f;

    /// <summary>-1 is the low (or left) edge, 1 the high (or right) edge; behind a ramp's ridge it goes on to 3, the far foot.</summary>
    public float Across { get; init; }
    public float Up { get; init; }

    /// <summary>Metres to the right of the place that the numbers above give.</summary>
    public float Aside { get; init; }
}

public sealed record Case : Thing
{
    [JsonPropertyName("case")] public required MoneyCaseType Kind { get; init; }
}

/// <summary>A hidden reward. With "locked" it opens when all breakables of the stage are broken.</summary>
public sealed record Secret : Thing
{
    [JsonPropertyName("secret")] public required string Id { get; init; }
    public bool Locked { get; init; }
}

public sealed record Breakable : Thing
{
    [JsonPropertyName("breakable")] public required string Look { get; init; }
}

/// <summary>An invisible zone that starts a lesson. A replay of the lesson starts "back" metres before it.</summary>
public sealed record Trigger : Thing
{
    [JsonPropertyName("trigger")] public required string Lesson { get; init; }
    public float Back { get; init; }
    public float Size { get; init; } = 30;
    public int Losses { get; init; }
}

/// <summary>The place of something that can be bought, by its id in data/hub/upgrades.jsonc.</summary>
public sealed record Upgrade : Thing
{
    [JsonPropertyName("upgrade")] public required string Id { get; init; }
    /// <summary>Where its front looks; 0 toward the eclipse.</summary>
    public float Heading { get; init; } = 180;
}

/// <summary>A named place for what the hub brings along itself.</summary>
public sealed record Spot : Thing
{
    [JsonPropertyName("spot")] public required string Id { get; init; }
    public float Heading { get; init; } = 180;
}

public enum SceneryLook { Arch }

/// <summary>Scenery that nobody can touch.</summary>
public sealed record Scenery : Thing
{
    [JsonPropertyName("scenery")] public required SceneryLook Look { get; init; }
    public float Size { get; init; } = 12;
}

public enum ObstacleLook { Block, Blades, Laser }

/// <summary>A deadly thing: a tooth, turning blades or a beam. It may swing across the surface and back.</summary>
public sealed record Obstacle : Thing
{
    [JsonPropertyName("obstacle")] public required ObstacleLook Look { get; init; }
    /// <summary>Breadth, height, length.</summary>
    [JsonConverter(typeof(SizeConverter))] public required Vector3 Size { get; init; }
    /// <summary>Metres across the surface toward its high edge, and the seconds until it is back.</summary>
    public float Swing { get; init; }
    public float Seconds { get; init; } = 3;
}

public enum StrikeKind { Bomb, Drain, Refill, Kick, Float, Home, Target, Key, Socket, Generator }

/// <summary>Something that the knife strikes by itself when it comes before the player.</summary>
public sealed record Strike : Thing
{
    [JsonPropertyName("strike")] public required StrikeKind Kind { get; init; }
    /// <summary>Seconds until it is back; 0 for once in an attempt.</summary>
    public float Every { get; init; }
    /// <summary>Metres across. A larger one is easier to strike and seen from farther off.</summary>
    public float Size { get; init; } = 3;
    /// <summary>Which of a door's power lines a generator feeds. The first of a line drops the shields of the others.</summary>
    public int Line { get; init; } = 1;
    /// <summary>The spot to which "home" and "socket" take the player. Without one the way home leads to the stage's start.</summary>
    public string To { get; init; } = "";
}

public enum KnifeKind { Jump, Ahead, Down, Energy }

/// <summary>A borrowed knife, good for one use.</summary>
public sealed record Knife : Thing
{
    [JsonPropertyName("knife")] public required KnifeKind Kind { get; init; }
    /// <summary>Of the hoop in which it hangs: whoever rides through has it.</summary>
    public float Size { get; init; } = 6;
}

/// <summary>A curtain of light that shuts the way. By default it covers both faces of a ramp, and nobody jumps over it.</summary>
public abstract record Curtain : Thing
{
    /// <summary>Breadth and height.</summary>
    public float[]? Size { get; init; }
}

/// <summary>Opens with so many keys; 0 for all that the level holds.</summary>
public sealed record KeyLock : Curtain { [JsonPropertyName("lock")] public required int Keys { get; init; } }

/// <summary>Opens when so many power lines are burnt.</summary>
public sealed record Door : Curtain { [JsonPropertyName("door")] public required int Lines { get; init; } }

/// <summary>Opens with so much energy, brought to the stage's socket. From then on the player starts beside it.</summary>
public sealed record EnergyBarrier : Curtain { [JsonPropertyName("barrier")] public required int Energy { get; init; } }

/// <summary>Opens by a "when" sentence.</summary>
public sealed record Shutter : Curtain { [JsonPropertyName("shutter")] public required string Shuts { get; init; } }

/// <summary>One ring of a timed run. The rings of a run follow each other as in the file; the first one starts the clock.</summary>
public sealed record Zone : Thing
{
    [JsonPropertyName("zone")] public required string Run { get; init; }
    public float Seconds { get; init; } = 25;
    /// <summary>Who is too late stands before the first ring again. On a road that goes on without the rings that would only annoy.</summary>
    public bool Back { get; init; }
    public float Size { get; init; } = 14;
}

/// <summary>Carries a secret. Each strike sends it on to the next surface; struck on its last stop, it runs back past the player.</summary>
public sealed record Robot : Thing
{
    [JsonPropertyName("robot")] public required string Secret { get; init; }
    public int Stops { get; init; } = 3;
    /// <summary>From one stop to the next.</summary>
    public float Seconds { get; init; } = 2;
}

/// <summary>Shoots at whoever comes so near. A strike ends it.</summary>
public sealed record Turret : Thing
{
    [JsonPropertyName("turret")] public required float Range { get; init; }
    /// <summary>Seconds between two shots.</summary>
    public float Every { get; init; } = 2;
    /// <summary>How far ahead it aims: 0 where the player is, 1 where he will be.</summary>
    public float Lead { get; init; }
    /// <summary>Degrees over which its shots scatter.</summary>
    public float Spread { get; init; }
    /// <summary>Metres in a second that its bullets fly, and for how many seconds.</summary>
    public float Speed { get; init; } = 50;
    public float Life { get; init; } = 10;
    /// <summary>The spot at which it shoots in place of the player.</summary>
    public string Aims { get; init; } = "";
}

/// <summary>Walks so many metres along its surface and back.</summary>
public sealed record Walker : Thing
{
    [JsonPropertyName("walker")] public required float Way { get; init; }
    public float Seconds { get; init; } = 8;
    /// <summary>Made of the same stuff as obstacles: no strike ends it, and to touch it is to lose.</summary>
    public bool Deadly { get; init; }
}

/// <summary>Where the player arrives who uses a knife of energy.</summary>
public sealed record Rift : Thing
{
    [JsonPropertyName("rift")] public required float Size { get; init; }
}

sealed class SizeConverter : JsonConverter<Vector3>
{
    public override Vector3 Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        JsonSerializer.Deserialize<float[]>(ref reader, options) is [var x, var y, var z] ? new(x, y, z) : throw new JsonException("a size has three numbers");

    public override void Write(Utf8JsonWriter writer, Vector3 value, JsonSerializerOptions options) => throw new NotSupportedException();
}
