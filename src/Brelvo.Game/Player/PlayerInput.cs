using Brelvo.Game.Level;

namespace Brelvo.Game.Player;

/// <summary>From keys, gamepad and the buttons on the screen to what the player does. It needs no display.</summary>
public sealed class PlayerInput : Component
{
    /// <summary>Seconds after which a knife that is always to be seen is shown again.</summary>
    const float ShowAgain = 2;

    public static readonly GameEvent OnJump = new(), OnJumpStarted = new(), OnJumpCanceled = new(), OnShow = new(), OnHit = new(),
        OnUseWeaponBonus = new(), OnNextWeapon = new(), OnPreviousWeapon = new();

    /// <summary>Where the stick on the screen points, if there is one.</summary>
    public static Func<Vector2>? Joystick { get; set; }

    readonly BrelvoInputActions _input = new();
    bool _canUseButtons;
    float _sinceShown;

    /// <summary>Where keys and sticks point: right and forward.</summary>
    public Vector2 Move => _input.Player.Move.Value;

    protected override void OnEnable()
    {
        var player = _input.Player;
        player.Enable(Life);
        Listen(player.Jump.Performed, Jump);
        Listen(player.Jump.Cancelled, JumpCanceled);
        Listen(player.Hit.Performed, Hit);
        Listen(player.ShowWeapon.Performed, ShowWeapon);
        Listen(player.UseBonus.Performed, UseWeaponBonus);
        Listen(player.Scroll.Performed, OnScrolled);
    }

    /// <summary>A press that has just answered a window is no jump.</summary>
    public void Jump()
    {
        if (!_canUseButtons || Gate is { DisabledJumpButton: true } or { NoEnergyLevel: > 1 }) return;
        OnJumpStarted.Raise();
        OnJump.Raise();
    }

    public void JumpCanceled() => OnJumpCanceled.Raise();
    public void Hit() { if (CanAct && Gate is not { IsWatchingReplay: true }) OnHit.Raise(); }
    public void ShowWeapon() { if (CanAct) OnShow.Raise(); }
    public void NextWeapon() { if (IsReady) OnNextWeapon.Raise(); }
    public void UseWeaponBonus() { if (IsReady && CanUseButtons) OnUseWeaponBonus.Raise(); }

    /// <summary>What another racer does, seen through his eyes.</summary>
    public void ForceHit() => OnHit.Raise();
    public void ForceShow() => OnShow.Raise();

    void OnScrolled(Vector2 turns)
    {
        if (!CanAct) return;
        if (turns.Y > 0) NextWeapon();
        else if (turns.Y < 0) OnPreviousWeapon.Raise();
    }

    static GameProcess? Gate => GameProcess.InstanceOrNone;
    static bool IsReady => Play.IsFree || Play.IsLevelReady;
    static bool CanAct => IsReady && Gate is not ({ IsPaused: true } or { IsObserving: true });
    static bool CanUseButtons => Play.IsOn || Gate is { IsPermanentPauseCanUseButtons: true };

    protected override void OnLateUpdate()
    {
        _canUseButtons = CanUseButtons;
        _sinceShown += Clock.Delta;
        if (!SaveSettingsValues.INFINITY_SHOWING_KNIFE || _sinceShown < ShowAgain) return;
        _sinceShown = 0;
        ShowWeapon();
    }
}
