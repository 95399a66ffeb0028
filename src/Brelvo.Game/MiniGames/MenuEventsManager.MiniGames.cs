/*
 * Lets the mini games announce what happened without knowing who listens. Each event stands before
 * the method that raises it: callers use the method, listeners hold on to the event. Nothing is
 * checked or remembered here, so a listener that comes later learns nothing of earlier calls.
 * MiniGameSaves writes the save on some of these events, so callers must finish their changes
 * before they raise one.
 */
using Brelvo.Game.MiniGames.Clicker;

namespace Brelvo.Game.Core;

/// <summary>The mini games.</summary>
public static partial class MenuEventsManager
{
    /// <summary>A tap: its place on the gem, and what it paid.</summary>
    public static readonly GameEvent<Vector2, double> OnClickIncome = new();
    public static void PointerDownToClickerZone(Vector2 touch, double income) => OnClickIncome.Raise(touch, income);
    public static readonly GameEvent<double> OnClickerIncomePerSecond = new();
    public static void ClickerIncomePerSecond(double income) => OnClickerIncomePerSecond.Raise(income);
    public static readonly GameEvent<string, int> OnUpgradeInClicker = new();
    public static void UpgradeInClicker(string upgradeID, int upgradeLevel) => OnUpgradeInClicker.Raise(upgradeID, upgradeLevel);
    /// <summary>
    /// Carries the same types as OnUpgradeInClicker, so the compiler won't notice a listener that
    /// was put on the wrong one.
    /// </summary>
    public static readonly GameEvent<string, int> OnUpgradeInAscent = new();
    public static void UpgradeInAscent(string upgradeID, int upgradeLevel) => OnUpgradeInAscent.Raise(upgradeID, upgradeLevel);
    /// <summary>
    /// The read-only type gives listeners no way to add or remove upgrades.
    /// </summary>
    public static readonly GameEvent<IReadOnlyList<MiniGamesUpgradeInformation>> OnUpdateClickerUpgrades = new();
    public static void UpdateClickerUpgrades(IReadOnlyList<MiniGamesUpgradeInformation> upgrades) => OnUpdateClickerUpgrades.Raise(upgrades);
    public static readonly GameEvent<IReadOnlyList<AscentUpgrade>> OnUpdateAscentUpgrades = new();
    public static void UpdateAscentUpgrades(IReadOnlyList<AscentUpgrade> upgrades) => OnUpdateAscentUpgrades.Raise(upgrades);
    public static readonly GameEvent OnAscent = new();
    /// <summary>
    /// Leads to a full save, so what an ascent changes must be set before this call.
    /// </summary>
    public static void Ascent() => OnAscent.Raise();
    /// <summary>
    /// MiniGameSaves listens to OnAscent and not to this event, so raising it alone saves nothing
    /// there.
    /// </summary>
    public static readonly GameEvent OnStartNewAscent = new();
    public static void NewAscent() => OnStartNewAscent.Raise();
    public static readonly GameEvent<int> OnExchange = new();
    /// <summary>
    /// The value is the coins paid, with the ascent bonus in it: 500 and a bonus of 50 arrive as
    /// 550.
    /// </summary>
    public static void Exchange(int value) => OnExchange.Raise(value);
    public static readonly GameEvent OnStartStonks = new();
    public static void StartStonks() => OnStartStonks.Raise();
    public static readonly GameEvent<float> OnStopStonks = new();
    /// <summary>
    /// Saved whatever the multiplier is, so the round's outcome must be booked first.
    /// </summary>
    public static void StopStonks(float multiplier) => OnStopStonks.Raise(multiplier);
}
