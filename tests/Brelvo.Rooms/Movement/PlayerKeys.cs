using Brelvo.Game.Hud;

namespace Brelvo.Rooms.Movement;

/// <summary>Brings the keys to a player who has no display before his eyes.</summary>
public sealed class PlayerKeys : Component
{
    readonly BrelvoInputActions _input = new();

    protected override void OnEnable()
    {
        var keys = _input.Player;
        keys.Enable(Life);
        Listen(keys.Jump.Performed, () => { HudController.OnJumpStarted.Raise(); HudController.OnJump.Raise(); });
        Listen(keys.Jump.Cancelled, HudController.OnJumpCanceled.Raise);
        Listen(keys.Hit.Performed, HudController.OnHit.Raise);
        Listen(keys.ShowWeapon.Performed, HudController.OnShow.Raise);
    }
}
