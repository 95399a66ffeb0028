using Brelvo.Game.Player.FirstPerson;
using Brelvo.Game.World;

namespace Brelvo.Rooms;

public sealed class HandsRoom : Room
{
    public override string About => "the hand from a fist to stretched, and from all sides";

    public override void Build(Scene scene)
    {
        AddWorld(scene, LevelColors.Turquoise);
        scene.Add(new SceneObject("Camera") { LocalPosition = new(0, 100, -0.75f), Components = { new Camera { FieldOfView = 60, Effects = new() { Contrast = 0.35f, Vignette = 0.55f } } } });
        for (int i = 0; i < 10; i++)
        {
            var rig = new HandRig();
            for (int f = 0; f < HandSkeleton.Fingers; f++) rig.Curl(f, 1 - i % 5 * 0.25f);
            scene.Add(new SceneObject("Hand")
            {
                LocalPosition = new((i % 5 - 2) * 0.24f, 100.12f - i / 5 * 0.3f, 0), LocalRotation = Quaternion.CreateFromYawPitchRoll(i < 5 ? -1.5f : 1.9f, -1.3f, 0),
                Children = { rig.Arm }, Components = { rig.Hands, rig.Gloves },
            });
        }
    }
}
