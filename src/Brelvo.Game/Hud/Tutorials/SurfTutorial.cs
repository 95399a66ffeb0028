using Brelvo.Game.Gameplay;
using Brelvo.Game.Level;
using static Brelvo.Game.Hud.Tutorials.PausedTutorialSteps;

namespace Brelvo.Game.Hud.Tutorials;

/// <summary>
/// Teaches to ride ramps. Zones on the stages hold the game for three lessons: how to steer, what the jump does, and to jump.
/// Who loses on the same stage afterwards gets the lesson once more, from where it began.
/// </summary>
public sealed class SurfTutorial : GameplayTutorial
{
    const int Steering = 0, JumpHint = 1, UseJump = 2;
    /// <summary>The steering lesson's name. The jump is only taught after it.</summary>
    const string Start = "start";

    // The player goes on at this speed, in metres per second. Reading costs him seconds on the clock.
    const int SpeedAfterSteering = 50, SpeedAfterJump = 60;
    const float SteeringTime = 10, JumpHintTime = 15;

    public required PausedTutorialStep[] _allTutorialSteps { get; init; }

    PausedTutorialSteps _steps = null!;
    SceneObject? _controlTutorialTeleportPoint, _jumpTutorialTeleportPoint;
    Action? _replay;
    bool _waitsForJump;

    protected override LevelInformation.LevelBaseType LevelBase => LevelInformation.LevelBaseType.Surf;
    protected override string LevelName => "Tutorial";
    protected override ref bool IsCompleted => ref SaveManager.SURF_TUTORIAL_IS_COMPLETED;

    protected override void OnAwake()
    {
        _steps = new(this, _allTutorialSteps);
        _steps.DisableAllSteps();
    }

    protected override void Begin()
    {
        // Who goes on in a later stage has learnt to steer, and may need the jump at once.
        if (GameData.GetCompletedStages() == 0) Gate.DisabledJumpButton = true; else _steps.currentStepName = Start;
        Listen(GameEventsManager.OnSpecialTriggerEnter, HandleSpecialTrigger);
        Listen(HudController.OnJump, DisableUseJumpButtonTutorial);
        Listen(GameEventsManager.OnAfterTryAgain, Replay);
        Listen(GameEventsManager.OnNextStageInitialized, DisableReplayEvents);
        Listen(GameEventsManager.OnRestart, RestartTutorial);
        GameEventsManager.UpdateTutorial();
        SendEvent("surf_tutorial_start");
    }

    protected override void GameTutorialEnd()
    {
        SendEvent("surf_tutorial_complete");
        base.GameTutorialEnd();
    }

    static GameProcess Gate => GameProcess.Instance!;

    public void HandleSpecialTrigger(SpecialTrigger trigger)
    {
        if (_steps.currentStepName == "" && Is("control") && trigger.CanActivate())
        {
            _controlTutorialTeleportPoint = trigger.TeleportPoint;
            ControlTutorial();
        }
        else if (_steps.currentStepName == Start && Is("jump bt"))
        {
            _jumpTutorialTeleportPoint = trigger.TeleportPoint;
            JumpButtonTutorial();
        }

        bool Is(string name) => trigger.TriggerName.Equals(name, StringComparison.OrdinalIgnoreCase);
    }

    public void ControlTutorial() => _steps.Hold(Steering, "surf_tutorial_control");

    /// <summary>The first lesson's button.</summary>
    public void DisableControlTutorial()
    {
        GameData.ChargeTime(SteeringTime);
        _steps.GoOn(SpeedAfterSteering);
        _replay = () => { Teleport(_controlTutorialTeleportPoint); ControlTutorial(); };
        Close("surf_tutorial_control_end");
    }

    public void JumpButtonTutorial()
    {
        DisableReplayEvents();
        Gate.DisabledJumpButton = false;
        GameData.ChargeTime(JumpHintTime);
        Teleport(_jumpTutorialTeleportPoint);
        _steps.Hold(JumpHint, "surf_tutorial_jump_hint");
    }

    /// <summary>The second lesson's button.</summary>
    public void DisableJumpButtonTutorial()
    {
        UseJumpButtonTutorial();
        Close("surf_tutorial_jump_hint_end");
    }

    public void UseJumpButtonTutorial()
    {
        _steps.LetDo(UseJump, "surf_tutorial_use_jump");
        GameEventsManager.RecoveryJump();
        _waitsForJump = true;
    }

    /// <summary>He jumps.</summary>
    public void DisableUseJumpButtonTutorial()
    {
        if (!_waitsForJump) return;
        _waitsForJump = false;
        _steps.GoOn(SpeedAfterJump);
        _replay = JumpButtonTutorial;
        SendEvent("surf_tutorial_use_jump_end");
    }

    public void RestartTutorial()
    {
        DisableReplayEvents();
        _steps.DisableAllSteps();
        _steps.currentStepName = "";
        _waitsForJump = false;
        // A restart counts as another try first, which may have begun a lesson again.
        if (Gate.IsPermanentPause) GameEventsManager.DisablePermanentPause();
    }

    void DisableReplayEvents() => _replay = null;

    void Replay()
    {
        var replay = _replay;
        _replay = null;
        replay?.Invoke();
    }
}
