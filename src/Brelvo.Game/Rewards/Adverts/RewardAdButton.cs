using Brelvo.Game.Services.Adverts;

namespace Brelvo.Game.Rewards.Adverts;

/// <summary>For a button that offers an advert: its sign is dim while none is ready.</summary>
public sealed class RewardAdButton : Component
{
    protected override void OnEnable()
    {
        Listen(RewardedAdsController.OnLoadedAd, Refresh);
        Listen(RewardedAdsController.OnRequest, Refresh);
        Refresh();
    }

    void Refresh() => ((Button)Object).Picture!.Tone = RewardedAdsController.IsLoaded ? null : Theme.Text.Disabled;
}
