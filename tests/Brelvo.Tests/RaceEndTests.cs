using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Goals;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Multiplayer.Racers;
using Brelvo.Game.Rewards;

namespace Brelvo.Tests;

/// <summary>The end of a race and what it pays.</summary>
public sealed class RaceEndTests : RaceRoom
{
    static RaceRewards Rewards => Scenes.Find<RaceRewards>()!;
    static int Likes => SaveMultiplayerValues.LIKES;

    /// <summary>A race in which the player comes first; the others follow a second apart.</summary>
    void Race(int finishers, bool isPremium = false, float buff = 0, params int[] likes)
    {
        SaveManager.IS_PREMIUM_BOUGHT = isPremium;
        var level = Level(1);
        Says(level, nameof(level.MultiplayerReward), new RacePay(0, likes).ByPlace());
        var racers = Enumerable.Range(0, 10).Select(i => Racer(i)).ToList();
        foreach (var racer in racers) Says(racer.PlayerLobbyInformation, nameof(NetworkPlayerLobbyInformation.ReadyToPlay), true);
        Play(level);
        SetBuff(buff);
        PassGate();
        for (int i = 0; i < finishers; i++) Finishes(racers[i], 60 + i);
        Says(racers[^1].PlayerLevelInformation, nameof(NetworkPlayerLevelInformation.SessionTime), 421f);
        Frames(2);
    }

    static void SetBuff(float likes)
    {
        var field = typeof(GameplayBuffsController).GetField("_buffsInfo", System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.NonPublic)!;
        field.SetValue(GameplayBuffsController.Instance, new BuffsInfo { likesBuff = likes });
    }

    [Theory]
    [InlineData(15, 2, false, .1f, 7, false)] // they are too few for a public room
    [InlineData(10, 4, true, .25f, 25, true)]
    [InlineData(10, 7, false, 0, 15, true)]
    public void A_place_pays_by_how_many_have_finished(int authored, int finishers, bool isPremium, float buff, int pays, bool canTake)
    {
        Race(finishers, isPremium, buff, authored, 1);
        Assert.Equal((pays, canTake), (Rewards.Likes[0], Rewards.Place == 0));
    }

    [Theory]
    [InlineData("take")]
    [InlineData("leave")]
    [InlineData("power cut")]
    public void A_place_is_paid_once_in_each_race_also_to_who_leaves_or_loses_his_power(string way)
    {
        Race(3, likes: [10, 8, 6]);
        int before = Likes;
        if (way == "take") for (int i = 0; i < 2; i++) Rewards.Take();
        if (way == "power cut") new RaceLikesSaves().Read();
        Scenes.Open(new Scene("Elsewhere"));
        Frames(1);
        Assert.Equal(10, Likes - before);

        Play(LevelsHandler.Instance!.AllLevelsInfo[0]);
        PassGate();
        Rewards.Take();
        Assert.Equal(20, Likes - before);
    }
}
