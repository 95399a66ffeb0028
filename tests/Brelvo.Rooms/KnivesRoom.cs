/*
 * Lays out each blade shape in a table of six columns, all in the one finish that Choice names.
 */
using Brelvo.Game.Items;
using Brelvo.Game.Items.Models;
using Brelvo.Game.World;

namespace Brelvo.Rooms;

public sealed class KnivesRoom : Room
{
    public override string About => "all blades; knives:rare/river/5 in another finish";

    public override void Build(Scene scene)
    {
        AddWorld(scene, LevelColors.Turquoise);
        // The path must exist under Finishes, because the result of the search is called at once
        // to get the material.
        var finish = AssetCatalogue.All.Find<Material>($"Finishes/{(Choice == "" ? "simple/steel/3" : Choice)}")!();
        ItemTable.Add(scene, [.. BladeShape.All.Keys.Select(b => (b, ItemModel.Knife(b, finish)))], 6);
    }
}
