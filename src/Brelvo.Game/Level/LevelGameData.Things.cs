using Brelvo.Game.Gameplay.MoneyCases;
using Brelvo.Game.Gameplay.Secrets;
using Brelvo.Game.World;

namespace Brelvo.Game.Level;

/// <summary>What stands in the level to be collected or beaten, and how much of it is.</summary>
public sealed partial class LevelGameData
{
    List<MoneyCase> _allSurfCoinCases = [];
    readonly List<(MoneyCaseType Type, MoneyCaseLevelMode Mode)> _collectedSurfCoinCases = []; // the cases themselves may be gone with their stage
    readonly List<SecretReward> _secretsOnLevel = [];
    List<int> _casesCollectedBefore = []; // by kind, before the player left the run and went on with it
    int _hiddenBreakables, _hiddenBreakablesCollected;
    bool _hiddenBreakablesRewardCollected;

    /// <summary>The list stays its owner's: cases that come later count too.</summary>
    public void SetSurfCoinCases(List<MoneyCase> cases) => _allSurfCoinCases = cases;
    public void CollectSurfCoinCase(MoneyCase found) => _collectedSurfCoinCases.Add((found.GetMoneyCaseType(), found.GetMoneyCaseLevelMode()));
    public void ResetCollectedCases() { _collectedSurfCoinCases.Clear(); _casesCollectedBefore.Clear(); }

    public int GetAllSurfCoinCases() => _allSurfCoinCases.Count;
    public int GetAllSurfCoinCases(MoneyCaseType type, LevelMode mode) =>
        _allSurfCoinCases.Count(c => c.GetMoneyCaseType() == type && MoneyCase.CaseModeIsTrue(c.GetMoneyCaseLevelMode(), mode));
    public int GetCollectedSurfCoinCases() => _collectedSurfCoinCases.Count + _casesCollectedBefore.Sum();
    public int GetCollectedSurfCoinCases(MoneyCaseType type, LevelMode mode) =>
        _collectedSurfCoinCases.Count(c => c.Type == type && MoneyCase.CaseModeIsTrue(c.Mode, mode)) + _casesCollectedBefore.ElementAtOrDefault((int)type);

    public int GetTotalLevelKeysCount()
    {
        if (!_levelCached && GetLevelMode() != LevelMode.Endless) Log.Error("Level cache not initialized!");
        return _cachedLevelStagesList.Sum(s => s.KeyBonuses.Count);
    }

    public int GetEnemiesCount() => GetCurrentStage()?.GhostEnemies.Count ?? 0;
    public int GetKilledEnemies() => GetCurrentStage()?.GhostEnemies.Count(e => e.IsCollected) ?? 0;

    /// <summary>Share of the stage that is behind the player; where the way leads round, of the enemies.</summary>
    public float GetStagePartDone(Vector3 player) =>
        GetLevelInformation().LevelPassWay == LevelInformation.PassWay.KillEnemies
            ? (float)GetKilledEnemies() / Math.Max(GetEnemiesCount(), 1)
            : GetCurrentStage()?.PartDone(player) ?? 0;

    public void SetHiddenBreakables(int count, int collected, bool rewardCollected) =>
        (_hiddenBreakables, _hiddenBreakablesCollected, _hiddenBreakablesRewardCollected) = (count, collected, rewardCollected);
    public int GetHiddenBreakables() => _hiddenBreakables;
    public int GetHiddenBreakablesCollected() => _hiddenBreakablesCollected;
    public bool GetHiddenBreakablesRewardCollected() => _hiddenBreakablesRewardCollected;

    public void TryAddSecret(SecretReward? secret)
    {
        if (secret != null && !_secretsOnLevel.Contains(secret)) _secretsOnLevel.Add(secret);
    }

    /// <summary>The one that the player still has to find.</summary>
    public SecretReward? GetNearestNotCollectedSecretReward()
    {
        var player = LevelController.Instance!.GetPlayerController().GetTransform().Position;
        return _secretsOnLevel.Where(s => !s.IsDestroyed && s.Object.IsActive && !s.IsCollected).MinBy(s => Vector3.Distance(s.Object.Position, player));
    }
}
