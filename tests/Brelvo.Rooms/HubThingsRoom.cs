using Brelvo.Game.Hub.Look;
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Rooms;

public sealed class HubThingsRoom : Room
{
    public override string About => "what stands in the harbour, in all its states: hub-things:rings, machines, boards, stands, trees";

    public override void Build(Scene scene)
    {
        AddWorld(scene, LevelColors.LightBlue);
        scene.Add(new SceneObject("Camera")
        {
            LocalPosition = new(0, 6.5f, -21), LocalRotation = Compass.Look(new(0, -.16f, 1)),
            Components = { new Camera { FieldOfView = 60, Effects = new() { Contrast = .35f, Saturation = 1.08f, Vignette = .55f } } },
        });
        scene.Add(new SceneObject("Floor") { Components = { new MeshRenderer { Mesh = PadMesh.Build(44, 26, 3), Material = StageMaterials.Pad(LevelColors.LightBlue) } } });
        var things = Things(Choice == "" ? "rings" : Choice).ToList();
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
        HubThings.Entry Of(string id) => HubThings.Entries.First(e => e.Id == id);
        switch (set)
        {
            case "rings":
                foreach (var state in Enum.GetValues<UpgradeState>()) yield return HubThings.Upgrade(Of("banner_timepassed1"), state);
                break;
            case "machines":
                foreach (float full in (float[])[.05f, .5f, 1]) yield return HubThings.Farm(Craft(full), full);
                yield return HubThings.Generator();
                yield return HubThings.Feature(Of("teleport_quay"))!;
                break;
            case "boards":
                yield return HubThings.Feature(Of("banner_lvlcompleted"))!;
                yield return HubThings.Feature(Of("banner_losescount1"))!;
                foreach (bool isOpen in (bool[])[false, true])
                {
                    var frame = HubThings.Thing($"showcase {isOpen}", () => BoardMesh.BuildShowcase(isOpen));
                    if (isOpen) frame.Add(HubSigns.InShowcase("levels", "23"));
                    yield return new SceneObject("Showcase") { Children = { new SceneObject("Up") { LocalPosition = new(0, 2.6f, 0), Children = { frame } } } };
                }
                break;
            case "stands":
                foreach (string id in (string[])["color_orange", "sky_aurora", "music_steps", "weapon_start1", "view_quay"]) yield return HubThings.Feature(Of(id))!;
                yield return HubThings.Thing("scanner", StandMesh.BuildScanner);
                yield return HubThings.Thing("stash", StandMesh.BuildStash);
                break;
            case "trees":
                for (int level = 0; level <= WinterTreeMesh.Levels; level++)
                {
                    int now = level;
                    var tree = HubThings.Thing($"tree {now}", () => WinterTreeMesh.Build(now));
                    if (level % 2 == 1) tree.Add(HubThings.Thing($"decoration {now}", () => WinterTreeMesh.BuildDecoration(now)));
                    yield return tree;
                }
                break;
        }
    }

    static Color Craft(float full) => full > .4f ? new(0xFF, 0x8C, 0x2C) : new(0xFF, 0x40, 0x80);
}
