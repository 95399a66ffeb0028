/*
 * Sells secrets for currency and shows whether those that were bought have been found.
 */
namespace Brelvo.Game.Hub.Shop;

/// <summary>Secrets of the harbour that only appear for who has paid.</summary>
public sealed class PolygonShopStashes() : PolygonShopSection("hub.stashes", "hub.stashes_text")
{
    static List<string> Bought => SavePolygonValues.BOUGHT_STASHES_ID;

    protected override IEnumerable<HubStyle> Items => HubZones.All.Shop.Stashes.Select(stash =>
    {
        bool isBought = Bought.Contains(stash.Secret), isFound = SaveManager.ID_SECRETS_COLLECTED.Contains(stash.Secret);
        // Bought comes first. Otherwise the upgrade that the stash goes with decides: owned puts
        // the stash up for sale, not owned keeps it locked.
        var state = isBought ? StyleState.Used : PolygonUpgradeZone.IsBought(stash.With) ? StyleState.ForSale : StyleState.NotOpened;
        // Before the purchase the note names that upgrade.
        string note = isBought ? LocalizationManager.GetLocalization(isFound ? "hub.stash_found" : "hub.stash_waits") : UpgradeInfo.Of(stash.With).Name;
        return new HubStyle(
            stash.Secret, LocalizationManager.GetLocalization($"hub.{stash.Secret}"), isFound ? "check" : "secret",
            new Color(0x20, 0x30, 0x3C), new Color(0x4E, 0x6E, 0x80), state, note, stash.Price);
    });

    protected override bool Choose(HubStyle style)
    {
        var stash = HubZones.All.Shop.Stashes.First(s => s.Secret == style.Id);
        // Money is checked before anything is spent. A bought stash is Used and fails here, so it
        // can't be paid for twice or put away.
        if (style.State != StyleState.ForSale || !CurrencyWallet.IsEnoughMoney(stash.Price)) return false;
        CurrencyWallet.SpendCurrency("Stash", stash.Price);
        Bought.Add(stash.Secret);
        return true;
    }
}
