/*
 * Lays out one case for each rarity in a table, each in its own finish. Build makes a named pair
 * per enum value and Case supplies the posed model.
 */
using Brelvo.Game.Cases;
using Brelvo.Game.Items;
using Brelvo.Game.World;

namespace Brelvo.Rooms;

public sealed class CasesRoom : Room
{
    /// <summary>
    /// The number of the rarity is the index, so the order must follow SkinItemRarity and a ninth
    /// value needs a ninth entry. Rarity 3 loads Finishes/crystal/emerald/3.
    /// </summary>
    static readonly string[] Finishes =
    [
        "simple/steel", "communityPack2/indigo", "lava/ember", "crystal/emerald",
        "space/aurora", "rarest/gold", "antigravity/ivory", "diamond/clear",
    ];

    public override string About => "item cases of all rarities; cases:open shows them half open";

    public override void Build(Scene scene)
    {
        AddWorld(scene, LevelColors.Turquoise);
        ItemTable.Add(scene, [.. Enum.GetValues<SkinItemRarity>().Select(r => (r.ToString(), Case(r)))], 4);
    }

    SceneObject Case(SkinItemRarity rarity)
    {
        var item = ItemCaseMesh.Build(rarity, AssetCatalogue.All.Find<Material>($"Finishes/{Finishes[(int)rarity]}/{(int)rarity}")!());
        if (Choice == "open") foreach (var petal in item.Children) petal.LocalRotation *= Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -0.6f);
        (item.LocalPosition, item.LocalScale, item.LocalRotation) = (new(0, -0.42f, 0), new(2.3f), Quaternion.CreateFromYawPitchRoll(0.3f, 0.25f, 0));
        return new("Item") { Children = { item } };
    }
}
