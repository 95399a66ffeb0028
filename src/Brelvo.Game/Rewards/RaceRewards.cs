using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Goals;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Services;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Game.Rewards;

/// <summary>
/// The likes of a race: those that the player collected on the way, and what his place pays. What he has won stands in the save until
/// it is in his wallet, so no way out loses it, not even a power cut.
/// </summary>
public sealed class RaceRewards : Component
{
    /// <summary>Somebody came through late, or the player took his reward.</summary>
    public readonly GameEvent OnChanged = new();

    string _me = "";
    RewardValue? _mine;

    /// <summary>What each place pays among so many finishers, from the first on.</summary>
    public IReadOnlyList<int> Likes { get; private set; } = [];
    /// <summary>The player's own place, from 0, if it pays.</summary>
    public int? Place { get; private set; }
    public bool IsTaken { get; private set; }
    /// <summary>The place in which the player came through, from 0.</summary>
    public int? Finished { get; private set; }

    static IReadOnlyList<MultiplayerLevelBestTime.PlayerInformationCache> Finishers => MultiplayerLevelBestTime.Instance!.GetWinPlayersCache();
    static float Buff => 1 + GameplayBuffsController.Buffs.likesBuff;

    protected override void OnEnable()
    {
        Listen(GameEventsManager.OnAfterLevelCompleted, PayCollected, Turn.Pay);
        Listen(MultiplayerEventsManager.OnBonusLikesCountUpdate, _ => { if (!Play.IsOver && MultiplayerController.Race?.GetStateAuthorityPlayer() is { State.LevelComplete: true }) KeepCollected(); });
        Listen(MultiplayerEventsManager.OnCompleteMultiplayerLevel, Begin);
    }

    // Whatever ends the scene ends the race for him.
    protected override void OnDisable() => RaceLikesSaves.Pay();

    void PayCollected()
    {
        if (Play.IsOver || Play.Race is not { } race) return;
        KeepCollected();
        if (race.RemainingTime > 0) return;
        RaceLikesSaves.Pay();
        Play.Run!.BonusLikesCount = 0;
    }

    /// <summary>They belong to who has finished, also if he leaves before the end.</summary>
    static void KeepCollected() => SaveMultiplayerValues.RACE_LIKES = (int)(Buff * Play.Run!.BonusLikesCount);

    void Begin()
    {
        if (MultiplayerController.Race?.GetStateAuthorityPlayer() is not { } me) return;
        _me = me.NetworkId;
        Listen(MultiplayerEventsManager.OnUpdateWinCache, ShareOut);
        ShareOut();
    }

    void ShareOut()
    {
        var finishers = Finishers;
        int mine = finishers.ToList().FindIndex(p => p.Id == _me);
        Finished = mine >= 0 ? mine : null;
        if (IsTaken) return;
        var rewards = Play.Run!.GetLevelInformation().MultiplayerReward?.Rewards ?? [];
        float many = MultiplayerController.GetLikesWinRewardMultiplier(finishers.Count);
        Likes = [.. rewards.Select((reward, place) => (int)(Buff * (int)(many * reward.Likes * (place < finishers.Count && finishers[place].Vip ? IAPRewardsController.premiumLikesMultiplier : 1))))];
        Place = mine >= 0 && mine < Likes.Count && finishers.Count >= MultiplayerController.Instance!.MinPlayersForStartGame ? mine : null;
        _mine = Place is { } at ? new(RewardType.Likes, rewards[at].RewardId, Likes[at], isFree: true) { RewardPlacement = RewardValue.RewardPlace.Repeated } : null;
        SaveMultiplayerValues.RACE_LIKES = _mine?.Likes ?? 0;
        SaveManager.SaveAllDatas();
        OnChanged.Raise();
    }

    public void Take()
    {
        if (IsTaken || _mine == null) return;
        IsTaken = true;
        SaveMultiplayerValues.RACE_LIKES = 0;
        MenuRewardsController.TakeReward(_mine, false);
        SaveManager.SaveAllDatas();
        OnChanged.Raise();
    }
}

/// <summary>Likes of a race that nobody came to take are paid when the scene ends, or at the next start.</summary>
sealed class RaceLikesSaves : ISaveReader
{
    public void Read() => Pay();

    public static void Pay()
    {
        int likes = SaveMultiplayerValues.RACE_LIKES;
        SaveMultiplayerValues.RACE_LIKES = 0;
        if (likes > 0) LikesWallet.Earn("bonus_likes_total", likes, playSound: false);
    }
}
