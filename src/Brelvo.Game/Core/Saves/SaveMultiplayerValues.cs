using Brelvo.Engine.Storage;

namespace Brelvo.Game.Core.Saves;

/// <summary>Likes, roles, races and chat bans.</summary>
public static class SaveMultiplayerValues
{
    public static int LIKES;
    public static int RECEIVED_LIKES_FOR_ALL_TIME;
    public static bool IS_TESTER;
    public static bool IS_ACTIVE_COMMUNITY;
    public static bool IS_PATRON;
    public static bool IS_YOUTUBER;
    public static bool LEAVE_ROOM_LOOSE_LIKES; // leaving the running race costs likes
    public static int RACE_LIKES; // won in a race and not yet in the wallet
    public static string RACER_SECRET = ""; // tells servers, and nobody else, that he is the same who was there before
    public static int CHAT_BAN_COUNT;
    public static bool HAS_MET_OTHERS; // he has been in a room, or has searched for one
    public static Dictionary<string, int> VICTORIES = []; // by level name
    public static Dictionary<int, float> LEVEL_TIME_RECORD_TODAY = []; // seconds, by level number
    public static List<string> ID_HITTED_PLAYERS_COLLECTED = []; // until the menu starts again
    public static List<string> COLLECTED_DAILY_REWARDS = [];
    public static List<string> COMPLETED_DAILY_LEVELS = [];
    public static DateTime LAST_DAILY_REWARDS; // when the collections of the day were emptied
    public static Dictionary<string, int> SELECTED_FAST_GAME_SEARCH_SETTINGS = []; // under "base", "dif", "hard" and "else"
    public static DateTime LAST_TIME_CHAT_BAN;

    static readonly SaveKeys Keys = new(typeof(SaveMultiplayerValues));
    internal static void Load(KeyValueStore source) => Keys.Load(source);
    public static void Save() => Keys.Save();

    /// <summary>What was raced and taken counts until midnight UTC. Call it before you read or write any of it.</summary>
    public static void BeginDay()
    {
        if (Clock.Utc.Date == LAST_DAILY_REWARDS) return;
        Log.Info("reset daily rewards");
        LAST_DAILY_REWARDS = Clock.Utc.Date;
        LEVEL_TIME_RECORD_TODAY.Clear();
        COMPLETED_DAILY_LEVELS.Clear();
        COLLECTED_DAILY_REWARDS.Clear();
    }
}
