using Brelvo.Game.Gameplay.HitBonuses;
using Brelvo.Game.Gameplay.Secrets;
using Brelvo.Game.Gameplay.Weapons;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;

namespace Brelvo.Bot;

/// <summary>Whether each secret and each breakable of a level can be struck, and whether one gets home afterwards.</summary>
static class HiddenCheck
{
    const int Tries = 25;

    public static int Run(string number)
    {
        string level = LevelFile.Find(number);
        var design = LevelFile.Read(level, LevelFile.Normal);
        for (int i = 0; i < design.Stages.Length; i++)
        {
            var plan = CoursePlanner.Plan(design.Stages[i])[0];
            int[] hidden = [.. Enumerable.Range(0, plan.Things.Count).Where(n => plan.Things[n].What is SecretDesign or BreakableDesign)];
            bool
                locked = hidden.Any(n => plan.Things[n].What is SecretDesign { Locked: true }),
                breakables = hidden.Any(n => plan.Things[n].What is BreakableDesign);
            if (locked != breakables)
                RealGame.Say(
                    $"{design.Number}/{i + 1} {design.Stages[i].Name}: "
                    + $"{(locked ? "a locked secret without breakables" : "breakables without a locked secret")}");
            if (hidden.Length == 0) continue;
            string address = $"hidden {level} {i}";
            int index = i;
            AssetCatalogue.All.AddTemplate(address, () => StageAssembler.Build(level, index, LevelFile.Normal));
            var trial = new Trial(
                new()
                {
                    LevelName = address, LevelNumber = -1, LevelBase = design.Moves,
                    LevelMusicPlaylist = design.Music, StageReferences = [address],
                },
                0, plan.Things);
            float speed = design.Moves == LevelInformation.LevelBaseType.Bhop ? 24 : 30;
            var known = new Training(trial, speed).Pass(Route.Of(plan)[0], 80)[^1].Plan.Moves;
            foreach (int n in hidden)
                RealGame.Say(
                    $"{design.Number}/{i + 1} {design.Stages[i].Name}: {Name(plan.Things[n].What)}: {Find(trial, plan, n, speed, known)}");
        }
        return 0;
    }

    static string Name(Thing thing) => thing is SecretDesign s ? s.Id : $"{((BreakableDesign)thing).Look} {thing.Place.Split('(')[^1].TrimEnd(')')}";

    static string Find(Trial trial, StagePlan plan, int n, float speed, Move[] known)
    {
        var place = plan.Things[n].Position;
        int at = plan.Road.Select((s, i) => (Away: Distance(s, place), i)).MinBy(x => x.Away).i;
        var surface = plan.Road[at];
        var ways = new List<(string, Surface)> { ("on the way", surface) };
        if (surface.IsRamp) ways.Add(("on the far face", Far(surface)));
        string best = "NOT FOUND";
        foreach (var (name, face) in ways)
        {
            var road = Route.Of(plan)[0].Tracks; // it knows which stones take turns
            var tracks = road.Select((track, i) => i == at ? new Track(face, plan.Things, place) { Twin = track.Twin } : track).ToList();
            var route = new Route(name, tracks, plan.Gate.Position) { HasKnives = plan.Things.Any(t => t.What is KnifeDesign) };
            var dice = new Random(n);
            var plain = new Plan(route, known);
            for (int t = 0; t < Tries; t++)
            {
                var end = trial.Run(t == 0 ? plain : plain.Change(dice, at - 2, at + 1), speed);
                if (!end.Taken.Contains(n)) continue;
                if (end.Passed) return $"{name}{(t > 0 ? $", {t + 1} tries" : "")}";
                best = $"{name}, but lost afterwards";
            }
        }
        return best;
    }

    static float Distance(Surface s, Vector3 place) => Enumerable.Range(0, 21).Min(i => Vector3.Distance(s.At(i / 20f).Point, place));

    /// <summary>The other face of the same ridge.</summary>
    static Surface Far(Surface s) =>
        s with { Line = [.. Enumerable.Range(0, s.Line.Length).Select(i => s.At(i / (s.Line.Length - 1f), 2).Point)], High = (Side)(-(int)s.High) };
}
