using Brelvo.Game.Player;
using Brelvo.Game.World;

namespace Brelvo.Game.Gameplay.Zones;

/// <summary>A gate that leads round again, for whoever hasn't done there what must be done.</summary>
public sealed class WayBack : Component, IZone
{
    // Its object is as wide as the gate, like that of every gate.
    public static SceneObject Build(LevelColors color) => new("Way back")
    {
        Tag = PlayerTrigger.Teleporter,
        Components = { new WayBack(), new BoxCollider { Size = new(1, 1, .05f), IsTrigger = true } },
        Children = { Unit(StageThings.Gate(10, color)) },
    };

    static SceneObject Unit(SceneObject gate)
    {
        gate.LocalScale = new(.05f);
        return gate;
    }

    public void Enter()
    {
        Sounds.Play("Transition");
        GameEventsManager.CollectTeleportToSpawn();
    }
}
