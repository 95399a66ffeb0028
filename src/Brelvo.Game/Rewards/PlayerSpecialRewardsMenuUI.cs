using Brelvo.Game.Rewards.Codes;
using Brelvo.Game.Services;
using static Brelvo.Game.Core.Saves.PromotionalCodeRewardType;

namespace Brelvo.Game.Rewards;

/// <summary>Small signs of what the player is besides a player: owner of the pass, tester, patron and the like.</summary>
public sealed class PlayerSpecialRewardsMenuUI : Row
{
    static readonly CodeGifts.Honour[] Statuses = [.. new[] { Tester, ActiveCommunity, YouTuber, Vip, Patron }.Select(type => CodeGifts.Honours[type])];

    public PlayerSpecialRewardsMenuUI()
    {
        Gap = Theme.Space.X1;
        Add(new WhileActive(life =>
        {
            SaveManager.WhenLoaded(life, Refresh);
            life.Listen([Purchaser.OnBuyPremiumPass, PromotionalCodeWindow.OnCollectedPromoCode], Refresh);
        }));
    }

    void Refresh() =>
        this.Refill(Statuses.Where(s => s.IsHeld()).Select(s => new Icon(s.Icon)
        {
            IsSmall = true, Tone = Theme.Status.Warning, Hint = s.Name, CatchesPointer = true,
        }));
}
