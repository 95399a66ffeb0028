using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer;

namespace Brelvo.Game.Hud;

/// <summary>From keys, gamepad and the buttons on the screen to what the player does.</summary>
public sealed partial class HudController
{
    /// <summary>Seconds after which a knife that is always to be seen is shown again.</summary>
    const float ShowAgain = 2;

    public static readonly GameEvent OnJump = new(), OnJumpStarted = new(), OnJumpCanceled = new(), OnShow = new(), OnHit = new(),
        OnUseWeaponBonus = new(), OnNextWeapon = new(), OnPreviousWeapon = new();

    /// <summary>The stick on the screen; it rests where it isn't seen.</summary>
    public required Joystick _joystick { get; init; }

    readonly BrelvoInputActions _input = new();
    bool _canUseButtons;
    float _sinceShown;

    void ListenToInput()
    {
        var (player, ui) = (_input.Player, _input.UI);
        player.Enable(Life);
        ui.Pause.Enable(Life);
        ui.OpenChatPause.Enable(Life);
        Listen(player.Jump.Performed, Jump);
        Listen(player.Jump.Cancelled, JumpCanceled);
        Listen(player.Hit.Performed, Hit);
        Listen(player.ShowWeapon.Performed, ShowWeapon);
        Listen(player.UseBonus.Performed, UseWeaponBonus);
        Listen(player.Scroll.Performed, OnScrolled);
        Listen(ui.Pause.Performed, PauseButtonClick);
        Listen(ui.OpenChatPause.Performed, OpenChatPause);
    }

    /// <summary>Where the stick on the screen points.</summary>
    public Vector2 ReadJoystick() => _joystick.Value;

    /// <summary>A press that has just answered a window is no jump.</summary>
    public void Jump()
    {
        if (!_canUseButtons || Gate is not { DisabledJumpButton: false, NoEnergyLevel: <= 1 }) return;
        if (Play.IsLevelReady) OnJumpStarted.Raise();
        OnJump.Raise();
    }

    public void JumpCanceled() => OnJumpCanceled.Raise();
    public void Hit() { if (CanAct && Gate is { IsWatchingReplay: false }) OnHit.Raise(); }
    public void ShowWeapon() { if (CanAct) OnShow.Raise(); }
    public void NextWeapon() { if (Play.IsLevelReady) OnNextWeapon.Raise(); }
    public void UseWeaponBonus() { if (Play.IsLevelReady && Gate is { IsGameProcessPlaying: true } or { IsPermanentPauseCanUseButtons: true }) OnUseWeaponBonus.Raise(); }
    public void PauseButtonClick() { if (Play.IsLevelReady && Gate is { IsPaused: false, IsPermanentPause: false }) GameEventsManager.Pause(); }

    /// <summary>What another racer does, seen through his eyes.</summary>
    public void ForceHit() => OnHit.Raise();
    public void ForceShow() { if (Play.IsLevelReady && Play.IsOn) OnShow.Raise(); }

    void OnScrolled(Vector2 turns)
    {
        if (!CanAct) return;
        if (turns.Y > 0) NextWeapon();
        else if (turns.Y < 0) OnPreviousWeapon.Raise();
    }

    void OpenChatPause()
    {
        if (!Play.IsOn || MultiplayerController.Race == null) return;
        GameEventsManager.Pause();
        MenuEventsManager.OpenSwipeMenu("Chat");
    }

    void KeepShowingKnife()
    {
        _sinceShown += Clock.Delta;
        if (!SaveSettingsValues.INFINITY_SHOWING_KNIFE || _sinceShown < ShowAgain) return;
        _sinceShown = 0;
        ShowWeapon();
    }

    static GameProcess? Gate => GameProcess.InstanceOrNone;
    static bool CanAct => Play.IsLevelReady && Gate is { IsPaused: false, IsObserving: false };
}
