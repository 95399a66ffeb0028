using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Menu;

/// <summary>
/// The quiet square behind the menu: a deck above the clouds, a gate on it, and the first ramps of many ways. It lies under the
/// sky of the level that the player was in last.
/// </summary>
sealed class MenuPlace : Component
{
    const LevelColors Color = LevelColors.LightBlue;
    /// <summary>No rock hangs so near to the black sun.</summary>
    const float FreeSky = .17f;
    static readonly Vector3 Eye = new(0, 9.5f, -25);

    public required LevelHorizon Horizon { get; init; }

    public static SceneObject Build()
    {
        var scenery = Scenery.Build();
        var place = new SceneObject("Menu place")
        {
            Components = { new MenuPlace { Horizon = scenery.Get<LevelHorizon>()! } },
            Children =
            {
                scenery,
                new SceneObject("Camera")
                {
                    LocalPosition = Eye, LocalRotation = Compass.Look(new(.02f, -.1f, 1)),
                    Components = { new Camera { FieldOfView = 66, Effects = new() { Contrast = .35f, Saturation = 1.08f, Vignette = .55f } } },
                },
                Thing(PadMesh.Build(30, 26, 1), StageMaterials.Pad(Color), new(0, 0, 0)),
                Thing(PadMesh.Build(9, 9, 2), StageMaterials.Pad(Color), new(0, .6f, 2)),
                At(StageThings.Gate(3.4f, Color), new(0, 5.2f, 2)),
                Thing(RampMesh.Build([new(new(-16, 3, 16)), new(new(-22, 5, 36)), new(new(-36, 9, 62))], 9, 50, 3), StageMaterials.Ramp(LevelColors.Green)),
                Thing(RampMesh.Build([new(new(17, 3, 14)), new(new(27, 5, 36)), new(new(44, 10, 60))], 9, 50, 4), StageMaterials.Ramp(LevelColors.Pink)),
                Thing(RampMesh.Build([new(new(-6, -4, 50)), new(new(0, -3, 80)), new(new(12, 0, 120))], 10, 50, 5), StageMaterials.Ramp(LevelColors.Violet)),
            },
        };
        var rock = MeshBuilder.Build(m => RockMesh.Add(m, 5));
        var chance = new Random(3);
        for (int i = 0; i < 26; i++)
        {
            float ahead = 50 + 170 * chance.NextSingle(), side = (chance.NextSingle() - .5f) * 1.7f;
            var at = new Vector3(side * ahead, 4 + ahead * .3f * chance.NextSingle(), ahead);
            if (Vector3.Distance(Vector3.Normalize(at - Eye), StageSky.Direction) < FreeSky) continue;
            var stone = Thing(rock, StageMaterials.Rock, at);
            stone.LocalScale = new(1.4f + 4 * chance.NextSingle());
            stone.LocalRotation = Quaternion.CreateFromYawPitchRoll(i, i * 2, i * 3);
            place.Add(stone);
        }
        return place;
    }

    // The sky and the interface take the place's colour, whatever level was left.
    protected override void OnEnable()
    {
        GlobalShaderValues.InstanceOrNone?.SetGlowColor(Color);
        GameTheme.FollowStage(Color);
        SaveManager.WhenLoaded(this, () => Horizon.Show(SaveManager.LAST_LEVEL_NUMBER));
    }

    static SceneObject Thing(Mesh mesh, Material material, Vector3 at = default) => At(new("Thing") { Components = { new MeshRenderer { Mesh = mesh, Material = material } } }, at);

    static SceneObject At(SceneObject thing, Vector3 at)
    {
        thing.LocalPosition = at;
        return thing;
    }
}
