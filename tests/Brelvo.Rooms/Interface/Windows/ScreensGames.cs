using Brelvo.Game.Cases;
using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Items;
using Brelvo.Game.MiniGames;
using Brelvo.Game.MiniGames.Clicker;
using Brelvo.Game.MiniGames.Windows;

namespace Brelvo.Rooms.Interface.Windows;

/// <summary>The small games. The data are real, the player is invented.</summary>
sealed partial class Screens
{
    /// <summary>For pictures: what runs by itself stands still.</summary>
    public static bool IsStill { get; private set; }

    void BuildGames()
    {
        var (betting, sell, deposits, exchange, album, laboratory) =
            (new BettingSection(), new SellSection(), new DepositsSection(), new ExchangeSection(), new AlbumSection(), new LaboratorySection());
        var page = new SectionsPage("Small games", "menu.games", betting, sell, deposits, exchange, album, laboratory);
        pages.Children.Add(page);
        Slow.UnionWith(["sell", "selling", "album", "laboratory", "laboratory-complete", "artifacts", "buffs"]);
        BuildClicker();
        All["betting"] = () => { IsStill = false; Turn(page, 0); _ = new BettingSample(betting); };
        All["betting-runs"] = () => { Turn(page, 0); IsStill = true; new BettingSample(betting).Run(10.2f); };
        All["sell"] = () => { IsStill = false; Turn(page, 1); new SellSample(sell).Put(24, 3); };
        All["selling"] = () => { Turn(page, 1); IsStill = true; new SellSample(sell).Run(24, 3); };
        All["deposits"] = () => { Turn(page, 2); ShowDeposits(deposits, [1, 1, 0]); };
        All["exchange"] = () => { Turn(page, 3); ShowExchange(exchange, 21, 6); };
        All["album"] = () => { Turn(page, 4); ShowAlbum(album, ItemCollectionName.Lava); };
        BuildLaboratory(page, laboratory);
        WhenOpened(page, () => { foreach (string name in (string[])["betting", "sell", "deposits", "exchange", "album", "laboratory"]) All[name](); });
    }

    void BuildClicker()
    {
        var page = pages.Children.OfType<SectionsPage>().First(p => p.Name == "Canvas Mini games");
        int[] levels = [63, 58, 41, 27, 11, 4];
        SaveManager.CLICKER_UPGRADES_BOUGHT = ClickerData.All.Upgrades.Zip(levels).ToDictionary(u => u.First.Id, u => u.Second);
        SaveManager.ASCENT_UPGRADES_BOUGHT = ClickerData.All.AscentUpgrades.Select((u, i) => (u.Id, i % 4)).ToDictionary();
        (SaveManager.COUPONS, SaveManager.COUPONS_ALL_TIME, SaveManager.ASCENT_ALL_LEVELS_EARNED_EXPERIENCE) = (4_820_000, 9_000_000, 8_814_000);
        (SaveManager.ASCENT_CURRENT_LEVELS, SaveManager.ASCENT_STORE_LEVELS, SaveManager.ASCENT_ALL_TIME_STORE_LEVELS) = (3, 18, 36);

        var clicker = page.Children.OfType<ClickerSection>().First();
        All["clicker"] = () => Turn(page, 0);
        All["clicker-taps"] = () =>
        {
            All["clicker"]();
            // A finger that taps on, here and there.
            clicker.Add(new WhileActive(life => life.Run(async _ =>
            {
                for (int i = 0; i < 9; i++)
                {
                    await MainThread.RealSeconds(.16f);
                    var (sin, cos) = MathF.SinCos(i * 2.4f);
                    Pointer.Press(clicker.Gem.PixelBox.Center + new Vector2(cos, sin * .6f) * clicker.Gem.PixelBox.Height * .2f, 1, PointerKind.Touch);
                    Pointer.Release(1);
                }
            })));
        };
        All["clicker-good"] = () => { All["clicker"](); clicker.Hear(Shortcut.Second); };
        All["ascend"] = () => { All["clicker"](); MenuWindowsLoader.Open<AscentSureUI>(); };
        All["ascent"] = () => { All["clicker"](); MenuWindowsLoader.Open<AscentUI>(); };
    }

    static void ShowDeposits(DepositsSection window, int[] chosen)
    {
        var data = DataFile.Read<DepositsData>("minigames/deposits.jsonc");
        DepositLook[] states = [DepositLook.Ready, DepositLook.Running, DepositLook.Free];
        Fill();
        window.OnRate = (id, rate) => { chosen[Array.FindIndex(data.Slots, s => s.Id == id)] = rate; Fill(); };
        window.OnUse = id => { int i = Array.FindIndex(data.Slots, s => s.Id == id); states[i] = states[i] == DepositLook.Free ? DepositLook.Running : DepositLook.Free; Fill(); };

        void Fill() => window.Show([.. data.Slots.Select((s, i) => new ShownDeposit(s.Id, $"deposits.{s.Id}", s.Seconds, [.. s.Rates.Select(r => (r.Percent, r.Stake, r.Pass))], chosen[i], states[i], .64f))], 528460, false, data.Advert.Percent);
    }

    static void ShowExchange(ExchangeSection window, long levels, int made)
    {
        var data = DataFile.Read<ExchangeData>("minigames/exchange.jsonc");
        Fill();
        window.OnExchange = () => { levels -= Price(made++); Fill(); };

        long Price(int at) => (long)(data.Price * Math.Pow(1 + data.Growth, at));
        void Fill() => window.Show([.. Enumerable.Range(made, 9).Select(Price)], data.Coins + 5000, levels, made, 5000);
    }

    static void ShowAlbum(AlbumSection window, ItemCollectionName now)
    {
        var owned = Samples.Knives.Concat(Samples.Hands).Select(o => o.Item.ID).ToHashSet();
        var all = ItemsInformationController.Asset.GetCombinedSkinInfos().ToLookup(i => i.CollectionName);
        var put = owned.Where(id => id % 7 != 0).ToHashSet();
        window.OnTurn = name => { now = name; Fill(); };
        window.OnPutIn = item => { put.Add(item.ID); Fill(); };
        Fill();

        AlbumState State(SkinInfo item) => put.Contains(item.ID) ? AlbumState.Collected : owned.Contains(item.ID) ? AlbumState.Waiting : AlbumState.Missing;
        void Fill()
        {
            var names = UpgradeCollectionsInformation.Asset.UpgradesInfoList.Select(c => c!.CollectionName);
            window.ShowPages([.. names.Select(n => new AlbumPage(n, all[n].Count(i => put.Contains(i.ID)), all[n].Count(), all[n].Any(i => State(i) == AlbumState.Waiting)))], now);
            var items = all[now].Select(i => (i, State(i))).OrderBy(i => i.Item2 == AlbumState.Missing).ThenByDescending(i => i.i.SkinItemRarity).ToList();
            window.Show(now, items, Way(items.Count(i => i.Item2 == AlbumState.Collected) / (float)items.Count, 1).Where((_, i) => i is 1 or 3 or 4 or 5));
        }
    }

    void BuildLaboratory(SectionsPage page, LaboratorySection window)
    {
        var data = UpgradeCollectionsInformation.Asset;
        var artifacts = ArtifactsController.AllArtifacts;
        var items = ItemsInformationController.Asset.GetCombinedSkinInfos().ToList();
        var views = data.UpgradesInfoList.Select((c, i) => new ResearchView(c!.CollectionName, i switch { 0 or 7 => 3, 2 => 1, 5 => 2, _ => 0 }, [Lines(c.BuffLevel1Values), Lines(c.BuffLevel2Values), [Mega(c.Level3MegaBuff)]])).ToList();
        var now = views[2];
        bool[] placed = [true, true, true, true, false, false, false];

        All["laboratory"] = () => { Turn(page, 5); now = views[2]; Research(); };
        All["laboratory-complete"] = () => { Turn(page, 5); now = views[0]; Research(); };
        All["artifacts"] = () => { Turn(page, 5); Make(2); };
        All["collections"] = () => { All["laboratory"](); Show(new CollectionsWindow(views, view => { now = view; Close(); Research(); })); };
        All["buffs"] = () =>
        {
            All["laboratory"]();
            var buffs = new BuffsWindow();
            Show(buffs);
            buffs.Show(Samples.Knives.First(k => k.Item.CollectionName == ItemCollectionName.Lava).Item, 3, Samples.Hands.First(k => k.Item.CollectionName == ItemCollectionName.Blizzard).Item, 1,
                [.. Figures3((BuffType.EarnSurfcoins, "+38 %"), (BuffType.EarnLikes, "+15 %"), (BuffType.Speed, "+0 %"), (BuffType.Acceleration, "+20 %"), (BuffType.JumpHeight, "+10 %"), (BuffType.Gravitation, "-0 %"), (BuffType.ShotDistance, "7.20 m"))], [Mega(MegaBuffType.JumpReloadAnySurface)], true, true);
        };
        window.OnChange = () => All["collections"]();
        window.OnBuffs = () => All["buffs"]();
        window.OnKind = kind => { if (kind == 0) Research(); else Make(2); };
        window.OnArtifact = Make;

        IEnumerable<BuffLine> Figures3(params (BuffType Type, string Value)[] figures) => figures.Select(f => Line(f.Type, f.Value));
        List<BuffLine> Lines(List<BuffValue> buffs) => [.. buffs.Select(b => Line(b.buffType, b.buffType == BuffType.Gravitation ? $"-{b.value:0} %" : $"+{b.value:0} %"))];
        BuffLine Line(BuffType type, string value) { var view = data.GetBuffViewInfo(type); return new(view.Icon, view.buffNameLocalization, value); }
        BuffLine Mega(MegaBuffType type) { var view = data.GetMegaBuffViewInfo(type); return new(view.Icon, view.buffNameLocalization); }
        void Research()
        {
            window.Recipe.OnCell = i => { placed[i] = !placed[i]; Research(); };
            var recipe = now.IsComplete ? [] : Cells(data.GetCollectionUpgradeInfo(now.Collection).Recipe[now.Level]);
            int price = now.IsComplete ? 0 : data.GetCollectionUpgradeInfo(now.Collection).Prices[now.Level];
            window.Show(now, recipe, price, price * 4 / 5, 328460, false);
        }
        void Make(int id)
        {
            window.Recipe.OnCell = i => { placed[i] = !placed[i]; Make(id); };
            window.Show([.. artifacts.Select(a => new ArtifactView(a.ID, a.Icon, a.ItemName, a.LocalizationDescription, a.ID == 1 ? 2 : 1, CasePicture.Of(CasesData.AllCases.First(c => c.TechName == a.Case)), a.CaseCountUpgradeCost, 2 + a.ID / 2))], id, Cells(artifacts.First(a => a.ID == id).CellDifficultiesLevel1));
        }
        // As the rules draw them: no item twice, and always the same ones.
        List<(SkinInfo, RecipeState)> Cells(List<SkinDifficultyCraftType> recipe)
        {
            var chance = new Random(5);
            var cells = new List<SkinInfo>();
            foreach (var cell in recipe)
            {
                var pool = cell.HardSet ? [cell.RecipeSkinInfo!] : items.Where(i => i.SkinDifficulty == cell.Difficulty && i.CanBeInRecipes && !cells.Contains(i)).ToList();
                cells.Add(pool[chance.Next(pool.Count)]);
            }
            return [.. cells.Select((item, i) => (item, i == 5 ? RecipeState.Missing : placed[i] ? RecipeState.Placed : RecipeState.Ready))];
        }
    }
}
