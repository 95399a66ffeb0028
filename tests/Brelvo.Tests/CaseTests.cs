/*
 * Checks the data of cases and platform patterns, and the inventories that hold them. One part
 * reads what the designers wrote and makes sure it can be drawn, shown and, when mistyped,
 * located. The rest works through CaseInfo, CaseInventory and PlatformPatternsInventory, which
 * keep their counts by ID in the static SaveManager and announce changes through events. Unknown
 * IDs are logged as errors instead of being thrown, so tests look at Errors as well as at the
 * counts.
 */
using Brelvo.Game.Cases;
using Brelvo.Game.Items;
using Brelvo.Game.Level;
using Brelvo.Game.World;

namespace Brelvo.Tests;

/// <summary>The kinds of cases, their chances, and which of them the player owns.</summary>
public class CaseTests : Fresh
{
    static readonly List<SkinInfo> Items = ItemsInformationController.Asset.GetCombinedSkinInfos();

    /// <summary>One item of each rarity.</summary>
    static SkinInfo[] OneOf(params IEnumerable<SkinItemRarity> rarities) => [.. rarities.Select(r => Items.First(i => i.SkinItemRarity == r))];

    [Fact]
    public void What_the_designers_wrote_can_be_opened()
    {
        // The drop's place needs at least Start cells before it and as many after it, or the reel
        // would show an empty edge.
        Assert.InRange(CaseTuning.All.Reel.NumberDropItem, CaseTuning.All.Reel.Start, CaseTuning.All.GenerateItemIdsCount - CaseTuning.All.Reel.Start);
        Assert.Empty(CasesData.AllCases.GroupBy(c => c.ID).Where(g => g.Count() > 1).Select(g => g.Key));
        Assert.All(CasesData.AllCases, c =>
        {
            Assert.NotEmpty(c.ContainedItems);
            // Collects the rarities that a case holds but can't draw; such items would be on show
            // and never drop.
            Assert.Equal([], c.ContainedItems.Select(i => i.SkinItemRarity).Distinct().Where(r => c.GetDropChance(r) == 0));
            Assert.Equal(1, c.CalculateSumDropChance(SkinItemRarity.Prime), .0001);
            Assert.NotNull(AssetCatalogue.All.Find<Material>(c.MaterialTypeAssetReference));
        });
    }

    /// <summary>
    /// The third row closes the JSON string early and adds a "but" list, so that the case takes the
    /// lava collection and then excludes it again, which leaves it empty.
    /// </summary>
    [Theory]
    [InlineData("Finishes/lava/embr/2", "lava", "embr")]
    [InlineData("Finishes/lava/ember/2", "lave", "items.of[0]")]
    [InlineData("Finishes/lava/ember/2", "lava\"], \"but\": [\"lava", "empty")]
    public void A_slip_in_a_case_is_named_with_its_file_and_line(string finish, string collection, string named)
    {
        string file = Path.GetTempFileName();
        File.WriteAllText(file, $$"""
            [
              { "id": 1, "key": "fire", "materialTypeAssetReference": "{{finish}}", "items": { "of": ["{{collection}}"] } }
            ]
            """);
        string told = Assert.Throws<InvalidDataException>(() => DataFile.Read<List<CaseInfo>>(file)).Message;
        File.Delete(file);
        // The case stands on the second line of the file, below the bracket, so the message must
        // begin with that position.
        Assert.StartsWith($"{file}(2): ", told);
        Assert.Contains(named, told);
    }

    [Fact]
    public void A_rarity_that_a_case_does_not_hold_takes_no_share()
    {
        static string Percents(CaseInfo c) => string.Join(" ", Enum.GetValues<SkinItemRarity>().Select(r => $"{c.GetDropChance(r) * 100:0.00}"));
        // Shares are scaled to what the case holds: Common has 43.10 percent among all rarities
        // and 100 when it is alone. The eighth rarity gets nothing even though this case contains
        // it.
        Assert.Equal("43.10 21.55 15.09 10.78 5.17 3.02 1.29 0.00", Percents(new() { ContainedItems = OneOf(Enum.GetValues<SkinItemRarity>()) }));
        Assert.Equal("100.00 0.00 0.00 0.00 0.00 0.00 0.00 0.00", Percents(new() { ContainedItems = OneOf(SkinItemRarity.Common) }));
    }

    [Theory]
    [InlineData(CaseInfo.ConditionsToBuy.PassAllLevels, "2/3")]
    [InlineData(CaseInfo.ConditionsToBuy.AllItemsOpened, "2/3")]
    [InlineData(CaseInfo.ConditionsToBuy.ItemsInOpenedByCollection, "2/3")]
    public void A_case_waits_for_what_the_player_has_still_to_reach(CaseInfo.ConditionsToBuy condition, string progress)
    {
        var lava = Items.Where(i => i.CollectionName == ItemCollectionName.Lava).Select(i => i.ID).ToArray();
        var levels = Live(new LevelsHandler());
        // The extra number matches no level and must not count, so progress is 2 and not 3.
        SaveManager.COMPLETED_LEVELS = [.. levels.AllNormalLevelsInfo.Take(2).Select(l => l.LevelNumber), -404]; // one of them is in no list
        // Three copies of two different items: AllItemsOpened has to count kinds to arrive at 2/3.
        SaveManager.ALL_ITEMS_GOT_DICTIONARY = new() { [lava[0]] = 2, [OneOf(SkinItemRarity.Prime)[0].ID] = 1 };
        var waiting = new CaseInfo { Condition = condition, Needed = 3, ItemCollectionName = ItemCollectionName.Lava };
        Assert.Equal((false, progress), (waiting.CanBuy(), waiting.GetAccessToCaseProgress()));
        SaveManager.COMPLETED_LEVELS.Add(levels.AllNormalLevelsInfo.ElementAt(2).LevelNumber);
        // The list was changed in place, which LevelsHandler has to be told before it counts
        // again.
        levels.MarkDataDirty();
        SaveManager.ALL_ITEMS_GOT_DICTIONARY[lava[1]] = 1;
        Assert.True(waiting.CanBuy());
    }

    [Fact]
    public void Cases_come_and_go_and_the_last_one_leaves_nothing_behind()
    {
        List<string> told = [];
        CaseInventory.OnAddCase.Add(c => told.Add($"+{c.ID}"));
        CaseInventory.OnRemovedCase.Add(c => told.Add($"-{c.ID}"));
        CaseInventory.AddCaseToInventory(3, 4);
        CaseInventory.AddCaseToInventory(CasesData.GetCaseInfoByID(3));
        // Five are owned at this point. Asking for six takes none and raises no event, as the
        // counts and the list of events below confirm.
        Assert.False(CaseInventory.RemoveMultipleCase(3, 6));
        Assert.True(CaseInventory.RemoveCase(3));
        Assert.Equal(4, CaseInventory.CountCasesInInventoryByID(3));
        Assert.True(CaseInventory.RemoveMultipleCase(3, 4));
        Assert.False(CaseInventory.ContainsInInventory(3));
        // One event for each successful call, however many cases it moved.
        Assert.Equal("+3 +3 -3 -3", string.Join(" ", told));
        Assert.Empty(Errors);

        CaseInventory.AddCaseToInventory(404, 1);
        Assert.Equal("Case ID is wrong! 404", Assert.Single(Errors));
        SaveManager.SAVED_CASES_DICTIONARY[404] = 1; // from a save of other days
        // An ID that no case has any more is passed over when the inventory is listed, so an old
        // save still loads.
        Assert.Empty(CaseInventory.GetAllCasesInInventory());
    }

    [Fact]
    public void A_new_player_finds_his_first_cases_and_patterns_once()
    {
        Live(new SaveManager());
        Seconds(1);
        Assert.Equal(CasesData.Start.Cases, CaseInventory.GetAllCaseIdsInInventory());
        Assert.Equal(CasesData.Start.Patterns, PlatformPatternsInventory.GetPatternsInInventory());
        Assert.All(CasesData.Start.Patterns, p => Assert.True(PlatformPatterns.IsExistsID(p)));

        (SaveManager.CASES_OPENED, SaveManager.SAVED_CASES_DICTIONARY) = (3, []);
        // The player has opened cases before, so an empty inventory means that he used them up,
        // and the starting gift isn't given again.
        CaseInventory.Initialize();
        Assert.Empty(SaveManager.SAVED_CASES_DICTIONARY);
    }

    [Fact]
    public void Every_copy_of_a_pattern_counts_and_only_real_ones_come_in()
    {
        int told = 0;
        PlatformPatternsInventory.OnCollectItem.Add(_ => told++);
        for (int i = 0; i < 2; i++) PlatformPatternsInventory.AddToInventory(6);
        // An unknown pattern is logged and neither stored nor announced, which leaves both numbers
        // at 2.
        PlatformPatternsInventory.AddToInventory(404);
        Assert.Equal((2, 2), (told, PlatformPatternsInventory.GetNumberOfItems(6)));
        Assert.Equal("Platform patterns not exists! 404", Assert.Single(Errors));
    }

    [Fact]
    public void The_light_of_each_pattern_is_tuned_in_each_colour_apart()
    {
        // Each pair of pattern and colour needs an ID of its own, because the light's settings are
        // kept apart by it.
        var ids = PlatformPatterns.GetAllInfos().SelectMany(p => Enum.GetValues<LevelColors>().Select(p.GetColorID)).ToList();
        Assert.Equal(ids.Count, ids.Distinct().Count());
        Assert.DoesNotContain(ids, id => id >= 0); // those are the items' own

        PlatformPatterns.GetInfoByID(6)!.GetCachedVariant(LevelColors.Red)!.Light.Change(LightValue.Brightness, .5f, true);
        PlatformPatterns.Initialize(); // the next scene
        // Looked up again after Initialize: the red .5 has to outlast it, while blue still has .9,
        // so a change touches one colour alone.
        var pattern = PlatformPatterns.GetInfoByID(6)!;
        Assert.Equal(
            (.5f, .9f),
            (
                pattern.GetCachedVariant(LevelColors.Red)!.Light[LightValue.Brightness],
                pattern.GetCachedVariant(LevelColors.Blue)!.Light[LightValue.Brightness]));
        Assert.Empty(Errors);
    }
}
