using System.Text.Json.Serialization;
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Level.Design;

/// <summary>A place for something that others bring.</summary>
public abstract record NamedPlace : Thing
{
    public float Heading { get; init; } = 180;

    public override SceneObject Build(Placed at, BuildingSite site) => new(Called);
}

/// <summary>
/// The place of something that can be bought, by its id in data/hub/upgrades.jsonc. Its front looks along the heading; 0 is toward the
/// eclipse.
/// </summary>
public sealed record Upgrade : NamedPlace
{
    [JsonPropertyName("upgrade")] public required string Id { get; init; }
}

/// <summary>A named place, for what the hub brings along itself or what other things need.</summary>
public sealed record Spot : NamedPlace
{
    [JsonPropertyName("spot")] public required string Id { get; init; }
}

public enum SceneryLook { Arch }

/// <summary>Scenery that nobody can touch.</summary>
public sealed record Scenery : Thing
{
    [JsonPropertyName("scenery")] public required SceneryLook Look { get; init; }
    public float Size { get; init; } = 12;

    public override bool StandsAlone => Name == "";

    public override SceneObject Build(Placed at, BuildingSite site) =>
        new("Arch") { Components = { new MeshRenderer { Mesh = ArchMesh.Build(Size / 2, site.NextSeed()), Material = StageMaterials.Rock } } };
}
