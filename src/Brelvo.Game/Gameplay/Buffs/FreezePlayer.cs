/*
 * Ties the timing in TemporaryMegaBuff to the player's freeze. The base class decides when it
 * begins, ends and loads; this class only supplies the research, key and button, and passes each
 * change on as an event.
 */
namespace Brelvo.Game.Gameplay.Buffs;

/// <summary>Makes the player untouchable.</summary>
public sealed class FreezePlayer : TemporaryMegaBuff
{
    protected override MegaBuffType MegaBuff => MegaBuffType.PlayerFreeze;
    protected override ButtonAction Key => Input.Player.FreezePlayer;
    protected override GameEvent Button => GameEventsManager.OnUseMegaBuffFreezePlayerButton;
    protected override void TellBegin() => GameEventsManager.FreezePlayerMegaBuff();
    protected override void TellEnd() => GameEventsManager.CompleteFreezePlayerMegaBuff();
    protected override void TellDelay(float progress) => GameEventsManager.FreezePlayerMegaBuffDelayUpdate(progress);
}
