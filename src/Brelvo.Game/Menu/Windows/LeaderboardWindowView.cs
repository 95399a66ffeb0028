using Brelvo.Game.Hud.Results;
using Brelvo.Game.Level;

namespace Brelvo.Game.Menu.Windows;

/// <summary>The best runs of one level.</summary>
public sealed class LeaderboardWindowView : MenuWindow
{
    readonly WinRating _ratingListUI = new();
    readonly Label _level = new();

    public static SceneObject Build()
    {
        var view = new LeaderboardWindowView();
        return new Window("rating.title") { Components = { view }, OnBack = view.Continue, ActiveSelf = false, Content = { view._level, view._ratingListUI } };
    }

    public void Initialize(LevelInformation levelInformation)
    {
        _level.Key = levelInformation.TextNameTranslated;
        Activate();
        _ratingListUI.CreateNewWinRating(levelInformation);
    }

    public override void Activate()
    {
        SoundPlayer.Instance?.PlayBtOpenWindow();
        base.Activate();
    }

    public void Continue()
    {
        SoundPlayer.Instance?.PlayBtExitWindow();
        Disable();
    }
}
