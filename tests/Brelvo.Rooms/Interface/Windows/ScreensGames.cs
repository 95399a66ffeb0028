using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Items;
using Brelvo.Game.MiniGames;
using Brelvo.Game.MiniGames.Windows;

namespace Brelvo.Rooms.Interface.Windows;

/// <summary>The small games. The data are real, the player is invented.</summary>
sealed partial class Screens
{
    /// <summary>For pictures: what runs by itself stands still.</summary>
    public static bool IsStill { get; private set; }

    void BuildGames()
    {
        var (clicker, betting, sell, deposits, exchange, album, laboratory) =
            (new ClickerSection(), new BettingSection(), new SellSection(), new DepositsSection(), new ExchangeSection(), new AlbumSection(), new LaboratorySection());
        var page = new SectionsPage("Canvas Mini games", "menu.games", clicker, betting, sell, deposits, exchange, album, laboratory);
        pages.Children.Add(page);
        Slow.UnionWith(["sell", "selling", "album", "laboratory", "laboratory-complete", "artifacts", "buffs"]);
        BuildClicker(page, clicker);
        All["betting"] = () => { IsStill = false; Turn(page, 1); _ = new BettingSample(betting); };
        All["betting-runs"] = () => { Turn(page, 1); IsStill = true; new BettingSample(betting).Run(10.2f); };
        All["sell"] = () => { IsStill = false; Turn(page, 2); new SellSample(sell).Put(24, 3); };
        All["selling"] = () => { Turn(page, 2); IsStill = true; new SellSample(sell).Run(24, 3); };
        All["deposits"] = () => { Turn(page, 3); ShowDeposits(deposits, [1, 1, 0]); };
        All["exchange"] = () => { Turn(page, 4); ShowExchange(exchange, 21, 6); };
        All["album"] = () => { Turn(page, 5); ShowAlbum(album, ItemCollectionName.Lava); };
        BuildLaboratory(page, laboratory);
        WhenOpened(page, () => { foreach (string name in (string[])["betting", "sell", "deposits", "exchange", "album", "laboratory", "clicker"]) All[name](); });
    }

    void BuildClicker(SectionsPage page, ClickerSection clicker)
    {
        var data = DataFile.Read<ClickerData>("minigames/clicker.jsonc");
        int[] levels = [63, 58, 41, 27, 11, 4, 0, 0, 0, 0, 0];
        var (coupons, tap) = (4_820_000d, 0d);
        ClickerView View() => new(coupons, 12400, .36, 3, 18, 186000, 300000, 744000);

        All["clicker"] = () => { Turn(page, 0); Fill(); };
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
        clicker.ShowEffects(new("energy", "clicker.quick_fingers", "+75 %", .6f), new("clock", "clicker.long_evening", "+40 %", 1), new("star", "clicker.lucky_hit", "3 %", 0));
        clicker.Gem.OnTap = at => { coupons += tap; clicker.Gem.Say(at, "+" + ClickerSection.Write(tap)); clicker.Gem.Fly(at, 1); clicker.Refresh(View()); };
        clicker.OnBuy = id =>
        {
            int i = Array.FindIndex(data.Upgrades, u => u.Id == id);
            if (i < 0) return;
            coupons -= data.Upgrades[i].Price(levels[i]++);
            Fill();
        };
        clicker.OnAscend = () => All["ascend"]();
        All["ascend"] = () => { All["clicker"](); Show(AscentWindows.Sure(3, .39, () => All["ascent"]())); };
        All["ascent"] = () => { Close(); All["clicker"](); Show(AscentWindows.Between(21, .39, 60000, Close, Close)); };

        void Fill()
        {
            tap = data.Upgrades[0].Income(levels[0]);
            clicker.Show(View(), [.. data.Upgrades.Select((u, i) => Upgrade(u, levels[i], i))], [.. data.AscentUpgrades.Select((u, i) => Lasting(u, i % 4))]);
        }
    }

    static UpgradeView Upgrade(ClickerUpgrade u, int level, int number)
    {
        var next = u.After(level);
        string more = next == null ? "" : Put("clicker.jump", $"{next.Income / u.At(level).Income:0}", next.From);
        string earns = Put(u.Click ? "clicker.a_tap" : "clicker.a_second", ClickerSection.Write(u.Income(Math.Max(level, 1)) * 1.36));
        string bonus = u.Modifiers == null || level == 0 ? "" : Put("clicker.from_play", 7 + number * 11 % 30);
        return new(u.Id, u.Icon, $"clicker.{u.Id}", level, earns, bonus, CurrencyType.Coupon, u.Price(level), next == null ? 1 : (float)(level - u.At(level).From) / (next.From - u.At(level).From), more);
    }

    static string Put(string key, params object[] values) => string.Format(LocalizationManager.GetLocalization(key), values);

    static UpgradeView Lasting(AscentUpgradeData u, int level)
    {
        string next = level == 0 ? Value(u, 1) : $"{Value(u, level)}  →  {Value(u, level + 1)}";
        return new(u.Id, u.Icon, $"clicker.{u.Id}", level, LocalizationManager.GetLocalization($"clicker.{u.Id}.text"), "", CurrencyType.Ascent, (int)(u.Cost * Math.Pow(u.Growth, level)), (float)level / u.Most, next);
    }

    static string Value(AscentUpgradeData u, int level) => u.Effect switch
    {
        "luckyClick" => $"X{u.Multiplier + u.MultiplierStep * (level - 1):0}, {(u.Chance + u.ChanceStep * (level - 1)) * 100:0.#} %",
        "startCapital" or "exchangeRate" => $"+{u.Step * level:N0}",
        _ => $"+{(u.Least + u.Step * (level - 1)) * 100:0} %",
    };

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

        All["laboratory"] = () => { Turn(page, 6); now = views[2]; Research(); };
        All["laboratory-complete"] = () => { Turn(page, 6); now = views[0]; Research(); };
        All["artifacts"] = () => { Turn(page, 6); Make(2); };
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
            window.Show([.. artifacts.Select(a => new ArtifactView(a.ID, a.Icon, a.ItemName, a.LocalizationDescription, a.ID == 1 ? 2 : 1, SampleCase.All.First(c => c.Info.TechName == a.Case).View().Picture, a.CaseCountUpgradeCost, 2 + a.ID / 2))], id, Cells(artifacts.First(a => a.ID == id).CellDifficultiesLevel1));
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
