namespace Brelvo.Game.Rewards;

/// <summary>Coins that can be taken again and again.</summary>
public class PeriodicCurrencyReward
{
    public static readonly GameEvent OnTakeDailyReward = new();
}
