/*
 * Keeps the running combo and adds what tricks earn to the level's score. Initialize puts the
 * tricks into play and listens to them; a completed trick then goes through Score, which changes
 * combo and level data, and only afterwards are the events raised, so that listeners find the new
 * totals. OnUpdate runs the combo's timer down and updates the tricks. The combo is held here and
 * copied into the level data after each change of count or score.
 */
using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Level;
using Brelvo.Game.Player;

namespace Brelvo.Game.Gameplay.Tricks;

/// <summary>
/// Turns tricks into points. Tricks that follow each other soon make a combo: each one raises the factor for the next, and
/// with it the player's highest speed.
/// </summary>
public sealed class TricksController : Component
{
    /// <param name="Score">Points of this combo.</param>
    /// <param name="Timer">Seconds until it is over.</param>
    record struct Combo(int Score, int Count, float Multiplier, float Timer);

    static readonly Combo NoCombo = new(0, 0, 1, 0);

    readonly TrickRules _rules = TrickRules.Read();
    Trick[] _tricksList = [];
    LevelGameData? _levelGameData;
    Combo _combo = NoCombo;
    (Combo Combo, int Score) _saved = (NoCombo, 0);
    bool _isInitialized;

    static bool IsUpgraded => GameplayBuffsController.Has(MegaBuffType.TricksUpgrade);

    protected override void OnEnable()
    {
        Listen(GameEventsManager.OnLevelDataInitialized, SetLevelGameData);
        Listen(GameEventsManager.OnLose, ResetComboInfo);
        Listen(GameEventsManager.OnRestart, () => { if (_levelGameData is { } run) SetLevelGameData(run); });
    }

    /// <summary>When play starts.</summary>
    public void Initialize(PlayerController playerController)
    {
        // A second call does nothing, or the tricks would be added and listened to twice and each
        // would score double.
        if (_isInitialized || playerController.movementValues.disableTricks || !GameController.IsGameScene) return;
        _isInitialized = true;
        _tricksList = _rules.All();
        foreach (var trick in _tricksList)
        {
            Object.Add(trick);
            trick.Initialize(playerController);
            Listen(trick.OnComplete, HandleCompletedTrick);
            Listen(trick.OnContinueComplete, HandleContinueCompleteTrick);
        }
    }

    public void SetLevelGameData(LevelGameData levelGameData)
    {
        _levelGameData = levelGameData;
        // Comes after the assignment, so that the cleared combo is written into the new level data
        // and not the old.
        ResetComboInfo();
        GameEventsManager.UpdateTricksScore(levelGameData.GetScore());
    }

    void HandleCompletedTrick(Trick trick)
    {
        Score(trick.GetCompletePoints());
        GameEventsManager.TrickComplete(trick);
        TellScore();
    }

    void HandleContinueCompleteTrick(Trick trick)
    {
        Score(trick.GetContinueCompletePoints());
        GameEventsManager.TrickContinueComplete(trick);
        TellScore();
    }

    /// <summary>The factor that it raises counts from the next trick on.</summary>
    void Score(int points)
    {
        // The factor is still the one from before this trick, and the cast cuts fractions off: 1.5
        // times 25 points earns 37.
        int earned = (int)(_combo.Multiplier * points), count = _combo.Count + (IsUpgraded ? _rules.countsUpgraded : 1);
        _levelGameData?.SetScore(_levelGameData.GetScore() + earned);
        // Rises evenly from 1 to the maximum: with a maximum of 3 reached at 10 counts, 5 counts
        // give 5 / 10 * 2 + 1 = 2, and from 10 on it stays 3.
        float most = _rules.maxComboMultiplier, factor = MathF.Min(most, (float)count / _rules.comboCountForMaxMultiplier * (most - 1) + 1);
        _combo = new(_combo.Score + earned, count, factor, IsUpgraded ? _rules.comboSecondsUpgraded : _rules.comboSeconds);
        UpdateComboInfo();
    }

    void TellScore()
    {
        Sounds.Play("Combo step");
        GameEventsManager.UpdateComboTricksScore(_combo.Score);
        GameEventsManager.UpdateTricksScore(_levelGameData?.GetScore() ?? 0);
    }

    public void ResetComboInfo() => Set(NoCombo);
    /// <summary>
    /// The saved combo includes its remaining seconds, so after loading it runs out as it would
    /// have from the checkpoint.
    /// </summary>
    public void SaveToCheckpoint() => _saved = (_combo, _levelGameData?.GetScore() ?? 0);

    /// <summary>What was earned since then can be earned again, so it doesn't stay.</summary>
    public void LoadFromCheckpoint()
    {
        Set(_saved.Combo);
        _levelGameData?.SetScore(_saved.Score);
        GameEventsManager.UpdateTricksScore(_saved.Score);
    }

    void Set(Combo combo)
    {
        _combo = combo;
        UpdateComboInfo();
        GameEventsManager.UpdateComboTricksScore(combo.Score);
    }

    void UpdateComboInfo()
    {
        if (_levelGameData is not { } run) return;
        (run.CurrentComboCount, run.MaxComboMultiplier, run.CurrentComboMultiplier) = (_combo.Count, _rules.maxComboMultiplier, _combo.Multiplier);
        run.SetComboScore(_combo.Score);
    }

    protected override void OnUpdate()
    {
        if (!_isInitialized || !Play.IsOn) return;
        // Runs before the tricks are updated, so points credited during that update already count
        // at factor 1 once the time is up.
        if (_combo.Count > 0 && (_combo.Timer -= Clock.Delta) <= 0) ResetComboInfo();
        foreach (var trick in _tricksList) trick.UpdateTrickState();
    }
}
