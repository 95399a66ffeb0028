using Brelvo.Game.Level;
using Brelvo.Game.Menu.Windows;
using Brelvo.Game.Services;

namespace Brelvo.Game.Menu;

/// <summary>Asks a player who knows the game for a rating, as long as he neither gave one nor refused, and there is a page for it.</summary>
public static class ReviewController
{
    /// <summary>Whoever has completed so many levels knows the game.</summary>
    const int Levels = 6;

    public static void Initialize()
    {
        if (SocialButton.Review != "" && !SaveManager.IS_REVIEWED && LevelsHandler.Instance!.GetAllCompletedLevelsCount() >= Levels) MenuWindowsLoader.Offer(Open, asks: true);
    }

    /// <summary>Also when he asks for it himself.</summary>
    public static void Open()
    {
        var window = MenuWindowsLoader.Open<ReviewWindowView>();
        window.OnReviewHandle.Add(() =>
        {
            if (!SocialButton.Open(SocialButton.Review, "review")) return;
            SaveManager.IS_REVIEWED = true;
            window.Disable();
        });
    }
}
