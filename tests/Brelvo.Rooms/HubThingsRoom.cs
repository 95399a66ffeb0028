/*
 * Sets one group of harbour things in a row before a fixed camera. Build picks the group, spaces
 * it to fit and turns it round; Things yields its members. Things writes the owned upgrades into
 * the save values before it makes the first one, because Upgrade then reads the state of each from
 * there.
 */
using Brelvo.Game.Hub;
using Brelvo.Game.Hub.Look;
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Rooms;

public sealed class HubThingsRoom : Room
{
    public override string About => "what stands in the harbour, in all its states: hub-things:rings, machines, boards, stands, small, trees";

    public override void Build(Scene scene)
    {
        AddWorld(scene, LevelColors.LightBlue);
        scene.Add(new SceneObject("Camera")
        {
            LocalPosition = new(0, 6.5f, -21), LocalRotation = Compass.Look(new(0, -.16f, 1)),
            Components = { new Camera { FieldOfView = 60, Effects = new() { Contrast = .35f, Saturation = 1.08f, Vignette = .55f } } },
        });
        scene.Add(new SceneObject("Floor")
        {
            Components = { new MeshRenderer { Mesh = PadMesh.Build(44, 26, 3), Material = StageMaterials.Pad(LevelColors.LightBlue) } },
        });
        // ToList runs the whole iterator here, since the spacing needs the count beforehand.
        var things = Things(Choice == "" ? "rings" : Choice).ToList();
        // Three things stand 9.5 apart; five get 30 / 5 = 6 and stand at -12, -6, 0, 6 and 12. An
        // unknown group yields nothing, and then the loop does not run.
        float step = MathF.Min(9.5f, 30f / things.Count);
        for (int i = 0; i < things.Count; i++)
        {
            things[i].LocalPosition = new((i - (things.Count - 1) / 2f) * step, 0, 0);
            things[i].LocalRotation = Compass.Look(Compass.Ahead(180)); // fronts look to the visitor
            scene.Add(things[i]);
        }
    }

    static IEnumerable<SceneObject> Things(string set)
    {
        // For "rings" only the upgrades that are open from the start are owned, so the others show
        // how they look before they are bought. The other groups own everything.
        SavePolygonValues.BOUGHT_UPGRADES_ID = [.. UpgradeInfo.All.Where(u => set != "rings" || u.Opened).Select(u => u.Id)];
        switch (set)
        {
            case "rings":
                foreach (string id in (string[])["banner_timepassed1", "color_orange", "color_lightblue"]) yield return Upgrade(id);
                break;
            case "machines":
                foreach (string id in (string[])["farm_coins1", "farm_likes1", "generator1", "teleport_quay", "parkour_tide1"]) yield return Upgrade(id);
                break;
            case "boards":
                foreach (string id in (string[])["banner_lvlcompleted", "banner_losescount1", "banner_speedrun1"]) yield return Upgrade(id);
                break;
            case "stands":
                foreach (string id in (string[])["color_orange", "sky_aurora", "music_steps", "weapon_start1", "weapon_start2", "view_quay"])
                    yield return Upgrade(id);
                break;
            case "small":
                // These are small, so they are shown at three times their size. The inner object
                // lifts each by 1 before the scale, which makes 3 in the room, and leaves the
                // outer position free for the row.
                foreach (string quest in (string[])["counted", "weights", "clappers"])
                    yield return new SceneObject(quest)
                    {
                        LocalScale = new(3),
                        Children =
                        {
                            new SceneObject
                            {
                                LocalPosition = new(0, 1, 0),
                                Children = { HubThings.Thing(quest, () => StandMesh.BuildQuestThing(quest)) },
                            },
                        },
                    };
                yield return HubThings.Thing("scanner", StandMesh.BuildScanner);
                yield return HubThings.Thing("stash", StandMesh.BuildStash);
                yield return HubThings.Thing("plaque", StandMesh.BuildPlaque);
                break;
            case "trees":
                // Goes up to and including Levels, so there is one tree more than that number.
                for (int level = 0; level <= WinterTreeMesh.Levels; level++)
                {
                    // A for loop has one variable for all its rounds. The copy keeps the lambdas
                    // on their own level even if they run after the loop has moved on.
                    int now = level;
                    var tree = HubThings.Thing($"tree {now}", () => WinterTreeMesh.Build(now));
                    // Only odd levels wear the decoration, so trees with and without it stand side
                    // by side.
                    if (level % 2 == 1) tree.Add(HubThings.Thing($"decoration {now}", () => WinterTreeMesh.BuildDecoration(now)));
                    yield return tree;
                }
                break;
        }
    }

    static SceneObject Upgrade(string id)
    {
        var upgrade = HubStage.Upgrade(UpgradeInfo.Of(id));
        // The upgrade comes with its place in the harbour. It is set back to the origin of a
        // wrapper, and Build moves the wrapper, so the two positions do not add up.
        var place = new SceneObject(id) { Children = { upgrade.Object } };
        (upgrade.Object.LocalPosition, upgrade.Object.LocalRotation) = (default, Quaternion.Identity);
        // Brings the state up to date before IsUnlocked is asked; only unlocked upgrades have
        // their zone set up.
        upgrade.UpdateState();
        if (upgrade.IsUnlocked) upgrade.Zone.InitializeUnlocked();
        return place;
    }
}
