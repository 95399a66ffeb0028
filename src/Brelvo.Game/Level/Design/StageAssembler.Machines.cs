using Brelvo.Game.Gameplay;
using Brelvo.Game.Gameplay.Doors;
using Brelvo.Game.Gameplay.Energy;
using Brelvo.Game.Gameplay.Hazards;
using Brelvo.Game.Gameplay.Platforms;
using Brelvo.Game.Gameplay.HitBonuses;
using Brelvo.Game.Gameplay.Secrets;
using Brelvo.Game.Gameplay.Weapons;
using Brelvo.Game.Gameplay.Zones;
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Level.Design;

/// <summary>Things that belong together. Each mode has its own, complete.</summary>
public sealed partial class StageAssembler
{
    readonly record struct Built(Thing What, SceneObject Object);

    /// <summary>It neither helps nor needs another thing, so both modes can share it.</summary>
    static bool StandsAlone(Placed thing) => thing.What is Obstacle or Scenery && thing.What.Name == "";

    void AddMachines((StageDesign Design, StagePlan Plan) mode, SceneObject under)
    {
        Placed[] places = [.. mode.Plan.Things.Where(t => t.What is not Case && !StandsAlone(t))];
        Built[] things = [.. places.Select(t => new Built(t.What, Add(t, under)))];

        foreach (var run in places.Where(t => t.What is Zone).GroupBy(t => t.What.Called)) AddRun(run, things, under);
        foreach (var rows in mode.Plan.SideRoads.Where(r => r.IsTwin)) AddSwitcher(mode.Plan, rows, under);
        foreach (var door in things.Where(t => t.What is Door)) Wire(door, things, under);
        foreach (var barrier in things.Select(t => t.Object.Get<EnergyBlocker>()).OfType<EnergyBlocker>()) (barrier.Sparks, barrier.Sockets) = ([.. Of<WeaponBonus>(things).Where(b => b.GetInformation().BonusType == WeaponBonusType.Energy)], [.. Of<EnergyConsumer>(things)]);
        foreach (var (what, thing) in things.Where(t => t.What.NeedsSpot != ""))
        {
            var at = places.First(p => p.What is Spot spot && spot.Id == what.NeedsSpot);
            var spot = under.Add(StandingPoint(what.NeedsSpot, at.Position, at.Heading));
            if (thing.Get<HitBonus>() is { } strike) strike.CustomTeleportPoint = spot; else thing.Get<Gameplay.Turrets.Turret>()!.CustomTarget = spot;
        }
        if (mode.Design.Lava > 0) AddLava(mode, under);
        if (things.FirstOrDefault(t => t.What is Secret { Locked: true }).Object is { } secret) Lock(secret, things, under);
        foreach (string sentence in mode.Design.When) Bind(WhenSentence.Read(sentence, things.Select(t => t.What)), things, under);
    }

    /// <summary>The chain of rings of a timed run. The first one says how long it may take.</summary>
    static void AddRun(IGrouping<string, Placed> rings, Built[] things, SceneObject under)
    {
        var first = rings.First();
        var start = StandingPoint("Start", first.Other, first.Heading);
        TemporaryZone[] zones = [.. from t in things where t.What is Zone z && z.Run == rings.Key select t.Object.Get<TemporaryZone>()!];
        var run = under.Add(new SceneObject(rings.Key)
        {
            Components = { new TemporaryZones { Zones = zones, Timer = ((Zone)first.What).Seconds, StartSpawnPoint = ((Zone)first.What).Back ? start : null } },
            Children = { start },
        });
        foreach (var zone in zones) run.Add(zone.Object);
    }

    /// <summary>Two rows of pads that take turns, and the shadows of both.</summary>
    void AddSwitcher(StagePlan plan, SideRoad second, SceneObject under)
    {
        Surface[][] rows = [[.. plan.Road.Skip(second.After).Take(second.Skips)], second.Surfaces];
        Material[] lights = [.. rows.Select(_ => StageMaterials.Shadow(_design.Color).Copy())];
        var switcher = under.Add(new SceneObject("Turns")
        {
            Components =
            {
                new GameObjectsSwitcher
                {
                    SwitchDelay = second.Seconds, Ghosts = lights,
                    SwitchObjects = [.. rows.Select(row => _root.Children.SelectMany(mode => mode.Children).Where(c => c.Name == row[0].Row).ToArray())],
                },
            },
        });
        for (int i = 0; i < rows.Length; i++) switcher.Add(Skin("Shadow", MeshBuilder.Build(m => { foreach (var pad in rows[i]) AddShadow(m, pad); }), lights[i]));
    }

    /// <summary>The outline of a pad, a little smaller, so that the pad hides it.</summary>
    static void AddShadow(MeshBuilder m, Surface pad)
    {
        const float bar = .35f;
        var light = Paint.Object(Engine.Drawing.Color.White, 0, 0, Paint.Glow);
        var slab = pad.Pieces[^1];
        Vector3 half = slab.Size * .44f;
        m.Within(Matrix4x4.CreateFromQuaternion(slab.Rotation) * Matrix4x4.CreateTranslation(slab.Position), a =>
        {
            foreach (int side in (int[])[-1, 1])
            {
                a.Box(new(side * half.X, 0, 0), new(bar, bar, half.Z * 2), .05f, light);
                a.Box(new(0, 0, side * half.Z), new(half.X * 2, bar, bar), .05f, light);
                a.Box(new(side * half.X / 3, 0, 0), new(bar / 2, bar / 2, half.Z * 2), .05f, light);
            }
        });
    }

    static void AddLava((StageDesign Design, StagePlan Plan) mode, SceneObject under)
    {
        const float around = 500;
        Vector3[] all = [.. mode.Plan.Surfaces.SelectMany(s => s.Line)];
        Vector3 least = all.Aggregate(Vector3.Min), most = all.Aggregate(Vector3.Max), size = most - least;
        var lava = under.Add(LavaFloor.Build(size.X + around * 2, size.Z + around * 2, mode.Design.Lava));
        lava.LocalPosition = ((least + most) / 2) with { Y = least.Y - mode.Design.Under };
    }

    /// <summary>The secret stays away until all that can be broken is broken.</summary>
    static void Lock(SceneObject secret, Built[] things, SceneObject under) => under.Add(new SceneObject("Lock")
    {
        Components =
        {
            new HiddenBreakablesStageController
            {
                HiddenBreakableItems = [.. things.Select(t => t.Object.Get<HiddenBreakableItem>()).OfType<HiddenBreakableItem>()],
                SecretReward = secret.Get<SecretReward>()!, OpenSecretGameObject = secret,
            },
        },
    });

    static IEnumerable<T> Of<T>(Built[] things) where T : Component => things.Select(t => t.Object.Get<T>()).OfType<T>();

    /// <summary>Hangs the generators of each power line together, in the order of the file, and the last one to the door.</summary>
    static void Wire(Built door, Built[] things, SceneObject under)
    {
        List<DoorBlocker> lines = [];
        foreach (var line in things.Where(t => t.What is Strike { Kind: StrikeKind.Generator }).GroupBy(t => ((Strike)t.What).Line))
        {
            PowerGenerator[] drums = [.. Of<PowerGenerator>([.. line])];
            if (drums.Length < 2) throw line.First().What.Fault("a power line has at least two generators");
            var wires = new DoorBlockerWire[drums.Length - 1];
            var to = door.Object.LocalPosition + new Vector3(0, (((Door)door.What).Size?[1] ?? CurtainHeight) / 2, 0);
            for (int i = drums.Length - 1; i > 0; to = Top(drums[i]), i--)
            {
                wires[i - 1] = new(WireMesh.Arc(Top(drums[i]), to)) { PowerGenerator = drums[i], NextWire = i < wires.Length ? wires[i] : null };
                under.Add(new SceneObject("Wire") { Components = { wires[i - 1] } });
            }
            lines.Add(new() { StartPowerGenerator = drums[0], Wires = wires });
        }
        if (lines.Count < ((Door)door.What).Lines) throw door.What.Fault($"there are only {lines.Count} power lines");
        door.Object.Get<DoorBlockerHandler>()!.DoorBlockers = lines;
        foreach (var line in lines) door.Object.Add(line);
    }

    /// <summary>Where its cables hang, over the head of who strikes it.</summary>
    static Vector3 Top(PowerGenerator drum) => drum.Object.LocalPosition + new Vector3(0, drum.Get<BoxCollider>()!.Size.Y / 2 + 1, 0);

    static void Bind(WhenSentence sentence, Built[] things, SceneObject under)
    {
        SceneObject[] Called(string name) => [.. from t in things where t.What.Called == name select t.What is Zone ? under.Children.First(c => c.Name == name) : t.Object];

        var effects = Called(sentence.Who);
        if (sentence.Deed == Deed.Wakes) foreach (var gun in effects) gun.Get<Gameplay.Turrets.Turret>()!.WaitsForCall = true;
        if (sentence.Deed == Deed.Appears) effects = [.. effects.Select(HoldBack)];
        under.Add(new SceneObject("When") { Components = { new Binding { Causes = Called(sentence.Cause), Effects = effects, Deed = sentence.Deed } } });
    }

    static SceneObject HoldBack(SceneObject thing)
    {
        var parent = thing.Parent!;
        var holder = new SceneObject($"{thing.Name} later") { Components = { new Apparition { Thing = thing } } };
        holder.Add(thing);
        return parent.Add(holder);
    }
}
