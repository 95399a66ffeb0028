using Brelvo.Game.Gameplay.MoneyCases;
using Brelvo.Game.Level.Stages;
using Brelvo.Game.World;

namespace Brelvo.Game.Level.Design;

/// <summary>
/// Sets a designed stage up as a tree of pieces, sorted into what both modes share and what only one of them has, and
/// bakes it into records.
/// </summary>
public sealed partial class StageAssembler
{
    readonly StageDesign _design;
    readonly Stage _stage;
    readonly SceneObject _root, _cases = new("Money cases");
    readonly HashSet<Material> _dimmed = [];
    /// <summary>Of the skins. Where there are islands the player chooses the colour, so they follow the one that glows now.</summary>
    readonly LevelColors _color;
    bool _isEndless;
    int _seed;

    /// <param name="isFirst">Who loses there has lost nothing yet, so his time begins anew.</param>
    StageAssembler(StageDesign design, bool isFirst = false)
    {
        _design = design;
        _color = design.Course.Any(s => s is Island) ? LevelColors.None : design.Color;
        _stage = new() { StageBuildingConfig = StageTemplates.Config, StageColor = design.Color, RefreshTimerWhenLose = isFirst };
        _root = new(design.Name) { Components = { _stage }, Children = { _cases } };
    }

    /// <summary>For example the third stage of <c>"levels/0002-surf-easy-1.jsonc"</c>, counted from 0, ready to be played.</summary>
    public static SceneObject Build(string level, int index)
    {
        StageDesign[] modes = [LevelFile.Read(level, hard: false).Stages[index], LevelFile.Read(level, hard: true).Stages[index]];
        var plans = CoursePlanner.Plan(modes);
        return new StageAssembler(modes[0], isFirst: index == 0).Assemble((modes[0], plans[0]), (modes[1], plans[1]));
    }

    /// <summary>A stage of an endless run, as hard as the run is now, and by chance left for right.</summary>
    public static SceneObject BuildEndless(string level, int index)
    {
        var band = EndlessLevelController.GetCurrentGrowthInComplexity;
        var stage = LevelFile.Read(
            level,
            band switch
            {
                EndlessLevelGrowthInComplexity.Start => LevelFile.Normal,
                EndlessLevelGrowthInComplexity.Middle => LevelFile.Middle,
                _ => LevelFile.End,
            }).Stages[index];
        if (Chance.Range(0, 2) == 1) stage = stage with { Mirror = !stage.Mirror };
        var plan = CoursePlanner.Plan(stage)[0];
        var built = new StageAssembler(stage) { _isEndless = true }.Assemble((stage, plan), (stage, plan));
        built.Add(new StageObjectsEndlessLevel { Variants = [new(band, [])] }); // the others were never built
        return built;
    }

    /// <summary>One version of a stage alone, to try it.</summary>
    public static SceneObject Build(string level, int index, string version)
    {
        var stage = LevelFile.Read(level, version).Stages[index];
        var plan = CoursePlanner.Plan(stage)[0];
        return new StageAssembler(stage).Assemble((stage, plan), (stage, plan));
    }

    SceneObject Assemble((StageDesign Design, StagePlan Plan) simpleMode, (StageDesign Design, StagePlan Plan) hardMode)
    {
        var (simple, hard) = (simpleMode.Plan, hardMode.Plan);
        SceneObject both = new("Both modes"), onlySimple = new("Simple mode"), onlyHard = new("Hard mode");
        _root.Children.Add([both, onlySimple, onlyHard]);
        _stage.NormalModeGameObjects.Add(onlySimple);
        _stage.HardModeGameObjects.Add(onlyHard);

        Sort(simple.Surfaces, hard.Surfaces, Add, (a, b) => a.Pieces.SequenceEqual(b.Pieces));
        Sort(
            simple.Things.Where(t => t.What.StandsAlone),
            hard.Things.Where(t => t.What.StandsAlone),
            (thing, under) => Site(under).Add(thing),
            (a, b) => a == b);
        if (simple == hard) AddMachines(simpleMode, both);
        else
        {
            AddMachines(simpleMode, onlySimple);
            AddMachines(hardMode, onlyHard);
        }
        if (simple.Gate.What != null) Sort([simple.Gate], [hard.Gate], AddGate, (a, b) => a == b);
        AddCases(simple, _isEndless ? MoneyCaseLevelMode.Endless : MoneyCaseLevelMode.Normal);
        if (!_isEndless) AddCases(hard, MoneyCaseLevelMode.Hard);
        AddPillars(simple, hard);
        _stage.SpawnPoint = _root.Add(BuildingSite.StandingPoint("Spawn Point", simple.Spawn, simple.SpawnHeading));
        if (_design.Intro > 0) AddIntro(simple);
        _stage.Bake();
        return _root;

        void Sort<T>(IEnumerable<T> a, IEnumerable<T> b, Action<T, SceneObject> add, Func<T, T, bool> same)
        {
            List<T> left = [.. b];
            foreach (var part in a)
            {
                int twin = left.FindIndex(p => same(p, part));
                if (twin >= 0) left.RemoveAt(twin);
                add(part, twin >= 0 ? both : onlySimple);
            }
            foreach (var part in left) add(part, onlyHard);
        }
    }
}
