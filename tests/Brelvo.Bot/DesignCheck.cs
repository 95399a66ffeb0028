/*
 * Tests level files by letting simulated players ride them, and prints what they find. Run picks
 * stages and versions and hands each to Stage, which registers the built stage as a template,
 * trains a rider on every route and speed, and then sends a crowd along the first plan that
 * passed. Only a road that can't be passed makes the exit code 1; clashes and lost side routes are
 * merely printed. Boosts is a separate experiment on a made-up ramp, and Growth works out the
 * values that an endless run has reached after a number of stages.
 */
using Brelvo.Game.Gameplay;
using Brelvo.Game.Gameplay.Ghosts;
using Brelvo.Game.Gameplay.Hazards;
using Brelvo.Game.Gameplay.HitBonuses;
using Brelvo.Game.Gameplay.Turrets;
using Brelvo.Game.Gameplay.Weapons;
using Brelvo.Game.Gameplay.Zones;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Player;
using System.Text.Json;

namespace Brelvo.Bot;

/// <summary>Rides a level that the catalogue doesn't list yet: straight from its file, one stage and version after the other.</summary>
static class DesignCheck
{
    /// <summary>
    /// The most attempts that the training gets for one route at one speed.
    /// </summary>
    const int Tries = 60;
    /// <summary>Simulated players who try what was found; none for a quick answer.</summary>
    static int Crowd = 20;

    public static int Run(string level, string stages, string versions, bool quick = false)
    {
        // The field is static, so the crowd stays away for later calls in this process as well.
        if (quick) Crowd = 0;
        var head = LevelFile.Read(level, LevelFile.Normal);
        bool endless = head.Endless, ok = true;
        // Stages are counted from 1 in the argument and from 0 in the code: "1,3" chooses the
        // indices 0 and 2. Blanks after a comma aren't trimmed.
        var chosen = Enumerable.Range(0, head.Stages.Length).Where(i => stages is "" or "all" || stages.Split(',').Contains($"{i + 1}")).ToList();
        if (chosen.Count == 0) throw new ArgumentException($"{level} has no stage {stages}.");
        foreach (int i in chosen)
        {
            string before = "";
            foreach (string version in versions
                is "" ? endless ? [LevelFile.Normal, LevelFile.Middle, LevelFile.End] : [LevelFile.Normal, LevelFile.Hard] : versions.Split(','))
            {
                var design = LevelFile.Read(level, version);
                var stage = design.Stages[i];
                string same = Signature(CoursePlanner.Plan(stage)[0]);
                // A version that lays out the same course as the one before is skipped. In an
                // endless level it is ridden all the same, since each version is met at other
                // counts and so at other speeds.
                if (same == before && !endless) continue;
                before = same;
                // Stage stands on the right of &=, which doesn't short-circuit: the remaining
                // stages are still ridden after one has failed.
                ok &= Stage(level, design, i, version, endless);
            }
        }
        return ok ? 0 : 1;
    }

    /// <summary>
    /// Two plans count as the same when surface pieces and obstacles agree to two decimals. Other
    /// things, such as knives or zones, don't enter, so a version that differs only in those is
    /// taken for a repetition.
    /// </summary>
    static string Signature(StagePlan plan) =>
        string.Join(';', plan.Surfaces.SelectMany(s => s.Pieces).Select(p => $"{p.Position:F2}{p.Size:F2}"))
            + string.Join(
                ';',
                plan.Things.Where(t => t.What is ObstacleDesign)
                    .Select(t => $"{t.Position:F2}{t.Other:F2}{((ObstacleDesign)t.What).Size}"));

    static bool Stage(string level, LevelDesign design, int i, string version, bool endless)
    {
        var stage = design.Stages[i];
        var plan = CoursePlanner.Plan(stage)[0];
        string name = $"{design.Number}/{i + 1} {version} \"{stage.Name}\"", address = $"design {level} {i} {version}";
        foreach (var (a, b) in Clash.Find(plan))
            Console.WriteLine($"{name}: CLASH of surfaces {plan.Surfaces.ToList().IndexOf(a) + 1} and {plan.Surfaces.ToList().IndexOf(b) + 1}");
        // The trial finds the stage by this address, as the catalogue would give it for a listed
        // level. Level, index and version are all in it, so that no two stages share one.
        AssetCatalogue.All.AddTemplate(address, () => StageAssembler.Build(level, i, version));
        var info = new LevelInformation
        {
            LevelName = name, LevelNumber = -1, LevelBase = design.Moves, LevelMusicPlaylist = design.Music, StageReferences = [address],
        };
        // How far an endless run has come where this version is met.
        int[] counts = !endless ? [0] : version == LevelFile.Normal ? [0, 9] : version == LevelFile.Middle ? [10, 24] : [25, 40, 60];
        bool ok = true;
        // One trial serves all counts, routes and speeds of the stage; only Grow is exchanged, and
        // it must be set before the training of that count begins.
        var trial = new Trial(info, 0, plan.Things);
        foreach (int count in counts)
        {
            float[] speeds = endless ? [Growth.StartSpeed(design.Moves, count)] : design.Moves == LevelInformation.LevelBaseType.Bhop ? [24, 50] : [30, 60];
            trial.Grow = endless ? player => Growth.Apply(player, design.Moves, count) : null;
            foreach (var route in Route.Of(plan))
                foreach (float speed in speeds)
                {
                    var training = new Training(trial, speed);
                    var tries = training.Pass(route, Tries);
                    // The last attempt decides: the route counts as passed when that one came
                    // through.
                    var end = tries[^1].Outcome;
                    bool road = route.Name == Route.Road;
                    // A side route that isn't found is reported but doesn't fail the stage.
                    ok &= end.Passed || !road;
                    // Read before Improve goes on training, so it tells how many tries the first
                    // success took.
                    int needed = training.Tries;
                    float best = 0;
                    int beginners = 0, good = 0;
                    // Where the beginners were lost, by surface counted from 1 with the reason
                    // behind it: index 2 and a shot give the key "3shot".
                    var falls = new SortedDictionary<string, int>();
                    if (end.Passed)
                    {
                        // Only the fastest start of a level that isn't endless is polished;
                        // elsewhere best stays 0 in the report.
                        if (speed == speeds[^1] && !endless && Crowd > 0) { training.Improve(tries, 40); best = tries[^1].Outcome.Seconds; }
                        // The crowd follows the earliest plan that passed, not the polished one.
                        var calm = tries.First(t => t.Outcome.Passed).Plan;
                        for (int n = 0; n < Crowd; n++)
                        {
                            var run = trial.Run(calm, speed, Hand.Beginner(n));
                            if (run.Passed) beginners++;
                            else
                                falls[$"{run.Surface + 1}{(run.IsShot ? "shot" : run.IsShut ? "shut" : "")}"] =
                                    falls.GetValueOrDefault($"{run.Surface + 1}{(run.IsShot ? "shot" : run.IsShut ? "shut" : "")}")
                                    + 1;
                            if (trial.Run(calm, speed, Hand.Good(n)).Passed) good++;
                        }
                    }
                    // If nothing passed, FirstOrDefault yields an empty pair without an outcome,
                    // and the last failed attempt is described in its place.
                    var first = tries.FirstOrDefault(t => t.Outcome.Passed).Outcome ?? end;
                    // Counts per kind what the ride took, such as "Key 2/3". The index n is the
                    // thing's place in plan.Things, and Taken uses the same numbers, so the list
                    // must not be filtered before it is numbered.
                    string taken = string.Join(
                        ' ',
                        plan.Things.Select((t, n) => (t, n))
                            .Where(
                                x => x.t.What is StrikeDesign or KnifeDesign or RobotDesign or WalkerDesign or TurretDesign or ZoneDesign)
                            .GroupBy(x => Kind(x.t.What)).Select(g => $"{g.Key} {g.Count(x => first.Taken.Contains(x.n))}/{g.Count()}"));
                    // Helpers gives float.MaxValue as the opening time of a curtain that stayed
                    // closed, so its margin lies far beyond a million and is shown as SHUT.
                    taken += string.Concat(first.Curtains.Select(
                        c =>
                            $" {c.Curtain.GetType().Name} {(c.Margin > 1e6f || c.Margin < -1e6f ? "SHUT" : $"open {c.Margin:F1} s before")}"));
                    if (plan.Things.Any(t => t.What is TurretDesign)) taken += $" shots {first.Shots}{(first.IsShot ? " HIT" : "")}";
                    if (first.IsShut) taken += " RAN INTO A CURTAIN";
                    if (stage.Lava > 0) taken += $" heat {first.Heat:F0} m";
                    // The times stand in the order of the plan, so the span printed below runs
                    // from the first ring on the course to the last one reached.
                    float[] rings =
                    [
                        .. plan.Things.Select((t, n) => (t, n))
                            .Where(x => x.t.What is ZoneDesign && first.Times.ContainsKey(x.n)).Select(x => first.Times[x.n]),
                    ];
                    if (rings.Length > 1) taken += $" rings {rings[^1] - rings[0]:F1} s";
                    if (design.Pass == LevelInformation.PassWay.KillEnemies)
                        taken += $" rounds {string.Join('+', Rounds(trial, tries.FirstOrDefault(t => t.Outcome.Passed).Plan ?? new(route), speed, plan))}";
                    // The numbers, from 1, of the moves that use a knife: "2,5" for the second and
                    // the fifth.
                    string knives = string.Join(
                        ',',
                        tries.FirstOrDefault(t => t.Outcome.Passed).Plan?.Moves.Select((m, n) => m.Knife ? $"{n + 1}" : "")
                            .Where(x => x != "")
                            ?? []);
                    // One line of JSON for each count, route and speed. The shares are whole
                    // percents, 7 of 20 giving 35, and Math.Max keeps an empty crowd from dividing
                    // by zero.
                    Console.WriteLine(JsonSerializer.Serialize(new
                    {
                        stage = name, at = count, route = route.Name,
                        speed,
                        passed = end.Passed, tries = needed, seconds = MathF.Round(first.Seconds, 1), best = MathF.Round(best, 1),
                        beginner = beginners * 100 / Math.Max(Crowd, 1), good = good * 100 / Math.Max(Crowd, 1),
                        lostBehind = end.Passed ? 0 : end.Surface + 1, of = route.Tracks.Count,
                        end = end.Passed ? "" : $"{end.End:F0}",
                        out_speed = MathF.Round(end.Speed),
                        taken,
                        knives,
                        falls = string.Join(' ', falls.Select(f => $"{f.Key}:{f.Value}")),
                    }));
                }
        }
        return ok;
    }

    /// <summary>How many watchmen are struck in each round, riding where they walk, each time after those that are left.</summary>
    static List<int> Rounds(Trial trial, Plan way, float speed, StagePlan plan)
    {
        // Walkers that are deadly to touch are left out, as they aren't there to be struck.
        int[] all = [.. Enumerable.Range(0, plan.Things.Count).Where(i => plan.Things[i].What is WalkerDesign { Deadly: false })];
        var left = all.ToHashSet();
        var struck = new List<int>();
        // Each round rides the same plan with another seed, and twelve rounds are the limit in
        // case one of them is never reached.
        for (int seed = 0; left.Count > 0 && struck.Count < 12; seed++)
        {
            var end = trial.Run(way, speed, Hand.Good(seed));
            int before = left.Count;
            // Only those still left are removed, so a watchman struck twice counts once: five of
            // them may give 3+1+1.
            left.ExceptWith(end.Taken);
            struck.Add(before - left.Count);
        }
        foreach (int i in left) Console.WriteLine($"never struck: {plan.Things[i].What.Place} at {plan.Things[i].Position:F0}");
        return struck;
    }

    static string Kind(Thing thing) => thing switch { StrikeDesign s => s.Kind.ToString(), KnifeDesign k => $"{k.Kind} knife", _ => thing.GetType().Name };

    /// <summary>How far each push carries off a long ramp's end, back down to the same height.</summary>
    public static int Boosts()
    {
        string file = Path.GetTempFileName();
        File.WriteAllText(
            file,
            """
            {
                "number": 1, "key": "k", "id": "K", "moves": "surf", "difficulty": "easy",
                "stages": [{
                    "name": "A", "idea": "", "color": "Blue",
                    "course": [{ "deck": 20 }, { "ramp": 150, "gap": 8, "fall": 3 }, { "ramp": 100, "gap": 900 }, { "portal": 20 }]
                }]
            }
            """);
        var design = LevelFile.Read(file, LevelFile.Normal);
        AssetCatalogue.All.AddTemplate("boosts", () => StageAssembler.Build(file, 0, LevelFile.Normal));
        var trial = new Trial(new() { LevelName = "B", LevelNumber = -1, LevelBase = design.Moves, LevelMusicPlaylist = "Long Ramp", StageReferences = ["boosts"] }, 0);
        var route = Route.Of(CoursePlanner.Plan(design.Stages[0])[0])[0];
        // The ride without a push comes first, as the measure for the others.
        foreach (string push in (string[])["none", .. Brelvo.Game.Player.Boosts.Names])
            foreach (float speed in (float[])[30, 45, 60])
            {
                trial.Test = push == "none" ? null : push;
                var end = trial.Run(new Plan(route), speed);
                // The first point of the path beyond 180.5 on either axis is taken as the ramp's
                // end, and everything after it as the flight.
                int left = Array.FindIndex(end.Path, p => p.Z > 180.5f || p.X > 180.5f);
                var edge = end.Path[left];
                var flight = end.Path[left..];
                float top = flight.Max(p => p.Y);
                // The search begins ten points into the flight, so that a dip right at the edge
                // isn't taken for the way back down.
                int down = Array.FindIndex(flight, 10, p => p.Y < edge.Y), ten = Array.FindIndex(flight, 10, p => p.Y < edge.Y - 10);
                // Who never comes down that far is measured at the last point of his path.
                if (down < 0) down = flight.Length - 1;
                if (ten < 0) ten = flight.Length - 1;
                // Points are one fixed step apart, so an index times the step gives seconds. The
                // distance to 10 m lower sets both heights to 0 and so is measured along the
                // ground.
                Console.WriteLine(
                    $"{push,-8} at {speed}: rises {top - edge.Y:F0} m, "
                    + $"{Vector3.Distance(flight[down], edge):F0} m and {down * Clock.FixedStep:F1} s to the same height, "
                    + $"{Vector3.Distance(flight[ten] with { Y = 0 }, edge with { Y = 0 }):F0} m to 10 m lower");
            }
        return 0;
    }
}

/// <summary>What an endless run adds with each stage.</summary>
static class Growth
{
    /// <summary>
    /// Grows evenly: a start of 24 with 0.5 for each stage gives 29 after ten. A count of 0 leaves
    /// the level's own speed.
    /// </summary>
    public static float StartSpeed(LevelInformation.LevelBaseType moves, int count)
    {
        var settings = LevelPlayerSettings.Read(moves);
        return settings.MovementValues.startSpeed + settings.GetEndlessLevelValues(moves)._stageCompleteUpStartSpeedValue * count;
    }

    public static void Apply(PlayerController player, LevelInformation.LevelBaseType moves, int count)
    {
        var settings = LevelPlayerSettings.Read(moves);
        var (growth, values) = (settings.GetEndlessLevelValues(moves), settings.MovementValues);
        // The same sum as in StartSpeed; the two must stay alike, or the player would start at
        // another speed than the one the trial was given.
        values.startSpeed += growth._stageCompleteUpStartSpeedValue * count;
        // Set as well, so that the player has the new speed at once.
        values.currentSpeed = values.startSpeed;
        values.stepUpSpeed += growth._stageCompleteIncrementStepUpSpeedValue * count;
        values.extraMaxSpeed = growth._stageCompleteUpMaxSpeedValue * count;
        // Only the vertical part changes, and the sign of the growth decides whether the pull gets
        // weaker or stronger.
        values.gravity = values.gravity with { Y = values.gravity.Y + growth._stageCompleteUpGravity * count };
        values.jumpMovementElement = values.jumpMovementElement with { force = values.jumpMovementElement.force + growth._stageCompleteUpJumpForce * count };
        player.SetPlayerMovementValues(values, recoveryJump: true);
    }
}
