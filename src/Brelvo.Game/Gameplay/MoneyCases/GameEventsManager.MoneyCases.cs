/*
 * Adds the events of money cases to the game's static event class, so one set serves the whole
 * program. Listeners use the event fields, and senders call the method beside each, which passes
 * its argument on unchanged. MoneyCase.Initialize, for one, sends itself through
 * InitializeMoneyCase.
 */
using Brelvo.Game.Gameplay.MoneyCases;
using Brelvo.Game.Level;

namespace Brelvo.Game.Core;

/// <summary>Cases with coins.</summary>
public static partial class GameEventsManager
{
    public static readonly GameEvent<MoneyCase> OnMoneyCaseInitialized = new();
    public static void InitializeMoneyCase(MoneyCase moneyCase) => OnMoneyCaseInitialized.Raise(moneyCase);
    public static readonly GameEvent OnStageMoneyCasesInitialized = new();
    public static void InitializeStageMoneyCases() => OnStageMoneyCasesInitialized.Raise();
    public static readonly GameEvent<MoneyCase> OnMoneyCaseDestroy = new();
    public static void DestroyMoneyCase(MoneyCase moneyCase) => OnMoneyCaseDestroy.Raise(moneyCase);
    /// <summary>
    /// Carries a number and not the case, so a listener can't tell from it which case was meant.
    /// </summary>
    public static readonly GameEvent<int> OnMoneyCaseCollectedOnLevel = new();
    public static void MoneyCaseCollectedOnLevelCount(int count) => OnMoneyCaseCollectedOnLevel.Raise(count);
    public static readonly GameEvent<MoneyCase> OnMoneyCaseDespawned = new();
    public static void DestroyMoneyCaseDespawn(MoneyCase moneyCase) => OnMoneyCaseDespawned.Raise(moneyCase);
    public static readonly GameEvent<LevelGameData> OnLevelCasesUpdate = new();
    public static void LevelCasesUpdate(LevelGameData level) => OnLevelCasesUpdate.Raise(level);
}
