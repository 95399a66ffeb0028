/*
 * Decides what appears once a level is won or something is found: the win page, a race's waiting
 * window or result table, or the window for secrets, quests and made rewards. Events bound on
 * enabling start it all; a completion reaches ShowWindowWin, which hands races to FinishRace and
 * opens the win page otherwise. These paths share the static _isWinState, and while it is set a
 * further completion or find is turned away.
 */
using Brelvo.Game.Hub.Quests;
using Brelvo.Game.Hud.Pause;
using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Rewards;
using Brelvo.Game.Services.Adverts;

namespace Brelvo.Game.Hud.Results;

/// <summary>The end of a run that was won: shows the result, which <see cref="WinRewards"/> has paid by then.</summary>
public sealed partial class GameWin : Component
{
    /// <summary>The run has ended; a second completion is refused.</summary>
    public static bool _isWinState { get => Play.IsOver; set => Play.IsOver = value; }

    readonly GamePause _pause;
    readonly WinPage _windowWin;
    readonly WinRewards _winRewards;
    readonly RaceRewards _raceRewards;
    /// <summary>
    /// Best result from before the current run: stages in endless mode, a time in the others.
    /// </summary>
    float _record;

    public GameWin(GamePause gamePause, WinRewards winRewards, RaceRewards raceRewards)
    {
        (_pause, _winRewards, _raceRewards) = (gamePause, winRewards, raceRewards);
        _windowWin = new WinPage(gamePause) { ActiveSelf = false, Reward = { OnDouble = winRewards.GetAdsReward } };
    }

    protected override void OnAwake() => Object.Add(_windowWin);

    protected override void OnEnable()
    {
        // Both flags are static and outlive the component; one left set by an earlier level would
        // block the first completion here.
        _isWinState = _isBeforeLevelCompletedState = false;
        Listen(GameEventsManager.OnAfterLevelCompleted, ShowWindowWin, Turn.Keep);
        Listen(GameEventsManager.OnLevelDataInitialized, RememberRecord);
        Listen(GameEventsManager.OnTryAgain, ResetLevelCompletedBeforeTimer);
        Listen(GameEventsManager.OnRestart, () =>
        {
            ResetLevelCompletedBeforeTimer();
            CloseWinWindow();
            CloseSecretFoundWindow();
            RememberRecord(LevelController.Instance!.GetGameData());
        });
        Listen(GameEventsManager.OnSecretCollected, ShowSecretFoundWindow);
        Listen(GameEventsManager.OnRewardCollected, ShowMadeReward);
        Listen(GameEventsManager.OnRewardsCollected, rewards => Show("secret.reward", "quest", "secret.quest", rewards, isOnlyHere: true));
        Listen(QuestManager.OnQuestCompleted, CompleteQuest);
        Listen(BackButtonInputHandler.OnBackButtonClick, GoBack);
        Listen(_winRewards.OnChanged, ShowPay);
        // An advert can finish loading while the page is already open, so only the offer is
        // refreshed.
        Listen(RewardedAdsController.OnLoadedAd, () => _windowWin.Reward.Doubling = _winRewards.Doubling);
        ListenToRace();
    }

    protected override void OnDisable() => _isWinState = _isBeforeLevelCompletedState = false;

    void ShowPay()
    {
        _windowWin.Reward.Show(_winRewards.Pay!, _winRewards.Doubling);
        if (_winRewards.Doubling == Doubling.Done) _windowWin.LeadOn(); // the button that he pressed is used up
    }

    // The run writes its results before it is shown here.
    void RememberRecord(LevelGameData run)
    {
        var level = run.GetLevelInformation();
        _record = level.Mode == LevelMode.Endless
            ? LevelsHandler.GetRecordStagesEndlessLevel(level.LevelName)
            : LevelsHandler.GetTimeLevelCompletedFloat(level);
    }

    void ShowWindowWin()
    {
        if (_isWinState) return;
        var run = LevelController.Instance!.GetGameData();
        // A race may pass here twice: with time left FinishRace sets only
        // _isBeforeLevelCompletedState, so the guard above still admits the call made when time is
        // up.
        if (MultiplayerController.Race != null) FinishRace(run);
        else
        {
            _isWinState = true;
            _windowWin.Show(run, _record);
        }
        // Comes last because the windows above need the old record; from here on the saved result
        // is the one to beat.
        RememberRecord(run);
    }

    void GoBack()
    {
        // While the result is still coming in, back only speeds it up; once it stands, back leaves
        // for the menu.
        if (_windowWin.IsComing) _windowWin.Hurry();
        else if (_windowWin.ActiveSelf || _windowWinMultiplayer is { ActiveSelf: true }) GameEventsManager.BackToMenu();
    }

    void CloseWinWindow() => _windowWin.SetActive(false);
}
