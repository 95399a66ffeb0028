using Brelvo.Game.Items;

namespace Brelvo.Game.Rewards.Store;

/// <summary>What hangs in the showcase now. The changing places are drawn from the date of the next change, so they stay the same until then.</summary>
public static class KnifeOffers
{
    static ShowcasePlan Data => ShowcasePlan.All;

    /// <summary>When the next items come.</summary>
    public static UpdateNextDateTimer Timer() =>
        new() { _id = "showcase", _daysToUpdate = Data.Period.Days, _hoursToUpdate = Data.Period.Hours, _minutesToUpdate = Data.Period.Minutes };

    /// <summary>No item hangs there twice.</summary>
    public static List<KnifeOffer> Rotating(DateTime nextDate)
    {
        var dice = new Random((int)nextDate.Ticks);
        List<SkinInfo> pool = [.. ItemsInformationController.Asset.ItemsCanBeInShowcase];
        return [.. Data.Rotating.Select(slot =>
        {
            var candidates = pool.FindAll(i => i.SkinItemRarity == slot.Rarity);
            var item = candidates[dice.Next(candidates.Count)];
            pool.Remove(item);
            return slot.Offer(item, $"{slot.Slot}_{nextDate.Ticks}", isSpecific: false);
        })];
    }

    /// <summary>They always hang there; each can be bought once a day.</summary>
    public static List<KnifeOffer> Specific() =>
        [.. Data.Fixed.Select(slot => slot.Offer(slot.Gift.Reward("").Skin!, $"{slot.Slot}_{Utilities.GetCurrentDayStartsFrom2000()}", isSpecific: true))];
}
