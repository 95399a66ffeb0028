/*
 * Writes killed and all enemies, as in "3 / 12", after four game events and once when the level is
 * ready.
 */
using Brelvo.Game.Level;

namespace Brelvo.Game.Hud.Indicators;

/// <summary>Lets the label that it sits on count the enemies.</summary>
public sealed class EnemiesKilledCounterView : Component
{
    protected override void OnEnable()
    {
        Listen(
            [
                GameEventsManager.OnKillEnemy,
                GameEventsManager.OnReloadEnemy,
                GameEventsManager.OnCompleteIntro,
                GameEventsManager.OnNextStageInitialized,
            ],
            UpdateCounter);
        // Without this the label would wait for the first of the events before it shows a count.
        Run(async life => { await MainThread.Until(() => Play.IsLevelReady, life); UpdateCounter(); });
    }

    public void UpdateCounter()
    {
        // Without a level the label keeps its last text.
        if (Play.Level is { } level)
            ((Label)Object).Write($"{level.GetGameData().GetKilledEnemies()} / {level.GetGameData().GetEnemiesCount()}");
    }
}
