/*
 * Tests what is drawn and how it moves, without a window. The first tests put objects into the
 * current scene and let a DrawList gather them for a camera at the origin, then read which
 * materials or meshes it holds and in what order. The later ones let frames pass for particles and
 * for an Animator, and look at the objects that these have changed.
 */
using Brelvo.Engine.Animation;
using Brelvo.Game.Menu.Selection;

namespace Brelvo.Tests;

public class DrawingTests : Fresh
{
    static readonly Mesh Ball = MeshBuilder.Build(m => m.Box(default, new(1), .1f, default));

    /// <summary>
    /// Adds the object to the scene at once and returns its renderer, so a test can still change
    /// reach, mesh or material before the list is gathered.
    /// </summary>
    static MeshRenderer Thing(string name, Vector3 at, Blend blend = Blend.Solid, int layer = 0)
    {
        var renderer = new MeshRenderer { Mesh = Ball, Material = new Material(new("object")) { Name = name, Blend = blend } };
        Scenes.Current.Add(new SceneObject { LocalPosition = at, Layer = layer, Components = { renderer } });
        return renderer;
    }

    /// <summary>
    /// The camera looks towards positive Z and sees from .1 to 100. The names come in drawing
    /// order, which makes order and absence visible in one string.
    /// </summary>
    static string Seen(LayerMask layers = default)
    {
        var list = new DrawList();
        list.Gather(new(default, Quaternion.Identity, 80, 16 / 9f, .1f, 100), layers, LayerMask.None);
        return string.Join(" ", Enumerable.Range(0, list.Count).Select(i => list[i].Material.Name));
    }

    [Fact]
    public void Solid_things_come_nearest_first_then_light_farthest_first_and_what_nobody_sees_not_at_all()
    {
        Thing("glow", new(0, 0, 10), Blend.Add);
        Thing("far-glow", new(0, 0, 60), Blend.Add);
        Thing("far", new(5, 0, 50));
        Thing("near", new(0, 1, 5));
        Thing("behind", new(0, 0, -5));
        Thing("aside", new(60, 0, 20));
        Thing("beyond", new(0, 0, 200));
        // Well within the sight of the camera, but its own reach of 20 ends before its distance of
        // 30.
        Thing("reached", new(0, 0, 30)).Reach = 20;
        Thing("other-layer", new(0, 0, 4), layer: 3);
        Thing("off", new(0, 0, 4)).Enabled = false;
        Assert.Equal("near far far-glow glow", Seen(LayerMask.All.Without(3)));
        Assert.Equal("other-layer", Seen(LayerMask.Only(3)));
    }

    [Fact]
    public void A_far_thing_is_drawn_simpler_and_one_that_moved_is_found_again()
    {
        var thing = Thing("thing", new(0, 0, 60));
        thing.FarMesh = MeshBuilder.Build(m => m.Box(default, new(1), .1f, default));
        thing.FarFrom = 50;
        // The same list serves all three gatherings, so a place or mesh remembered from the last
        // one would show as a wrong result.
        var list = new DrawList();
        Mesh? Drawn()
        {
            list.Gather(new(default, Quaternion.Identity, 80, 1, .1f, 100), LayerMask.All, LayerMask.None);
            return list.Count == 0 ? null : list[0].Mesh;
        }
        Assert.Same(thing.FarMesh, Drawn());
        thing.Object.Position = new(0, 0, 10);
        Assert.Same(Ball, Drawn());
        thing.Object.Position = new(0, 0, -10);
        Assert.Null(Drawn());
    }

    [Fact]
    public void A_copied_material_changes_alone()
    {
        var shared = new Material(new("object"));
        shared.Set("light", 1f);
        var (first, second) = (Thing("", default), Thing("", default));
        (first.Material, second.Material) = (shared, shared);
        (first.Material = shared.Copy()).Set("light", 2f);
        Assert.Equal((2, 1), (first.Material!.GetNumber("light"), second.Material!.GetNumber("light")));
    }

    [Fact]
    public void Sparks_fly_fade_and_take_their_object_with_them()
    {
        var sparks = Live(new Particles { Look = new() { Burst = 5, Life = new(.2f, .4f) }, DestroysItself = true });
        Frames(2);
        Assert.Equal(5, sparks.Count);
        // Longer than the longest life of .4 seconds, so no spark is left and the object can go.
        Seconds(.5f);
        Assert.True(sparks.Object.IsDestroyed);
    }

    /// <summary>
    /// Moves find their target by the name of the child, here "hand". It stands at X 1, so that a
    /// movement added to its place can be told from one that replaces it.
    /// </summary>
    static Animator Figure(params (string Name, AnimationClip Clip)[] states)
    {
        var animator = new Animator { Set = new() { States = states.ToDictionary(s => s.Name, s => s.Clip), Rest = "rest" } };
        Scenes.Current.Add(new SceneObject { Components = { animator }, Children = { new SceneObject("hand") { LocalPosition = new(1, 0, 0) } } });
        return animator;
    }

    static readonly AnimationClip Still = new() { Loops = true, Blend = .1f };

    [Fact]
    public void A_movement_calls_each_moment_once_and_melts_into_the_one_at_rest()
    {
        var animator = Figure(
            ("rest", Still),
            ("strike", new() { Seconds = .5f, Moves = { ["hand"] = [[0], [.25f, 2], [.5f, 2]] }, Calls = { ["woosh"] = [0, .2f] } }));
        int calls = 0;
        animator.Called.Add(_ => calls++);
        Frames(1);
        animator.Play("strike");
        Seconds(.4f);
        Assert.Equal(3, animator.Object.Children[0].LocalPosition.X, .001f);
        // .7 seconds in all: .5 for the strike and .1 for melting into rest are over. The moments
        // at 0 and .2 have each been called once.
        Seconds(.3f);
        Assert.Equal((2, "rest"), (calls, animator.State));
        Assert.Equal(1, animator.Object.Children[0].LocalPosition.X, .001f);
    }

    [Fact]
    public void A_full_turn_is_not_turned_back()
    {
        // 720 degrees are two whole turns and end where they began. Melting towards 0 by the bare
        // numbers would spin the hand backwards.
        var animator = Figure(("rest", Still), ("spin", new() { Seconds = .5f, Moves = { ["hand"] = [[0], [.5f, 0, 0, 0, 0, 720]] } }));
        Frames(1);
        animator.Play("spin");
        Seconds(.5f);
        for (int i = 0; i < 10; i++)
        {
            Frames(1);
            // Above .95 means less than about 36 degrees away from rest, in either sign of the
            // quaternion.
            Assert.True(MathF.Abs(animator.Object.Children[0].LocalRotation.W) > .95f);
        }
    }
}
