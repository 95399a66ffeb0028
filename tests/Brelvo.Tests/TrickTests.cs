/*
 * Makes tricks happen in level 3, by raising their events or by moving the player, and reads the
 * score, the combo and the completions. Watch has to come first: it starts the level, subscribes
 * to both completion events and hands out the trick from the player. After that _done gathers
 * entries such as "TrickFly 1", the type and its combo count, which the tests filter by name.
 */
using Brelvo.Engine.Physics;
using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Gameplay.Tricks;
using Brelvo.Game.Player;

namespace Brelvo.Tests;

/// <summary>Tricks in a level that is being played, and what they add up to.</summary>
public class TrickTests : PlayedLevel
{
    readonly List<string> _done = [];

    T Watch<T>() where T : Trick
    {
        Play(Level(3));
        GameEventsManager.OnTrickComplete.Add(trick => _done.Add($"{trick.GetType().Name} {trick.CurrentComboCount}"));
        GameEventsManager.OnTrickContinueComplete.Add(trick => _done.Add($"{trick.GetType().Name} {trick.CurrentComboCount}"));
        return Player.Get<T>()!;
    }

    /// <summary>
    /// The factor starts at 1 and rises after each trick has been paid. Plain: 100 x 1, then 50 x
    /// 1.2, gives 160 and leaves 1.4. Upgraded, a step is .6 instead of .2: 100 x 1, then 50 x 1.6,
    /// gives 180 and leaves 2.2.
    /// </summary>
    [Theory]
    [InlineData(false, 160, 1.4f)]
    [InlineData(true, 180, 2.2f)]
    public void Each_trick_raises_the_factor_for_the_next(bool isUpgraded, int score, float factor)
    {
        var trick = Watch<TrickDestroyer>();
        if (isUpgraded) GameplayBuffsController.Instance!.GetActiveMegaBuffs().Add(MegaBuffType.TricksUpgrade);
        (trick._pointsForCompletion, trick._pointsForContinueComplete) = (100, 50);
        trick.OnComplete.Raise(trick);
        trick.OnContinueComplete.Raise(trick);
        Assert.Equal((score, score, factor), (Run.GetScore(), Run.GetComboScore(), Run.CurrentComboMultiplier));
        // Twenty more steps would lead to 5.4 or 14.2, so both cases run into the limit of 3.
        for (int i = 0; i < 20; i++) trick.OnContinueComplete.Raise(trick);
        Assert.Equal(3, Run.CurrentComboMultiplier);
        // Read before a frame has passed; the combo reaches the speed limit only in the frames
        // that follow.
        float most = Player.GetFinalCurrentMaxSpeed();
        Frames(2);
        Assert.True(Player.GetFinalCurrentMaxSpeed() > most * 1.15f);
    }

    [Fact]
    public void A_combo_ends_with_its_time_or_with_a_loss_but_the_points_stay()
    {
        var trick = Watch<TrickDestroyer>();
        trick.OnComplete.Raise(trick);
        int score = Run.GetScore();
        PlayFor(3);
        // Saved with about one second of the combo left: it still runs .8 seconds later and is
        // over after another .4. Loading brings back both the combo score and that remaining time,
        // so it lasts .8 seconds once more.
        Player.Get<TricksController>()!.SaveToCheckpoint();
        PlayFor(.8f);
        Assert.True(Run.CurrentComboMultiplier > 1);
        PlayFor(.4f);
        Assert.Equal((score, 0, 1f), (Run.GetScore(), Run.GetComboScore(), Run.CurrentComboMultiplier));
        Player.Get<TricksController>()!.LoadFromCheckpoint();
        PlayFor(.8f);
        Assert.Equal(score, Run.GetComboScore());
        // The combo has time left here, so it is the loss that ends it.
        GameEventsManager.Lose();
        Assert.Equal((score, 0, 1f), (Run.GetScore(), Run.GetComboScore(), Run.CurrentComboMultiplier));
        GameEventsManager.OnUpdateTricksScore.Add(told => score = told);
        GameEventsManager.RestartLevel();
        Assert.Equal(0, score); // the display too begins anew
    }

    /// <summary>Degrees to which the player turns one after the other, the seconds for each, and how many circles that is.</summary>
    public static TheoryData<float[], float, int> Turns => new()
    {
        { [370], 1.5f, 1 }, { [-370], 1.5f, 1 }, { [120, 0, 120, 0, 120], .4f, 0 }, { [370], 4, 0 }, { [5, 5, 375], 1.6f, 1 },
    };

    /// <summary>
    /// The angles are absolute. Swinging between 0 and 120 adds up to 600 degrees without a circle,
    /// and 370 degrees spread over 4 seconds are too slow. In the last row the player goes to 5,
    /// rests there, and then turns 370 degrees on to 375.
    /// </summary>
    [Theory, MemberData(nameof(Turns))]
    public void A_full_circle_counts_either_way_and_wobbling_does_not(float[] ways, float seconds, int circles)
    {
        Watch<Trick360>();
        PlayFor(1.5f);
        float from = 0;
        foreach (float to in ways)
        {
            // One step a frame at 60 frames a second: 1.5 seconds make about 90 steps. The end
            // itself need not be reached, since part stays below 1; 370 leaves room for that, as
            // 89/90 of it is still 366.
            for (float part = 0; part < 1; part += 1 / (60 * seconds))
            {
                Player.camera.SetRotation(Compass.Turn(float.Lerp(from, to, part), 0));
                Frames(1);
            }
            from = to;
        }
        Assert.Equal(circles, _done.Count(t => t.StartsWith("Trick360")));
    }

    /// <summary>
    /// With one pad enough for a completion, touching 0, 1, 1, 2 gives "1", "2", nothing, "1": the
    /// repeated pad earns nothing and also breaks the combo. After a restart pad 0 counts again.
    /// </summary>
    [Fact]
    public void A_pad_counts_once_a_run()
    {
        Watch<TrickDifferentPlatforms>()._countDifferentPlatformsForComplete = 1;
        var pads = Enumerable.Range(0, 3)
            .Select(i => Scenes.Current.Add(new SceneObject
            {
                Tag = PlayerTrigger.BhopPlatform, LocalPosition = new(0, -100, 0),
                Components = { new BoxCollider { Size = new(4, .5f, 4), IsTrigger = true } },
            }))
            .ToArray();
        Touch(0, 1, 1, 2);
        Assert.Equal(["1", "2", "1"], Bounces());
        GameEventsManager.RestartLevel();
        Touch(0);
        Assert.Equal(["1", "2", "1", "1"], Bounces());

        void Touch(params int[] which)
        {
            foreach (int i in which)
            {
                pads[i].Position = Player.motor.Position;
                Frames(3);
                // The pad has to leave the player for some frames, or touching it again would not
                // be a new entry.
                pads[i].Position = new(0, -100, 0);
                Frames(3);
            }
        }

        // Takes the last character only, which is enough while the counts have one digit.
        IEnumerable<string> Bounces() => _done.Where(t => t.StartsWith(nameof(TrickDifferentPlatforms))).Select(t => t[^1..]);
    }

    [Fact]
    public void Who_brushes_past_what_kills_is_rewarded_once()
    {
        Watch<TrickNearObstacle>();
        PlayFor(1);
        Player.movementValues.currentSpeed = 60;
        // Two units aside and 25 ahead: near enough to brush past, but not in the way.
        Scenes.Current.Add(new SceneObject
        {
            Tag = "Obstacle", LocalPosition = Player.motor.Position + new Vector3(2, 0, 25),
            Components = { new BoxCollider() },
        });
        PlayFor(1);
        // Back to the start of the level, so that he passes the same obstacle a second time, which
        // must add nothing.
        Player.motor.SetPosition(Player.motor.Position with { Z = 0 });
        PlayFor(1.5f);
        Assert.Single(_done, "TrickNearObstacle 1");
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_long_flight_counts_and_a_fall_does_not(bool flies)
    {
        Watch<TrickFly>();
        PlayFor(1);
        Player.motor.SetPosition(new(100, flies ? 40 : 20, 0));
        for (int i = 0; i < 180 && Gate.IsGameProcessPlaying; i++)
        {
            // Holds him up against gravity while he sinks slowly, from 40 to about 22 in 180
            // frames. Without this he drops, and the loop ends early once the game is no longer
            // playing.
            if (flies) Player.motor.SetPosition(Player.motor.Position with { Y = 40 - i * .1f });
            Frames(1);
        }
        Assert.Equal(flies, _done.Contains("TrickFly 1"));
    }
}
