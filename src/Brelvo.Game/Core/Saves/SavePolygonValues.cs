using Brelvo.Engine.Storage;

namespace Brelvo.Game.Core.Saves;

/// <summary>The hub area.</summary>
public static class SavePolygonValues
{
    public static List<string> BOUGHT_UPGRADES_ID = [];
    public static List<string> BOUGHT_STASHES_ID = [];
    public static List<string> MUSIC_EQUIPPED = [];
    public static Dictionary<string, string> SHOP_UPGRADES_EQUIPPED = []; // category to item
    public static Dictionary<string, float> RECORD_CATEGORIES = []; // best seconds of each parkour challenge
    public static Dictionary<string, DateTime> LAST_TIME_COLLECTED = []; // by zone or reward
    public static Dictionary<string, double> START_QUEST_VALUES = []; // a season quest's counter when the quest began
    public static string SPAWN_POINT_ID = ""; // empty for the usual one
    public static DateTime LAST_SEASON_CHANGE;
    public static int CURRENT_SEASON_ID; // 0 for none, like the next
    public static int CURRENT_BOUGHT_SEASON_ID;

    static readonly SaveKeys Keys = new(typeof(SavePolygonValues));
    internal static void Load(KeyValueStore source) => Keys.Load(source);
    public static void Save() => Keys.Save();
}
