/*
 * Turns values of the save into the figures of the statistics window and the menu. All gives each
 * name an icon and a function, which runs whenever Result is read, so nothing is kept between
 * readings. A plan, read once from the data file, chooses the names and their order. Window leaves
 * out what is still zero, and Menu picks its entries from what Window leaves.
 */
using Brelvo.Game.Items;
using Brelvo.Game.Level;

namespace Brelvo.Game.Rewards.Statistics;

/// <summary>The figures of everything the player has done, read from the save when they are shown.</summary>
public static class StatisticBlocks
{
    /// <summary>Shorter times come from faults of old versions. Seconds.</summary>
    const float ShortestLevel = 30, ShortestStage = 3;
    const string NoTime = "-:-:-";

    /// <summary>
    /// Each name in the plan's Window list must be a key here; Entry looks it up without a
    /// fallback, so an unknown one throws as soon as the figure is read.
    /// </summary>
    static readonly Dictionary<string, (string Icon, Func<string> Result)> All = new()
    {
        ["timeLeft"] = ("clock", () => AbbrevationUtility.AbbreviateTimeHoursMinutesSeconds(SaveManager.TIME_LEFT)),
        ["completedStages"] = ("flag", () => $"{SaveManager.STAGES_COMPLETED:N0}"),
        ["fastestLevel"] = ("medal", () => Fastest(
            SaveManager.TIME_COMPLETED_LEVELS.Values.Concat(SaveManager.TIME_COMPLETED_HARDMOD_LEVELS.Values), ShortestLevel)),
        ["fastestStage"] = ("portal", () => Fastest(
            SaveManager.TIME_COMPLETED_STAGES.Where(s => s.Key != LevelsHandler.StageTimesCorrected).Select(s => s.Value),
            ShortestStage)),
        ["distanceCovered"] = ("speed", () => $"{SaveManager.DISTANCE_COVERED:N0}"),
        ["airtime"] = ("jump", () => Long(SaveManager.AIR_TIME)),
        ["defeats"] = ("return", () => $"{SaveManager.DEFEATS:N0}"),
        ["multiplayerWons"] = ("trophy", () => $"{SaveMultiplayerValues.VICTORIES.Values.Sum():N0}"),
        ["currencyAllTime"] = ("coin", () => $"{SaveManager.RECEIVED_MONEY_FOR_ALL_TIME:N0}"),
        ["likesAllTime"] = ("like", () => $"{SaveMultiplayerValues.RECEIVED_LIKES_FOR_ALL_TIME:N0}"),
        ["casesOpened"] = ("crate", () => $"{SaveManager.CASES_OPENED:N0}"),
        ["craftsCount"] = ("craft", () => $"{SaveManager.CRAFTED_KNIVES:N0}"),
        ["itemsUnlocked"] = ("album", () => $"{SaveManager.COLLECTED_IN_COLLECTION_ITEMS_ID.Distinct().Count()} / {InventoryHelper.GetAllItemsCount()}"),
        ["itemsInInventory"] =
            ("bag", () => $"{SaveManager.SAVED_SKINS_ID_DICTIONARY.Values.Sum() + SaveManager.SAVED_HANDS_SKINS_ID_DICTIONARY.Values.Sum():N0}"),
        ["allItemsCollected"] = ("knife", () => $"{SaveManager.ALL_ITEMS_GOT_DICTIONARY.Values.Sum():N0}"),
        ["polygonUpgrades"] = ("hub", () => $"{SavePolygonValues.BOUGHT_UPGRADES_ID.Count}"),
    };

    /// <param name="Block">A figure's name.</param>
    /// <param name="Unit">It has one, told behind it.</param>
    public sealed record Entry(string Block, bool Unit = false)
    {
        public string Icon => All[Block].Icon;
        public string Text => $"statistics.{Block}";
        /// <summary>
        /// Works the figure out at each reading. The unit's text hangs on the name: airtime would
        /// take it from statistics.airtime.unit.
        /// </summary>
        public string Result => Unit ? $"{All[Block].Result()} {LocalizationManager.GetLocalization($"{Text}.unit")}" : All[Block].Result();
    }

    /// <param name="Window">The figures of the statistics window.</param>
    /// <param name="Menu">Those that the menu shows too.</param>
    internal sealed record Plan(Entry[] Window, string[] Menu);

    static Plan? _plan;
    internal static Plan Data => _plan ??= DataFile.Read<Plan>("rewards/statistics.jsonc");

    /// <summary>What the player hasn't done yet isn't counted before him.</summary>
    public static IEnumerable<Entry> Window => Data.Window.Where(e => !Utilities.IsZero(e.Result));
    /// <summary>
    /// Keeps the order of the plan's Menu names, not that of Window. A name that Window lacks or
    /// drops as zero gives no line, and one can have a unit only through its Window entry.
    /// </summary>
    public static IEnumerable<Entry> Menu => Data.Menu.SelectMany(name => Window.Where(e => e.Block == name));

    /// <summary>
    /// Only times above the limit count: with a limit of 30, the times 12, 30 and 41.5 give 41.5.
    /// When none is left, DefaultIfEmpty puts in a 0, without which Min would throw, and that 0
    /// becomes NoTime.
    /// </summary>
    static string Fastest(IEnumerable<float> times, float shortest)
    {
        float best = times.Where(t => t > shortest).DefaultIfEmpty().Min();
        return best > 0 ? AbbrevationUtility.Time(best) : NoTime;
    }

    /// <summary>
    /// 3599 seconds still take the short form; from 3600 on the form with hours is used.
    /// </summary>
    static string Long(double seconds) => seconds < 3600 ? AbbrevationUtility.Time(seconds) : AbbrevationUtility.AbbreviateTimeHoursMinutesSeconds(seconds);
}
