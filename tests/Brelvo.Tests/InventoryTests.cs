/*
 * Checks what happens to the saved state when knives and hands are gained, worn and lost. The two
 * inventories are shared instances that work on static SaveManager dictionaries from item number
 * to count. Own replaces those dictionaries and initializes both inventories again, which a test
 * must do before it relies on its own set of items. Results are read from SaveManager, and the
 * equip events collect in a list.
 */
using Brelvo.Game.Items;

namespace Brelvo.Tests;

/// <summary>What the player owns, without any window around it.</summary>
public class InventoryTests : Fresh
{
    /// <summary>
    /// The first must be a number that no item has. The others must exist in the item data, where
    /// the first knife and the first hands are what a new save wears.
    /// </summary>
    const int Unknown = 12345, FirstKnife = 10501, SecondKnife = 10502, FirstHands = 1000;

    static readonly InventoryKnives Knives = InventoryKnives.Instance;
    static readonly InventoryHands Hands = InventoryHands.Instance;

    readonly List<string> _heard = [];

    /// <summary>
    /// The listeners come before the SaveManager, so that the equipping done while a new save is
    /// set up is heard too.
    /// </summary>
    public InventoryTests()
    {
        InventoryKnives.OnEquip.Add(() => _heard.Add("knife"));
        InventoryHands.OnEquipChanged.Add(() => _heard.Add("hands"));
        Live(new SaveManager());
        Frames(1);
    }

    /// <summary>
    /// Picks by rarity so that the tests need no further fixed numbers. It throws if the data has
    /// no such item, and gives the same one each time for the same arguments.
    /// </summary>
    static int Item(SkinItemRarity rarity, SkinItemType type = SkinItemType.Knife) =>
        ItemsInformationController.Asset.GetCombinedSkinInfos().First(i => i.SkinItemRarity == rarity && i.SkinItemType == type).ID;

    /// <summary>
    /// Without a second argument the saved hands stay as they are. The list of events is cleared
    /// last, because initializing may itself equip something. The order of the entries matters,
    /// since the first one left is what gets worn.
    /// </summary>
    void Own(Dictionary<int, int> knives, Dictionary<int, int>? hands = null)
    {
        SaveManager.SAVED_SKINS_ID_DICTIONARY = new(knives);
        if (hands != null) SaveManager.SAVED_HANDS_SKINS_ID_DICTIONARY = new(hands);
        Knives.Initialize();
        Hands.Initialize();
        _heard.Clear();
    }

    [Fact]
    public void A_new_player_has_something_in_his_hands()
    {
        Assert.Equal([FirstKnife, SecondKnife], SaveManager.SAVED_SKINS_ID_DICTIONARY.Keys);
        Assert.Equal(
            (FirstKnife, FirstKnife, FirstHands),
            (SaveManager.EQUIPED_SKIN_ID, SaveManager.EQUIPED_WEAPON_BUFF_SKIN, SaveManager.EQUIPED_GLOVES_SKIN_ID));
        Assert.Equal(["knife"], _heard);
    }

    [Fact]
    public void Favourites_stand_first_then_the_rarest()
    {
        int rare = Item(SkinItemRarity.Rare), legendary = Item(SkinItemRarity.Legendary), common = Item(SkinItemRarity.Common);
        Own(new() { [common] = 1, [rare] = 3, [legendary] = 1 });
        SaveManager.FAVORITES_EQUIPMENT_ID_LIST.AddRange([common, rare]);
        // The favourites were marked common first, yet rare leads: rarity also decides among
        // favourites. The legendary item comes last only because it is not marked. The other list
        // below ignores the marks.
        Assert.Equal([rare, common, legendary], Knives.GetSavedSkinsInfoSortedByRarityCollection().Select(i => i.ID));
        Assert.Equal([legendary, rare, common], Knives.GetAllSavedSkins().Select(i => i.ID));
    }

    [Fact]
    public void What_a_save_holds_at_a_wrong_place_is_dropped_and_the_rest_stays()
    {
        // One number is unknown and one belongs to hands, so only the second knife stays, with its
        // count of 4. The first knife, worn until now, is no longer owned, so the second is worn
        // instead.
        Own(new() { [Unknown] = 1, [SecondKnife] = 4, [FirstHands] = 2 });
        Assert.Equal(new() { [SecondKnife] = 4 }, SaveManager.SAVED_SKINS_ID_DICTIONARY);
        Assert.Equal(SecondKnife, SaveManager.EQUIPED_SKIN_ID);
    }

    [Fact]
    public void Who_loses_what_he_wears_wears_the_first_thing_left()
    {
        int last = Item(SkinItemRarity.Rare), gloves = Item(SkinItemRarity.Rare, SkinItemType.Hands);
        // The second knife is listed before the first, which shows that the order of the save
        // decides and not the lower number.
        Own(new() { [SecondKnife] = 1, [FirstKnife] = 1, [last] = 1 }, new() { [gloves] = 1 });
        Knives.EquipSkin(last);
        Hands.Equip(HandsType.Gloves, gloves);
        _heard.Clear();

        InventoryHelper.RemoveItemFromInventory(last);
        Assert.Equal((SecondKnife, SecondKnife), (SaveManager.EQUIPED_SKIN_ID, SaveManager.EQUIPED_CUSTOM_WEAPON_BUFF_SKIN));
        Assert.Equal(["knife"], _heard);

        // With the last pair gone, the first one comes back, and the bonus with it.
        InventoryHelper.RemoveItemFromInventory(gloves);
        Assert.Equal(
            (FirstHands, FirstHands, FirstHands),
            (SaveManager.EQUIPED_HANDS_SKIN_ID, SaveManager.EQUIPED_GLOVES_SKIN_ID, SaveManager.EQUIPED_HANDS_BUFF_SKIN));
        Assert.Contains("hands", _heard);
    }

    [Fact]
    public void A_pair_chosen_for_its_bonus_gives_it_no_longer_than_it_is_owned()
    {
        int knife = Item(SkinItemRarity.Rare), gloves = Item(SkinItemRarity.Rare, SkinItemType.Hands);
        // There are two of the knife, so losing one leaves its bonus in place and only losing the
        // last ends it. The bonus then falls to the second knife, which is worn, and not to the
        // first in the save.
        Own(new() { [FirstKnife] = 1, [SecondKnife] = 1, [knife] = 2 }, new() { [FirstHands] = 1, [gloves] = 1 });
        Knives.EquipSkin(SecondKnife);
        Hands.Equip(HandsType.Hands, FirstHands);
        (SaveManager.CUSTOM_EQUIPMENT_BUFF, SaveManager.EQUIPED_CUSTOM_WEAPON_BUFF_SKIN, SaveManager.EQUIPED_CUSTOM_HANDS_BUFF_SKIN) = (true, knife, gloves);

        InventoryHelper.RemoveItemFromInventory(knife);
        Assert.Equal(knife, SaveManager.EQUIPED_CUSTOM_WEAPON_BUFF_SKIN);
        InventoryHelper.RemoveItemFromInventory(knife);
        InventoryHelper.RemoveItemFromInventory(gloves);
        Assert.Equal((SecondKnife, FirstHands), (SaveManager.EQUIPED_CUSTOM_WEAPON_BUFF_SKIN, SaveManager.EQUIPED_CUSTOM_HANDS_BUFF_SKIN));
    }

    [Fact]
    public void Things_keep_the_order_in_which_they_came_and_only_as_many_go_as_there_are()
    {
        int third = Item(SkinItemRarity.Rare), fourth = Item(SkinItemRarity.Legendary);
        Knives.AddNewSkin(third, false);
        Knives.AddNewSkin(third, false);
        InventoryHelper.RemoveItemFromInventory(FirstKnife);
        Knives.AddMultipleSkins([ItemsInformationController.Asset.Find(fourth)!, ItemsInformationController.Asset.Find(FirstHands)!]);
        // Only two are owned, so asking for three removes none, as the count of 2 below shows.
        // Asking for exactly two later removes the whole entry.
        Knives.RemoveSkinWithoutReloadInventory(third, 3);
        Assert.Equal(new() { [SecondKnife] = 1, [third] = 2, [fourth] = 1 }, SaveManager.SAVED_SKINS_ID_DICTIONARY);
        // These counts tell what was ever received, so the first knife still has its 1 after it
        // was removed.
        Assert.Equal((2, 1), (SaveManager.ALL_ITEMS_GOT_DICTIONARY[third], SaveManager.ALL_ITEMS_GOT_DICTIONARY[FirstKnife]));
        Assert.Single(Errors); // the hands among the knives
        Knives.RemoveSkinWithoutReloadInventory(third, 2);
        // A plain .NET Dictionary may fill the place of a removed key with the next new one, which
        // would put the fourth item before the second knife. The keys are compared as a sequence
        // to rule that out.
        Assert.Equal([SecondKnife, fourth], SaveManager.SAVED_SKINS_ID_DICTIONARY.Keys);
    }
}
