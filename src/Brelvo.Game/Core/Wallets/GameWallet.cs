namespace Brelvo.Game.Core.Wallets;

/// <summary>For prices that name their currency.</summary>
public static class GameWallet
{
    /// <summary>Whole currencies ignore a fraction of the price.</summary>
    public static bool IsEnough(CurrencyType currencyType, double value) => currencyType switch
    {
        CurrencyType.SurfCoin => CurrencyWallet.IsEnoughMoney((long)value),
        CurrencyType.Coupon => CouponsWallet.IsEnoughCoupons(value),
        CurrencyType.Ascent => AscentLevelsWallet.IsEnoughAscentLevels((long)value),
        CurrencyType.Likes => LikesWallet.Get() >= (long)value,
        _ => throw new ArgumentOutOfRangeException(nameof(currencyType), currencyType, null),
    };
}
