using Brelvo.Game.Level;

namespace Brelvo.Game.Menu.Pages;

/// <summary>Lets the level selection begin where the player has played last, for example among the hard levels.</summary>
public sealed class LevelSelectCanvasGroupController : Component
{
    public required SwipeMenu _surfLevelSelectorSwipeMenu;

    protected override void OnEnable() => Listen(SaveManager.OnDatabaseLoaded, UpdateLevelSelectorsUI);

    public void UpdateLevelSelectorsUI()
    {
        if (LevelsHandler.Instance?.LastPlayed is { } last)
            _surfLevelSelectorSwipeMenu.SwipeSection(LevelsPage.SectionOf(last));
    }
}
