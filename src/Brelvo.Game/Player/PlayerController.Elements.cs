/*
 * Keeps the list of running pushes and works them into targetMovementVelocity, once in each
 * velocity step. AddMovementElement puts a copy of a template in the list; UseMovementElements
 * then lets each element add its velocity or hands it to End, and sweeps out the complete ones
 * after the loop. Walls and ceilings end the elements that ask for it through Drop, without
 * waiting for their time to run out.
 */
using Brelvo.Game.Level;

namespace Brelvo.Game.Player;

/// <summary>The movement elements that push the player now.</summary>
public sealed partial class PlayerController
{
    const float ForcedUnground = .1f;

    readonly List<MovementElementState> _movementElements = [];

    static readonly Predicate<MovementElementState> IsComplete = e => e.FullComplete, EndsAtWalls = e => e.clearMovementElementIfResetXZVelocity,
        EndsAtCeilings = e => e.clearMovementElementIfResetYVelocity, Any = _ => true;

    /// <summary>Starts a copy of a template, unless the game is paused or an element with that id runs.</summary>
    /// <param name="customId">Takes the place of the template's id; empty for none.</param>
    public void AddMovementElement(MovementElementState template, MovementElementState? next = null, string customId = "")
    {
        // An empty template id skips the check for doubles, even with a custom id. Otherwise the
        // custom id counts first: template "a" started as "b" is refused while "b" runs, but not
        // because of "a".
        if (Play.IsPaused || template.id != "" && ContainsMovementElement(customId != "" ? customId : template.id)) return;
        var element = new MovementElementState(template, this, next, customId);
        _movementElements.Add(element);
        if (element.isJumpElement) movementValues.CurrentJumpState = element;
        GameEventsManager.AddedMovementElement(template);
    }

    void HitImpulse(MovementElementState template) => AddMovementElement(template);

    public bool ContainsMovementElement(string? id)
    {
        if (!string.IsNullOrEmpty(id)) foreach (var element in _movementElements) if (element.id == id) return true;
        return false;
    }

    void ClearMovementElementsAfterResetXZVelocity() => Drop(EndsAtWalls);
    void ClearMovementElementsAfterResetYVelocity() => Drop(EndsAtCeilings);

    // The display and the sound of the charge wait for the jump's end.
    void Drop(Predicate<MovementElementState> which)
    {
        // This goes around End, so no earned velocity is taken back here and no follower starts.
        foreach (var element in _movementElements) if (which(element)) element.SetFullComplete();
        _movementElements.RemoveAll(IsComplete);
    }

    void JumpStarted() => _isJumping = true;

    void CancelJump()
    {
        _isJumping = false;
        // Only a mark; the next passes act on it. With a minimum progress of 50, a jump let go at
        // 30 keeps pushing until it reaches 50.
        foreach (var element in _movementElements) if (element.isJumpElement) element.jumpCanceled = true;
    }

    // Elements that are added meanwhile, such as followers, are used in the same pass.
    void UseMovementElements(ref Vector3 target, float seconds)
    {
        // Goes by index because End may add a follower to the list, at which an enumerator would
        // throw.
        for (int i = 0; i < _movementElements.Count; i++)
        {
            var element = _movementElements[i];
            if (element.disableSpeedUpLimiterWhileActive) movementValues.speedUpLimiter = false;
            if (element.disableSpeedDownLimiterWhileActive) movementValues.speedDownLimiter = false;
            // Let go early: what it has given by now is all that it gives.
            if (element is { isJumpElement: true, jumpCanceled: true } && element.GetProgressInPercent() >= element.minJumpProgressInPercentage)
                element.SubtractTime(element.duration);

            if (element.DurationIsExpired || element is { onlyOnceUse: true, WasUse: true }) End(element, ref target, seconds);
            else
            {
                // Only before the first use. At a fall of -20 a push of 15 would leave -5; with
                // the fall removed it gives the full 15.
                if (element is { WasUse: false, removeNegativeUpVelocity: true } && target.Y < 0) target.Y = 0;
                target += element.GetVelocityAndSubractTime(seconds);
                if (element.addForceToSpeed) movementValues.currentSpeed = element.forceToSpeedValue;
                _isDisabledGravityInMovementElements |= element.disableGravityWhileActive;
            }
            if (element.forceUnground) motor.ForceUnground(ForcedUnground);
            element.WasUse = true;
        }
        _movementElements.RemoveAll(IsComplete);
    }

    void End(MovementElementState element, ref Vector3 target, float seconds)
    {
        if (element is { removeVelocityOnlyIfUpVelocityNonNegative: true, removeEarnedVelocityAfterComplete: true } && target.Y - element.EarnedVelocity.Y <= 0)
            TakeBack(element, ref target);
        // A push for one use that still has time left: its time runs on, but the velocity returned
        // is dropped.
        if (!element.DurationIsExpired) { element.GetVelocityAndSubractTime(seconds); return; }

        if (element.removeVelocityAfterDurationExpire)
        {
            TakeBack(element, ref target);
            // Taking back 12 from a rise of 8 would leave a fall of 4, so it ends at 0. The
            // slowdown comes after this and may still go below.
            target.Y = MathF.Max(target.Y, 0);
            target -= element.slowdownVelocityAfterDurationExpire;
        }
        if (element.removeSpeedAfterDurationExpire) movementValues.currentSpeed = MathF.Max(movementValues.currentSpeed - element.force, 0);
        element.SetFullComplete();
        // This element stays in the list until the pass ends, so a follower with the same id would
        // be refused as a double.
        if (element.nextMovementAfterComplete is { } next) AddMovementElement(next);
    }

    static void TakeBack(MovementElementState element, ref Vector3 target)
    {
        target -= element.EarnedVelocity * element.removeEarnedVelocityMultiplier;
        // Emptied so that a second call from End takes nothing away twice.
        element.EarnedVelocity = default;
    }
}
