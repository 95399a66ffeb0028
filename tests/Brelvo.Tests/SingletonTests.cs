/*
 * Checks which object MonoSingleton serves as Instance when several exist, when one is asked for
 * before it wakes, and when a scene registers it early. Manager counts its Init calls, and Asker
 * asks for the instance from its own OnAwake.
 */
using Brelvo.Game.Menu.Selection;

namespace Brelvo.Tests;

public class SingletonTests : Fresh
{
    class Manager : MonoSingleton<Manager>
    {
        public int Inits;
        protected override void Init() => Inits++;
    }

    class Asker : Component
    {
        public Manager? Found;
        protected override void OnAwake() => Found = Manager.Instance;
    }

    [Fact]
    public void The_first_serves_and_a_copy_leaves()
    {
        Assert.True(Manager.IsNull);
        // Both exist before a frame has run. The copy must be gone after it, without ever having
        // had its Init.
        Manager first = Live(new Manager()), copy = Live(new Manager());
        Frames(1);
        Assert.Same(first, Manager.Instance);
        Assert.Equal((1, 0), (first.Inits, copy.Inits));
        Assert.Null(copy.OrNone());

        first.Object.DestroyNow();
        Assert.False(Manager.HasInstance);
        Assert.Same(Live(copy = new Manager()), Manager.Instance);
        Assert.Equal(1, copy.Inits);
        Assert.Empty(Errors);
    }

    [Fact]
    public void One_that_was_searched_for_wakes_once_and_newcomers_take_over()
    {
        var (asker, early) = (new Asker(), new Manager());
        // The asker stands first, so it asks before the manager has woken. The search finds the
        // manager but reports an error, and the manager's own turn must not call Init again.
        Scenes.Open(new Scene("Menu") { Components = { asker, early } });
        Assert.Same(early, asker.Found);
        Assert.Equal(1, early.Inits);
        Assert.EndsWith("Manager is NULL", Assert.Single(Errors));

        var next = Live(new Manager());
        Frames(1);
        // Here the newcomer takes over, and the earlier manager stays alive beside it.
        Assert.Same(next, Manager.Instance);
        Assert.NotNull(early.OrNone());
    }

    [Fact]
    public void A_scene_may_register_it_before_its_turn()
    {
        var manager = new Manager();
        var scene = new Scene("Game") { Components = { manager } };
        manager.CreateInstance();
        Scenes.Open(scene);
        // Registering again after the scene has opened must not lead to a second Init.
        manager.CreateInstance();
        Frames(1);
        Assert.Equal((1, manager), (manager.Inits, Manager.Instance));
    }
}
