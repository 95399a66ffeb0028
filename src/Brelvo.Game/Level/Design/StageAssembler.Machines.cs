using Brelvo.Game.Gameplay;
using Brelvo.Game.Gameplay.HitBonuses;
using Brelvo.Game.Gameplay.Secrets;
using Brelvo.Game.Gameplay.Zones;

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
            Components = { new TemporaryZones { Zones = zones, Timer = ((Zone)first.What).Seconds, StartSpawnPoint = start } },
            Children = { start },
        });
        foreach (var zone in zones) run.Add(zone.Object);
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
