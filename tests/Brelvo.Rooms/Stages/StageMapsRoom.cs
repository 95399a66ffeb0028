/*
 * Draws a small map of each stage of one level in a grid on a panel of 1280 by 720. Build splits
 * the choice at the slash into a level and an optional version, reads the design and lets StageMap
 * draw from CoursePlanner's plan, so no stage has to be assembled or played.
 */
using Brelvo.Game.Level.Design;
using Brelvo.Game.World;

namespace Brelvo.Rooms.Stages;

/// <summary>All stages of a level from above, on one page.</summary>
public sealed class StageMapsRoom : Room
{
    public override string About => "stage-maps:2 shows all stages of level 2 from above, stage-maps:1000/end those of the end of an endless run";

    public override void Build(Scene scene)
    {
        string[] words = Choice.Split('/');
        var level = LevelFile.Read(LevelFile.Find(words[0]), words.ElementAtOrDefault(1) ?? LevelFile.Normal);
        AddWorld(scene, LevelColors.Blue);
        int columns = level.Stages.Length > 6 ? 3 : 2;
        // The number of rows is rounded up, and each row gives 30 pixels to its label and gap:
        // seven stages make 3 columns of 413 and 3 rows of 203 pixels.
        int width = 1240 / columns, height = 700 / ((level.Stages.Length + columns - 1) / columns) - 30;
        var page = new Layer();
        for (int i = 0; i < level.Stages.Length; i++)
        {
            var stage = level.Stages[i];
            float x = 16 + i % columns * (width + 8), y = 8 + i / columns * (height + 30);
            page.Children.Add(new Label { Text = $"{i + 1} {stage.Name}", Place = new(Anchor.TopLeft, x + 6, y) });
            page.Children.Add(new Image
            {
                Picture = new StageMap(CoursePlanner.Plan(stage)[0], StagePalette.Of(stage.Color).Glow, width, height).Picture,
                Place = new(Anchor.TopLeft, x, y + 24),
            });
        }
        scene.Add(new SceneObject("Camera") { Components = { new Camera() } });
        scene.Add(new Canvas { Children = { new Panel { Width = 1280, Height = 720 }, page } });
    }
}
