/*
 * Turns taps and purchases in the clicker's window into coupons and levels, and shows the result.
 * Taps and buying change the wallets and the save; the wallets' events then lead back to
 * ChangeCoupons or Show. Refresh takes only the totals and is used at each change of the coupons,
 * while Show also builds both upgrade lists anew. The gauges of passing effects are brought up to
 * date in OnUpdate.
 */
using Brelvo.Game.MiniGames.Windows;

namespace Brelvo.Game.MiniGames.Clicker;

/// <summary>The clicker's window: taps, purchases, ascents, and what it shows of them.</summary>
public sealed class MiniGameClickerController : MainWindowAddressable
{
    static readonly AscentEffect[] Passing = [AscentEffect.ClickFrequency, AscentEffect.SessionDuration, AscentEffect.LuckyClick];

    /// <summary>Seconds for which the gauge of luck shines.</summary>
    const float LuckShows = 1.5f;

    readonly List<(AscentUpgrade Upgrade, EffectGauge Gauge)> _effects = [];
    /// <summary>
    /// Starts so far back that the gauge of luck reads 0 until the first lucky tap.
    /// </summary>
    double _lastLuck = double.MinValue;

    ClickerSection Window => (ClickerSection)Section;

    public override void Initialize()
    {
        (Window.Gem.OnTap, Window.OnBuy, Window.OnAscend, Window.OnAdvert) = (Tap, Buy, Ascend, ClickerViewAds.ShowRewardAds);
        // Each effect listed in Passing needs an upgrade in the data: Of finds null otherwise, and
        // reading its Icon throws.
        foreach (var upgrade in Passing.Select(AscentUpgrade.Of)) _effects.Add((upgrade, new(upgrade.Icon, $"clicker.{upgrade.Id}")));
        Window.ShowEffects(_effects.Select(e => e.Gauge));
        Listen(CouponsWallet.OnCouponsValueChanged, ChangeCoupons);
        Listen(AscentLevelsWallet.OnAscentLevelsValueChanged, Show);
        Listen(MenuEventsManager.OnClickerIncomePerSecond, Pay);
        Listen(MenuEventsManager.OnUpdateAscentUpgrades, _ => Show());
        AscentProgress.UpdateProgress(); // also for what came in during levels
    }

    protected override void OnEnable()
    {
        Show();
        // The flag lies in the save, so a player who left between two runs meets the ascent window
        // again.
        if (SaveManager.IS_ASCENT_PROCESS) MenuWindowsLoader.Open<AscentUI>();
    }

    protected override void OnDisable() => SaveManager.SaveAllDatas();

    protected override void OnUpdate()
    {
        foreach (var (upgrade, gauge) in _effects)
        {
            gauge.SetActive(upgrade.IsActive);
            // Luck fades evenly: 0.3 seconds after a lucky tap the gauge stands at 1 - 0.3 / 1.5 =
            // 0.8. For quick taps the gauge shows the time left, though the income follows Part.
            if (upgrade.Effect == AscentEffect.LuckyClick)
                gauge.ShowLuck(
                    upgrade.GetMultiplier(upgrade.GetLevel()), upgrade.GetChance(upgrade.GetLevel()),
                    (float)Math.Max(1 - (Clock.Now - _lastLuck) / LuckShows, 0));
            else
                gauge.Show(
                    upgrade.GetIncomeMultiplier(ClickerUpgradeType.IncomePerSecond),
                    upgrade.Effect == AscentEffect.ClickFrequency ? ClickFrequency.TimeLeft : upgrade.Part, upgrade.Part > .99f);
        }
    }

    public void ShowWhatLasts() => Window.ShowWhatLasts();

    void Tap(Vector2 at)
    {
        if (SaveManager.IS_ASCENT_PROCESS) { MenuWindowsLoader.Open<AscentUI>(); return; }
        Sounds.Play("Click Gem");
        // Raises the income per second, not what this tap pays: GetIncomeMultiplier gives
        // ClickFrequency nothing for ClickIncome.
        ClickFrequency.Click();
        double income = ClickerParameters.GetIncome(ClickerUpgradeType.ClickIncome);
        CouponsWallet.EarnCoupons("mini_game_clicker", income, false);
        MenuEventsManager.PointerDownToClickerZone(at, income);
        Window.Gem.Say(at, "+" + ClickerSection.Write(income));
        Window.Gem.Fly(at, 1);
        var luck = AscentUpgrade.Of(AscentEffect.LuckyClick);
        // The bonus comes as a second payment: a tap worth 20 with a multiplier of 5 pays 20 and
        // then 100.
        if (luck.IsActive && Chance.Range(0, 1f) <= luck.GetChance(luck.GetLevel())) ApplyLuckyClick(at, income * luck.GetMultiplier(luck.GetLevel()));
    }

    /// <summary>On top of what the tap has paid.</summary>
    void ApplyLuckyClick(Vector2 at, double income)
    {
        _lastLuck = Clock.Now;
        Sounds.Play("Collect Coin");
        CouponsWallet.EarnCoupons("lucky_click", income, true);
        Window.Gem.Say(at, "+" + ClickerSection.Write(income), isLucky: true);
        Window.Gem.Fly(at, 6, 40);
    }

    void Buy(string id)
    {
        // Clicker upgrades are searched first, so an id must not occur in both lists. One found in
        // neither throws.
        bool isBought = Array.Find(ClickerData.All.Upgrades, u => u.Id == id) is { } upgrade
            ? upgrade.BuyUpgrade()
            : Array.Find(ClickerData.All.AscentUpgrades, u => u.Id == id)!.BuyUpgrade();
        // Paying has already raised the wallet's event, but before the level went up. Only this
        // call shows the new level and price.
        if (isBought) Show();
    }

    static void Ascend()
    {
        if (SaveManager.IS_ASCENT_PROCESS) AscentController.StartNewGame();
        else MenuWindowsLoader.Open<AscentSureUI>();
    }

    void ChangeCoupons()
    {
        // Runs even while the section is hidden, so that levels are granted for coupons earned
        // meanwhile.
        AscentProgress.UpdateProgress();
        if (Section.IsActive) Window.Refresh(View());
    }

    void Pay(double income)
    {
        // Burst must be sorted by rising From, as the last match wins: with 1, 100 and 1000, an
        // income of 250 takes the entry for 100. Below the smallest nothing flies.
        if (!Section.IsActive || Array.FindLast(ClickerData.All.Burst, b => b.From <= income) is not { } burst) return;
        Window.Gem.Fly(Window.Gem.Size / 2, burst.Gems, burst.Radius, burst.Scale);
    }

    void Show()
    {
        if (!Section.IsActive) return;
        Window.Show(
            View(),
            [.. ClickerData.All.Upgrades.Select(UpgradeViews.Of)],
            [.. ClickerData.All.AscentUpgrades.Select(UpgradeViews.Of)]);
    }

    static ClickerView View() => new(
        ClickerParameters.GetIncome(ClickerUpgradeType.IncomePerSecond), ClickerParameters.GetCurrentAscentIncomeMultiplier(),
        SaveManager.ASCENT_CURRENT_LEVELS, SaveManager.ASCENT_STORE_LEVELS,
        AscentProgress.CurrentExperience, AscentProgress.CurrentMaxExperience, ClickerViewAds.Reward,
        ClickerViewAds.Waiting, SaveManager.IS_ASCENT_PROCESS);
}
