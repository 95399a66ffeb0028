using Brelvo.Engine.Drawing;
using Brelvo.Engine.Physics;
using Brelvo.Game.Gameplay;
using Brelvo.Game.Hud;
using Brelvo.Game.Level.Look;
using Brelvo.Game.Level.Meshes;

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
        }
    }

    static void AddObstacle(Obstacle obstacle, Placed at, SceneObject under)
    {
        var body = under.Add(obstacle.Look switch
        {
            ObstacleLook.Blades => StageThings.Cross(obstacle.Size.X / 2),
            ObstacleLook.Laser => StageThings.Laser(obstacle.Size.X),
            _ => Skin("Block", HazardMesh.BuildBlock(obstacle.Size), StageMaterials.Thing),
        });
        (body.LocalPosition, body.LocalRotation) = (at.Position, Compass.Look(Compass.Ahead(at.Heading)));
        StageTemplates.Config.ObstaclePrefabs[0]!.Instantiate(body).Object.LocalScale = obstacle.Size;
    }

    static void AddTrigger(Trigger trigger, Placed at, SceneObject under)
    {
        var back = under.Add(StandingPoint("Back to here", at.Other, at.Heading));
        under.Add(new SceneObject(trigger.Name)
        {
            Tag = "SpecialTrigger",
            LocalPosition = at.Position,
            LocalRotation = Compass.Look(Compass.Ahead(at.Heading)),
            Components =
            {
                new BoxCollider { Size = new(trigger.Size), IsTrigger = true },
                new SpecialTrigger { TriggerName = trigger.Name, TeleportPoint = back, StageLosesForActivate = trigger.Losses },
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
