/*
 * Plays races to their end with nine simulated opponents and checks the likes paid, the windows
 * shown and the replay behind them. Most tests go through Race, which lets the player win, lets
 * others finish, runs an action of the test and then pushes one racer's clock past the end of the
 * race. The rewards are read from the scene afterwards. The last test needs no room: it feeds
 * recorded samples straight to RecordedRun.
 */
using Brelvo.Engine.UI.Windows;
using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Gameplay.Ghosts;
using Brelvo.Game.Hud.Results;
using Brelvo.Game.Hud.Tutorials;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Goals;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Multiplayer.Racers;
using Brelvo.Game.Multiplayer.Windows;
using Brelvo.Game.Rewards;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation;

namespace Brelvo.Tests;

/// <summary>The end of a race and what it pays.</summary>
public sealed class RaceEndTests : RaceRoom
{
    static RaceRewards Rewards => Scenes.Find<RaceRewards>()!;
    static int Likes => SaveMultiplayerValues.LIKES;

    /// <summary>A race in which the player comes first; the others follow a second apart. Then the time is up.</summary>
    /// <param name="meanwhile">What the player does when he is through.</param>
    void Race(int finishers, bool isPremium = false, float buff = 0, Action? meanwhile = null, params int[] likes)
    {
        SaveManager.IS_PREMIUM_BOUGHT = isPremium;
        var level = Level(1);
        Says(level, nameof(level.MultiplayerReward), new RacePay(0, likes).ByPlace());
        var racers = Enumerable.Range(0, 10).Select(i => Racer(i)).ToList();
        // All must be ready before the level is played, as strangers make a race only with enough
        // who are ready.
        foreach (var racer in racers) Says(racer.PlayerLobbyInformation, nameof(NetworkPlayerLobbyInformation.ReadyToPlay), true);
        Play(level);
        SetBuff(buff);
        Run.SetNewTimePassed(60);
        PassGate();
        for (int i = 1; i < finishers; i++) Finishes(racers[i], 60 + i);
        meanwhile?.Invoke();
        // A race lasts 420 seconds and the longest clock in the room counts, so one racer at 421
        // ends it for all.
        Says(racers[^1].PlayerLevelInformation, nameof(NetworkPlayerLevelInformation.SessionTime), 421f);
        Frames(2);
    }

    /// <summary>
    /// The buff has no setter used here, so the private field is set by reflection. Play has to
    /// come first, because the controller's Instance must exist.
    /// </summary>
    static void SetBuff(float likes)
    {
        var field = typeof(GameplayBuffsController).GetField("_buffsInfo", System.Reflection.BindingFlags.Instance | System.Reflection.BindingFlags.NonPublic)!;
        field.SetValue(GameplayBuffsController.Instance, new BuffsInfo { likesBuff = likes });
    }

    /// <summary>
    /// The multiplier goes by the number of finishers: two give half, so 15 becomes 7.5 and is cut
    /// to 7; seven give one and a half, so 10 becomes 15. In the third case four finishers leave
    /// the 10 as it is, and doubling it for premium and adding a quarter gives the 25.
    /// </summary>
    [Theory]
    [InlineData(15, 1, false, 0, null, false)]
    [InlineData(15, 2, false, .1f, 7, false)] // they are too few, among friends too
    [InlineData(10, 4, true, .25f, 25, true)]
    [InlineData(10, 7, false, 0, 15, true)]
    public void A_place_pays_by_how_many_have_finished(int authored, int finishers, bool isPremium, float buff, int? pays, bool canTake)
    {
        Says(Room, nameof(Room.PlayWithFriends), true);
        Race(finishers, isPremium, buff, null, authored, 1);
        // The cast to int? keeps an empty list apart from a reward of 0: it yields null. Place is
        // 0 only when the first place can really be taken.
        Assert.Equal((pays, canTake), (Rewards.Likes.Select(likes => (int?)likes).FirstOrDefault(), Rewards.Place == 0));
    }

    /// <summary>
    /// The player's time is 60. A best of 0 means that the other has no time today and doesn't
    /// count as a quicker one.
    /// </summary>
    [Theory]
    [InlineData(0, 60, true)]
    [InlineData(70, 60, true)]
    [InlineData(59, 59, false)]
    public void The_race_record_pays_who_is_at_least_as_quick(float othersBest, int record, bool isMine)
    {
        Race(3, meanwhile: () => HadToday(Room.NetworkPlayersList[1], othersBest));
        Assert.Equal((record, 15, isMine), ((int)Rewards.RecordTime, Rewards.RecordLikes, Rewards.RecordReward != null)); // ten were here
    }

    [Theory]
    [InlineData("take")]
    [InlineData("leave")]
    [InlineData("power cut")]
    public void A_place_is_paid_once_in_each_race_also_to_who_leaves_or_loses_his_power(string way)
    {
        // The other racer's best of 1 second keeps the day's record from the player, so that only
        // the 10 likes for the place can be paid.
        Race(3, meanwhile: () => HadToday(Room.NetworkPlayersList[1], 1), likes: [10, 8, 6]);
        int before = Likes;
        // Taking twice must pay once. Without taking, the likes come when the scene is left, or
        // when the saved ones are read as after a new start; the change of scene that follows must
        // not pay them again.
        if (way == "take") for (int i = 0; i < 2; i++) Rewards.Take(Rewards.PlaceReward!);
        if (way == "power cut") new RaceLikesSaves().Read();
        Scenes.Open(new Scene("Elsewhere"));
        Frames(1);
        Assert.Equal(10, Likes - before);

        var me = Room.GetStateAuthorityPlayer()!;
        // The clocks and the player's best time go back to 0, or the second race would be over as
        // it begins. Its place is a new one and pays 10 again.
        foreach (var racer in Room.NetworkPlayersList) racer.PlayerLevelInformation.SetSessionTime(0);
        Says(me.PlayerLevelInformation, nameof(NetworkPlayerLevelInformation.BestTimeResult), 0f);
        Play(LevelsHandler.Instance!.AllLevelsInfo[0]);
        PassGate();
        Finishes(me, 50);
        Room.NetworkPlayersList[^1].PlayerLevelInformation.SetSessionTime(421);
        Frames(2);
        before = Likes;
        Rewards.Take(Rewards.PlaceReward!);
        Assert.Equal(10, Likes - before);
    }

    /// <summary>
    /// Names of the pages, lose panels, lessons and windows that can be reached now. The test for
    /// IsReachable applies to all four kinds, so a covered or hidden one isn't listed.
    /// </summary>
    static string[] Pages =>
    [
        .. Scenes.Current.Children.SelectMany(Below).OfType<Widget>()
            .Where(w => w is Page or LosePanel or Lesson or Window && w.IsReachable).Select(w => w.GetType().Name),
    ];

    /// <summary>
    /// Leaves the page shown after the finish and makes sure that the player really runs, so that
    /// the cases built on it don't pass by standing still.
    /// </summary>
    static void RunAgain()
    {
        ButtonOf("race.run_again").Click();
        Assert.Empty(Pages);
        PlayFor(1);
        Assert.True(Gate.IsGameProcessPlaying);
    }

    /// <summary>
    /// Each case is a state in which the end of the race may surprise the player; the name only
    /// serves the failure message. Just lost and has lost differ in the wait: 5 frames after the
    /// fall, or 3 seconds.
    /// </summary>
    public static TheoryData<string, Action> WhatOneDoes => new()
    {
        { "waits", () => { } },
        { "runs again", RunAgain },
        { "has just lost", () => { RunAgain(); GameEventsManager.Lose(); Frames(5); } },
        { "has lost", () => { RunAgain(); GameEventsManager.Lose(); Seconds(3); } },
        { "is in the pause", () => { RunAgain(); Press(Key.Escape); } },
        { "is about to leave", () => { Seconds(2); Press(Key.P, Key.Escape); Assert.IsType<WindowDisconnect>(Canvases.Front()); } },
        { "watches somebody", () => { Seconds(1); MultiplayerEventsManager.Observe(MultiplayerController.Race!.NetworkPlayersList[5]); Frames(5); } },
        {
            "has found something",
            () => { RunAgain(); GameEventsManager.CollectSecret(new RewardValue(RewardType.Likes, "found", 1, isFree: true)); Frames(5); }
        },
    };

    [Theory]
    [MemberData(nameof(WhatOneDoes))]
    public void When_the_time_is_up_only_the_results_are_seen_and_the_winners_run_behind_them(string what, Action meanwhile)
    {
        // Before the action only the page of those who wait for the end may be seen, which proves
        // that it was the end of the time that replaced it.
        Race(3, meanwhile: () => { Assert.Equal([nameof(CompleteLevelBeforeTimer)], Pages); meanwhile(); });
        Seconds(3);
        Assert.True(Pages is [nameof(MultiplayerWinWindow)], $"Who {what} sees {string.Join(", ", Pages)}.");
        Assert.Equal((false, true), (Gate.IsGameProcessPlaying, Gate.IsWatchingReplay));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Who_still_runs_when_the_time_is_up_is_offered_the_next_race_after_a_fall_and_in_the_pause()
    {
        // Looks for a button by the key of its label and counts it only if it can be reached.
        static bool Offers(string text) => Scenes.Current.Children.SelectMany(Below).OfType<Button>().Any(b => b.Label?.Key == text && b.IsReachable);
        Racer(0);
        var friend = Racer(1);
        Play(Level(1));
        GameEventsManager.Lose();
        Seconds(2);
        Assert.Equal((false, true), (Offers("race.again"), Offers("lose.restart")));
        // The friend's clock ends the race while the lose panel is open, so its restart has to
        // change into the offer of the next race.
        Says(friend.PlayerLevelInformation, nameof(NetworkPlayerLevelInformation.SessionTime), 421f);
        Frames(2);
        Assert.Equal((true, false), (Offers("race.again"), Offers("lose.restart")));
        Press(Key.Space);
        PlayFor(1);
        Assert.False(Offers("race.again"));
        Press(Key.Escape);
        Assert.True(Offers("race.again"));
    }

    [Fact]
    public void Who_finishes_leaves_and_comes_back_stands_in_the_results_once_with_all_his_likes()
    {
        Race(3, meanwhile: () =>
        {
            // Number 1 finished at 61. The new player takes over his Person and is announced
            // before the old one goes, so for a moment both are in the room.
            var gone = Room.NetworkPlayersList[1];
            Says(gone, "Likers", "\u0102"); // number 2 liked him
            var back = Racer(11);
            Says(back, nameof(back.Person), gone.Person);
            MultiplayerEventsManager.NetworkPlayerInitialized(back);
            MultiplayerEventsManager.NetworkPlayerDespawned(gone);
            gone.Object.Destroy();
            Frames(2);
            // With 70 alone he would stand behind number 2, who has 62. That the second row below
            // holds the likes shows that his 61 was kept.
            Finishes(back, 70);
            Says(back, "Likers", "\u0103");
        });
        Seconds(1);
        var racers = Scenes.Current.Children.SelectMany(Below).OfType<MultiplayerWinWindow>().Single().Racers;
        var rows = Below(racers).OfType<PlayerWinInformationUI>().OrderBy(row => row.Index).ToList();
        // Ten rows, not eleven, and both likes in one row: one said by the old player, one by the
        // new.
        Assert.Equal((10, 2), (rows.Count, Below(rows[1]).OfType<Icon>().Count(icon => icon.Name == "like")));

        int CanBeLiked() => rows.Count(row => Below(row).OfType<Button>().Any(button => button is { Hint: "race.hint_like", Interactable: true }));
        // Of the three finishers one is the player himself, who can't like his own row. Without a
        // connection no like can be sent, so no button stays usable.
        Assert.Equal(2, CanBeLiked());
        MultiplayerEventsManager.Disconnected();
        Room.EnabledMultiplayer = false;
        Frames(2);
        Assert.Equal(0, CanBeLiked());
    }

    [Fact]
    public void A_run_is_shown_from_its_start_and_without_lost_tries()
    {
        GhostPlayer.GhostPlayerTimeState At(int stage, float z) =>
            new() { timeInterval = .1f, position = new(0, 0, z), rotation = Quaternion.Identity, stageNumber = stage };
        // Stage and place of each sample, a tenth of a second apart. Stage 0 is begun three times,
        // at 0, 1 and 2; only what follows the last beginning is kept.
        var record = new[] { At(0, 0), At(0, 5), At(1, 0), At(1, 5), At(0, 1), At(0, 6), At(0, 11), At(0, 16), At(0, 2), At(0, 7), At(1, 0), At(1, 5) };
        var run = RecordedRun.LastOf(record);
        Assert.Equal([(0, 2), (0, 7), (1, 0), (1, 5)], run.Select(s => (s.stageNumber, s.position.Z)));

        var seen = new RecordedRun(run);
        // Half an interval after the start lies halfway between 2 and 7, at 4.5.
        seen.Go(.05f);
        Assert.Equal((0, 4.5f), (seen.Stage, seen.Place.Z), Close);
        seen.Go(.1f); // from one stage into the next nobody glides
        Assert.Equal((0, 7), (seen.Stage, seen.Place.Z), Close);
        seen.Go(1);
        Assert.Equal((true, 1, 5), (seen.IsOver, seen.Stage, seen.Place.Z));
        // 1.15 seconds have gone by and stage 1 began at .2, which leaves .95. The time in the
        // stage goes on after the run is over.
        Assert.Equal(.95f, seen.InStage, .01f);
    }

    /// <summary>
    /// Places may differ by less than .5, stages not at all.
    /// </summary>
    static bool Close((int Stage, float Z) a, (int Stage, float Z) b) => a.Stage == b.Stage && MathF.Abs(a.Z - b.Z) < .5f;
}
