using System.Text.Json.Serialization;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Level.Stages;
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Gameplay.Hazards;

public enum ObstacleLook { Block, Blades, Laser }

/// <summary>A deadly thing: a tooth, turning blades or a beam. It may swing across the surface and back.</summary>
public sealed record ObstacleDesign : Thing
{
    [JsonPropertyName("obstacle")] public required ObstacleLook Look { get; init; }
    /// <summary>Breadth, height, length.</summary>
    [JsonConverter(typeof(SizeConverter))] public required Vector3 Size { get; init; }
    /// <summary>Metres across the surface toward its high edge, and the seconds until it is back.</summary>
    public float Swing { get; init; }
    public float Seconds { get; init; } = 3;

    public override bool StandsAlone => Name == "";
    public override Vector3 Other(Surface on) => on.At(At, Across + Swing / (on.Width / 2), Up).Point;

    public override SceneObject Build(Placed at, BuildingSite site)
    {
        var swing = Swing == 0 ? default : at.Other - at.Position;
        return Look switch
        {
            ObstacleLook.Blades => HazardTemplates.Blades(Size.X / 2, swing, Seconds),
            ObstacleLook.Laser => HazardTemplates.Laser(Size.X, swing, Seconds),
            _ => Block(swing),
        };
    }

    SceneObject Block(Vector3 swing)
    {
        var block = new SceneObject("Block") { Components = { new MeshRenderer { Mesh = HazardMesh.BuildBlock(Size), Material = StageMaterials.Thing } } };
        StageTemplates.Config.ObstaclePrefabs[0]!.Instantiate(block).Object.LocalScale = Size;
        if (swing != default) block.Add(new DynamicObstacle { Move = swing, Seconds = Seconds });
        return block;
    }
}
