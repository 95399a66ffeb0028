/*
 * Assembles the harbour from the stage file and from the list of upgrades. Build first makes the
 * stage, then one zone for each upgrade, then the managers that share these objects, and at last
 * hangs everything under one harbour object in the stage's root. Places come from HubPlan:
 * upgrades are found by their id, other things by the name of their spot. Code and stage file must
 * therefore agree on these names.
 */
using Brelvo.Game.Hub.Look;
using Brelvo.Game.Hub.Managers;
using Brelvo.Game.Hub.Quests;
using Brelvo.Game.Hub.Zones;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Level.Stages;
using Brelvo.Game.Player;
using Brelvo.Game.World;

namespace Brelvo.Game.Hub;

/// <summary>
/// Sets the harbour up: the stage with its islands and ways, and on it everything that can be bought. It shows what the player
/// owns wherever it hangs, in a run as well as behind the menu.
/// </summary>
public static class HubStage
{
    public static SceneObject Build()
    {
        var root = StageAssembler.Build(HubPlan.File, 0);
        var stage = root.Get<Stage>()!;
        IslandFloors.Lay(root);
        // Made before the lee and the managers, since both pick from this list.
        List<PolygonUpgradeZone> upgrades = [.. UpgradeInfo.All.Select(Upgrade)];
        // Kept in variables because each is a child of the harbour and is also handed to the
        // seasons manager.
        SceneObject tree = At("tree", new("Tree")), winter = At("winter rewards", WinterRewards());
        var lee = new SceneObject("The lee")
        {
            Children =
            {
                At("portal to the lee", Portal()),
                At("super secret", HubThings.Secret("hub_lee").Place),
                upgrades.Find(u => u.ID == HubBranches.TeleporterOfTheLee)!.Object,
            },
        };
        // The same instance is a component and the SecretRegion below, so both work with one flag
        // for whether the lee is open.
        var branches = new HubBranches(root, lee);

        var harbour = new SceneObject("Harbour")
        {
            Components =
            {
                new Polygon { UpgradeZonesList = upgrades },
                branches,
                new PolygonTeleportManager { Stage = stage, ZoneTeleporters = [.. upgrades.Select(u => u.Zone).OfType<ZoneTeleporter>()] },
                new PolygonColorsManager { Stage = stage },
                new PolygonSeasonsManager { Tree = tree, WinterRewards = winter },
                new PolygonStartBonusWeaponsController(),
                new PolygonCommunityEventQ { SecretRegion = branches },
                new PolygonPointsOfView(),
            },
            Children = { lee, tree, winter, At("portal to the lee", PolygonCommunityEventQ.Inscription()) },
        };
        foreach (var island in HubPlan.Islands) harbour.Add(new IslandOrnaments(island));
        harbour.Children.Add([.. HubScenery.Build(HubPlan.Stage), .. WayGates.Build(HubPlan.Stage)]);
        // The teleporter of the lee already has a parent and is left out here; otherwise it would
        // be moved out of the lee and no longer be shown and hidden with it.
        harbour.Children.Add(upgrades.Select(u => u.Object).Where(o => o.Parent == null));
        // Spots count from one: the first stash, with i = 0, stands at "stash 1".
        harbour.Children.Add(HubZones.All.Shop.Stashes.Select((stash, i) => At($"stash {i + 1}", StashItem.Build(stash))));
        // Quests and the net belong to a run only; behind the menu the harbour is just shown. The
        // net leaves out the lee.
        if (GameController.IsGameScene)
            harbour.Children.Add(
            [
                HubQuests.Build(),
                new SceneObject("Net")
                {
                    Components = { new ReturnNet { Islands = [.. HubPlan.Islands.Where(i => i.Name != HubPlan.Lee)] }, new Mooring() },
                },
            ]);
        root.Add(harbour);
        return root;
    }

    static SceneObject At(string spot, SceneObject thing)
    {
        // First throws when the stage has no spot of that name, so a new thing needs its spot in
        // the stage file before it is placed here.
        var (what, place) = HubPlan.Spots.First(s => s.What.Id == spot);
        return HubThings.At(thing, place, what.Heading);
    }

    /// <summary>The ring of one upgrade at its place, not yet shown.</summary>
    public static PolygonUpgradeZone Upgrade(UpgradeInfo info)
    {
        // The stage must hold an upgrade with this id, as position and heading are read from it.
        var (upgrade, place) = (new PolygonUpgradeZone { Info = info }, HubPlan.Upgrade(info.Id));
        // The kind decides which zone does the work; a kind not named here gets the plain
        // PolygonZone.
        PolygonZone zone = info.Is switch
        {
            "board" => new PolygonStatsZone(),
            "farm" => new ZoneFarm(),
            "generator" => new ZoneRewardsGenerator(),
            "course" => new ZoneParkourChallenge(),
            "teleporter" => new ZoneTeleporter(),
            "colour" or "sky" or "music" => new ZoneCosmetic(),
            "weapon" => new ZoneStartWeaponBonus(),
            "view" => new ZonePointOfView(),
            _ => new(),
        };
        HubThings.At(
            new SceneObject(info.Id)
            {
                Tag = PlayerTrigger.UpgradeTrigger,
                Components = { upgrade, zone, new CapsuleCollider { Height = 8, IsTrigger = true } },
            },
            place.Position, ((Upgrade)place.What).Heading);
        // The object built above is reached through the component's Object, so the component is
        // enough for the caller.
        return upgrade;
    }

    /// <summary>A small fir with presents. Whoever comes near hears what the winter asks for.</summary>
    static SceneObject WinterRewards() => new("Winter rewards")
    {
        Tag = PlayerTrigger.SpecialTrigger,
        Components =
        {
            new CapsuleCollider { Radius = 2.4f, Height = 6, IsTrigger = true },
            new Gameplay.SpecialTrigger { TriggerName = "WinterSeasonRewards" },
        },
        Children = { HubThings.Thing("tree 0", () => WinterTreeMesh.Build(0)), HubThings.Thing("decoration 0", () => WinterTreeMesh.BuildDecoration(0)) },
    };

    /// <summary>Leads to the island behind everybody's back. Whoever jumps off there is home again.</summary>
    static SceneObject Portal()
    {
        const float radius = 3.4f;
        // A fifth of the way along the island; StandingPoint lifts it by 1.2.
        var there = HubPlan.StandingPoint("On the lee", HubPlan.Stage.Island(HubPlan.Lee).At(.2f).Point, 0);
        // The middle lies at 3.4 + 1.2 = 4.6, which leaves the lower rim 1.2 above the ground. The
        // trigger's radius is 2.72, so it stays inside the rim and brushing the frame from outside
        // doesn't count.
        var gate = HubThings.At(StageThings.Gate(radius, LevelColors.White), new(0, radius + 1.2f, 0));
        gate.Add(new SceneObject("Through")
        {
            Tag = PlayerTrigger.SpecialTrigger,
            Components =
            {
                new SphereCollider { Radius = radius * .8f, IsTrigger = true },
                new HubDoor { Through = () => GameEventsManager.CollectTeleportToCustomPoint(there) },
            },
        });
        return new("Portal") { Children = { gate } };
    }
}
