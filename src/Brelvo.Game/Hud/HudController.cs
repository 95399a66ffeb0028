using Brelvo.Engine.Input;
using Brelvo.Game.App;
using Brelvo.Game.Level;
using Brelvo.Game.Player;

namespace Brelvo.Game.Hud;

/// <summary>The display during play. Its buttons and the player's keys speak through these events.</summary>
public class HudController : MonoSingleton<HudController>
{
    public static readonly GameEvent OnJump = new(), OnJumpStarted = new(), OnJumpCanceled = new(), OnHit = new(), OnShow = new();

    readonly BrelvoInputActions _input = new();

    public void Initialize(IPlayer player) { }

    /// <summary>Where the stick on the screen points.</summary>
    public Vector2 ReadJoystick() => default;

    protected override void OnEnable()
    {
        var keys = _input.Player;
        keys.Jump.Enable(Life);
        keys.Hit.Enable(Life);
        keys.ShowWeapon.Enable(Life);
        Listen(keys.Jump.Performed, () => { OnJumpStarted.Raise(); OnJump.Raise(); });
        Listen(keys.Jump.Cancelled, OnJumpCanceled.Raise);
        Listen(keys.Hit.Performed, OnHit.Raise);
        Listen(keys.ShowWeapon.Performed, OnShow.Raise);
    }

    // The mouse turns the view while the game is being played, and points at windows otherwise.
    protected override void OnUpdate() => Devices.PointerCaptured = GameProcess.InstanceOrNone is { IsGameProcessPlaying: true };
    protected override void OnDisable() => Devices.PointerCaptured = false;
}
