using Brelvo.Game.World;

namespace Brelvo.Game.Gameplay.Energy;

/// <summary>A rift across the way. Who uses a spark of energy steps out of it.</summary>
public sealed class EnergyTeleportator : Component
{
    public required SceneObject TeleportTarget { get; init; }

    public static SceneObject Build(float size, SceneObject target) =>
        new("Rift") { Components = { new EnergyTeleportator { TeleportTarget = target } }, Children = { StageThings.Gate(size / 2, LevelColors.Violet) } };

    protected override void OnEnable() => Listen(GameEventsManager.OnWeaponBonusEnergy, TeleportEnergy);

    void TeleportEnergy()
    {
        GameEventsManager.CollectTeleportToCustomPoint(TeleportTarget);
        Sounds.Play("Use teleporter");
        Burst.At(Object.Position, "Curtain");
    }
}
