/*
 * Checks the collision queries of Space, the trigger callbacks, the character motor and the
 * ragdoll against places worked out by hand. Put places a collider in the current scene, and
 * Character adds a walking body with a slightly larger trigger around it. Steps then runs frames
 * of one fixed step, in which the motor moves and triggers report to Listener, while Walker sets
 * the speed and collects what was touched. A fixed step is .02 seconds, so a speed of 150 means 3
 * metres a step; many numbers below rest on that.
 */
using Brelvo.Engine.Physics;
using Brelvo.Game.Menu.Selection;

namespace Brelvo.Tests;

public class PhysicsTests : Fresh
{
    static T Put<T>(T collider, Vector3 at, float yaw = 0, string tag = "") where T : Collider
    {
        Scenes.Current.Add(new SceneObject(tag)
        {
            Tag = tag,
            LocalPosition = at,
            LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, yaw * MathF.PI / 180),
            Components = { collider },
        });
        return collider;
    }

    /// <summary>
    /// A flat square of two triangles at height 0, ten metres on a side.
    /// </summary>
    static readonly (Vector3[], int[]) Sheet = ([new(-5, 0, -5), new(5, 0, -5), new(5, 0, 5), new(-5, 0, 5)], [0, 1, 2, 0, 2, 3]);

    /// <summary>
    /// The distances hold for a ray from 10 metres above the shape's place: a box 4 high has its
    /// top at 2, which leaves 8. The ridge's crest is 1 high at x -1 and falls to -1 over 2 metres,
    /// so at x 0 its 45 degree side is at height 0, which leaves 10.
    /// </summary>
    public static TheoryData<string, Collider, float, Vector3> Shapes => new()
    {
        { "box", new BoxCollider { Size = new(2, 4, 2) }, 8, Vector3.UnitY },
        { "ball", new SphereCollider { Radius = 3 }, 7, Vector3.UnitY },
        { "capsule", new CapsuleCollider { Radius = 1, Height = 6 }, 7, Vector3.UnitY },
        { "ridge", new WedgeCollider { Size = new(4, 2, 4), Center = new(-1, 0, 0) }, 10, Vector3.Normalize(new(1, 1, 0)) },
        { "mesh", new MeshCollider { Mesh = Sheet }, 10, Vector3.UnitY },
    };

    [Theory, MemberData(nameof(Shapes))]
    public void Rays_and_balls_meet_every_shape_where_it_stands(string _, Collider shape, float distance, Vector3 normal)
    {
        var from = new Vector3(100, 30, 50);
        // Put elsewhere and turned at first, then moved, so that the queries have to use the
        // present place and rotation and not those at the start.
        Put(shape, new(0, 20, 50), 90);
        shape.Object.Position = new(100, 20, 50); // the answer follows a moment later
        shape.Object.LocalRotation = Quaternion.Identity;
        Assert.True(Space.Ray(from, -Vector3.UnitY, 20, out var hit));
        Assert.Same(shape, hit.Collider);
        Assert.Equal(distance, hit.Distance, 3);
        Assert.True(Vector3.Distance(normal, hit.Normal) < 1e-3f, $"{hit.Normal}");
        Assert.True(Vector3.Distance(hit.Point, shape.ClosestPoint(hit.Point + normal)) < .01f);

        Span<Hit> hits = new Hit[2];
        Assert.Equal(1, Space.SweepSphere(from, -Vector3.UnitY, 20, .5f, hits));
        // A ball touches a slanted face earlier than its radius alone suggests: on the ridge .5 /
        // .707 is about .707, so it stops after 9.293. On level faces the difference is just .5.
        Assert.Equal(distance - .5f / normal.Y, hits[0].Distance, 3);
        Assert.Equal(1, Space.SweepSphere(hit.Point, Vector3.UnitY, 20, .5f, hits)); // starts touching
        Assert.Equal(0, hits[0].Distance);

        // The shape was given no layer and is on layer 0, so a mask without that layer misses it.
        Assert.False(Space.Ray(from, -Vector3.UnitY, 20, LayerMask.All.Without(0)));
        shape.IsTrigger = true;
        Assert.False(Space.Ray(from, -Vector3.UnitY, 20));
        Assert.True(Space.Ray(from, -Vector3.UnitY, 20, triggersToo: true));
        shape.Enabled = false;
        Assert.False(Space.Ray(from, -Vector3.UnitY, 20, triggersToo: true));
    }

    [Fact]
    public void A_sweep_gives_the_nearest_first_as_far_as_there_is_room()
    {
        foreach (int z in new[] { 9, 3, 6 }) Put(new BoxCollider(), new(0, 0, z), tag: $"{z}");
        Span<Hit> hits = new Hit[2];
        Assert.Equal(2, Space.SweepSphere(default, Vector3.UnitZ, 20, .2f, hits));
        // Put in the order 9, 3, 6, but reported by distance. With room for two, the farthest is
        // the one left out.
        Assert.Equal("3 6", $"{hits[0].Collider.Object.Tag} {hits[1].Collider.Object.Tag}");
    }

    class Listener : Component
    {
        public string Heard = "";
        protected internal override void OnTriggerEnter(Collider other) => Heard += $"+{other.Object.Tag} ";
        protected internal override void OnTriggerStay(Collider other) => Heard += $"={other.Object.Tag} ";
        protected internal override void OnTriggerExit(Collider other) => Heard += $"-{other.Object.Tag} ";
        /// <summary>
        /// Empties the record, so each check sees only what came since the last one.
        /// </summary>
        public string Take() { var heard = Heard.Trim(); Heard = ""; return heard; }
    }

    class Walker : Component, ICharacterController
    {
        public Vector3 Speed;
        public readonly List<Collider> Met = [];
        public void BeforeMove(float seconds) { }
        /// <summary>
        /// Overwrites the velocity in each step, so what a collision took from it is back at the
        /// next one.
        /// </summary>
        public void UpdateVelocity(ref Vector3 velocity, float seconds) => velocity = Speed;
        public void AfterMove(float seconds) { }
        public void Touched(Collider collider) => Met.Add(collider);
    }

    /// <summary>A character with a trigger a little larger than itself.</summary>
    static (CharacterMotor Motor, Walker Walker, Listener Listener) Character(Vector3 at, Vector3 speed = default)
    {
        // The body is 1 wide and 2 high, the trigger .1 larger on every side. The trigger sits on
        // a child object and is carried along; its listener is on that child, so the body's own
        // touches go to Walker instead.
        var (walker, listener) = (new Walker { Speed = speed }, new Listener());
        var motor = new CharacterMotor { Controller = walker };
        Scenes.Current.Add(new SceneObject("walker")
        {
            Tag = "Player", LocalPosition = at, Components = { motor, walker },
            Children = { new SceneObject { Tag = "Player", Components = { new BoxCollider { Size = new(1.2f, 2.2f, 1.2f), IsTrigger = true }, listener } } },
        });
        return (motor, walker, listener);
    }

    static void Steps(int count) => Frames(count, Clock.FixedStep);

    [Fact]
    public void Triggers_hear_what_comes_stays_and_goes_however_it_goes()
    {
        var (_, _, heard) = Character(default);
        var pad = Put(new BoxCollider(), new(1.05f, 0, 0), tag: "pad");
        var platform = new Listener();
        // The pad isn't a trigger itself, yet its listener is told too, because the other collider
        // is one.
        pad.Object.Add(platform);
        Steps(3);
        Assert.Equal("+pad =pad =pad", heard.Take());
        Assert.Equal("+Player =Player =Player", platform.Take());

        // Switching a collider off counts as leaving and switching it on as coming, though nothing
        // has moved.
        pad.Enabled = false;
        Steps(1);
        Assert.Equal("-pad", heard.Take());
        pad.Enabled = true;
        Steps(1);
        Assert.Equal("+pad", heard.Take());

        heard.Get<Collider>()!.Enabled = false;
        heard.Get<Collider>()!.Enabled = true;
        Steps(1);
        Assert.Equal("-pad +pad", heard.Take()); // reported anew

        pad.Object.Position += new Vector3(5, 0, 0);
        Steps(1);
        Assert.Equal("-pad", heard.Take());
        pad.Object.Position -= new Vector3(5, 0, 0);
        Steps(1);
        // The exit is still reported after the pad is gone, and the listener reads the pad's tag
        // in it without an error.
        pad.Object.DestroyNow();
        Steps(2);
        Assert.Equal("+pad -pad", heard.Take());
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_pad_passed_within_one_step_is_felt_and_a_next_one_comes_before_the_last_goes()
    {
        // At 3 metres a step the walker gets from -5 to -2, 1 and 4. The pad at .8 is within reach
        // at 1 and far behind at 4, so it is entered and left without a stay between.
        var (_, walker, heard) = Character(new(0, 0, -5), new(0, 0, 150));
        Put(new BoxCollider { IsTrigger = true, Size = new(1, 1, .1f) }, new(0, 0, .8f), tag: "thin");
        Steps(4);
        Assert.Equal("+thin -thin", heard.Take());
        // Touched also reports triggers, which don't stop the walker.
        Assert.Contains(walker.Met, met => met.Object.Tag == "thin");

        (_, _, heard) = Character(new(50, 0, 0), new(0, 0, 5));
        // The pads begin at x 50.55, outside the body's half width of .5 and inside the trigger's
        // .6. They meet at z 1: the trigger reaches the second at .4 and leaves the first at 1.6,
        // hence +1 before -0.
        for (int i = 0; i < 2; i++) Put(new BoxCollider { Size = new(1, 1, 2) }, new(51.05f, 0, i * 2), tag: $"{i}");
        Steps(40);
        Assert.Equal("+0 +1 -0 -1", string.Join(" ", heard.Take().Split(' ').Where(t => t[0] != '=')));
    }

    [Theory]
    [InlineData(0, 10, 1), InlineData(0, 150, 1), InlineData(40, 150, 1), InlineData(0, 150, 2)]
    public void Nobody_gets_through_a_thin_wall(float angle, float speed, int scale)
    {
        var way = Vector3.Transform(Vector3.UnitZ, Quaternion.CreateFromAxisAngle(Vector3.UnitY, angle * MathF.PI / 180));
        var (motor, walker, _) = Character(way * -9.7f, way * speed);
        // The size is divided by the scale that follows, so the wall is .5 thick in the world in
        // every case.
        var wall = Put(new BoxCollider { Size = new(400, 40, .5f / scale) }, default);
        wall.Object.LocalScale = new(scale);
        Steps(75);
        // The wall's near face is at -.25 and the body's half width is .5, so it rests at -.75.
        Assert.Equal(-.75f, motor.Position.Z, 2);
        Assert.Contains(wall, walker.Met);
        // The wall takes the part of the speed that points into it; the part along it stays, about
        // 96 for 150 at 40 degrees.
        Assert.Equal(way.X * speed, motor.Velocity.X, 1);
    }

    [Fact]
    public void Flush_seams_are_not_felt_at_any_speed()
    {
        // A slope of 50 degrees in pieces; the character runs along it and presses against it.
        var slope = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -50 * MathF.PI / 180);
        var up = Vector3.Transform(Vector3.UnitY, slope);
        for (int i = 0; i < 60; i++)
            Put(new BoxCollider { Size = new(30, 1, 7.3f) }, up * -.5f + Vector3.UnitZ * (i * 7.3f)).Object.LocalRotation = slope;
        foreach (float speed in new[] { 10f, 43, 60, 97 })
        {
            var (motor, walker, _) = Character(up * .52f + Vector3.UnitY * .5f * (1 / up.Y - 1) + Vector3.UnitY * .6f, new Vector3(0, -9, speed));
            Steps(5);
            // 50 steps make a second, so the walker covers about 300 metres at any of the speeds
            // and crosses some forty seams.
            for (int i = 0; i < 300 / speed * 50; i++)
            {
                walker.Speed = new Vector3(0, 0, speed) - up * 3;
                Steps(1);
                // A seam that was felt would throw the walker off the slope or slow it down, and
                // either would show in one of these two values.
                Assert.InRange(Vector3.Dot(motor.Velocity, up), -.01f, .01f);
                Assert.Equal(speed, motor.Velocity.Z, 2);
            }
            motor.Object.DestroyNow();
        }
    }

    [Fact]
    public void What_moves_into_a_character_who_stands_still_touches_and_pushes_it()
    {
        Put(new BoxCollider { Size = new(20, 1, 20) }, new(0, -1.5f, 0), tag: "floor");
        var (motor, walker, _) = Character(default, new(0, -1, 0));
        var block = Put(new BoxCollider { Size = new(1, 3, 1) }, new(4, 0, 0), tag: "block");
        Steps(5);
        Assert.DoesNotContain(block, walker.Met);
        Assert.True(motor.OnStableGround);
        // The block goes from x 4 to 0 and is 1 wide, so its near face ends at -.5 and the body's
        // middle at -1. The height stays 0, as the push is sideways.
        for (int i = 0; i < 40; i++) { block.Object.Position -= new Vector3(.1f, 0, 0); Steps(1); }
        Assert.Contains(block, walker.Met);
        Assert.Equal(-1, motor.Position.X, 1);
        Assert.Equal(0, motor.Position.Y, 1);
    }

    [Fact]
    public void A_character_is_drawn_between_its_steps_and_snaps_when_it_is_placed()
    {
        var (motor, _, _) = Character(default, new(0, 0, 10));
        // .03 seconds hold one step of .02, which moves the motor by .2, and half a step is left
        // over.
        Frames(1, .03f);
        Assert.Equal(.1f, motor.Object.Position.Z, 4); // half a step behind the true place
        Assert.Equal(.2f, motor.Position.Z, 4);
        motor.SetPosition(new(0, 0, 50));
        // Too short for another step, so the object stands at 50 exactly and isn't drawn on the
        // way there from the old place.
        Frames(1, .005f);
        Assert.Equal(50, motor.Object.Position.Z, 4);
        motor.Object.Position = new(0, 0, 90); // whoever moves the object moves the character
        Frames(1, .02f);
        Assert.Equal(90.2f, motor.Position.Z, 4);
    }

    [Theory]
    [InlineData(0, true, true), InlineData(39, true, true), InlineData(41, false, true), InlineData(80, false, true)]
    public void Ground_is_stable_up_to_a_slope_and_can_be_left(float degrees, bool stable, bool any)
    {
        var slope = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, degrees * MathF.PI / 180);
        Put(new BoxCollider { Size = new(100, 1, 100) }, Vector3.Transform(new(0, -.5f, 0), slope)).Object.LocalRotation = slope;
        // A round foot of radius .5 on a slope needs its middle .5 / cos above the surface, and
        // the body's middle is .5 higher. The remaining .01 is a gap to fall through.
        var (motor, _, _) = Character(new(0, .5f / MathF.Cos(degrees * MathF.PI / 180) + .51f, 0), new(0, -.1f, 0));
        Steps(3);
        Assert.Equal((stable, any), (motor.OnStableGround, motor.OnAnyGround));
        // Ground is ignored for .1 seconds: after three steps, .06 seconds, it still is; after
        // seven, .14 seconds, it is found again.
        motor.ForceUnground(.1f);
        Steps(3);
        Assert.Equal((false, false), (motor.OnStableGround, motor.OnAnyGround));
        Steps(4);
        Assert.Equal((stable, any), (motor.OnStableGround, motor.OnAnyGround));
    }

    [Fact]
    public void A_step_among_many_pieces_leaves_no_garbage()
    {
        for (int i = 0; i < 300; i++) Put(new BoxCollider { Size = new(10, 1, 5) }, new(0, -1.5f, i * 5));
        var (motor, walker, listener) = Character(default, new(0, -1, 30));
        listener.Enabled = motor.ReportsTouches = false; // they write down what they hear
        // These steps come before the measuring, so that what is set up once isn't counted as
        // garbage.
        Steps(300);
        Assert.Equal(0, Garbage(() => Steps(100)));
        // 480 metres are 800 steps of .6: the 300 above and 500 within Garbage, which therefore
        // runs its action five times. A change there moves this number.
        Assert.Equal(480, motor.Position.Z, 0);
    }

    [Fact]
    public void A_ragdoll_flies_where_it_is_thrown_holds_together_and_comes_to_rest_on_the_ground()
    {
        Put(new BoxCollider { Size = new(40, 1, 400) }, new(0, -.5f, 150));
        var ragdoll = new Ragdoll();
        Scenes.Current.Add(new SceneObject { LocalPosition = new(0, 8, 0), Components = { ragdoll } });
        ragdoll.Throw(new(0, 5, 40));
        float highest = 0;
        for (int i = 0; i < 600; i++) { Frames(1); highest = MathF.Max(highest, ragdoll.Middle.Y); }
        // Thrown up at 5 from a height of 8; under earth's gravity that adds about 25 / 19.6 = 1.3
        // metres.
        Assert.InRange(highest, 8.5f, 10);
        Assert.InRange(ragdoll.Middle.Z, 25, 300);
        // The ground's top is at 0, so a middle this low means that the ragdoll lies down and
        // hasn't sunk in.
        Assert.InRange(ragdoll.Middle.Y, .1f, .6f);
        var still = ragdoll.Middle;
        Frames(30);
        Assert.True(Vector3.Distance(still, ragdoll.Middle) < .05f);
        foreach (var limb in ragdoll.Object.Children) Assert.InRange(Vector3.Distance(limb.Position, ragdoll.Middle), 0, 1.5f);
        ragdoll.Object.Destroy();
        Frames(2);
        Assert.Empty(Errors);
    }
}
