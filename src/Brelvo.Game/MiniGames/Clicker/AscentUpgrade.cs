using Brelvo.Game.Level;

namespace Brelvo.Game.MiniGames.Clicker;

/// <summary>What an ascent upgrade does.</summary>
public enum AscentEffect { ClicksPower, BackgroundProduction, ClickFrequency, LuckyClick, SessionDuration, StartCapital, ExchangeRate }

/// <summary>What banked ascent levels buy, for ever. Its value is <paramref name="Least"/> at the first level and a step more with every further one.</summary>
/// <param name="Growth">How much dearer each level is than the one before.</param>
/// <param name="Clicks">So many quick taps give all of it, and <paramref name="Seconds"/> is the longest pause between two.</param>
/// <param name="Seconds">Or of a session, after which it gives all.</param>
/// <param name="Multiplier">What a lucky tap pays more; the chance is from 0 to 1.</param>
public sealed record AscentUpgrade(
    string Id, string Icon, AscentEffect Effect, double Cost, float Growth, int Most, float Least = 0, float Step = 0, int Clicks = 0, float Seconds = 0,
    float Multiplier = 0, float MultiplierStep = 0, float Chance = 0, float ChanceStep = 0)
{
    /// <summary>The one that does this.</summary>
    public static AscentUpgrade Of(AscentEffect effect) => Array.Find(ClickerData.All.AscentUpgrades, u => u.Effect == effect)!;

    public int GetLevel() => SaveManager.ASCENT_UPGRADES_BOUGHT.GetValueOrDefault(Id);
    public bool IsActive => GetLevel() > 0;
    public bool IsMaxLevel => GetLevel() >= Most;
    public long GetPrice() => (long)(Math.Pow(Growth, GetLevel()) * Cost);

    public float Value(int level) => level > 0 ? Least + Step * (level - 1) : 0;
    public float GetMultiplier(int level) => level > 0 ? Multiplier + MultiplierStep * (level - 1) : 0;
    public float GetChance(int level) => level > 0 ? Chance + ChanceStep * (level - 1) : 0;

    /// <summary>How much of its value counts at this moment, 0 to 1.</summary>
    public float Part => Effect switch
    {
        AscentEffect.BackgroundProduction => GameController.IsGameScene ? 1 : 0,
        AscentEffect.ClickFrequency => ClickFrequency.Part,
        AscentEffect.SessionDuration => (float)Math.Min(SaveManager.CURRENT_SESSION_TIME_LEFT / Seconds, 1),
        _ => 1,
    };

    /// <summary>The share that it adds to the clicker's income.</summary>
    public float GetIncomeMultiplier(ClickerUpgradeType type) => (Effect, type) switch
    {
        (AscentEffect.ClicksPower, ClickerUpgradeType.ClickIncome)
            or (AscentEffect.BackgroundProduction, ClickerUpgradeType.IncomePerSecond)
            or (AscentEffect.ClickFrequency, ClickerUpgradeType.IncomePerSecond)
            or (AscentEffect.SessionDuration, ClickerUpgradeType.IncomePerSecond) => Value(GetLevel()) * Part,
        _ => 0,
    };

    public bool BuyUpgrade()
    {
        long price = GetPrice();
        if (IsMaxLevel || !AscentLevelsWallet.IsEnoughAscentLevels(price)) return false;
        Sounds.Play("Buy ascent upgrade");
        AscentLevelsWallet.SpendAscentLevels($"ascent_upgrade_{Id}", price);
        int level = SaveManager.ASCENT_UPGRADES_BOUGHT[Id] = GetLevel() + 1;
        MenuEventsManager.UpgradeInAscent(Id, level);
        return true;
    }
}
