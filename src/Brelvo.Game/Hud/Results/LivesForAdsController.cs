using Brelvo.Game.Hud.Pause;
using Brelvo.Game.Level;
using Brelvo.Game.Services.Adverts;

namespace Brelvo.Game.Hud.Results;

/// <summary>
/// Lives for adverts in endless runs: once a run as a last chance when none is left, with a few seconds to decide, and a few times
/// from the pause window. Those don't use the chance up, or they would be no gain.
/// </summary>
public sealed class LivesForAdsController(GamePause gamePause) : Component
{
    /// <summary>Seconds to decide, and how often the pause window offers a life.</summary>
    const float MaxTimeToOff = 10;
    const int MaxAddLivesCountInPause = 3, LivesForAdvert = 1;

    /// <summary>The player wants to watch an advert for a life.</summary>
    public static readonly GameEvent OnLivesAddStartRewardAd = new();

    LastChance? _livesForAdsView;
    float _currentTimeToOff;
    int _rewardedLivesCount;
    /// <summary>The last chance of this run is used up.</summary>
    bool _blocked;
    /// <summary>An advert is asked for or shown: the seconds stand still.</summary>
    bool _isPaused, _wasShown;

    protected override void OnEnable()
    {
        Listen(EndlessLevelController.OnLivesOver, InitializeLastChanceWindow);
        Listen(EndlessLevelController.OnInitialized, _ => ResetAfterRestart());
        Listen(GameEventsManager.OnRestart, ResetAfterRestart);
        Listen(GameEventsManager.OnLevelComplete, DisableLastChanceWindow);
        Listen(AdsEvents.OnRewardedAdsFailed, () => _isPaused = false);
        gamePause.OnAddLife = AddLifeInPause;
    }

    void ResetAfterRestart()
    {
        Close();
        _rewardedLivesCount = 0;
        _blocked = _isPaused = false;
        ShowPauseOffer();
    }

    void ShowPauseOffer() =>
        gamePause.LivesLeft = EndlessLevelController.InstanceOrNone is { GameData: not null }
            ? MaxAddLivesCountInPause - _rewardedLivesCount
            : null;

    void InitializeLastChanceWindow()
    {
        if (EndlessLevelController.InstanceOrNone is not { GameData: { } run } rules) return;
        if (_blocked) { GameEventsManager.LevelComplete(); return; }
        GameEventsManager.Pause();
        _livesForAdsView = new(run.GetCompletedStages(), rules.RecordBefore, AddLastLife, () => _currentTimeToOff = 0);
        Object.Add(_livesForAdsView);
        _currentTimeToOff = MaxTimeToOff;
    }

    protected override void OnUpdate()
    {
        // Whoever closes an advert early decides anew.
        if (_isPaused && _wasShown && !AdsManager.AdsOpened && RewardedAdsController.OnEarnedReward != null) _isPaused = false;
        _wasShown = AdsManager.AdsOpened;
        if (_livesForAdsView == null) return;
        if (!_isPaused) _currentTimeToOff -= Clock.RealDelta;
        _livesForAdsView.Show(MathF.Max(_currentTimeToOff, 0), MaxTimeToOff);
        if (_currentTimeToOff <= 0) GameEventsManager.LevelComplete();
    }

    void DisableLastChanceWindow()
    {
        if (_livesForAdsView != null) _blocked = true;
        Close();
    }

    void Close()
    {
        _livesForAdsView?.Destroy();
        _livesForAdsView = null;
    }

    void AddLastLife() => Ask(() =>
    {
        if (_livesForAdsView == null) return; // the run was left or begun anew meanwhile
        DisableLastChanceWindow();
        GameEventsManager.AddLives(LivesForAdvert);
        GameEventsManager.EndlessLevelLivesWithAdsAdded();
    });

    void AddLifeInPause()
    {
        if (_rewardedLivesCount >= MaxAddLivesCountInPause) return;
        Ask(() =>
        {
            _rewardedLivesCount++;
            GameEventsManager.AddLives(LivesForAdvert);
            ShowPauseOffer();
            gamePause.ShowRun();
        });
    }

    void Ask(Action paid)
    {
        (_isPaused, _wasShown) = (true, false);
        RewardedAdsController.AddEarnRewardListener(() => { _isPaused = false; if (!IsDestroyed) paid(); });
        OnLivesAddStartRewardAd.Raise();
    }
}
