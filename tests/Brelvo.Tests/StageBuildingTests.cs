/*
 * Checks that a stage, built from a level file or put together by hand, runs with the pieces,
 * colours, patterns and forces that its design asks for. Design writes a one-stage level file,
 * lets StageAssembler build it and passes the result to Play, which adds it to the current scene
 * and initializes it for one mode; the tests then look at the components below the stage. Two
 * tests read real level files instead and compare the built objects with what CoursePlanner plans
 * from the same file. The equipped patterns are static state, so the tests equip them before they
 * build.
 */
using Brelvo.Game.Cases;
using Brelvo.Game.Gameplay.MoneyCases;
using Brelvo.Game.Gameplay.Platforms;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Level.Stages;
using Brelvo.Game.Level.Stages.Records;
using Brelvo.Game.Menu.Selection;
using Brelvo.Game.World;

namespace Brelvo.Tests;

public class StageBuildingTests : Fresh
{
    /// <summary>
    /// The stage is added to the scene before it is initialized, and the caller gets the component
    /// rather than the object, so that it can initialize or recolour it again.
    /// </summary>
    static Stage Play(SceneObject stage, LevelMode mode)
    {
        Scenes.Current.Add(stage);
        stage.Get<Stage>()!.Initialize(mode, initMoneyCases: true, gameplayActivateStage: true);
        return stage.Get<Stage>()!;
    }

    /// <summary>
    /// The course is the inside of a JSON array, pasted into a level with a single stage of the
    /// colour Blue; tests that expect a Blue material rely on that. The file is deleted right after
    /// the build, so a stage made here can't be built from it a second time.
    /// </summary>
    static Stage Design(string course, LevelMode mode)
    {
        var file = Path.GetTempFileName();
        File.WriteAllText(file, $$"""
            { "number": 1, "key": "k", "id": "K", "moves": "surf", "difficulty": "easy",
              "stages": [{ "name": "A", "idea": "", "color": "Blue", "course": [{{course}}] }] }
            """);
        var stage = StageAssembler.Build(file, 0);
        File.Delete(file);
        return Play(stage, mode);
    }

    /// <summary>
    /// Joins the names in the order in which All finds them and keeps duplicates, so a comparison
    /// with this string checks number and order too: two running pads give "Pad, Pad". Pieces of
    /// the other mode are below the stage as well but don't run.
    /// </summary>
    static string Running<T>(Stage stage) where T : Component => string.Join(", ", stage.Object.All<T>().Where(c => c.IsRunning).Select(c => c.Object.Name));

    [Theory]
    [InlineData(LevelMode.Simple, "Deck, Ramp", "Money case Common, Money case Rare")]
    [InlineData(LevelMode.Hard, "Deck, Pad, Pad", "Money case Common")]
    public void Each_mode_has_exactly_its_pieces_and_cases(LevelMode mode, string pieces, string cases)
    {
        // Pieces marked normal belong to Simple and those marked hard to Hard, while unmarked ones
        // run in both. Simple thus gets the deck and the ramp with both cases, Hard the deck and
        // two pads with the common case.
        var stage = Design("""
            { "deck": 20, "on": [{ "case": "common" }, { "case": "rare", "only": "normal" }] },
            { "ramp": 60, "dip": 0, "only": "normal" }, { "pads": 2, "only": "hard" }, { "portal": 20 }
            """, mode);
        Assert.Equal(pieces, Running<Platform>(stage));
        Assert.Equal(cases, Running<MoneyCase>(stage));
        Assert.Single(stage.Object.All<TransitionEffects>(), g => g.IsRunning);
        // A second initialization must leave the same pieces running, neither doubled nor mixed
        // with those of the other mode.
        stage.Initialize(mode, true, true);
        Assert.Equal(pieces, Running<Platform>(stage));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Endless_runs_show_one_variant_of_the_band_and_none_of_the_other_modes()
    {
        SceneObject start = new("Start"), middle = new("Middle"), simple = new("Simple"), hard = new("Hard");
        var variants = new StageObjectsEndlessLevel
        {
            Variants = [new(EndlessLevelGrowthInComplexity.Start, [start]), new(EndlessLevelGrowthInComplexity.Middle, [middle])],
        };
        var stage = Play(new SceneObject
        {
            Components =
            {
                variants,
                new Stage
                {
                    StageBuildingConfig = StageTemplates.Config,
                    NormalModeGameObjects = { simple },
                    HardModeGameObjects = { hard },
                },
            },
            Children = { start, middle, simple, hard },
        }, LevelMode.Endless);
        // One frame passes before the check, so that the variant which was not chosen has had time
        // to be destroyed. The objects of the other modes are checked for being inactive, not for
        // being destroyed.
        Frames(1);
        Assert.Equal((true, true, false, false), (middle.IsDestroyed, start.IsActive, simple.IsActive, hard.IsActive));
        Assert.True(stage.IsInitialized);
    }

    [Fact]
    public void The_patterns_that_the_player_wears_are_what_he_sees()
    {
        // Both are worn at once because each belongs to another kind of platform: scales shows on
        // the ramp and frost on the pad. The second half of each material name is the stage's
        // colour.
        foreach (string worn in (string[])["scales", "frost"]) PlatformPatterns.Equip(PlatformPatterns.GetInfoByID(PlatformPattern.Of(worn).Id)!);
        var stage = Design("""{ "deck": 20 }, { "ramp": 60 }, { "pads": 2 }, { "portal": 20 }""", LevelMode.Simple);
        string Seen(string name) => stage.Object.All<MeshRenderer>().First(r => r.Object.Name == name).Material!.Name;
        Assert.Equal(("scales Blue", "frost Blue"), (Seen("Ramp"), Seen("Pad")));
    }

    [Fact]
    public void The_harbour_wears_them_in_the_colour_that_it_is_given()
    {
        PlatformPatterns.Equip(PlatformPatterns.GetInfoByID(PlatformPattern.Of("scales").Id)!);
        var stage = Design("""{ "island": "quay", "size": [40, 40] }, { "ramp": 60 }, { "portal": 20 }""", LevelMode.Simple);
        stage.SetColor(LevelColors.Red);
        Assert.Equal("scales Red", stage.Object.All<Platform>().First(p => p.PlatformType == PlatformType.Surf).Renderer!.Material!.Name);

        // The same patterns are shown outside a stage by ViewPatternWorld. Only scales was
        // equipped here, so the bhop renderer shows cracks, which is worn when nothing else was
        // chosen.
        MeshRenderer ramp = new(), pad = new();
        Live(new ViewPatternWorld { ViewSurfPatterns = ramp, ViewBhopPatterns = pad });
        PlatformPatterns.UpdateColor(LevelColors.Green);
        Assert.Equal(("scales Green", "cracks Green"), (ramp.Material!.Name, pad.Material!.Name));
    }

    [Theory, InlineData("0005-surf-intermediate-1"), InlineData("2003-bhop-easy-3")]
    public void No_pillar_stands_between_the_player_and_what_comes_next(string level)
    {
        // For each step of the road this looks from the last point on one surface to the first
        // point on the next, and no pillar vertex may come nearer than 8 to that line.
        for (int i = 0; i < 3; i++)
        {
            var plan = CoursePlanner.Plan(LevelFile.Read($"levels/{level}.jsonc", false).Stages[i])[0];
            var pillars = StageAssembler.Build($"levels/{level}.jsonc", i).All<MeshRenderer>().Single(r => r.Object.Name == "Pillars").Mesh!;
            for (int k = 1; k < plan.Road.Count; k++)
            {
                Vector3 eye = plan.Road[k - 1].Line[^1], way = Vector3.Normalize(plan.Road[k].Line[0] - eye);
                float length = Vector3.Distance(plan.Road[k].Line[0], eye);
                // The dot product gives how far along the line a vertex lies, and what remains
                // after taking that part away is its distance from the line. With a gap of 20, a
                // vertex 10 ahead and 5 aside fails the test, while one 9 aside, or one 25 ahead
                // and thus past the landing, does not.
                Assert.DoesNotContain(pillars.Vertices, v =>
                    v.Position - eye is var to && Vector3.Dot(to, way) is var ahead
                        && ahead > 0 && ahead < length && (to - way * ahead).Length() < 8);
            }
        }
    }

    [Fact]
    public void Pieces_are_rebuilt_where_they_were_designed()
    {
        const string level = "levels/0006-surf-intermediate-3.jsonc"; // ramps, lanes, pads and walls
        for (int i = 0; i < 5; i++)
        {
            var plans = CoursePlanner.Plan(LevelFile.Read(level, false).Stages[i], LevelFile.Read(level, true).Stages[i]);
            var stage = Play(StageAssembler.Build(level, i), LevelMode.Simple);
            // Obstacles are left out, and so are the pieces that don't run in Simple mode, because
            // the list has to match the surfaces of the first plan exactly.
            var built = stage.Object.All<StageBuildObject>().Where(p => p.IsRunning && p is not ObstacleBuild).ToList();
            foreach (var piece in plans[0].Surfaces.SelectMany(s => s.Pieces))
            {
                var twin = built.Find(b => b.Id == (int)piece.Kind && Vector3.Distance(b.Object.Position, piece.Position) < .01f);
                Assert.NotNull(twin);
                // The position was matched above, so this compares one corner to check size and
                // rotation. The built piece is a unit box scaled to its size, whose corner is at
                // one half on each axis; for an unrotated piece of size (4, 2, 10) both sides must
                // give its position plus (2, 1, 5).
                Assert.True(Vector3.Distance(twin.Object.ToWorld(Vector3.One / 2), piece.Position + Vector3.Transform(piece.Size / 2, piece.Rotation)) < .02f);
                // Each match is used up, so two equal pieces in the plan need two built ones, and
                // whatever is left at the end was built without being planned.
                built.Remove(twin);
            }
            Assert.Empty(built);
            stage.Object.DestroyNow();
        }
    }

    [Fact]
    public void Gates_and_platforms_wear_the_colours_they_are_told()
    {
        var stage = Design("""{ "deck": 20 }, { "ramp": 60 }, { "portal": 20 }""", LevelMode.Simple);
        static Material Worn(LevelColors color) => PlatformPatterns.EquipedSurfPlatformPattern.GetCachedVariant(color)!.CachedMaterial;
        var gate = stage.Object.All<TransitionEffects>().Single();
        var ramp = stage.Object.All<Platform>().First(p => p.PlatformType == PlatformType.Surf);
        // Recolouring the gates must not touch the platforms: the ramp keeps the Blue of its
        // level.
        stage.ChangeTransitionsColors(LevelColors.Red, isFinish: false);
        Assert.Contains(gate.Object.All<MeshRenderer>(), r => r.Material == StageMaterials.Gate(LevelColors.Red));
        Assert.Equal(Worn(LevelColors.Blue), ramp.Renderer!.Material);
        stage.SetColor(LevelColors.Green);
        // None is no colour to change to, so the ramp stays Green, both in its PlatformColor and
        // in its material.
        stage.SetColor(LevelColors.None);
        Assert.Equal((LevelColors.Green, Worn(LevelColors.Green)), (ramp.PlatformColor, ramp.Renderer.Material));
    }

    /// <summary>
    /// The usual force is 30. A designed force that is off by .005 counts as the usual one and
    /// becomes exactly 30, while one that is off by .02 is kept as designed.
    /// </summary>
    [Theory]
    [InlineData(30.005f, 30)]
    [InlineData(30.02f, 30.02f)]
    public void A_pad_keeps_its_own_force_unless_it_is_the_usual_one(float designed, float force)
    {
        var stage = Design($$"""{ "deck": 20 }, { "pads": 1, "kind": "mega", "force": {{designed}} }, { "portal": 20 }""", LevelMode.Simple);
        Assert.Equal(force, stage.Object.All<BhopMegaJumpPlatform>().Single().GetForce);
    }

    class Crate : StageBuildObject;

    [Fact]
    public void Equal_pieces_below_another_are_kept_once()
    {
        // The local function shares its name with the component class: Crate(1, ...) makes a whole
        // object, new Crate() only the component. Each call makes a material of its own, whereas
        // the objects from Same share one.
        SceneObject Crate(float x, LevelColors color) =>
            new()
            {
                LocalPosition = new(x, 0, 0),
                Components = { new Crate(), new MeshRenderer { Material = new Material(new("surface")) { Name = color.ToString() } } },
            };
        var shared = new Material(new("surface"));
        SceneObject Same(float x) => new() { LocalPosition = new(x, 0, 0), Components = { new Crate(), new MeshRenderer { Material = shared } } };
        var top = new Crate();
        var holder = new SceneObject
        {
            Children =
            {
                new SceneObject
                {
                    Components = { top },
                    Children = { Same(1), Same(1), Same(1.000001f), Same(2), Crate(1, LevelColors.Red) },
                },
            },
        };
        top.CacheChildren();
        // Three of the shared-material crates lie at 1, one of them off by a rounding error, and
        // are kept once; the one at 2 differs in place. The red one is also at 1 but has another
        // material, so it stays as the third entry.
        Assert.Equal([1f, 2f, 1f], new CachedGameObject(top, holder).ChildrenGameObjects.Select(c => c.Values.CachedPosition.X));
        Assert.False(top.ContainsChildren);
    }
}
