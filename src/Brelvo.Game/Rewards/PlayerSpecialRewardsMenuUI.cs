using Brelvo.Game.Services;

namespace Brelvo.Game.Rewards;

/// <summary>Small signs of what the player is besides a player: owner of the pass, tester, patron and the like.</summary>
public sealed class PlayerSpecialRewardsMenuUI : Row
{
    static readonly (string Icon, string Hint, Func<bool> IsHeld)[] Statuses =
    [
        ("search", "rewards.status.tester", () => SaveMultiplayerValues.IS_TESTER),
        ("users", "rewards.status.community", () => SaveMultiplayerValues.IS_ACTIVE_COMMUNITY),
        ("play", "rewards.status.youtuber", () => SaveMultiplayerValues.IS_YOUTUBER), ("crown", "rewards.status.vip", () => SaveManager.IS_PREMIUM_BOUGHT),
        ("like", "rewards.status.patron", () => SaveMultiplayerValues.IS_PATRON),
    ];

    public PlayerSpecialRewardsMenuUI()
    {
        Gap = Theme.Space.X1;
        Add(new WhileActive(life =>
        {
            SaveManager.WhenLoaded(life, Refresh);
            life.Listen(Purchaser.OnBuyPremiumPass, Refresh);
        }));
    }

    void Refresh() =>
        this.Refill(Statuses.Where(s => s.IsHeld()).Select(s => new Icon(s.Icon)
        {
            IsSmall = true, Tone = Theme.Status.Warning, Hint = s.Hint, CatchesPointer = true,
        }));
}
