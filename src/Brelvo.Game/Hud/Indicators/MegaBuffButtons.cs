/*
 * Builds the four power slots once, in the constructor, and lets events and frames keep them
 * current. Loading ties a slot's gauge to a progress event, while Return makes a slot that a small
 * component shows or hides. Clicks are handed on to GameEventsManager, and nothing here changes
 * the gauge in answer to a click.
 */
using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Level;

namespace Brelvo.Game.Hud.Indicators;

/// <summary>The laboratory's powers on the display, each only for who owns it. They fill while they load.</summary>
public sealed class MegaBuffButtons : PowerBar
{
    const float Side = 44, Leap = .2f;

    static readonly PlayerActions Actions = new();

    /// <summary>
    /// Whether a checkpoint can be created is asked at the moment of the click, and a click at the
    /// wrong time does nothing.
    /// </summary>
    public MegaBuffButtons() => Children.Add(
    [
        Loading(
            "checkpoint", Actions.Checkpoint, MegaBuffType.Checkpoints, GameEventsManager.OnCreateCheckpointDelayUpdate,
            () => { if (Play.Level is { CanCreateCheckpoint: true }) GameEventsManager.CreateCheckpoint(); }),
        Return(),
        Loading(
            "freeze", Actions.FreezePlayer, MegaBuffType.PlayerFreeze,
            GameEventsManager.OnFreezePlayerDelayUpdate, GameEventsManager.UseMegaBuffFreezePlayerButton),
        Loading(
            "halt", Actions.StopObstacles, MegaBuffType.StopDynamicObstacles,
            GameEventsManager.OnStopObstaclesDelayUpdate, GameEventsManager.UseMegaBuffStopObstaclesButton),
    ]);

    static PowerSlot Slot(string icon, ButtonAction action, Action use) => new(icon, Side, action.Keys) { OnClick = use };

    /// <summary>A leap takes a moment, everything smaller shows at once.</summary>
    static PowerSlot Loading(string icon, ButtonAction action, MegaBuffType buff, GameEvent<float> progress, Action use)
    {
        var slot = Slot(icon, action, use);
        // The slot is itself the gauge. Leap serves twice, as the seconds of the glide here and as
        // the threshold below, so changing it changes both.
        var gauge = new SoftGauge(slot, Leap);
        slot.Add(new HudElement { _megaBuffs = [buff] });
        // From 0.3 to 0.4 is set at once, from 0.3 to 1 glides, and a fall back to 0 is set at
        // once, too.
        slot.Add(new WholeLife(life => life.Listen(progress, part => { if (part > gauge.Value + Leap) gauge.Glide(part, life); else gauge.Set(part); })));
        return slot;
    }

    static Row Return()
    {
        var slot = Slot("return", Actions.TeleportToCheckpoint, GameEventsManager.TeleportToCheckpoint);
        // The component sits on the outer row and switches only the slot inside it.
        return new() { Components = { new HudElement { _megaBuffs = [MegaBuffType.Checkpoints] }, new WithCheckpoint { Slot = slot } }, Children = { slot } };
    }

    /// <summary>Shows it as long as there is a checkpoint to go back to.</summary>
    sealed class WithCheckpoint : Component
    {
        public required PowerSlot Slot { get; init; }

        protected override void OnUpdate() => Slot.SetActive(Play.Level is { IsActiveCheckpoint: true });
    }
}
