using Brelvo.Network;

namespace Brelvo.Game.Multiplayer;

/// <summary>Each computer brings its own player into the session; those of the others come from theirs.</summary>
static class NetworkPlayerSpawner
{
    public const string PlayerTemplate = "Multiplayer/Player";

    public static void PlayerJoined(Session session, int player)
    {
        DebugLog.Write($"Joined player.PlayerId: {player}");
        if (player == session.LocalPlayer) session.Spawn(PlayerTemplate, Vector3.UnitY, Quaternion.Identity);
    }
}
