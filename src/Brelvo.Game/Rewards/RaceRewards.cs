using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Goals;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Services;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Game.Rewards;

/// <summary>
/// The likes of a race: those that the player collected on the way, what his place pays, and what its record pays. What he has won
/// stands in the save until it is in his wallet, so no way out loses it, not even a power cut.
/// </summary>
public sealed class RaceRewards : Component
{
    const string Record = "beatRecord";

    /// <summary>Somebody came through late, or the player took a reward.</summary>
    public readonly GameEvent OnChanged = new();

    string _me = "";

    /// <summary>What each place pays among so many finishers, from the first on. None while only one has.</summary>
    public IReadOnlyList<int> Likes { get; private set; } = [];
    /// <summary>The place in which the player came through, from 0.</summary>
    public int? Finished { get; private set; }
    /// <summary>The same if it pays, and what it pays then.</summary>
    public int? Place { get; private set; }
    public RewardValue? PlaceReward { get; private set; }

    /// <summary>The best time of today of all who were here; 0 when nobody has one.</summary>
    public float RecordTime { get; private set; }
    /// <summary>Whose it is.</summary>
    public string RecordName { get; private set; } = "";
    public int RecordLikes { get; private set; }
    /// <summary>There when it is the player's.</summary>
    public RewardValue? RecordReward { get; private set; }

    static float Buff => 1 + GameplayBuffsController.Buffs.likesBuff;
    static int Multiplied(float many, int likes) => (int)(Buff * (int)(many * likes));

    protected override void OnEnable()
    {
        Listen(GameEventsManager.OnAfterLevelCompleted, PayCollected, Turn.Pay);
        Listen(MultiplayerEventsManager.OnBonusLikesCountUpdate, _ =>
        {
            if (!Play.IsOver && MultiplayerController.Race is { HasFinished: true }) KeepCollected();
        });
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
    static void KeepCollected()
    {
        SaveMultiplayerValues.RACE_LIKES = (int)(Buff * Play.Run!.BonusLikesCount);
        SaveManager.SaveAllDatas();
    }

    void Begin()
    {
        if (MultiplayerController.Race?.GetStateAuthorityPlayer() is not { } me) return;
        _me = me.NetworkId;
        Listen(MultiplayerEventsManager.OnUpdateWinCache, ShareOut);
        ShareOut();
    }

    void ShareOut()
    {
        var race = MultiplayerLevelBestTime.Instance!;
        var finishers = race.GetWinPlayersCache();
        int mine = finishers.ToList().FindIndex(p => p.Id == _me);
        Finished = mine >= 0 ? mine : null;
        if (PlaceReward?.IsRewardCompleted() != true) SharePlaces(finishers, mine);
        if (RecordReward?.IsRewardCompleted() != true)
        {
            var holder = race.GetBestPersonalRecordPlayer();
            (RecordTime, RecordName) = (holder.PersonalBestTime, holder.Name ?? "");
            RecordLikes = Multiplied(MultiplayerController.GetLikesWinRewardMultiplier(race.RacersCount), RaceData.All.Room.RecordLikes);
            RecordReward = mine >= 0 && finishers[mine].BestTime <= RecordTime && RecordLikes > 0 ? Reward(Record, RecordLikes) : null;
        }
        Keep();
    }

    void SharePlaces(IReadOnlyList<MultiplayerLevelBestTime.PlayerInformationCache> finishers, int mine)
    {
        var rewards = Play.Run!.GetLevelInformation().MultiplayerReward?.Rewards ?? [];
        float many = MultiplayerController.GetLikesWinRewardMultiplier(finishers.Count);
        Likes = many == 0 ? [] :
        [
            .. rewards.Select((reward, place) =>
            {
                bool hasPass = place < finishers.Count && finishers[place].Vip;
                return Multiplied(many, reward.Likes * (hasPass ? IAPRewardsController.premiumLikesMultiplier : 1));
            }),
        ];
        Place = mine >= 0 && mine < Likes.Count && finishers.Count >= MultiplayerController.GetPlayersCountForReward ? mine : null;
        PlaceReward = Place is { } at ? Reward(rewards[at].RewardId, Likes[at]) : null;
    }

    static RewardValue Reward(string id, int likes) => new(RewardType.Likes, id, likes, isFree: true) { RewardPlacement = RewardValue.RewardPlace.Repeated };

    void Keep()
    {
        SaveMultiplayerValues.RACE_LIKES = new[] { PlaceReward, RecordReward }.Sum(reward => reward?.IsRewardCompleted() == false ? reward.Likes : 0);
        SaveManager.SaveAllDatas();
        OnChanged.Raise();
    }

    /// <summary>One of the two; each is paid once.</summary>
    public void Take(RewardValue reward)
    {
        MenuRewardsController.TakeReward(reward, false);
        Keep();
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
