/*
 * Lays out either each glove in one finish or, for "curl", eight plated hands whose last argument
 * falls from 1 to 0 in steps of a seventh; other choices are read as a finish address.
 */
using Brelvo.Game.Items;
using Brelvo.Game.Items.Models;
using Brelvo.Game.World;

namespace Brelvo.Rooms;

public sealed class HandsRoom : Room
{
    public override string About => "all gloves; hands:lava/ember/5 in another finish, hands:curl one of them from a fist to stretched";

    public override void Build(Scene scene)
    {
        AddWorld(scene, LevelColors.Turquoise);
        bool curls = Choice == "curl";
        var finish = AssetCatalogue.All.Find<Material>($"Finishes/{(Choice == "" || curls ? "simple/iron/3" : Choice)}/worn")!();
        ItemTable.Add(scene, curls
            ? [.. Enumerable.Range(0, 8).Select(i => ("", ItemModel.Hand(Glove.Plated, finish, 1 - i / 7f)))]
            : [.. Enum.GetValues<Glove>().Select(g => (g.ToString(), ItemModel.Hand(g, finish)))], 4);
    }
}
