using Brelvo.Game.Items;
using Brelvo.Game.World;

namespace Brelvo.Rooms;

public sealed class KnivesRoom : Room
{
    public override string About => "all blades side by side";

    public override void Build(Scene scene)
    {
        AddWorld(scene, LevelColors.Turquoise);
        scene.Add(new SceneObject("Camera") { LocalPosition = new(0, 100, -0.9f), Components = { new Camera { FieldOfView = 60, Effects = new() { Contrast = 0.35f, Vignette = 0.55f } } } });
        var material = new Material(new("object"));
        int i = 0;
        foreach (var shape in BladeShape.All.Values)
        {
            scene.Add(new SceneObject("Knife")
            {
                LocalPosition = new((i % 4 - 1.3f) * 0.32f, i < 4 ? 100.06f : 99.7f, 0), LocalRotation = Quaternion.CreateFromYawPitchRoll(1.2f, 0, 0),
                Components = { new MeshRenderer { Mesh = KnifeMesh.BuildBlade(shape), Material = material }, new MeshRenderer { Mesh = KnifeMesh.BuildHandle(shape), Material = material } },
            });
            i++;
        }
    }
}
