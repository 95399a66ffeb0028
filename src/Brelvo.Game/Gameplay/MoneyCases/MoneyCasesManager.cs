/*
 * Keeps one list of the level's money cases, driven by events: new level data empties it, a case
 * that announces itself joins it, and CountAnew drops destroyed ones. When a case is collected,
 * the run's data records it first, so that the progress, the case and the new count are announced
 * afterwards with the right numbers.
 */
using Brelvo.Game.Level;

namespace Brelvo.Game.Gameplay.MoneyCases;

/// <summary>Knows all money cases of the level and counts those that the player takes.</summary>
public sealed class MoneyCasesManager : Component
{
    readonly List<MoneyCase> _moneyCases = [];
    LevelGameData? _gameData;

    protected override void OnEnable()
    {
        Listen(GameEventsManager.OnLevelDataInitialized, Initialize);
        Listen(GameEventsManager.OnMoneyCaseInitialized, SetupMoneyCase);
        Listen(GameEventsManager.OnStageMoneyCasesInitialized, CountAnew);
        Listen(GameEventsManager.OnRestart, ResetMoneyCases);
    }

    void Initialize(LevelGameData gameData)
    {
        _gameData = gameData;
        _moneyCases.Clear();
        gameData.SetSurfCoinCases(_moneyCases);
    }

    void SetupMoneyCase(MoneyCase found)
    {
        // A case announces itself each time it is initialized active. Subscribing twice would
        // count one hit twice.
        if (_moneyCases.Contains(found)) return;
        _moneyCases.Add(found);
        found.OnCollect.Add(HandleMoneyCaseCollect);
    }

    // Those of an endless run go with their stage.
    void CountAnew()
    {
        _moneyCases.RemoveAll(found => found.IsDestroyed);
        CasesProgressUpdate();
    }

    void ResetMoneyCases()
    {
        if (_gameData is not { } run) return;
        run.ResetCollectedCases();
        // Destroyed cases stay listed until the next CountAnew, so they are passed over here.
        foreach (var found in _moneyCases) found.OrNone()?.Reset(run.GetLevelMode());
        CasesProgressUpdate();
    }

    void HandleMoneyCaseCollect(MoneyCase found)
    {
        if (_gameData is not { } run) return;
        run.CollectSurfCoinCase(found);
        CasesProgressUpdate();
        GameEventsManager.DestroyMoneyCase(found);
        GameEventsManager.MoneyCaseCollectedOnLevelCount(run.GetCollectedSurfCoinCases());
    }

    void CasesProgressUpdate()
    {
        if (_gameData != null) GameEventsManager.LevelCasesUpdate(_gameData);
    }
}
