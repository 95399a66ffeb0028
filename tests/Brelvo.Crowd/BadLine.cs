using System.Net;
using System.Net.Sockets;

namespace Brelvo.Crowd;

/// <summary>A line to a server on this computer that loses packets, delays them unevenly and so mixes up their order.</summary>
public sealed class BadLine : IDisposable
{
    readonly IPEndPoint _server;
    readonly int _delay, _jitter;
    readonly UdpClient _entrance = new(new IPEndPoint(IPAddress.Loopback, 0));
    readonly Dictionary<IPEndPoint, UdpClient> _ways = [];
    int _passed, _lost;

    public BadLine(int serverPort, double loss, int delay, int jitter)
    {
        (_server, Loss, _delay, _jitter) = (new(IPAddress.Loopback, serverPort), loss, delay, jitter);
        Listen(_entrance, async packet =>
        {
            if (!_ways.TryGetValue(packet.RemoteEndPoint, out var way))
            {
                var client = packet.RemoteEndPoint;
                _ways[client] = way = new(new IPEndPoint(IPAddress.Loopback, 0));
                Listen(way, answer => Carry(answer.Buffer, _entrance, client));
            }
            await Carry(packet.Buffer, way, _server);
        });
    }

    /// <summary>The share of packets that never arrive.</summary>
    public double Loss { get; set; }
    public int Port => ((IPEndPoint)_entrance.Client.LocalEndPoint!).Port;
    public override string ToString() => $"{_passed} packets, {_lost} of them lost";

    // Aside from any game: the line of one that stands still goes on.
    static void Listen(UdpClient from, Func<UdpReceiveResult, Task> carry) => Task.Run(async () =>
    {
        try { while (true) _ = carry(await from.ReceiveAsync()); }
        catch (Exception error) when (error is ObjectDisposedException or SocketException) { } // the line is closed
    });

    async Task Carry(byte[] packet, UdpClient way, IPEndPoint to)
    {
        Interlocked.Increment(ref _passed);
        if (Random.Shared.NextDouble() < Loss) { Interlocked.Increment(ref _lost); return; }
        await Task.Delay(_delay + Random.Shared.Next(_jitter + 1));
        try { await way.SendAsync(packet, to); }
        catch (ObjectDisposedException) { }
    }

    public void Dispose()
    {
        _entrance.Dispose();
        foreach (var way in _ways.Values) way.Dispose();
    }
}
