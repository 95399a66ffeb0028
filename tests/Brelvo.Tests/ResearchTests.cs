/*
 * Checks research in the laboratory from its price and recipe to its effect in a run. Levels of
 * collections and artifacts are static saved values: the tests write them, and the controllers
 * turn them into buffs or active artifacts when they are initialised, updated or told of an
 * upgrade. Recipes are drawn into cells, filled from the inventory by ChooseItem and used up by an
 * upgrade. The small table gives numbers that can be worked out by hand, while the tests with
 * Asset go over the real one.
 */
using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Items;
using Brelvo.Game.MiniGames;
using Brelvo.Game.MiniGames.Laboratory;

namespace Brelvo.Tests;

public class ResearchTests : Fresh
{
    /// <summary>
    /// Values are in percent. The second collection has no buffs for level 2, so a higher level
    /// must manage without them.
    /// </summary>
    static readonly UpgradeCollectionsInformation Table = new()
    {
        UpgradesInfoList =
        [
            new()
            {
                CollectionName = ItemCollectionName.Lava, BuffLevel1Values = [new(BuffType.Speed, 5), new(BuffType.Speed, 10)],
                BuffLevel2Values = [new(BuffType.JumpHeight, 4)], Level3MegaBuff = MegaBuffType.StagesTeleport,
            },
            new() { CollectionName = ItemCollectionName.Space, BuffLevel1Values = [new(BuffType.Gravitation, 20)], Level3MegaBuff = MegaBuffType.Checkpoints },
        ],
    };

    static SkinInfo Of(ItemCollectionName collection) => new() { CollectionName = collection };

    /// <summary>
    /// Each level adds to those below it. Level 1 of the first collection gives 5 + 10 = 15
    /// percent, a speed of .15; level 2 adds .04 to the jump, and level 3 adds no number but its
    /// mega buff.
    /// </summary>
    [Theory]
    [InlineData(0, 0, 0, 0, 0, "")]
    [InlineData(1, 0, .15f, 0, 0, "")]
    [InlineData(2, 2, .15f, .04f, .2f, "")]
    [InlineData(3, 1, .15f, .04f, .2f, "StagesTeleport")]
    [InlineData(3, 3, .15f, .04f, .2f, "StagesTeleport Checkpoints")]
    public void A_run_has_the_buffs_of_both_items(int lava, int space, float speed, float jump, float gravity, string switches)
    {
        (SaveLaboratoryValues.COLLECTIONS_LEVEL[(int)ItemCollectionName.Lava], SaveLaboratoryValues.COLLECTIONS_LEVEL[(int)ItemCollectionName.Space]) =
            (lava, space);
        var controller = Live(new GameplayBuffsController { _collectionsInformation = Table });
        controller.Initialize(Of(ItemCollectionName.Lava), Of(ItemCollectionName.Space));
        var buffs = controller.GetActiveBuffs();
        Assert.Equal((speed, jump, gravity), (buffs.speedBuff, buffs.jumpHeightBuff, buffs.gravitationBuff));
        Assert.Equal(switches, string.Join(" ", controller.GetActiveMegaBuffs()));
        // The buffs name the mega buffs of both collections at whatever level; only
        // GetActiveMegaBuffs asks whether level 3 is reached.
        Assert.Equal([MegaBuffType.StagesTeleport, MegaBuffType.Checkpoints], buffs.megaBuffs);
        // Asked for one collection, the controller answers in percent and not in fractions: 15
        // where the run has .15.
        Assert.Equal(100 * speed, controller.GetBuffsInfoByCollection(ItemCollectionName.Lava).speedBuff, .01f);
    }

    [Fact]
    public void Two_items_of_one_collection_count_twice()
    {
        SaveLaboratoryValues.COLLECTIONS_LEVEL[(int)ItemCollectionName.Lava] = 3;
        var controller = Live(new GameplayBuffsController { _collectionsInformation = Table });
        // Initialised twice to show that the second time starts anew: two items of 15 percent make
        // .3 and not .6, and there are two mega buffs and not four.
        for (int i = 0; i < 2; i++) controller.Initialize(Of(ItemCollectionName.Lava), Of(ItemCollectionName.Lava));
        Assert.Equal(.3f, controller.GetActiveBuffs().speedBuff, .001f);
        Assert.Equal(2, controller.GetActiveMegaBuffs().Count);
    }

    /// <summary>
    /// The pass takes off a fifth: 100000 becomes 80000. At level 3 both prices are the same.
    /// </summary>
    [Theory]
    [InlineData(0, 100000, 80000)]
    [InlineData(1, 250000, 200000)]
    [InlineData(3, 9999999, 9999999)]
    public void Research_has_its_price(int level, int price, int withPass)
    {
        var research = Table.GetCollectionUpgradeInfo(ItemCollectionName.Lava);
        Assert.Equal((price, withPass), (research.GetPriceByLevel(level), research.GetPriceWithVipByLevel(level)));
    }

    /// <summary>A collection without research would stop every level that its owner begins.</summary>
    [Fact]
    public void Every_collection_can_be_researched()
    {
        var table = UpgradeCollectionsInformation.Asset;
        Assert.All(Enum.GetValues<ItemCollectionName>(), name =>
        {
            var research = table.GetCollectionUpgradeInfo(name);
            Assert.Equal([], research.DebugValidateRecipe());
            Assert.All(research.BuffLevel1Values.Concat(research.BuffLevel2Values), b => table.GetBuffViewInfo(b.buffType));
            table.GetMegaBuffViewInfo(research.Level3MegaBuff);
        });
        Assert.All(ArtifactsController.AllArtifacts, a => Assert.Equal(SkinDifficultyCraftType.Cells, a.CellDifficultiesLevel1.Count));
    }

    /// <summary>With more than this the bot fails in some stages, and with a speed of 4 it loses the rhythm of one.</summary>
    [Fact]
    public void Two_items_leave_every_level_passable()
    {
        // The highest sum of two items for each buff, in the percent of the table.
        var most = new Dictionary<BuffType, float>
        {
            [BuffType.Speed] = 10, [BuffType.Acceleration] = 30, [BuffType.Gravitation] = 20, [BuffType.JumpHeight] = 24,
        };
        var all = UpgradeCollectionsInformation.Asset.UpgradesInfoList.Select(c => c!).ToList();
        foreach (var (type, limit) in most)
        {
            // Three values for each collection: without research, with level 1, and with levels 1
            // and 2 together. Speeds of 5 and 10 at level 1 would give 0, 15, 15.
            float[][] levels = [.. all.Select(c => (float[])[0, Sum(c.BuffLevel1Values), Sum([.. c.BuffLevel1Values, .. c.BuffLevel2Values])])];
            float Sum(List<BuffValue> buffs) => buffs.Where(b => b.buffType == type).Sum(b => b.value);
            // Each value is paired with each, also with itself, because both items may come from
            // one collection. Values of 0 and 15 give sums of 0, 15 and 30.
            var pairs = from a in levels.SelectMany(l => l) from b in levels.SelectMany(l => l) select a + b;
            // The sum of 4 is forbidden for speed alone, since && binds before ||.
            Assert.DoesNotContain(pairs, sum => sum > limit || type == BuffType.Speed && sum == 4);
        }
    }

    [Fact]
    public void An_artifact_works_once_it_is_made()
    {
        var artifacts = Live(new ArtifactsController());
        int told = 0;
        ArtifactsController.OnChangeActiveArtifacts.Add(() => told++);
        var compass = ArtifactsController.AllArtifacts.First(a => a.Type == ArtifactType.Compass);
        ArtifactsController.ReadRecipe(compass);
        artifacts.UpdateState();
        Assert.False(artifacts.IsActiveArtifact(ArtifactType.Compass));
        // Writing the level alone tells nobody; the controller hears of it by the event raised
        // next.
        SaveLaboratoryValues.ARTIFACTS_LEVEL[compass.ID] = ArtifactInformation.Crafted;
        ArtifactsLaboratoryController.OnUpgrade.Raise();
        Assert.True(artifacts.IsActiveArtifact(ArtifactType.Compass));
        ArtifactsController.ReadRecipe(compass); // found once more
        artifacts.UpdateState();
        // Reading the recipe again must not throw a made artifact back to a found one, and the
        // change has been told once in all.
        Assert.Equal((1, true), (told, artifacts.IsActiveArtifact(ArtifactType.Compass)));
    }

    [Fact]
    public void Research_uses_up_its_seven_items_and_one_copy_fills_one_cell()
    {
        Live(new SaveManager());
        Frames(2);
        var (first, second) = (ItemsInformationController.Asset.AllKnivesInGame[3], ItemsInformationController.Asset.AllHandsInGame[3]);
        // The first knife is wanted twice and the gloves once. The two later levels need no items
        // here.
        var collection = new CollectionUpgradeInfo
        {
            CollectionName = ItemCollectionName.Lava, Recipe = [[new(default, first), new(default, first), new(default, second)], [], []],
        };
        var recipes = new LaboratoryRecipes();
        recipes.UpdateRecipe(collection);
        string States() => string.Join(" ", recipes.Cells.Select(c => c.State));

        foreach (var item in (SkinInfo[])[first, second]) InventoryHelper.AddItemToInventory(item.ID, false);
        // The single copy goes into this cell, so the other cell for the same knife turns to
        // missing while the gloves are still ready.
        recipes.ChooseItem(0);
        Assert.Equal("Placed Missing Ready", States());
        // The first level costs 100000, so 10 must remain.
        SaveManager.CURRENCY_LONG = 100010;
        recipes.ChooseItem(1);
        recipes.ChooseItem(2);
        // There is money enough, but the second cell stayed empty for want of another knife. The
        // refusal must leave the other two cells filled.
        Assert.False(LaboratoryController.UpgradeCollection(collection, recipes));
        InventoryHelper.AddItemToInventory(first.ID, false);
        recipes.ChooseItem(1);
        Assert.True(LaboratoryController.UpgradeCollection(collection, recipes));
        Assert.Equal(
            (1, 10, 0, 0),
            (
                collection.GetCurrentLevel(), SaveManager.CURRENCY_LONG,
                InventoryHelper.GetNumberOfSkins(first), InventoryHelper.GetNumberOfSkins(second)));
    }

    [Fact]
    public void A_recipe_stays_the_same_in_one_save()
    {
        var diamond = UpgradeCollectionsInformation.Asset.GetCollectionUpgradeInfo(ItemCollectionName.Diamond);
        int[] Drawn()
        {
            var recipes = new LaboratoryRecipes();
            recipes.UpdateRecipe(diamond);
            return [.. recipes.Cells.Select(c => c.Item.ID)];
        }
        SaveLaboratoryValues.RECIPES_SEED = 200000;
        var first = Drawn();
        // No item may be drawn twice into one recipe.
        Assert.Equal(SkinDifficultyCraftType.Cells, first.Distinct().Count());
        Assert.Equal(first, Drawn());
        // The very next seed already has to give another recipe.
        SaveLaboratoryValues.RECIPES_SEED = 200001;
        Assert.NotEqual(first, Drawn());
    }

    [Fact]
    public void An_artifact_is_made_of_items_and_cases()
    {
        Live(new SaveManager());
        Frames(2);
        var (compass, recipes) = (ArtifactsController.AllArtifacts.First(a => a.Type == ArtifactType.Compass), new LaboratoryRecipes());
        SaveLaboratoryValues.ARTIFACTS_LEVEL[compass.ID] = ArtifactInformation.Found;
        // One case short, so that the first try fails by the cases alone, with all cells filled.
        SaveManager.SAVED_CASES_DICTIONARY[compass.CaseCost.ID] = compass.CaseCountUpgradeCost - 1;
        recipes.UpdateRecipe(compass);
        foreach (var (item, _) in recipes.Cells) InventoryHelper.AddItemToInventory(item.ID, false);
        for (int i = 0; i < SkinDifficultyCraftType.Cells; i++) recipes.ChooseItem(i);
        Assert.False(ArtifactsLaboratoryController.Upgrade(compass, recipes));
        SaveManager.SAVED_CASES_DICTIONARY[compass.CaseCost.ID]++;
        // The same recipes go in again without new items: the refusal has used up nothing.
        Assert.True(ArtifactsLaboratoryController.Upgrade(compass, recipes));
        Assert.Equal((ArtifactInformation.Crafted, 0), (compass.GetLevel(), SaveManager.SAVED_CASES_DICTIONARY.GetValueOrDefault(compass.CaseCost.ID)));
        Assert.False(ArtifactsLaboratoryController.Upgrade(compass, recipes));
        // One message for the missing case and one for the artifact that is already made, in the
        // order of the two refusals.
        Assert.Equal(["not enough!", "level error!"], Errors);
    }
}
