/*
 * Counts losses and short jumps during a run, and explains the long jump once both reach their
 * thresholds. CheckTutorial runs after a new attempt has begun; it opens the hint under a
 * permanent pause. The hint's button leads to the second step, where the next jump completes the
 * lesson through NeverShow, which saves the Id and destroys the component. Gate.TutorialIsActive
 * is held from the hint until GoOn, so that no second lesson starts meanwhile.
 */
using Brelvo.Game.Level;
using Brelvo.Game.Player;
using static Brelvo.Game.Hud.Tutorials.PausedTutorialSteps;

namespace Brelvo.Game.Hud.Tutorials;

/// <summary>Who keeps falling because he only taps the jump is shown once what it does when it is held.</summary>
public sealed class LoseAndShortJumpTutorial : Component
{
    /// <summary>Under which the save knows that it was learnt.</summary>
    public const string Id = "lose_short_jumps";

    const int LongJumpHint = 0, UseLongJump = 1;
    /// <summary>Share of the charge from which on a jump is long.</summary>
    const float LongJump = .9f;
    /// <summary>Metres a second with which he goes on; never more than the level allows.</summary>
    const int SpeedAfterwards = 65;
    /// <summary>Seconds that reading costs.</summary>
    const float ReadingTime = 15;

    public required PausedTutorialStep[] _allTutorialSteps { get; init; }
    /// <summary>
    /// Both must be reached: two short jumps with one loss aren't enough.
    /// </summary>
    public int _shortJumpCountEnableTutorial = 2, _losesEnableTutorial = 2;

    PausedTutorialSteps _steps = null!;
    LevelGameData? _run;
    int _loseCounter, _shortJumpCounter;
    float _jumpProgress;
    bool _hasJumped, _waitsForJump;

    static GameProcess Gate => GameProcess.Instance!;

    protected override void OnAwake()
    {
        _steps = new(this, _allTutorialSteps);
        _steps.DisableAllSteps();
    }

    protected override void OnEnable() => Listen(GameEventsManager.OnLevelDataInitialized, Initialize);

    void Initialize(LevelGameData gameData)
    {
        var level = gameData.GetLevelInformation();
        // The second condition holds for challenge levels alone, as && binds tighter than ||.
        // Either way the component is of no more use here and goes.
        if (SaveManager.TUTORIALS_COMPLETED.Contains(Id)
            || level.LevelBase == LevelInformation.LevelBaseType.Challenge && LevelsHandler.IsCompletedLevel(level))
        {
            Destroy();
            return;
        }
        // Here it stays but listens to nothing, so no jumps or losses are counted.
        if (Gate.TutorialIsActive || Play.Race != null) return;
        _run = gameData;
        Listen(GameEventsManager.OnLose, () => _loseCounter++);
        // Keeps the highest charge, as a share: 60 percent becomes .6.
        Listen(GameEventsManager.OnJumpForceProgressUpdate, jump => _jumpProgress = MathF.Max(_jumpProgress, jump.GetProgressInPercent() / 100));
        // The charge is measured afresh from here, so an earlier jump's peak can't make this one
        // look long.
        Listen(GameEventsManager.OnJumpDisabled, () => (_hasJumped, _jumpProgress) = (true, 0));
        Listen(PlayerInput.OnJumpCanceled, JumpCanceled);
        Listen(PlayerInput.OnJump, DisableUseLongJumpButtonTutorial);
        Listen(GameEventsManager.OnAfterTryAgain, CheckTutorial);
        // A restart while the jump is awaited ends the lesson without saving the Id, so it can
        // come back.
        Listen(GameEventsManager.OnRestart, () => { if (_waitsForJump) GoOn(); });
    }

    // Letting go of the key without a jump is none.
    void JumpCanceled()
    {
        // A peak of .6 counts as short, one of .95 doesn't.
        if (_hasJumped && _jumpProgress < LongJump) _shortJumpCounter++;
        _hasJumped = false;
    }

    void CheckTutorial()
    {
        if (Gate.TutorialIsActive || _shortJumpCounter < _shortJumpCountEnableTutorial || _loseCounter < _losesEnableTutorial) return;
        // Only the short jumps start over. The losses stay, so after a restart two more short
        // jumps bring the lesson back at the next attempt.
        _shortJumpCounter = 0;
        LongJumpButtonTutorial();
    }

    void LongJumpButtonTutorial()
    {
        Gate.TutorialIsActive = true;
        Gate.DisabledJumpButton = false;
        Sounds.Play("Popup");
        _steps.EnableTutorialObjects(LongJumpHint);
        _run!.ChargeTime(ReadingTime);
        GameEventsManager.PermanentPause(canUseButtons: false);
        SendEvent("tutorial_failjumps_long_jump");
        GameEventsManager.UpdateTutorial();
    }

    /// <summary>The first step's button.</summary>
    public void DisableLongJumpButtonTutorial()
    {
        _steps.EnableTutorialObjects(UseLongJump);
        GameEventsManager.PermanentPause(canUseButtons: true);
        // The jump is given back before it is asked for, since the lesson ends only with one.
        GameEventsManager.RecoveryJump();
        _waitsForJump = true;
        SendEvent("tutorial_failjumps_long_jump_end");
        SendEvent("tutorial_failjumps_use");
        SoundPlayer.Instance?.PlayBtExitWindow();
        GameEventsManager.UpdateTutorial();
    }

    void DisableUseLongJumpButtonTutorial()
    {
        // PlayerInput reports other jumps too; just the one after the hint's button counts.
        if (!_waitsForJump) return;
        SendEvent("tutorial_failjumps_use_end");
        NeverShow();
    }

    /// <summary>He has understood, or doesn't want to hear of it.</summary>
    public void NeverShow()
    {
        // Reached by the jump as well as by refusing, so a second call must change nothing.
        if (SaveManager.TUTORIALS_COMPLETED.Contains(Id)) return;
        SaveManager.TUTORIALS_COMPLETED.Add(Id);
        var player = LevelController.Instance!.GetPlayerController();
        // The cast drops the fraction: a maximum of 58.7 gives 58, one of 80 gives 65.
        player.SetCurrentSpeed(Math.Min(SpeedAfterwards, (int)player.GetFinalCurrentMaxSpeed()));
        GoOn();
        Destroy();
    }

    /// <summary>
    /// Shared by a learnt lesson and a restart, so it saves nothing itself.
    /// </summary>
    void GoOn()
    {
        _waitsForJump = false;
        _steps.GoOn();
        Gate.TutorialIsActive = false;
        GameEventsManager.UpdateTutorial();
    }
}
