using Brelvo.Game.Items;
using Brelvo.Game.MiniGames;
using Brelvo.Game.MiniGames.Betting;
using Brelvo.Game.MiniGames.Clicker;
using Brelvo.Game.MiniGames.Selling;
using Brelvo.Game.MiniGames.Windows;

namespace Brelvo.Rooms.Interface.Windows;

/// <summary>The small games are the real ones; only the player is invented.</summary>
sealed partial class Screens
{
    void BuildGames()
    {
        GiveGames();
        var page = pages.Children.OfType<SectionsPage>().First(p => p.Name == "Canvas Mini games");
        Slow.UnionWith(["sell", "selling", "album", "laboratory", "laboratory-complete", "artifacts", "collections", "buffs", "buffs-choose", "betting-runs"]);
        string[] sections = ["clicker", "betting", "sell", "deposits", "exchange", "album", "laboratory"];
        for (int i = 0; i < sections.Length; i++) { int at = i; All[sections[i]] = () => Turn(page, at); }

        var clicker = MenuWindowsLoader.Load<MiniGameClickerController>();
        All["clicker-taps"] = () => { All["clicker"](); clicker.Run(_ => TapOn(((ClickerSection)clicker.Object).Gem)); };
        All["clicker-good"] = () => { All["clicker"](); clicker.ShowWhatLasts(); };
        All["ascend"] = () => { All["clicker"](); MenuWindowsLoader.Open<AscentSureUI>(); };
        All["ascent"] = () => { All["clicker"](); MenuWindowsLoader.Open<AscentUI>(); };
        All["betting-runs"] = () =>
        {
            All["betting"]();
            var window = (BettingSection)MenuWindowsLoader.Load<StonksInitializer>().Object;
            foreach (var stake in window.Stakes) for (int i = 0; i < 5; i++) stake.More.Click();
            Chance.Seed(12);
            window.FirstFocus!.Submit();
        };
        All["selling"] = () =>
        {
            All["sell"]();
            var selling = MenuWindowsLoader.Load<SellItemsController>();
            selling.ForcePutItem(ItemsForSale.All().First(i => i.Count > 2).Item);
            ((SellSection)selling.Object).FirstFocus!.Submit();
        };
        All["laboratory-complete"] = () => { All["laboratory"](); SaveLaboratoryValues.COLLECTIONS_LEVEL[(int)ItemCollectionName.Simple] = 3; };
        All["artifacts"] = () => { All["laboratory"](); ((LaboratorySection)page.Strip._sections[6].sectionCanvasGroup!).Hear(Shortcut.Second); };
        All["collections"] = () => { All["laboratory"](); MenuWindowsLoader.Open<ChooseCollectionMenu>(); };
        All["buffs"] = () => { All["laboratory"](); MenuWindowsLoader.Open<PlayerBuffsWindow>(); };
        All["buffs-choose"] = () => { All["buffs"](); MenuWindowsLoader.Open<ChooseBuffItemWindow>().Show(SkinItemType.Knife, _ => { }); };
    }

    /// <summary>A finger that taps on, here and there.</summary>
    static async Task TapOn(Gem gem)
    {
        for (int i = 0; i < 24; i++)
        {
            await MainThread.RealSeconds(.16f);
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            Pointer.Press(gem.PixelBox.Center + new Vector2(cos, sin * .6f) * gem.PixelBox.Height * .2f, 1, PointerKind.Touch);
            Pointer.Release(1);
        }
    }

    static void GiveGames()
    {
        int[] levels = [63, 58, 41, 27, 11, 4];
        SaveManager.CLICKER_UPGRADES_BOUGHT = ClickerData.All.Upgrades.Zip(levels).ToDictionary(u => u.First.Id, u => u.Second);
        SaveManager.ASCENT_UPGRADES_BOUGHT = ClickerData.All.AscentUpgrades.Select((u, i) => (u.Id, i % 4)).ToDictionary();
        (SaveManager.COUPONS, SaveManager.COUPONS_ALL_TIME, SaveManager.ASCENT_ALL_LEVELS_EARNED_EXPERIENCE) = (4_820_000, 9_000_000, 8_814_000);
        (SaveManager.ASCENT_CURRENT_LEVELS, SaveManager.ASCENT_STORE_LEVELS, SaveManager.ASCENT_ALL_TIME_STORE_LEVELS, SaveManager.EXCHANGES_COUNT) =
            (3, 18, 36, 6);
        SaveDepositValues.DEPOSIT_PASSED_TIME = new() { ["short"] = 1800, ["medium"] = 4600 };
        SaveDepositValues.DEPOSIT_CHOOSED_INTEREST_RATE = new() { ["short"] = "1", ["medium"] = "1" };
        SaveLaboratoryValues.ARTIFACTS_LEVEL = new() { [1] = 1, [2] = 2 };
        ArtifactsController.Instance!.UpdateState();
        SaveLaboratoryValues.COLLECTIONS_LEVEL = new()
        {
            [(int)ItemCollectionName.Blizzard] = 1,
            [(int)ItemCollectionName.Gradient] = 3,
            [(int)ItemCollectionName.Lava] = 2,
        };
        SaveManager.CUSTOM_EQUIPMENT_BUFF = true;
        foreach (var owned in Samples.Knives) SaveManager.SAVED_SKINS_ID_DICTIONARY[owned.Item.ID] = owned.Count;
        foreach (var owned in Samples.Hands) SaveManager.SAVED_HANDS_SKINS_ID_DICTIONARY[owned.Item.ID] = owned.Count;
        foreach (int id in Samples.Knives.Concat(Samples.Hands).Select(o => o.Item.ID))
        {
            SaveManager.ALL_ITEMS_GOT_DICTIONARY.TryAdd(id, 1);
            if (id % 7 != 0) SaveManager.COLLECTED_IN_COLLECTION_ITEMS_ID.Add(id);
        }
    }
}
