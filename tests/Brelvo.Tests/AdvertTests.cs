using Brelvo.Game.Hud.Pause;
using Brelvo.Game.Menu.Selection;
using Brelvo.Game.Services;

namespace Brelvo.Tests;

/// <summary>When adverts are there at all, and whom they pay.</summary>
public class AdvertTests : Fresh
{
    readonly RewardedAdsController _adverts = new();

    public AdvertTests()
    {
        Live(new GDPRConsent());
        Live(_adverts);
        Live(new AdsManager { _rewardedAdsController = _adverts });
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_new_player_is_asked_before_his_first_advert_when_a_network_may_know_him(bool network)
    {
        RemoteConfigController.AdsNetwork = network;
        SaveSettingsValues.NEW_NPA = -1;
        MenuEventsManager.MenuLoad();
        Seconds(20);
        Assert.Null(Question);
        GamePause.OnSkipStageWithAds.Raise();
        Seconds(1);
        Assert.Equal((network, !network, !network), (Question != null, RewardedAdsController.IsLoaded, AdsManager.AdsOpened));
        Question?.Decline();
        Seconds(1);
        Assert.True(AdsManager.AdsOpened);
    }

    static GDPRConsentView? Question => Scenes.Current.Find<GDPRConsentView>();

    [Fact]
    public void Only_the_last_who_asked_is_paid_and_only_once()
    {
        SaveSettingsValues.NEW_NPA = 0;
        MenuEventsManager.MenuLoad();
        Seconds(1);
        List<string> paid = [];
        RewardedAdsController.AddEarnRewardListener(() => paid.Add("forgotten"));
        RewardedAdsController.AddEarnRewardListener(() => paid.Add("asked"));
        GamePause.OnSkipStageWithAds.Raise();
        while (!AdsManager.AdsOpened) Frames(1);
        Frames(5);
        Press(Key.Enter); // the key that asked for it, once more
        Seconds(1);
        RewardedAdsController.AddEarnRewardListener(() => paid.Add("during the advert"));
        while (AdsManager.AdsOpened) Frames(1);
        RewardedAdsController.AddEarnRewardListener(() => paid.Add("another offer"));
        Seconds(2);
        Assert.Equal(["asked"], paid);
        GamePause.OnSkipStageWithAds.Raise();
        Seconds(TestAd.Seconds + 2);
        GamePause.OnSkipStageWithAds.Raise();
        Seconds(TestAd.Seconds + 2);
        Assert.Equal(["asked", "another offer"], paid);
        Assert.Empty(Errors);
    }
}
