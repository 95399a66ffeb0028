namespace Brelvo.Game.Services;

/// <summary>Buys the store's products and hands out what they hold.</summary>
public class Purchaser
{
    /// <summary>Purchases go through the web page of a payment service.</summary>
    public static bool isYouKassa { get; set; }

    public static readonly GameEvent OnBoughtProduct = new(), OnBuyPremiumPass = new(), OnNoAdsBought = new();
}
