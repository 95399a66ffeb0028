/*
 * Tests how the weapon collects things within its reach by itself. Stand builds a floor and a
 * course with a motionless player and equips a weapon; Put then places things that write their
 * name into a shared list when they are collected. The order and contents of that list after some
 * frames are the result.
 */
using Brelvo.Engine.Physics;
using Brelvo.Game.Gameplay;
using Brelvo.Game.Items;
using Brelvo.Game.Level;
using Brelvo.Game.Menu.Selection;
using Brelvo.Rooms.Movement;

namespace Brelvo.Tests;

public class CollectTests : Fresh
{
    readonly List<string> _collected = [];

    /// <summary>
    /// The default reach is so large that the weapon's own reach is the limit unless a test gives a
    /// smaller one.
    /// </summary>
    class Thing(List<string> collected, float reach = 9999999) : Component, ICollectable
    {
        public bool Collect(SceneObject fromTransform) { collected.Add(Object.Name); IsCollected = true; return true; }
        public void Disable() { }
        void ICollectable.Destroy() { }
        public bool IsCollected { get; private set; }
        public bool CanCollected => true;
        public float GetMaxCollectDistance() => reach;
        public SceneObject? GetGameObject() => Object;
        public Collider? GetPhysicalBoundsCollider() => null;
    }

    void Put(string name, Vector3 at, string tag = "Money Case", float reach = 9999999) => Scenes.Current.Add(new SceneObject(name)
    {
        Tag = tag, LocalPosition = at, Components = { new BoxCollider { IsTrigger = true }, new Thing(_collected, reach) },
    });

    /// <summary>Nobody moves: things come into the reach, which is 6 metres long and 4 wide, by standing in it.</summary>
    Course Stand()
    {
        Scenes.Current.Add(new SceneObject { LocalPosition = new(0, -1.5f, 0), Tag = "Platform", Components = { new BoxCollider { Size = new(50, 1, 50) } } });
        var course = Live(new Course(LevelInformation.LevelBaseType.Surf, default));
        Frames(1);
        // Switched off after one frame, so the course has started but the player stays where he
        // is.
        course.Motor.Enabled = false;
        course.Controller.Enabled = false;
        GameEventsManager.ChangeEquipWeapon(new SkinInfo { HitDistance = 6, HitRadius = 4 });
        return course;
    }

    [Fact]
    public void What_comes_into_reach_is_hit_by_itself_the_nearest_first()
    {
        Stand();
        // Placed before the nearer one, so the order of creation cannot give the expected result.
        Put("far", new(0, 0, 4));
        Put("near", new(1, 0, 2));
        Put("out of reach", new(0, 0, 9));
        // It would record itself like the others and lies nearest of all; its tag alone keeps it
        // from being hit.
        Put("no collectable", new(0, 0, 1), tag: "Else");
        Frames(10);
        Assert.Equal(["near", "far"], _collected);
    }

    [Fact]
    public void Walls_and_a_short_reach_protect()
    {
        Stand();
        // Starts as null, so the check for false also proves that the event was raised.
        bool? can = null;
        GameEventsManager.OnCollectableCanHit.Add(hit => can = hit);
        // At .8 wide the wall covers what lies straight ahead and leaves the line to things at 1.8
        // to the side open.
        Scenes.Current.Add(new SceneObject { LocalPosition = new(0, 0, 1.5f), Components = { new BoxCollider { Size = new(.8f, 4, .2f) } } });
        Put("behind the wall", new(0, 0, 4.2f));
        // About 4.4 away and within the weapon's 6, but its own reach of 2 refuses the hit.
        Put("touch me", new(1.8f, 0, 4), reach: 2);
        Frames(10);
        Assert.Empty(_collected);
        Assert.Equal(false, can);
        // About 4.8 away. The nearer things that cannot be hit must not block it.
        Put("further, but reached", new(1.8f, 0, 4.5f));
        Frames(5);
        Assert.Equal(["further, but reached"], _collected);
    }

    [Fact]
    public void Another_knife_reaches_further_at_once()
    {
        Stand();
        Put("far", new(0, 0, 9));
        Frames(5);
        Assert.Empty(_collected);
        // The thing at 9 has not moved, so the new reach must find what is already there and not
        // wait for something to enter.
        GameEventsManager.ChangeEquipWeapon(new SkinInfo { HitDistance = 12, HitRadius = 1 });
        Frames(5);
        Assert.Equal(["far"], _collected);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void What_stands_in_reach_when_play_goes_on_is_hit_too(bool afterLoss)
    {
        Stand();
        // The thing comes into reach while nothing may be hit, and nothing enters afterwards. It
        // must be remembered or found again, also when a loss lies between.
        Play.IsFree = false;
        Put("there before", new(0, 0, 3));
        Frames(5);
        if (afterLoss) GameEventsManager.Lose();
        Assert.Empty(_collected);
        Play.IsFree = true;
        Frames(5);
        Assert.Equal(["there before"], _collected);
    }
}
