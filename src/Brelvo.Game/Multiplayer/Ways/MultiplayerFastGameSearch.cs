using Brelvo.Game.Level;
using Brelvo.Network;

namespace Brelvo.Game.Multiplayer.Ways;

/// <summary>
/// Asks all servers for people who wait, the nearest first, and leads the player to them. He sees how it goes, and can stop it at any
/// moment.
/// </summary>
public sealed class MultiplayerFastGameSearch : Component
{
    /// <summary>Seconds that a search in vain takes at least: quicker than that nobody sees what happened.</summary>
    const double LeastSeconds = 1.5;

    public static readonly GameEvent OnStartQuickGameSearch = new(), OnFoundQuickGame = new(), OnFailedQuickGameSearch = new();

    CancellationTokenSource? _tokenSource;

    /// <summary>The search is offered.</summary>
    public static bool CanSearch => RemoteConfigController.MultiplayerEnabled
        && SaveManager.COMPLETED_LEVELS.Count >= RemoteConfigController.NeedToCompleteLevelsCountForEnableMultiplayer;

    /// <summary>To a public room in which somebody is, on a level as the player wishes it.</summary>
    public void FindFastGame()
    {
        if (!CanSearch || !MultiplayerStartScreen.CanPlayMultiplayer(true)) return;
        OnStartQuickGameSearch.Raise();
        Search(MenuWindowsLoader.Load<FastGameSearchSettings>().Wishes(), room =>
        {
            if (room != null)
            {
                OnFoundQuickGame.Raise();
                Enter(room, MultiplayerProperties.DefaultCodeState);
                return;
            }
            Log.Info("Game is not found");
            OnFailedQuickGameSearch.Raise();
            MenuWindowsLoader.Open<GameNotFoundWindow>();
        });
    }

    /// <summary>To the room that friends know by this name, whatever its level. When there is none yet, it is opened.</summary>
    /// <param name="level">Where a new one is opened.</param>
    public void FindRoom(string name, LevelInformation level)
    {
        string code = MultiplayerProperties.CodeOf(name);
        Search([WaitingRoom.Of(code)], room => Enter(room ?? new(level, "", 0), code));
    }

    static void Enter(WaitingRoom room, string code) => LobbyController.Instance!.FindOrCreateLobby(room.Level, code, room.Server);

    void Search(IReadOnlyList<Dictionary<string, SessionValue>> wishes, Action<WaitingRoom?> end)
    {
        if (_tokenSource != null) return;
        Run(async life =>
        {
            using var stop = _tokenSource = CancellationTokenSource.CreateLinkedTokenSource(life);
            var window = MenuWindowsLoader.Open<FindingGameWindow>();
            window.Begin(stop.Cancel);
            WaitingRoom? room;
            try { room = await Find(wishes, window, stop.Token); }
            catch (OperationCanceledException) { return; }
            finally
            {
                _tokenSource = null;
                window.OrNone()?.End();
            }
            end(room);
        });
    }

    static async Task<WaitingRoom?> Find(IReadOnlyList<Dictionary<string, SessionValue>> wishes, FindingGameWindow window, CancellationToken life)
    {
        var least = MainThread.RealSeconds(LeastSeconds, life);
        var servers = (await new Regions(NetworkSession.Servers).Find(life)).OrderBy(server => server.Ping).ToList();
        window.Show(servers);
        foreach (var wish in wishes)
            for (int i = 0; i < servers.Count; i++)
                try
                {
                    window.Say(i, "races.asked", Theme.Text.Secondary);
                    var room = await WaitingRoom.Find(servers[i], wish, life);
                    if (room != null) return room;
                    window.Say(i, "races.empty", Theme.Text.Secondary);
                }
                catch (IOException error)
                {
                    Log.Warning($"Failed to Start: {error.Message}");
                    OnFailedQuickGameSearch.Raise();
                    window.Say(i, "races.silent", Theme.Status.Warning);
                    if (!MultiplayerStartScreen.CanPlayMultiplayer(true)) throw new OperationCanceledException(); // that explains it
                }
        await least;
        return null;
    }
}
