/*
 * Starts several copies of this program and lets them meet in one multiplayer race. Run hands each
 * copy the word "racer", its number, the folder and the unchanged options; Play starts it, passes
 * on its output and waits for its end. In the copy, Take derives the racer's part from his number,
 * gives it to a RaceDriver and keeps the game's frames going until the driver quits. Number 1 runs
 * the scripts, number 2 may leave for a while, and the last may come late.
 */
using System.Diagnostics;
using Brelvo.Engine.Desktop;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Player.Look;
using Brelvo.Game.Setup;

namespace Brelvo.Bot;

/// <summary>Real games race against each other, each a program of its own. What the options mean stands in <c>./race</c>.</summary>
static class Race
{
    const string
        Racers = "racers", Windows = "windows", Minutes = "minutes", Room = "room", Lobby = "lobby", Script = "script",
        Size = "size", Draws = "draws", Hurry = "hurry", Late = "late", Leave = "leave", Kill = "kill", Again = "again";
    const float UnseenFrame = 1 / 50f;

    static Arguments Read(string[] words) => new(words, Racers, Windows, Minutes, Room, Lobby, Script, Size, Draws, Hurry, Late, Leave, Kill, Again);

    static LevelInformation LevelOf(Arguments options) =>
        LevelCatalogue.All.Levels.FirstOrDefault(l =>
            l.Mode == LevelMode.Simple && $"{l.LevelNumber}" == (options.Names.FirstOrDefault() ?? "2"))
            ?? throw new ArgumentException($"There is no level {options.Names[0]}.");

    /// <summary>
    /// No file gives no script; without one for the lobby, the driver reports ready by itself.
    /// </summary>
    static PlayScript? Inputs(string? file) =>
        file == null ? null : new(file) { DegreesPerMouseCount = () => RotateCamera.DegreesPerMouseCount, PassGate = GameEventsManager.NextStage };

    /// <summary>Starts the racers and tells what they say.</summary>
    public static int Run(string[] words)
    {
        var options = Read(words);
        // Called only for its exception: an unknown level is told once, before the old folder is
        // deleted and anybody starts.
        LevelOf(options);
        int count = (int)options.Number(Racers, 3), failed = 0;
        string folder = Path.GetFullPath("out/race");
        if (Directory.Exists(folder)) Directory.Delete(folder, true);
        Directory.CreateDirectory(folder);
        // Each turn blocks until its racer has ended, and the racers wait for each other in the
        // room, so a lower limit could keep out one whom the rest await.
        Parallel.For(1, count + 1, new() { MaxDegreeOfParallelism = count }, number =>
        {
            string[] role = ["racer", $"{number}", folder, .. words];
            int end = Play(number, role, number == count);
            // Take answers 0 or 1, so any other code means that the program broke off. With the
            // kill option he is started once more, and only this second end counts.
            if (options[Kill] != null && end is not (0 or 1)) end = Play(number, [.. role, $"--{Kill}", "99999"], number == count); // who died comes back
            if (end != 0) Interlocked.Increment(ref failed);
        });
        Console.WriteLine(failed == 0 ? $"All well. The pictures lie in {folder}." : $"{failed} of {count} had errors.");
        return failed;
    }

    /// <summary>How his program ended.</summary>
    static int Play(int number, string[] role, bool isRussian)
    {
        // Nothing is written to the input. It stays open while this process lives, and its end
        // tells the racer to quit.
        var start = new ProcessStartInfo(Environment.ProcessPath!)
        {
            RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true,
        };
        if (Path.GetFileNameWithoutExtension(start.FileName) == "dotnet") start.ArgumentList.Add(Environment.GetCommandLineArgs()[0]);
        foreach (string word in role) start.ArgumentList.Add(word);
        // Program leaves a racer's culture as it is, so his numbers are read and written with a
        // decimal comma.
        if (isRussian) start.Environment["LC_ALL"] = "ru_RU.UTF-8"; // a computer on which everything is in Russian
        using var racer = Process.Start(start)!;
        void Tell(object sender, DataReceivedEventArgs line) { if (line.Data != null) Console.WriteLine($"{number}: {line.Data}"); }
        racer.OutputDataReceived += Tell;
        racer.ErrorDataReceived += Tell;
        racer.BeginOutputReadLine();
        racer.BeginErrorReadLine();
        // Without a time limit this also waits until the redirected lines have been handled, so
        // the last ones aren't lost.
        racer.WaitForExit();
        return racer.ExitCode;
    }

    /// <summary>One of them.</summary>
    public static int Take(int number, string folder, string[] words)
    {
        var options = Read(words);
        int count = (int)options.Number(Racers, 3);
        bool isFirst = number == 1;
        var level = LevelOf(options);
        if (options[Minutes] != null) level.SessionDurationInSeconds = options.Number(Minutes, 0) * 60;
        // With a latecomer the room counts as full with one racer fewer, or nobody would start
        // before he came: of three with "late" at 20, the drivers wait for two. float.MaxValue
        // stands for never. Only racers numbered up to "windows" get a picture action, and having
        // one decides below whether a window opens.
        var driver = new RaceDriver
        {
            Racers = options[Late] != null ? count - 1 : count, Late = number == count ? options.Number(Late, 0) : 0,
            Leave = number == 2 ? options.Number(Leave, float.MaxValue) : float.MaxValue, Kill = options.Number(Kill, float.MaxValue),
            Again = (int)options.Number(Again, 0),
            Level = level,
            Code = options[Room] is { } room ? MultiplayerProperties.FriendsCodeState + room : MultiplayerProperties.DefaultCodeState,
            Hurry = options.Number(Hurry, float.MaxValue),
            InLobby = isFirst ? Inputs(options[Lobby]) : null, InRace = isFirst ? Inputs(options[Script]) : null,
            End = Task.Run(() => { while (Console.In.ReadLine() != null) { } }), // whoever ends the race ends all of them
            Picture = number <= options.Number(Windows, count) ? what => Screen.SavePicture(Path.Combine(folder, $"{number}-{what}.png")) : null,
        };
        SaveManager.OnBeforeDatabaseLoaded.Add(RaceDriver.PassLessons);
        if (number == 2) SaveManager.OnBeforeDatabaseLoaded.Add(RaceDriver.TakeAllRoles);

        void Start()
        {
            // Each racer has a profile of his own, so the processes don't share saved progress.
            // One who comes back after a kill finds his again.
            GameProgram.Start(Path.Combine(folder, $"profile-{number}"));
            Scenes.Lasting.Add(new SceneObject("Driver") { Components = { driver } });
        }

        if (driver.Picture != null)
        {
            (GameWindow.HasAlwaysFocus, GameWindow.DrawsEvery) = (true, (int)options.Number(Draws, 1));
            var (width, height) = options.Size(960, 540);
            GameWindow.Run($"Racer {number}", width, height, Start);
        }
        else
        {
            Start();
            // The clock covers one frame's work and the sleep fills up the rest: after 5 ms of
            // work it sleeps 15 of the 20. A frame that took longer isn't made up for, since each
            // one advances the game by the same step.
            for (var clock = Stopwatch.StartNew(); !Application.IsQuitting; clock.Restart())
            {
                FrameLoop.Run(UnseenFrame);
                FrameLoop.End();
                if (UnseenFrame - clock.Elapsed.TotalSeconds is > 0 and var rest) Thread.Sleep(TimeSpan.FromSeconds(rest));
            }
        }
        // Logged errors alone decide the code; the place in the race doesn't matter.
        return Log.Errors == 0 ? 0 : 1;
    }
}
