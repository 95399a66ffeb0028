/*
 * Turns a designed strike or breakable into a scene object that the knife can hit. Both Build
 * methods go the same way: View puts mesh and halo together, the bonus is made, and Hang joins the
 * two under one object with a trigger box. The view has to come before the bonus, as some bonuses
 * hang parts of their own on it and keep them to switch on and off.
 */
using Brelvo.Game.Player;
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Gameplay.HitBonuses;

/// <summary>What hangs on a stage to be struck, put together.</summary>
public static class HitBonusTemplates
{
    /// <param name="Bonus">Made for what is seen of it.</param>
    /// <param name="Mesh">What always looks the same of it.</param>
    /// <param name="Light">Of the halo that shows it from afar; nothing for what harms.</param>
    /// <param name="Turns">Around itself, in radians a second.</param>
    readonly record struct Kind(Func<SceneObject, HitBonus> Bonus, Action<MeshBuilder>? Mesh, Color? Light = null, float Turns = 0);

    /// <summary>
    /// Holds recipes, not finished things: the function runs once for each strike built, so no two
    /// share a component. Build looks the kind up without a fallback, so a StrikeKind without an
    /// entry here throws.
    /// </summary>
    static readonly Dictionary<StrikeKind, Kind> Kinds = new()
    {
        [StrikeKind.Bomb] = new(_ => new HitBomb(), BonusMesh.Bomb, Turns: .5f),
        [StrikeKind.Drain] = new(_ => new EnergyBarrier(), BonusMesh.Drain),
        [StrikeKind.Refill] = new(
            view => new JumpRecoveryBonus
            {
                Lit = view.Add(StageThings.Thing("Hoops", BonusMesh.Refill, .8f)),
                Asleep = view.Add(StageThings.Thing("Sleeping hoops", BonusMesh.SleepingRefill, .8f)),
            },
            null, BonusMesh.Blue),
        [StrikeKind.Kick] = new(_ => new ImpulseBonus { HitImpulseMovementElement = Boosts.Get("kick") }, BonusMesh.Kick, BonusMesh.Orange),
        [StrikeKind.Float] = new(_ => new TemporaryAntigravityBonus(), BonusMesh.Float, BonusMesh.Violet, .8f),
        [StrikeKind.Home] = new(_ => new TeleportToSpawnBonus(), BonusMesh.Home, BonusMesh.Green),
        [StrikeKind.Target] = new(_ => new HitTriggerBonus(), BonusMesh.Bell, BonusMesh.Gold, .8f),
        [StrikeKind.Key] = new(_ => new KeyBonus { StaysTaken = true }, BonusMesh.Key, BonusMesh.Gold, 1.4f),
        [StrikeKind.Socket] = new(view => new EnergyConsumer { Call = view.Add(Call(BonusMesh.Violet)) }, BonusMesh.Socket, BonusMesh.Violet),
        [StrikeKind.Generator] = new(
            view => new PowerGenerator
            {
                PowerParticles = view.Add(StageThings.Thing("Coils", BonusMesh.Coils, 0)), DisabledGameObject = StageThings.Thing("Wreck", BonusMesh.Wreck, 0),
            },
            BonusMesh.Generator),
    };

    /// <summary>
    /// With Every at 0 the bonus doesn't come back by itself; with 8 it is back after 8 seconds of
    /// play. Recovery is thus never on without a delay, which SetCollected would log as an error.
    /// </summary>
    public static SceneObject Build(StrikeDesign strike)
    {
        var kind = Kinds[strike.Kind];
        var view = View(strike.Kind.ToString(), strike.Size, kind.Mesh, kind.Light, kind.Turns);
        var bonus = kind.Bonus(view);
        (bonus.IsRecoveryBonus, bonus.DelayRecovery) = (strike.Every > 0, strike.Every);
        return Hang(bonus, view, strike.Size, kind.Light);
    }

    public static SceneObject Build(BreakableDesign breakable)
    {
        const float size = 3;
        var view = View(breakable.Look, size, BonusMesh.Breakables[breakable.Look], BonusMesh.Ice, .9f);
        // The larger gold halo hangs on the view but is also handed to the bonus, which shows it
        // only while the buff for simple secrets is there.
        return Hang(new HiddenBreakableItem { ShowSecretsBuffState = view.Add(StageThings.Halo(BonusMesh.Gold, 4)) }, view, size, BonusMesh.Ice);
    }

    static SceneObject View(string name, float size, Action<MeshBuilder>? mesh, Color? light, float turns)
    {
        // A size of 3 gives a scale of 1.5, so what spans 2 units in the view becomes as broad as
        // the trigger box.
        var view = new SceneObject(name) { LocalScale = new(size / 2) };
        if (mesh != null) view.Add(StageThings.Thing(name, mesh, turns));
        if (light is { } color) view.Add(StageThings.Halo(color, 1.7f));
        return view;
    }

    static SceneObject Hang(HitBonus bonus, SceneObject view, float size, Color? light)
    {
        (bonus.View, bonus.CollectParticles, bonus.Light) = (view, light == null ? "Dark strike" : "Strike", light);
        // Only the view is scaled, so the box takes its size in metres. Bonus and collider share
        // this object because HitBonus gets its collider from there.
        var thing = new SceneObject(view.Name)
        {
            Tag = CollectTrigger.HitTriggerTag,
            Components = { new BoxCollider { Size = new(size), IsTrigger = true }, bonus },
            Children = { view },
        };
        // The wreck stands beside the view, not in it: a strike hides the view and shows the
        // wreck. So it needs the scale set once more.
        if (bonus.DisabledGameObject is { } rest) thing.Add(rest).LocalScale = view.LocalScale;
        return thing;
    }

    /// <summary>A column of light that calls who is still far away.</summary>
    static SceneObject Call(Color color) => new("Call")
    {
        ActiveSelf = false,
        Components = { new Beam { To = new(0, 40, 0), HalfWidth = 1.6f, Material = StageMaterials.Ray(color) } },
    };
}
