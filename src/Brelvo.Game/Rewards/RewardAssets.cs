/*
 * Registers the reward components with the asset catalogue, each under the scenes it is added to:
 * GameProgressStats and DayOfPlaying in both menu and gameplay, the endless level's rewards in
 * gameplay alone, AdsReward in the start scene, and the others in the menu.
 */
using Brelvo.Game.Rewards.Adverts;
using Brelvo.Game.Rewards.Daily;
using Brelvo.Game.Rewards.Store;

namespace Brelvo.Game.Rewards;

sealed class RewardAssets : IAssetSource
{
    public void AddTo(AssetCatalogue catalogue)
    {
        catalogue.AddToScene<GameProgressStats>(SceneNames.Menu, SceneNames.Gameplay);
        catalogue.AddToScene<DayOfPlaying>(SceneNames.Menu, SceneNames.Gameplay);
        catalogue.AddToScene<EndlessLevelDailyRewardsController>(SceneNames.Gameplay);
        catalogue.AddToScene<DailyRewardsController>(SceneNames.Menu);
        catalogue.AddToScene<RewardNews>(SceneNames.Menu);
        catalogue.AddToScene<ShopOffersWindow>(SceneNames.Menu);
        catalogue.AddToScene<PremiumPass>(SceneNames.Menu);
        catalogue.AddToScene<NoDonateOfferController>(SceneNames.Menu);
        catalogue.AddToScene<AdsReward>(SceneNames.Start);
    }
}
