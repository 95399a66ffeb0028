using Brelvo.Game.Level;
using Brelvo.Game.Level.Stages.Records;
using Brelvo.Game.World;

namespace Brelvo.Game.Gameplay.MoneyCases;

/// <summary>A case with coins. The player takes it with a hit, and its coins are counted when the level is won.</summary>
public sealed class MoneyCase : Component, ICollectable
{
    const float FromAnywhere = 9999999;

    /// <summary>Taken. Heard by the manager of all cases.</summary>
    public readonly GameEvent<MoneyCase> OnCollect = new();

    MoneyCaseType _moneyCaseType;
    MoneyCaseLevelMode _caseMode;
    SceneObject? _look;
    bool _destroyed = true;

    public MoneyCase() { }
    /// <summary>As a level designer places it.</summary>
    public MoneyCase(MoneyCaseType type, MoneyCaseLevelMode mode) => (_moneyCaseType, _caseMode) = (type, mode);

    /// <summary>How near the player has to be, in metres; 0 for as far as he reaches.</summary>
    public float MaxCollectDistance { get; init; }
    public Collider? PhysicalBoundsCollider { get; init; }

    public MoneyCaseType GetMoneyCaseType() => _moneyCaseType;
    public MoneyCaseLevelMode GetMoneyCaseLevelMode() => _caseMode;

    public static bool CaseModeIsTrue(MoneyCaseLevelMode caseMode, LevelMode levelMode) => (int)caseMode == (int)levelMode;

    public void Initialize(CachedMoneyCase record, LevelMode levelMode)
    {
        _destroyed = false;
        _caseMode = record.CaseMode;
        ChangeMoneyCaseType(record.CaseType);
        Object.SetActive(CaseModeIsTrue(_caseMode, levelMode));
        if (Object.ActiveSelf) GameEventsManager.InitializeMoneyCase(this);
    }

    public void ChangeMoneyCaseType(MoneyCaseType type)
    {
        _moneyCaseType = type;
        _look?.Destroy();
        _look = Object.Add(StageThings.Case((int)type));
    }

    /// <summary>Back to where it stood at the start of the level.</summary>
    public void Reset(LevelMode levelMode)
    {
        IsCollected = false;
        Object.SetActive(CaseModeIsTrue(_caseMode, levelMode));
    }

    public bool IsCollected { get; private set; }
    public bool CanCollected => true;
    public float GetMaxCollectDistance() => MaxCollectDistance == 0 ? FromAnywhere : MaxCollectDistance;
    public SceneObject? GetGameObject() => _destroyed ? null : Object.OrNone();
    public Collider? GetPhysicalBoundsCollider() => PhysicalBoundsCollider;

    public bool Collect(SceneObject fromTransform)
    {
        Object.Parent?.Add(PieceBurst.Coins(Object.LocalPosition, _moneyCaseType));
        Object.SetActive(false);
        Sounds.PlayAt($"Collect coins {(int)_moneyCaseType + 1}", Object.Position);
        IsCollected = true;
        OnCollect.Raise(this);
        return true;
    }

    public void Disable() => Object.SetActive(false);
    void ICollectable.Destroy() => _destroyed = true;

    protected override void OnDestroy()
    {
        _destroyed = true;
        GameEventsManager.DestroyMoneyCaseDespawn(this);
    }
}
