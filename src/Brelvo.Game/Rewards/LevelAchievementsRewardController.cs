using Brelvo.Game.Level;

namespace Brelvo.Game.Rewards;

/// <summary>A level's goals in a row, each with its reward.</summary>
public sealed class LevelAchievementsRewardController : Row
{
    readonly List<MenuLevelRewardView> _menuLevelRewardView = [];
    LevelInformation? _levelInformation;

    public LevelAchievementsRewardController()
    {
        Gap = Theme.Space.X2;
        Add(new WhileActive(life => life.Listen(MenuEventsManager.OnMenuLevelRewardComplete, UpdateRewardInfo)));
    }

    /// <summary>The cells are made anew only for another level.</summary>
    public void Initialize(LevelInformation levelInformation)
    {
        if (_levelInformation != levelInformation)
        {
            _levelInformation = levelInformation;
            ClearRewards();
            foreach (var _ in levelInformation.MenuLevelReward?.Rewards ?? []) _menuLevelRewardView.Add((MenuLevelRewardView)Add(new MenuLevelRewardView()));
        }
        UpdateRewardInfo();
    }

    /// <summary>Whether the player has something to take here.</summary>
    public bool HasNotCollectedRewards() => _menuLevelRewardView.Exists(cell => cell.CanCollect());

    public void UpdateRewardInfo()
    {
        if (_levelInformation?.MenuLevelReward is not { } rewards) return;
        for (int i = 0; i < _menuLevelRewardView.Count; i++) _menuLevelRewardView[i].UpdateRewardView(rewards.GetRewardByIndex(i), _levelInformation);
    }

    public void ClearRewards()
    {
        foreach (var cell in _menuLevelRewardView) cell.DestroyNow();
        _menuLevelRewardView.Clear();
    }
}
