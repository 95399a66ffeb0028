/*
 * Shows one knife model in many finishes. The choice after the colon decides which finish
 * addresses pass the filter and how the labels and the table look; "tuned" leaves early and shows
 * altered copies of materials instead.
 */
using Brelvo.Game.Items;
using Brelvo.Game.Items.Models;
using Brelvo.Game.World;

namespace Brelvo.Rooms;

public sealed class FinishesRoom : Room
{
    public override string About =>
        "all finishes on one blade; finishes:lava all its tones, finishes:lava/ember through all rarities, finishes:rising several of them, "
        + "finishes:tuned beside the colour that a player may choose for their light";

    public override void Build(Scene scene)
    {
        AddWorld(scene, LevelColors.Turquoise);
        // The split parts are read by position: 1 and 2 name the finish and 3 is its number,
        // compared as text. "lava/ember" matches both names, while "lava" takes numbers 1, 3, 5
        // and 7 of each tone.
        var shown = Finish.Addresses.Select(a => a.Split('/')).Where(a => Choice switch
        {
            "" => a[3] == "5",
            "rising" => $"{a[1]}/{a[2]}" is "lava/ember" or "rare/river" or "crystal/amethyst" or "gradient/dusk",
            _ when Choice.Contains('/') => $"{a[1]}/{a[2]}" == Choice,
            _ => a[1] == Choice && a[3] is ("1" or "3" or "5" or "7"),
        });
        if (Choice == "tuned")
        {
            ItemTable.Add(scene, [.. Finish.Addresses.Where(a => a.EndsWith("/4")).DistinctBy(a => a.Split('/')[1]).SelectMany(Tuned)], 12);
            return;
        }
        // Several tones share part 1, so only the first of each remains.
        if (Choice == "") shown = shown.DistinctBy(a => a[1]);
        ItemTable.Add(
            scene,
            [
                .. shown.Select(a =>
                    (
                        Choice == "" ? a[1] : $"{a[2]} {a[3]}",
                        ItemModel.Knife("leaf", AssetCatalogue.All.Find<Material>(string.Join('/', a))!()))),
            ],
            Choice switch { "" => 6, "rising" => 8, _ => 4 });
    }

    static IEnumerable<(string, SceneObject)> Tuned(string address)
    {
        foreach (float colour in (float[])[0, 5])
        {
            // Works on a copy, because both colours start from the same address.
            var material = AssetCatalogue.All.Find<Material>(address)!().Copy();
            material.Set("_AnimatedColor", colour);
            yield return ($"{address.Split('/')[1]} {colour}", ItemModel.Knife("leaf", material));
        }
    }
}
