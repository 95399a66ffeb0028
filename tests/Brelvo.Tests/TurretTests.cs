/*
 * Tests bullets, turrets and the heads that aim them. Some tests spawn bullets straight into the
 * pool of a played level; others describe a turret in the text given to Designed and let it fire
 * by itself. Stand pins the player to a spot while time runs, and Wall puts a solid box between
 * him and a gun. Several tests then lose, try again and load a checkpoint to see what is restored.
 */
using Brelvo.Game.Gameplay.Turrets;

namespace Brelvo.Tests;

/// <summary>Guns and what they shoot.</summary>
public class TurretTests : PlayedLevel
{
    static BulletPool Bullets => BulletPool.Instance!;
    /// <summary>
    /// Searched anew at each use, so after another attempt it does not hold on to a turret from
    /// before. It goes by whether the object is active, which a sleeping turret's still is.
    /// </summary>
    static Turret Gun => Run.GetCurrentStage()!.Object.All<Turret>().First(t => t.Object.IsActive);

    static void Wall(Vector3 at, Vector3 size) =>
        Scenes.Current.Add(new SceneObject { LocalPosition = at, Components = { new Brelvo.Engine.Physics.BoxCollider { Size = size } } });

    /// <summary>The player stays where he is.</summary>
    static void Stand(float seconds, float frame = 1 / 60f)
    {
        var place = Player.motor.Position;
        for (float time = 0; time < seconds; time += frame)
        {
            // Set before every frame, so his own running never adds up to more than one frame's
            // way.
            Player.motor.SetPosition(place);
            Frames(1, frame);
        }
    }

    /// <summary>
    /// The bullet has 20 units to go at 50 a second, about .4 seconds. At .1 seconds a frame it
    /// moves 5 units at once, far more than the wall's thickness of .2, so looking only at where it
    /// lands would miss the wall.
    /// </summary>
    [Theory, InlineData(1 / 144f), InlineData(1 / 60f), InlineData(.1f)]
    public void A_bullet_ends_at_a_wall_however_slow_the_frames_are(float frame)
    {
        Play(Level(2));
        Wall(new(0, 50, 100), new(20, 20, .2f));
        Bullets.Spawn(new(0, 50, 80), Vector3.UnitZ, 50, 10);
        for (float time = 0; time < .9f; time += frame)
        {
            foreach (var bullet in Bullets.Active) Assert.InRange(bullet.Place.Z, 80, 100);
            Frames(1, frame);
        }
        Assert.Equal(0, Bullets.Active.Length);
    }

    /// <summary>
    /// The bullets fly along x = 4 and the player stands at x = 0, so they only pass near him. The
    /// wall at x = 2.5 reaches from z = 300 to 700 and separates them all the way.
    /// </summary>
    public static TheoryData<string, Action, bool> Shots => new()
    {
        { "near by", () => { }, true },
        { "behind a wall", () => Wall(new(2.5f, 3, 500), new(.2f, 10, 400)), false },
        { "untouchable", GameEventsManager.FreezePlayerMegaBuff, false },
        { "bullets hang in the air", GameEventsManager.StopObstaclesMegaBuff, false },
        { "paused", GameEventsManager.Pause, false },
    };

    [Theory, MemberData(nameof(Shots))]
    public void A_bullet_that_comes_near_ends_the_attempt_once_unless_something_protects_the_player(string what, Action protection, bool isLost)
    {
        Play(Level(2));
        int losses = 0;
        GameEventsManager.OnLose.Add(() => losses++);
        Player.motor.SetPosition(new(0, 1, 500));
        protection();
        // Two bullets at the same place, yet only one loss may be told.
        for (int i = 0; i < 2; i++) Bullets.Spawn(new(4, 2, 530), -Vector3.UnitZ, 50, 10);
        Stand(1);
        Assert.True((isLost ? 1 : 0) == losses, what);
    }

    [Fact]
    public void Bullets_go_with_the_attempt_and_come_back_with_a_checkpoint()
    {
        Play(Level(2));
        void Shoot() => Bullets.Spawn(new(0, 400, 0), Vector3.UnitY, 50, 10);
        Shoot();
        PlayFor(1);
        GameEventsManager.CreateCheckpoint();
        // Taken right after the checkpoint with no frame between, so it equals what was saved.
        var saved = Bullets.Active[0];
        // With the one already flying this asks for six more than the pool holds; the number must
        // stop at the limit.
        for (int i = 0; i < BulletPool.MaxPoolSize + 5; i++) Shoot();
        Assert.Equal(BulletPool.MaxPoolSize, Bullets.Active.Length);
        TryAgain();
        Assert.Equal(0, Bullets.Active.Length);
        GameEventsManager.LoadCheckpoint();
        Assert.Equal([saved], Bullets.Active.ToArray());
    }

    /// <summary>
    /// Half a second is 15 frames in one case and 72 in the other, yet the head must have turned by
    /// about the same angle.
    /// </summary>
    [Theory, InlineData(30), InlineData(144)]
    public void A_turret_turns_by_time_and_not_by_frames(int frames)
    {
        Play(Designed("""{ "turret": 100, "at": 0.5, "up": 5 }"""));
        Player.motor.SetPosition(new(0, Player.motor.Position.Y, 470));
        Stand(.5f, 1f / frames);
        float turn = MathF.Abs(Compass.Of(Gun.Head.Forward) - Compass.Of(Gun.Object.Forward));
        Assert.InRange(turn, 83, 94);
    }

    /// <summary>
    /// LookAt takes a direction, the present yaw and pitch, and the seconds. Sideways would be 90
    /// degrees and stops at 45. Straight up gives no yaw, so 20 is kept, while the pitch stops at
    /// 60. In .1 seconds the head gets 18 of the 45 degrees, which is 180 a second. From 170 to
    /// -174.3 it crosses 180 and turns only 15.7.
    /// </summary>
    [Fact]
    public void A_head_keeps_to_its_limits_and_finds_what_is_right_above_it()
    {
        var head = new TurretRotation { HorizontalAngle = (-45, 45), VerticalAngle = (-30, 60) };
        Assert.Equal((45, 0), head.LookAt(new(10, 0, 0), 0, 0, 1));
        Assert.Equal((20, 60), head.LookAt(new(0, 10, 0), 20, 0, 1));
        Assert.Equal((0, 18), head.LookAt(new(0, 10, 10), 0, 0, .1f));
        var (yaw, _) = new TurretRotation().LookAt(new(-1, 0, -10), 170, 0, 1);
        Assert.Equal(-174.3f, yaw, .1f); // the short way round
    }

    /// <summary>How it aims, and whether it hits who runs across its line.</summary>
    [Theory, InlineData(0, false), InlineData(1, true)]
    public void Only_who_aims_ahead_hits_a_runner_from_the_side(float lead, bool hits)
    {
        // With the doubled dollar sign only {{lead}} is filled in, and the single braces stay part
        // of the text. The gun fires from 100 aside, so the runner has moved on by the time a shot
        // aimed at his present place arrives.
        Play(Designed($$"""{ "turret": 200, "lead": {{lead}}, "every": 0.5, "at": 0.2, "aside": 100, "up": 1 }"""));
        for (int i = 0; i < 6 * 60 && !Gate.IsLoseWindowShow; i++) Frames(1);
        Assert.Equal(hits, Gate.IsLoseWindowShow);
    }

    [Fact]
    public void A_gun_can_rake_a_spot_and_scatter_its_shots()
    {
        Play(Designed(
            """{ "turret": 300, "every": 0.05, "spread": 10, "aims": "gap", "at": 0.3, "up": 9 }, { "spot": "gap", "at": 0.3, "aside": 100, "up": 9 }"""));
        Player.motor.SetPosition(new(0, Player.motor.Position.Y, 150));
        Stand(1); // while it turns
        // Drops the shots fired while the head was still turning, which would spoil the angles
        // measured below.
        Bullets.ResetAll();
        Stand(1);
        // Degrees between each shot and the line to the spot, which runs along x. A spread of 10
        // means up to 5 to either side, and a shot every .05 seconds gives at most about 20.
        float[] off = [.. Bullets.Active.ToArray().Select(b => MathF.Acos(Vector3.Dot(b.Dir, Vector3.UnitX)) * 180 / MathF.PI)];
        Assert.InRange(off.Length, 15, 20);
        Assert.InRange(off.Max(), 2, 5.1f);
    }

    [Fact]
    public void A_turret_sees_nobody_through_a_wall_and_breaks_by_a_strike()
    {
        Play(Designed("""{ "turret": 100, "at": 0.1, "up": 3 }"""));
        Wall(Player.motor.Position with { Z = 60 }, new(40, 30, 1));
        Player.motor.SetPosition(new(0, Player.motor.Position.Y, 40));
        Stand(3);
        Assert.Equal(0, Bullets.Active.Length);
        // Now he is past the wall and runs into the turret, which breaks it and does not cost him
        // the attempt.
        Player.motor.SetPosition(new(0, Player.motor.Position.Y, 70));
        PlayFor(1);
        Assert.Equal((1, true, false), (SaveManager.DESTROYED_TURRETS, Gun.IsCollected, Gate.IsLoseWindowShow));
        GameEventsManager.CreateCheckpoint();
        GameEventsManager.Lose();
        TryAgain();
        Assert.False(Gun.IsCollected);
        GameEventsManager.LoadCheckpoint();
        // Loading breaks the turret again but must not count it a second time.
        Assert.Equal((true, 1), (Gun.IsCollected, SaveManager.DESTROYED_TURRETS));
    }

    [Fact]
    public void A_bell_wakes_a_turret_that_sleeps()
    {
        Play(Designed(
            """{ "turret": 900, "name": "guard", "at": 0.9, "up": 3 }, { "trigger": "door", "name": "door", "at": 0.5 }""",
            """ "when": ["door entered: guard wakes"], """));
        PlayFor(1);
        Assert.False(Gun.IsActive);
        // Just short of the door, so that he runs through it within the next half second.
        Player.motor.SetPosition(new(0, Player.motor.Position.Y, 490));
        PlayFor(.5f);
        Assert.True(Gun.IsActive);
        // A new attempt sends the turret back to sleep until the door is entered again.
        TryAgain();
        PlayFor(.1f);
        Assert.False(Gun.IsActive);
    }
}
