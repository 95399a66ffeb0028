using System.Diagnostics.CodeAnalysis;
using Brelvo.Engine.Sessions;
using Brelvo.Engine.Storage;
using Brelvo.Network;
using Brelvo.Network.Server;

namespace Brelvo.Game.Multiplayer;

/// <summary>One connection to other players, from the lobby through the race. It tells the game when it is over.</summary>
public sealed class NetworkSession : SessionRunner, INetworkRunner
{
    static List<ServerAddress>? _servers;
    static SessionServer? _host;

    /// <summary>Where races run. Without one, whoever comes first starts one for his network.</summary>
    internal static List<ServerAddress> Servers
    {
        get => _servers ??= DataFile.Read<List<ServerAddress>>("multiplayer/servers.jsonc");
        set => _servers = value;
    }

    [SetsRequiredMembers]
    public NetworkSession() => (Templates, SingleTemplates, Regions) =
        ([NetworkPlayerSpawner.PlayerTemplate, LikesCase.Template], [NetworkPlayerSpawner.PlayerTemplate], new(Servers));

    protected override void OnAwake()
    {
        base.OnAwake();
        Session.PlayerJoined += player => NetworkPlayerSpawner.PlayerJoined(Session, player);
        Session.Ended += _ => // nobody misses one that was replaced
        {
            if (MultiplayerController.InstanceOrNone?.SessionHandle == this) MultiplayerEventsManager.Disconnected();
        };
    }

    /// <summary>Enters the room with these properties, or opens it.</summary>
    public Task<bool> Start(Dictionary<string, SessionValue> properties, string region) => Session.Start(new()
    {
        Properties = properties, Region = region.ToLowerInvariant(), Host = Host, Secret = SaveMultiplayerValues.RACER_SECRET,
        Matchmaking = RemoteConfigController.MatchmakingMode switch { 1 => Matchmaking.Emptiest, 2 => Matchmaking.Any, _ => Matchmaking.Fullest },
    });

    // The others race on when this game is closed. Where it can't start such a server, it serves itself, to its end.
    static async Task<bool> Host()
    {
        if (_host != null) return true;
        if (UserFolder.Path is { } folder && await Task.Run(() => LastingServer.Start(Path.Combine(folder, "server.log")))) return true;
        var server = new SessionServer(new());
        if (server.Start()) _host = server; else server.Dispose(); // another game on this computer was quicker
        return true;
    }

    /// <summary>At the program's end, so that the others needn't wait in vain for an answer.</summary>
    internal static void EndHost() => _host?.Dispose();
}
