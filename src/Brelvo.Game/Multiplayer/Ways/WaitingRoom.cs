using Brelvo.Engine.Sessions;
using Brelvo.Game.Level;
using Brelvo.Network;
using Region = Brelvo.Network.Region;

namespace Brelvo.Game.Multiplayer.Ways;

/// <summary>A room in which somebody is.</summary>
/// <param name="Server">The code of its region.</param>
sealed record WaitingRoom(LevelInformation Level, string Server, int Players)
{
    /// <summary>Seconds after which a server that said it was there counts as silent.</summary>
    const double Patience = 4;

    /// <summary>Any public room that takes players.</summary>
    public static Dictionary<string, SessionValue> Public() => Of(MultiplayerProperties.DefaultCodeState);

    /// <summary>One of this code, on any level, that takes players.</summary>
    public static Dictionary<string, SessionValue> Of(string code) =>
        new() { [MultiplayerProperties.CodeName] = code, [MultiplayerProperties.OpenName] = MultiplayerProperties.OpenedState };

    /// <summary>Asks one server. The room isn't entered, so nobody there notices it; nothing when there is none.</summary>
    /// <exception cref="IOException">The server didn't answer.</exception>
    public static async Task<WaitingRoom?> Find(Region server, Dictionary<string, SessionValue> wanted, CancellationToken life)
    {
        var line = new SessionRunner { Templates = [], Regions = new([]) };
        Scenes.Lasting.Add(new SceneObject("Look") { Components = { line } });
        try
        {
            var look = line.Session.Start(new() { OnlyLooks = true, Server = server, Properties = wanted });
            if (!await look.WaitAsync(TimeSpan.FromSeconds(Patience), life)) throw new IOException($"{line.Session.EndReason}");
            if (line.Session is not { Players.Count: > 0 and var players, Properties: var room }) return null;
            bool isRace = room.TryGetValue(MultiplayerProperties.LevelIdName, out var number)
                & room.TryGetValue(MultiplayerProperties.LevelModeName, out var mode);
            var level = isRace
                ? LevelsHandler.Instance!.GetLevelInformationByNumberAndMode(number.Number, (LevelMode)mode.Number) : null;
            if (level == null) Log.Info("found game isn't correct");
            return level == null ? null : new(level, server.Code, players);
        }
        catch (TimeoutException) { throw new IOException("It doesn't answer."); }
        finally { line.Object.Destroy(); }
    }
}
