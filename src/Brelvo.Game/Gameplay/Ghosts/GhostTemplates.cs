using Brelvo.Game.Gameplay.Figures;
using Brelvo.Game.Player;

namespace Brelvo.Game.Gameplay.Ghosts;

/// <summary>Runners: gold for the run to beat, pale for the player's own failures, red for those that kill; and the watchmen of a stage.</summary>
public static class GhostTemplates
{
    static readonly Color Gold = new(0xFF, 0xC4, 0x5A), Pale = new(0xB8, 0xC8, 0xE8), Red = new(0xFF, 0x50, 0x40);

    public static SceneObject Developer() => new("Ghost developer") { Components = { new GhostPlayer() }, Children = { FigureLook.Ghost(Gold) } };

    public static SceneObject Loser() => new("Ghost loser")
    {
        Components = { new GhostPlayer { CreateRagdollInTheEnd = true } },
        Children = { FigureLook.Ghost(Pale) },
    };

    /// <param name="feet">From the path down to the ground.</param>
    public static SceneObject Enemy(IReadOnlyList<Vector3> path, float seconds, float feet)
    {
        var figure = Walker.Build(feet);
        return new("Watchman")
        {
            Tag = CollectTrigger.GhostEnemyTag,
            Components = { new BoxCollider { Size = new(6), IsTrigger = true }, new GhostEnemy { Path = path, Seconds = seconds, Figure = figure } },
            Children = { figure.Object },
        };
    }

    /// <summary>It kills like any obstacle.</summary>
    public static SceneObject Obstacle(Vector3 move, float seconds) => new("Deadly ghost")
    {
        Tag = Player.Player.Obstacle,
        Components = { new CapsuleCollider { Radius = .8f, Height = 3 }, new GhostObstacle { Move = move, Seconds = seconds } },
        Children = { Scaled(FigureLook.Ghost(Red), 1.6f) },
    };

    static SceneObject Scaled(SceneObject figure, float size)
    {
        figure.LocalScale = new(size);
        return figure;
    }
}
