using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Level;

namespace Brelvo.Game.Hud.Indicators;

/// <summary>The laboratory's powers on the display, each only for who owns it. They fill while they load.</summary>
public sealed class MegaBuffButtons : PowerBar
{
    const float Side = 44, Leap = .2f;

    static readonly PlayerActions Actions = new();

    public MegaBuffButtons() => Children.Add(
    [
        Loading("checkpoint", Actions.Checkpoint, MegaBuffType.Checkpoints, GameEventsManager.OnCreateCheckpointDelayUpdate, () => { if (Play.Level is { CanCreateCheckpoint: true }) GameEventsManager.CreateCheckpoint(); }),
        Return(),
        Loading("freeze", Actions.FreezePlayer, MegaBuffType.PlayerFreeze, GameEventsManager.OnFreezePlayerDelayUpdate, GameEventsManager.UseMegaBuffFreezePlayerButton),
        Loading("halt", Actions.StopObstacles, MegaBuffType.StopDynamicObstacles, GameEventsManager.OnStopObstaclesDelayUpdate, GameEventsManager.UseMegaBuffStopObstaclesButton),
    ]);

    static PowerSlot Slot(string icon, ButtonAction action, MegaBuffType buff, Action use) =>
        new(icon, Side, action.Keys) { OnClick = use, Components = { new HudElement { _megaBuffs = [buff] } } };

    /// <summary>A leap takes a moment, everything smaller shows at once.</summary>
    static PowerSlot Loading(string icon, ButtonAction action, MegaBuffType buff, GameEvent<float> progress, Action use)
    {
        var slot = Slot(icon, action, buff, use);
        var gauge = new SoftGauge(slot, Leap);
        slot.Add(new WhileActive(life => life.Listen(progress, part => { if (part > gauge.Value + Leap) gauge.Glide(part, life); else gauge.Set(part); })));
        return slot;
    }

    /// <summary>There as long as a checkpoint is.</summary>
    static PowerSlot Return()
    {
        var slot = Slot("return", Actions.TeleportToCheckpoint, MegaBuffType.Checkpoints, () => { if (Play.Level is { IsActiveCheckpoint: true }) GameEventsManager.TeleportToCheckpoint(); });
        slot.Add(new ShownWhile { IsIt = () => Play.Level is { IsActiveCheckpoint: true } });
        return slot;
    }

    sealed class ShownWhile : Component
    {
        public required Func<bool> IsIt { get; init; }

        protected override void OnUpdate() => ((Widget)Object).Fade.Alpha = IsIt() ? 1 : 0;
    }
}
