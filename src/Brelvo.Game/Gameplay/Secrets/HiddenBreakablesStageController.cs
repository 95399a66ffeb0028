using Brelvo.Game.Gameplay.HitBonuses;
using Brelvo.Game.Level;

namespace Brelvo.Game.Gameplay.Secrets;

/// <summary>Opens a stage's secret when all its breakable things are broken, and keeps count of them.</summary>
public sealed class HiddenBreakablesStageController : Component
{
    public required IReadOnlyList<HiddenBreakableItem> HiddenBreakableItems { get; init; }
    public required SecretReward SecretReward { get; init; }
    /// <summary>What holds the secret, or leads to it.</summary>
    public required SceneObject OpenSecretGameObject { get; init; }

    public bool IsCollectedReward => SecretReward.IsRewardCollected;

    /// <summary>Found before, and the player likes to see such secrets: then nothing has to be broken again.</summary>
    bool StaysOpen => IsCollectedReward && SaveSettingsValues.SHOW_COLLECTED_SECRETS;

    protected override void OnEnable()
    {
        Listen(GameEventsManager.OnLoadSavedStateFromCheckpoint, UpdateCollectables);
        Listen(GameEventsManager.OnTryAgain, Reset);
        Listen(GameEventsManager.OnRestart, Reset);
        Listen(GameEventsManager.OnNextStageInitialized, Reset);
        foreach (var item in HiddenBreakableItems) Listen(item.OnUpdateCollectable, UpdateCollectables);
        UpdateCollectables();
    }

    protected override void OnDisable() => Play.Run?.SetHiddenBreakables(0, 0, false);

    void Reset()
    {
        if (!StaysOpen) foreach (var item in HiddenBreakableItems) item.EnableBonus();
        UpdateCollectables();
    }

    public void UpdateCollectables()
    {
        if (StaysOpen) foreach (var item in HiddenBreakableItems) item.SetCollected(playParticles: false);
        int collected = HiddenBreakableItems.Count(item => item.IsCollected);
        bool isOpen = collected == HiddenBreakableItems.Count;
        if (isOpen && !OpenSecretGameObject.ActiveSelf) Sounds.Play("Find all hidden breakables");
        OpenSecretGameObject.SetActive(isOpen);
        // A restart is still told to a stage that was left by it.
        if (Object.IsActive) Play.Run?.SetHiddenBreakables(HiddenBreakableItems.Count, collected, IsCollectedReward);
    }
}
