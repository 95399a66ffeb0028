using Brelvo.Game.Level.Design;
using Brelvo.Game.World;

namespace Brelvo.Game.Hub.Look;

/// <summary>What stands in the harbour, as branches that are only looked at: one for each upgrade, by what it is.</summary>
public static class HubThings
{
    /// <summary>The words of data/hub/upgrades.jsonc that matter for the look.</summary>
    public sealed record Entry
    {
        public int Number { get; init; }
        public string Id { get; init; } = "";
        public string Is { get; init; } = "";
        public string Pays { get; init; } = "";
        public LevelColors Colour { get; init; }
        public string Sky { get; init; } = "";
        public string Shows { get; init; } = "";
        public string Track { get; init; } = "";
        public string Playlist { get; init; } = "";
        public string Course { get; init; } = "";
        public string Weapon { get; init; } = "";
        public bool Opened { get; init; }
        public Dictionary<string, int> Needs { get; init; } = [];
        public Dictionary<string, System.Text.Json.JsonElement> Costs { get; init; } = [];
    }

    static Dictionary<string, Mesh> _meshes = [];
    static Entry[]? _entries;
    public static IReadOnlyList<Entry> Entries => _entries ??= DataFile.Read<Entry[]>("hub/upgrades.jsonc");

    public static SceneObject All(StagePlan plan, UpgradeState state, bool winter) =>
        All(plan, entry => entry.Opened ? UpgradeState.Owned : state == UpgradeState.Blocked && entry.Needs.Count == 0 ? UpgradeState.Open : state, winter);

    public static SceneObject All(StagePlan plan, Func<Entry, UpgradeState> state, bool winter)
    {
        var all = new SceneObject("Harbour");
        all.Children.Add([.. HubScenery.Build(plan)]);
        int tree = 0;
        foreach (var thing in plan.Things)
        {
            if (thing.What is Upgrade upgrade)
            {
                var entry = Entries.First(e => e.Id == upgrade.Id);
                var now = state(entry);
                if (entry.Id == "teleport_lee" || entry.Is == "ornament" && now == UpgradeState.Owned) continue;
                if (entry.Is == "tree" && now == UpgradeState.Owned) tree++;
                all.Add(At(Upgrade(entry, now), thing.Position, upgrade.Heading));
            }
        }
        foreach (var island in plan.Road.Where(s => s.Name != null))
            all.Add(Ornaments.Build(plan, island, Entries.Where(e => e.Is == "ornament" && state(e) == UpgradeState.Owned && plan.IslandOf(e.Id) == island).Select(e => e.Id)));
        foreach (var thing in plan.Things)
            if (thing.What is Spot spot && Spot(spot.Id, tree, winter) is { } built) all.Add(At(built, thing.Position, spot.Heading));
        return all;
    }

    /// <summary>An upgrade's ring, and when it is owned what it opened.</summary>
    public static SceneObject Upgrade(Entry entry, UpgradeState state)
    {
        if (entry.Is == "ornament")
            return new(entry.Id) { Children = { Thing($"ring {state}", () => UpgradeRingMesh.Build(state), reach: 70).Scaled(Ornaments.RingSize), At(HubSigns.Over(entry, state), new(0, 2.6f, 0)).Scaled(.5f) } };
        var place = new SceneObject(entry.Id) { Children = { Thing($"ring {state}", () => UpgradeRingMesh.Build(state), reach: state == UpgradeState.Owned ? 100 : 180) } };
        if (state == UpgradeState.Open) place.Add(new SceneObject("Light") { Components = { new Beam { To = new(0, 9, 0), HalfWidth = 1.6f, Material = StageMaterials.Column } } });
        if (state == UpgradeState.Owned && Feature(entry) is { } feature)
        {
            feature.LocalScale = new(Size(entry.Is));
            place.Add(feature);
        }
        if (state != UpgradeState.Owned) place.Add(At(HubSigns.Over(entry, state), new(0, 5.4f, 0)));
        return place;
    }

    /// <summary>Whoever runs by at thirty metres a second must still see what it is.</summary>
    public static float Size(string what) => what switch { "colour" or "sky" or "weapon" or "view" => 1.9f, "music" or "board" or "farm" => 1.6f, "course" => 1.5f, _ => 1.35f };

    public static SceneObject? Feature(Entry entry) => entry.Is switch
    {
        "board" => Board(entry.Shows),
        "colour" => Thing($"colour {entry.Colour}", () => StandMesh.BuildColour(StagePalette.Of(entry.Colour).Glow)),
        "sky" => Thing($"sky {entry.Sky}", () => StandMesh.BuildSky(entry.Sky switch { "dawn" => new(0xFF, 0xC0, 0xA0), "aurora" => new(0x6A, 0xFF, 0xC0), _ => new(0xFF, 0xE0, 0xB0) })),
        "music" => Thing("music", StandMesh.BuildMusic),
        "weapon" => Thing("weapon", StandMesh.BuildWeapon),
        "view" => Thing("view", StandMesh.BuildView),
        "teleporter" => Thing("teleporter", StandMesh.BuildTeleporter),
        "course" => Thing("course start", () => StandMesh.BuildCourseGate(isFinish: false)),
        "farm" => Farm(entry.Pays == "likes" ? Craft.Likes : Craft.Coins, 1),
        "generator" => Generator(),
        _ => null,
    };

    static SceneObject Board(string shows)
    {
        var board = Thing("board", BoardMesh.Build);
        board.Add(HubSigns.OnBoard(shows, Sample(shows)));
        if (shows is "levels" or "time") board.Add(At(Thing("star", () => BoardMesh.BuildStar()), new(0, BoardMesh.Foot + BoardMesh.Height + .95f, 0)));
        return board;
    }

    /// <summary>As long as nobody counts.</summary>
    static string Sample(string shows) => shows switch
    {
        "levels" => "40/40", "time" => "50:00:00", "coins" => "12278710", "losses" => "1204", "likes" => "860", "trophies" => "21/40", "secrets" => "19/31", "items" => "84/340", "rewards" => "4", "research" => "7/54", "upgrades" => "54 / 105", _ => "96/160",
    };

    /// <param name="full">How much has been gathered, up to 1.</param>
    public static SceneObject Farm(Color color, float full)
    {
        var farm = Thing("farm", FarmMesh.BuildFrame);
        farm.Add(At(Thing($"fill {color}", () => FarmMesh.BuildFill(color)), new(0, .72f + FarmMesh.Rise * full, 0)));
        return farm;
    }

    public static SceneObject Generator()
    {
        var machine = Thing("generator", FarmMesh.BuildGenerator);
        var found = At(StageThings.Case(1), new(0, 2.9f, 0));
        SceneObject wide = At(Thing("hoop 1", () => FarmMesh.BuildHoop(1.75f)), new(0, 2.9f, 0)), small = At(Thing("hoop 2", () => FarmMesh.BuildHoop(1.45f)), new(0, 2.9f, 0), 70);
        wide.Add(new Turning { Speed = new(.25f, .5f, 0) });
        small.Add(new Turning { Speed = new(0, -.7f, .3f) });
        machine.Children.Add([found, wide, small]);
        return machine;
    }

    static SceneObject? Spot(string name, int tree, bool winter)
    {
        if (name == "tree")
        {
            var fir = Thing($"tree {tree}", () => WinterTreeMesh.Build(tree));
            if (winter) fir.Add(Thing($"decoration {tree}", () => WinterTreeMesh.BuildDecoration(tree)));
            return fir.Scaled(1.5f);
        }
        if (name == "scanners") return Thing("scanner", StandMesh.BuildScanner).Scaled(1.7f);
        if (name.StartsWith("lens")) return Thing("lens", StandMesh.BuildLens);
        if (name.StartsWith("stash")) return Thing("stash", StandMesh.BuildStash);
        return null;
    }

    static SceneObject Scaled(this SceneObject thing, float size)
    {
        thing.LocalScale = new(size);
        return thing;
    }

    /// <param name="reach">From where it is too small to be missed.</param>
    public static SceneObject Thing(string name, Func<Mesh> build, float reach = 300) =>
        new(name) { Components = { new MeshRenderer { Mesh = _meshes.TryGetValue(name, out var mesh) ? mesh : _meshes[name] = build(), Material = StageMaterials.Thing, Reach = reach } } };

    internal static SceneObject At(SceneObject thing, Vector3 place, float heading = 0)
    {
        (thing.LocalPosition, thing.LocalRotation) = (place, Compass.Look(Compass.Ahead(heading)));
        return thing;
    }
}
