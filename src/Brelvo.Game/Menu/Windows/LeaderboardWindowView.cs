/*
 * Shows the win rating of one level; the constructor only lays out the label and the list, so
 * Initialize has to fill both for a level.
 */
using Brelvo.Game.Hud.Results;
using Brelvo.Game.Level;

namespace Brelvo.Game.Menu.Windows;

/// <summary>The best runs of one level.</summary>
public sealed class LeaderboardWindowView : MenuWindow
{
    readonly WinRating _ratingListUI = new();
    readonly Label _level = new();

    public LeaderboardWindowView() : base("rating.title") => Content.Add([_level, _ratingListUI]);

    public void Initialize(LevelInformation levelInformation)
    {
        _level.Key = levelInformation.TextNameTranslated;
        _ratingListUI.CreateNewWinRating(levelInformation);
    }
}
