/*
 * Binds named actions to keys, mouse, gamepad and touch, in three maps that can be enabled apart.
 * The owner of an instance enables a whole map or a single action and listens to it, as
 * BackButtonInputHandler does with UI.Cancel, tied to its own Life. The maps overlap: the left
 * mouse button and a finger are both Fire and Click, so what a press means depends on which
 * actions are enabled.
 */
namespace Brelvo.Game.App.Input;

/// <summary>Everything a player can do with keys, mouse, gamepad and fingers. Whoever reads input has one of its own and enables what it needs.</summary>
public sealed class BrelvoInputActions
{
    public readonly PlayerActions Player = new();
    public readonly UIActions UI = new();
    public readonly DebugActions Debug = new();
}

public sealed class PlayerActions : ActionMap
{
    /// <summary>
    /// Each group of four keys goes up, down, left, right; swapping two of them turns the movement
    /// around.
    /// </summary>
    public readonly VectorAction Move = new("Move", [Axes.LeftStick], new(Key.W, Key.S, Key.A, Key.D), new(Key.Up, Key.Down, Key.Left, Key.Right));
    public readonly VectorAction Look = new("Look", [Axes.RightStick, Axes.Finger, Axes.Mouse]);
    public readonly ButtonAction Fire = new("Fire", Key.MouseLeft, Key.Finger);
    public readonly VectorAction Scroll = new("Scroll", [Axes.Scroll]);
    public readonly ButtonAction Jump = new("Jump", Key.Space, Key.PadSouth);
    public readonly ButtonAction ShowWeapon = new("ShowWeapon", Key.E, Key.PadLeftTrigger);
    public readonly ButtonAction Hit = new("Hit", Key.MouseRight, Key.X, Key.PadRightTrigger);
    /// <summary>
    /// The gamepad button depends on the pad's family: west on Xbox, north on PlayStation and
    /// Switch. F works beside them.
    /// </summary>
    public readonly ButtonAction UseBonus = new("Use bonus", Key.F,
        new(Key.PadWest, PadFamily.Xbox), new(Key.PadNorth, PadFamily.PlayStation), new(Key.PadNorth, PadFamily.Switch));
    /// <summary>
    /// One action for the nine digits 1 to 9, so the action alone doesn't say which slot is meant;
    /// 0 is not bound.
    /// </summary>
    public readonly ButtonAction SelectInventoryWeapon = new("SelectInventoryWeapon", Key.D1, Key.D2, Key.D3, Key.D4, Key.D5, Key.D6, Key.D7, Key.D8, Key.D9);
    public readonly ButtonAction Checkpoint = new("Checkpoint", Key.C);
    public readonly ButtonAction TeleportToCheckpoint = new("TeleportToCheckpoint", Key.B);
    public readonly ButtonAction StopObstacles = new("StopObstacles", Key.V);
    public readonly ButtonAction FreezePlayer = new("FreezePlayer", Key.Z);
}

public sealed class UIActions : ActionMap
{
    /// <summary>
    /// Axes and keys come from InterfaceInput, as for Submit, so a change there reaches these
    /// actions too.
    /// </summary>
    public readonly VectorAction Navigate = new("Navigate", InterfaceInput.NavigateAxes, InterfaceInput.NavigateKeys);
    public readonly ButtonAction Submit = new("Submit", InterfaceInput.SubmitKeys);
    /// <summary>
    /// Its Performed event runs BackButtonInputHandler.HandleEscape, so a key added here also
    /// becomes a way back.
    /// </summary>
    public readonly ButtonAction Cancel = new("Cancel", Key.Escape, Key.PadEast);
    public readonly VectorAction Point = new("Point", [Axes.Pointer]);
    public readonly ButtonAction Click = new("Click", Key.MouseLeft, Key.Finger);
    public readonly VectorAction ScrollWheel = new("ScrollWheel", [Axes.Scroll]);
    public readonly ButtonAction MiddleClick = new("MiddleClick", Key.MouseMiddle);
    public readonly ButtonAction RightClick = new("RightClick", Key.MouseRight);
    public readonly ButtonAction Pause = new("Pause", Key.P, Key.Tab, Key.PadStart);
    public readonly ButtonAction OpenChatPause = new("Open chat pause", Key.Enter, Key.U, Key.PadSelect);
}

/// <summary>Shortcuts for whoever builds the game.</summary>
public sealed class DebugActions : ActionMap
{
    public readonly ButtonAction CompleteLevel = new("Complete level", Key.Quote);
    public readonly ButtonAction ForceLose = new("Force Lose", Key.L);
    public readonly ButtonAction SpawnWeaponBonus = new("Spawn weapon bonus", Key.F1, Key.F2, Key.F3, Key.F4);
    public readonly ButtonAction AntigravityState = new("Antigravity state", Key.G);
    public readonly ButtonAction HideHud = new("Hide hud", Key.H);
    public readonly ButtonAction NextStage = new("Next stage", Key.LeftShift);
    /// <summary>
    /// C is also Checkpoint in PlayerActions; mind both when either key changes.
    /// </summary>
    public readonly ButtonAction HideMoneyCases = new("Hide money cases", Key.C);
    public readonly ButtonAction NextDebugWeapon = new("Next Debug Weapon", Key.N);
}
