namespace Brelvo.Game.Rewards;

/// <summary>The present after an advert.</summary>
public static class AdsReward
{
    public static readonly GameEvent OnShowRewardedWindow = new();
}

/// <summary>The window that hands it over.</summary>
public static class AdsRewardView
{
    public static readonly GameEvent OnClosed = new();
}
