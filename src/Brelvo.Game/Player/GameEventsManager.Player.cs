/*
 * Gathers signals about the player: each event here is a static field paired with a method that
 * raises it, so that senders and listeners need not know each other. The raising methods check
 * nothing and keep nothing; they only pass their arguments on. In the camera code, RotateCamera
 * sends the two turning distances, and PlayerRotation answers the horizontal one by turning body
 * parts. Being static, the events are shared by the whole program and outlive a scene's objects.
 */
using Brelvo.Game.Items;
using Brelvo.Game.Player;

namespace Brelvo.Game.Core;

/// <summary>The player, its movement and its camera.</summary>
public static partial class GameEventsManager
{
    public static readonly GameEvent<PlayerMovementValues> OnPlayerMovementValuesChanged = new();
    public static void PlayerMovementValuesChanged(PlayerMovementValues values) => OnPlayerMovementValuesChanged.Raise(values);
    public static readonly GameEvent<float> OnBeforePlayerMoved = new();
    public static void BeforePlayerMove(float distance) => OnBeforePlayerMoved.Raise(distance);
    public static readonly GameEvent<float> OnPlayerMoved = new();
    public static void PlayerMoved(float distance) => OnPlayerMoved.Raise(distance);
    public static readonly GameEvent<MovementElementState> OnAddedMovementElement = new();
    /// <summary>
    /// Listeners get the element itself, not a copy, since it is a record class: what one of them
    /// changes in it, every other holder sees.
    /// </summary>
    public static void AddedMovementElement(MovementElementState element) => OnAddedMovementElement.Raise(element);
    public static readonly GameEvent OnJumpReady = new();
    public static void JumpReady() => OnJumpReady.Raise();
    public static readonly GameEvent<float, bool> OnJumpProgressUpdate = new();
    public static void JumpProgressUpdate(float progress, bool canFastJump) => OnJumpProgressUpdate.Raise(progress, canFastJump);
    public static readonly GameEvent<MovementElementState> OnJumpForceProgressUpdate = new();
    public static void JumpForceProgressUpdate(MovementElementState jumpElementState) => OnJumpForceProgressUpdate.Raise(jumpElementState);
    public static readonly GameEvent OnJumpDisabled = new();
    public static void JumpDisabled() => OnJumpDisabled.Raise();
    public static readonly GameEvent OnRecoveryJump = new();
    public static void RecoveryJump() => OnRecoveryJump.Raise();
    public static readonly GameEvent<MovementElementState> OnHitImpulse = new();
    public static void HitImpulseBonus(MovementElementState element) => OnHitImpulse.Raise(element);
    public static readonly GameEvent OnTemporaryAntigravity = new();
    public static void TemporaryAntigravity() => OnTemporaryAntigravity.Raise();
    public static readonly GameEvent OnStartTemporaryAntigravity = new();
    public static void StartTemporaryAntigravity() => OnStartTemporaryAntigravity.Raise();
    public static readonly GameEvent OnCompleteTemporaryAntigravity = new();
    public static void CompleteTemporaryAntigravity() => OnCompleteTemporaryAntigravity.Raise();
    public static readonly GameEvent<PlayerStateID> OnPlayerChangeState = new();
    public static void PlayerChangeState(PlayerStateID state) => OnPlayerChangeState.Raise(state);
    public static readonly GameEvent<float> OnUpdateRotateDistance = new();
    /// <summary>
    /// Degrees turned about any axis since the last measurement, or 0 when the change is too small
    /// to tell. It is sent before the new turn is applied.
    /// </summary>
    public static void OnUpdateCameraRotateDistance(float distance) => OnUpdateRotateDistance.Raise(distance);
    public static readonly GameEvent<float> OnUpdateRotateHorizontalDistance = new();
    /// <summary>
    /// Degrees of heading alone, without a sign. RotateCamera sends it in each late update while
    /// its camera is on and play is allowed, even when it is 0, so it also serves as a tick.
    /// </summary>
    public static void OnUpdateCameraRotateHorizontalDistance(float distance) => OnUpdateRotateHorizontalDistance.Raise(distance);
    public static readonly GameEvent<List<SkinInfo>> OnUpdateEquippedItems = new();
    public static void UpdateEquippedItems(List<SkinInfo> items) => OnUpdateEquippedItems.Raise(items);
    public static readonly GameEvent<SkinInfo> OnChangedEquipWeapon = new();
    public static void ChangeEquipWeapon(SkinInfo item) => OnChangedEquipWeapon.Raise(item);
}
