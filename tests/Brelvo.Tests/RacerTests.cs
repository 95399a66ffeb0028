/*
 * Checks what one game shows and knows of the other racers, without a line between them. Says sets
 * a value as if it had come from a racer, and Calls does the same for a remote call, with the
 * number the racer was made with. IsAt uses Says for about a second of frames, until the racer
 * counts as standing there. The tests then watch, strike or lose racers and compare the player,
 * his hand and the visible stage.
 */
using Brelvo.Game.Gameplay.Hazards;
using Brelvo.Game.Gameplay.MoneyCases;
using Brelvo.Game.Gameplay.Ragdolls;
using Brelvo.Game.Items;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Multiplayer.Racers;
using Brelvo.Game.Multiplayer.Watching;
using Brelvo.Game.Player;
using Brelvo.Game.Player.FirstPerson;

namespace Brelvo.Tests;

/// <summary>What one sees of the others in a race, and of their runs.</summary>
public sealed class RacerTests : RaceRoom
{
    static readonly Vector3 There = new(3, 1, 40);

    readonly NetworkPlayer _me, _other, _third;
    /// <summary>
    /// A stamp in ten-thousandths of a second, shared by all racers. It only grows, also from one
    /// IsAt to the next.
    /// </summary>
    int _when;

    /// <summary>
    /// The racers are in the room before the level starts. The first one is the player himself, and
    /// the two others are put into his stage.
    /// </summary>
    public RacerTests()
    {
        (_me, _other, _third) = (Racer(0), Racer(1), Racer(2));
        Frames(1);
        Play(Level(3));
        foreach (var racer in (NetworkPlayer[])[_other, _third]) IsAt(racer, 0, There);
    }

    /// <summary>He has been there for a while.</summary>
    void IsAt(NetworkPlayer racer, int stage, Vector3 place)
    {
        Says(racer.PlayerLevelInformation, nameof(NetworkPlayerLevelInformation.NetworkStageNumber), stage);
        Says(racer.PlayerPosition, nameof(NetworkPlayerPosition.NetworkPosition), place);
        Says(racer.PlayerPosition, nameof(NetworkPlayerPosition.NetworkRotation), Compass.Turn(90, 10));
        for (int i = 0; i < 60; i++)
        {
            // Whole numbers give 166 a frame, so 60 frames make 9960, or .996 seconds. Position
            // and run time come from the same stamp and therefore fit together.
            Says(racer.PlayerPosition, "When", _when += 10_000 / 60);
            Says(racer.PlayerLevelInformation, nameof(NetworkPlayerLevelInformation.NetworkCurrentTime), _when / 10_000f);
            Frames(1);
        }
    }

    static bool AreSeen(params NetworkPlayer[] racers) => racers.All(r => r.CharacterVisual.IsVisible);

    [Fact]
    public void A_racer_is_seen_in_the_players_stage_until_he_loses_and_falls()
    {
        // He has never told a place or a stage, so he must not appear in the level.
        var inLobby = Racer(3);
        Frames(2);
        Assert.True(AreSeen(_other, _third));
        Assert.False(AreSeen(_me) || AreSeen(inLobby));
        Assert.Equal([_other, _third, _me], MultiplayerLevelBestTime.Instance!.PlayersRating); // he tells nothing here, as if he sat there too
        IsAt(_third, 1, There);
        Assert.False(AreSeen(_third));
        Calls(1, _other, "RPC_Lose");
        Calls(2, _third, "RPC_Lose"); // stages lie in the same place: he mustn't fall into this one
        Frames(2);
        Assert.False(AreSeen(_other));
        // Two have lost, but only the one in the player's stage leaves a body.
        var body = Assert.Single(Scenes.Current.All<RagdollCharacter>());
        Assert.True(Vector3.Distance(body.Object.Position, There) < 1);
        Calls(1, _other, "RPC_TryAgain");
        Frames(1);
        Assert.True(AreSeen(_other));
        MultiplayerEventsManager.WatchReplay(_other.CachedPlayerData); // shows what was
        Frames(1);
        Assert.False(AreSeen(_other));
        Assert.Empty(Errors);
    }

    [Fact]
    public void Another_racer_is_struck_once_and_not_at_the_start()
    {
        // The racer stands right on the player while the run has just begun, and that must pay
        // nothing.
        IsAt(_other, 0, Player.Object.Position);
        Assert.Equal(0, _me.LikesCollected);
        for (int i = 0; i < 2; i++)
        {
            // Now the run is well past its start. The racer goes 30 metres away and comes back
            // onto the player; the second time round the count must still be 1.
            Run.SetNewTimePassed(100);
            IsAt(_other, 0, Player.Object.Position + new Vector3(0, 0, 30));
            IsAt(_other, 0, Player.Object.Position);
            Assert.Equal(1, _me.LikesCollected);
        }
    }

    [Fact]
    public void Strikes_are_told_once_a_second()
    {
        int seen = 0;
        _me.PlayerInventory.OnHit.Add(() => seen++);
        // The waits add up, so the hits fall at 0, .4 and 1.1 seconds. The second comes too soon
        // after the first, and two are told.
        foreach (float wait in (float[])[0, .4f, .7f])
        {
            Seconds(wait);
            PlayerInput.OnHit.Raise();
        }
        Assert.Equal(2, seen);
    }

    [Fact]
    public void Who_watches_a_racer_sees_his_run_and_then_stands_where_he_stood()
    {
        GameEventsManager.Pause();
        Frames(1);
        // Kept to compare at the end, when watching has to give the player back his place, his
        // view and his own knife.
        var (place, look, knife) = (Player.Object.Position, Player.camera.GetTargetRotation(), Hand.GetCurrentSkinInfo().ID);
        Says(_other.PlayerInventory, nameof(NetworkPlayerInventory.NetworkEquipedWeapon), ItemsInformationController.Asset.AllKnivesInGame[5].ID);
        IsAt(_other, 1, There);

        MultiplayerEventsManager.Observe(_other);
        IsAt(_other, 1, There + Vector3.UnitX);
        Assert.Equal(
            (There + Vector3.UnitX, 1, ItemsInformationController.Asset.AllKnivesInGame[5].ID),
            (Player.Object.Position, Shown, Hand.GetCurrentSkinInfo().ID));
        // The racer was turned to 90 degrees by IsAt, and the player's camera has to look the same
        // way.
        Assert.Equal(90, Compass.Of(Player.camera.Object.Forward), .1f);
        Assert.Equal((false, true, 1), (Gate.IsGameProcessPlaying, _other.State.ContainsObserver(_me), _other.State.ObserversCount));
        Assert.False(AreSeen(_other));
        int strikes = 0;
        PlayerInput.OnHit.Add(() => strikes++);
        Calls(1, _other.PlayerInventory, "RPC_Hit");
        // This racer is not the one being watched, so his hit must not move the player's hand.
        Calls(2, _third.PlayerInventory, "RPC_Hit");
        Assert.Equal(1, strikes);
        IsAt(_other, 2, There);
        Assert.Equal(2, Shown);

        // The end of the watched run ends the watching by itself; the player does nothing for it
        // and is back in his pause.
        Finishes(_other, 60);
        Frames(2);
        Assert.Equal((place, look, knife, 0), (Player.Object.Position, Player.camera.GetTargetRotation(), Hand.GetCurrentSkinInfo().ID, Shown));
        Assert.Equal((true, 0), (Gate.IsPaused, _other.State.ObserversCount));
        GameEventsManager.Resume();
        Frames(2);
        Assert.True(Gate.IsGameProcessPlaying);
        PassGate();
        Frames(2);
        Assert.Contains(Run.GetCurrentStage()!.Object.All<MoneyCase>(), c => c.Object.IsActive); // the stage was only watched before
        Assert.Empty(Errors);
    }

    [Fact]
    public void What_moves_by_a_clock_stands_where_it_stands_for_who_is_watched()
    {
        // So long that six seconds lie in the first half of the way, where each place belongs to
        // one time only.
        const float ThereAndBack = 100;
        var blades = Run.GetCachedStageByIndex(1).Object.Add(
            new SceneObject { Components = { new DynamicObstacle { Move = Vector3.UnitX, Seconds = ThereAndBack } } });
        for (int i = 0; i < 5; i++) IsAt(_other, 1, There); // a second each
        MultiplayerEventsManager.Observe(_other);
        IsAt(_other, 1, There);
        // Turns the place back into a time. The blades go as (1 - cos) / 2: after 6 of 100 seconds
        // they are at about .035, and the arc cosine of .93 gives 6 again. Six calls of .996
        // seconds make 5.98, well within the tolerance.
        Assert.Equal(6, MathF.Acos(1 - 2 * blades.LocalPosition.X) / MathF.Tau * ThereAndBack, .3f);
    }

    static PlayerAnimationsController Hand => Scenes.Find<PlayerAnimationsController>()!;
    /// <summary>
    /// Single also checks that exactly one of the three stages is active and throws otherwise.
    /// </summary>
    static int Shown => Enumerable.Range(0, 3).Single(i => Run.GetCachedStageByIndex(i).Object.IsActive);

    [Fact]
    public void The_next_racer_is_watched_in_turn_and_keys_turn_too_and_lead_back()
    {
        var all = (NetworkPlayer[])[_other, _third, Racer(3)];
        foreach (var racer in all) IsAt(racer, 0, There);
        GameEventsManager.Pause();
        MultiplayerEventsManager.Observe(_other);
        var watching = Scenes.Find<ObservePlayer>()!;
        watching.ObserveNextPlayer(); // too soon: the button rests
        Assert.Equal(_other, Room.ObservePlayer);
        // From the first racer to the second, the third and round to the first again. Each step
        // waits .6 seconds, as the button would still rest before.
        foreach (int next in (int[])[1, 2, 0])
        {
            Seconds(.6f);
            watching.ObserveNextPlayer();
            Assert.Equal(all[next], Room.ObservePlayer);
        }
        Seconds(.6f);
        Press(Key.Q); // it is the pause that the player came from which still has the focus
        // The key goes backwards, from the first racer round to the last, and the observer is
        // counted with the new one and no longer with the old.
        Assert.Equal((all[2], 0, 1), (Room.ObservePlayer, _other.State.ObserversCount, all[2].State.ObserversCount));
        Frames(1);
        Press(Key.Escape);
        Assert.Equal((null, true, false), (Room.ObservePlayer, Gate.IsPaused, Gate.IsObserving));
        MultiplayerEventsManager.Observe(_other); // he pressed the wrong key
        Assert.Equal((_other, true), (Room.ObservePlayer, Gate.IsObserving));
    }
}
