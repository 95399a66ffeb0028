namespace Brelvo.Game.Core;

/// <summary>What the premium pass brings, as designers wrote it in data/shop/premium.jsonc. Its coins stand with the product.</summary>
/// <param name="Upgrades">The share of their price that owners pay for research and in the harbour.</param>
/// <param name="Likes">A won race brings owners so many times the likes.</param>
/// <param name="Sets">Items by the name of their set.</param>
public sealed record PremiumPlan(float Upgrades, int Likes, int Ascents, Dictionary<string, string[]> Sets, string[] Cases)
{
    static PremiumPlan? _all;
    public static PremiumPlan All => _all ??= DataFile.Read<PremiumPlan>("shop/premium.jsonc");
}
