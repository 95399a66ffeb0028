using System.Text.Json.Serialization;
using Brelvo.Game.Gameplay.Buffs;

namespace Brelvo.Game.Player;

/// <summary>
/// The one jump: after use it comes back when its delay has run out and bounces, surfing and, with a laboratory buff,
/// other surfaces have reloaded it.
/// </summary>
public partial struct PlayerMovementValues
{
    const string ChargeSound = "jump charge";

    /// <summary>The jump element that was started last; its progress is the charge of the held button.</summary>
    [JsonIgnore] public MovementElementState CurrentJumpState { get => _currentJumpState ??= new(); set => _currentJumpState = value; }

    [JsonIgnore]
    public bool CanJump
    {
        readonly get => canJump;
        set
        {
            if (canJump && !value)
            {
                ResetJumpProgress();
                currentJumpDelayTimer = 0;
                GameEventsManager.JumpDisabled();
            }
            canJump = value;
            UpdateJumpProgress(false);
        }
    }

    [JsonIgnore]
    public bool JumpDelayCompleted
    {
        readonly get => jumpDelayCompleted;
        set { jumpDelayCompleted = value; JumpReady(); }
    }

    /// <summary>Just after leaving a surface, with a full reload.</summary>
    public readonly bool CanFastJump() => Same(reloadJumpProgress, 1) && _currentTimeInAir > 0 && _currentTimeInAir <= maxDelayForFastJump;

    /// <summary>Gives the jump back when nothing stands against it.</summary>
    public void JumpReady()
    {
        if (canJump || !jumpDelayCompleted || reloadJumpProgress < 1) return;
        CanJump = true;
        GameEventsManager.JumpReady();
    }

    /// <summary>The delay begins before the jump is taken away: the other way round a jump that needs no reload would come straight back.</summary>
    public void UseJump()
    {
        (jumpDelayCompleted, currentJumpDelayTimer) = (false, 0);
        if (canJump) CanJump = false; else ResetJumpProgress();
    }

    public void AddBhop() => reloadJumpBhopCountCurrent++;
    public void AddSurfTimer(float time) => reloadJumpSurfCurrentTimer += time;

    public void AddOtherSurfaceTimer(float time)
    {
        if (GameplayBuffsController.Has(MegaBuffType.JumpReloadAnySurface)) reloadJumpOtherSurfaceTimer += time;
    }

    public void ResetJumpProgress() => SetJumpProgress(0);
    public void SetFullJumpProgress() => SetJumpProgress(1);

    /// <returns>Whether that is a full reload.</returns>
    public bool SetJumpProgress(float progress)
    {
        reloadJumpBhopCountCurrent = (int)(reloadJumpBhopCount * progress);
        reloadJumpSurfCurrentTimer = reloadJumpSurfDelay * progress;
        reloadJumpOtherSurfaceTimer = reloadJumpOtherSurfaceDelay * progress;
        UpdateJumpProgress(false);
        return reloadJumpBhopCountCurrent >= reloadJumpBhopCount && reloadJumpSurfCurrentTimer >= reloadJumpSurfDelay
            && reloadJumpOtherSurfaceTimer >= reloadJumpOtherSurfaceDelay;
    }

    public void UpdateJumpDelay(float time)
    {
        if (jumpDelayCompleted) { timeAfterJump += time; return; }
        timeAfterJump = 0;
        currentJumpDelayTimer += time;
        if (jumpDelay <= currentJumpDelayTimer) JumpDelayCompleted = true;
    }

    /// <summary>Works out the reload and tells the display what changed, or everything when forced.</summary>
    public void UpdateJumpProgress(bool forceUiUpdate)
    {
        UpdateCharge(forceUiUpdate);
        GameEventsManager.JumpForceProgressUpdate(CurrentJumpState);
        if (canJump)
        {
            reloadJumpProgress = 1;
            GameEventsManager.JumpProgressUpdate(1, CanFastJump());
        }

        reloadJumpProgress = reloadJumpBhopCount == 0 ? 1
            : MathF.Min((float)reloadJumpBhopCountCurrent / reloadJumpBhopCount, 1)
            + reloadJumpSurfCurrentTimer / reloadJumpSurfDelay + reloadJumpOtherSurfaceTimer / reloadJumpOtherSurfaceDelay;
        if (reloadJumpProgress >= 1)
        {
            reloadJumpProgress = 1;
            JumpReady();
        }
        if (reloadJumpProgress < .05f) reloadJumpProgress = 0;

        bool fast = CanFastJump();
        if (forceUiUpdate || !Same(reloadJumpProgress, _lastJumpProgress) || fast != _lastFastJumpState)
            GameEventsManager.JumpProgressUpdate(reloadJumpProgress, fast);
        (_lastJumpProgress, _lastFastJumpState) = (reloadJumpProgress, fast);
    }

    // The sound of the charge lasts as long as the jump element runs.
    void UpdateCharge(bool force)
    {
        float progress = CurrentJumpState.GetProgressInPercent();
        if (!CurrentJumpState.FullComplete)
        {
            if (progress > 0 && (force || !Same(progress, _lastCurrentJumpStateProgress)))
            {
                _maxHoldJumpBtProgress = progress;
                if (!_jumpChargePlaying) { Sounds.Resume(ChargeSound); Sounds.Play(ChargeSound); }
                _jumpChargePlaying = true;
            }
            _lastCurrentJumpStateProgress = progress;
            return;
        }
        _lastCurrentJumpStateProgress = -1;
        if (_jumpChargePlaying) Sounds.Pause(ChargeSound);
        _jumpChargePlaying = false;
        if (_maxHoldJumpBtProgress > 99) Sounds.Play("jump full charge");
        _maxHoldJumpBtProgress = 0;
    }

    static bool Same(float a, float b) => MathF.Abs(a - b) < MathF.Max(1e-6f * MathF.Max(MathF.Abs(a), MathF.Abs(b)), 8 * float.Epsilon);
}
