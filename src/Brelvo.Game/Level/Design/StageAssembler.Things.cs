/*
 * Turns the things, money cases and gate of a StagePlan into scene objects and hangs them under a
 * parent node. Add picks a builder by the type of the thing, leaving those made of several parts
 * to Curtain, Hazard and Lesson, and sets the place once the object exists. Assemble calls
 * AddCases itself, while the gate passes through its Sort, which chooses the node that AddGate
 * receives. Between calls only _cases and the counter _seed change.
 */
using Brelvo.Game.Gameplay;
using Brelvo.Game.Gameplay.Curtains;
using Brelvo.Game.Gameplay.Doors;
using Brelvo.Game.Gameplay.Energy;
using Brelvo.Game.Gameplay.Ghosts;
using Brelvo.Game.Gameplay.Hazards;
using Brelvo.Game.Gameplay.HitBonuses;
using Brelvo.Game.Gameplay.MoneyCases;
using Brelvo.Game.Gameplay.Secrets;
using Brelvo.Game.Gameplay.Weapons;
using Brelvo.Game.Gameplay.Turrets;
using Brelvo.Game.Gameplay.Zones;
using Brelvo.Game.Level.Stages;
using Brelvo.Game.Player;
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Level.Design;

/// <summary>What stands on the surfaces and beside them.</summary>
public sealed partial class StageAssembler
{
    SceneObject Add(Placed at, SceneObject under)
    {
        // Other and Position are both places, so their difference is the way to travel: from (0,
        // 0, 10) to (6, 0, 10) gives a swing of (6, 0, 0). An obstacle with Swing 0 gets a zero
        // vector instead, whatever Other holds. Each arch raises _seed first, so the order in
        // which scenery is added decides which seed it gets. Standing points are hung under the
        // parent and not under the thing, so they don't move or turn with it.
        var built = at.What switch
        {
            Obstacle o => Hazard(o, o.Swing == 0 ? default : at.Other - at.Position),
            Scenery s => Skin("Arch", ArchMesh.Build(s.Size / 2, ++_seed), StageMaterials.Rock),
            Trigger t => Lesson(t, under.Add(StandingPoint("Back to here", at.Other, at.Heading))),
            Zone z => TemporaryZone.Build(z.Size),
            Turret t => TurretTemplate.Build(t),
            Walker { Deadly: true } w => GhostTemplates.Obstacle(at.Other - at.Position, w.Seconds),
            Walker w => GhostTemplates.Enemy(at.Path, w.Seconds, w.Up),
            Shutter s => Curtain(s, LevelColors.White, c => new Gameplay.Curtains.Shutter { Curtain = c }),
            Strike s => HitBonusTemplates.Build(s),
            Breakable b => HitBonusTemplates.Build(b),
            Secret s => SecretTemplates.Build(s.Id),
            Knife k => WeaponBonusTemplate.Build((WeaponBonusType)k.Kind, k.Size),
            KeyLock l => Curtain(l, LevelColors.Yellow, c => new SecretWithKeysOpen { Curtain = c, NeedKeysToOpen = l.Keys }),
            Door d => Curtain(d, LevelColors.LightBlue, c => new DoorBlockerHandler { Curtain = c, Lines = d.Lines }),
            EnergyBarrier b => Curtain(b, LevelColors.Violet, c => new EnergyBlocker { Curtain = c, RequiredEnergy = b.Energy, NearSpawnPoint = under.Add(StandingPoint("Behind the barrier", at.Other, at.Heading)) }),
            Rift r => EnergyTeleportator.Build(r.Size, under.Add(StandingPoint("Rift", at.Position, at.Heading))),
            Robot r => WaypointsMove.Build(at.Path, r.Seconds, r.Secret),
            Spot or Upgrade => new(at.What.Called), // a place for others
            _ => throw at.What.Fault("nothing builds this; StageAssembler.Things.cs says who builds what"),
        };
        (built.LocalPosition, built.LocalRotation) = (at.Position, Compass.Look(Compass.Ahead(at.Heading)));
        // The place was set as a local one, so it matches the plan only while the parent itself is
        // neither moved, turned nor scaled.
        return under.Add(built);
    }

    /// <summary>
    /// Used when a curtain's design gives no Size.
    /// </summary>
    const float CurtainWidth = 40, CurtainHeight = 40;

    /// <summary>A curtain of light with what opens it.</summary>
    static SceneObject Curtain(Curtain design, LevelColors color, Func<LightCurtain, Component> opener)
    {
        // A null Size gives 40 by 40; a Size of 12 and 8 gives 12 by 8. The curtain must be built
        // first, because the opener is handed its LightCurtain and then sits on the same object.
        var curtain = LightCurtain.Build(design.Size?[0] ?? CurtainWidth, design.Size?[1] ?? CurtainHeight, color);
        curtain.Add(opener(curtain.Get<LightCurtain>()!));
        return curtain;
    }

    /// <summary>
    /// Blades take half of Size.X and lasers the whole, so 6 becomes 3 for one and stays 6 for the
    /// other. Only a block uses the other two measures, and a look without an arm of its own
    /// becomes a block.
    /// </summary>
    static SceneObject Hazard(Obstacle obstacle, Vector3 swing) => obstacle.Look switch
    {
        ObstacleLook.Blades => HazardTemplates.Blades(obstacle.Size.X / 2, swing, obstacle.Seconds),
        ObstacleLook.Laser => HazardTemplates.Laser(obstacle.Size.X, swing, obstacle.Seconds),
        _ => Block(obstacle.Size, swing, obstacle.Seconds),
    };

    static SceneObject Block(Vector3 size, Vector3 swing, float seconds)
    {
        var block = Skin("Block", HazardMesh.BuildBlock(size), StageMaterials.Thing);
        // The mesh above is already built to size, so only the prefab's instance is scaled.
        // Scaling the block as well would enlarge both a second time.
        StageTemplates.Config.ObstaclePrefabs[0]!.Instantiate(block).Object.LocalScale = size;
        // A zero swing means that the block stands still, so it gets no moving component and its
        // seconds go unused.
        if (swing != default) block.Add(new DynamicObstacle { Move = swing, Seconds = seconds });
        return block;
    }

    static SceneObject Lesson(Trigger trigger, SceneObject back) => new(trigger.Lesson)
    {
        Tag = PlayerTrigger.SpecialTrigger,
        Components =
        {
            new BoxCollider { Size = new(trigger.Size), IsTrigger = true },
            new SpecialTrigger { TriggerName = trigger.Lesson, TeleportPoint = back, StageLosesForActivate = trigger.Losses },
        },
    };

    /// <summary>
    /// Cases skip the sorting by mode that other things go through: those of both plans land in
    /// _cases, and only the mode given to MoneyCase tells them apart. Endless runs call this once,
    /// since both their plans are the same.
    /// </summary>
    void AddCases(StagePlan plan, MoneyCaseLevelMode mode)
    {
        foreach (var (what, position, heading, _) in plan.Things)
            if (what is Case found)
                _cases.Add(new SceneObject { LocalPosition = position, LocalRotation = Compass.Look(Compass.Ahead(heading)), Components = { new MoneyCase(found.Kind, mode) } });
    }

    void AddGate((Portal? What, Vector3 Position, float Heading) gate, SceneObject under)
    {
        // Both branches return an object that already hangs under the parent, so it must not be
        // added again. What must not be null here. The scale set below replaces the one that the
        // prefab or the way back came with.
        var built = gate.What!.Back ? under.Add(WayBack.Build(_design.Color)) : StageTemplates.Config.TransitionPrefab!.Instantiate(under).Object;
        (built.LocalPosition, built.LocalRotation, built.LocalScale) = (gate.Position, Compass.Look(Compass.Ahead(gate.Heading)), new(gate.What!.Size));
    }

    /// <summary>A place for the player. He looks to the right of such a point, as everywhere in the game.</summary>
    static SceneObject StandingPoint(string name, Vector3 position, float heading) =>
        new(name) { LocalPosition = position, LocalRotation = Compass.Look(Compass.Ahead(heading - 90)) };
}
