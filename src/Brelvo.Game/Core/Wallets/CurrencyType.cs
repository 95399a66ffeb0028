/*
 * Tells four currencies apart; SurfCoin, being 0, is the default.
 */
namespace Brelvo.Game.Core.Wallets;

public enum CurrencyType { SurfCoin, Coupon, Ascent, Likes }
