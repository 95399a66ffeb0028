/*
 * For each number of sessions, Measure starts a fresh server program, fills the rooms with ten
 * racers each, lets them run and prints one row of the table. The racers live in this process and
 * move only while Run updates them, so every wait has to go through Run or RunFor. The server's
 * processor time is read from outside, as the difference between two readings around the measured
 * seconds.
 */
using System.Diagnostics;
using Brelvo.Network;

namespace Brelvo.Crowd;

/// <summary>What racers cost a server, which has a program of its own here, and with it a processor time of its own.</summary>
static class Costs
{
    const int Racers = 10, Seconds = 10;

    public static int Measure(IEnumerable<int> crowds)
    {
        Console.WriteLine("sessions   a racer sends a second   and receives            server: one core   a tick     who comes late sees all");
        foreach (int sessions in crowds) Measure(sessions);
        return 0;
    }

    static void Measure(int sessions)
    {
        using var server = Programs.Start("server");
        var regions = new Regions([new("home", "127.0.0.1", int.Parse(server.StandardOutput.ReadLine()!))]);
        var crowd = new List<Session>();
        Session Join(int room)
        {
            var session = new Session(new EmptyWorld(), regions, "1") { IsLight = true };
            session.Net.EnableStatistics = true;
            session.Start(new() { Properties = { ["room"] = room } });
            return session;
        }

        // Room after room, with the whole crowd updated while the new ones join, so those already
        // racing are not left standing. A racer is spawned only once all ten sessions of the room
        // are running.
        for (int room = 0; room < sessions; room++)
        {
            var comers = Enumerable.Range(0, Racers).Select(_ => Join(room)).ToList();
            crowd.AddRange(comers);
            Run(crowd, () => comers.All(s => s.State == SessionState.Running));
            foreach (var session in comers) ((Racer)session.Spawn("Racer", default, Quaternion.Identity).Parts[0]).Ticked = Race();
        }
        RunFor(crowd, 2);

        foreach (var session in crowd) session.Net.Statistics.Reset();
        // Process keeps the values it has read until Refresh, so without this call before each
        // reading the difference could come from old numbers.
        server.Refresh();
        var (before, clock) = (server.TotalProcessorTime, Stopwatch.StartNew());
        RunFor(crowd, Seconds);
        server.Refresh();
        // The last value is racers times seconds, by which Sum divides: 2 sessions over 10 s make
        // 20 * 10 = 200, so 4000 packets are shown as 20.
        double busy = (server.TotalProcessorTime - before).TotalSeconds, seconds = clock.Elapsed.TotalSeconds, all = crowd.Count * seconds;
        double Sum(Func<LiteNetLib.NetStatistics, long> count) => crowd.Sum(s => count(s.Net.Statistics)) / all;

        var late = Join(0);
        clock.Restart();
        // The late one spawns nothing, so he should see just the ten of room 0. A clock above 0
        // shows that a racer's values have arrived too, not only the object.
        Run([.. crowd, late], () => late.Objects.Count == Racers && late.Objects.All(o => ((Racer)o.Parts[0]).Clock > 0));
        // With 0.6 s of processor time in 10 s, the server columns show 6.0 % of one core and, at
        // 30 ticks a second, 0.06 / 30 * 1000 = 2.00 ms a tick.
        Console.WriteLine(
            $"{sessions,8}   {Sum(s => s.PacketsSent),5:0} messages {Sum(s => s.BytesSent),6:0} bytes"
            + $"   {Sum(s => s.PacketsReceived),4:0} messages {Sum(s => s.BytesReceived),6:0} bytes"
            + $"   {busy / seconds,6:0.0 %}          {busy / seconds / 30 * 1000,5:0.00} ms   {clock.ElapsedMilliseconds,5} ms");
        foreach (var session in crowd.Append(late)) session.Dispose();
        // Nothing else here tells the server program to stop, so the wait below depends on its
        // noticing the end of its input.
        server.StandardInput.Close();
        server.WaitForExit();
    }

    /// <summary>Runs all the time; his clock shows tenths of a second; every two seconds he calls something.</summary>
    static Action<Racer> Race()
    {
        // Each racer has a count of his own with a random start, so that the calls of the crowd do
        // not all fall on the same tick.
        int tick = Random.Shared.Next(100);
        return racer =>
        {
            float angle = ++tick * .01f;
            racer.Place = new(200 * MathF.Cos(angle), -tick * .05f, 200 * MathF.Sin(angle));
            racer.Look = Quaternion.CreateFromYawPitchRoll(angle, -.2f, 0);
            if (tick % 6 == 0) racer.Clock += .1f;
            if (tick % 120 == 0) racer.Network.Call(racer.Say, "still here", tick);
        };
    }

    static void RunFor(List<Session> crowd, double seconds)
    {
        var clock = Stopwatch.StartNew();
        Run(crowd, () => clock.Elapsed.TotalSeconds > seconds);
    }

    /// <summary>
    /// Has no time limit: it returns only when the condition holds, which is checked between
    /// rounds, after all sessions have finished their update.
    /// </summary>
    static void Run(List<Session> crowd, Func<bool> isDone)
    {
        var clock = Stopwatch.StartNew();
        for (double last = 0; !isDone();)
        {
            double now = clock.Elapsed.TotalSeconds;
            Parallel.ForEach(crowd, new ParallelOptions { MaxDegreeOfParallelism = 4 }, session => session.Update((float)(now - last)));
            last = now;
            // What is left of a sixtieth of a second: after 5 ms of work 11.67 ms remain, cut to
            // 11. A round that took longer is followed by the next at once.
            int rest = (int)((now + 1 / 60d - clock.Elapsed.TotalSeconds) * 1000);
            if (rest > 0) Thread.Sleep(rest);
        }
    }
}
