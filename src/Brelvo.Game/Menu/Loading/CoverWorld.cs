/*
 * Builds the small world that the loading cover draws behind its texts: sky, sun, camera,
 * landmarks, ramps, a pad and distant rocks, all under one root. Build only returns that root;
 * CoverPicture adds it to the lasting scene, lets the camera draw into its texture and destroys
 * the root after 0.4 seconds. Landmarks and solid things share one layer with the camera, which
 * draws nothing outside it. The rocks come from a fixed seed, so colour and sky change between
 * loads but their places don't.
 */
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Game.Menu.Loading;

/// <summary>A quiet place under the black sun, built only to be looked at.</summary>
static class CoverWorld
{
    /// <summary>Its own layer: no other camera sees it.</summary>
    const int Layer = 30;

    /// <param name="picture">What its camera draws into; the screen when there is none.</param>
    /// <param name="around">The sky and landmarks of the level; without them the sky stays as it is.</param>
    public static SceneObject Build(RenderTexture? picture, LevelColors color, LevelSky? around = null)
    {
        var sky = new StageSky();
        if (around != null) sky.Look = SkyLook.Of(around.Sky);
        var camera = new Camera
        {
            Target = picture, Layers = LayerMask.Only(Layer), FieldOfView = 77, Order = -10,
            Effects = new() { Contrast = 0.35f, Saturation = 1.08f },
        };
        // One mesh serves all the stones; they differ only by the place, scale and turn given to
        // each below.
        var rocks = new MeshBuilder();
        RockMesh.Add(rocks, 3);
        var rock = rocks.Build();
        var world = new SceneObject("Cover world")
        {
            Children =
            {
                new SceneObject("Sky") { Components = { sky } },
                new SceneObject("Sun")
                {
                    LocalRotation = SceneObject.Toward(-StageSky.Direction),
                    Components = { new Light { Color = StagePalette.Of(color).Corona, Strength = 0.9f } },
                },
                new SceneObject("Camera")
                {
                    LocalPosition = new(0, 7, -8), LocalRotation = SceneObject.Toward(new(0.16f, 0.03f, 1)), Components = { camera },
                },
                new SceneObject("Landmarks") { Layer = Layer, Components = { new Landmarks { All = around?.Landmarks ?? [], SeenBy = camera } } },
                Thing("Left ramp", RampMesh.Build([new(new(-17, 0, 12)), new(new(-13, 0, 32)), new(new(-8, -1, 58))], 11, 50, 1), StageMaterials.Ramp(color)),
                Thing("Right ramp", RampMesh.Build([new(new(26, 2, 2)), new(new(18, 3, 24)), new(new(12, 3, 44))], 14, 50, 2), StageMaterials.Ramp(color)),
                Thing("Far ramp", RampMesh.Build([new(new(4, -2, 76)), new(new(9, -3, 104)), new(new(20, -6, 136))], 10, 50, 3), StageMaterials.Ramp(color)),
                Thing("Pad", PadMesh.Build(9, 9, 1), StageMaterials.Pad(color), new(-24, 4, 66)),
            },
        };
        // A band of rocks that leaves the sun free.
        var chance = new Random(4);
        for (int i = 0; i < 26; i++)
        {
            // Side is a slope, metres sideways per metre ahead: 0.45 at 100 ahead puts a stone at
            // x = 45. Every third stone falls between 0.10 and 0.80, the others between -0.47 and
            // 0.23.
            float ahead = 60 + 150 * chance.NextSingle(), side = (i % 3 == 0 ? 0.45f : -0.12f) + (chance.NextSingle() - 0.5f) * 0.7f;
            // Skipping comes before height and size are drawn, so a change to this gap also moves
            // the stones that follow, and fewer than 26 are left.
            if (side is > 0.08f and < 0.36f) continue;
            var stone = Thing("Rock", rock, StageMaterials.Rock, new(side * ahead, 9 + ahead * 0.22f * chance.NextSingle(), ahead));
            stone.LocalScale = new(1.2f + 3 * chance.NextSingle());
            // Angles in radians from the index, taking nothing from the random sequence.
            stone.LocalRotation = Quaternion.CreateFromYawPitchRoll(i, i * 2, i * 3);
            world.Add(stone);
        }
        return world;
    }

    static SceneObject Thing(string name, Mesh mesh, Material material, Vector3 at = default) =>
        new(name) { Layer = Layer, LocalPosition = at, Components = { new MeshRenderer { Mesh = mesh, Material = material } } };
}
