/*
 * Registers the service components with the catalogue, each under the scene it belongs to: Start,
 * Menu or Gameplay. Most are named by type alone. The adverts need a factory instead, because
 * their manager holds references to the three ad controllers and all four must end up on one
 * object.
 */
using Brelvo.Game.Services.Achievements;
using Brelvo.Game.Services.Adverts;
using Brelvo.Game.Services.Analytics;
using Brelvo.Game.Services.Reminders;
using Brelvo.Game.Services.Updates;

namespace Brelvo.Game.Services;

sealed class ServiceAssets : IAssetSource
{
    public void AddTo(AssetCatalogue catalogue)
    {
        catalogue.AddToScene<GPSSaveManager>(SceneNames.Start);
        catalogue.AddToScene<Leaderboard.Reporter>(SceneNames.Gameplay);
        catalogue.AddToScene<InterstitialAdsController.AtLevelEnd>(SceneNames.Gameplay);
        catalogue.AddToScene<AchievementsController.AtLevelEnd>(SceneNames.Gameplay);
        catalogue.AddToScene<ApplicationFPS>(SceneNames.Start);
        catalogue.AddToScene<AuthorizationCheck>(SceneNames.Start);
        catalogue.AddToScene<AnalyticsManager>(SceneNames.Start);
        catalogue.AddToScene<AchievementsController>(SceneNames.Start);
        catalogue.AddToScene<GDPRConsent>(SceneNames.Start);
        catalogue.AddToScene<NotificationsController>(SceneNames.Menu);
        catalogue.AddToScene<InAppUpdateController>(SceneNames.Menu);
        catalogue.AddToScene<Purchaser>(SceneNames.Start);
        catalogue.AddToScene(SceneNames.Start, () =>
        {
            // The three controllers are made before the manager because each is used twice: as a
            // field of the manager and as a component beside it. Creating them again in the list
            // would leave the manager steering instances that are in no scene.
            var (rewarded, between, banner) = (new RewardedAdsController(), new InterstitialAdsController(), new StickyBannerAdsController());
            var manager = new AdsManager { _rewardedAdsController = rewarded, _interstitialAdsController = between, _stickyBannerAdsController = banner };
            return new("Adverts") { Components = { rewarded, between, banner, manager } };
        });
    }
}
