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

    /// <summary>Asks all of them, and waits until the listed ones have answered, a second at most. They keep the list's order.</summary>
    public async Task<IReadOnlyList<Region>> Find(CancellationToken life = default)
    {
        var places = new List<(string Code, IPEndPoint Address)>();
        foreach (var server in servers)
            try { places.Add((server.Code, new((await Dns.GetHostAddressesAsync(server.Host, life))[0], server.Port))); }
            catch (SocketException) { } // no such name now: it doesn't answer
        var pings = new Dictionary<IPEndPoint, int>();

        var events = new EventBasedNetListener();
        events.NetworkReceiveUnconnectedEvent += (from, answer, _) =>
        {
            if (!answer.TryGetUInt(out uint greeting) || greeting != Protocol.Greeting || !answer.TryGetLong(out long sent)) return;
            int ping = (int)Stopwatch.GetElapsedTime(sent).TotalMilliseconds;
            lock (pings) pings[from] = Math.Min(ping, pings.GetValueOrDefault(from, int.MaxValue));
        };
        var net = new NetManager(events) { UnconnectedMessagesEnabled = true, UnsyncedEvents = true, AutoRecycle = true };
        if (!net.Start()) return [];
        try
        {
            // At least five questions: the quickest answer tells best how long the way is, and some get lost.
            // Without a list half a second is enough: whoever is in the local network answers at once.
            for (int round = 0, most = places.Count > 0 ? 10 : 7; round < 5 || round < most && !AllAnswered(); round++)
            {
                var question = new NetDataWriter();
                question.Put(Protocol.Greeting);
                question.Put(Stopwatch.GetTimestamp());
                foreach (var (_, address) in places) net.SendUnconnectedMessage(question, address);
                net.SendBroadcast(question, Protocol.Port);
                net.SendUnconnectedMessage(question, new IPEndPoint(IPAddress.Loopback, Protocol.Port)); // without any network too
                await Task.Delay(round < 5 ? 40 : 160, life);
            }
        }
        finally { net.Stop(); }

        lock (pings)
        {
            // In the same order on every computer: who began at the same moment as others must end up with them.
            var near = (from found in pings
                        where found.Key.AddressFamily == AddressFamily.InterNetwork && places.All(p => !p.Address.Equals(found.Key)) // it answers by other ways too
                        orderby IPAddress.IsLoopback(found.Key.Address), BitConverter.ToUInt32(found.Key.Address.GetAddressBytes())
                        select new Region($"{Local}{found.Key}", found.Key, found.Value)).ToList();
            if (near.Count > 0 && !IPAddress.IsLoopback(near[0].Address.Address)) near.RemoveAll(r => IPAddress.IsLoopback(r.Address.Address)); // this computer's own, heard twice
            return [.. places.Where(p => pings.ContainsKey(p.Address)).Select(p => new Region(p.Code, p.Address, pings[p.Address])), .. near];
        }

        bool AllAnswered() { lock (pings) return places.Count > 0 && places.All(p => pings.ContainsKey(p.Address)); }
    }
}
