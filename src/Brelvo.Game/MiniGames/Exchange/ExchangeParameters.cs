using Brelvo.Game.MiniGames.Clicker;

namespace Brelvo.Game.MiniGames.Exchange;

/// <summary>What an exchange of ascent levels pays and costs. It pays the same each time; the price grows with every one ever made.</summary>
/// <param name="Growth">How much dearer each one is than the one before.</param>
public sealed record ExchangeParameters(int Coins, double Price, float Growth)
{
    public static readonly ExchangeParameters All = DataFile.Read<ExchangeParameters>("minigames/exchange.jsonc");

    /// <summary>Coins that an ascent upgrade adds.</summary>
    public static int IncreaseExchangeLimit
    {
        get { var upgrade = AscentUpgrade.Of(AscentEffect.ExchangeRate); return (int)upgrade.Value(upgrade.GetLevel()); }
    }

    public int CurrentCurrencyLimit => Coins + IncreaseExchangeLimit;

    /// <summary>In ascent levels, after so many exchanges. None is for nothing.</summary>
    public long PriceAfter(int exchanges) => Math.Max((long)(Price * Math.Pow(1 + Growth, exchanges)), 1);
}
