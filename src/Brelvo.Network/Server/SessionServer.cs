using System.Diagnostics;
using System.Net;
using System.Security.Cryptography;
using Brelvo.Network.Wire;

namespace Brelvo.Network.Server;

/// <summary>
/// Brings players together and passes on what each writes to the others of his session. It knows nothing of the game, and believes
/// nobody: who speaks follows from the connection, and whoever sends too much or what makes no sense is thrown out.
/// It runs on a thread of its own, in a program for many sessions or inside a game for the local network.
/// </summary>
public sealed class SessionServer : IDisposable
{
    readonly ServerSettings _settings;
    readonly NetManager _net;
    readonly ECDiffieHellman _key = Seal.NewKey();
    readonly long _number = Random.Shared.NextInt64(), _opened = Stopwatch.GetTimestamp();
    readonly byte[] _secret = RandomNumberGenerator.GetBytes(32);
    readonly List<Room> _rooms = [];
    readonly List<Member> _members = [];
    readonly Thread _thread;
    long _lastUse = Stopwatch.GetTimestamp();
    volatile bool _isEnding;

    public SessionServer(ServerSettings settings)
    {
        _settings = settings;
        var events = new EventBasedNetListener();
        events.ConnectionRequestEvent += Welcome;
        events.PeerDisconnectedEvent += (peer, _) => { if (peer.Tag is Member member) Leave(member); };
        events.NetworkReceiveEvent += (peer, message, _, way) => { if (peer.Tag is Member member) Receive(member, message, way); };
        events.NetworkReceiveUnconnectedEvent += Answer;
        _net = new(events)
        {
            AutoRecycle = true, UnconnectedMessagesEnabled = true, BroadcastReceiveEnabled = true, MaxFragmentsCount = 32,
            UpdateTime = Protocol.SendMilliseconds, DisconnectTimeout = Protocol.LongestSilence,
        };
        NetDebug.Logger ??= new Silence();
        _thread = new(Run) { Name = "Session server", IsBackground = true };
    }

    /// <summary>False when the port is taken.</summary>
    public bool Start()
    {
        if (!_net.Start(_settings.Port)) return false;
        _thread.Start();
        return true;
    }

    public int Port => _net.LocalPort;
    public int Sessions { get; private set; }
    public int Players { get; private set; }
    /// <summary>Since anybody was in a session, or looked for a server: he may be on his way.</summary>
    public TimeSpan Rest => Stopwatch.GetElapsedTime(_lastUse);

    public void Dispose()
    {
        _isEnding = true;
        if (_thread.IsAlive) _thread.Join();
        _net.Stop(true);
    }

    void Run()
    {
        var clock = Stopwatch.StartNew();
        for (long tick = 1; !_isEnding; tick++)
        {
            try { Step(); }
            catch (Exception error) { Console.Error.WriteLine(error); } // one player's trouble never ends the others' race
            int rest = (int)(tick * Protocol.SendMilliseconds - clock.ElapsedMilliseconds);
            if (rest > 0) Thread.Sleep(rest); else if (rest < -1000) (tick, clock) = (0, Stopwatch.StartNew());
        }
    }

    void Step()
    {
        _net.PollEvents();
        for (int i = _members.Count - 1; i >= 0; i--)
        {
            bool isWell = false;
            try { isWell = _members[i].Flush(); }
            finally { if (!isWell) Throw(_members[i]); }
        }
        _net.TriggerUpdate();
        (Sessions, Players) = (_rooms.Count, _members.Count);
        if (Sessions > 0) _lastUse = Stopwatch.GetTimestamp();
    }

    void Welcome(ConnectionRequest request)
    {
        // Nobody hears an answer who may be somebody else.
        if (!request.Data.TryGetUInt(out uint greeting) || greeting != Protocol.Greeting
            || !request.Data.TryGetLong(out long ticket) || ticket != TicketOf(request.RemoteEndPoint)) { request.RejectForce(); return; }
        EndReason? no = null;
        if (!request.Data.TryGetString(out string version) || version.Length > Protocol.NameSize) no = EndReason.Refused;
        else if (_members.Count >= _settings.Connections || CountOf(request.RemoteEndPoint.Address) >= _settings.ConnectionsPerAddress)
            no = EndReason.ServerFull;
        if (no is { } reason) { request.RejectForce([(byte)reason]); return; }
        var peer = request.Accept();
        if (peer.Tag != null) return; // his request came twice, and he has been greeted
        var member = new Member(peer, version);
        peer.Tag = member;
        _members.Add(member);
        member.Greet(Seal.PublicPart(_key));
    }

    int CountOf(IPAddress address)
    {
        int count = 0;
        foreach (var member in _members) if (member.Peer.Address.Equals(address)) count++;
        return count;
    }

    void Answer(IPEndPoint from, NetPacketReader question, UnconnectedMessageType type)
    {
        if (Knock.Read(question) is not { } knock) return;
        _lastUse = Stopwatch.GetTimestamp();
        long age = (long)Stopwatch.GetElapsedTime(_opened).TotalMilliseconds;
        _net.SendUnconnectedMessage((knock with { Server = _number, Age = age, Ticket = TicketOf(from) }).Write(), from);
    }

    /// <summary>It keeps out who speaks in the name of another address: he could make this server shout at it, or fill it up.</summary>
    long TicketOf(IPEndPoint at)
    {
        byte[] address = [.. at.Address.GetAddressBytes(), (byte)at.Port, (byte)(at.Port >> 8)];
        return BitConverter.ToInt64(HMACSHA256.HashData(_secret, address));
    }

    void Receive(Member member, NetPacketReader message, DeliveryMethod way)
    {
        if (member.IsGone) return;
        try
        {
            int size = message.AvailableBytes;
            if (!member.Open(message, _key, way)) return;
            if (!member.Affords(size)) throw new InvalidDataException("Too much.");
            if (member.Room == null) Join(member, message);
            while (!message.EndOfData)
            {
                if ((Order)message.PeekByte() == Order.Leave) { Dismiss(member, EndReason.Left); return; }
                member.Room!.Obey(member, message, way);
            }
        }
        catch (Exception) { Throw(member); } // garbage, or somebody who tries things
    }

    void Join(Member member, NetDataReader wish)
    {
        var order = (Order)wish.GetByte();
        if (order is not (Order.Join or Order.Look)) throw new InvalidDataException("Nobody joined.");
        var way = (Matchmaking)wish.GetByte();
        long proof = wish.GetLong();
        var properties = wish.GetProperties();
        // Whose game died is back before anybody has missed him: he takes the place that he still has.
        var before = proof == 0 ? null : _members.Find(m => m.Proof == proof && m.Peer.TimeSinceLastPacket > Protocol.Silence);
        var fitting = _rooms.Where(
            room => room.Version == member.Version && room.Fits(properties)
                && room.Members.Count - (before?.Room == room ? 1 : 0) < _settings.PlayersPerSession).ToList();
        var room = way switch
        {
            Matchmaking.Emptiest => fitting.MinBy(r => r.Members.Count),
            Matchmaking.Any when fitting.Count > 0 => fitting[Random.Shared.Next(fitting.Count)],
            _ => fitting.MaxBy(r => r.Members.Count),
        };
        if (order == Order.Look) { (room ?? new(member.Version, [])).Tell(member); return; }
        if (room == null) _rooms.Add(room = new(member.Version, properties));
        room.Enter(member, proof);
        if (before != null) Dismiss(before, EndReason.ServerLost);
    }

    void Throw(Member member) => Dismiss(member, EndReason.Refused);

    void Dismiss(Member member, EndReason why)
    {
        _net.DisconnectPeer(member.Peer, [(byte)why]);
        Leave(member);
    }

    void Leave(Member member)
    {
        if (member.IsGone) return;
        member.IsGone = true;
        _members.Remove(member);
        member.Dispose();
        if (member.Room is not { } room) return;
        room.Leave(member);
        if (room.Members.Count == 0) _rooms.Remove(room);
    }
}
