using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;

namespace Brelvo.Bot;

/// <summary>
/// How often people fall in a stage who have played for ten minutes. All of them throw the same dice each time, so two versions of a
/// stage can be compared.
/// </summary>
static class Newcomers
{
    const int Crowd = 30, MostFalls = 10, TooMany = 4;
    /// <summary>Metres in a second that the stage before gives who takes no lane.</summary>
    const float Arriving = 48, ArrivingOnPads = 34;

    /// <summary>Each of them tries until he is through, slowly after a fall, and thinks again about the place where he fell.</summary>
    public static string Watch(LevelInformation level, string file, int stage)
    {
        var trial = new Trial(level, stage);
        var road = Route.Of(file, stage, level.Mode)[0];
        float
            slow = Examination.Speeds(level)[0],
            arriving = stage == 0 ? slow : level.LevelBase == LevelInformation.LevelBaseType.Bhop ? ArrivingOnPads : Arriving;
        int all = 0, stuck = 0;
        var places = new SortedDictionary<int, int>();
        for (int person = 0; person < Crowd; person++)
        {
            var dice = new Random(person);
            var plan = Mind(road, dice);
            int falls = 0;
            for (; falls < MostFalls; falls++)
            {
                var end = trial.Run(plan, falls == 0 ? arriving : slow, Hand.Newcomer(person * MostFalls + falls));
                if (end.Passed) break;
                places[end.Surface] = places.GetValueOrDefault(end.Surface) + 1;
                plan = plan.Change(dice, end.Surface, end.Surface + 1);
            }
            all += falls;
            if (falls > TooMany) stuck++;
        }
        string name = LevelFile.ReadHead(file).Stages[stage].Name, where = string.Join(", ", places.Select(p => $"{p.Key + 1}: {p.Value}"));
        return $"{level.LevelName}, stage {stage + 1} \"{name}\": {all / (float)Crowd:F1} falls, "
            + $"{stuck * 100 / Crowd} % fall more than {TooMany} times{(places.Count > 0 ? "; behind surface " : "")}{where}";
    }

    /// <summary>Somewhere near the middle of each face, and a jump from ramp to ramp.</summary>
    static Plan Mind(Route road, Random dice)
    {
        var plan = new Plan(road);
        for (int i = 0; i + 1 < plan.Moves.Length; i++)
            plan.Moves[i] = plan.Moves[i] with
            {
                Height = -.1f + .4f * (float)dice.NextDouble(),
                Jump = road.Tracks[i].IsRamp && road.Tracks[i + 1].IsRamp ? .05f : -1,
            };
        return plan;
    }
}
