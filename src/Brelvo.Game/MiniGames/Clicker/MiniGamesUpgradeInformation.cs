namespace Brelvo.Game.MiniGames.Clicker;

public enum ClickerUpgradeType { ClickIncome, IncomePerSecond }

/// <summary>What coupons buy for the run. Its level lies in the save, and an ascent takes it away.</summary>
public sealed class MiniGamesUpgradeInformation
{
    public string Id { get; init; } = "";
    public string Icon { get; init; } = "";
    public ClickerUpgradeType UpgradeType { get; init; } = ClickerUpgradeType.IncomePerSecond;
    /// <summary>A run begins with its first level.</summary>
    public bool IsOwnInStartGame { get; init; }
    /// <summary>How much dearer each level is than the one before.</summary>
    public float Growth { get; init; }
    public UpgradeLevelingParameters[] Steps { get; init; } = [];
    public UpgradeModificator[] Modifiers { get; init; } = [];

    public int GetLevel() => Math.Max(SaveManager.CLICKER_UPGRADES_BOUGHT.GetValueOrDefault(Id), IsOwnInStartGame ? 1 : 0);
    public UpgradeLevelingParameters GetCurrentUpgradeParameters() => UpgradeLevelingParameters.At(Steps, GetLevel());
    /// <summary>Where its income jumps next; none at the highest step.</summary>
    public UpgradeLevelingParameters? NextStep() => Array.Find(Steps, s => s.MinLevelForThisParameters > GetLevel());
    public double GetPrice() => GetCurrentUpgradeParameters().CostUpgrade * Math.Pow(Growth, GetLevel());

    /// <param name="level">Another one than its own counts with the step of its own.</param>
    public double CalculateOneTimeIncome(int level = -1) =>
        (1 + ClickerParameters.GetCurrentAscentIncomeMultiplier()) * (GetCurrentUpgradeParameters().IncomeValue * (level == -1 ? GetLevel() : level));

    public double GetModificatorsMultiplier() => Modifiers.Sum(m => (double)m.GetModificatorMultiplier(UpgradeType));
    public double GetIncomeWithModificators() => CalculateOneTimeIncome() * (1 + GetModificatorsMultiplier());

    public void Upgrade()
    {
        int level = SaveManager.CLICKER_UPGRADES_BOUGHT[Id] = GetLevel() + 1;
        MenuEventsManager.UpgradeInClicker(Id, level);
    }

    public bool BuyUpgrade()
    {
        double price = GetPrice();
        if (!CouponsWallet.IsEnoughCoupons(price)) return false;
        Sounds.Play("Jingle 1");
        CouponsWallet.SpendCoupons($"mini_game_clicker_upgrade_{Id}", price);
        Upgrade();
        return true;
    }
}
