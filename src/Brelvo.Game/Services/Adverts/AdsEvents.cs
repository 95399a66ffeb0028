namespace Brelvo.Game.Services.Adverts;

/// <summary>What all adverts tell.</summary>
public static class AdsEvents
{
    /// <summary>The player asked for an advert, and there is none to be shown.</summary>
    public static readonly GameEvent OnRewardedAdsFailed = new();
}
