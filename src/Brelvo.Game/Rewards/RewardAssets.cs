using Brelvo.Game.Rewards.Daily;

namespace Brelvo.Game.Rewards;

sealed class RewardAssets : IAssetSource
{
    public void AddTo(AssetCatalogue catalogue)
    {
        catalogue.AddToScene<GameProgressStats>(SceneNames.Menu, SceneNames.Gameplay);
        catalogue.AddToScene<DayOfPlaying>(SceneNames.Menu, SceneNames.Gameplay);
        catalogue.AddToScene<DailyRewardsController>(SceneNames.Menu);
    }
}
