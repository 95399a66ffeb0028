/*
 * Run keeps the server and the bad line in its own process, starts three racer programs, and
 * learns how they fared only from their output lines and exit codes. Race is one racer's side: it
 * sends its steps, prints a report, waits for the leader to vanish and prints a second report. Run
 * takes one line for each report, so a further line printed in between would be read as the next
 * report.
 */
using System.Diagnostics;
using Brelvo.Network;
using Brelvo.Network.Server;

namespace Brelvo.Crowd;

/// <summary>Three programs race over a bad line. Each looks whether everything of the others arrives, whole and in order; then one is killed.</summary>
static class BadLineTry
{
    const int Steps = 600;
    /// <summary>
    /// Off the row of places from (1, 0, 0) to (599, 0, 0) that a racer passes before, so an older
    /// place cannot be taken for the last one.
    /// </summary>
    static readonly Vector3 End = new(12, 34, 56);

    public static int Run()
    {
        using var server = new SessionServer(new() { Port = 0 });
        server.Start();
        using var line = new BadLine(server.Port, .05, 30, 60);
        var racers = new[] { "Ann", "Bob", "Cid" }.Select(name => Programs.Start("racer", $"{line.Port}", name)).ToArray();
        string[] reports = [.. racers.Select(racer => racer.StandardOutput.ReadLine() ?? "")];
        foreach (string report in reports) Console.WriteLine(report);
        Console.WriteLine($"The line: {line}.");
        // Relies on "leads" being the very end of the report. If only the third report has it,
        // racers[2] is killed; if none has, FindIndex gives -1 and Max turns that into the first
        // racer.
        var master = racers[Math.Max(0, Array.FindIndex(reports, r => r.EndsWith("leads")))];
        master.Kill(); // nobody hears a goodbye
        int failed = 0;
        foreach (var racer in racers.Where(r => r != master))
        {
            // Null, shown as an empty line, if this racer gave up waiting for the others and ended
            // after its first line.
            Console.WriteLine(racer.StandardOutput.ReadLine());
            racer.WaitForExit();
            failed += racer.ExitCode;
        }
        Console.WriteLine(failed == 0 ? "All well." : "Something went wrong.");
        return failed;
    }

    public static int Race(int port, string name)
    {
        var world = new EmptyWorld();
        using var session = new Session(world, new([new("home", "127.0.0.1", port)]), "1");
        session.Start(new() { Properties = { ["room"] = 1 } });
        if (!Until(session, () => session.Players.Count == 3))
            return Say($"{name} waits in vain: {session.State}, {session.EndReason}, {session.Players.Count} players", 1);

        var own = (Racer)session.Spawn("Racer", default, Quaternion.Identity).Parts[0];
        own.Name = name;
        // One step and one call a tick, up to 600. After that nothing changes any more, so the
        // last place and count must get through without later ones to replace them.
        own.Ticked = _ =>
        {
            if (own.Likes == Steps) return;
            own.Likes++;
            own.Place = own.Likes == Steps ? End : new(own.Likes, 0, 0);
            own.Network.Call(own.Say, name, own.Likes);
        };
        var clock = Stopwatch.StartNew();
        Racer[] Others() => [.. session.Objects.Where(o => !o.IsMine).Select(o => (Racer)o.Parts[0])];
        bool isWhole = Until(session, () => Others() is { Length: 2 } others && others.All(o => o.Heard.Count == Steps && o.Place == End && o.Likes == Steps));
        // Compares number by number, so a swapped, missing or repeated call shows. With no others
        // there it is true as well, which is why the result needs isWhole too.
        bool isInOrder = Others().All(o => o.Heard.SequenceEqual(Enumerable.Range(1, Steps).Select(i => $"{o.Network.Owner}: {o.Name} {i}")));
        Say(
            $"{name}: {Steps} calls of each other racer {(isWhole ? "arrived" : "did NOT arrive")}, "
            + $"{(isInOrder ? "in order" : "NOT in order")}, after {clock.Elapsed.TotalSeconds:0.0} s{(session.IsMaster ? "; leads" : "")}",
            0);

        int master = session.Players[0];
        // Counts from this racer's own report, so the time shown includes the wait until the
        // slower ones have reported and the leader is killed.
        clock.Restart();
        bool isGone = Until(session, () => session.Players.Count == 2 && session.Objects.Count == 2);
        bool isLed = session.Players[0] != master;
        Say(
            $"{name}: the killed racer's objects {(isGone ? "are gone" : "are NOT gone")} after {clock.Elapsed.TotalSeconds:0.0} s, "
            + $"{(session.IsMaster ? "I lead now" : isLed ? "another leads" : "NOBODY leads")}",
            0);
        // Who leaves first must not take his objects from the other's sight before he has looked.
        var end = Stopwatch.StartNew();
        Until(session, () => end.Elapsed.TotalSeconds > 2);
        return isWhole && isInOrder && isGone && isLed && world.Errors.Count == 0 ? 0 : 1;
    }

    static int Say(string text, int result)
    {
        Console.WriteLine(text);
        return result;
    }

    /// <summary>
    /// Keeps the session going by updating it with the seconds since the last round, about every 4
    /// ms, until the condition holds. False after 60 seconds without it.
    /// </summary>
    static bool Until(Session session, Func<bool> isDone)
    {
        var clock = Stopwatch.StartNew();
        for (double last = 0; !isDone(); Thread.Sleep(4))
        {
            double now = clock.Elapsed.TotalSeconds;
            if (now > 60) return false;
            session.Update((float)(now - last));
            last = now;
        }
        return true;
    }
}
