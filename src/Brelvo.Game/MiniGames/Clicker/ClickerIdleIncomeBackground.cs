using Brelvo.Game.Level;

namespace Brelvo.Game.MiniGames.Clicker;

/// <summary>Pays once a second what the upgrades earn by themselves, in the menu as in a level. Nothing comes in while the program is closed.</summary>
public sealed class ClickerIdleIncomeBackground : MonoSingleton<ClickerIdleIncomeBackground>
{
    /// <summary>How much of the second has passed, 0 to 1, in every frame.</summary>
    public static readonly GameEvent<float> OnIncomePerSecondProgress = new();

    double _cachedIncomePerSecond;
    float _time;
    bool _isStarted;

    protected override void Init()
    {
        Object.KeepAcrossScenes();
        Listen(MenuEventsManager.OnUpgradeInClicker, (_, _) => UpdateIncomePerSecond());
        Listen(MenuEventsManager.OnUpdateClickerUpgrades, _ => UpdateIncomePerSecond());
        Listen(MenuEventsManager.OnUpdateAscentUpgrades, _ => UpdateIncomePerSecond());
        Listen(SceneLoader.OnLoadingSceneComplete, UpdateIncomePerSecond); // a level has its own bonus
    }

    /// <summary>The menu is there: from now on it pays.</summary>
    public void Initialize()
    {
        (_time, _isStarted) = (0, true);
        UpdateIncomePerSecond();
    }

    /// <summary>In a level nothing changes it, so there it costs nothing to know.</summary>
    public void UpdateIncomePerSecond() =>
        _cachedIncomePerSecond = SaveManager.CLICKER_UPGRADES_BOUGHT.Count > 0 ? ClickerParameters.GetIncome(ClickerUpgradeType.IncomePerSecond) : 0;

    // However long a frame was, it pays one second at most.
    protected override void OnLateUpdate()
    {
        if (!_isStarted) return;
        _time = Math.Min(_time + Clock.Delta, 1);
        OnIncomePerSecondProgress.Raise(_time);
        if (_time < 1) return;
        _time = 0;
        // Quick taps and a long session come and go.
        if (!GameController.IsGameScene && SceneLoader.InstanceOrNone is not { IsLoadingScene: true }) UpdateIncomePerSecond();
        CouponsWallet.EarnCoupons("income_per_second", _cachedIncomePerSecond, false);
        MenuEventsManager.ClickerIncomePerSecond(_cachedIncomePerSecond);
    }
}
