namespace Brelvo.Game.Rewards;

/// <summary>Makes a gift code for a friend.</summary>
public class GiftPromotionalCodeCreatorWindow
{
    public static readonly GameEvent OnCreatedGiftPromoCode = new();
}
