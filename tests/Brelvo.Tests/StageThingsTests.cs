/*
 * Checks hazards, money cases, stage intros and speed lanes while a level is being played. The
 * tests start a level with Play, put a thing into the current stage or find one there, raise
 * events through GameEventsManager and let time pass with PlayFor or Frames. They then read
 * positions, counters and the gate that says whether play goes on. InStage and Way belong
 * together: the first places a hazard at x = 100, the second measures how far it has moved from
 * there.
 */
using Brelvo.Engine.Physics;
using Brelvo.Engine.Sound;
using Brelvo.Game.Gameplay;
using Brelvo.Game.Gameplay.Hazards;
using Brelvo.Game.Gameplay.Platforms;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.Menu.Selection;
using Brelvo.Game.World;

namespace Brelvo.Tests;

/// <summary>Hazards, money cases and the intro in a level that is being played.</summary>
public class StageThingsTests : PlayedLevel
{
    /// <summary>
    /// At x = 100 the hazard is well aside of the player's way, so it can't end the run while its
    /// movement is measured.
    /// </summary>
    static T InStage<T>(T hazard) where T : Component
    {
        Run.GetCurrentStage()!.Object.Add(new SceneObject { LocalPosition = new(100, 0, 0), Components = { hazard } });
        return hazard;
    }

    static float Way(Component hazard) => hazard.Object.Position.X - 100;

    /// <summary>What happens, and how long the obstacle and the laser are on their way afterwards, in seconds.</summary>
    public static TheoryData<string, Action, float, float> Events => new()
    {
        { "retry", () => { GameEventsManager.Lose(); GameEventsManager.TryAgain(); }, 0, 0 },
        { "restart", GameEventsManager.RestartLevel, 0, 1 },
        { "back to the spawn", GameEventsManager.CollectTeleportToSpawn, 0, 1 },
        { "load without a checkpoint", GameEventsManager.LoadCheckpoint, 1, 1 },
        { "checkpoint", () => { GameEventsManager.CreateCheckpoint(); PlayFor(.5f); GameEventsManager.LoadCheckpoint(); }, 1, 1 },
        { "pause", () => { GameEventsManager.Pause(); PlayFor(.5f); GameEventsManager.Resume(); Frames(1); }, 1.5f, 1 },
        { "buff", () => { GameEventsManager.StopObstaclesMegaBuff(); PlayFor(.5f); }, 1, 1 },
        {
            "back to the spawn within the buff",
            () => { GameEventsManager.StopObstaclesMegaBuff(); GameEventsManager.CollectTeleportToSpawn(); PlayFor(.8f); },
            0, 1
        },
        {
            "pause within the buff",
            () =>
            {
                // The buff is still in force when the pause ends, so the obstacle must not move on
                // in the half second that follows, though a pause alone would not stop it.
                GameEventsManager.StopObstaclesMegaBuff();
                GameEventsManager.Pause();
                Frames(2);
                GameEventsManager.Resume();
                PlayFor(.5f);
            },
            1, 1
        },
    };

    /// <summary>
    /// The two times say where on its way each hazard should be, after one second of play and then
    /// the event. A retry sends both back to 0, a restart or a return to the spawn only the
    /// obstacle. During a pause the obstacle moves on, to 1.5, while the laser waits. The buff
    /// stops both, and loading a checkpoint puts them back to where they were when it was made.
    /// </summary>
    [Theory]
    [MemberData(nameof(Events))]
    public void Hazards_go_back_or_stand_still_when_they_should(string what, Action happens, float obstacleTime, float laserTime)
    {
        Play(Level(2));
        var obstacle = InStage(new DynamicObstacle { Move = new(10, 0, 0), Seconds = 8 });
        var laser = InStage(new LaserTurret { Move = new(10, 0, 0), Seconds = 8 });
        PlayFor(1);
        happens();
        // The way out and back takes 8 seconds and is slow at its ends: 0 at the start, about 1.46
        // after 1 second, 3.09 after 1.5 and the full 10 after 4. Around the first second a hazard
        // moves some 2.8 a second, so the tolerance of .35 allows for an eighth of a second, or a
        // few frames.
        float Expected(float time) => 10 * (1 - MathF.Cos(time / 8 * MathF.Tau)) / 2;
        Assert.True(MathF.Abs(Way(obstacle) - Expected(obstacleTime)) < .35f, $"{what}: the obstacle is at {Way(obstacle)}");
        Assert.True(MathF.Abs(Way(laser) - Expected(laserTime)) < .35f, $"{what}: the laser is at {Way(laser)}");
    }

    [Fact]
    public void A_beam_ends_at_the_first_thing_and_kills_as_far_as_it_shines()
    {
        Play(Level(2));
        var laser = Run.GetCurrentStage()!.Object.Add(HazardTemplates.Laser(20));
        laser.LocalPosition = new(0, 1, 40);
        Frames(2);
        var beam = laser.Find<LaserInteractionEffect>()!;
        // The end of the beam is measured from its start, not from the middle of the laser. The
        // collider is .4 longer than the visible beam.
        Assert.Equal((18.2f, 18.6f), (beam.Laser.To.Z, beam.HitCollider.Size.Z));
        var wall = Scenes.Current.Add(new SceneObject { LocalPosition = new(0, 1, 40), Components = { new BoxCollider { Size = new(2) } } });
        Frames(2);
        // The wall stands in the middle of the beam and is 2 thick, so the beam ends at half its
        // length less half the wall: 9.1 - 1 = 8.1.
        Assert.Equal(8.1f, beam.Laser.To.Z, .01f);
        wall.DestroyNow();
        // With the wall gone the beam has its full length again, and the player runs into it
        // within these two seconds.
        PlayFor(2);
        Assert.True(Gate.IsLoseWindowShow);
    }

    [Fact]
    public void The_player_hits_the_cases_of_the_mode_and_they_come_back_with_a_restart()
    {
        var sounds = new List<string>();
        Sounds.Played.Add(sounds.Add);
        Play(Level(2));
        PlayFor(4); // past the cases
        // One case counts for the mode that is played and it was hit; asking for the rare cases of
        // Hard gives 0, as that mode is not being played.
        Assert.Equal(
            (1, 1, 0),
            (
                Run.GetAllSurfCoinCases(), Run.GetCollectedSurfCoinCases(MoneyCaseType.Rare, LevelMode.Simple),
                Run.GetAllSurfCoinCases(MoneyCaseType.Rare, LevelMode.Hard)));
        Assert.Contains("Collect coins 2", sounds);
        GameEventsManager.RestartLevel();
        Assert.Equal(0, Run.GetCollectedSurfCoinCases());
        PlayFor(4);
        Assert.Equal(1, Run.GetCollectedSurfCoinCases());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_intro_shows_the_way_while_the_clock_stands_still(bool isSkipped)
    {
        Play(Level(2));
        int completed = 0;
        // Counts the completions, because the intro must report its end exactly once, whether it
        // was skipped or ran out.
        GameEventsManager.OnCompleteIntro.Add(() => completed++);
        var camera = new VirtualCamera { Priority = 1 };
        var intro = new StageIntro
        {
            VirtualCamera = camera, IntroDuration = 2,
            Path = [new(new(1, 2, 3), default, Vector3.UnitZ), new(new(4, 5, 6), default, Vector3.UnitZ)],
        };
        Scenes.Current.Add(new SceneObject { Components = { intro }, Children = { new SceneObject { Components = { camera } } } });
        float time = Run.GetLevelTimePassed();
        intro.PlayIntro();
        PlayFor(.5f);
        Assert.Equal(new(1, 2, 3), Camera.Main!.View.Eye);
        if (isSkipped) GameEventsManager.SkipIntro();
        else
        {
            // Two points share the 2 seconds, 1 second each, so after 1.5 seconds the camera is at
            // the second one. The run's clock still shows the time from before the intro.
            PlayFor(1);
            Assert.Equal((new Vector3(4, 5, 6), time), (Camera.Main.View.Eye, Run.GetLevelTimePassed()));
            PlayFor(.6f);
        }
        PlayFor(.1f);
        Assert.Equal((1, true), (completed, Gate.IsGameProcessPlaying));
        // The view is back at the main camera's own place and no longer at the intro's virtual
        // camera.
        Assert.Equal(Camera.Main.Object.Position, Camera.Main.View.Eye);
    }

    /// <summary>
    /// Both ways leave the stage without completing or skipping its intro, so the intro's hold on
    /// the game and on the camera has to end by itself.
    /// </summary>
    public static TheoryData<Action> WaysOut => new(GameEventsManager.RestartLevel, GameEventsManager.NextStage);

    [Theory]
    [MemberData(nameof(WaysOut))]
    public void Who_leaves_a_stage_during_its_intro_plays_on(Action leave)
    {
        Play(Level(2));
        var intro = new StageIntro { VirtualCamera = new(), Path = [new(default, default, Vector3.UnitZ)] };
        var stage = Run.GetCurrentStage()!;
        // The stage has to know its intro, not just contain it, for leaving the stage to be able
        // to stop it.
        stage.StageIntro = intro;
        stage.Object.Add(new SceneObject { Components = { intro, intro.VirtualCamera } });
        intro.PlayIntro();
        PlayFor(.5f);
        Assert.True(Gate.IsIntro);
        leave();
        PlayFor(.5f);
        Assert.True(Gate.IsGameProcessPlaying);
        Assert.Equal(Camera.Main!.Object.Position, Camera.Main.View.Eye);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_speed_lane_lights_up_under_the_player(bool isPaused)
    {
        Play(LevelCatalogue.All.Levels.Single(l => l.LevelName == "Surf Easy 3"));
        var lane = Run.GetCurrentStage()!.Object.Find<AccelerationPlatformActivator>()!;
        if (isPaused) GameEventsManager.Pause();
        // The player is put just above the lane, near enough to light it. During a pause the lane
        // must stay dark even so.
        Player.motor.SetPosition(lane.Object.Position + new Vector3(0, 1.2f, 0));
        PlayFor(.3f);
        Assert.Equal(!isPaused, lane.ActivateStateGameObjects[0].ActiveSelf);
        Player.motor.SetPosition(lane.Object.Position + new Vector3(0, 30, 0));
        PlayFor(.1f);
        Assert.False(lane.ActivateStateGameObjects[0].ActiveSelf);
    }
}
