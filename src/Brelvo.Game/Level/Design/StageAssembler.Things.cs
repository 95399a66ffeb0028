using Brelvo.Game.Gameplay;
using Brelvo.Game.Gameplay.Hazards;
using Brelvo.Game.Gameplay.MoneyCases;
using Brelvo.Game.Level.Stages;
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Level.Design;

/// <summary>What stands on the surfaces and beside them.</summary>
public sealed partial class StageAssembler
{
    void Add(Placed thing, SceneObject under)
    {
        switch (thing.What)
        {
            case Obstacle obstacle: AddObstacle(obstacle, thing, under); break;
            case Trigger trigger: AddTrigger(trigger, thing, under); break;
            case Scenery scenery: AddArch(scenery, thing, under); break;
            case Case: break;
            default: under.Add(StandIn.Of(thing, _design.Color)); break; // until the real ones are there
        }
    }

    static void AddObstacle(Obstacle obstacle, Placed at, SceneObject under)
    {
        var swing = obstacle.Swing == 0 ? default : at.Other - at.Position;
        var hazard = under.Add(obstacle.Look switch
        {
            ObstacleLook.Blades => HazardTemplates.Blades(obstacle.Size.X / 2, swing, obstacle.Seconds),
            ObstacleLook.Laser => HazardTemplates.Laser(obstacle.Size.X, swing, obstacle.Seconds),
            _ => Block(obstacle.Size, swing, obstacle.Seconds),
        });
        (hazard.LocalPosition, hazard.LocalRotation) = (at.Position, Compass.Look(Compass.Ahead(at.Heading)));
    }

    void AddArch(Scenery arch, Placed at, SceneObject under)
    {
        var built = under.Add(Skin("Arch", ArchMesh.Build(arch.Size / 2, ++_seed), StageMaterials.Rock));
        (built.LocalPosition, built.LocalRotation) = (at.Position, Compass.Look(Compass.Ahead(at.Heading)));
    }

    static SceneObject Block(Vector3 size, Vector3 swing, float seconds)
    {
        var block = Skin("Block", HazardMesh.BuildBlock(size), StageMaterials.Thing);
        StageTemplates.Config.ObstaclePrefabs[0]!.Instantiate(block).Object.LocalScale = size;
        if (swing != default) block.Add(new DynamicObstacle { Move = swing, Seconds = seconds });
        return block;
    }

    static void AddTrigger(Trigger trigger, Placed at, SceneObject under)
    {
        var back = under.Add(StandingPoint("Back to here", at.Other, at.Heading));
        under.Add(new SceneObject(trigger.Lesson)
        {
            Tag = "SpecialTrigger",
            LocalPosition = at.Position,
            LocalRotation = Compass.Look(Compass.Ahead(at.Heading)),
            Components =
            {
                new BoxCollider { Size = new(trigger.Size), IsTrigger = true },
                new SpecialTrigger { TriggerName = trigger.Lesson, TeleportPoint = back, StageLosesForActivate = trigger.Losses },
            },
        });
    }

    void AddCases(StagePlan plan, MoneyCaseLevelMode mode)
    {
        foreach (var (what, position, heading, _) in plan.Things)
            if (what is Case found)
                _cases.Add(new SceneObject { LocalPosition = position, LocalRotation = Compass.Look(Compass.Ahead(heading)), Components = { new MoneyCase(found.Kind, mode) } });
    }

    void AddGate((Portal? What, Vector3 Position, float Heading) gate, SceneObject under)
    {
        var built = StageTemplates.Config.TransitionPrefab!.Instantiate(under).Object;
        (built.LocalPosition, built.LocalRotation, built.LocalScale) = (gate.Position, Compass.Look(Compass.Ahead(gate.Heading)), new(gate.What!.Size));
    }

    /// <summary>A place for the player. He looks to the right of such a point, as everywhere in the game.</summary>
    static SceneObject StandingPoint(string name, Vector3 position, float heading) =>
        new(name) { LocalPosition = position, LocalRotation = Compass.Look(Compass.Ahead(heading - 90)) };
}
