using Brelvo.Game.Level.Design;
using Brelvo.Game.Player;
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Gameplay.HitBonuses;

/// <summary>What hangs on a stage to be struck, put together.</summary>
public static class HitBonusTemplates
{
    /// <param name="Light">Of the halo that shows it from afar; nothing for what harms.</param>
    /// <param name="Turns">Around itself, in radians a second.</param>
    readonly record struct Kind(Func<HitBonus> Bonus, Action<MeshBuilder> Mesh, Color? Light = null, float Turns = 0);

    static readonly Dictionary<StrikeKind, Kind> Kinds = new()
    {
        [StrikeKind.Bomb] = new(() => new HitBomb(), BonusMesh.Bomb, Turns: .5f),
        [StrikeKind.Drain] = new(() => new EnergyBarrier(), BonusMesh.Drain),
        [StrikeKind.Refill] = new(() => new JumpRecoveryBonus(), BonusMesh.Refill, BonusMesh.Blue, .8f),
        [StrikeKind.Kick] = new(() => new ImpulseBonus { HitImpulseMovementElement = Boosts.Get("kick") }, BonusMesh.Kick, BonusMesh.Orange),
        [StrikeKind.Float] = new(() => new TemporaryAntigravityBonus(), BonusMesh.Float, BonusMesh.Violet, .8f),
        [StrikeKind.Home] = new(() => new TeleportToSpawnBonus(), BonusMesh.Home, BonusMesh.Green),
        [StrikeKind.Target] = new(() => new HitTriggerBonus(), BonusMesh.Bell, BonusMesh.Gold, .8f),
        [StrikeKind.Key] = new(() => new KeyBonus { StaysTaken = true }, BonusMesh.Key, BonusMesh.Gold, 1.4f),
        [StrikeKind.Socket] = new(() => new EnergyConsumer(), BonusMesh.Socket, BonusMesh.Violet),
        [StrikeKind.Generator] = new(Generator, BonusMesh.Generator),
    };

    static Dictionary<string, Mesh> _meshes = [];

    public static SceneObject Build(Strike strike)
    {
        var kind = Kinds[strike.Kind];
        var bonus = kind.Bonus();
        (bonus.IsRecoveryBonus, bonus.DelayRecovery) = (strike.Every > 0, strike.Every);
        return Hang(bonus, strike.Kind.ToString(), strike.Size, kind.Mesh, kind.Light, kind.Turns);
    }

    public static SceneObject Build(Breakable breakable)
    {
        var glow = Halo(BonusMesh.Gold, 4);
        return Hang(new HiddenBreakableItem { ShowSecretsBuffState = glow }, breakable.Look, 3, BonusMesh.Breakables[breakable.Look], BonusMesh.Ice, .9f, glow);
    }

    static SceneObject Hang(HitBonus bonus, string name, float size, Action<MeshBuilder> mesh, Color? light, float turns, params ReadOnlySpan<SceneObject> more)
    {
        var view = new SceneObject("View") { LocalScale = new(size / 2), Children = { Thing(name, mesh, turns) } };
        if (light is { } color) view.Add(Halo(color, 1.7f));
        foreach (var part in more) view.Add(part);
        (bonus.View, bonus.CollectParticles, bonus.Light) = (view, light == null ? "Dark strike" : "Strike", light);
        var thing = new SceneObject(name) { Tag = CollectTrigger.HitTriggerTag, Components = { new BoxCollider { Size = new(size), IsTrigger = true }, bonus }, Children = { view } };
        if (bonus is PowerGenerator { DisabledGameObject: { } wreck, PowerParticles: { } coils }) { thing.Add(wreck); view.Add(coils); wreck.LocalScale = view.LocalScale; }
        return thing;
    }

    static PowerGenerator Generator() => new() { PowerParticles = Thing("Coils", BonusMesh.Coils, 0), DisabledGameObject = Thing("Wreck", BonusMesh.Wreck, 0) };

    /// <summary>Light that shows it from afar.</summary>
    public static SceneObject Halo(Color color, float radius) =>
        new("Halo") { Components = { new Beam { From = new(0, -radius, 0), To = new(0, radius, 0), HalfWidth = radius, Material = StageMaterials.Halo(color) } } };

    /// <summary>Many equal things share a mesh.</summary>
    public static SceneObject Thing(string name, Action<MeshBuilder> mesh, float turns)
    {
        if (!_meshes.TryGetValue(name, out var built)) _meshes[name] = built = MeshBuilder.Build(mesh);
        var thing = new SceneObject(name) { Components = { new MeshRenderer { Mesh = built, Material = StageMaterials.Thing } } };
        if (turns != 0) thing.Add(new Turning { Speed = new(0, turns, 0) });
        return thing;
    }
}
