using Brelvo.Game.Level;
using Brelvo.Game.World;

namespace Brelvo.Game.Gameplay.Hazards;

/// <summary>A sea of fire that rises while the game is played. To touch it is to lose.</summary>
public sealed class LavaFloor : StageThing<LavaFloor.Tide>
{
    /// <param name="Height">Metres above where it began.</param>
    public record struct Tide(float Height);

    /// <summary>A body that fell in doesn't lie below it.</summary>
    const float UnderPlayer = 3;
    /// <summary>So thick that nobody falls through in one step.</summary>
    const float Depth = 20;

    /// <summary>Metres in a second.</summary>
    public required float LavaUpSpeed { get; init; }

    readonly BoxCollider _boxCollider;
    Vector3 _startPosition;

    LavaFloor(BoxCollider deadly) => _boxCollider = deadly;

    /// <summary>As broad as the stage with all that one sees around it.</summary>
    public static SceneObject Build(float width, float length, float speed)
    {
        const float grain = 5; // its cracks are so many times larger than those of a pad
        var deadly = new BoxCollider { Size = new(width, Depth, length), Center = new(0, -Depth / 2, 0), IsTrigger = true, Enabled = false };
        var sheet = MeshBuilder.Build(m => AddSheet(m, width / grain, length / grain));
        return new("Lava")
        {
            Tag = Player.Player.Obstacle,
            Components = { deadly, new LavaFloor(deadly) { LavaUpSpeed = speed } },
            Children =
            {
                new SceneObject("Sea")
                {
                    LocalScale = new(grain),
                    Components = { new MeshRenderer { Mesh = sheet, Material = StageMaterials.Lava } },
                },
            },
        };
    }

    // In pieces, as haze and light are worked out at corners.
    static void AddSheet(MeshBuilder m, float width, float length)
    {
        const float most = 8;
        int columns = (int)MathF.Ceiling(width / most), rows = (int)MathF.Ceiling(length / most);
        Vector3 Corner(int x, int z) => new(width * ((float)x / columns - .5f), 0, length * ((float)z / rows - .5f));
        for (int x = 0; x < columns; x++)
            for (int z = 0; z < rows; z++) m.Face(Paint.Surface(1, 0, .12f), true, Corner(x, z), Corner(x, z + 1), Corner(x + 1, z + 1), Corner(x + 1, z));
    }

    protected override void OnAwake()
    {
        _startPosition = Object.LocalPosition;
        base.OnAwake();
        Listen(GameEventsManager.OnLose, UpdatePositionAfterLosePlayer);
        Listen(GameEventsManager.OnCollectTeleportToSpawn, Reset);
        // Who watches somebody else isn't to see the road drowned.
        Listen(MultiplayerEventsManager.OnObserve, _ => Stand(0));
        Listen(MultiplayerEventsManager.OnWatchReplay, _ => Stand(0));
        Listen(MultiplayerEventsManager.OnCancelObserve, () => Stand(State.Height));
    }

    // It can't burn again before it has risen: the player is on his way back just now.
    protected override void Show()
    {
        _boxCollider.IsTrigger = true;
        _boxCollider.Enabled = false;
        Stand(State.Height);
    }

    void Stand(float height) => Object.LocalPosition = _startPosition + new Vector3(0, height, 0);

    protected override void OnFixedStep()
    {
        if (!Play.IsOn || Play.IsStopped || Play.IsFrozen) return;
        State.Height += LavaUpSpeed * Clock.FixedStep;
        Stand(State.Height);
        _boxCollider.Enabled = true;
    }

    protected override void OnUpdate()
    {
        if (Play.IsOn && !Play.IsStopped && !Play.IsFrozen) Stand(State.Height - (1 - Clock.BetweenSteps) * LavaUpSpeed * Clock.FixedStep);
    }

    // The body lies on it, to be seen.
    void UpdatePositionAfterLosePlayer()
    {
        _boxCollider.IsTrigger = false;
        if (Play.Player?.Position.Y is { } player && player < Object.Position.Y) Stand(State.Height + player - UnderPlayer - Object.Position.Y);
    }
}
