/*
 * Drives the menu's item pages by keys, mouse and direct calls, and checks the saved values and
 * the texts on screen. OpenWith writes a known set of knives into the save, Pages.Open or a
 * MenuEventsManager call brings up a page, and some frames must pass before Seen can find its
 * sections. The filter, language and chance tests need no menu page: they build their widgets or
 * CraftChances themselves. Saved dictionaries and lists are static, so the code under test and the
 * assertions read the same state.
 */
using Brelvo.Engine.UI.Windows;
using Brelvo.Game.Items;
using Brelvo.Game.Items.Crafting;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Items.Windows;

namespace Brelvo.Tests;

/// <summary>What the player does with his items in the menu.</summary>
public class EquipmentTests : OpenMenu
{
    const string Page = "Equipment swipe menu";

    static readonly List<SkinInfo> Items = ItemsInformationController.Asset.GetCombinedSkinInfos();
    /// <summary>
    /// Seven, because the mouse test clicks cells 0 to 6 and crafting takes five and still leaves
    /// some over.
    /// </summary>
    static readonly SkinInfo[] Rare = [.. Items.Where(i => i is { SkinItemRarity: SkinItemRarity.Rare, SkinItemType: SkinItemType.Knife }).Take(7)];

    /// <summary>
    /// Adds up copies, not different items, over knives and hands alike. Crafting may give either
    /// kind, so both have to be counted.
    /// </summary>
    static int Owned => SaveManager.SAVED_SKINS_ID_DICTIONARY.Values.Sum() + SaveManager.SAVED_HANDS_SKINS_ID_DICTIONARY.Values.Sum();

    /// <summary>
    /// Marks both tutorials as completed and gives one copy of each knife. Knives that the save
    /// holds besides these stay as they are, which is why tests compare with an earlier count.
    /// </summary>
    static void OpenWith(params SkinInfo[] knives) => Open(3, () =>
    {
        SaveManager.INVENTORY_TUTORIAL_IS_COMPLETED = SaveManager.CRAFT_TUTORIAL_IS_COMPLETED = true;
        foreach (var knife in knives) SaveManager.SAVED_SKINS_ID_DICTIONARY[knife.ID] = 1;
    });

    [Fact]
    public void An_item_is_chosen_worn_and_favoured_with_the_keys_alone()
    {
        OpenWith(Rare);
        Pages.Open(Page);
        Frames(3);
        var list = Seen().OfType<InventorySection>().Single();
        var third = list.Grid.Cells[2];
        // Taken before anything moves: once the favourite goes to the front, this same cell shows
        // another item.
        var item = list.Grid[third]!.Item;
        Focus.Set((ItemFrame)third);
        Press(Key.Enter, Key.Enter); // its options, and the first of them
        Assert.Equal(item.ID, SaveManager.EQUIPED_SKIN_ID);
        Assert.True(Seen().OfType<Popup>().Any()); // it says now that this is worn
        Press(Key.Escape);
        Seconds(1);
        Assert.Same(third, Focus.Current);

        // A favourite moves to the front; the focus stays where the player is, and so do the others.
        Press(Key.X);
        Assert.Equal([item.ID], SaveManager.FAVORITES_EQUIPMENT_ID_LIST);
        Assert.Equal(item, list.Grid[list.Grid.Cells[0]]!.Item);
        Assert.Same(third, Focus.Current);
        Assert.Same(third, list.Grid.Cells[2]);
    }

    [Fact]
    public void The_mouse_goes_from_item_to_item_with_one_click_each()
    {
        OpenWith(Rare);
        Pages.Open(Page);
        Frames(3);
        var list = Seen().OfType<InventorySection>().Single();
        // Puts the pointer's position and the press at the same point, the middle of the cell,
        // then lets the popup have its time to change.
        void Click(int cell)
        {
            Pointer.Press(Devices.Pointer = list.Grid.Cells[cell].PixelBox.Center);
            Pointer.Release();
            Seconds(.4f);
        }
        // Single makes this fail if the options of the earlier cell are still open beside the new
        // ones.
        string Title() => Texts(Seen().OfType<Popup>().Single()).First();
        Click(6);
        Click(0);
        Assert.Equal(list.Grid[list.Grid.Cells[0]]!.Item.ItemName, Title());
        Click(0); // the same once more
        Seconds(1);
        Assert.False(Seen().OfType<Popup>().Any());

        // The keys that a cell has are for the one under the mouse.
        Press(Key.X);
        // A cell carries its item's ID as its name. Cell 0 is a good one to favour, since moving
        // its item to the front changes nothing.
        Assert.Equal([int.Parse(list.Grid.Cells[0].Name)], SaveManager.FAVORITES_EQUIPMENT_ID_LIST);
    }

    [Fact]
    public void From_the_last_item_no_way_leads_down_to_what_stands_beside_the_list()
    {
        OpenWith(Rare);
        Pages.Open(Page);
        Frames(3);
        var last = (ItemFrame)Seen().OfType<InventorySection>().Single().Grid.Cells.Values.Last();
        Focus.Set(last);
        Press(Key.Down);
        Assert.Same(last, Focus.Current);
        // Going right from the last item may leave the list, but however often it's pressed it
        // mustn't end on the large frame beside it.
        Press(Key.Right, Key.Right, Key.Right, Key.Right, Key.Right, Key.Right);
        Assert.False(Focus.Current is ItemFrame { Format: ItemFormat.Large });
    }

    [Fact]
    public void Options_close_when_their_cell_shows_something_else()
    {
        OpenWith(Rare);
        Pages.Open(Page);
        Frames(3);
        var list = Seen().OfType<InventorySection>().Single();
        ((ItemFrame)list.Grid.Cells[0]).Submit();
        // The added knife is of another rarity than the seven. The popup opened from cell 0 spoke
        // of the item that was there before, so it has to go.
        InventoryKnives.Instance.AddNewSkin(Items.First(i => i is { SkinItemRarity: SkinItemRarity.Ancient, SkinItemType: SkinItemType.Knife }).ID, false);
        Seconds(1);
        Assert.False(Seen().OfType<Popup>().Any());
    }

    [Fact]
    public void A_kept_filter_comes_back_and_each_list_has_its_own()
    {
        var knives = new RarityFilter("a");
        Scenes.Current.Add(new Canvas { Children = { new Column { Children = { knives, knives.Remember } } } });
        Frames(2);
        knives.Remember.Flip();
        // The first button switches Common off. Remember was flipped before, so the choice is kept
        // under "a" and the new filter with that name finds it, while "b" still shows Common.
        knives.Children.OfType<Button>().First().Click();
        var (again, other) = (new RarityFilter("a"), new RarityFilter("b"));
        again.Recall();
        other.Recall();
        Assert.Equal((false, true, true), (again.Shows(SkinItemRarity.Common), again.Shows(SkinItemRarity.Rare), other.Shows(SkinItemRarity.Common)));
        Scenes.Current.Add(new Canvas { Children = { other } });
        other.Children.OfType<Button>().First().Click();
        // Remember wasn't flipped on this one, so nothing is stored for it; recalling must still
        // leave the choice just made alone.
        other.Recall(); // the player comes back to the list
        Assert.False(other.Shows(SkinItemRarity.Common));
    }

    [Fact]
    public void An_item_that_is_seen_follows_the_language()
    {
        var cell = Rare[0].Cell();
        Scenes.Current.Add(new Canvas { Children = { cell } });
        Frames(2);
        LocalizationManager.SetLanguage(LocalizationManager.Russian);
        Frames(2);
        // ItemName is read after the switch, so a cell that kept the text it was built with would
        // fail.
        Assert.Contains(Rare[0].ItemName, Texts(cell));
    }

    [Fact]
    public void Chances_are_the_sums_of_what_lies_on_the_table()
    {
        var hands = Items.First(i => i.SkinItemType == SkinItemType.Hands);
        // Two knives and one pair of hands give .6333 for a knife, a little less than two thirds.
        Assert.Equal(.6333f, new CraftChances([Rare[0], Rare[1], hands]).Knife, .0001f);

        // Nothing comes out that isn't promised, and never the rarest or the plainest.
        var prime = Items.Where(i => i.SkinItemRarity == SkinItemRarity.Prime).Take(5).ToList();
        // Even turns draw from the five prime items and odd ones from the rare knives. The range
        // compares enum values, so it relies on the rarities being declared in ascending order.
        for (int i = 0; i < 10_000; i++)
            Assert.InRange(new CraftChances(i % 2 == 0 ? prime : Rare).Draw()!.SkinItemRarity, SkinItemRarity.Uncommon, SkinItemRarity.ExceedinglyRare);

        // What research has used up can come back, and nothing else that is unique.
        var key = Items.First(i => i.Unique);
        SaveLaboratoryValues.USED_UNIQUE_ITEMS_IDS.Add(key.ID);
        // Equality with a list of one says two things: the used key does turn up within 1000
        // draws, and no other unique item does.
        Assert.Equal([key], Enumerable.Range(0, 1000).Select(_ => new CraftChances(prime).Draw()!).Where(i => i.Unique).Distinct());
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Crafting_gives_one_for_five_also_to_who_leaves_at_once(bool leaves)
    {
        OpenWith(Rare);
        var heard = new List<string>();
        CraftInventory.OnCrafted.Add(() => heard.Add("crafted"));
        MenuEventsManager.OnViewItem.Add(_ => heard.Add("seen"));
        int before = Owned;
        MenuEventsManager.OpenCraftWindowWithItem(Rare[3]);
        Frames(2);
        var craft = MenuWindowsLoader.Load<CraftInventory>();
        craft.StartCraftKnife(); // one item is not enough
        Assert.Equal(before, Owned);
        // Rare[3] already lies on the table, so these four make five. Laying it down again must
        // neither fail nor fill a further place.
        foreach (var knife in Rare.Except([Rare[3]]).Take(4)) craft.EquipSkinForCraftCell(knife);
        craft.EquipSkinForCraftCell(Rare[3]); // it lies there already
        craft.StartCraftKnife();
        Seconds(1);
        // Five are taken and one is given as soon as crafting starts, hence four fewer, although
        // no event has been raised yet. That's what keeps the result for a player who leaves now.
        Assert.Equal(before - 4, Owned);
        Assert.Empty(heard);
        if (leaves) Pages.Open("Settings");
        Seconds(2);
        // Leaving skips the view of the new item but not the news that it was crafted.
        Assert.Equal(leaves ? ["crafted"] : ["seen", "crafted"], heard);
        Assert.Equal((before - 4, 1, false), (Owned, SaveManager.CRAFTED_KNIVES, craft.IsCraftProcess));
        Assert.Empty(Errors);
    }

    [Fact]
    public void An_emptied_place_of_the_table_names_nothing()
    {
        OpenWith(Rare);
        MenuEventsManager.OpenCraftWindowWithItem(Rare[0]);
        Frames(2);
        var table = Seen().OfType<Forge>().Single();
        // The whole table has just this one text, so the four empty places name nothing either.
        Assert.Equal([Rare[0].ItemName], Texts(table));
        Press(Key.X);
        Assert.Empty(Texts(table));
    }

    [Fact]
    public void Who_takes_a_knife_to_the_table_goes_back_to_his_knives()
    {
        OpenWith(Rare);
        Pages.Open(Page);
        Frames(2);
        MenuEventsManager.OpenCraftWindowWithItem(Rare[0]);
        Frames(2);
        Assert.Single(Seen().OfType<CraftSection>());
        // The way back has two steps: from the table to the list he came from, and from there to
        // the first page.
        Press(Key.Escape);
        Frames(2);
        Assert.Single(Seen().OfType<InventorySection>());
        Press(Key.Escape);
        Assert.Equal(0, Pages.CurrentIndex);
    }

    [Fact]
    public void Of_two_items_asked_for_the_later_one_is_shown_and_one_step_leads_back()
    {
        OpenWith(Rare);
        int closed = 0;
        MenuEventsManager.OnViewItemClose.Add(() => closed++);
        Pages.Open(Page);
        MenuEventsManager.ViewItem(Rare[0]);
        Frames(2);
        MenuEventsManager.ViewItem(Rare[1]);
        Seconds(.5f);
        Assert.Contains(Rare[1].ItemName, Texts(Pages.Current!));
        Press(Key.Escape);
        // The second item takes the place of the first instead of lying on top of it, so one
        // Escape returns to the list and the close event comes once.
        Assert.Equal((Page, 1), (Pages.CurrentName, closed));
        Assert.Empty(Errors);
    }
}
