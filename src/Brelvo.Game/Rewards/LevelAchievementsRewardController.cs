using Brelvo.Game.Level;

namespace Brelvo.Game.Rewards;

/// <summary>A level's goals, each with its reward.</summary>
public sealed class LevelAchievementsRewardController : Grid
{
    const float CellHeight = 78, LargeCellHeight = 104;

    readonly List<MenuLevelRewardView> _menuLevelRewardView = [];
    LevelInformation? _levelInformation;

    public LevelAchievementsRewardController()
    {
        Gap = Theme.Space.X2;
        Add(new WhileActive(life => life.Listen(MenuEventsManager.OnMenuLevelRewardComplete, UpdateRewardInfo)));
    }

    /// <summary>More stand in several lines of equal length.</summary>
    public int MostInLine { get; init; } = 6;
    /// <summary>Its numbers are told short.</summary>
    public bool IsNarrow { get; init; }
    /// <summary>What was won is worth a look, as long as all of it fits into one line.</summary>
    public bool IsLarge { get; init; }

    /// <summary>The cells are made anew only for another level.</summary>
    public void Initialize(LevelInformation levelInformation)
    {
        if (_levelInformation != levelInformation)
        {
            _levelInformation = levelInformation;
            ClearRewards();
            int count = levelInformation.MenuLevelReward?.Rewards.Count ?? 0;
            bool isLarge = IsLarge && count <= MostInLine;
            for (int i = 0; i < count; i++)
                _menuLevelRewardView.Add((MenuLevelRewardView)Add(new MenuLevelRewardView
                {
                    IsNarrow = IsNarrow,
                    MinHeight = isLarge ? LargeCellHeight : CellHeight,
                    Picture = isLarge ? RewardContent.Picture : RewardContent.SmallPicture,
                }));
        }
        UpdateRewardInfo();
    }

    /// <summary>The first one that can be taken.</summary>
    public Control? Ready => _menuLevelRewardView.Find(cell => cell.CanCollect());

    public void UpdateRewardInfo()
    {
        if (_levelInformation?.MenuLevelReward is not { } rewards) return;
        for (int i = 0; i < _menuLevelRewardView.Count; i++) _menuLevelRewardView[i].UpdateRewardView(rewards.GetRewardByIndex(i), _levelInformation);
        int shown = _menuLevelRewardView.Count(cell => cell.ActiveSelf); // surprises hide
        int lines = Math.Max((shown + MostInLine - 1) / MostInLine, 1);
        Columns = Math.Max((shown + lines - 1) / lines, 1);
    }

    public void ClearRewards()
    {
        foreach (var cell in _menuLevelRewardView) cell.DestroyNow();
        _menuLevelRewardView.Clear();
    }
}
