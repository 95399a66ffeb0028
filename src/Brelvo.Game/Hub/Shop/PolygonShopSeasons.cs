/*
 * Offers the seasons as tiles, sells winter and switches between what is there. Two saved values
 * matter: the season that shows now and the one that was bought, so that winter can be put away
 * without being lost.
 */
using Brelvo.Game.Hub.Managers;

namespace Brelvo.Game.Hub.Shop;

/// <summary>Winter for whoever wants it. One that was bought can be put away and back as long as it lasts.</summary>
public sealed class PolygonShopSeasons() : PolygonShopSection("hub.seasons", "hub.seasons_text")
{
    static Season Current => (Season)SavePolygonValues.CURRENT_SEASON_ID;
    static Season Bought => (Season)SavePolygonValues.CURRENT_BOUGHT_SEASON_ID;
    /// <summary>
    /// Whole days, cut off and not rounded: 2.9 days left show as 2, and the last day as 0.
    /// </summary>
    static int DaysLeft => (int)(SavePolygonValues.LAST_SEASON_CHANGE.AddDays(PolygonSeasonsManager.SeasonDaysDuration) - Clock.Utc).TotalDays;

    protected override IEnumerable<HubStyle> Items => HubZones.All.Shop.Seasons.Select(offer =>
    {
        bool isWinter = offer.Season == Season.Winter;
        // The current season is in use. Any season but winter is free and counts as owned; winter
        // does so while it is the bought one, and otherwise it is for sale.
        var state = offer.Season == Current ? StyleState.Used : !isWinter || offer.Season == Bought ? StyleState.Owned : StyleState.ForSale;
        var (top, below) = isWinter ? (new Color(0x3A, 0x5C, 0x84), new Color(0xDC, 0xEB, 0xFA)) : (new Color(0x26, 0x32, 0x3E), new Color(0x50, 0x68, 0x7C));
        string days = isWinter && state == StyleState.Used ? string.Format(LocalizationManager.GetLocalization("hub.season_days"), DaysLeft) : "";
        return new HubStyle(
            $"{offer.Season}", LocalizationManager.GetLocalization($"hub.season.{offer.Season}"), isWinter ? "freeze" : "close",
            top, below, state, days, offer.Price);
    });

    protected override bool Choose(HubStyle style)
    {
        var offer = HubZones.All.Shop.Seasons.First(s => $"{s.Season}" == style.Id);
        // A purchase checks the money first, then pays and begins the season. Switching to an
        // owned one sets the current season alone, so the days that are left run on from the same
        // start.
        if (style.State == StyleState.ForSale)
        {
            if (!CurrencyWallet.IsEnoughMoney(offer.Price)) return false;
            CurrencyWallet.SpendCurrency("Season", offer.Price);
            PolygonSeasonsManager.Begin(offer.Season);
        }
        else if (style.State == StyleState.Owned) SavePolygonValues.CURRENT_SEASON_ID = (int)offer.Season;
        else return false;
        // Does nothing where no season manager is in the scene; the saved values have changed all
        // the same.
        Scenes.Find<PolygonSeasonsManager>()?.UpdateSeasonObjects();
        return true;
    }
}
