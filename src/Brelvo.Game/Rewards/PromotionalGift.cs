using Brelvo.Game.Cases;
using Brelvo.Game.Items;

namespace Brelvo.Game.Rewards;

/// <summary>A case and a knife for everybody who came from one store while its promotion ran.</summary>
static class PromotionalGift
{
    const int Promotion = 2, Case = 17, Knife = 5774111;

    public static void Give()
    {
        if (DebugParameters.GetCurrentAppMarket() != DebugParameters.AppsMarket.Rustore
            || SaveManager.PROMO_EVENT_ACTIVATED.Contains(Promotion) || Clock.Local > DebugParameters.PromoDateEnd)
            return;
        SaveManager.PROMO_EVENT_ACTIVATED.Add(Promotion);
        CaseInventory.AddCaseToInventory(Case, 1);
        InventoryKnives.Instance.AddNewSkin(Knife, false);
        Log.Info("Promo event is triggered");
    }
}
