/*
 * Drives the real game over the hub with a Pilot and reports which ways between islands can be
 * travelled. All prints the layout, opens the game once, and then either hands over to Falls or
 * lets Try search for a passing plan for each chosen way. Try repeats Run, which teleports the
 * player to the start, steers until he arrives, is lost or runs out of time, and returns an
 * Outcome. The runs share _start and _lost, so they must come one after another, and Open has to
 * precede them because it hooks up the signal for losing.
 */
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Player;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Bot;

/// <summary>Walks every way of the hub in both directions, from a slow and from a fast start.</summary>
static class HubWalk
{
    public const string File = "levels/0900-hub.jsonc";
    /// <summary>
    /// Seconds of game time, summed from fixed steps, after which a run counts as not passed.
    /// </summary>
    const float LongestTry = 40;

    /// <summary>
    /// Raised by the handler that Open adds; whoever starts a run clears it first, or the loss
    /// before would end the new run at once.
    /// </summary>
    static bool _lost;
    static readonly SceneObject _start = new("Start of a walk");

    static PlayerController Player => (PlayerController)LevelController.Instance!.GetPlayerController();

    /// <summary>
    /// Null walks everything, "plan" stops after the layout without opening the game, "falls" tests
    /// the net, and other text selects ways whose "From-To" contains it. Returns the number of
    /// failed ways, or of lost runs for "falls".
    /// </summary>
    public static int All(string? only)
    {
        var plan = CoursePlanner.Plan(LevelFile.Read(File, hard: false).Stages[0])[0];
        foreach (var island in plan.Road.Where(s => s.Name != null)) Console.WriteLine($"{island.Name,-8} from {island.Line[0]:0} to {island.Line[1]:0}");
        foreach (var (a, b) in Clash.Find(plan))
            Console.WriteLine($"  meets: {a.Name}{a.Pieces[^1].Kind} {a.Line[0]:0} and {b.Name}{b.Pieces[^1].Kind} {b.Line[0]:0}");
        foreach (var way in plan.Ways.Where(w => w.To != null && w.Surfaces.Length > 4))
            Console.WriteLine(
                $"course {way.From.Name} -> {way.To!.Name}: last piece ends at {way.Surfaces[^1].Line[^1]:0}, "
                + $"heading {Compass.Of(way.Surfaces[^1].Line[^1] - way.Surfaces[^1].Line[^2]):0}");
        if (only == "plan") return 0;
        Open();
        if (only == "falls") return Falls(plan);
        int failed = 0;
        foreach (var way in plan.Ways)
        {
            // The text is compared with the forward name, so a match selects both directions.
            if (way.To == null || only != null && !$"{way.From.Name}-{way.To.Name}".Contains(only)) continue;
            foreach (bool back in (bool[])[false, true])
            {
                // The way back needs both steps: the surfaces in reverse order, and each of them
                // turned round in itself.
                var (from, to, surfaces) = back ? (way.To, way.From, way.Surfaces.Reverse().Select(Turn).ToArray()) : (way.From, way.To, way.Surfaces);
                string kinds = string.Join(' ', surfaces.GroupBy(s => s.Pieces[^1].Kind).Select(g => $"{g.Count()} {g.Key}"));
                var said = $"{from.Name,8} -> {to.Name,-8} {kinds,-22}";
                bool passed = true;
                foreach (float speed in (float[])[24, 50])
                {
                    var (tries, end) = Try(from, to, surfaces, speed, plan);
                    // Try leaves the time of its faster runs in _best, which the next call
                    // overwrites. Where none was faster it holds float.MaxValue, and the minimum
                    // keeps the first time.
                    if (surfaces.Length > 4 && !back && end.Passed) end = end with { Seconds = MathF.Min(end.Seconds, _best) };
                    said += end.Passed ? $"  {end.Seconds,5:F1} s ({tries})" : $"  no, lost behind {end.Surface} at {end.End:0}";
                    passed &= end.Passed;
                }
                Console.WriteLine(said);
                // A way counts once, even if it fails at both speeds; a failed way back is printed
                // but not counted.
                if (!passed && !back) failed++;
            }
        }
        return failed;
    }

    /// <summary>An island as a road from side to side, on the line on which one leaves it or arrives.</summary>
    static Surface Across(Surface island, Vector3 outside, bool leaves)
    {
        // The line runs through the middle: towards the outside point when leaving, away from it
        // when arriving.
        var middle = island.Middle;
        var half = (outside - middle).Flat() * island.Reach;
        // Who arrives by air looks at the middle, and so brakes as before a pad.
        return leaves
            ? island with { Line = [middle - half, middle + half] }
            : island with { Line = [middle + half, middle - half], Pieces = [new(PieceKind.Pad, middle, default, default)] };
    }

    /// <summary>Runs off every island in all directions, and tells how long it takes until he stands again.</summary>
    static int Falls(StagePlan plan)
    {
        List<Surface> islands = [.. plan.Road.Where(s => s.Name is not (null or "lee"))];
        var net = new Game.Hub.ReturnNet { Islands = islands };
        Scenes.Current.Add(new SceneObject("Net") { Components = { net } });
        float longest = 0, sum = 0;
        int falls = 0, lost = 0;
        // Two speeds times twelve headings, 30 degrees apart, make 24 runs for each island.
        foreach (var island in islands)
            foreach (float speed in (float[])[24, 50])
                for (int heading = 0; heading < 360; heading += 30)
                {
                    RealGame.Restart();
                    var middle = island.Middle;
                    (_start.Position, _start.Rotation) = (middle + Vector3.UnitY * 1.2f, Compass.Look(Compass.Ahead(heading - 90)));
                    GameEventsManager.CollectTeleportToCustomPoint(_start);
                    for (int i = 0; i < 3; i++) RealGame.Frame();
                    Player.SetCurrentSpeed((int)speed);
                    _lost = false;
                    // Negative while he stands or has not left yet, otherwise the time at which he
                    // left the islands.
                    float left = -1;
                    int caught = net.Caught;
                    for (float now = 0; now < 20 && !_lost; now += Clock.FixedStep)
                    {
                        RealGame.Frame();
                        bool stands = islands.Any(i => IsOn(i, Player.motor.Position));
                        if (!stands && left < 0) left = now;
                        if (stands && left >= 0 && net.Caught == caught) left = -1; // only flew over to another one
                        // A fall is complete when the net has caught him and he stands again.
                        // Leaving at 1.5 s and standing at 4 s adds 2.5 s; a run that reaches 20 s
                        // without this is not counted as a fall.
                        if (net.Caught == caught || !stands) continue;
                        (falls, sum, longest) = (falls + 1, sum + now - left, MathF.Max(longest, now - left));
                        break;
                    }
                    if (_lost) lost++;
                }
        Console.WriteLine($"{falls} falls: {sum / falls:F1} s until he stands again, {longest:F1} s at most; {lost} lost");
        return lost;
    }

    /// <summary>
    /// High is a side as seen in the direction of travel, and the pilot leans by its sign, so it
    /// has to flip along with the line.
    /// </summary>
    static Surface Turn(Surface s) => s with { Line = [.. s.Line.Reverse()], High = (Side)(-(int)s.High) };

    public static void Open()
    {
        AssetCatalogue.All.AddTemplate("hub", () => StageAssembler.Build(File, 0)); // with all its ways, and nothing that stands on them
        RealGame.Open(new()
        {
            LevelName = "Trial", LevelNumber = -1, LevelBase = LevelInformation.LevelBaseType.Bhop, LevelMusicPlaylist = "Cloud Harbour",
            StageReferences = ["hub", "hub"],
        });
        GameEventsManager.OnLose.Add(() => _lost = true);
        Scenes.Current.Add(_start);
    }

    /// <summary>
    /// Looks for a passing plan in at most 40 runs, then, on a course, spends 60 more on a faster
    /// one. The outcome returned is that of the first pass; the better time goes to _best.
    /// </summary>
    static (int Tries, Outcome End) Try(Surface from, Surface to, Surface[] surfaces, float speed, StagePlan all)
    {
        Vector3 middle = from.Middle, there = to.Middle;
        // A course begins on its own deck, so he starts there and the island gets no track.
        // Otherwise the island is track 0, and the surface numbers in an outcome are one higher
        // than in surfaces.
        bool isCourse = surfaces.Length > 1 && surfaces[0].Pieces[^1].Kind == PieceKind.Deck;
        if (isCourse) middle = surfaces[0].At(.2f).Point;
        Track[] tracks =
        [
            .. isCourse ? [] : (Track[])[new(Across(from, surfaces[0].Line[0], leaves: true), [])],
            .. surfaces.Select(s => new Track(s, all.Things)),
            new(Across(to, surfaces[^1].Line[^1], leaves: false), []),
        ];
        var plan = new Plan(new Route("way", tracks, there));
        var dice = new Random(1);
        var next0 = isCourse ? surfaces[1] : surfaces[0];
        var (best, end) = (plan, Run(plan, middle, next0, to, speed));
        int tries = 1;
        // Counts the first run too: a pass on the third run gives 3.
        for (; !end.Passed && tries < 40; tries++)
        {
            var next = best.Change(dice, end.Surface - 1, end.Surface + 1);
            var outcome = Run(next, middle, next0, to, speed);
            // Equal progress is accepted as well, so the search can drift to other moves instead
            // of sticking to one plan at a hard spot.
            if (outcome.Passed || outcome.Surface >= end.Surface) (best, end) = (next, outcome);
        }
        _best = float.MaxValue;
        for (int i = 0; isCourse && end.Passed && i < 60; i++)
        {
            // Here the whole road may change, not just the place of a fall, and each faster plan
            // becomes the base for the next.
            var next = best.Change(dice, 0, int.MaxValue);
            var outcome = Run(next, middle, next0, to, speed);
            if (outcome.Passed && outcome.Seconds < MathF.Min(_best, end.Seconds)) (best, _best) = (next, outcome.Seconds);
        }
        return (tries, end);
    }

    /// <summary>Seconds of the best run over a course.</summary>
    static float _best;

    static Outcome Run(Plan plan, Vector3 middle, Surface first, Surface to, float speed)
    {
        RealGame.Restart();
        float heading = Compass.Of(first.Line[0] - middle);
        (_start.Position, _start.Rotation) = (middle + Vector3.UnitY * 1.2f, Compass.Look(Compass.Ahead(heading - 90)));
        GameEventsManager.CollectTeleportToCustomPoint(_start);
        for (int i = 0; i < 3; i++) RealGame.Frame();
        Player.SetCurrentSpeed((int)speed);
        _lost = false;
        // A pilot remembers his surface, his clock and his held key, so each run needs a new one.
        var pilot = new Pilot(plan);
        float seconds = 0;
        bool there = false;
        var place = Player.motor.Position;
        for (; seconds < LongestTry && !_lost && !there; seconds += Clock.FixedStep)
        {
            place = Player.motor.Position;
            there = IsOn(to, place);
            pilot.Steer(Player);
            RealGame.Frame();
        }
        // The run may end in mid-jump, and the key would stay pressed into the next one.
        pilot.LetGo();
        return new(there, seconds, pilot.Surface, place, Player.movementValues.currentSpeed);
    }

    /// <summary>Stands on an island and not just at its edge.</summary>
    static bool IsOn(Surface island, Vector3 place)
    {
        // Offsets from the island's centre: z along its line, x across it.
        var along = island.Line[1] - island.Line[0];
        float length = along.Length(), z = Vector3.Dot(place - island.Line[0], along) / length - length / 2;
        float x = Vector3.Dot(place - island.Line[0], Compass.Right(Compass.Of(along)));
        // Scaled so that 1 lies 3 m inside the edge: on an island 40 wide, x = 17 gives 1.
        float ax = MathF.Abs(x) / (island.Width / 2 - 3), az = MathF.Abs(z) / (length / 2 - 3);
        // The larger share bounds a rectangle, and the sum cuts off its corners. If Cut were .25,
        // .8 and .8 would give 1.6 / 1.5, which is outside, though each alone is below 1.
        return place.Y - island.Line[0].Y is > .5f and < 1.6f && MathF.Max(MathF.Max(ax, az), (ax + az) / (2 - 2 * IslandMesh.Cut)) < 1;
    }
}
