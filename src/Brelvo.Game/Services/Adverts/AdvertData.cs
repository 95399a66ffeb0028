namespace Brelvo.Game.Services.Adverts;

/// <summary>What designers say about adverts: data/services/adverts.jsonc.</summary>
/// <param name="Warning">Seconds in which one that comes by itself is announced; 0 for none.</param>
/// <param name="BannerSeconds">So long a banner is seen before another one takes its place.</param>
/// <param name="PagesWithoutBanner">Pages of the menu that need the room.</param>
sealed record AdvertData(float Warning, float BannerSeconds, string[] PagesWithoutBanner)
{
    public static AdvertData All => field ??= DataFile.Read<AdvertData>("services/adverts.jsonc");
}
