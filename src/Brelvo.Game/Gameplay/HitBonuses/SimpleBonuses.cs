using Brelvo.Game.Player;

namespace Brelvo.Game.Gameplay.HitBonuses;

/// <summary>Costs the attempt.</summary>
public sealed class HitBomb : HitBonus
{
    protected override void HandleBonusEffect()
    {
        GameEventsManager.Lose();
        Sounds.PlayAt("Robo go away 2", Object);
    }
}

/// <summary>Takes knives, sparks and the jump.</summary>
public sealed class EnergyBarrier : HitBonus
{
    protected override void HandleBonusEffect()
    {
        GameEventsManager.EnergyBarrier();
        Sounds.PlayAt("Robo go away 2", Object);
    }
}

/// <summary>Does nothing by itself: others wait for it.</summary>
public sealed class HitTriggerBonus : HitBonus
{
    protected override void HandleBonusEffect() => Sounds.Play("Collect key");
}

/// <summary>A key of the level.</summary>
public sealed class KeyBonus : HitBonus
{
    protected override void HandleBonusEffect()
    {
        GameEventsManager.CollectKey();
        Sounds.Play("Collect key");
    }
}

/// <summary>Gives the jump back to who has spent it, and lights up for him.</summary>
public sealed class JumpRecoveryBonus : HitBonus
{
    public required SceneObject Lit { get; init; }
    public required SceneObject Asleep { get; init; }

    protected override void OnEnable()
    {
        Close(true);
        Listen(GameEventsManager.OnJumpReady, () => Close(true));
        Listen(GameEventsManager.OnJumpDisabled, () => Close(false));
    }

    void Close(bool closed)
    {
        State.IsClosed = closed;
        Show();
    }

    protected override void Show()
    {
        base.Show();
        Lit.SetActive(!State.IsClosed);
        Asleep.SetActive(State.IsClosed);
    }

    protected override void HandleBonusEffect()
    {
        GameEventsManager.RecoveryJump();
        Sounds.PlayAt("Jump Recovery bonus", Object);
    }
}

/// <summary>Throws the player on.</summary>
public sealed class ImpulseBonus : HitBonus
{
    public required MovementElementState HitImpulseMovementElement { get; init; }

    protected override void HandleBonusEffect()
    {
        GameEventsManager.HitImpulseBonus(HitImpulseMovementElement);
        GameEventsManager.RecoveryJump();
        Sounds.PlayAt("Laser explosion 3", Object);
    }
}

/// <summary>Takes the player's weight away for a while.</summary>
public sealed class TemporaryAntigravityBonus : HitBonus
{
    protected override void HandleBonusEffect()
    {
        GameEventsManager.TemporaryAntigravity();
        GameEventsManager.RecoveryJump();
        Sounds.PlayAt("Laser explosion 3", Object);
    }
}

/// <summary>Puts the player back to the start of the stage, or to a point of its own.</summary>
public sealed class TeleportToSpawnBonus : HitBonus
{
    /// <summary>Seconds from the strike to the way back.</summary>
    public float TeleportDelay { get; init; } = .1f;

    protected override void HandleBonusEffect()
    {
        Sounds.Play(TeleportSound);
        TeleportPlayer(TeleportDelay, CustomTeleportPoint);
    }
}
