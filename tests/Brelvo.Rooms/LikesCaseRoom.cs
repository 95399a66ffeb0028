/*
 * Places four cases with likes along a descending row of pads and lets a burst of hearts fly at
 * the first. Build sets up everything that stands still; Taking, a component on an object of its
 * own, waits and then adds the burst to the current scene.
 */
using Brelvo.Game.Gameplay.MoneyCases;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.World;
using Brelvo.Game.World.Meshes;

namespace Brelvo.Rooms;

/// <summary>Cases with likes in some racers' colours, near and far; the first one is taken after four seconds.</summary>
public sealed class LikesCaseRoom : Room
{
    public override string About => "cases with likes, as racers lose them; the first one is opened";
    /// <summary>
    /// Must stay a little above the 4 seconds that Taking waits, or the room would end before the
    /// burst.
    /// </summary>
    public override float Seconds => 4.2f;

    public override void Build(Scene scene)
    {
        AddWorld(scene, LevelColors.Green);
        scene.Add(new SceneObject("Camera")
        {
            LocalPosition = new(.7f, 3, -7),
            Components = { new Camera { FieldOfView = 82, Effects = new() { Contrast = .35f, Saturation = 1.08f, Vignette = .55f } } },
        });
        for (int i = 0; i < 6; i++)
            scene.Add(new SceneObject("Pad")
            {
                LocalPosition = new(0, -i, i * 24),
                Components = { new MeshRenderer { Mesh = PadMesh.Build(14, 13, i), Material = StageMaterials.Pad() } },
            });
        // The cases go from x -3 to 6, each 1 lower and 22 farther than the last. The doubled
        // index picks the colours with the values 0, 2, 4 and 6.
        for (int i = 0; i < 4; i++)
            scene.Add(new SceneObject
            {
                LocalPosition = new(i * 3 - 3, .6f - i, i * 22),
                Children = { StageThings.LikesCase(RaceData.Of((NetworkPlayerColor)(i * 2)), 2) },
            });
        scene.Add(new SceneObject { Components = { new Taking() } });
    }

    sealed class Taking : Component
    {
        protected override void OnStart() => Run(async life =>
        {
            await MainThread.RealSeconds(4, life);
            // The first case stands at (-3, 0.6, 0), so the hearts start 0.6 above it.
            Scenes.Current.Add(PieceBurst.Of(StageThings.Heart(RaceData.Of(NetworkPlayerColor.Red)), 14, new(-3, 1.2f, 0)));
        });
    }
}
