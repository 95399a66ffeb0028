using Brelvo.Game.Hud.Pause;
using Brelvo.Game.Hud.Results;
using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Player;

namespace Brelvo.Game.Hud;

/// <summary>The keys that leave the run for a window, and the stick on the screen. What the player does is told by <see cref="PlayerInput"/>.</summary>
public sealed partial class HudController
{
    public static GameEvent OnJump => PlayerInput.OnJump;
    public static GameEvent OnJumpStarted => PlayerInput.OnJumpStarted;
    public static GameEvent OnJumpCanceled => PlayerInput.OnJumpCanceled;
    public static GameEvent OnShow => PlayerInput.OnShow;
    public static GameEvent OnHit => PlayerInput.OnHit;
    public static GameEvent OnUseWeaponBonus => PlayerInput.OnUseWeaponBonus;
    public static GameEvent OnNextWeapon => PlayerInput.OnNextWeapon;
    public static GameEvent OnPreviousWeapon => PlayerInput.OnPreviousWeapon;

    /// <summary>The stick on the screen; it rests where it isn't seen.</summary>
    public required Joystick _joystick { get; init; }

    readonly BrelvoInputActions _input = new();

    void ListenToInput()
    {
        _input.UI.Pause.Enable(Life);
        _input.UI.OpenChatPause.Enable(Life);
        Listen(_input.UI.Pause.Performed, PauseOrGoBack);
        Listen(_input.UI.OpenChatPause.Performed, OpenChatPause);
        PlayerInput.Joystick = ReadJoystick;
        Life.OnEnd(() => PlayerInput.Joystick = null);
    }

    /// <summary>Where the stick on the screen points.</summary>
    public Vector2 ReadJoystick() => _joystick.Value;

    // Pressed again, the key leads back like Escape; from a result it leads nowhere.
    void PauseOrGoBack()
    {
        bool isThrough = Play.IsOver || GameWin._isBeforeLevelCompletedState;
        if (!isThrough && GameProcess.InstanceOrNone is { IsPaused: true }) Scenes.Find<BackButtonInputHandler>()?.HandleEscape();
        else PauseButtonClick();
    }

    public void PauseButtonClick()
    {
        if (Play.IsLevelReady && GameProcess.InstanceOrNone is { IsPaused: false, IsPermanentPause: false }) GameEventsManager.Pause();
    }

    void OpenChatPause() { if (MultiplayerController.Race != null) Scenes.Find<GamePause>()?.SwitchChat(); }
}
