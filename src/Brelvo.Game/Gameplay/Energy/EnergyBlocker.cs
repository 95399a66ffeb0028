using Brelvo.Game.Gameplay.Curtains;
using Brelvo.Game.Gameplay.HitBonuses;
using Brelvo.Game.Gameplay.Weapons;
using Brelvo.Game.Level.Stages;

namespace Brelvo.Game.Gameplay.Energy;

/// <summary>
/// A curtain that opens with sparks of energy, brought to its socket. What was delivered counts until the level begins anew, and once it
/// is open the player starts beside it.
/// </summary>
public sealed class EnergyBlocker : StageThing<EnergyBlocker.Fill>
{
    /// <param name="Delivered">The sparks that were brought. They don't come back.</param>
    public record struct Fill(WeaponBonus[]? Delivered);

    public required LightCurtain Curtain { get; init; }
    public int RequiredEnergy { get; init; } = 3;
    public required SceneObject NearSpawnPoint { get; init; }
    /// <summary>All sparks of the stage.</summary>
    public IReadOnlyList<WeaponBonus> Sparks { get; set; } = [];
    public IReadOnlyList<EnergyConsumer> Sockets { get; set; } = [];

    protected override bool ResetIfTryAgain => false;

    public int CurrentEnergy => State.Delivered?.Length ?? 0;

    protected override void OnAwake()
    {
        base.OnAwake();
        foreach (var socket in Sockets) Listen(socket.OnEnergyConsumed, AddEnergy);
    }

    /// <summary>One more spark. Which of those that were taken doesn't matter, as they are all alike.</summary>
    public void AddEnergy()
    {
        WeaponBonus[] before = State.Delivered ?? [];
        if (Sparks.FirstOrDefault(s => s.IsCollected && !before.Contains(s)) is { } spark) State.Delivered = [.. before, spark];
        Show();
    }

    protected override void Show()
    {
        foreach (var spark in Sparks)
            if (State.Delivered?.Contains(spark) == true) spark.DisableResetIfTryAgain(); else spark.EnableResetIfTryAgain();
        bool wasOpen = Curtain.IsOpen;
        Curtain.IsOpen = CurrentEnergy >= RequiredEnergy;
        Curtain.Sign = $"{CurrentEnergy}/{RequiredEnergy}";
        if (wasOpen == Curtain.IsOpen || Object.FindAbove<Stage>() is not { } stage) return;
        if (Curtain.IsOpen) stage.SetCustomSpawnPoint(NearSpawnPoint); else stage.SetDefaultSpawnPoint();
    }
}
