/*
 * Checks the rules by which each computer judges a race: when it begins and ends, whose time
 * counts, what likes are earned or lost, and what happens when the connection goes. Most tests
 * only make racers, let them say something and read the result from Room or
 * MultiplayerLevelBestTime. Time passes by calls of the network updates or by frames. Two tests
 * run a real server on this computer and take it away; the last one feeds SmoothWay alone.
 */
using Brelvo.Game.Hud.Pause;
using Brelvo.Game.Hud.Results;
using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Multiplayer.Racers;
using Brelvo.Game.Multiplayer.Windows;
using Brelvo.Network.Server;

namespace Brelvo.Tests;

/// <summary>What one computer makes of what the others say.</summary>
public sealed class RaceRuleTests : RaceRoom
{
    /// <summary>
    /// Strangers need three who are ready, and two ready of three aren't enough. Friends need only
    /// two who are here, ready or not.
    /// </summary>
    [Theory]
    [InlineData(3, 2, false, false)]
    [InlineData(3, 3, false, true)]
    [InlineData(2, 2, false, false)]
    [InlineData(2, 0, true, true)]
    [InlineData(1, 1, true, false)]
    public void A_race_takes_three_who_are_ready_or_two_friends(int here, int ready, bool friends, bool isEnough)
    {
        Says(Room, nameof(Room.PlayWithFriends), friends);
        for (int i = 0; i < here; i++) Says(Racer(i).PlayerLobbyInformation, nameof(NetworkPlayerLobbyInformation.ReadyToPlay), i < ready);
        Assert.Equal(isEnough, Room.EnoughPlayersToPlay);
        // The index is the number of finishers: nobody earns anything alone, two earn half, and
        // from three on the full reward or more.
        Assert.Equal([0, 0, .5f, 1, 1, 1.25f, 1.25f, 1.5f], Enumerable.Range(0, 8).Select(MultiplayerController.GetLikesWinRewardMultiplier));
    }

    [Fact]
    public void Who_comes_later_waits_no_longer_than_those_who_are_there()
    {
        Says(Room, nameof(Room.PlayWithFriends), true);
        Racer(0);
        var friend = Racer(1);
        // The longest wait in the room is taken over, so 9 replaces the player's own shorter one.
        // At 9 the race hasn't begun, at 11 it has.
        Says(friend.PlayerLobbyInformation, nameof(NetworkPlayerLobbyInformation.Waited), 9f);
        MultiplayerEventsManager.FixedLobbyNetworkUpdate(1);
        Assert.Equal((9, false), (Room.CurrentEnoughPlayersInLobbyTime, Room.HasRaceBegun));
        Says(friend.PlayerLobbyInformation, nameof(NetworkPlayerLobbyInformation.Waited), 11f);
        Assert.True(Room.HasRaceBegun);
        MultiplayerEventsManager.NetworkPlayerDespawned(friend);
        // This update finds the player alone and sets the wait back to 0; without it the next one
        // to come would find a race already begun.
        MultiplayerEventsManager.FixedLobbyNetworkUpdate(1);
        Racer(2); // with him it begins anew
        Assert.Equal((0, false), (Room.CurrentEnoughPlayersInLobbyTime, Room.HasRaceBegun));
    }

    [Fact]
    public void A_race_that_began_runs_to_its_end_whoever_leaves()
    {
        var racers = Enumerable.Range(0, 3).Select(i => Racer(i)).ToList();
        foreach (var racer in racers) Says(racer.PlayerLobbyInformation, nameof(NetworkPlayerLobbyInformation.ReadyToPlay), true);
        // The update sees three who are ready and starts the race. After one has left, two
        // strangers couldn't begin one, but the running race doesn't ask again.
        MultiplayerEventsManager.FixedNetworkUpdate(1);
        MultiplayerEventsManager.NetworkPlayerDespawned(racers[1]);
        Assert.Equal((false, false, true), (Room.EnoughPlayersToPlay, Room.EnoughPlayersToComplete, Room.IsRaceRunning));
    }

    [Fact]
    public void Who_finishes_leaves_and_comes_back_is_one_finisher()
    {
        Play(Level(1));
        NetworkPlayer first = Racer(1), again = Racer(2), other = Racer(3);
        Finishes(first, 60);
        // Both claim to be the first racer. The one who finishes first under that Person takes
        // over his place and his 60, though he now needed 65; the other is listed for himself with
        // 70.
        foreach (var player in new[] { again, other }) Says(player, nameof(player.Person), first.Person);
        MultiplayerEventsManager.NetworkPlayerDespawned(first);
        Finishes(again, 65);
        Finishes(other, 70); // who only says that he is the same takes nobody's place
        Assert.Equal([(again.NetworkId, 60f), (other.NetworkId, 70f)], MultiplayerLevelBestTime.Instance!.GetWinPlayersCache().Select(r => (r.Id, r.BestTime)));
    }

    [Theory]
    [InlineData(1, 2)]
    [InlineData(2, 1)]
    public void Who_were_equally_quick_have_the_same_places_on_every_computer(int first, int then)
    {
        Play(Level(1));
        // Both have 60 and only the order of finishing changes. The list must not follow it, since
        // messages may arrive in another order on each computer.
        foreach (int number in (int[])[first, then]) Finishes(Racer(number), 60);
        Assert.Equal([1, 2], MultiplayerLevelBestTime.Instance!.GetWinPlayersCache().Select(result => result.Person));
    }

    [Fact]
    public void A_time_in_which_nobody_gets_through_counts_nowhere()
    {
        // The developer's best time is the measure: against 60 a run of 1.07 is impossible and is
        // dropped entirely, while 30 is accepted.
        Says(Room, nameof(Room.SelectedLevelInformation), new LevelInformation { BestDeveloperTimeResult = 60 });
        NetworkPlayer liar = Racer(1), master = Racer(2);
        Play(Level(1));
        Finishes(liar, 1.07f);
        Finishes(master, 30);
        var race = MultiplayerLevelBestTime.Instance!;
        Assert.Equal([master.NetworkId], race.GetWinPlayersCache().Select(r => r.Id));
        Assert.Equal((30, false), (race.GetBestPersonalRecordPlayer().PersonalBestTime, liar.State.LevelComplete));
    }

    [Fact]
    public void A_run_to_watch_again_is_what_the_racer_got_through()
    {
        var racer = Racer(1);
        Play(Level(1));
        // Pairs of race time and place. The time runs back from 1.6 to 1.2 as he tries again, so
        // the place 99 belongs to a lost try and must not be in the record.
        foreach (var (time, place) in new[] { (1f, 10f), (1.3f, 13), (1.6f, 99), (1.2f, 12), (1.5f, 15) }) // he fell behind 13 and tried again from 12 on
        {
            Says(racer.PlayerLevelInformation, nameof(NetworkPlayerLevelInformation.NetworkCurrentTime), time);
            Says(racer.PlayerPosition, nameof(NetworkPlayerPosition.NetworkPosition), new Vector3(place, 0, 0));
            Frames(1);
        }
        Finishes(racer, 1.5f);
        Assert.Equal([.5f, .3f], racer.CachedPlayerData.Record.Select(s => MathF.Round(s.timeInterval, 2)));
    }

    /// <summary>
    /// The time left is 420 less the longest clock, and never below 0. The player's clock jumps to
    /// the longest one, but a lag of half a second stays: 199.5 is kept while 200 is what counts
    /// for the 220.
    /// </summary>
    [Theory]
    [InlineData(0, 419.5f, 419.5f, .5f, false)]
    [InlineData(0, 421, 421, 0, true)]
    [InlineData(0, 200, 200, 220, false)]
    [InlineData(199.5f, 200, 199.5f, 220, false)] // so little may stay
    public void The_longest_clock_counts(float mine, float other, float mineThen, float left, bool closes)
    {
        var race = Live(new MultiplayerLevelBestTime());
        bool isClosed = false;
        // Must be added before the frames below, in which the room may close.
        MultiplayerEventsManager.OnClosedRoom.Add(() => isClosed = true);
        var me = Racer(0, mine);
        Racer(1, other);
        var run = new LevelGameData();
        run.SetLevelInformation(Level(1));
        GameEventsManager.LevelDataInitialize(run);
        Frames(2);
        Assert.True(Room.IsRaceRunning); // also for who comes when others have left
        Assert.Equal((mineThen, left, closes), (me.PlayerLevelInformation.SessionTime, race.RemainingTime, isClosed));
    }

    [Fact]
    public void Likes_have_limits_and_everybody_keeps_all_his_roles()
    {
        SaveMultiplayerValues.IS_TESTER = SaveMultiplayerValues.IS_PATRON = SaveMultiplayerValues.IS_ACTIVE_COMMUNITY = true;
        SaveMultiplayerValues.IS_YOUTUBER = SaveManager.IS_PREMIUM_BOUGHT = true;
        NetworkPlayer me = Racer(0), other = Racer(1);
        // Writing the values cuts them to their greatest length, so roles that didn't fit would be
        // missing in the state read next.
        me.Network.WriteValues(new(), false); // cuts what is too long
        Assert.True(me.State is { IsInitialized: true, Vip: true, Tester: true, Patron: true, ActiveCommunity: true, YouTuber: true });

        // One racer can give three likes at most, so the last two of five are ignored, as is the
        // like the player gives himself.
        for (int i = 0; i < 5; i++) Calls(1, me, "RPC_SendLike");
        Calls(0, me, "RPC_SendLike"); // his own
        Assert.Equal([1, 1, 1], me.LikesList);
        Assert.Equal(3, SaveMultiplayerValues.LIKES);

        // Likes from cases fill up to 50 and no further: 49 and 2 make 50. Who already has more,
        // such as 60, keeps it but gains nothing.
        foreach (var (before, earned, after) in new[] { (47, 2, 49), (49, 2, 50), (60, 2, 60) })
        {
            Says(me, nameof(me.LikesCollected), before);
            MultiplayerEventsManager.EarnLikesFromCase(earned);
            Assert.Equal(after, me.LikesCollected);
        }

        Calls(1, me, "RPC_AddObserver");
        Assert.True(me.State.ContainsObserver(other));
        // An observer who leaves the room must not stay in the list.
        MultiplayerEventsManager.NetworkPlayerDespawned(other);
        Assert.False(me.State.HasObservers);
    }

    [Fact]
    public void Leaving_a_race_that_counts_costs_likes_once_also_who_ends_the_program()
    {
        (GameController.IsGameScene, SaveMultiplayerValues.LIKES) = (true, 12);
        Live(new GameProcess());
        Live(new MultiplayerLevelBestTime { RemainingTime = 60 });
        Says(Room, nameof(Room.PlayWithFriends), true);
        for (int i = 0; i < 2; i++) Racer(i);
        // The updates add up: after 30 seconds leaving is still free, after 31 it costs. The mark
        // is written to the save while the race runs, so it is there even if the program ends
        // without a proper leave.
        foreach (var (seconds, costs) in new[] { (30, false), (1, true) })
        {
            MultiplayerEventsManager.FixedNetworkUpdate(seconds);
            Seconds(1);
            Assert.Equal(costs, SaveManager.LoadFromCache(nameof(SaveMultiplayerValues.LEAVE_ROOM_LOOSE_LIKES), false));
        }
        GameController.IsGameScene = false;
        // The menu charges 5 likes and clears the debt, so loading it a second time leaves the 7
        // as they are.
        for (int i = 0; i < 2; i++) MenuEventsManager.MenuLoad();
        Assert.Equal(7, SaveMultiplayerValues.LIKES);
    }

    [Fact]
    public void Who_thinks_about_leaving_reads_what_it_costs_by_now_and_Escape_leads_back_to_the_pause()
    {
        SaveMultiplayerValues.LIKES = 12;
        Says(Room, nameof(Room.PlayWithFriends), true);
        for (int i = 0; i < 2; i++) Racer(i);
        Play(Level(1));
        Press(Key.Escape);
        ButtonOf("pause.leave").Click();
        // The window stays open between the two steps and has to change its text by itself when
        // the free time is over.
        foreach (var (seconds, costs) in new[] { (0, "race.leave_free"), (31, "race.leave_text") })
        {
            MultiplayerEventsManager.FixedNetworkUpdate(seconds);
            Frames(3);
            Assert.Contains(costs, Below(Canvases.Front()!).OfType<Label>().Select(label => label.Key));
        }
        Press(Key.Escape);
        Assert.IsType<PausePage>(Canvases.Front());
    }

    /// <summary>
    /// A state to be in when the server goes, how to get there, and what must be seen after going
    /// on alone.
    /// </summary>
    public static TheoryData<string, Action, Func<bool>> WhereOneIs => new()
    {
        { "runs", () => { }, () => Gate.IsGameProcessPlaying },
        { "is in the pause", GameEventsManager.Pause, IsPausedAlone },
        {
            "pauses once more as it breaks",
            () =>
            {
                GameEventsManager.Pause();
                Frames(2);
                GameEventsManager.Resume();
                // Another pause comes at the very moment of the loss and must not leave the player
                // stuck or paused twice.
                MultiplayerEventsManager.OnConnectionLost.Add(GameEventsManager.Pause);
            },
            IsPausedAlone
        },
        { "is through", PassGate, () => IsSeen<WinPage>() && !IsSeen<CompleteLevelBeforeTimer>() },
    };

    /// <summary>
    /// Alone means that the pause is shown without the panel of the racers.
    /// </summary>
    static bool IsPausedAlone() => IsSeen<PausePage>() && !IsSeen<RacersPanel>();
    static bool IsSeen<T>() where T : Widget => Canvases.All.SelectMany(Below).OfType<T>().Any(widget => widget.IsActive);

    [Theory]
    [MemberData(nameof(WhereOneIs))]
    public void A_race_whose_server_is_gone_stands_still_until_the_player_goes_on_alone(string where, Action goThere, Func<bool> isRight)
    {
        var server = new SessionServer(new() { Port = 0 });
        // Port 0 lets the system choose a free one, so the real number can be read only after
        // Start.
        Assert.True(server.Start());
        NetworkSession.Servers = [new("test", "127.0.0.1", server.Port)];
        Room.StartShared(Level(1), "frX", "test");
        // The connection is made in the background; the level may begin only when the player
        // himself is in the room.
        Until(() => Room.GetStateAuthorityPlayer() != null);
        Play(Level(1));
        goThere();
        Frames(2);
        server.Dispose();
        Until(() => !Room.IsConnected);
        Frames(2);
        // Nothing may run until the player has chosen to go on, wherever he was.
        Assert.False(Gate.IsGameProcessPlaying);
        ButtonOf("race.go_on_alone").Click();
        Frames(2);
        Assert.True(isRight(), $"Who {where} doesn't go on there.");
        Assert.False(IsSeen<ChatFeed>()); // nobody hears him now
        Assert.Equal([], Errors);
    }

    [Fact]
    public void A_connection_that_is_lost_while_the_level_loads_is_told_in_the_race()
    {
        using var server = new SessionServer(new() { Port = 0 });
        Assert.True(server.Start());
        NetworkSession.Servers = [new("test", "127.0.0.1", server.Port)];
        Room.StartShared(Level(1), "frX", "test");
        Until(() => Room.GetStateAuthorityPlayer() != null);
        // Stands for a level that is still loading while the connection breaks. Race must keep the
        // room, or nothing would be left in the level to tell of the loss.
        Live(new SceneLoader { IsLoadingScene = true });
        server.Dispose();
        Until(() => !Room.IsConnected);
        Assert.Same(Room, MultiplayerController.Race);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    [InlineData(144)]
    public void Others_run_evenly_at_any_frame_rate_over_a_bad_line(int rate)
    {
        const float Speed = 50;
        var dice = new Random(1);
        // Ten seconds of messages, 30 a second, of which about one in twenty is lost. Each comes
        // .1 to .13 seconds late, which is less spread than the gap between two, so none overtakes
        // another. The fixed seed makes each run equal, and ToList keeps the dice from being
        // thrown again in each frame.
        var messages = Enumerable.Range(0, 300).Select(i => i / 30f).Where(_ => dice.NextDouble() > .05)
            .Select(sent => (Sent: sent, Comes: sent + .1f + .03f * dice.NextSingle())).ToList();
        var way = new SmoothWay();
        var speeds = new List<float>();
        float before = 0;
        for (float now = .2f; now < 9; now += 1f / rate)
        {
            // All messages that have come so far are heard again in every frame, so Hear has to
            // cope with ones it knows.
            foreach (var (sent, _) in messages.Where(m => m.Comes <= now)) way.Hear(sent, new(Speed * sent, 0, 0), Quaternion.Identity);
            float place = way.Go(1f / rate).Place.X;
            // The first two seconds are left out, as the way has to settle first. The step times
            // the frame rate gives the speed, which must stay between 42.5 and 57.5.
            if (now > 2) speeds.Add((place - before) * rate);
            before = place;
        }
        Assert.InRange(speeds.Min(), .85f * Speed, 1.15f * Speed);
        Assert.InRange(speeds.Max(), .85f * Speed, 1.15f * Speed);
    }
}
