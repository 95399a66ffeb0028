/*
 * Carries the type and mode of a case with coins, given by the constructor or later by Initialize,
 * which then announces the case.
 */
using Brelvo.Game.Level;

namespace Brelvo.Game.Gameplay;

/// <summary>A case with coins that stands in a stage.</summary>
public class MoneyCase : Component
{
    MoneyCaseType _moneyCaseType;
    MoneyCaseLevelMode _caseMode;

    public MoneyCase() { }
    /// <summary>As a level designer places it.</summary>
    public MoneyCase(MoneyCaseType type, MoneyCaseLevelMode mode) => (_moneyCaseType, _caseMode) = (type, mode);

    public MoneyCaseType GetMoneyCaseType() => _moneyCaseType;
    public MoneyCaseLevelMode GetMoneyCaseLevelMode() => _caseMode;

    /// <summary>
    /// Compares bare numbers, so modes that belong together need the same value in both enums.
    /// </summary>
    public static bool CaseModeIsTrue(MoneyCaseLevelMode caseMode, LevelMode levelMode) => (int)caseMode == (int)levelMode;

    /// <summary>
    /// Fills in the record before raising the event, so listeners already read the new values.
    /// </summary>
    public void Initialize(CachedMoneyCase record, LevelMode levelMode)
    {
        (_moneyCaseType, _caseMode) = (record.CaseType, record.CaseMode);
        GameEventsManager.InitializeMoneyCase(this);
    }
}
