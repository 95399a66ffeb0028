using Brelvo.Game.Level;
using Brelvo.Game.Menu.Windows;
using Brelvo.Game.Services;
using static Brelvo.Game.Core.DebugParameters;

namespace Brelvo.Game.Menu;

/// <summary>Asks a player who knows the game for a rating, as long as he neither gave one nor refused.</summary>
public static class ReviewController
{
    static int[]? _reviewAfterCompleteLevels;

    /// <summary>There is somewhere to leave a rating.</summary>
    public static bool CanRate => GetCurrentAppMarket() != AppsMarket.GooglePlay || SocialButton.Review != "";

    public static void Initialize()
    {
        if (!CanRate || SaveManager.IS_REVIEWED || !AuthorizationCheck.isConnectedToInternet) return;
        _reviewAfterCompleteLevels ??= DataFile.Read<int[]>("services/review.jsonc");
        if (_reviewAfterCompleteLevels.Any(number => LevelsHandler.IsCompletedLevel(
            LevelsHandler.Instance!.GetLevelInformationByNumberAndMode(number, LevelMode.Simple))))
            MenuWindowsLoader.Offer(Open, asks: true);
    }

    /// <summary>Also when he asks for it himself.</summary>
    public static void Open()
    {
        var window = MenuWindowsLoader.Open<ReviewWindowView>();
        window.OnReviewHandle.Add(() => ReviewHandle(window));
    }

    static void ReviewHandle(ReviewWindowView window)
    {
        switch (GetCurrentAppMarket())
        {
            // Where the page doesn't open he may try again.
            case AppsMarket.GooglePlay: if (Link.Open(SocialButton.Review)) Close(); break;
            case AppsMarket.Rustore:
                ReviewMergeHandler.RustoreReviewInitialize();
                ReviewMergeHandler.RequestReviewFlow(ReviewMergeHandler.OpenReview, () => { });
                Close();
                break;
            default:
                Close();
                MenuWindowsLoader.Instance!._menuCanvas.Add(new Toast("star", Theme.Status.Warning, new("review.thanks")) { Place = Anchor.Center });
                break;
        }

        void Close()
        {
            SaveManager.IS_REVIEWED = true;
            window.Disable();
        }
    }
}
