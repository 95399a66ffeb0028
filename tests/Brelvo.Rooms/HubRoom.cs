/*
 * Builds the harbour from the words of the choice, which are separated by slashes. The first word
 * picks walking, the menu, a view from above, a shot of the tour or an island, and the others set
 * the colour and what the player owns. Walking hands the stage to a Course and ends there; the
 * other ways add the stage and a fixed camera, whose place, look and field come from one switch.
 * Own fills in the save through a callback.
 */
using Brelvo.Game.Hub;
using Brelvo.Game.Hub.Lobby;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Rewards;
using Brelvo.Game.World;
using Brelvo.Game.Level.Stages;
using Brelvo.Rooms.Movement;

namespace Brelvo.Rooms;

public sealed class HubRoom : Room
{
    public override string About =>
        "the harbour with everything in it: hub walks it, hub:menu, hub:above, hub:quay and the other islands look; add /new, /half, /open or /winter";
    public override float Seconds => 1.5f;

    static readonly LevelColors Color = LevelColors.LightBlue;

    public override void Build(Scene scene)
    {
        // The first word is the place, so walking with a further word needs "walk/new"; "/new"
        // alone would be looked up as an island.
        string[] words = Choice.Split('/', StringSplitOptions.RemoveEmptyEntries);
        // Enum.TryParse also accepts numbers, so words that start with a digit, such as the number
        // of a shot, are kept from becoming colours. Case matters: "Purple" is found, "purple" is
        // not.
        var color = words.Select(w => !char.IsDigit(w[0]) && Enum.TryParse(w, out LevelColors c) ? c : LevelColors.None)
            .FirstOrDefault(c => c != LevelColors.None, Color);
        AddWorld(scene, color);
        // Needs AddWorld before it, since First throws when the scene holds no LevelHorizon.
        scene.Children.SelectMany(c => c.All<LevelHorizon>()).First().Show(level: 0);
        var plan = HubPlan.Stage;
        // Registered before the handlers are added. The values are set when the callbacks run, not
        // here.
        SaveManager.OnDatabaseLoaded.Add(() => Own(words));
        scene.Add(new SceneObject("Levels and texts") { Components = { new LevelsHandler(), new LocalizationManager() } });
        var root = HubStage.Build();

        if (words.Length == 0 || words[0] == "walk")
        {
            scene.Add(new SceneObject("Course")
            {
                Components = { new Course(LevelInformation.LevelBaseType.Bhop, plan.Spawn, plan.SpawnHeading) { Stage = root } },
            });
            return;
        }
        if (words[0] == "menu") scene.Add(LobbyRoomController.Build());
        scene.Add(root);
        root.Get<Stage>()!.SetColor(color);
        var quay = plan.Island("quay").Line[0];
        // The order of the cases matters: the last one takes whatever is left as the name of an
        // island. A view needs a number as its second word.
        var (place, look, field) = words[0] switch
        {
            "menu" => (LobbyRoomController.Eye, LobbyRoomController.LookAt - LobbyRoomController.Eye, 66f),
            "above" => (quay + new Vector3(-20, 420, 118), new Vector3(-.0005f, -1, 0), 80f),
            var view when view.StartsWith("view") => Shot(quay, view, int.Parse(words[1])),
            var name => Eye(plan, name),
        };
        if (words[0] == "above") AddNumbers(scene, plan);
        scene.Add(new SceneObject("Camera")
        {
            LocalPosition = place, LocalRotation = Compass.Look(look),
            Components =
            {
                new Camera
                {
                    // From 420 above the quay the haze and the sea would hide the plan, so this
                    // view gets its own shader values and no sky.
                    FieldOfView = field, Values = words[0] == "above" ? Clear() : null,
                    ShowsSky = words[0] != "above", Background = new(10, 16, 30),
                    Effects = new() { Contrast = .35f, Saturation = 1.08f, Vignette = .55f },
                },
            },
        });
    }

    /// <summary>Everything, unless a word says less.</summary>
    static void Own(string[] words)
    {
        bool isNew = words.Contains("new") || words.Contains("open");
        // What is Opened is owned in each case. "new" and "open" stop there, even beside "half";
        // "half" adds the numbers up to 20 and 40 to 72, so 50 is owned and 30 is not.
        SavePolygonValues.BOUGHT_UPGRADES_ID =
        [
            .. UpgradeInfo.All.Where(u => u.Opened || !isNew && (!words.Contains("half") || u.Number is <= 20 or > 39 and < 73))
                .Select(u => u.Id),
        ];
        SavePolygonValues.CURRENT_SEASON_ID = SavePolygonValues.CURRENT_BOUGHT_SEASON_ID = words.Contains("winter") ? 1 : 0;
        SavePolygonValues.LAST_SEASON_CHANGE = Clock.Utc;
        // Buys nothing further, but raises the progress counts to 99, for conditions that ask for
        // progress.
        if (words.Contains("open"))
        {
            GameProgressStats.levelsCompleted = GameProgressStats.completedAchivementsRewards = 99;
            GameProgressStats.countCompletedSecrets = GameProgressStats.completedGoldRewards = 99;
        }
    }

    /// <summary>Lying flat, to be read from above.</summary>
    static void AddNumbers(Scene scene, StagePlan plan)
    {
        // Parts of the road without a name get no label. The text lies beside the island, at 0.62
        // of its width from the middle, where 0.5 is the edge.
        foreach (var island in plan.Road)
            if (island.Name != null)
                scene.Add(new WorldCanvas
                {
                    Width = 300, Height = 40, MetresPerUnit = .42f, PixelsPerUnit = 1,
                    LocalPosition = island.Middle + new Vector3(island.Width * .62f, 20, 0),
                    LocalRotation = Compass.Look(new(-.0005f, -1, 0)),
                    Children = { new Label { Text = island.Name, Style = Theme.Type.Title, Tone = Theme.Accent.Bright, Place = Anchor.Center } },
                });
        foreach (var thing in plan.Things)
            if (thing.What is Upgrade upgrade)
                scene.Add(new WorldCanvas
                {
                    Width = 60, Height = 40, MetresPerUnit = .3f, PixelsPerUnit = 1,
                    LocalPosition = thing.Position + new Vector3(0, 24, 0), LocalRotation = Compass.Look(new(-.0005f, -1, 0)),
                    Children = { new Label { Text = $"{UpgradeInfo.Of(upgrade.Id).Number}", Style = Theme.Type.NumeralLarge, Place = Anchor.Center } },
                });
    }

    static ShaderValues Clear()
    {
        var values = new ShaderValues();
        values.Set("hazePerMetre", 0f);
        // Puts the sea far below everything that is looked at.
        values.Set("seaHeight", -4000f);
        return values;
    }

    /// <summary>A shot of the tour, half way through.</summary>
    static (Vector3, Vector3, float) Shot(Vector3 quay, string view, int number)
    {
        // Shots are counted from 1 in the choice and from 0 in the list.
        var shot = HubZones.All.Views[view].Shots[number - 1];
        // Half way through, the look lies between its start and its end. All three vectors are
        // measured from the quay, so it cancels out of the direction.
        return (quay + shot.From, (shot.Look + shot.To) / 2 - shot.From, 60);
    }

    /// <summary>From eye height at the edge where one arrives; "garden-120" turns the look.</summary>
    static (Vector3, Vector3, float) Eye(StagePlan plan, string name)
    {
        // The parts are separated by "@": "garden@120@40" stands 40 from the middle at heading
        // 120. Without them the eye stands 27 away, on the side of the first point of the island's
        // line.
        string[] parts = name.Split('@');
        var island = plan.Island(parts[0]);
        var middle = island.Middle;
        float
            from = parts.Length > 1 ? float.Parse(parts[1]) : Compass.Of(island.Line[0] - island.Line[1]),
            away = parts.Length > 2 ? float.Parse(parts[2]) : 27;
        var place = middle + Compass.Ahead(from) * away + Vector3.UnitY * 2.4f;
        // Y is set to 0 after the subtraction, so the look stays level whatever the heights are.
        return (place, (middle + Vector3.UnitY * 2.6f - place) with { Y = 0 }, 80);
    }
}
