using Brelvo.Game.Gameplay.HitBonuses;
using Brelvo.Game.Gameplay.Secrets;
using Brelvo.Game.Hub.Zones;
using Brelvo.Game.Level;
using Brelvo.Game.Player;
using Brelvo.Game.World;

namespace Brelvo.Game.Hub.Look;

/// <summary>The rings of the upgrades, and how what stands in the harbour is put together.</summary>
public static class HubThings
{
    static Dictionary<string, Mesh> _meshes = [];

    /// <summary>A ring in which nothing stands yet, with its price or what is missing above it.</summary>
    public static SceneObject Ring(PolygonUpgradeZone upgrade, UpgradeState state)
    {
        var ring = Thing($"ring {state}", () => UpgradeRingMesh.Build(state), reach: upgrade.Info.IsOrnament ? 70 : 180);
        if (upgrade.Info.IsOrnament)
            return new("Ring")
            {
                Children = { ring.Scaled(Ornaments.RingSize), At(HubSigns.Over(upgrade, state), new(0, 2.6f, 0)).Scaled(.5f) },
            };
        var place = new SceneObject("Ring") { Children = { ring, At(HubSigns.Over(upgrade, state), new(0, 5.4f, 0)) } };
        if (state == UpgradeState.Open)
            place.Add(new SceneObject("Light")
            {
                Components = { new Beam { To = new(0, 9, 0), HalfWidth = 1.6f, Material = StageMaterials.Column } },
            });
        return place;
    }

    /// <summary>The open ring, and in it what was bought. Ornaments are drawn with their whole island.</summary>
    public static SceneObject Owned(PolygonZone zone, SceneObject? feature)
    {
        var place = new SceneObject("Owned");
        if (!zone.Info.IsOrnament) place.Add(Thing("ring", () => UpgradeRingMesh.Build(UpgradeState.Owned), reach: 100));
        if (feature != null) place.Add(feature.Scaled(Size(zone.Info.Is)));
        if (!zone.Info.IsOrnament && GameController.IsGameScene) place.Add(Plaque(zone.UpgradeZone));
        return place;
    }

    /// <summary>Behind what stands there, so that nobody runs into it on the way: who touches it reads once more what that is.</summary>
    static SceneObject Plaque(PolygonUpgradeZone upgrade)
    {
        const float away = 5.4f, turn = 150;
        var plaque = At(Thing("plaque", StandMesh.BuildPlaque, reach: 90), Compass.Ahead(turn) * away, turn);
        plaque.Add(HubSigns.OnPlaque($"{upgrade.Info.Number}"));
        plaque.Add(new SceneObject("Info")
        {
            Tag = PlayerTrigger.ZoneInfo,
            Components =
            {
                new SphereCollider { Radius = .5f, IsTrigger = true },
                new PolygonUpgradeZoneInfoTrigger { UpgradeZone = upgrade },
            },
        });
        return plaque;
    }

    /// <summary>Whoever runs by at thirty metres a second must still see what it is.</summary>
    static float Size(string what) => what switch
    {
        "colour" or "sky" or "weapon" or "view" => 1.9f,
        "music" or "board" or "farm" => 1.6f,
        "course" => 1.5f,
        _ => 1.35f,
    };

    /// <summary>Something that the knife strikes by itself when it comes into reach.</summary>
    internal static SceneObject Strikable(float radius, float height, out HitTriggerBonus hit, Action strike)
    {
        var view = new SceneObject("View");
        hit = new HitTriggerBonus { View = view };
        hit.OnCollected.Add(strike);
        return new("Strike")
        {
            Tag = CollectTrigger.HitTriggerTag, LocalPosition = new(0, height / 2, 0),
            Components = { new CapsuleCollider { Radius = radius, Height = height, IsTrigger = true }, hit },
            Children = { view },
        };
    }

    /// <summary>A case with one of the harbour's secrets.</summary>
    internal static (SceneObject Place, SecretReward Secret) Secret(string id)
    {
        var found = At(StageThings.Case(1), new(0, 1.2f, 0));
        var secret = new SecretReward { ID = id, MainCase = found };
        return (
            new(id)
            {
                Tag = CollectTrigger.SecretTag,
                Components = { new SphereCollider { Center = new(0, 1.2f, 0), Radius = 1.4f, IsTrigger = true }, secret },
                Children = { found },
            },
            secret);
    }

    /// <param name="reach">From where it is too small to be missed.</param>
    public static SceneObject Thing(string name, Func<Mesh> build, float reach = 300) =>
        new(name)
        {
            Components =
            {
                new MeshRenderer
                {
                    Mesh = _meshes.TryGetValue(name, out var mesh) ? mesh : _meshes[name] = build(),
                    Material = StageMaterials.Thing, Reach = reach,
                },
            },
        };

    internal static SceneObject At(SceneObject thing, Vector3 place, float heading = 0)
    {
        (thing.LocalPosition, thing.LocalRotation) = (place, Compass.Look(Compass.Ahead(heading)));
        return thing;
    }

    internal static SceneObject Scaled(this SceneObject thing, float size)
    {
        thing.LocalScale = new(size);
        return thing;
    }
}
