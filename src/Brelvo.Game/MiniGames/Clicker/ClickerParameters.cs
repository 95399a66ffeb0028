namespace Brelvo.Game.MiniGames.Clicker;

/// <summary>An advert pays the least amount and so many seconds of income; then it rests. Seconds.</summary>
public sealed record ClickerAdvert(double Least, float IncomeSeconds, float Rest);

/// <summary>What flies to the balance at every payment from this amount on.</summary>
public sealed record ClickerBurst(double From, int Gems, int Radius, float Scale);

/// <summary>What designers say of the clicker.</summary>
/// <param name="AscentIncome">More income for each ascent level ever banked.</param>
public sealed record ClickerData(
    double AscentIncome, MiniGamesUpgradeInformation[] Upgrades, UpgradeLevelingParameters[] Experience,
    AscentUpgrade[] AscentUpgrades, ClickerAdvert Advert, ClickerBurst[] Burst)
{
    public static readonly ClickerData All = DataFile.Read<ClickerData>("minigames/clicker.jsonc");
}

/// <summary>What the clicker earns right now.</summary>
public static class ClickerParameters
{
    /// <summary>Coupons for a tap, or for a second. While a scene loads nobody earns.</summary>
    public static double GetIncome(ClickerUpgradeType type)
    {
        if (SceneLoader.InstanceOrNone is { IsLoadingScene: true }) return 0;
        double income = ClickerData.All.Upgrades.Where(u => u.UpgradeType == type).Sum(u => u.GetIncomeWithModificators());
        return income * (1 + ClickerData.All.AscentUpgrades.Sum(u => (double)u.GetIncomeMultiplier(type)));
    }

    public static double GetCurrentAscentIncomeMultiplier() => IncomeMultiplier(SaveManager.ASCENT_ALL_TIME_STORE_LEVELS);
    /// <summary>With so many levels ever banked.</summary>
    public static double IncomeMultiplier(long levels) => ClickerData.All.AscentIncome * levels;
}
