using System.Text.Json;
using System.Text.Json.Serialization;
using Brelvo.Game.World;

namespace Brelvo.Game.Level.Design;

/// <summary>Something that stands on a surface, floats above it or beside it.</summary>
[JsonPolymorphic(TypeDiscriminatorPropertyName = LevelFile.Kind)]
[JsonDerivedType(typeof(Case), "case"), JsonDerivedType(typeof(Secret), "secret"), JsonDerivedType(typeof(Breakable), "breakable")]
[JsonDerivedType(typeof(Trigger), "trigger"), JsonDerivedType(typeof(Scenery), "scenery"), JsonDerivedType(typeof(Obstacle), "obstacle")]
[JsonDerivedType(typeof(Upgrade), "upgrade"), JsonDerivedType(typeof(Spot), "spot")]
public abstract record Thing : Written
{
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
    [JsonPropertyName("trigger")] public required string Name { get; init; }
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
    [JsonPropertyName("spot")] public required string Name { get; init; }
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

sealed class SizeConverter : JsonConverter<Vector3>
{
    public override Vector3 Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) =>
        JsonSerializer.Deserialize<float[]>(ref reader, options) is [var x, var y, var z] ? new(x, y, z) : throw new JsonException("a size has three numbers");

    public override void Write(Utf8JsonWriter writer, Vector3 value, JsonSerializerOptions options) => throw new NotSupportedException();
}
