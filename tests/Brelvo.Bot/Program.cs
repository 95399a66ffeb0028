/*
 * Picks a job from the first word and, where no named job fits, rides the chosen levels. For that,
 * Run starts this program anew for each level with the word "work"; the new process lands in Work,
 * which rides, prints its report and answers with its exit code. Run gathers the output, counts
 * the failures and, for "record", writes the times once all workers are done. Exit code 0 means
 * passed, 1 that a stage failed, 2 that an error was caught and told here.
 */
using System.Collections.Concurrent;
using System.Diagnostics;
using System.Globalization;
using Brelvo.Bot;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Network.Server;

// Rides the levels without a window, as a player would. ./bot says what it understands, ./race what its races do.
if (args is not ["racer", ..]) CultureInfo.CurrentCulture = CultureInfo.InvariantCulture; // a racer's numbers are those of his language
if (LastingServer.HasServed(args)) return 0;
Log.TellsAll = false; // what the bot finds isn't lost among what the game has to say
try { return Run(args); }
catch (Exception error) when (error is ArgumentException or InvalidDataException or PlatformNotSupportedException)
{
    Console.Error.WriteLine(error.Message);
    return 2;
}

// The patterns are tried from the top, and a command lacking a word it needs matches none:
// "design" alone falls through to the number check and is refused there.
static int Run(string[] args)
{
    if (args is ["hub", ..]) return HubWalk.All(args.ElementAtOrDefault(1));
    if (args is ["design", var number, ..])
        return DesignCheck.Run(LevelFile.Find(number), args.ElementAtOrDefault(2) ?? "", args.ElementAtOrDefault(3) ?? "", args.Contains("quick"));
    if (args is ["hidden", var hidden]) return HiddenCheck.Run(hidden);
    if (args is ["race", ..]) return Race.Run(args[1..]);
    if (args is ["racer", var place, var folder, ..]) return Race.Take(int.Parse(place), folder, args[3..]);
    if (args is ["boosts"]) return DesignCheck.Boosts();
    if (args is ["work", var name, var task, var how]) return Work(LevelCatalogue.All.Levels.Single(l => l.LevelName == name), task, how == "people");

    // These two words stand before the level, so the level moves one place: "people 3/2" and "3/2"
    // both give the words 3 and 2. No word at all means every level that the filter below lets
    // through.
    bool records = args is ["record", ..], watches = args is ["people", ..];
    string[] words = (args.ElementAtOrDefault(records || watches ? 1 : 0) ?? "").Split('/', StringSplitOptions.RemoveEmptyEntries);
    if (words.Any(w => !int.TryParse(w, out _)))
        throw new ArgumentException($"The bot doesn't understand \"{string.Join(' ', args)}\". ./bot --help says what it does.");
    // One number picks the level and its hard twin, whose number is higher by LevelNumbers.Hard.
    var levels =
        LevelCatalogue.All.Levels.Where(l => words.Length == 0 || l.LevelNumber == int.Parse(words[0]) + (l.Mode == LevelMode.Hard ? LevelNumbers.Hard : 0))
        .Where(l => !l.IsHub && (!records && !watches || l.Mode != LevelMode.Endless)).ToList();
    if (levels.Count == 0) throw new ArgumentException($"There is no level {words[0]}.");
    // Stages are counted from 1, and it is enough that one of the chosen levels has the stage.
    if (words is [_, var asked, ..] && !levels.Any(l => int.Parse(asked) > 0 && int.Parse(asked) <= l.StageReferences.Count))
        throw new ArgumentException($"Level {words[0]} has no stage {asked}.");

    // A slip in a file is told once, before anybody rides.
    foreach (var level in levels)
        foreach (var stage in LevelFile.Read(LevelCatalogue.All.FileOf(level), level.Mode == LevelMode.Hard).Stages) CoursePlanner.Plan(stage);

    // The game is one to a process, so each level gets its own.
    var times = new ConcurrentDictionary<string, float>(DataFile.Read<Dictionary<string, float>>(LevelCatalogue.BestTimes));
    int failed = 0;
    Parallel.ForEach(levels, new ParallelOptions { MaxDegreeOfParallelism = Environment.ProcessorCount }, level =>
    {
        var start = new ProcessStartInfo(Environment.ProcessPath!) { RedirectStandardOutput = true, RedirectStandardError = true };
        // Run through "dotnet", the process path is only the host, so the program's own path must
        // come first.
        if (Path.GetFileNameWithoutExtension(start.FileName) == "dotnet") start.ArgumentList.Add(Environment.GetCommandLineArgs()[0]);
        // The last word is passed even when empty, because the "work" pattern takes exactly four
        // words.
        foreach (string word in (string[])["work", level.LevelName, records ? "record" : words.ElementAtOrDefault(1) ?? "all", watches ? "people" : ""])
            start.ArgumentList.Add(word);
        using var worker = Process.Start(start)!;
        // Errors are read alongside the output: a worker blocked on a full error pipe would never
        // finish the output awaited in the next line.
        var troubles = worker.StandardError.ReadToEndAsync();
        var said = worker.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries);
        worker.WaitForExit();
        // Keeps the lines of one level together and guards the count, as several workers may end
        // at once.
        lock (times)
        {
            foreach (string line in said) Console.WriteLine(line);
            if (worker.ExitCode != 0) failed++;
            if (worker.ExitCode > 1 || said.Length == 0) Console.Error.WriteLine($"{level.LevelName}: {troubles.Result}");
        }
        // The last line reads like "Name: 83.20 s", so the second word from the end is the time.
        if (records && worker.ExitCode == 0) times[level.LevelName] = float.Parse(said[^1].Split(' ')[^2]);
    });
    if (records)
    {
        // Levels not recorded now keep the time read from the file; names that have left the
        // catalogue drop out.
        var lines = LevelCatalogue.All.Levels.Select(l => l.LevelName).Where(times.ContainsKey).Select(name => $"  \"{name}\": {times[name]:0.##}");
        const string About = "// Seconds of the designers' clean run through each level. Brelvo.Bot writes them, with the ghosts.\n";
        File.WriteAllText(DataFile.PathOf(LevelCatalogue.BestTimes), $"{About}{{\n{string.Join(",\n", lines)}\n}}\n");
    }
    if (!watches) Console.WriteLine(failed == 0 ? "Everything can be passed." : $"{failed} levels have stages that can't be passed.");
    return failed == 0 ? 0 : 1;
}

static int Work(LevelInformation level, string task, bool watches)
{
    if (task == "record")
    {
        Console.WriteLine($"{level.LevelName}: {new Recording(level).Make():F2} s");
        return 0;
    }
    // Each stage in all its versions, as fast as a run has become where it meets them.
    if (level.Mode == LevelMode.Endless) return DesignCheck.Run(LevelCatalogue.All.FileOf(level), task, "", quick: true);
    bool passed = true;
    for (int stage = 0; stage < level.StageReferences.Count; stage++)
    {
        // The task is "all" or a stage counted from 1: "2" rides index 1.
        if (task != "all" && task != $"{stage + 1}") continue;
        // Watching leaves the verdict alone, so it ends with 0 whatever the newcomers manage.
        if (watches) { Console.WriteLine(Newcomers.Watch(level, LevelCatalogue.All.FileOf(level), stage)); continue; }
        var (report, ok) = Examination.Take(level, LevelCatalogue.All.FileOf(level), stage);
        Console.WriteLine(report);
        passed &= ok;
    }
    return passed ? 0 : 1;
}
