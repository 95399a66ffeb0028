/*
 * Ties the tabs of the level selection to the selector that lists the levels. A tab passes its
 * gameplay, mode and base type to ChooseLevelMode, which looks for the entry with the same three
 * values and hands it to the selector; then the tab raises its event, on which LevelChooseView
 * changes colours and objects. Initialize has to run before the first choice, since it subscribes
 * the view to the tabs.
 */
using Brelvo.Game.Level;

namespace Brelvo.Game.Menu.Selection;

/// <summary>Brings the levels of the chosen tab into the selector.</summary>
public sealed class ChooseLevelMode : Component
{
    public required LevelSelectorController _levelSelectorController;
    public required LevelChooseView _levelChooseView;
    public IReadOnlyList<LevelsChooseInformation> _levelsChooseInformations = [];

    public void Initialize() => _levelChooseView.Initialize();

    public void OpenLevelChooseWindow(LevelInformation.LevelGameplay gameplay, LevelMode mode, LevelInformation.LevelBaseType levelBase) =>
        _levelSelectorController.UpdateWindow(
            FindLevelsChooseInformation(gameplay, mode, levelBase)
                ?? throw new NullReferenceException("levels choose information is not found!"));

    public LevelsChooseInformation? FindLevelsChooseInformation(
        LevelInformation.LevelGameplay gameplay, LevelMode mode, LevelInformation.LevelBaseType levelBase) =>
        _levelsChooseInformations.FirstOrDefault(l => l.LevelGameplay == gameplay && l.Mode == mode && l.LevelBase == levelBase);
}

/// <summary>A tab of the level selection: the kind of levels it offers, its colour, and what is shown only with it.</summary>
public sealed class ButtonLevelChooseGameMode : Component
{
    public readonly GameEvent<ButtonLevelChooseGameMode> OnChooseGameMode = new();

    public required ChooseLevelMode _chooseLevelMode;
    public LevelInformation.LevelGameplay _levelGameplay;
    public LevelInformation.LevelBaseType _levelBaseType;
    public LevelMode _levelMode;
    public Color _color = Color.White;
    public IReadOnlyList<SceneObject> _requiredObjects = [];

    public Color GetColor() => _color;

    public void OpenWindow()
    {
        // The window comes first: if no entry matches, this throws, the event is not raised and
        // the look of the former tab stays.
        _chooseLevelMode.OpenLevelChooseWindow(_levelGameplay, _levelMode, _levelBaseType);
        OnChooseGameMode.Raise(this);
    }

    public void SetActiveRequiredObjects(bool active)
    {
        // Objects may have been destroyed before the tab, so those are skipped.
        foreach (var thing in _requiredObjects) if (!thing.IsDestroyed) thing.SetActive(active);
    }

    protected override void OnDestroy() => OnChooseGameMode.Clear();
}
