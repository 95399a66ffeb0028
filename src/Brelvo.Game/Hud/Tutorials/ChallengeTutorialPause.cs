using Brelvo.Game.Gameplay;
using Brelvo.Game.Level;
using static Brelvo.Game.Hud.Tutorials.PausedTutorialSteps;

namespace Brelvo.Game.Hud.Tutorials;

/// <summary>
/// The basic tutorial, on the first challenge: steering, the jump, the long jump, how a jump comes back, and a borrowed knife.
/// Zones on the stages begin the lessons. Who loses after one gets it once more, from where it began. Who completes the level
/// knows what the other tutorials teach.
/// </summary>
public sealed class ChallengeTutorialPause : Component
{
    /// <summary>A player has come so far in any tutorial, for the first time.</summary>
    public static readonly GameEvent<string> OnChallengeTutorialPass = new();

    /// <summary>Explains, and then waits until the player does it.</summary>
    /// <param name="Step">Its explanation; the deed is the next step.</param>
    /// <param name="Speed">At which the player goes on.</param>
    sealed record JumpLesson(string Trigger, int Step, int Speed, string Hint, string Use);

    public const string Id = "basic tutorial";
    const string LevelName = "Challenge Tutorial", Control = "control", WeaponBonus = "weapon bonus";
    const int Steering = 0, Knife = 7, UseKnife = 8;
    const int SpeedAfterSteering = 50, SpeedWithKnife = 65;
    const float SteeringTime = 10, LessonTime = 15;

    static readonly JumpLesson LongJump = new("long jump bt", 3, 65, "basic_tutorial_long_jump_hint", "basic_tutorial_use_long_jump");
    static readonly JumpLesson Recovery = new("jump recovery", 5, 60, "basic_tutorial_jump_recovery", "basic_tutorial_use_jump_recovery");
    static readonly JumpLesson ShortJump = new("jump bt", 1, 60, "basic_tutorial_jump_hint", "basic_tutorial_use_jump");
    static readonly JumpLesson[] JumpLessons = [ShortJump, LongJump, Recovery];

    public required SceneObject _tutorialCanvas { get; init; }
    public required PausedTutorialStep[] _allTutorialSteps { get; init; }

    /// <summary>Where each lesson began.</summary>
    readonly Dictionary<string, SceneObject?> _teleportPoints = [];
    PausedTutorialSteps _steps = null!;
    LevelGameData _gameData = null!;
    JumpLesson? _lesson;
    Action? _replay;
    bool _waitsForJump, _waitsForKnife, _waitsForUse;

    static GameProcess Gate => GameProcess.Instance!;
    static bool IsCompleted => SaveManager.TUTORIALS_COMPLETED.Contains(Id);

    protected override void OnAwake()
    {
        _steps = new(this, _allTutorialSteps);
        _steps.DisableAllSteps();
        _tutorialCanvas.SetActive(false);
    }

    protected override void OnEnable() => Listen(GameEventsManager.OnLevelDataInitialized, Initialize);

    void Initialize(LevelGameData gameData)
    {
        _gameData = gameData;
        if (gameData.GetLevelInformation().LevelName != LevelName) return;
        Log.Info($"SaveManager.TUTORIALS_COMPLETED: {IsCompleted}");
        if (IsCompleted || Play.Race != null) return; // nobody studies while others race on
        _tutorialCanvas.SetActive(true);
        _waitsForKnife = gameData.GetCompletedStages() > 0; // the zone that begins it all lies behind him
        Gate.DisabledJumpButton = false;
        Gate.TutorialIsActive = true;
        Listen(GameEventsManager.OnSpecialTriggerEnter, HandleSpecialTrigger);
        Listen(GameEventsManager.OnRestart, RestartTutorial);
        Listen(GameEventsManager.OnLevelComplete, CompleteTutorial);
        Listen(GameEventsManager.OnAfterTryAgain, Replay);
        Listen(GameEventsManager.OnNextStageInitialized, () => _replay = null);
        Listen(HudController.OnJump, DisableUseJump);
        Listen(GameEventsManager.OnCollectWeaponBonus, _ => CollectWeaponBonusStep());
        Listen(GameEventsManager.OnActivateWeaponBonus, _ => CompleteUseWeaponBonus());
        GameEventsManager.UpdateTutorial();
        SendEvent("challenge_tutorial_start");
    }

    public void HandleSpecialTrigger(SpecialTrigger trigger)
    {
        if (IsCompleted) return;
        string name = trigger.TriggerName.ToLowerInvariant();
        if (SaveManager.SURF_TUTORIAL_IS_COMPLETED && (name == Control || name == ShortJump.Trigger))
        {
            _waitsForKnife |= name == Control;
            return; // he learnt it some minutes ago, and nobody likes to be stopped for it again
        }
        bool
            canActivate = trigger.CanActivate(), practisesLongJump = _steps.currentStepName == Practice(LongJump),
            practisesRecovery = _steps.currentStepName == Practice(Recovery);
        if (name == Control && _steps.currentStepName == "")
        {
            _teleportPoints[name] = trigger.TeleportPoint;
            ControlTutorial();
        }
        else if (Array.Find(JumpLessons, l => l.Trigger == name) is { } lesson) Begin(lesson, trigger.TeleportPoint);
        else if (name == WeaponBonus && (practisesLongJump || practisesRecovery)) _teleportPoints[name] = trigger.TeleportPoint;
        else if (name is "bhop lose" or "bhop lose 2" && canActivate && (practisesLongJump || practisesRecovery))
        {
            Begin(LongJump, trigger.TeleportPoint);
            SendEvent(practisesLongJump ? "bhop_lose_long_jump_hint" : "bhopjumprecovery_lose_long_jump_hint");
        }
    }

    string Practice(JumpLesson lesson) => _allTutorialSteps[lesson.Step + 1].name;

    void ControlTutorial() => _steps.Hold(Steering, "basic_tutorial_control");

    /// <summary>The first lesson's button.</summary>
    public void DisableControlTutorial()
    {
        _gameData.ChargeTime(SteeringTime);
        _steps.GoOn(SpeedAfterSteering);
        _waitsForKnife = true;
        _replay = () => { Teleport(Control); ControlTutorial(); };
        Close("basic_tutorial_control_end");
    }

    void Begin(JumpLesson lesson, SceneObject? point)
    {
        _teleportPoints[lesson.Trigger] = point;
        Explain(lesson);
    }

    void Explain(JumpLesson lesson)
    {
        (_lesson, _replay) = (lesson, null);
        Gate.DisabledJumpButton = false;
        _gameData.ChargeTime(LessonTime);
        Teleport(lesson.Trigger);
        _steps.Hold(lesson.Step, lesson.Hint);
    }

    /// <summary>The button of the lessons about jumping: now the player does it.</summary>
    public void DisableJumpHint()
    {
        var lesson = _lesson!;
        _steps.LetDo(lesson.Step + 1, lesson.Use);
        GameEventsManager.RecoveryJump();
        _waitsForJump = true;
        Close($"{lesson.Hint}_end");
    }

    void DisableUseJump()
    {
        if (!_waitsForJump || _lesson is not { } lesson) return;
        _waitsForJump = false;
        if (lesson == Recovery) _waitsForKnife = true;
        _replay = () =>
        {
            if (lesson == Recovery) _waitsForKnife = false;
            Explain(lesson);
        };
        _steps.GoOn(lesson.Speed);
        SendEvent($"{lesson.Use}_end");
    }

    void CollectWeaponBonusStep()
    {
        if (!_waitsForKnife) return;
        (_waitsForKnife, _replay) = (false, null);
        _gameData.ChargeTime(LessonTime);
        Teleport(WeaponBonus);
        LevelController.Instance!.GetPlayerController().SetCurrentSpeed(SpeedWithKnife);
        _steps.Hold(Knife, "basic_tutorial_collect_weapon_bonus");
    }

    /// <summary>The button of the lesson about the borrowed knife.</summary>
    public void DisableCollectWeaponBonusStep()
    {
        _steps.LetDo(UseKnife, "basic_tutorial_use_weapon_bonus");
        _waitsForUse = true;
        Close("basic_tutorial_collect_weapon_bonus_end");
    }

    void CompleteUseWeaponBonus()
    {
        if (!_waitsForUse) return;
        _waitsForUse = false;
        _steps.GoOn();
        _replay = () => _waitsForKnife = true; // the next one picked up explains itself again
        SendEvent("basic_tutorial_use_weapon_bonus_end");
        GameEventsManager.UpdateTutorial();
    }

    void Replay()
    {
        var replay = _replay;
        _replay = null;
        replay?.Invoke();
    }

    void RestartTutorial()
    {
        _steps.DisableAllSteps();
        _steps.currentStepName = "";
        _replay = null;
        _waitsForJump = _waitsForKnife = _waitsForUse = false;
        if (Gate.IsPermanentPause) GameEventsManager.DisablePermanentPause();
    }

    void CompleteTutorial()
    {
        _replay = null;
        if (IsCompleted) return;
        SaveManager.TUTORIALS_COMPLETED.Add(Id);
        SaveManager.BHOP_TUTORIAL_IS_COMPLETED = SaveManager.SURF_TUTORIAL_IS_COMPLETED = SaveManager.ANY_GAMEPLAY_TUTORIAL_IS_COMPLETED = true;
        _tutorialCanvas.SetActive(false);
        SendEvent("basic_tutorial_complete");
        GameEventsManager.UpdateTutorial();
    }

    void Teleport(string lesson) => PausedTutorialSteps.Teleport(_teleportPoints.GetValueOrDefault(lesson));
}
