using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer.Racers;

namespace Brelvo.Game.Multiplayer;

/// <summary>Lets the player leave a case with likes where he loses, if he had stayed up for long enough. What he had collected is lost.</summary>
public sealed class LikeCasesManager : Component
{
    /// <summary>Above the ground on which he stood last.</summary>
    const float Above = .6f;

    static RoomRules Rules => RaceData.All.Room;

    protected override void OnEnable() => Listen(MultiplayerEventsManager.OnLosePlayer, LosePlayerCreateCase);

    static void LosePlayerCreateCase(NetworkPlayer player)
    {
        if (player.State.LifeTimeWithoutLose <= Rules.LoseSeconds || MultiplayerController.Race is not { EnoughPlayersToPlay: true }) return;
        var room = player.Network.Session;
        if (room.Objects.Count(thing => thing.Parts[0] is LikesCase) >= Rules.MostCases) return;
        player.ResetCollectedLikes();
        var ground = Play.Level!.GetPlayerController().GetPlayerMovementValues().lastPlatformPosition;
        room.Spawn(LikesCase.Template, ground + new Vector3(0, Above, 0), Quaternion.Identity);
    }
}
