using Brelvo.Network;

namespace Brelvo.Game.Multiplayer.Ways;

/// <summary>
/// Looks from the menu whether somebody waits for a race. Only for who has raced or searched before: nobody else's computer asks the
/// network for it.
/// </summary>
public sealed class Lookout : Component
{
    const double SecondsBetweenLooks = 30;

    /// <summary>Somebody did at the last look.</summary>
    public static bool SomebodyWaits { get; private set; }

    protected override void OnEnable()
    {
        SomebodyWaits = false;
        Listen(LobbyController.OnNewLobby, (_, _) => Remember());
        Listen(MultiplayerFastGameSearch.OnStartQuickGameSearch, Remember);
        Listen(MenuEventsManager.OnMenuLoaded, () => Run(Look));
    }

    static void Remember() => SaveMultiplayerValues.HAS_MET_OTHERS = true;

    static async Task Look(CancellationToken life)
    {
        for (; ; await MainThread.RealSeconds(SecondsBetweenLooks, life))
            if (SaveMultiplayerValues.HAS_MET_OTHERS && MultiplayerController.Race == null
                && MultiplayerStartScreen.IsOffered && MultiplayerStartScreen.CanPlayMultiplayer(false))
                SomebodyWaits = await IsAnybodyThere(life);
    }

    static async Task<bool> IsAnybodyThere(CancellationToken life)
    {
        foreach (var server in await new Regions(NetworkSession.Servers).Find(life))
            try { if (await WaitingRoom.Find(server, WaitingRoom.Public(), life) != null) return true; }
            catch (IOException) { } // it has gone meanwhile
        return false;
    }
}
