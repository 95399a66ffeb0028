using Brelvo.Game.Hub.Quests;
using Brelvo.Game.Hud.Pause;
using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer;

namespace Brelvo.Game.Hud.Results;

/// <summary>The end of a run that was won: shows the result, and has it paid.</summary>
public sealed partial class GameWin : Component
{
    /// <summary>The run has ended; a second completion is refused.</summary>
    public static bool _isWinState { get => Play.IsOver; set => Play.IsOver = value; }

    readonly WinPage _windowWin;
    readonly WinRewardsHandler _winRewards;
    float _record;

    public GameWin(GamePause gamePause)
    {
        _windowWin = new WinPage(gamePause) { ActiveSelf = false };
        _winRewards = new WinRewards(_windowWin.Reward);
    }

    protected override void OnAwake()
    {
        Object.Add(_windowWin);
        Object.Add(_winRewards);
    }

    protected override void OnEnable()
    {
        _isWinState = _isBeforeLevelCompletedState = false;
        Listen(GameEventsManager.OnAfterLevelCompleted, ShowWindowWin, Turn.Keep);
        Listen(GameEventsManager.OnLevelDataInitialized, RememberRecord);
        Listen(GameEventsManager.OnTryAgain, ResetLevelCompletedBeforeTimer);
        Listen(GameEventsManager.OnRestart, () => { ResetLevelCompletedBeforeTimer(); CloseWinWindow(); CloseSecretFoundWindow(); RememberRecord(LevelController.Instance!.GetGameData()); });
        Listen(GameEventsManager.OnSecretCollected, ShowSecretFoundWindow);
        Listen(GameEventsManager.OnRewardCollected, ShowSecretFoundWindow);
        Listen(GameEventsManager.OnRewardsCollected, rewards => Show("secret.reward", "quest", "secret.quest", rewards));
        Listen(QuestManager.OnQuestCompleted, CompleteQuest);
        Listen(BackButtonInputHandler.OnBackButtonClick, GoBack);
    }

    protected override void OnDisable() => _isWinState = _isBeforeLevelCompletedState = false;

    // The run writes its results before it is shown here.
    void RememberRecord(LevelGameData run)
    {
        var level = run.GetLevelInformation();
        _record = level.Mode == LevelMode.Endless ? LevelsHandler.GetRecordStagesEndlessLevel(level.LevelName) : LevelsHandler.GetTimeLevelCompletedFloat(level);
    }

    void ShowWindowWin()
    {
        if (_isWinState) return;
        var run = LevelController.Instance!.GetGameData();
        bool isRace = MultiplayerController.Race != null;
        if (isRace && !FinishRace(run)) return;
        if (!isRace)
        {
            _isWinState = true;
            _windowWin.Show(run, _record);
        }
        RememberRecord(run);
        _winRewards.InitializeWinRewards(run);
        if (!isRace || !_isWinState) _winRewards.EarnRewards();
    }

    void GoBack()
    {
        if (_windowWin.IsComing) _windowWin.Hurry();
        else if (_windowWin.ActiveSelf) GameEventsManager.BackToMenu();
    }

    void CloseWinWindow() => _windowWin.SetActive(false);
}
