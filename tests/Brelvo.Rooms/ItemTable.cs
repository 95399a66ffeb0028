/*
 * Gives each thing a camera and a RenderTexture of its own and shows the textures with their names
 * in a grid on one canvas. The textures divide 1280 by 720 among the columns and rows, so columns
 * must be at least 1.
 */
using Brelvo.Game.Items.Models;

namespace Brelvo.Rooms;

/// <summary>Shows things in rows, each in a picture of its own.</summary>
static class ItemTable
{
    public static void Add(Scene scene, (string Name, SceneObject Thing)[] things, int columns)
    {
        var pictures = new Grid { Columns = columns };
        // Rounds up, so 13 things in 6 columns get 3 rows.
        int rows = (things.Length + columns - 1) / columns;
        for (int i = 0; i < things.Length; i++)
        {
            var picture = new RenderTexture(1280 / columns, 720 / rows);
            // The backgrounds alternate like a chessboard: in 6 columns, things 0 and 7 share one
            // colour, 1 and 6 the other.
            var camera = ItemModel.Camera();
            (camera.Target, camera.Background, camera.Effects) =
                (picture, i % 2 == i / columns % 2 ? new(0x1C, 0x1F, 0x2A) : new(0x20, 0x23, 0x30), new() { Contrast = 0.35f, Saturation = 1.08f });
            // The factors 4/3 and 0.75 cancel out, which leaves height over width, held between 1
            // and 4/3. Six columns and three rows give 240 / 213.3, so the view widens by 1.125.
            camera.FieldOfView *= MathF.Min(4f / 3, MathF.Max(1, 720f / rows / (1280f / columns) * 4 / 3 * 0.75f));
            things[i].Thing.LocalPosition = new(0, 0, ItemModel.Distance);
            scene.Add(new SceneObject("Eyes")
            {
                LocalPosition = new(i * 50, 100, 0), LocalRotation = ItemModel.TowardLight,
                Components = { camera },
                Children = { things[i].Thing },
            });
            pictures.Children.Add(new Layer
            {
                Children =
                {
                    new Image { Picture = picture },
                    new Label { Text = things[i].Name, IsNote = true, Place = new(Anchor.Bottom) },
                },
            });
        }
        scene.Add(new Canvas { Children = { pictures } });
    }
}
