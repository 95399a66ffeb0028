using System.Net;
using Brelvo.Network.Wire;

namespace Brelvo.Network;

/// <summary>
/// The connection to the other players. Each owns what he spawns and writes its values; a server passes everything on.
/// One session object serves one connection. All that it tells comes out of <see cref="Update"/>, on the caller's thread.
/// </summary>
public sealed partial class Session : IDisposable
{
    /// <summary>Milliseconds: for which a server is asked, and between two questions.</summary>
    const int Patience = 5000, BetweenKnocks = 100;
    const int LongestGoodbye = 1000;

    readonly Regions _regions;
    readonly string _version;
    readonly Dictionary<Type, Shape> _shapes = [];
    readonly TaskCompletionSource<bool> _started = new();
    readonly TaskCompletionSource _ended = new();
    SessionStart _start = new();
    Task<Region?>? _search;
    IPEndPoint? _door; // of the server that is asked to let this computer in
    long _firstKnock, _nextKnock; // by the computer's clock
    NetPeer? _server;
    Seal? _seal;
    NetworkObject[] _objects = []; // replaced at every change and never changed in place
    int[] _players = [];
    Dictionary<int, int> _people = [];
    Dictionary<string, SessionValue> _properties = [];
    bool _isVisible, _isOpen;
    ushort _lastObject;
    float _behind;
    long _ending; // when it ended, by the computer's clock
    int _ticks;
    bool _isLeaving;

    /// <param name="version">Only equal versions of a program meet.</param>
    public Session(IWorld world, Regions regions, string version)
    {
        (World, _regions, _version) = (world, regions, version);
        var events = new EventBasedNetListener();
        events.NetworkReceiveEvent += (_, message, _, way) => Receive(message, way);
        events.PeerDisconnectedEvent += (_, info) => End(ReasonOf(info));
        events.NetworkReceiveUnconnectedEvent += (from, answer, _) => Enter(from, answer);
        events.ConnectionRequestEvent += stranger => stranger.RejectForce(); // unanswered ones would be kept for ever
        Net = new(events)
        {
            AutoRecycle = true, UnconnectedMessagesEnabled = true,
            UpdateTime = Protocol.SendMilliseconds, DisconnectTimeout = Protocol.LongestSilence,
        };
    }

    internal NetManager Net { get; }
    /// <summary>For crowds: no threads of its own, but a long frame then breaks the connection.</summary>
    internal bool IsLight { get; init; }

    public IWorld World { get; }
    public SessionState State { get; private set; }
    public EndReason EndReason { get; private set; }
    public bool IsConnected => State == SessionState.Running && _server is { ConnectionState: ConnectionState.Connected };

    bool HasLineEnded => _server is null or { ConnectionState: ConnectionState.Disconnected };

    /// <summary>The code of the region on whose server it runs.</summary>
    public string Region { get; private set; } = "";

    /// <summary>Milliseconds to the server and back.</summary>
    public int Ping => _server?.RoundTripTime ?? 0;

    /// <summary>Numbers of those who are in the session, in the order in which they came.</summary>
    public IReadOnlyList<int> Players => _players;
    public int LocalPlayer { get; private set; }

    /// <summary>
    /// The number under which somebody who is in the session, or left something to keep, first came to it: the same when he leaves and
    /// comes back. The server vouches for it.
    /// </summary>
    public int PersonOf(int player) => _people.GetValueOrDefault(player, player);

    /// <summary>The one who may change the session: whoever has been in it longest.</summary>
    public bool IsMaster => _players.Length > 0 && _players[0] == LocalPlayer;

    /// <summary>Whether newcomers can find it. Only the master's word counts.</summary>
    public bool IsVisible { get => _isVisible; set => SendInfo(value, _isOpen, _properties); }
    public bool IsOpen { get => _isOpen; set => SendInfo(_isVisible, value, _properties); }
    public IReadOnlyDictionary<string, SessionValue> Properties { get => _properties; set => SendInfo(_isVisible, _isOpen, value); }

    /// <summary>Seconds since the session was opened. Everybody in it counts the same.</summary>
    public double Age { get; private set; }

    public IReadOnlyList<NetworkObject> Objects => _objects;

    /// <summary>Inside a [Remote] method: who called it. The server vouches for it.</summary>
    public int Caller { get; internal set; }

    /// <summary>Somebody entered, this computer first of all.</summary>
    public event Action<int>? PlayerJoined;
    public event Action<int>? PlayerLeft;
    /// <summary>Comes once, whatever the reason, also when no connection came about.</summary>
    public event Action<EndReason>? Ended;

    /// <summary>Enters a session; true when this computer is in it.</summary>
    public Task<bool> Start(SessionStart start)
    {
        if (State != SessionState.New) throw new InvalidOperationException("A session starts once.");
        State = SessionState.Starting;
        _start = start;
        _search = FindServer(start);
        return _started.Task;
    }

    /// <summary>
    /// Leaves; done when the server knows, or after a second in which it didn't answer. What was written before arrives before the goodbye.
    /// </summary>
    public Task Shutdown()
    {
        if (State == SessionState.New) return Task.CompletedTask;
        if (State != SessionState.ShutDown && !_isLeaving)
        {
            if (State == SessionState.Running && !_start.OnlyLooks) SendLeave(); else if (_server != null) Net.DisconnectPeer(_server);
            _isLeaving = true;
        }
        return _ended.Task; // whoever asks twice waits too: a goodbye that was lost must go out again
    }

    /// <summary>The same at the program's end, when no further frame comes: it waits here.</summary>
    public void ShutdownAtOnce()
    {
        Shutdown();
        SpinWait.SpinUntil(() => HasLineEnded, LongestGoodbye);
    }

    public NetworkObject Spawn(string template, Vector3 position, Quaternion rotation)
    {
        if (State != SessionState.Running) throw new InvalidOperationException("The session doesn't run.");
        var thing = new NetworkObject(this, (uint)LocalPlayer << 16 | checked(++_lastObject), template, position, rotation);
        Add(thing);
        return thing;
    }

    /// <summary>Takes an object of this computer out of the session.</summary>
    public void Despawn(NetworkObject thing)
    {
        if (!thing.IsSpawned || !thing.IsMine) return;
        if (thing.IsAnnounced)
        {
            Steady.Put((byte)Order.Despawn);
            Steady.Put(thing.Id);
        }
        Remove(thing);
    }

    public NetworkObject? Find(uint id)
    {
        foreach (var thing in _objects) if (thing.Id == id) return thing;
        return null;
    }

    /// <summary>Once a frame. After a long frame the missing ticks follow at once, so that clocks stay right.</summary>
    public void Update(float seconds)
    {
        if (_isLeaving) End(EndReason.Left);
        if (_search is { IsCompleted: true }) FindDoor(_search);
        if (IsLight) Net.ManualUpdate(seconds * 1000);
        Net.PollEvents();
        if (State == SessionState.Starting && _door != null && _server == null) KnockAgain(_door);
        if (State == SessionState.Running)
        {
            Age += seconds;
            bool isTime = false;
            for (_behind += seconds; _behind >= Protocol.Tick; _behind -= Protocol.Tick)
            {
                isTime |= ++_ticks % Protocol.SendEvery == 0;
                foreach (var thing in _objects) if (thing.IsMine) Tick(thing);
            }
            Collect();
            if (isTime) Flush();
            foreach (var thing in _objects) thing.TellChanges();
        }
        if (State != SessionState.Starting) _started.TrySetResult(State == SessionState.Running);
        if (State != SessionState.ShutDown || _ended.Task.IsCompleted) return;
        // The goodbye goes out again until it is answered, in the line's own time, however fast the game runs.
        if (Environment.TickCount64 - _ending > LongestGoodbye || HasLineEnded) Close();
    }

    public void Dispose()
    {
        if (State is SessionState.Starting or SessionState.Running) End(EndReason.Left);
        Close();
    }

    internal void Failed(string where, Exception error) => World.Failed(where, error);
    internal Shape ShapeOf(Type type) => _shapes.TryGetValue(type, out var shape) ? shape : _shapes[type] = new(type);

    async Task<Region?> FindServer(SessionStart start)
    {
        if (start.Server is { } known) return known;
        var found = await _regions.Find(wanted: start.Region);
        if (found.Count == 0 && start.Host != null && await start.Host()) found = await Regions.FindNewHosts();
        var wanted = found.FirstOrDefault(r => r.Code.Equals(start.Region, StringComparison.OrdinalIgnoreCase));
        return wanted ?? (start.Region == "" || start.Host != null ? found.FirstOrDefault() : null);
    }

    void FindDoor(Task<Region?> search)
    {
        _search = null;
        if (State != SessionState.Starting) return;
        if (search.IsCompletedSuccessfully && search.Result is { } region && (IsLight ? Net.StartInManualMode(0) : Net.Start()))
            (Region, _door, _firstKnock) = (region.Code, region.Address, Environment.TickCount64);
        else End(EndReason.ConnectFailed);
    }

    void KnockAgain(IPEndPoint door)
    {
        long now = Environment.TickCount64;
        if (now - _firstKnock > Patience) End(EndReason.ConnectFailed);
        else if (now >= _nextKnock)
        {
            Net.SendUnconnectedMessage(Knock.Question(), door);
            _nextKnock = now + BetweenKnocks;
        }
    }

    void Enter(IPEndPoint from, NetDataReader answer)
    {
        if (State != SessionState.Starting || _server != null || !from.Equals(_door) || Knock.Read(answer) is not { } heard) return;
        var greeting = new NetDataWriter();
        greeting.Put(Protocol.Greeting);
        greeting.Put(heard.Ticket);
        greeting.Put(_version);
        _server = Net.Connect(_door, greeting);
    }

    void Tick(NetworkObject thing)
    {
        foreach (var part in thing.Parts)
            try { part.OnTick(Protocol.Tick); }
            catch (Exception error) { Failed($"{part.GetType().Name}.OnTick", error); }
    }

    void SetPlayers(int[] players)
    {
        var before = _players;
        _players = players;
        foreach (int player in before.Except(players))
        {
            foreach (var thing in _objects) if (thing.Owner == player) Remove(thing);
            Tell(PlayerLeft, player);
        }
        State = SessionState.Running;
        foreach (int player in players.Except(before)) Tell(PlayerJoined, player);
    }

    void Add(NetworkObject thing)
    {
        thing.IsSpawned = true;
        _objects = [.. _objects, thing];
        World.Add(thing);
        foreach (var part in thing.Parts)
            try { part.OnSpawned(); }
            catch (Exception error) { Failed($"{part.GetType().Name}.OnSpawned", error); }
    }

    void Remove(NetworkObject thing)
    {
        if (!thing.IsSpawned) return;
        thing.IsSpawned = false;
        _objects = [.. _objects.Where(t => t != thing)];
        foreach (var part in thing.Parts)
            try { part.OnDespawned(); }
            catch (Exception error) { Failed($"{part.GetType().Name}.OnDespawned", error); }
        World.Remove(thing);
    }

    void Tell<T>(Action<T>? listeners, T about)
    {
        try { listeners?.Invoke(about); }
        catch (Exception error) { Failed("a listener of the session", error); }
    }

    EndReason ReasonOf(DisconnectInfo info) => info.Reason switch
    {
        DisconnectReason.DisconnectPeerCalled => EndReason.Left,
        _ when info.AdditionalData is { AvailableBytes: > 0 } told => (EndReason)told.GetByte(),
        _ => State == SessionState.Starting ? EndReason.ConnectFailed : EndReason.ServerLost,
    };

    void End(EndReason reason)
    {
        if (State == SessionState.ShutDown) return;
        State = SessionState.ShutDown;
        EndReason = reason;
        _ending = Environment.TickCount64;
        foreach (var thing in _objects) Remove(thing);
        _players = [];
        Tell(Ended, reason);
    }

    void Close()
    {
        Net.Stop();
        _seal?.Dispose();
        _seal = null;
        _started.TrySetResult(false);
        _ended.TrySetResult();
    }
}
