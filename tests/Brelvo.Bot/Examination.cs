using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;

namespace Brelvo.Bot;

/// <summary>Whether a stage can be passed, from a slow and from a fast start, without waiting for anything that moves.</summary>
static class Examination
{
    public static float[] Speeds(LevelInformation level) => level.LevelBase == LevelInformation.LevelBaseType.Bhop ? [24, 50] : [30, 60];

    /// <param name="file">The one that the level was written in.</param>
    /// <returns>Every way through the stage with its usual time, and what can't be passed.</returns>
    public static (string Report, bool Passed) Take(LevelInformation level, string file, int stage, int mostTries = 80)
    {
        string name = $"{level.LevelName}, stage {stage + 1} \"{LevelFile.ReadHead(file).Stages[stage].Name}\"";
        var trial = new Trial(level, stage);
        var report = new StringWriter();
        bool passed = true;
        report.Write($"{name}:");
        foreach (var route in Route.Of(file, stage, level.Mode))
            foreach (float speed in Speeds(level))
            {
                var training = new Training(trial, speed);
                var end = training.Pass(route, mostTries)[^1].Outcome;
                bool isRoad = route.Name == Route.Road;
                passed &= end.Passed || !isRoad;
                string from = speed == Speeds(level)[0] ? "slow" : "fast";
                if (end.Passed) report.Write($" {route.Name} {from} {end.Seconds:F1} s{(training.Tries > 1 ? $" ({training.Tries} tries)" : "")},");
                else
                    report.Write(
                        $"{(isRoad ? "\n  CAN'T BE PASSED:" : " not found:")} {route.Name} {from}, "
                        + $"lost behind surface {end.Surface + 1} at {end.End:F0} after {end.Seconds:F1} s,");
            }
        return (report.ToString().TrimEnd(','), passed);
    }
}
