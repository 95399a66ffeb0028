/*
 * Checks that the item data agrees with the blade shapes, materials, texts, cells and rewards it
 * refers to, so that a slip in the data fails here and not in play. Each test goes through all
 * items or all blade shapes and names the ones that do not fit. Most need no running scene, as
 * they read the shared assets directly.
 */
using System.Text.RegularExpressions;
using Brelvo.Game.Cases;
using Brelvo.Game.Items;
using Brelvo.Game.Items.Crafting;
using Brelvo.Game.Items.Windows;
using Brelvo.Game.Level.Goals;

namespace Brelvo.Tests;

/// <summary>What the designers wrote about items holds together.</summary>
public class ItemDataTests : Fresh
{
    static readonly List<SkinInfo> Items = ItemsInformationController.Asset.GetCombinedSkinInfos();

    [Fact]
    public void Every_item_has_a_number_of_its_own_a_name_a_form_and_a_finish()
    {
        Assert.DoesNotContain(Items, i => i.ID == 0);
        Assert.Empty(Items.GroupBy(i => i.ID).Where(g => g.Count() > 1).Select(g => g.Key));
        // A model is looked up in a different place for each type: a knife's among the blade
        // shapes, any other item's among the Glove names, where upper and lower case do not
        // matter.
        Assert.All(Items, i =>
        {
            Assert.True(
                i.SkinItemType == SkinItemType.Knife ? BladeShape.All.ContainsKey(i.Model) : Enum.TryParse<Glove>(i.Model, true, out _),
                $"{i.ID}: there is no {i.Model}");
            Assert.True(AssetCatalogue.All.Find<Material>(i.MaterialTypeAssetReference) != null, $"{i.ID}: there is no {i.MaterialTypeAssetReference}");
            Assert.True(LocalizationData.Instance.EnLocalizedStrings.ContainsKey(i.TextNameTranlation), $"{i.ID}: there is no text {i.TextNameTranlation}");
        });
    }

    [Fact]
    public void Every_knife_is_one_piece_from_pommel_to_tip()
    {
        Assert.All(BladeShape.All, shape =>
        {
            float end = -1;
            // Takes the lowest and highest point of every triangle in handle and blade, sorted by
            // the lowest. A triangle that begins more than .0005 above all earlier ones leaves a
            // gap: after (0, .1) and (.05, .2), one from .21 is reported as open between .2 and
            // .21. An end of -1 means that none has been seen yet.
            foreach (var (low, high) in Heights(KnifeMesh.BuildHandle(shape.Value)).Concat(Heights(KnifeMesh.BuildBlade(shape.Value))).Order())
            {
                Assert.True(end == -1 || low <= end + .0005f, $"{shape.Key} is open between {end} and {low}");
                // The larger value is kept because a small triangle may end below one that came
                // before it.
                end = MathF.Max(end, high);
            }
        });

        // Of each of its faces.
        static IEnumerable<(float, float)> Heights(Mesh mesh) =>
            mesh.Indices.Chunk(3).Select(face => face.Select(i => mesh.Vertices[i].Position.Y)).Select(y => (y.Min(), y.Max()));
    }

    [Theory, InlineData(0), InlineData(1)]
    public void Every_name_fits_its_cell(int language)
    {
        Live(new LocalizationManager());
        LocalizationManager.SetLanguage(language);
        Assert.Empty(Items.Where(i =>
        {
            var cell = i.Cell();
            cell.Width = 114; // the album's are the narrowest
            // The cell is laid out at its width before the labels are asked, since whether a name
            // is cut depends on the room it gets.
            new Canvas { Children = { new Column { Across = Align.Start, Children = { cell } } } }.LayOut();
            return cell.Children.OfType<Label>().Any(l => l.IsCut);
        }).Select(i => i.ItemName));
    }

    [Fact]
    public void Every_item_can_be_obtained()
    {
        var all = ItemsInformationController.Asset;
        // The keys double as the wording of the failure message. Rewards are found by searching
        // the text of every data file for the item entry, so the pattern depends on how it is
        // spaced there: one blank after the colon.
        Dictionary<string, IEnumerable<SkinInfo>> ways = new()
        {
            ["owned from the start"] = all.All([.. all.Start.Knives, .. all.Start.Hands]),
            ["in a case"] = CasesData.AllCases.SelectMany(c => c.ContainedItems),
            ["crafted"] = all.Choose(CraftItemsList.Asset.Items),
            ["in the showcase"] = all.ItemsCanBeInShowcase,
            ["given as a reward"] = from file in Directory.GetFiles(DataFile.Folder, "*.jsonc", SearchOption.AllDirectories)
                                    from Match gift in Regex.Matches(File.ReadAllText(file), "\"item\": \"(\\w+)\"")
                                    select Gift.FindItem(gift.Groups[1].Value),
        };
        // What is left after taking away everything that some way leads to cannot be had at all,
        // and each such item is named.
        Nothing(Items.Except(ways.Values.SelectMany(items => items)).Select(i => $"{i.TextNameTranlation} is neither {string.Join(" nor ", ways.Keys)}"));
    }
}
