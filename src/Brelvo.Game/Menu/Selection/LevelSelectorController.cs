/*
 * Keeps a row of level indicators, the chosen index and the level card in step. UpdateWindow
 * replaces the indicators for a new set of levels, and Initialize then picks the level to begin
 * with, once per set. Every later choice, by arrow or by pointing, goes through Step, which starts
 * the card's animation, and ChangeIndicator, which moves the index. UpdateLevelSelector redraws
 * card, arrows and indicators from that index.
 */
using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer.Ways;

namespace Brelvo.Game.Menu.Selection;

/// <summary>The levels of one tab side by side. One of them is chosen, and its card is shown beside them.</summary>
public sealed class LevelSelectorController : Component
{
    /// <summary>The panel on which the player chooses a level.</summary>
    public const string Panel = LevelSelectSectionsController.Singleplayer;

    public required Widget _indicatorsParent;
    public required LevelInformationController _levelInformationController;
    public IReadOnlyList<Button> _previousButtons = [], _nextButtons = [];

    /// <summary>
    /// In the order of the levels given to UpdateWindow; _index points into this list.
    /// </summary>
    readonly List<LevelIndicatorView> _indicatorsList = [];
    LevelsChooseInformation? _currentLevelsInformation;
    bool _isInitialized;
    int _index;

    public IReadOnlyList<LevelIndicatorView> Indicators => _indicatorsList;
    public LevelIndicatorView? Selected => _indicatorsList.ElementAtOrDefault(_index);

    protected override void OnEnable()
    {
        Listen(WindowManager.OnOpenPanel, panel => { if (panel == Panel) Initialize(); });
        Listen(MenuEventsManager.OnMenuLevelRewardComplete, UpdateLevelSelector);
        if (_isInitialized) UpdateLevelSelector(); // the language may have changed meanwhile
    }

    public void UpdateWindow(LevelsChooseInformation levels)
    {
        // Has to be reset before Initialize is called below, which would otherwise return at once
        // and leave the new indicators without a choice or a listener.
        _isInitialized = false;
        _currentLevelsInformation = levels;
        foreach (var indicator in _indicatorsList) indicator.DestroyNow();
        _indicatorsList.Clear();
        foreach (var level in levels.Levels)
        {
            var indicator = new LevelIndicatorView();
            _indicatorsParent.Add(indicator);
            _indicatorsList.Add(indicator);
            // The indicator is already in the list, so the count is its number, beginning with 1.
            indicator.UpdateIndicatorView(level, _indicatorsList.Count);
        }
        Initialize();
    }

    /// <summary>Begins with the first level that isn't completed.</summary>
    public void Initialize()
    {
        if (_isInitialized || _currentLevelsInformation == null) return;
        _isInitialized = true;
        // Levels done, done, open give index 2. When all are completed FindIndex gives -1, which
        // ChangeIndicator turns into 0, the first level.
        ChangeIndicator(_indicatorsList.FindIndex(i => !LevelsHandler.IsCompletedLevel(i.GetLevelInformation())));
        foreach (var indicator in _indicatorsList) indicator.OnSelect.Add(SelectLevel);
    }

    public void ForwardClick() => Step(1);
    public void PreviousClick() => Step(-1);

    /// <summary>The player has pointed at a level.</summary>
    public void SelectLevel(LevelInformation levelInformation)
    {
        // An unknown level gives -1 and is ignored, as is the one already chosen. From index 2 to
        // 5 the step is 3.
        int index = _indicatorsList.FindLastIndex(i => i.GetLevelInformation() == levelInformation);
        if (index >= 0 && index != _index) Step(index - _index);
    }

    public void ChangeIndicator(int index)
    {
        // An empty list gives index 0 and no Selected. Without the inner Max the upper bound would
        // be -1 and Clamp would throw.
        _index = Math.Clamp(index, 0, Math.Max(_indicatorsList.Count - 1, 0));
        for (int i = 0; i < _indicatorsList.Count; i++) _indicatorsList[i].IsSelected = i == _index;
        UpdateLevelSelector();
    }

    public void UpdateLevelSelector()
    {
        if (Selected?.GetLevelInformation() is { } level) _levelInformationController.Initialize(level);
        foreach (var button in _previousButtons) button.SetActive(_index > 0);
        foreach (var button in _nextButtons) button.SetActive(_index + 1 < _indicatorsList.Count);
        foreach (var indicator in _indicatorsList) indicator.UpdateIndicatorView();
    }

    void Step(int way)
    {
        // There is no way round from the last level to the first. A step that would leave the list
        // does nothing, not even an animation.
        if (_index + way < 0 || _index + way >= _indicatorsList.Count) return;
        if (way > 0) _levelInformationController.ActivateNextLevelAnimation(); else _levelInformationController.ActivatePreviousLevelAnimation();
        // Must come before Arrive, since Selected reads the new index.
        ChangeIndicator(_index + way);
        Selected!.Arrive(way);
    }
}
