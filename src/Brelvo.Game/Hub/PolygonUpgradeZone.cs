using Brelvo.Game.Gameplay;
using Brelvo.Game.Hub.Look;
using Brelvo.Game.Hub.Zones;
using Brelvo.Game.Rewards;

namespace Brelvo.Game.Hub;

/// <summary>
/// The ring in the floor where an upgrade is bought, once and for all. It shows whether that is possible, and afterwards what
/// was bought. Whoever steps into it before is shown what it costs.
/// </summary>
public sealed class PolygonUpgradeZone : Component, IZone
{
    /// <summary>It has just become the player's own.</summary>
    public readonly GameEvent<PolygonUpgradeZone> OnUnlock = new();

    SceneObject? _look;
    UpgradeState? _state;

    public required UpgradeInfo Info { get; init; }

    public string ID => Info.Id;
    public PolygonZone Zone => field ??= Get<PolygonZone>()!;
    public bool IsUnlocked => IsBought(ID);

    public static bool IsBought(string id) => SavePolygonValues.BOUGHT_UPGRADES_ID.Contains(id) || DebugParameters.GetPolygonAllUpgradesOpened();

    /// <summary>How far the player is with the condition.</summary>
    public int ConditionCounter => Info.ConditionToOpen switch
    {
        ConditionsToOpen.LevelsComplete => GameProgressStats.levelsCompleted,
        ConditionsToOpen.AchievementsCompleted => GameProgressStats.completedAchivementsRewards,
        ConditionsToOpen.SecretsFound => GameProgressStats.countCompletedSecrets,
        ConditionsToOpen.SuperSecretsFound => GameProgressStats.countCompletedSuperSecrets,
        ConditionsToOpen.SpeedrunDiamondTrophies => GameProgressStats.completedDiamondRewards,
        ConditionsToOpen.SpeedrunGoldTrophies => GameProgressStats.completedGoldRewards,
        ConditionsToOpen.None or ConditionsToOpen.Vip => 0,
        _ => throw new ArgumentOutOfRangeException(nameof(Info), Info.ConditionToOpen, null),
    };

    /// <summary>Whether he may buy it; not whether he can pay.</summary>
    public bool CanUnlock => Info.ConditionToOpen == ConditionsToOpen.Vip ? SaveManager.IS_PREMIUM_BOUGHT : ConditionCounter >= Info.ConditionsCountValue;

    public string GetConditionToOpenCount() =>
        Info.ConditionToOpen is ConditionsToOpen.None or ConditionsToOpen.Vip ? "" : $"{ConditionCounter}/{Info.ConditionsCountValue}";

    /// <summary>Shows how it stands with the upgrade.</summary>
    public void UpdateState() => Show(IsUnlocked ? UpgradeState.Owned : CanUnlock ? UpgradeState.Open : UpgradeState.Blocked);

    /// <summary>It was bought: the ring opens, and everybody hears it.</summary>
    public void UnlockUpgrade()
    {
        if (_state == UpgradeState.Owned) return;
        Show(UpgradeState.Owned);
        _look!.Add(new Rising(Object.Position));
        OnUnlock.Raise(this);
    }

    void Show(UpgradeState state)
    {
        if (state == _state && state == UpgradeState.Owned) return;
        _state = state;
        var reach = Get<CapsuleCollider>()!;
        reach.Enabled = state != UpgradeState.Owned;
        reach.Radius = UpgradeRingMesh.Radius * (Info.IsOrnament ? Ornaments.RingSize : 1);
        _look?.Destroy();
        _look = Object.Add(state == UpgradeState.Owned ? Zone.BuildOwned() : HubThings.Ring(this, state));
    }

    public void Enter() => GameEventsManager.UpgradeZoneTriggerEnter(this);
}
