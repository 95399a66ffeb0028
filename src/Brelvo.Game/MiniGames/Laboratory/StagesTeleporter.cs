using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Level;

namespace Brelvo.Game.MiniGames.Laboratory;

/// <summary>
/// The laboratory's buff that lets the player begin a completed level at any of its stages. It costs time, and the farther he
/// jumps the less the level pays.
/// </summary>
public sealed class StagesTeleporter : Component
{
    /// <summary>Seconds added for each stage up to the chosen one.</summary>
    const float AddTimerByStage = 200;
    /// <summary>Seconds before the first jump in a run, and between two.</summary>
    const float Earliest = .5f, TeleportDelay = 1;

    double _lastTeleport = double.MinValue;

    /// <summary>The buff works in this level.</summary>
    public bool CanTeleport { get; private set; }

    static LevelGameData Data => LevelController.Instance!.GetGameData();

    public void Initialize() => CanTeleport = Data.GetLevelMode() != LevelMode.Endless && GameplayBuffsController.Has(MegaBuffType.StagesTeleport);

    public void Teleport(int stageIndex)
    {
        if (!CanTeleport || !Play.CanGoOn || Data.GetLevelTimePassed() < Earliest || Clock.RealNow <= _lastTeleport + TeleportDelay) return;
        GameEventsManager.TryAgain(); // as every restart: a loss that waits is over
        GameEventsManager.RestartLevel();
        if (Data.GetAllStagesCount() > 1) Jump(stageIndex);
        GameEventsManager.Resume();
    }

    void Jump(int stageIndex)
    {
        _lastTeleport = Clock.RealNow;
        Data.IsJumped = true;
        GameEventsManager.TeleportStageByIndex(stageIndex);
        float penalty = (stageIndex + 1) * AddTimerByStage;
        Data.IncreaseStageTimePassed(penalty);
        Data.IncreaseLevelTimePassed(penalty);
        Data.JumpPrice = penalty;
        UpdateRewardsMultiplier(stageIndex);
    }

    public static void UpdateRewardsMultiplier(int stageIndex) => Data.StagesTeleportReduceRewardsMultiplier = 1 - (float)stageIndex / Data.GetAllStagesCount();
}
