using Brelvo.Game.Gameplay.Buffs;

namespace Brelvo.Game.Gameplay.HitBonuses;

/// <summary>One of the things of a stage that must all be broken to open its secret. Research lets them shine.</summary>
public sealed class HiddenBreakableItem : HitBonus
{
    public readonly GameEvent OnUpdateCollectable = new();

    public SceneObject? ShowSecretsBuffState { get; init; }

    protected override void OnEnable() => ShowSecretsBuffState?.SetActive(GameplayBuffsController.Has(MegaBuffType.ShowSimpleSecrets));

    public override bool Collect(SceneObject fromTransform)
    {
        base.Collect(fromTransform);
        OnUpdateCollectable.Raise();
        Sounds.PlayAt("Destroy collectable 1", Object);
        return true;
    }

    public override void LoadStateCheckpoint()
    {
        base.LoadStateCheckpoint();
        OnUpdateCollectable.Raise();
    }
}
