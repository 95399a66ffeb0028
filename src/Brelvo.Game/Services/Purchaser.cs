namespace Brelvo.Game.Services;

/// <summary>Buys the store's products and hands out what they hold.</summary>
public class Purchaser
{
    public static readonly GameEvent OnBoughtProduct = new(), OnBuyPremiumPass = new();
}
