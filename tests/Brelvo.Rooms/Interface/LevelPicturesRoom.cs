/*
 * Shows the pictures of all levels in Simple mode, five to a row. Build sets up a world and an
 * empty grid; Photographer, sitting on the same canvas, fills the grid once it starts.
 */
using Brelvo.Game.Level;
using Brelvo.Game.Level.Design;
using Brelvo.Game.World;

namespace Brelvo.Rooms.Interface;

public sealed class LevelPicturesRoom : Room
{
    public override string About => "the pictures of all levels, as the level selection shows them";
    public override float Seconds => 3;

    public override void Build(Scene scene)
    {
        AddWorld(scene, LevelColors.White);
        var grid = new Grid { Columns = 5, Gap = 4, Padding = 4 };
        scene.Add(new Canvas { Children = { grid }, Components = { new Photographer(grid) } });
    }

    sealed class Photographer(Grid grid) : Component
    {
        protected override void OnStart()
        {
            foreach (var level in LevelCatalogue.All.Levels.Where(l => l.Mode == LevelMode.Simple))
            {
                var image = new Image { Height = 146 };
                grid.Add(image);
                // The image joins the grid before its picture is loaded, so the order stays that
                // of the catalogue whichever load ends first. Each turn has its own image variable
                // for the callback to fill.
                Run(async _ => image.Picture = await level.LoadIcon());
            }
        }
    }
}
