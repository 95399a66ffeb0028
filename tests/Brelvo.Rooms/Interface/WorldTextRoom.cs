/*
 * Stands three equal signs, each a WorldCanvas with a title and a button, before a camera at the
 * origin. Each is farther away, higher and turned differently, so text and controls can be judged
 * at several distances and angles.
 */
namespace Brelvo.Rooms.Interface;

public sealed class WorldTextRoom : Room
{
    public override string About => "signs that stand in the world";

    public override void Build(Scene scene)
    {
        scene.Add(new SceneObject("Camera") { Components = { new Camera { FieldOfView = 66, Background = Theme.Surface.Page } } });
        // The signs stand at x -2.4, 0 and 2.4, at heights 0, 0.3 and 0.6 and at depths 3, 4 and
        // 5. They turn by -0.6, 0 and 0.6 radians, so only the middle one is unturned.
        for (int i = 0; i < 3; i++)
            scene.Add(new WorldCanvas
            {
                Width = 284, Height = 120, LocalPosition = new(i * 2.4f - 2.4f, .3f * i, 3 + i),
                LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, (i - 1) * .6f),
                Children =
                {
                    new Panel
                    {
                        Padding = Theme.Space.X4,
                        Children =
                        {
                            new Column
                            {
                                Gap = 8,
                                Children =
                                {
                                    new Label { Text = "Greenhouse", Style = Theme.Type.Title },
                                    new Button("Build") { Icon = "craft", Kind = ButtonKind.Primary },
                                },
                            },
                        },
                    },
                },
            });
    }
}
