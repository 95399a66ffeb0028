/*
 * Puts simulated players into a live but unconnected session, so that race rules can be tested
 * without a server. Racer builds a player out of the real template; Says, Calls and Finishes then
 * set his values and call his remote methods by reflection, as if the network had done it.
 */
using System.Reflection;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Multiplayer.Racers;
using Brelvo.Network;

namespace Brelvo.Tests;

/// <summary>Base of the tests with others in the room who needn't be there: what they would say is written down here.</summary>
public abstract class RaceRoom : PlayedLevel
{
    const BindingFlags Any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private protected NetworkSession Line { get; }
    protected MultiplayerController Room { get; }

    protected RaceRoom() => (Line, Room) = (Live(new NetworkSession()), Live(new MultiplayerController { EnabledMultiplayer = true }));

    /// <summary>Somebody in the room; number 0 is this computer's player.</summary>
    protected NetworkPlayer Racer(int number, float sessionTime = 0)
    {
        // The number fills the upper half of the id, so each number gives a different one: 2 gives
        // 0x20001.
        uint id = (uint)number << 16 | 1;
        var thing = new NetworkObject(Line.Session, id, NetworkPlayerSpawner.PlayerTemplate, default, Quaternion.Identity) { IsSpawned = true };
        ((IWorld)Line).Add(thing);
        // Every part must have spawned before the player, the last of them, is initialized.
        foreach (var part in thing.Parts) part.OnSpawned();
        var player = (NetworkPlayer)thing.Parts[^1];
        player.Initialize((NetworkPlayerColor)number);
        Says(player.PlayerLevelInformation, nameof(NetworkPlayerLevelInformation.SessionTime), sessionTime);
        return player;
    }

    /// <summary>
    /// Also reaches properties and setters that aren't public. A name that doesn't exist ends the
    /// test with a NullReferenceException.
    /// </summary>
    protected static void Says(object part, string property, object value) => part.GetType().GetProperty(property, Any)!.SetValue(part, value);

    /// <summary>
    /// The caller stays set in the session until the next call, so the called method sees who is
    /// speaking.
    /// </summary>
    protected void Calls(int caller, INetworked on, string method, params object[] arguments)
    {
        Line.Session.Caller = caller;
        on.GetType().GetMethod(method, Any)!.Invoke(on, arguments);
    }

    protected static void HadToday(NetworkPlayer player, float best) =>
        Says(player.PlayerLevelInformation, nameof(NetworkPlayerLevelInformation.BestTodayTimeSavedResult), best);

    /// <summary>He has come through after so many seconds.</summary>
    protected void Finishes(NetworkPlayer player, float seconds)
    {
        // The times must be there before RPC_Won, which is called in the name of the racer's own
        // computer.
        Says(player.PlayerLevelInformation, nameof(NetworkPlayerLevelInformation.BestTimeResult), seconds);
        HadToday(player, seconds);
        Calls(player.Network.Owner, player, "RPC_Won");
    }
}
