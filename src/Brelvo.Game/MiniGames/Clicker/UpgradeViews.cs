/*
 * Turns both kinds of upgrade into the UpgradeView that the window's lists show, with texts from
 * the localization and numbers already formatted. It only reads: levels, prices and incomes are
 * worked out by the upgrades themselves.
 */
using Brelvo.Game.MiniGames.Windows;

namespace Brelvo.Game.MiniGames.Clicker;

/// <summary>How the clicker's lists write what can be bought.</summary>
static class UpgradeViews
{
    public static UpgradeView Of(MiniGamesUpgradeInformation upgrade)
    {
        int level = upgrade.GetLevel();
        var (now, next) = (upgrade.GetCurrentUpgradeParameters(), upgrade.NextStep());
        // One not yet bought shows what its first level would earn, not 0: with 4 a level and a
        // bonus of 0.5 that is 6, before any ascent bonus.
        double more = upgrade.GetModificatorsMultiplier(), income = upgrade.CalculateOneTimeIncome(Math.Max(level, 1)) * (1 + more);
        // Bonus names the whole percentage once there is one, and until then what the first
        // modifier gives for each deed. Way runs between two steps: level 30 between 25 and 50
        // gives 0.2.
        return new(upgrade.Id, upgrade.Icon, $"clicker.{upgrade.Id}", level, CurrencyType.Coupon, upgrade.GetPrice())
        {
            Earns = Put(upgrade.UpgradeType == ClickerUpgradeType.ClickIncome ? "clicker.a_tap" : "clicker.a_second", ClickerSection.Write(income)),
            Bonus = upgrade.Modifiers.Length == 0 ? ""
                : more > 0 ? Put("clicker.from_play", $"{more * 100:0.#}")
                : Put(
                    $"clicker.for_each.{upgrade.Modifiers[0].Counts}",
                    $"{upgrade.Modifiers[0].GetDefaultModificatorMultiplier() * 100:0.#}"),
            Next = next == null ? "" : Put("clicker.jump", Times(next.IncomeValue / now.IncomeValue), next.MinLevelForThisParameters),
            Way = next == null ? 1 : (float)(level - now.MinLevelForThisParameters) / (next.MinLevelForThisParameters - now.MinLevelForThisParameters),
        };
    }

    /// <summary>
    /// Next shows the first level's value before buying, the last one's at the top, and both sides
    /// of the step in between.
    /// </summary>
    public static UpgradeView Of(AscentUpgrade upgrade)
    {
        int level = upgrade.GetLevel();
        return new(upgrade.Id, upgrade.Icon, $"clicker.{upgrade.Id}", level, CurrencyType.Ascent, upgrade.GetPrice())
        {
            Earns = Put($"clicker.{upgrade.Id}.text"), IsComplete = upgrade.IsMaxLevel, Way = (float)level / upgrade.Most,
            Next = level == 0 ? Value(upgrade, 1) : upgrade.IsMaxLevel ? Value(upgrade, level) : $"{Value(upgrade, level)}  →  {Value(upgrade, level + 1)}",
        };
    }

    /// <summary>
    /// Shares are written as percentages, 0.25 as "+25 %"; start capital and exchange rate are
    /// plain amounts.
    /// </summary>
    static string Value(AscentUpgrade upgrade, int level) => upgrade.Effect switch
    {
        AscentEffect.LuckyClick => $"X{upgrade.GetMultiplier(level):0} · {upgrade.GetChance(level) * 100:0.#} %",
        AscentEffect.StartCapital or AscentEffect.ExchangeRate => $"+{upgrade.Value(level):N0}",
        _ => $"+{upgrade.Value(level) * 100:0} %",
    };

    /// <summary>
    /// Small factors keep a decimal, since 1.5 would otherwise read as 2.
    /// </summary>
    static string Times(double factor) => factor < 3 ? $"{factor:0.#}" : $"{factor:0}";
    static string Put(string key, params object[] values) => string.Format(LocalizationManager.GetLocalization(key), values);
}
