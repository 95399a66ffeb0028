/*
 * Pins down the order in which scene objects and their components live and die, and how events,
 * routines and flows behave around that. Teller writes its callbacks into the shared list _told,
 * so an order can be checked as one string. Scenes.Open wakes a scene at once, while start and
 * update come with the frames that a test runs by hand.
 */
using System.Collections;
using Brelvo.Game.Menu.Selection;

namespace Brelvo.Tests;

public class ObjectTests : Fresh
{
    readonly List<string> _told = [];

    class Teller(List<string> told, string name) : Component
    {
        protected override void OnAwake() => told.Add($"{name} awake");
        protected override void OnEnable() => told.Add($"{name} enable");
        protected override void OnStart() => told.Add($"{name} start");
        protected override void OnUpdate() => told.Add($"{name} update");
        protected override void OnDisable() => told.Add($"{name} disable");
        protected override void OnDestroy() => told.Add($"{name} destroy");
    }

    [Fact]
    public void A_whole_scene_wakes_before_anything_starts_and_ends_in_order()
    {
        Scenes.Open(new Scene("one")
        {
            Children =
            {
                new SceneObject { Components = { new Teller(_told, "a") }, Children = { new SceneObject { Components = { new Teller(_told, "b") } } } },
                new SceneObject { ActiveSelf = false, Components = { new Teller(_told, "off") } },
            },
        });
        Frames(1);
        Scenes.Open(new Scene("two"));
        // Parents come before children within each phase, and both are disabled before either is
        // destroyed. The inactive object appears nowhere, not even at the end.
        Assert.Equal(
            "a awake, a enable, b awake, b enable, a start, b start, a update, b update, a disable, b disable, a destroy, b destroy",
            string.Join(", ", _told));
    }

    [Fact]
    public void An_object_that_leaves_the_scene_while_it_wakes_wakes_the_next_one_too()
    {
        Scenes.Open(new Scene("one")
        {
            Children =
            {
                new SceneObject { Components = { new Leaver(), new Teller(_told, "leaver") } },
                new SceneObject { Components = { new Teller(_told, "next") } },
            },
        });
        Scenes.Open(new Scene("two"));
        // Leaver takes its object out of the scene's children while they are being woken, which
        // must not make the walk skip the next one. No frame runs, so nothing starts or updates,
        // and the leaver outlives the scene and is neither disabled nor destroyed.
        Assert.Equal("leaver awake, leaver enable, next awake, next enable, next disable, next destroy", string.Join(", ", _told));
    }

    class Leaver : Component { protected override void OnAwake() => Object.KeepAcrossScenes(); }

    [Fact]
    public void An_object_may_be_destroyed_inside_its_own_event()
    {
        var rings = new GameEvent();
        var heard = 0;
        var listener = Live(new Teller(_told, "x"));
        // The handler destroys its own listener in the middle of a raise. The second raise then
        // finds nobody, so the count stays at 1.
        listener.Listen(rings, () => { heard++; listener.Object.DestroyNow(); });
        rings.Raise();
        rings.Raise();
        Assert.Equal(1, heard);
        Assert.Null(listener.OrNone());
        Assert.Empty(Errors);
    }

    [Fact]
    public void Events_call_who_was_there_and_forget_every_copy_at_once()
    {
        var rings = new GameEvent();
        var heard = "";
        void Late() => heard += "late ";
        // Early stands in the event twice, so one raise adds Late twice. Neither copy is heard in
        // that raise, because it calls those who were there when it began.
        void Early() { heard += "early "; rings.Add(Late); }
        rings.Add(Early);
        rings.Add(Early);
        rings.Raise();
        Assert.Equal("early early ", heard);
        // One Remove drops both copies of Early; otherwise the next raise would begin with
        // "early".
        rings.Remove(Early);
        heard = "";
        rings.Raise();
        Assert.Equal("late late ", heard);
        rings.Add(() => throw new InvalidDataException());
        rings.Add(() => heard = "never");
        // An exception reaches whoever raised the event and ends that raise, so the handler added
        // after the failing one isn't called.
        Assert.Throws<InvalidDataException>(rings.Raise);
        Assert.DoesNotContain("never", heard);
    }

    [Fact]
    public void A_lower_turn_hears_an_event_first_however_late_it_came()
    {
        var rings = new GameEvent();
        var heard = "";
        var listener = Live(new Teller(_told, "x"));
        Action any = () => heard += "any ", gate = () => heard += "gate ", save = () => heard += "save ";
        listener.Listen(rings, any);
        listener.Listen(rings, save, -1);
        listener.Listen(rings, gate, -2);
        listener.Listen(rings, any);
        listener.Listen(rings, gate, -2);
        rings.Raise();
        // Turns go from low to high: -2 twice, then -1, then the two without a turn, although one
        // of those was the first to listen.
        Assert.Equal("gate gate save any any ", heard);
        // Removing works by the action itself, also for one that was added through Listen with a
        // turn.
        rings.Remove(gate);
        heard = "";
        rings.Raise();
        Assert.Equal("save any any ", heard);
    }

    [Fact]
    public void Routines_and_flows_end_with_their_component()
    {
        var owner = Live(new Teller(_told, "x"));
        int steps = 0, awaited = 0;
        IEnumerator Count() { while (true) { steps++; yield return Wait.Seconds(.1); } }
        owner.Run(Count());
        owner.Run(async life => { while (true) { await MainThread.NextFrame(life); awaited++; } });
        Seconds(1);
        // One step at the start and one about every tenth of a second give roughly ten. The flow
        // counts frames, about sixty in the same second.
        Assert.InRange(steps, 9, 11);
        Assert.InRange(awaited, 58, 61);
        owner.Object.Destroy();
        // Destroy is given a frame to take effect before the counters are set back, so what still
        // ran in that frame doesn't count. A flow that ends this way must leave no error either.
        Frames(1);
        (steps, awaited) = (0, 0);
        Seconds(1);
        Assert.Equal((0, 0), (steps, awaited));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_failing_callback_is_named_and_ends_alone()
    {
        var broken = Live(new Broken(), "Door");
        var other = Live(new Teller(_told, "x"));
        Frames(2);
        // Broken came first and throws in both frames, yet the Teller after it gets both of its
        // updates.
        Assert.Equal(2, _told.Count(t => t == "x update"));
        Assert.Contains("Door.Broken (Update)", Errors[0]);
    }

    class Broken : Component { protected override void OnUpdate() => throw new InvalidOperationException("stuck"); }

    [Fact]
    public void A_child_keeps_its_place_in_the_world_when_it_moves_house()
    {
        var turned = new SceneObject
        {
            LocalPosition = new(10, 0, 0), LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.PI / 2), LocalScale = new(2),
        };
        var child = new SceneObject { LocalPosition = new(1, 2, 3) };
        child.MoveTo(turned);
        // MoveTo recomputes the local place. Seen from the parent at x 10, turned by 90 degrees
        // and twice as large, the world's 1, 2, 3 becomes about -1.5, 1, -4.5.
        Assert.True(Vector3.Distance(new(1, 2, 3), child.Position) < 1e-4f);
        turned.LocalPosition += Vector3.UnitY;
        // Raising the parent by 1 raises the child from 2 to 3; the parent's scale doesn't apply
        // to its own move.
        Assert.Equal(3, child.Position.Y, 3);
    }
}
