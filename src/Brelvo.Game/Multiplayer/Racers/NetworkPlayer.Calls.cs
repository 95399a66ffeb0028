using Brelvo.Game.Level;
using Brelvo.Network;

namespace Brelvo.Game.Multiplayer.Racers;

/// <summary>What runs on every computer at once. Who calls is told by the connection, never by an argument.</summary>
public sealed partial class NetworkPlayer
{
    /// <summary>Of the chat, that may come after his connection was silent.</summary>
    const int LinesAtOnce = 4;
    /// <summary>The letter of number 0. Those before it aren't all let through.</summary>
    const char FirstLiker = '\u0100';

    /// <summary>Whom he has given likes in this room, each as often as he did.</summary>
    public List<NetworkPlayer> Liked { get; } = [];
    /// <summary>The numbers of those who liked him, each as often as he did.</summary>
    public IEnumerable<int> LikesList => Likers.Select(letter => letter - FirstLiker);
    /// <summary>The same, a letter for each like. Only his own computer counts them: what one was too late for, nobody has.</summary>
    [Networked(Length = 32)] string Likers { get; set; } = "";

    readonly HashSet<NetworkPlayer> _strikers = [];
    double _spokenUntil;

    static RoomRules Rules => RaceData.All.Room;
    NetworkPlayer? Sender => MultiplayerController.Instance?.PlayerOf(Network.Session.Caller);

    /// <summary>From this computer's player to this one.</summary>
    public void Like() => Network.Call(RPC_SendLike);

    /// <summary>This computer's player watches him from now on, or no longer.</summary>
    public void AddObserver() => Network.Call(RPC_AddObserver);
    public void RemoveObserver() => Network.Call(RPC_RemoveObserver);

    void ListenToRun()
    {
        Listen(GameEventsManager.OnLose, () => Network.Call(RPC_Lose));
        Listen(
            [GameEventsManager.OnTryAgain, GameEventsManager.OnRestart],
            () => TellIf(State.PlayerGameplayState != NetworkPlayerGameplayState.Active, RPC_TryAgain));
        Listen(GameEventsManager.OnPause, () => TellIf(State.PlayerGameplayState == NetworkPlayerGameplayState.Active, RPC_Pause));
        Listen(GameEventsManager.OnResume, () => TellIf(State.PlayerGameplayState == NetworkPlayerGameplayState.Pause, RPC_Resume));
        Listen(GameEventsManager.OnLevelCompleteDataWrote, () => Network.Call(RPC_Won));
    }

    void TellIf(bool isNews, Action call) { if (isNews) Network.Call(call); }

    [Remote(OwnerOnly = true)] void RPC_TryAgain() => State.PlayerGameplayState = NetworkPlayerGameplayState.Active;
    [Remote(OwnerOnly = true)] void RPC_Pause() => State.PlayerGameplayState = NetworkPlayerGameplayState.Pause;
    [Remote(OwnerOnly = true)] void RPC_Resume() => State.PlayerGameplayState = NetworkPlayerGameplayState.Active;

    [Remote(OwnerOnly = true)]
    void RPC_Lose()
    {
        State.PlayerGameplayState = NetworkPlayerGameplayState.Lose;
        if (IsMine) MultiplayerEventsManager.LosePlayer(this); // still with the time that he stayed up
        State.LifeTimeWithoutLose = 0;
    }

    // His best time was written before, so it is here by now.
    [Remote(OwnerOnly = true)]
    void RPC_Won()
    {
        State.PlayerGameplayState = NetworkPlayerGameplayState.Won;
        if (IsMine) Network.Keep();
        PlayerPosition.KeepRun(PlayerLevelInformation.BestTimeResult);
        MultiplayerLevelBestTime.InstanceOrNone?.UpdateWinCachePlayer(this);
        MultiplayerEventsManager.PlayerWon(this);
    }

    [Remote]
    void RPC_SendLike()
    {
        if (Sender is not { } sender || sender == this || sender.Liked.Count >= Rules.LikesToGive) return;
        sender.Liked.Add(this);
        if (IsMine) Likers += (char)(FirstLiker + sender.Network.Owner);
        if (sender.IsMine) MultiplayerEventsManager.UpdateSendLikesCount(); else MultiplayerEventsManager.GetLike(sender, this);
    }

    /// <summary>To everybody else. False when it is too long for one message.</summary>
    internal bool SendChatMessage(string message) => Network.Call(RPC_SendChatMessage, message);

    [Remote(OwnerOnly = true)]
    void RPC_SendChatMessage(string message)
    {
        if (!IsMine && message.Length < ChatRules.All.MostCharacters && MaySpeak()) MultiplayerEventsManager.GetChatMessage(message, this);
    }

    // Who writes more than the rules allow isn't heard.
    bool MaySpeak()
    {
        double wait = ChatRules.All.WaitSeconds, after = Math.Max(_spokenUntil, Clock.RealNow) + wait;
        if (after > Clock.RealNow + wait * LinesAtOnce) return false;
        _spokenUntil = after;
        return true;
    }

    /// <summary>This computer's player has struck him.</summary>
    internal void Strike() => Network.Call(RPC_HitPlayer);

    // He runs on as before, but sees and hears it, and so do all who are near. Each strikes him once.
    [Remote]
    void RPC_HitPlayer()
    {
        if (Sender is not { } striker || striker == this || !_strikers.Add(striker)) return;
        if (striker.IsMine) MultiplayerEventsManager.HitPlayer(this);
        MultiplayerEventsManager.PlayerStruck(striker, this);
    }

    [Remote] void RPC_AddObserver() => State.AddObserver(Sender);
    [Remote] void RPC_RemoveObserver() => State.RemoveObserver(Sender);

    void EarnHitPlayerReward()
    {
        EarnLikes(Rules.HitLikes);
        Sounds.Play("Hit player likes reward", .4f);
    }

    /// <summary>Up to the room's most; who has more keeps it.</summary>
    void EarnLikes(int likes) => LikesCollected = Math.Max(LikesCollected, Math.Min(LikesCollected + likes, Rules.MostLikes));

    public void ResetCollectedLikes() => LikesCollected = 0;

    void ChangedLikesCollectedValue()
    {
        if (!IsMine) return;
        Play.Run?.BonusLikesCount = LikesCollected;
        MultiplayerEventsManager.BonusLikesCountUpdate(LikesCollected);
    }
}
