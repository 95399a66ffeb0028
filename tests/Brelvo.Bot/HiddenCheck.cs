/*
 * Checks the stages of a level file by simulated play and prints, for each secret and breakable,
 * whether a run can take it and still pass. Run plans a stage, registers it as a template under
 * its own address and builds one Trial for it. For a hidden thing it picks the nearest route, has
 * moves for that route trained once, and hands both to Find. Find points the route at the thing
 * and varies the moves near it until a run succeeds or the tries are used up.
 */
using Brelvo.Game.Gameplay.HitBonuses;
using Brelvo.Game.Gameplay.Secrets;
using Brelvo.Game.Gameplay.Weapons;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;

namespace Brelvo.Bot;

/// <summary>Whether each secret and each breakable of a level can be struck, and whether one gets home afterwards.</summary>
static class HiddenCheck
{
    /// <summary>
    /// Runs per face, the first of them with the trained moves unchanged.
    /// </summary>
    const int Tries = 25;
    /// <summary>Metres behind a ramp.</summary>
    const float NearEnd = 30;

    public static int Run(string number)
    {
        string level = LevelFile.Find(number);
        var design = LevelFile.Read(level, LevelFile.Normal);
        for (int i = 0; i < design.Stages.Length; i++)
        {
            var plan = CoursePlanner.Plan(design.Stages[i])[0];
            // Indices into plan.Things rather than the things themselves, because Find looks them
            // up in the Taken of an outcome. The trial must therefore get the same list in the
            // same order.
            int[] hidden = [.. Enumerable.Range(0, plan.Things.Count).Where(n => plan.Things[n].What is SecretDesign or BreakableDesign)];
            bool
                locked = hidden.Any(n => plan.Things[n].What is SecretDesign { Locked: true }),
                breakables = hidden.Any(n => plan.Things[n].What is BreakableDesign);
            if (locked != breakables)
                Console.WriteLine(
                    $"{design.Number}/{i + 1} {design.Stages[i].Name}: "
                    + $"{(locked ? "a locked secret without breakables" : "breakables without a locked secret")}");
            if (hidden.Length == 0) continue;
            string address = $"hidden {level} {i}";
            // A for loop has one variable for all its rounds, so a lambda that captured i would
            // build whatever stage i had reached by the time it is called.
            int index = i;
            AssetCatalogue.All.AddTemplate(address, () => StageAssembler.Build(level, index, LevelFile.Normal));
            var trial = new Trial(
                new()
                {
                    LevelName = address, LevelNumber = -1, LevelBase = design.Moves,
                    LevelMusicPlaylist = design.Music, StageReferences = [address],
                    MenuLevelReward = LevelCatalogue.All.Levels.FirstOrDefault(l => l.LevelNumber == design.Number)?.MenuLevelReward,
                },
                0, plan.Things)
            {
                Grow = _ => TakeOtherKeys(plan),
            };
            float speed = design.Moves == LevelInformation.LevelBaseType.Bhop ? 24 : 30;
            List<Route> ways = [.. Route.Of(plan).Select((way, w) => w == 0 ? way : FetchingKeys(way, plan))];
            var known = new Move[ways.Count][];
            // Distances are rounded to whole metres and MinBy keeps the first of equals, so the
            // main road wins a near tie: 4.4 m on the road and 3.6 m on a shortcut both count as
            // 4.
            foreach (int n in hidden)
            {
                // The road comes first; only what is nowhere on it needs a shortcut.
                int way = Enumerable.Range(0, ways.Count).MinBy(w => MathF.Round(ways[w].Tracks.Min(t => Distance(t.Surface, plan.Things[n].Position))));
                // Trained when the first thing needs this route and reused for the others; a route
                // that nothing is nearest to costs no training.
                known[way] ??= new Training(trial, speed).Pass(ways[way], 80)[^1].Plan.Moves;
                Console.WriteLine(
                    $"{design.Number}/{i + 1} {design.Stages[i].Name}: {Name(plan.Things[n].What)}: {Find(trial, plan, ways[way], n, speed, known[way])}");
            }
        }
        return 0;
    }

    static string Name(Thing thing) => thing is SecretDesign s ? s.Id : $"{((BreakableDesign)thing).Look} {thing.Place.Split('(')[^1].TrimEnd(')')}";

    /// <summary>Those of the other stages; the stage's own he has to fetch.</summary>
    static void TakeOtherKeys(StagePlan plan)
    {
        // With 5 keys in the level and 2 in this stage, 3 are collected here, and the lock still
        // waits for the 2 that must be fetched.
        int own = plan.Things.Count(t => t.What is StrikeDesign { Kind: StrikeKind.Key });
        for (int taken = own; taken < KeysController.Instance!.TotalKeys; taken++) GameEventsManager.CollectKey();
    }

    /// <summary>A shortcut may lie behind a lock, and a key in the air behind a ramp.</summary>
    static Route FetchingKeys(Route way, StagePlan plan)
    {
        // Find yields a zero vector when no key fits, hence the comparison with default below. A
        // key fits when it lies past the track's end and less than NearEnd from its line.
        var keys = plan.Things.Where(t => t.What is StrikeDesign { Kind: StrikeKind.Key }).Select(t => t.Position).ToList();
        return way with
        {
            Tracks =
            [
                .. way.Tracks.Select(track =>
                    keys.Find(key => track.Along(key) > track.Length && Distance(track.Surface, key) < NearEnd) is var key && key != default
                        ? new Track(track.Surface, plan.Things, key) { Twin = track.Twin }
                        : track),
            ],
        };
    }

    static string Find(Trial trial, StagePlan plan, Route on, int n, float speed, Move[] known)
    {
        var place = plan.Things[n].Position;
        // Swapping just this track keeps the number of tracks, so the trained moves still match
        // the route by index.
        int at = on.Tracks.Select((t, i) => (Away: Distance(t.Surface, place), i)).MinBy(x => x.Away).i;
        var surface = on.Tracks[at].Surface;
        var ways = new List<(string, Surface)> { ("on the way", surface) };
        if (surface.IsRamp) ways.Add(("on the far face", Far(surface)));
        string best = "NOT FOUND";
        foreach (var (name, face) in ways)
        {
            var tracks = on.Tracks.Select((track, i) => i == at ? new Track(face, plan.Things, place) { Twin = track.Twin } : track).ToList();
            var route = new Route(name, tracks, plan.Gate.Position) { HasKnives = plan.Things.Any(t => t.What is KnifeDesign) };
            // Seeded by the thing's index, so a repeated check throws the same dice, and both
            // faces get the same sequence.
            var dice = new Random(n);
            var plain = new Plan(route, known);
            // Each change starts from the trained plan and not from the previous try, so bad
            // changes don't pile up.
            for (int t = 0; t < Tries; t++)
            {
                var end = trial.Run(t == 0 ? plain : plain.Change(dice, at - 2, at + 1), speed);
                if (!end.Taken.Contains(n)) continue;
                if (end.Passed) return $"{name}{(t > 0 ? $", {t + 1} tries" : "")}";
                // Remembered while the search goes on, since a later try or the far face may still
                // take the thing and pass.
                best = $"{name}, but lost afterwards";
            }
        }
        return best;
    }

    /// <summary>
    /// Measured to 21 points along the line, from 0 to 1 in steps of .05, so it can come out a
    /// little more than the true distance.
    /// </summary>
    static float Distance(Surface s, Vector3 place) => Enumerable.Range(0, 21).Min(i => Vector3.Distance(s.At(i / 20f).Point, place));

    /// <summary>The other face of the same ridge.</summary>
    static Surface Far(Surface s) =>
        s with { Line = [.. Enumerable.Range(0, s.Line.Length).Select(i => s.At(i / (s.Line.Length - 1f), 2).Point)], High = (Side)(-(int)s.High) };
}
