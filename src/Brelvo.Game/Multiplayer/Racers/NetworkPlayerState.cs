namespace Brelvo.Game.Multiplayer.Racers;

public enum NetworkPlayerGameplayState { Active, Lose, Pause, Won }

/// <summary>What this computer makes of a racer: who he is, how his run stands, and who watches him.</summary>
public sealed class NetworkPlayerState(NetworkPlayer player)
{
    /// <summary>Somebody began or ceased to watch him; so many do now.</summary>
    public readonly GameEvent<NetworkPlayer, int> OnUpdateObserversCount = new();

    readonly List<NetworkPlayer> _observers = [];

    /// <summary>The same text on every computer.</summary>
    public string PlayerID => player.NetworkId;
    public NetworkPlayerColor CurrentColor => (NetworkPlayerColor)Math.Clamp(player.ColorID, 0, (int)NetworkPlayerColor.Turquiose); // it came from a stranger
    public NetworkPlayerGameplayState PlayerGameplayState { get; internal set; }
    /// <summary>Seconds since he last lost.</summary>
    public float LifeTimeWithoutLose { get; internal set; }
    /// <summary>He has finished this race at least once.</summary>
    public bool LevelComplete => player.PlayerLevelInformation.BestTimeResult > 1;

    public bool IsInitialized => Is(NetworkPlayerPropertyNames.initialized);
    public bool Vip => Is(NetworkPlayerPropertyNames.vip);
    public bool Tester => Is(NetworkPlayerPropertyNames.tester);
    public bool Patron => Is(NetworkPlayerPropertyNames.patron);
    public bool ActiveCommunity => Is(NetworkPlayerPropertyNames.community);
    public bool YouTuber => Is(NetworkPlayerPropertyNames.youtuber);

    public int ObserversCount => _observers.Count;
    public bool HasObservers => _observers.Count > 0;
    public bool ContainsObserver(NetworkPlayer watcher) => _observers.Contains(watcher);

    internal void AddObserver(NetworkPlayer? watcher)
    {
        if (watcher == null || watcher == player || _observers.Contains(watcher)) return;
        _observers.Add(watcher);
        OnUpdateObserversCount.Raise(watcher, _observers.Count);
    }

    internal void RemoveObserver(NetworkPlayer? watcher)
    {
        if (watcher != null && _observers.Remove(watcher)) OnUpdateObserversCount.Raise(watcher, _observers.Count);
    }

    bool Is(string tag) => player.PlayerProperties.Contains(tag, StringComparison.Ordinal);
}

/// <summary>Marks of three letters in <see cref="NetworkPlayer.PlayerProperties"/>.</summary>
public static class NetworkPlayerPropertyNames
{
    public const string initialized = "rdy", vip = "vip", tester = "tes", patron = "pat", community = "com", youtuber = "ytb";

    /// <summary>All six together.</summary>
    public const int Longest = 18;

    public static string OfMine() => string.Concat(
        SaveMultiplayerValues.IS_YOUTUBER ? youtuber : "", SaveMultiplayerValues.IS_ACTIVE_COMMUNITY ? community : "",
        SaveMultiplayerValues.IS_PATRON ? patron : "", SaveMultiplayerValues.IS_TESTER ? tester : "", SaveManager.IS_PREMIUM_BOUGHT ? vip : "");
}
