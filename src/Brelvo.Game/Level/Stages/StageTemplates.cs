/*
 * Defines how each kind of piece is put together and gathers the templates in one shared
 * StageBuildingConfig. Each template holds a function that makes a fresh branch, so no two pieces
 * share components. Solid joins a piece with its ID, tag and collider, and Ride wraps it for plain
 * platforms. Stage matches records against those IDs and tags, so changing either changes which
 * records are rebuilt. Designers get at the same templates through Of.
 */
using Brelvo.Game.Gameplay.MoneyCases;
using Brelvo.Game.Gameplay.Platforms;
using Brelvo.Game.Level.Design;
using Brelvo.Game.World.Meshes;
using Brelvo.Game.Player;
using Brelvo.Game.World;

namespace Brelvo.Game.Level.Stages;

/// <summary>
/// The pieces that all stages are built from: unit shapes that a record scales. What they look like hangs above them, one
/// skin for a whole ramp; only the gate and the cases bring their own.
/// </summary>
public static class StageTemplates
{
    static StageBuildingConfig? _config;

    /// <summary>
    /// Made on first use and then kept. Obstacles are given no Id, so theirs stays 0 and only
    /// records with ID 0 match.
    /// </summary>
    public static StageBuildingConfig Config => _config ??= new()
    {
        PlatformPrefabs =
        [
            Ride(PieceKind.Ramp, PlayerTrigger.Platform, PlatformType.Surf),
            Ride(PieceKind.SpeedLane, PlayerTrigger.ExtraSpeedPlatform, PlatformType.None),
            Ride(PieceKind.Deck, PlayerTrigger.Platform, PlatformType.Bhop),
            Ride(PieceKind.Island, PlayerTrigger.Platform, PlatformType.Bhop),
            Ride(PieceKind.Pad, PlayerTrigger.BhopPlatform, PlatformType.Bhop),
            new(() => Solid(PieceKind.MegaPad, PlayerTrigger.BhopPlatformMegaJump,
                new BhopMegaJumpPlatform { DefaultForce = 30, Materials = StageMaterials.Pad, Effects = c => StageThings.PadLight(c, new(0, 14, 0)) })),
            new(() => Solid(PieceKind.BoostPad, PlayerTrigger.BhopAccelerationJumpPlatform,
                new BhopAccelerationJumpPlatform { DefaultForce = 20, Materials = StageMaterials.Pad, Effects = c => StageThings.PadLight(c, new(0, 5, 12)) })),
        ],
        WallPrefabs =
        [
            new(() => Solid(PieceKind.Wall, Player.Player.Wall, new StageWallBuild())),
            new(() => Solid(PieceKind.RampFront, Player.Player.Front, new StageWallBuild())),
            new(() => Solid(PieceKind.WallFront, Player.Player.Front, new StageWallBuild())),
        ],
        ObstaclePrefabs = [new(() => new("Obstacle") { Tag = Player.Player.Obstacle, Components = { new ObstacleBuild(), new BoxCollider() } })],
        TransitionPrefab = new(Gate),
        MoneyCasePrefab = new(() => new("Money case")
        {
            Tag = CollectTrigger.MoneyCaseTag,
            Components = { new MoneyCase(), new BoxCollider { Size = new(1.6f), IsTrigger = true } },
        }),
    };

    /// <summary>The template of a kind, for whoever designs a stage.</summary>
    public static Func<SceneObject, StageBuildObject> Of(PieceKind kind)
    {
        // Walls are searched first, then platforms. A kind in neither list makes First throw.
        // Reading Sample builds that template's sample once.
        if (Config.WallPrefabs.FirstOrDefault(t => t!.Sample.Id == (int)kind) is { } wall) return wall.Instantiate;
        return Config.PlatformPrefabs.First(t => t!.Sample.Id == (int)kind)!.Instantiate;
    }

    /// <summary>
    /// The pattern type decides which skins fit: UpdateMaterial takes only a skin of the same
    /// PlatformType.
    /// </summary>
    static PieceTemplate<Platform> Ride(PieceKind kind, string tag, PlatformType pattern) =>
        new(() => Solid(kind, tag, new Platform { PlatformType = pattern }));

    static SceneObject Solid(PieceKind kind, string tag, StageBuildObject piece)
    {
        piece.Id = (int)kind;
        // The collider follows the order of PieceKind: apart from the island, kinds up to
        // RampFront get a wedge and later ones a box. Moving or inserting a kind there can change
        // its collider.
        Collider solid = kind == PieceKind.Island ? new MeshCollider { Mesh = IslandMesh.Solid }
            : kind <= PieceKind.RampFront ? new WedgeCollider()
            : new BoxCollider();
        return new(kind.ToString()) { Tag = tag, Components = { piece, solid } };
    }

    /// <summary>
    /// All sizes are shares of the gate's scale. The clock is 320 * .0018 = .576 wide, so at the
    /// usual scale of 5 it measures 2.88 metres, and the trigger is 5 * .05 = .25 deep.
    /// </summary>
    static SceneObject Gate()
    {
        // The gate's object is as wide as the gate, so the clock takes a share of that.
        var clock = new WorldCanvas
        {
            Width = 320, Height = 80, MetresPerUnit = .0018f, LocalPosition = new(0, 0, -.01f),
            Children = { new Label { Style = Theme.Type.NumeralHero, Place = Anchor.Center, Components = { new TimeLeftText() } } },
        };
        // The clock is both a child, which places it, and the Timer, so TransitionEffects holds
        // the very one that hangs here.
        return new("Transition")
        {
            Tag = Player.Player.Transition,
            Components =
            {
                new BoxCollider { Size = new(1, 1, .05f), IsTrigger = true },
                new LightPointInitializer(),
                new StageSound("Portal hum"),
                new TransitionEffects
                {
                    Timer = clock, Effects = StageThings.Gate,
                    FinishEffects = () => new("Finish") { Components = { new Beam { To = new(0, 90, 0), HalfWidth = 3, Material = StageMaterials.Column } } },
                },
            },
            Children = { clock },
        };
    }
}
