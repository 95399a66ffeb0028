/*
 * Covers the way of a case from purchase to item: the draw by rarity, the price, the hourly free
 * case and the reel that shows the drop. Some tests call CaseOpener, CaseInventory and CaseStore
 * directly; others first call Open for the real menu, then click, press keys and let time pass.
 * State lives in the static SaveManager: with the reel, opening takes the case and notes the drop
 * in CASE_DROPS, and the item joins the player's own when the reel ends or is left. Many tests
 * therefore compare Owned before and after.
 */
using Brelvo.Engine.Storage;
using Brelvo.Game.Cases;
using Brelvo.Game.Cases.Windows;
using Brelvo.Game.Items;
using Brelvo.Game.Items.Widgets;
using Brelvo.Game.Services.Adverts;

namespace Brelvo.Tests;

/// <summary>Buying cases and opening them, by rule and in the real menu.</summary>
public class CaseOpeningTests : OpenMenu
{
    /// <summary>
    /// A clock that stands still at noon plus the given seconds, so that time moves only when a
    /// test puts another one in its place.
    /// </summary>
    sealed class Noon(double seconds) : TimeProvider
    {
        public override DateTimeOffset GetUtcNow() => new DateTimeOffset(2026, 5, 1, 12, 0, 0, default).AddSeconds(seconds);
    }

    /// <summary>
    /// Holds one item of each rarity in the order of the enum, so that an index into ContainedItems
    /// picks a rarity; index 6 is ExceedinglyRare.
    /// </summary>
    static readonly CaseInfo All = Sold(
        404,
        Enum.GetValues<SkinItemRarity>().Select(r => ItemsInformationController.Asset.GetCombinedSkinInfos().First(
            i => i.SkinItemRarity == r)));

    static CaseInfo Sold(int id, IEnumerable<SkinInfo> items, int cost = 250) =>
        new() { ID = id, Key = "drifter", MaterialTypeAssetReference = "Finishes/simple/iron/0", Cost = cost, ContainedItems = [.. items] };

    /// <summary>
    /// Adds up copies and not kinds, so a duplicate drop still raises it by one.
    /// </summary>
    static int Owned => SaveManager.SAVED_SKINS_ID_DICTIONARY.Values.Sum() + SaveManager.SAVED_HANDS_SKINS_ID_DICTIONARY.Values.Sum();

    /// <summary>
    /// With every rarity in the case, Common fills the range up to .431 and ExceedinglyRare begins
    /// at .9871. That is why .43 and .44 differ, and why .99 gives the rarest, but only once more
    /// than ten cases have been opened. A value of exactly 1 lies in no range and falls back to
    /// Common.
    /// </summary>
    [Theory]
    [InlineData(10, .99f, SkinItemRarity.Common)]
    [InlineData(11, .99f, SkinItemRarity.ExceedinglyRare)]
    [InlineData(11, .43f, SkinItemRarity.Common)]
    [InlineData(11, .44f, SkinItemRarity.Uncommon)]
    [InlineData(11, 1f, SkinItemRarity.Common)]
    public void A_place_between_0_and_1_is_a_rarity(int opened, float value, SkinItemRarity rarity) =>
        Assert.Equal(rarity, CaseOpener.GetRandomSkinType(All, value, opened));

    [Fact]
    public void On_a_boundary_the_next_rarity_begins()
    {
        // A range includes its lower end and excludes its upper one, so Common's own chance is
        // already Uncommon.
        Assert.Equal(SkinItemRarity.Uncommon, CaseOpener.GetRandomSkinType(All, All.GetDropChance(SkinItemRarity.Common), 11));
        // Only one case has been opened here, yet the rule that holds the rarest back gives way
        // when there is nothing else to draw.
        var rarest = Sold(405, [All.ContainedItems[6]]);
        Assert.Equal(SkinItemRarity.ExceedinglyRare, CaseOpener.GetRandomSkinType(rarest, .5f, 1)); // it holds nothing else
    }

    [Theory, InlineData(5, 5), InlineData(4, 0)]
    public void Five_cases_give_five_items_or_nothing_happens(int owned, int items)
    {
        Open();
        int before = Owned, told = 0;
        MenuEventsManager.OnCaseOpenedAndItemCollected.Add(() => told++);
        SaveManager.SAVED_CASES_DICTIONARY = new() { [1] = owned };
        // All or nothing: with four cases none is spent and no event comes; with five there is one
        // event for the whole lot.
        CaseInventory.OpenMultipleCase(1, 5);
        Assert.Equal((items, items, items > 0 ? 1 : 0, items == 0), (Owned - before, SaveManager.CASES_OPENED, told, CaseInventory.ContainsInInventory(1)));
    }

    [Fact]
    public void A_case_without_contents_is_not_lost()
    {
        CasesData.AllCases.Add(Sold(405, []));
        SaveManager.SAVED_CASES_DICTIONARY = new() { [405] = 1 };
        // The contents must be checked before the case is taken and counted, or the failure would
        // cost the player his case.
        Assert.Throws<InvalidDataException>(() => CaseInventory.OpenCase(405));
        Assert.Equal((1, 0), (CaseInventory.CountCasesInInventoryByID(405), SaveManager.CASES_OPENED));
    }

    [Fact]
    public void Of_two_equal_new_items_only_one_is_new()
    {
        // Stands for drops that were drawn but not yet handed over. The first copy makes the item
        // known, so the second is no longer new; handing them over empties the list, as the second
        // call shows.
        SaveManager.CASE_DROPS = [All.ContainedItems[2].ID, All.ContainedItems[2].ID, All.ContainedItems[3].ID];
        Assert.Equal([true, false, true], CaseOpener.GetRewardAfterScroll(false).Select(r => r.IsNew));
        Assert.Empty(CaseOpener.GetRewardAfterScroll(false));
    }

    [Theory, InlineData(249, 249, 0), InlineData(250, 0, 1)]
    public void A_case_costs_its_price(int balance, int left, int cases)
    {
        int bought = 0, refused = 0;
        CaseStore.OnBuyCase.Add(() => bought++);
        CaseStore.OnBuyCaseFailed.Add(() => refused++);
        // The inventory reports an ID that isn't in AllCases as wrong, so the case must be listed
        // before it is bought.
        CasesData.AllCases.Add(All);
        SaveManager.CURRENCY_LONG = balance;
        CaseStore.BuyCase(All);
        Assert.Equal((left, cases, cases, 1 - cases), (SaveManager.CURRENCY_LONG, CaseInventory.CountCasesInInventoryByID(404), bought, refused));
        Assert.Empty(Errors);
    }

    [Theory, InlineData(0, 1), InlineData(1, 0)]
    public void Who_has_a_case_of_the_pass_opens_it_undisturbed(int owned, int offers)
    {
        DebugParameters.Build = DebugParameters.Build with { Purchases = true };
        int offered = 0;
        MenuEventsManager.OnPremiumNeed.Add(() => offered++);
        var ofPass = CasesData.AllCases.First(c => c.CaseTypeValue == CaseInfo.CaseType.Premium);
        if (owned > 0) CaseInventory.AddMultipleCasesToInventory(ofPass, owned);
        CaseStore.OpenCaseWindow(ofPass);
        Assert.Equal(offers, offered);
    }

    [Fact]
    public void The_free_case_comes_once_an_hour_and_is_the_one_that_was_asked_for()
    {
        var free = CasesData.AllCases.First(c => c.CaseTypeValue == CaseInfo.CaseType.RewardedAds);
        Clock.World = new Noon(0);
        CaseStore.BuyCase(free);
        // Another case is on show by the time the advert pays out; the reward must still be the
        // case that BuyCase was called for.
        CaseStore.OpenCaseWindow(CasesData.AllCases[0]);
        RewardedAdsController.OnEarnedReward!();
        Assert.Equal([free.ID], SaveManager.SAVED_CASES_DICTIONARY.Keys);
        // The hour is counted from the reward and its end is inclusive: 3599 seconds are too few,
        // 3600 are enough.
        Assert.False(CaseStore.IsOffered(free, Clock.Utc.AddSeconds(3599)));
        Assert.True(CaseStore.IsOffered(free, Clock.Utc.AddSeconds(3600)));
    }

    [Fact]
    public void The_window_offers_the_next_free_case_by_itself()
    {
        // The clock must stand still before the time of the last free case is taken from it, or
        // the button might already read less than a full hour.
        Clock.World = new Noon(0);
        Open(progress: () => SaveManager.LAST_OPEN_FREE_CASE = Clock.Utc);
        CaseStore.OpenCaseWindow(CasesData.AllCases.First(c => c.CaseTypeValue == CaseInfo.CaseType.RewardedAds));
        Frames(2);
        Assert.False(ButtonOf("01:00:00").Interactable);
        // The window isn't opened again, so the button has to notice the new time by itself.
        Clock.World = new Noon(3600);
        Frames(2);
        Assert.True(ButtonOf("Free for an advert").Interactable);
    }

    [Fact]
    public void Who_points_at_a_case_of_secrets_learns_none_of_them()
    {
        var secrets = CasesData.AllCases.Find(c => c.ContainedItems.All(i => i.SecretItem))!;
        Open(3);
        MenuWindowsLoader.Open<CaseShopSection>();
        Frames(2);
        var cell = Seen().OfType<ItemFrame>().Single(c => Texts(c).Contains(secrets.Name));
        Focus.Set(cell, true);
        // Focus rests on the cell for three seconds, long enough for a delayed preview to show up
        // if there were one.
        Seconds(3);
        Assert.Null(cell.Item);
        Assert.Empty(Errors);
    }

    [Fact]
    public void Nothing_tells_the_drop_before_the_reel_stops_under_it()
    {
        Open(progress: () => (SaveManager.SAVED_CASES_DICTIONARY, SaveSettingsValues.CASES_OPENING_SPEED) = (new() { [1] = 2 }, 2));
        int before = Owned;
        CaseStore.OpenCaseWindow(CasesData.GetCaseInfoByID(1)!);
        Frames(2);
        ButtonOf("Open").Click();
        // Just short of the two seconds the reel takes: the case is already gone from the
        // inventory, but the item isn't there yet.
        Seconds(1.8f);
        Assert.Equal((true, before, 1), (CaseStore.IsScrollingCase, Owned, CaseInventory.CountCasesInInventoryByID(1)));
        Press(Key.Escape);
        // Neither leaving nor opening the second case may work while the reel runs, so its count
        // stays at 1.
        CaseInventory.OpenCase(1);
        Assert.Equal((CaseUI.Panel, 1), (Pages.CurrentName, CaseInventory.CountCasesInInventoryByID(1)));

        int drop = SaveManager.CASE_DROPS.Single(), got = 0;
        // The drop may be a knife or a pair of hands, so both inventories are listened to.
        InventoryKnives.OnDropItem.Add(i => got = i.ID);
        InventoryHands.OnDropItem.Add(i => got = i.ID);
        Seconds(2);
        Assert.Equal((false, before + 1, drop), (CaseStore.IsScrollingCase, Owned, got));
    }

    [Fact]
    public void A_key_pressed_again_and_again_opens_nothing_over_the_reel()
    {
        Open(progress: () => SaveManager.SAVED_CASES_DICTIONARY = new() { [1] = 1 });
        CaseInventory.ShowCase(1);
        Seconds(1);
        Press(Key.Enter, Key.Enter, Key.Enter, Key.Enter);
        Seconds(1);
        Assert.Equal((true, CaseUI.Panel, false), (CaseStore.IsScrollingCase, Pages.CurrentName, MenuWindowsLoader.Instance!.IsAnyOpen));
    }

    [Fact]
    public void Five_cases_need_no_reel()
    {
        Open(progress: () => SaveManager.SAVED_CASES_DICTIONARY = new() { [1] = 5 });
        CaseInventory.ShowCase(1);
        Frames(2);
        ButtonOf("Open five").Click();
        Frames(2);
        Assert.Equal((false, 5), (CaseStore.IsScrollingCase, Seen().OfType<MultipleCaseOpenItem>().Count(c => !c.IsOpened)));
    }

    [Fact]
    public void Who_leaves_while_the_reel_runs_has_his_item_and_can_open_the_next()
    {
        Open(progress: () => SaveManager.SAVED_CASES_DICTIONARY = new() { [1] = 2 });
        int before = Owned;
        CaseInventory.ShowCase(1);
        Frames(2);
        CaseInventory.OpenCase(1);
        Seconds(1);
        // Leaving by code, unlike Escape, does get away from the reel; the item must then be
        // handed over at once.
        Pages.OpenFirst();
        Assert.Equal((false, before + 1), (CaseStore.IsScrollingCase, Owned));
        // The case page is no longer shown, so no reel is started and the item arrives within the
        // call.
        CaseInventory.OpenCase(1);
        Assert.Equal(before + 2, Owned);
    }

    [Fact]
    public void A_reel_that_was_left_ends_no_later_one()
    {
        Open(progress: () => SaveManager.SAVED_CASES_DICTIONARY = new() { [1] = 2 });
        CaseInventory.ShowCase(1);
        Frames(2);
        CaseInventory.OpenCase(1);
        Seconds(3);
        Pages.OpenFirst();
        CaseInventory.ShowCase(1);
        Frames(2);
        CaseInventory.OpenCase(1);
        // A reel takes between 5.5 and 8.5 seconds here. The first was left after 3, so its own
        // end would have come due by now; had it not been cancelled, it would have stopped the
        // second reel and paid out its drop.
        Seconds(5.5f);
        Assert.Equal((true, 1), (CaseStore.IsScrollingCase, SaveManager.CASE_DROPS.Count));
        Seconds(3);
        Assert.False(CaseStore.IsScrollingCase);
    }

    [Theory, InlineData(1), InlineData(5)]
    public void Who_opens_his_last_cases_with_a_key_does_not_buy_the_next_with_it(int count)
    {
        Open(progress: () =>
        {
            // Marked as done so that no tutorial gets between the key presses and the buttons.
            SaveManager.TUTORIALS_COMPLETED.AddRange(["cases", "Shop swipe menu"]);
            (SaveManager.SAVED_CASES_DICTIONARY, SaveSettingsValues.CASES_OPENING_SPEED, SaveManager.CURRENCY_LONG) = (new() { [1] = count }, 2, 9000);
        });
        CaseInventory.ShowCase(1);
        Seconds(1);
        if (count > 1) Press(Key.Down, Key.Down); // the first only shows the ring
        Press(Key.Enter);
        Seconds(5);
        Press(Key.Escape);
        Seconds(1);
        // After the last case the same place could offer a purchase, and the balance would be
        // enough for one. The untouched 9000 shows that the key didn't buy.
        Press(Key.Enter, Key.Enter);
        Assert.Equal((count, 9000), (SaveManager.CASES_OPENED, SaveManager.CURRENCY_LONG));
    }

    [Fact]
    public void Who_buys_his_first_case_opens_it_with_the_next_press()
    {
        Open(4, () => SaveManager.CURRENCY_LONG = 90_000);
        var chosen = CasesData.GetCaseInfoByID(3)!;
        CaseInventory.ShowCase(3);
        Seconds(1);
        Focus.Set(ButtonOf("Buy"));
        // The first press buys and the second opens, so the focus has to find its way from one
        // button to the other; the price must be paid just once.
        Press(Key.Enter, Key.Enter);
        Assert.Equal((1, 90_000 - chosen.Cost), (SaveManager.CASES_OPENED, SaveManager.CURRENCY_LONG));
    }

    [Theory, InlineData(1), InlineData(2)]
    public void Whatever_the_player_does_each_case_gives_one_item(int seed)
    {
        Open(8, () =>
            (SaveManager.SAVED_CASES_DICTIONARY, SaveSettingsValues.CASES_OPENING_SPEED, SaveManager.CURRENCY_LONG) =
                (new() { [1] = 99, [3] = 99 }, 2, 20_000));
        int before = Owned;
        Action[] deeds =
        [
            () => CaseInventory.ShowCase(1),
            () => CaseInventory.ShowCase(3),
            () => CaseInventory.OpenCase(1),
            () => CaseInventory.OpenCase(3),
            () => CaseInventory.OpenMultipleCase(1, 5),
            () => CaseStore.BuyCase(CasesData.GetCaseInfoByID(3)!),
            () => Press(Key.Escape),
            () => Pages.Open("Equipment swipe menu"),
            () => Seconds(.1f),
            () => Seconds(1),
            () => Seconds(4),
        ];
        // The seed makes a failing sequence repeatable.
        var dice = new Random(seed);
        for (int i = 0; i < 100; i++)
        {
            deeds[dice.Next(deeds.Length)]();
            Frames(1);
        }
        // Longer than the two-second reel, so that a case opened by the last deed is settled
        // before counting.
        Seconds(4);
        // The invariant behind the whole test: as many items gained as cases opened, however
        // openings, purchases and departures overlap.
        Assert.Equal((false, SaveManager.CASES_OPENED), (CaseStore.IsScrollingCase, Owned - before));
        Assert.Empty(Errors);
    }

    [Fact]
    public void A_program_that_ends_while_the_reel_runs_loses_no_item()
    {
        string folder = Directory.CreateTempSubdirectory("cases").FullName;
        UserFolder.Path = folder;
        Open(progress: () => SaveManager.SAVED_CASES_DICTIONARY = new() { [1] = 2 });
        int before = Owned;
        CaseInventory.ShowCase(1);
        Seconds(3); // so that the file is free to be written
        CaseInventory.OpenCase(1);
        Seconds(1);

        BeginAnew();
        // A write may still be under way; it has to end before the new SaveManager reads the file.
        SafeFile.Finish();
        UserFolder.Path = folder;
        Live(new SaveManager());
        Seconds(1);
        // The drop was saved when the case was opened, so loading hands over what the reel no
        // longer could, and clears the list.
        Assert.Equal((before + 1, 1, 0), (Owned, CaseInventory.CountCasesInInventoryByID(1), SaveManager.CASE_DROPS.Count));
        SafeFile.Finish();
        Directory.Delete(folder, true);
    }

    [Theory, InlineData(2), InlineData(10)]
    public void The_reel_stops_with_the_drop_under_its_line(float seconds)
    {
        MainThread.Enter(); // pictures are waited for as in the game
        SaveSettingsValues.CASES_OPENING_SPEED = seconds;
        var reel = new CaseReel { Place = Anchor.Fill };
        Scenes.Current.Add(new Canvas { Children = { reel } });
        var items = All.ContainedItems;
        for (int seed = 0; seed < 100; seed++)
        {
            Chance.Seed(seed);
            var drop = items[seed % items.Count];
            bool ended = false;
            // Steps of 5 through eight items run 0, 5, 2, 7, 4, 1, 6, 3, so every item passes by
            // and neighbours differ.
            reel.CreateItemsInCase(All, [.. Enumerable.Range(0, CaseTuning.All.GenerateItemIdsCount).Select(i => items[i * 5 % items.Count])], drop);
            reel.AnimateReelScroll(() => ended = true);
            // One frame more than the scroll lasts: 9 frames of a quarter second for 2 seconds, 41
            // for 10.
            Frames((int)(seconds / .25f) + 1, .25f);
            float line = reel.PixelBox.Center.X;
            // Cells are named after their item's ID; the one whose centre is nearest the reel's
            // own must be the drop.
            Assert.Equal($"{drop.ID}", Seen(reel).OfType<ItemFrame>().MinBy(c => MathF.Abs(c.PixelBox.Center.X - line))!.Name);
            // The end may be told a little after the reel stands still, within two seconds.
            Frames(8, .25f);
            Assert.True(ended);
        }
    }

    [Fact]
    public void Its_ticks_draw_apart()
    {
        var ticks = new ReelTicks(6);
        List<float> times = [];
        for (int i = 0; i < 600; i++) if (ticks.Pass(.01f)) times.Add(i * .01f);
        var apart = times.Zip(times.Skip(1), (a, b) => b - a).ToList();
        Assert.InRange(apart[0], .1f, .12f);
        Assert.InRange(apart[^1], .29f, .35f);
        // Times are sampled in steps of .01, so a gap may seem one step shorter than the one
        // before without the ticks speeding up.
        Assert.True(apart.Zip(apart.Skip(1)).All(p => p.Second >= p.First - .011f));
    }
}
