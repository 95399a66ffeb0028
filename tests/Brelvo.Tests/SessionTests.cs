/*
 * Runs a SessionServer and several client sessions in this process, talking over the loopback
 * address. Join makes a session, enters it in _sessions and usually waits until it has left the
 * Starting state. Nothing reaches a client by itself: Until updates all entered sessions again and
 * again until its condition holds, so a test changes something on one side and waits for it on the
 * other. Objects are compared through Copy, which finds another session's copy by its network id.
 * Tests about lost messages send one client through a BadLine, whose Loss they switch between 0
 * and 1.
 */
using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Brelvo.Crowd;
using Brelvo.Network;
using Brelvo.Network.Server;
using Brelvo.Network.Wire;
using LiteNetLib;
using LiteNetLib.Utils;

namespace Brelvo.Tests;

/// <summary>A real server and real clients, over the network inside this computer.</summary>
public sealed class SessionTests : IDisposable
{
    /// <summary>
    /// Port 0 lets the system pick a free port, which can be read only after Start. The four places
    /// matter to the test that fills a session.
    /// </summary>
    readonly SessionServer _server = new(new() { Port = 0, PlayersPerSession = 4 });
    readonly List<Session> _sessions = [];
    readonly int _port;

    public SessionTests()
    {
        Assert.True(_server.Start());
        _port = _server.Port;
    }

    public void Dispose()
    {
        foreach (var session in _sessions) session.Dispose();
        _server.Dispose();
    }

    Session Join(SessionStart? start = null, string version = "1", bool wait = true)
    {
        var session = new Session(new EmptyWorld(), new([new("home", "127.0.0.1", _port)]), version);
        // Entered before the wait, since Until updates only the sessions in this list; it would
        // otherwise wait for a session that never moves.
        _sessions.Add(session);
        session.Start(start ?? new());
        if (wait) Until(() => session.State != SessionState.Starting);
        return session;
    }

    /// <summary>
    /// The limit is 20 seconds of real time, checked before each round of updates, so a missing
    /// message fails the test instead of hanging it.
    /// </summary>
    void Until(Func<bool> isDone, string what = "")
    {
        for (var clock = Stopwatch.StartNew(); !isDone(); Thread.Sleep(5))
        {
            Assert.True(clock.Elapsed.TotalSeconds < 20, $"Never came: {what}");
            foreach (var session in _sessions) session.Update(.005f);
        }
    }

    static Racer Spawn(Session session) => (Racer)session.Spawn("Racer", new(0, 1, 0), Quaternion.Identity).Parts[0];
    /// <summary>
    /// Null until the object has arrived, and again once it is gone. A test that needs the last
    /// values of somebody who leaves must hold on to the copy beforehand.
    /// </summary>
    static Racer? Copy(Session session, Racer racer) => (Racer?)session.Find(racer.Network.Id)?.Parts[0];

    static SessionStart Wish(int level, string code) => new() { Properties = { ["level"] = level, ["code"] = code, ["open"] = "yes" } };

    [Fact]
    public void Who_wants_the_same_meets_while_the_session_is_open()
    {
        // Only a and b agree in everything. The others differ in a capital letter, the level or
        // the program's version, and each of them ends up alone.
        Session
            a = Join(Wish(1, "x")), b = Join(Wish(1, "x")), otherCode = Join(Wish(1, "X")),
            otherLevel = Join(Wish(2, "x")), otherVersion = Join(Wish(1, "x"), "2");
        Until(() => a.Players.Count == 2);
        Assert.All([otherCode, otherLevel, otherVersion], s => Assert.Single(s.Players));
        // The code "x" alone fits two sessions of this version: level 1 with two players and level
        // 2 with one. The fuller one is taken and becomes three.
        var some = Join(new() { Properties = { ["code"] = "x" } }); // part of the properties is enough, and the fullest one is taken
        Assert.Equal((1, 3), (some.Properties["level"].Number, some.Players.Count));

        Assert.True(a.IsMaster && !b.IsMaster);
        b.IsOpen = false; // isn't his to say
        a.Properties = new Dictionary<string, SessionValue>(a.Properties) { ["open"] = "no" };
        a.IsVisible = a.IsOpen = false;
        Until(() => !b.IsOpen && !b.IsVisible && b.Properties["open"] == "no");
        // The wish is the same as a's was, but that session is closed by now, so the newcomer gets
        // one of his own.
        Assert.Single(Join(Wish(1, "x")).Players);

        a.Shutdown();
        Until(() => b.IsMaster && b.Players.Count == 2);
        Assert.Equal(EndReason.Left, a.EndReason);
    }

    [Fact]
    public void Who_comes_back_is_the_same_person_and_nobody_else_can_be()
    {
        Session watcher = Join(), gone = Join(new() { Secret = "his" });
        int person = gone.LocalPlayer;
        gone.Shutdown();
        Until(() => watcher.Players.Count == 1);
        // Knowing a person's number doesn't help: given as a secret it only makes another person.
        // The right secret brings the old number back, and all sessions have to agree on it.
        Session other = Join(new() { Secret = $"{person}" }), back = Join(new() { Secret = "his" }), stranger = Join();
        Until(() => watcher.Players.Count == 4);
        foreach (var session in new[] { watcher, back, stranger })
            Assert.Equal(
                [watcher.LocalPlayer, other.LocalPlayer, person, stranger.LocalPlayer], session.Players.Select(session.PersonOf));
    }

    [Fact]
    public void Whose_program_died_takes_his_own_place_again_also_when_all_are_taken()
    {
        using var line = new BadLine(_port, 0, 0, 0);
        Session watcher = Join(), dead = Join(new() { Secret = "his", Server = new("line", new(IPAddress.Loopback, line.Port), 0) });
        // Two more fill the four places, so the returning player can get in only by taking the
        // place of his dead connection.
        for (int i = 0; i < 2; i++) Join();
        Until(() => watcher.Players.Count == 4);
        line.Loss = 1;
        var silent = Stopwatch.StartNew();
        // Waits a fifth longer than Protocol.Silence, in milliseconds, before he returns with the
        // same secret.
        Until(() => silent.ElapsedMilliseconds > Protocol.Silence * 1.2);
        var back = Join(new() { Secret = "his" });
        Until(() => watcher.Players.Contains(back.LocalPlayer) && !watcher.Players.Contains(dead.LocalPlayer));
        Assert.Equal(4, watcher.Players.Count);
    }

    [Fact]
    public void The_last_words_of_who_leaves_arrive_before_his_goodbye_also_when_both_were_lost_and_he_says_it_twice()
    {
        using var line = new BadLine(_port, 0, 0, 0);
        Session watcher = Join(), leaving = Join(new() { Server = new("line", new(IPAddress.Loopback, line.Port), 0) });
        var racer = Spawn(leaving);
        Until(() => Copy(watcher, racer) != null);
        var copy = Copy(watcher, racer)!;
        // From here the new value and the goodbye are both lost, so both must be sent again later,
        // and in the same order.
        line.Loss = 1;
        racer.Likes = 5;
        leaving.Shutdown();
        leaving.Update(0);
        var again = leaving.Shutdown();
        // The session counts as shut down at once for its own side, while the returned task stays
        // open until the goodbye has got through.
        Assert.Equal((SessionState.ShutDown, EndReason.Left, false), (leaving.State, leaving.EndReason, again.IsCompleted));
        line.Loss = 0;
        Until(() => again.IsCompleted && watcher.Players.Count == 1);
        Assert.Equal(5, copy.Likes);
    }

    [Fact]
    public void The_last_words_of_who_ends_his_program_arrive_too()
    {
        Session watcher = Join(), ending = Join();
        var racer = Spawn(ending);
        Until(() => Copy(watcher, racer) != null);
        var copy = Copy(watcher, racer)!;
        racer.Likes = 5;
        // Dispose follows without an Update in between, so this call has to send the last values
        // itself.
        ending.ShutdownAtOnce();
        ending.Dispose();
        Until(() => watcher.Players.Count == 1);
        Assert.Equal(5, copy.Likes);
    }

    [Fact]
    public void A_look_tells_who_is_there_and_nobody_notices_it()
    {
        Session a = Join(Wish(1, "x")), b = Join(Wish(1, "x"));
        Until(() => a.Players.Count == 2);
        int came = 0;
        a.PlayerJoined += _ => came++;
        Session Look(string code) => Join(new() { OnlyLooks = true, Properties = { ["code"] = code } });
        // Each look is a session of its own that sees the players without being counted: the
        // second still finds two, and a's PlayerJoined stays silent.
        Assert.Equal((2, 1), (Look("x").Players.Count, Look("x").Properties["level"].Number));
        Assert.Empty(Look("y").Players);
        Assert.Single(Join(Wish(3, "y")).Players); // the look has opened none
        // One session for "x" and one for the player who came with "y"; had the look at "y" opened
        // one, there would be three.
        Until(() => _server.Sessions == 2);
        Assert.Equal((0, 2), (came, b.Players.Count));
    }

    [Fact]
    public void Everybody_has_what_the_owner_writes_also_who_comes_late_until_he_leaves()
    {
        Session a = Join(), b = Join();
        // The values below lie at the limits. The name has 17 letters and keeps 16, .0005 becomes
        // 1/1024, and NaN becomes 0. The owner must read the same shortened values as everybody
        // else, or the players would go by different numbers.
        var racer = Spawn(a);
        (racer.Name, racer.Likes, racer.Time, racer.Big, racer.Small, racer.IsReady) = ("seventeen letters", -7, .0005f, long.MinValue, 65535, true);
        (racer.Place, racer.Look) = (new(-1000.5f, 2, float.NaN), new(0, .5f, 0, 1));
        Until(() => Copy(b, racer) is { IsReady: true, Place.Y: 2 });
        foreach (var session in new[] { b, Join() })
        {
            Until(() => Copy(session, racer) is { IsReady: true, Place.Y: 2 });
            var copy = Copy(session, racer)!;
            Assert.Equal(
                ("seventeen letter", -7, 1 / 1024f, long.MinValue, 65535, true),
                (copy.Name, copy.Likes, copy.Time, copy.Big, copy.Small, copy.IsReady));
            Assert.Equal((new(-1000.5f, 2, 0), new(0, .5f, 0, 1)), (copy.Place, copy.Look));
            Assert.Equal((racer.Name, racer.Time, racer.Place), (copy.Name, copy.Time, copy.Place)); // the owner reads what the others read
            // Changes is 1 although many values were written, so they are told as one change, also
            // to the one who came late.
            Assert.Equal((racer.Network.IdOf(racer), 1), (copy.Network.IdOf(copy), copy.Changes));
        }
        Assert.Equal(1, racer.Changes);

        a.Dispose(); // without a word to anybody but the server
        Until(() => b.Objects.Count == 0 && b.Players.Count == 2);
        Assert.Equal("seventeen letter", racer.Name); // his own stays readable
    }

    [Fact]
    public void What_changes_all_the_time_is_right_for_everybody_also_after_a_lost_message_and_for_who_comes_after_half_an_hour()
    {
        using var line = new BadLine(_port, 0, 0, 0);
        Session a = Join(new() { Server = new("line", new(IPAddress.Loopback, line.Port), 0) }), b = Join();
        var racer = Spawn(a);
        // The clock changes with every tick, so there is always something newer to send. The place
        // below changes only once, while everything is lost, and must still be made good
        // afterwards.
        racer.Ticked = _ => racer.Clock++;
        Until(() => Copy(b, racer) is { Clock: > 0 });
        line.Loss = 1;
        racer.Place = new(2, 0, 0); // he stands there from now on
        for (int i = 0; i < 3; i++, Thread.Sleep(50)) a.Update(1 / 30f);
        line.Loss = 0;
        Until(() => Copy(b, racer)!.Place.X == 2, "his place");

        // Stands in for half an hour of sending. Each jump of 30,000 is less than half of the
        // 65,536 values of a ushort. For the late one the first number he sees is about 60,000,
        // and he must not take it for an old one.
        foreach (ushort sent in new[] { 30_000, 60_000 })
        {
            (racer.Network.Sequence, float now) = (sent, racer.Clock);
            Until(() => Copy(b, racer)!.Clock > now);
        }
        var late = Join();
        Until(() => Copy(late, racer) is { Clock: > 0 }, "his clock");
    }

    /// <summary>
    /// A step is 1/1024, rounded to the nearest: .0005 * 1024 = .512 gives 1, and .0004 * 1024 =
    /// .41 gives 0. Infinity stops at the end of the int range, and NaN counts as 0.
    /// </summary>
    [Theory]
    [InlineData(.0005f, 1), InlineData(-.0005f, -1), InlineData(.0004f, 0), InlineData(float.NegativeInfinity, int.MinValue), InlineData(float.NaN, 0)]
    public void Fractions_travel_in_steps(float value, int steps) => Assert.Equal(steps, Compressed.Encode(value));

    [Fact]
    public void Calls_run_everywhere_after_what_was_written_before_them()
    {
        Session a = Join(), b = Join();
        var racer = Spawn(a);
        racer.Time = 58.5f;
        Assert.True(racer.Network.Call(racer.Win, 58.5f, Matchmaking.Any));
        // Written after the call, so the copy must run the call while its time is still 58.5, even
        // if both arrive together.
        racer.Time = 70;
        Assert.Equal(["won 58.5 Any, time 58.5"], racer.Heard); // here at once
        Until(() => Copy(b, racer)?.Heard.Count == 1);
        var copy = Copy(b, racer)!;
        Assert.Equal(racer.Heard, copy.Heard);

        Assert.False(copy.Network.Call(copy.Win, 1f, Matchmaking.Any)); // isn't his
        // The letter takes two bytes in UTF-8, so 248 of them make 496 and the whole call 512. One
        // full stop more makes 513, which is refused before anything is sent or run.
        string longest = new('я', 248); // 8 + 4 + 496 + 4 bytes
        Assert.False(copy.Network.Call(copy.Say, longest + ".", 1));
        Assert.True(copy.Network.Call(copy.Say, longest, 1));
        Until(() => racer.Heard.Count == 2);
        Assert.Equal($"{b.LocalPlayer}: {longest} 1", racer.Heard[1]);
        Assert.Equal(2, copy.Heard.Count);
    }

    /// <summary>
    /// Each kind is another way to misbehave. Whatever happens to the one who does it, the owner's
    /// next value must still reach b, and b's world must not have logged an error.
    /// </summary>
    [Theory]
    [InlineData(0), InlineData(1), InlineData(2), InlineData(3), InlineData(4), InlineData(5), InlineData(6)]
    public void Strangers_disturb_nobody(int kind)
    {
        Session a = Join(), b = Join(), bad = Join();
        var racer = Spawn(a);
        Until(() => Copy(bad, racer) != null);
        using var socket = new UdpClient();
        // Seeded with the kind, so the noise is the same in each run and a failure can be
        // repeated.
        var random = new Random(kind);
        switch (kind)
        {
            case 0: // noise, from outside
                for (int i = 0; i < 20_000; i++)
                {
                    byte[] noise = new byte[random.Next(1, 600)];
                    random.NextBytes(noise);
                    socket.Send(noise, new IPEndPoint(IPAddress.Loopback, _port));
                }
                break;
            case 1: // writes what isn't his
                Say(Order.Values, racer.Network.Id, [0]);
                break;
            case 2: // noise, well sealed
                // Goes into the client's own outgoing stream, so it passes the seal and reaches
                // the code that reads orders.
                for (int i = 0; i < 50; i++) bad.Steady.Put((byte)random.Next(256));
                break;
            case 3: // calls without end
                for (int i = 0; i < 5000; i++)
                {
                    Say(Order.Call, racer.Network.Id, [0, 0, 0, 0]);
                    bad.Update(1 / 60f);
                }
                break;
            case 4: // its own object, with values and calls that can't be read
                var own = Spawn(bad).Network;
                Until(() => b.Find(own.Id) != null);
                for (byte slot = 0; slot < 12; slot++)
                {
                    Say(Order.Values, own.Id, [1, slot, 3, 255, 255, 255]);
                    Say(Order.Call, own.Id, [0, slot, 4, 0, 255, 255, 255, 255]);
                }
                break;
            case 5: // as much at once as anybody may say
                for (int i = 0; i < 480; i++)
                {
                    // 244 and 1 are the low and high byte of the length: 244 + 256 = 500, the
                    // number of bytes that follow.
                    Say(Order.Call, racer.Network.Id, [0, 99, 244, 1, .. new byte[500]]);
                    if (i % 40 == 39) bad.Update(1 / 30f);
                }
                break;
            case 6: // in the name of another, as if from his address
                a.Net.FirstPeer!.Send(new byte[60], DeliveryMethod.Unreliable);
                break;
        }
        // These three must cost him his place. The wait also makes sure that the check below comes
        // after he was thrown out.
        if (kind is 1 or 2 or 3) Until(() => bad.State == SessionState.ShutDown && a.Players.Count == 2);
        racer.Likes = 5;
        Until(() => Copy(b, racer)?.Likes == 5);
        Assert.Empty(((EmptyWorld)b.World).Errors);

        void Say(Order order, uint id, byte[] rest)
        {
            bad.Steady.Put((byte)order);
            bad.Steady.Put(id);
            bad.Steady.Put(rest);
        }
    }

    [Fact]
    public void Who_may_speak_for_another_address_gets_no_answer()
    {
        var greeting = new NetDataWriter();
        greeting.Put(Protocol.Greeting);
        greeting.Put(0L); // he can't hear what he should say here
        greeting.Put("1");
        var stranger = new NetManager(new EventBasedNetListener()) { EnableStatistics = true };
        stranger.Start();
        stranger.Connect(new IPEndPoint(IPAddress.Loopback, _port), greeting);
        // An ordinary client gets in meanwhile, so the silence towards the stranger isn't that of
        // a server which doesn't run.
        Join();
        Until(() => stranger.Statistics.PacketsSent > 1);
        Assert.Equal(0, stranger.Statistics.PacketsReceived);
        stranger.Stop();
    }

    [Fact]
    public void Nothing_that_was_said_for_sure_can_be_said_again()
    {
        var (one, other) = (Seal.NewKey(), Seal.NewKey());
        byte[] salt = new byte[Seal.SaltSize];
        using Seal client = new(one, Seal.PublicPart(other), salt, false), server = new(other, Seal.PublicPart(one), salt, true);
        byte[] message = client.Close([1, 2, 3], isSteady: true).ToArray();
        NetDataReader Copy() => new([.. message]);
        // Sent for sure but opened as if it weren't, the message is refused. This failed attempt
        // must not use it up, since the right one after it still succeeds.
        Assert.False(server.Open(Copy(), isSteady: false));
        var first = Copy();
        Assert.True(server.Open(first, isSteady: true));
        Assert.Equal([1, 2, 3], first.GetRemainingBytes());
        // A repetition throws instead of returning false, so it is told apart from a message that
        // merely can't be opened.
        Assert.Throws<InvalidDataException>(() => server.Open(Copy(), isSteady: true));
    }

    [Fact]
    public void Who_opens_a_server_at_the_same_moment_as_others_ends_up_with_them()
    {
        // Each is in the same network, and in one of his own that looks like the other's.
        IPEndPoint own = IPEndPoint.Parse("172.17.0.1:7878"), a = IPEndPoint.Parse("192.168.1.5:7878"), b = IPEndPoint.Parse("192.168.1.4:7878");
        Regions.Answer fromA = new(Server: 8, Opened: 100, Ping: 1), fromB = new(Server: 7, Opened: 400, Ping: 1);
        var seenByA = Regions.InOrder([], new() { [own] = fromA, [a] = fromA, [b] = fromB });
        var seenByB = Regions.InOrder([], new() { [own] = fromB, [a] = fromA, [b] = fromB });
        // Three addresses give two servers, because the viewer's own address and one of the others
        // answer with the same server number.
        Assert.Equal((2, 2), (seenByA.Count, seenByB.Count));
        // Both put server 8 first, so they meet there. For a either of its two addresses will do,
        // which is why the last check only rules out b.
        Assert.Equal(a, seenByB[0].Address);
        Assert.NotEqual(b, seenByA[0].Address);
    }

    /// <summary>
    /// No region is called "gone", and Host answers that no server could be opened here, so the
    /// known region is all that is left.
    /// </summary>
    [Fact]
    public void A_silent_region_is_replaced_where_any_server_will_do() =>
        Assert.Equal("home", Join(new() { Region = "gone", Host = () => Task.FromResult(false) }).Region);

    [Fact]
    public void The_server_that_a_game_opened_outlives_it_until_nobody_plays_there()
    {
        int port;
        // Takes a free port from the system and gives it back at once, so that the other program
        // can open its server there.
        using (var free = new UdpClient(0)) port = ((IPEndPoint)free.Client.LocalEndPoint!).Port;
        using var game = Programs.Start("game", $"{port}");
        Assert.Equal("True", game.StandardOutput.ReadLine());
        var there = new SessionStart { Server = new("", new(IPAddress.Loopback, port), 0) };
        Session a = Join(there), b = Join(there);
        game.Kill();
        game.WaitForExit();
        var racer = Spawn(a);
        Until(() => Copy(b, racer) != null);
        foreach (var session in _sessions) session.Dispose();
        // The port can be opened again only when the old server has ended. Each try disposes its
        // own server, so a successful one doesn't keep the port.
        Until(() => { using var next = new SessionServer(new() { Port = port }); return next.Start(); }, "its end");
    }

    [Fact]
    public void A_session_ends_once_and_says_why()
    {
        var told = new List<EndReason>();
        var session = Join();
        session.Ended += told.Add;
        var racer = Spawn(session);
        _server.Dispose();
        Until(() => session.State == SessionState.ShutDown);
        Assert.False(racer.Network.IsSpawned);
        // Without the wait Ended is subscribed before the first update, so the failure can't come
        // before somebody listens.
        var alone = Join(new() { Region = "home" }, wait: false); // somebody may play on this computer
        alone.Ended += told.Add;
        Until(() => alone.State == SessionState.ShutDown);
        // Exactly one reason for each session, although the first was updated further after its
        // end.
        Assert.Equal([EndReason.ServerLost, EndReason.ConnectFailed], told);
    }
}
