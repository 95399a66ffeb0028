using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Brelvo.Network.Wire;

namespace Brelvo.Network;

/// <summary>Where a server stands.</summary>
public sealed record ServerAddress(string Code, string Host, int Port = Protocol.Port);

/// <summary>A server that answers, and after how many milliseconds.</summary>
public sealed record Region(string Code, IPEndPoint Address, int Ping);

/// <summary>The servers one may play on: those of a list, and whoever answers in the local network.</summary>
public sealed class Regions(IReadOnlyList<ServerAddress> servers)
{
    /// <summary>How the codes of servers in the local network begin; their address follows.</summary>
    public const string Local = "lan ";

    /// <summary>Where they answer. Tests take a port of their own, or they would meet whoever plays on this computer.</summary>
    internal static int LocalPort { get; set; } = Protocol.Port;

    const int MillisecondsBetweenQuestions = 40;
    /// <summary>Questions. The quickest answer tells best how long the way is, and some get lost.</summary>
    const int AtLeast = 5, ForList = 40, ForNetwork = 13, ForNewHosts = 8;

    /// <summary>Asks all of them, and waits until the listed ones have answered, a second and a half at most. They keep the list's order.</summary>
    /// <param name="wanted">The code of a region: once that one has answered, nobody waits for the others.</param>
    public Task<IReadOnlyList<Region>> Find(CancellationToken life = default, string wanted = "") =>
        Ask(servers, servers.Count > 0 ? ForList : ForNetwork, wanted, life);

    /// <summary>Nobody has answered: who may have begun to serve the local network at this very moment?</summary>
    internal static Task<IReadOnlyList<Region>> FindNewHosts() => Ask([], ForNewHosts, "", default);

    // On a thread of its own: neither a game that draws slowly nor one that builds much at once shall ask slowly too.
    static Task<IReadOnlyList<Region>> Ask(IReadOnlyList<ServerAddress> listed, int questions, string wanted, CancellationToken life) =>
        Task.Factory.StartNew(() => AskNow(listed, questions, wanted, life), life, TaskCreationOptions.LongRunning, TaskScheduler.Default);

    static IReadOnlyList<Region> AskNow(IReadOnlyList<ServerAddress> listed, int questions, string wanted, CancellationToken life)
    {
        var places = new List<(string Code, IPEndPoint Address)>();
        foreach (var server in listed)
            try { places.Add((server.Code, new(Dns.GetHostAddresses(server.Host)[0], server.Port))); }
            catch (SocketException) { } // no such name now: it doesn't answer
        var pings = new Dictionary<IPEndPoint, int>();

        var events = new EventBasedNetListener();
        events.NetworkReceiveUnconnectedEvent += (from, answer, _) =>
        {
            if (!answer.TryGetUInt(out uint greeting) || greeting != Protocol.Greeting || !answer.TryGetLong(out long sent)) return;
            int ping = (int)Stopwatch.GetElapsedTime(sent).TotalMilliseconds;
            lock (pings) pings[from] = Math.Min(ping, pings.GetValueOrDefault(from, int.MaxValue));
        };
        NetDebug.Logger ??= new Silence();
        var net = new NetManager(events) { UnconnectedMessagesEnabled = true, UnsyncedEvents = true, AutoRecycle = true };
        if (!net.Start()) return [];
        try
        {
            for (int asked = 0; asked < questions && (asked < AtLeast || !AllAnswered()) && !IsFound(); asked++)
            {
                var question = new NetDataWriter();
                question.Put(Protocol.Greeting);
                question.Put(Stopwatch.GetTimestamp());
                foreach (var (_, address) in places) net.SendUnconnectedMessage(question, address);
                net.SendBroadcast(question, LocalPort);
                net.SendUnconnectedMessage(question, new IPEndPoint(IPAddress.Loopback, LocalPort)); // without any network too
                Thread.Sleep(MillisecondsBetweenQuestions);
                life.ThrowIfCancellationRequested();
            }
        }
        finally { net.Stop(); }

        return Answered();

        bool AllAnswered() { lock (pings) return places.Count > 0 && places.All(p => pings.ContainsKey(p.Address)); }
        bool IsFound() => wanted != "" && Answered().Any(r => r.Code.Equals(wanted, StringComparison.OrdinalIgnoreCase));
        IReadOnlyList<Region> Answered() { lock (pings) return InOrder(places, pings); }
    }

    // The same on every computer: who began at the same moment as others must end up with them.
    static IReadOnlyList<Region> InOrder(List<(string Code, IPEndPoint Address)> listed, Dictionary<IPEndPoint, int> pings)
    {
        var near = (from found in pings
                    where found.Key.AddressFamily == AddressFamily.InterNetwork && listed.All(p => !p.Address.Equals(found.Key)) // it answers by other ways too
                    orderby IPAddress.IsLoopback(found.Key.Address), BitConverter.ToUInt32(found.Key.Address.GetAddressBytes())
                    select new Region($"{Local}{found.Key}", found.Key, found.Value)).ToList();
        // This computer's own answer is heard twice.
        if (near.Count > 0 && !IPAddress.IsLoopback(near[0].Address.Address)) near.RemoveAll(r => IPAddress.IsLoopback(r.Address.Address));
        return [.. listed.Where(p => pings.ContainsKey(p.Address)).Select(p => new Region(p.Code, p.Address, pings[p.Address])), .. near];
    }
}
