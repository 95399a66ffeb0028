/*
 * Listens to the tabs and, when one is chosen, shows what belongs to it and gives the images its
 * colour.
 */
namespace Brelvo.Game.Menu.Selection;

/// <summary>Shows which tab is chosen: by what belongs to it, and by its colour.</summary>
public sealed class LevelChooseView : Component
{
    public IReadOnlyList<ButtonLevelChooseGameMode> _levelChooseGameModeButtons = [];
    public IReadOnlyList<Icon> _changeColorImages = [];

    bool _isInitialized;

    public void Initialize()
    {
        // A second call would subscribe again and run UpdateView twice for each choice.
        if (_isInitialized) return;
        _isInitialized = true;
        foreach (var button in _levelChooseGameModeButtons) Listen(button.OnChooseGameMode, UpdateView);
    }

    public void UpdateView(ButtonLevelChooseGameMode chosen)
    {
        // All are hidden first, so an object that two tabs share ends up visible.
        foreach (var button in _levelChooseGameModeButtons) button.SetActiveRequiredObjects(false);
        chosen.SetActiveRequiredObjects(true);
        foreach (var image in _changeColorImages) image.Tone = chosen.GetColor();
    }
}
