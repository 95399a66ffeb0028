/*
 * Counts what the player has done outside the clicker and turns it into a share of extra income.
 * MiniGamesUpgradeInformation sums these shares over its modifiers and adds 1, so they add up and
 * don't multiply each other. Counts are read afresh from the save, the levels and the items at
 * each call.
 */
using Brelvo.Game.Items;
using Brelvo.Game.Level;
using static Brelvo.Game.Level.LevelInformation;

namespace Brelvo.Game.MiniGames.Clicker;

/// <summary>More income for what the player does elsewhere.</summary>
/// <param name="Share">For each one of what it counts.</param>
/// <param name="Rarity">Of the items.</param>
/// <param name="Level">The endless level, by its name.</param>
public sealed record UpgradeModificator(UpgradeModificator.Deed Counts, float Share, SkinItemRarity Rarity = default, string Level = "")
{
    /// <summary>
    /// The names are also part of text keys: UpgradeViews builds "clicker.for_each." with them, so
    /// a renamed one needs its text renamed too.
    /// </summary>
    public enum Deed { SurfLevels, HardSurfLevels, BhopLevels, HardBhopLevels, EndlessStages, Items, CasesOpened, ItemsCrafted, Goals }

    public float GetDefaultModificatorMultiplier() => Share;

    /// <summary>Only what earns by itself can have more.</summary>
    public float GetModificatorMultiplier(ClickerUpgradeType type) => type == ClickerUpgradeType.IncomePerSecond ? Share * Count() : 0;

    /// <summary>
    /// A Share of 0.02 with 7 counted gives 0.14, that is 14 % more. Level matters only to
    /// EndlessStages and Rarity only to Items.
    /// </summary>
    int Count() => Counts switch
    {
        Deed.SurfLevels => Completed(LevelBaseType.Surf, LevelMode.Simple),
        Deed.HardSurfLevels => Completed(LevelBaseType.Surf, LevelMode.Hard),
        Deed.BhopLevels => Completed(LevelBaseType.Bhop, LevelMode.Simple),
        Deed.HardBhopLevels => Completed(LevelBaseType.Bhop, LevelMode.Hard),
        Deed.EndlessStages => SaveManager.RECORD_STAGES_COMPLETED_ENDLESS_LEVELS.GetValueOrDefault(Level),
        Deed.Items => ItemsInformationController.Asset.GetCombinedSkinInfos().Count(IsCounted),
        Deed.CasesOpened => SaveManager.CASES_OPENED,
        Deed.ItemsCrafted => SaveManager.CRAFTED_KNIVES,
        _ => SaveManager.COMPLETED_REWARDS_MENU_LEVELS.Count,
    };

    /// <summary>
    /// Counts 0 while there is no LevelsHandler.
    /// </summary>
    static int Completed(LevelBaseType moves, LevelMode mode) => LevelsHandler.InstanceOrNone?.GetCompletedLevels(moves, mode) ?? 0;

    /// <summary>
    /// An item found in both dictionaries still counts once.
    /// </summary>
    bool IsCounted(SkinInfo item) =>
        item.SkinItemRarity == Rarity
            && (SaveManager.SAVED_SKINS_ID_DICTIONARY.ContainsKey(item.ID)
                || SaveManager.SAVED_HANDS_SKINS_ID_DICTIONARY.ContainsKey(item.ID));
}
