using Brelvo.Game.Multiplayer.Racers;
using Brelvo.Game.Multiplayer.Watching;

namespace Brelvo.Game.Multiplayer.Windows;

/// <summary>Fills the table that it sits on with the race as it is. When the connection is gone the table stays as it was, but for the likes.</summary>
sealed class LiveRacers : Component
{
    const float Step = .1f;

    /// <summary>The race is over: runs are shown again, and who leaves stays in the table.</summary>
    public bool IsOver { get; init; }

    readonly List<NetworkPlayer> _others = [];
    List<NetworkPlayer> _shown = [];
    RaceResult[] _results = [];
    double _next;

    RaceTable Table => (RaceTable)Object;
    static MultiplayerLevelBestTime Race => MultiplayerLevelBestTime.Instance!;

    protected override void OnAwake()
    {
        Table.OnLike = id => { if (MultiplayerController.Race is { LikesCount: > 0 }) Find(id)?.OrNone()?.Like(); };
        Table.OnWatch = id => { if (Find(id) is { } player) Watch(player); };
    }

    void Watch(NetworkPlayer player)
    {
        if (IsOver) MultiplayerEventsManager.WatchReplay(Race.BestRunOf(player));
        else if (Now(player) is { } there) MultiplayerEventsManager.Observe(there);
    }

    static NetworkPlayer? Find(string id) => Race.Everybody.Find(p => p.NetworkId == id);

    protected override void OnEnable()
    {
        _next = 0;
        Listen(MultiplayerEventsManager.OnDisconnected, () => Table.Show([.. _results.Select(result => result with { CanLike = false })]));
    }

    protected override void OnUpdate()
    {
        if (Clock.RealNow < _next || MultiplayerController.Race is not { } room || room.GetStateAuthorityPlayer() is not { } me) return;
        _next = Clock.RealNow + Step;
        var finished = Race.GetWinPlayersCache().Select(result => Find(result.Id)).OfType<NetworkPlayer>().ToList();
        if (!IsOver) _others.Clear();
        _others.AddRange(Race.PlayersRating.Except(_others));
        var running = _others.Except(finished).Where(player => !finished.Exists(before => IsBack(before, player)));
        _shown = [.. finished, .. running];
        Table.Show(_results = [.. _shown.Select(player => Describe(player, me, room.LikesCount > 0))]);
    }

    /// <summary>He finished, left and came back: his result stands for him until he is through again.</summary>
    static bool IsBack(NetworkPlayer before, NetworkPlayer now) => before.IsDestroyed && before.Person == now.Person;

    /// <summary>Him in the room; nothing when he has left.</summary>
    static NetworkPlayer? Now(NetworkPlayer player) => player.IsDestroyed ? Race.PlayersRating.FirstOrDefault(now => IsBack(player, now)) : player;

    /// <summary>The line of who had this number in the room; empty for who left before he could be known.</summary>
    string LineOf(int number) =>
        Race.Everybody.Find(p => p.Network.Owner == number) is { } player ? _shown.Find(p => p.Person == player.Person)?.NetworkId ?? "" : "";

    RaceResult Describe(NetworkPlayer player, NetworkPlayer me, bool hasLikes)
    {
        bool isDone = player.State.LevelComplete, isThere = !player.IsDestroyed;
        var now = Now(player);
        var racer = RacerView.Of(player) with { HasLeft = now == null };
        if (isDone) racer = racer with { Time = Race.TimeOf(player) };
        else if (IsOver) racer = racer with { Time = 0 }; // his clock means nothing any more
        string[] likedBy = [.. Race.TurnsOf(player).SelectMany(turn => turn.LikesList).Select(LineOf)];
        bool isLiked = me.Liked.Contains(player) || likedBy.Contains(LineOf(me.Network.Owner)); // his own computer tells the like a moment later
        return new(player.NetworkId, racer, likedBy,
            CanWatch: IsOver || now != null && ObservePlayer.CanBeWatched(now),
            CanLike: hasLikes && isThere && isDone && !(IsOver && isLiked));
    }
}
