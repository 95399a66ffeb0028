using Brelvo.Game.MiniGames;

namespace Brelvo.Game.Core;

/// <summary>The mini games.</summary>
public static partial class MenuEventsManager
{
    public static readonly GameEvent<PointerEvent, double> OnClickIncome = new();
    public static void PointerDownToClickerZone(PointerEvent touch, double income) => OnClickIncome.Raise(touch, income);
    public static readonly GameEvent<double> OnClickerIncomePerSecond = new();
    public static void ClickerIncomePerSecond(double income) => OnClickerIncomePerSecond.Raise(income);
    public static readonly GameEvent<string, int> OnUpgradeInClicker = new();
    public static void UpgradeInClicker(string upgradeID, int upgradeLevel) => OnUpgradeInClicker.Raise(upgradeID, upgradeLevel);
    public static readonly GameEvent<string, int> OnUpgradeInAscent = new();
    public static void UpgradeInAscent(string upgradeID, int upgradeLevel) => OnUpgradeInAscent.Raise(upgradeID, upgradeLevel);
    public static readonly GameEvent<List<MiniGamesUpgradeInformation>> OnUpdateClickerUpgrades = new();
    public static void UpdateClickerUpgrades(List<MiniGamesUpgradeInformation> upgrades) => OnUpdateClickerUpgrades.Raise(upgrades);
    public static readonly GameEvent<List<AscentUpgrade>> OnUpdateAscentUpgrades = new();
    public static void UpdateAscentUpgrades(List<AscentUpgrade> upgrades) => OnUpdateAscentUpgrades.Raise(upgrades);
    public static readonly GameEvent OnAscent = new();
    public static void Ascent() => OnAscent.Raise();
    public static readonly GameEvent OnStartNewAscent = new();
    public static void NewAscent() => OnStartNewAscent.Raise();
    public static readonly GameEvent<int> OnExchange = new();
    public static void Exchange(int value) => OnExchange.Raise(value);
    public static readonly GameEvent OnStartStonks = new();
    public static void StartStonks() => OnStartStonks.Raise();
    public static readonly GameEvent<float> OnStopStonks = new();
    public static void StopStonks(float multiplier) => OnStopStonks.Raise(multiplier);
}
