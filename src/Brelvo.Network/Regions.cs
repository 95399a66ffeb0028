using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using Brelvo.Network.Wire;

namespace Brelvo.Network;

/// <summary>Where a server stands.</summary>
public sealed record ServerAddress(string Code, string Host, int Port = Protocol.Port);

/// <summary>A server that answers, and after how many milliseconds.</summary>
/// <param name="Number">The same for everybody who asks it.</param>
public sealed record Region(string Code, IPEndPoint Address, int Ping, long Number = 0)
{
    /// <summary>It is in the local network, and in no list.</summary>
    public bool IsLocal => Code.StartsWith(Regions.Local, StringComparison.Ordinal);
}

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
        IPEndPoint[] near = [.. Networks(), new(IPAddress.Loopback, LocalPort)]; // the last one without any network too
        var answers = new Dictionary<IPEndPoint, Answer>();

        var events = new EventBasedNetListener();
        events.NetworkReceiveUnconnectedEvent += (from, answer, _) =>
        {
            if (Knock.Read(answer) is not { } heard) return;
            int ping = heard.Ping;
            lock (answers)
                if (!answers.TryGetValue(from, out var before) || ping < before.Ping) answers[from] = new(heard.Server, heard.Asked + ping / 2 - heard.Age, ping);
        };
        NetDebug.Logger ??= new Silence();
        var net = new NetManager(events) { UnconnectedMessagesEnabled = true, UnsyncedEvents = true, AutoRecycle = true };
        if (!net.Start()) return [];
        try
        {
            for (int asked = 0; asked < questions && (asked < AtLeast || !AllAnswered()) && !IsFound(); asked++)
            {
                var question = Knock.Question();
                foreach (var (_, address) in places) net.SendUnconnectedMessage(question, address);
                foreach (var network in near) net.SendUnconnectedMessage(question, network);
                net.SendBroadcast(question, LocalPort);
                Thread.Sleep(MillisecondsBetweenQuestions);
                life.ThrowIfCancellationRequested();
            }
        }
        finally { net.Stop(); }

        return Answered();

        bool AllAnswered() { lock (answers) return places.Count > 0 && places.All(p => answers.ContainsKey(p.Address)); }
        bool IsFound() => wanted != "" && Answered().Any(r => r.Code.Equals(wanted, StringComparison.OrdinalIgnoreCase));
        IReadOnlyList<Region> Answered() { lock (answers) return InOrder(places, answers); }
    }

    // Everybody in each network that this computer is in. The one address for all reaches a single network, which may be a private tunnel's,
    // and none at all where there is no router.
    static IReadOnlyList<IPEndPoint> Networks()
    {
        try
        {
            return
            [
                .. from card in NetworkInterface.GetAllNetworkInterfaces()
                   where card.NetworkInterfaceType != NetworkInterfaceType.Loopback && card.OperationalStatus != OperationalStatus.Down
                   from own in card.GetIPProperties().UnicastAddresses
                   where own.Address.AddressFamily == AddressFamily.InterNetwork
                   let address = BitConverter.ToUInt32(own.Address.GetAddressBytes()) | ~BitConverter.ToUInt32(own.IPv4Mask.GetAddressBytes())
                   select new IPEndPoint(address, LocalPort),
            ];
        }
        catch (NetworkInformationException) { return []; } // one was just taken out
    }

    /// <param name="Opened">In milliseconds of this computer's clock.</param>
    internal readonly record struct Answer(long Server, long Opened, int Ping);

    // The same on every computer: who began at the same moment as others must end up with them. So the oldest comes first: who found it
    // before the others were there stays on it.
    internal static IReadOnlyList<Region> InOrder(List<(string Code, IPEndPoint Address)> listed, Dictionary<IPEndPoint, Answer> answers)
    {
        var far = listed.Where(p => answers.ContainsKey(p.Address)).ToList();
        var near = from found in answers
                   where found.Key.AddressFamily == AddressFamily.InterNetwork && far.All(p => answers[p.Address].Server != found.Value.Server)
                   orderby IPAddress.IsLoopback(found.Key.Address), BitConverter.ToUInt32(found.Key.Address.GetAddressBytes())
                   group found by found.Value.Server into server
                   orderby server.Min(found => found.Value.Opened)
                   select server.First();
        return
        [
            .. far.Select(p => new Region(p.Code, p.Address, answers[p.Address].Ping, answers[p.Address].Server)),
            .. near.Select(found => new Region($"{Local}{found.Key}", found.Key, found.Value.Ping, found.Value.Server)),
        ];
    }
}
