namespace Brelvo.Game.Core.Saves;

using static SaveGroup;

/// <summary>
/// Everything the game remembers: change a field in place and ask for a save. Its type, name, first value and group are
/// all there is to say about a key. A load puts new collections here, so read them where you need them and keep none.
/// </summary>
public partial class SaveManager
{
    [Saved(Defaults, KeepsValue = true)] public static int COUNT_CLOUD_SAVES;
    [Saved(Defaults)] public static DateTime LAST_CLOUD_SAVE_TIME; // of the last restore
    [Saved(Defaults)] public static List<string> VERSION_INITIALIZATIONS = []; // versions whose menu has started here
    [Saved(Defaults)] public static Dictionary<string, int> MENU_NEWS = []; // how many new things wait to be looked at, by section of the menu

    [Saved(Equipment)] public static List<int> SAVED_SKINS_ID = []; // of old; counted into its dictionary, like the next three
    [Saved(Equipment)] public static List<int> SAVED_CASES = [];
    [Saved(Equipment)] public static List<int> ALL_ITEMS_GOT = [];
    [Saved(Equipment)] public static List<int> SAVED_HANDS_SKINS_ID = [];
    [Saved(Equipment)] public static OrderedDictionary<int, int> SAVED_SKINS_ID_DICTIONARY = []; // knives: how many of each, in the order in which they came
    [Saved(Equipment)] public static OrderedDictionary<int, int> SAVED_HANDS_SKINS_ID_DICTIONARY = []; // hands and gloves
    [Saved(Equipment)] public static OrderedDictionary<int, int> SAVED_CASES_DICTIONARY = []; // cases
    [Saved(Equipment)] public static List<int> CASE_DROPS = []; // drawn already, but the reel still runs
    [Saved(Equipment)] public static Dictionary<int, int> ALL_ITEMS_GOT_DICTIONARY = []; // how often each was ever received
    [Saved(Equipment)] public static List<int> SAVED_PLATFORM_PATTERNS = [];
    [Saved(Equipment)] public static List<int> FAVORITES_EQUIPMENT_ID_LIST = [];
    [Saved(Equipment)] public static List<int> FAVORITES_CASES_ID_LIST = [];
    [Saved(Equipment)] public static List<int> FAVORITES_PATTERNS_ID_LIST = [];
    [Saved(Equipment)] public static List<int> COLLECTED_IN_COLLECTION_ITEMS_ID = [];
    [Saved(Equipment)] public static int EQUIPED_SKIN_ID;
    [Saved(Equipment)] public static int EQUIPED_HANDS_SKIN_ID = 1000;
    [Saved(Equipment)] public static int EQUIPED_GLOVES_SKIN_ID = 1000;
    [Saved(Equipment, DefaultFrom = nameof(EQUIPED_HANDS_SKIN_ID))] public static int EQUIPED_HANDS_BUFF_SKIN;
    [Saved(Equipment, DefaultFrom = nameof(EQUIPED_SKIN_ID))] public static int EQUIPED_WEAPON_BUFF_SKIN;
    [Saved(Equipment)] public static bool CUSTOM_EQUIPMENT_BUFF; // buffs come from other items than the equipped ones
    [Saved(Equipment, DefaultFrom = nameof(EQUIPED_HANDS_SKIN_ID))] public static int EQUIPED_CUSTOM_HANDS_BUFF_SKIN;
    [Saved(Equipment, DefaultFrom = nameof(EQUIPED_SKIN_ID))] public static int EQUIPED_CUSTOM_WEAPON_BUFF_SKIN;
    [Saved(Equipment)] public static int EQUIPED_SURF_PLATFORMS_PATTERN;
    [Saved(Equipment)] public static int EQUIPED_BHOP_PLATFORMS_PATTERN;
    [Saved(Equipment)] public static int CHOOSED_HANDS_BUFF_TOGGLE; // whose buff counts: 0 the hands, 1 the gloves

    [Saved(Shop)] static int CURRENCY; // of old, 32 bits; taken over once, then 0
    [Saved(Shop)] public static long CURRENCY_LONG = 5000;
    [Saved(Shop)] public static int ENDLESS_RUN_PAY; // for the stages that the endless run of now has passed; 0 once it is paid
    [Saved(Shop)] public static double COUPONS;
    [Saved(Shop)] public static double COUPONS_ALL_TIME;
    [Saved(Shop)] public static double ASCENT_PROGRESS_CURRENT_EXPERIENCE;
    [Saved(Shop)] public static double ASCENT_ALL_LEVELS_EARNED_EXPERIENCE;
    [Saved(Shop)] public static long ASCENT_CURRENT_LEVELS; // gained since the last ascent
    [Saved(Shop, Key = "ASCENT_ALL_LEVELS")] public static long ASCENT_ALL_TIME_STORE_LEVELS;
    [Saved(Shop, Key = "ASCENT_PROGRESS_PURCHASE_LEVELS")] public static long ASCENT_STORE_LEVELS;
    [Saved(Shop)] public static int EXCHANGES_COUNT;
    [Saved(Shop)] public static bool IS_ASCENT_PROCESS;
    [Saved(Shop)] public static Dictionary<string, int> CLICKER_UPGRADES_BOUGHT = [];
    [Saved(Shop)] public static Dictionary<string, int> ASCENT_UPGRADES_BOUGHT = [];
    [Saved(Shop)] public static Dictionary<int, double> OPEN_STAKES = []; // of a bet whose line still runs, by currency
    [Saved(Shop)] public static DateTime LAST_TIME_GOT_CLICKER_ADS_REWARD;
    [Saved(Shop)] public static List<string> BOUGHT_KNIFE_OFFERS = [];
    [Saved(Shop)] public static List<string> BOUGHT_KNIFE_SPECIFIC_OFFERS = [];

    [Saved(IAPs)] public static DateTime PRO_KIT_START_SHOWING_TIME;
    [Saved(IAPs)] public static bool IS_PRO_KIT_START_SHOWING;
    [Saved(IAPs)] public static bool IS_LAVA_SET_COLLECTED;
    [Saved(IAPs)] public static bool IS_GRADIENT_SET_COLLECTED;
    [Saved(IAPs)] public static bool IS_SPACE_SET_COLLECTED;
    [Saved(IAPs, Key = "IS_GEMS_PREMIUM_COLLECTED")] public static bool IS_ASCENTS_PREMIUM_COLLECTED;
    [Saved(IAPs)] public static bool IS_PRO_KIT_BOUGHT;
    [Saved(IAPs)] public static bool IS_PREMIUM_BOUGHT;
    [Saved(IAPs)] public static bool IS_NO_ADS_BOUGHT;
    [Saved(IAPs)] public static bool IS_BOUGHT_ANY_PRODUCT;
    [Saved(IAPs)] public static bool IS_STARTER_KIT_BOUGHT;
    [Saved(IAPs)] public static bool IS_UNLOCK_ALL_LEVELS_BOUGHT;
    [Saved(IAPs)] public static List<int> PREMIUM_IAP_COLLECTED = []; // grants that are given only once
    [Saved(IAPs)] public static int PROMOTIONAL_CODES_VIP_GIFT_COUNT;
    [Saved(IAPs)] public static bool IS_PROMO12_ACTIVATED;
    [Saved(IAPs)] public static List<string> CONSUMABLE_HANDLED_PURCHASES_TOKENS_LIST = [];

    [Saved(Tutorial)] public static bool HARDMOD_TUTORIAL_IS_COMPLETED;
    [Saved(Tutorial)] public static bool CRAFT_TUTORIAL_IS_COMPLETED;
    [Saved(Tutorial)] public static bool INVENTORY_TUTORIAL_IS_COMPLETED;
    [Saved(Tutorial)] public static bool SHOP_TUTORIAL_IS_COMPLETED;
    [Saved(Tutorial, Key = "GAME_TUTORIAL_IS_COMPLETED")] public static bool ANY_GAMEPLAY_TUTORIAL_IS_COMPLETED;
    [Saved(Tutorial)] public static bool SURF_TUTORIAL_IS_COMPLETED;
    [Saved(Tutorial)] public static List<string> TUTORIALS_COMPLETED = []; // ids of tutorials and hints
    [Saved(Tutorial)] public static bool BHOP_TUTORIAL_IS_COMPLETED;
    [Saved(Tutorial)] public static bool GAME_TUTORIAL_IS_STARTED;
    [Saved(Tutorial)] public static bool GAME_START_CHOOSE_CONTROL_SELECTED;

    [Saved(Rewards)] public static DateTime LAST_OPEN_FREE_CASE;
    [Saved(Rewards)] public static DateTime LAST_USE_PROMOCODE;
    [Saved(Rewards)] public static DateTime LAST_CREATE_PROMOCODE_DATE_TIME;
    [Saved(Rewards)] public static DateTime LAST_TIME_GOT_REWARD_ADS;
    [Saved(Rewards)] public static DateTime LAST_TIME_GOT_DAILY_REWARD;
    [Saved(Rewards)] public static List<int> COMPLETED_FIRST_HARD_LEVELS = [];
    [Saved(Rewards)] public static int PIGGY_BANK_VALUE; // filled by wins, paid out with the premium pass
    [Saved(Rewards)] public static int ENDLESS_RUN_SAVINGS; // what the endless run of now adds to it once it is paid
    [Saved(Rewards)] public static int PROMOTIONAL_CODES_DAILY_USE_COUNT;
    [Saved(Rewards)] public static List<int> COMPLETED_FIRST_LEVELS = []; // whose first completion was paid
    [Saved(Rewards)] public static List<string> COMPLETED_REWARDS_MENU_LEVELS = [];
    [Saved(Rewards)] public static List<string> COMPLETED_REWARDS_ADS = [];
    [Saved(Rewards)] public static List<string> COMPLETED_REWARDS_REPEATED = [];
    [Saved(Rewards)] public static List<string> COMPLETED_REWARDS_DAILY_ENDLESS_LEVELS = [];
    [Saved(Rewards)] public static string USER_PROMO_ID2 = ""; // seven digits; part of the player's name and private room
    [Saved(Rewards)] public static string DEFAULT_PROMO_ID = ""; // the first such id
    [Saved(Rewards)] public static List<string> COLLECTED_PROMOTIONAL_CODES = [];
    [Saved(Rewards)] public static Dictionary<string, string> CREATED_PROMO_CODES = []; // code to text
    [Saved(Rewards)] public static int PROMOTIONAL_CODES_DAILY_CREATE_COUNT;
    [Saved(Rewards)] public static List<int> PROMO_EVENT_ACTIVATED = [];

    [Saved(Gameplay)] public static List<string> ID_CASES_COLLECTED = []; // emptied when it grows past 200
    [Saved(Gameplay)] public static List<string> ID_SECRETS_COLLECTED = [];
    [Saved(Gameplay)] public static Dictionary<int, float> TIME_COMPLETED_HARDMOD_LEVELS = [];
    // An unfinished run to go on with, by level name, like the next six.
    [Saved(Gameplay)] public static Dictionary<string, float> NOT_COMPLETED_LEVEL_TIME_STATES = [];
    [Saved(Gameplay)] public static Dictionary<string, int> NOT_COMPLETED_LEVEL_STAGE_NUMBER_STATES = [];
    [Saved(Gameplay)] public static Dictionary<string, int> NOT_COMPLETED_LEVEL_SCORE_STATES = [];
    [Saved(Gameplay)] public static Dictionary<string, int> NOT_COMPLETED_LEVEL_SKIPS_STATES = [];
    [Saved(Gameplay)] public static Dictionary<string, int> NOT_COMPLETED_LEVEL_LOSES_STATES = [];
    [Saved(Gameplay)] public static Dictionary<string, int> NOT_COMPLETED_LEVEL_JUMPS_STATES = [];
    [Saved(Gameplay)] public static Dictionary<string, List<int>> NOT_COMPLETED_LEVEL_CASES_STATES = []; // by kind
    [Saved(Gameplay)] public static Dictionary<string, int> RECORD_STAGES_COMPLETED_ENDLESS_LEVELS = [];
    [Saved(Gameplay)] public static Dictionary<string, int> CASES_COLLECTED_ENDLESS_LEVELS = [];
    [Saved(Gameplay)] public static Dictionary<string, int> ENDLESS_LEVELS_START_STAGE = [];
    [Saved(Gameplay)] public static Dictionary<int, float> TIME_COMPLETED_LEVELS = []; // best seconds by number
    [Saved(Gameplay)] public static Dictionary<string, float> TIME_COMPLETED_STAGES = []; // best seconds
    [Saved(Gameplay)] public static Dictionary<string, int> SCORE_COMPLETED_LEVELS = [];
    [Saved(Gameplay)] public static Dictionary<int, LevelRuns> LEVEL_RUNS = []; // finished on this computer, by level number
    [Saved(Gameplay)] public static List<int> COMPLETED_HARDMOD_LEVELS = [];
    [Saved(Gameplay)] public static List<int> COMPLETED_LEVELS = [];
    [Saved(Gameplay)] public static List<int> UPDATED_LEVELS_RESET = []; // level changes after which the best time began anew
    [Saved(Gameplay)] public static bool IS_ENABLED_HARDMOD;
    [Saved(Gameplay)] public static string? PLAY_LEVEL_NAME; // the level being played
    [Saved(Gameplay)] public static string? LEVEL_BEFORE_HUB; // played last when the player went to the harbour
    [Saved(Gameplay)] public static int LAST_LEVEL_NUMBER; // completed last

    [Saved(Statistics)] public static int STAGES_COMPLETED;
    [Saved(Statistics)] public static double RECEIVED_MONEY_FOR_ALL_TIME;
    [Saved(Statistics)] public static int CRAFTED_KNIVES;
    [Saved(Statistics)] public static int CREATED_PROMO;
    [Saved(Statistics)] public static int COLLECTED_PROMO;
    [Saved(Statistics)] public static int DESTROYED_TURRETS;
    [Saved(Statistics)] public static int CASES_OPENED;
    [Saved(Statistics)] public static int CASES_OPENED_ANCIENT_PLUS;
    [Saved(Statistics)] public static int CASES_COLLECTED;
    [Saved(Statistics)] public static double TIME_LEFT; // seconds played in all
    [Saved(Statistics)] public static double DAILY_TIME_LEFT; // seconds played today
    [Saved(Statistics)] public static int DEFEATS;
    [Saved(Statistics)] public static float FASTEST_SPEED;
    [Saved(Statistics)] public static double AIR_TIME;
    [Saved(Statistics)] public static double DISTANCE_COVERED;
    [Saved(Statistics)] public static float FASTEST_STAGE_COMPLETED_TIME;
    [Saved(Statistics)] public static List<string> WALKTHROUGH_PROGRESS = [];
    [Saved(Statistics)] public static List<string> ACHIEVEMENTS_COMPLETED_ID_LIST = [];
    [Saved(Statistics)] public static List<string> ACHIEVEMENTS_UNTOLD = []; // reached, and the player hasn't seen their message yet
    [Saved(Statistics)] public static List<string> ONE_TIME_SENDED_EVENTS = []; // analytics told only once

    [Saved(Shop)] public static List<string> PAID_ORDERS = []; // the last ones that were handed over
    [Saved(Shop)] public static Dictionary<string, int> YOUKASSA_ORDERS = []; // open orders of the payment page, by product

    [Saved(Other)] public static bool IS_SHARED;
    [Saved(Other)] public static bool IS_YOUTUBE_SUBSCRIBED;
    [Saved(Other)] public static bool IS_TELEGRAM_SUBSCRIBED;
    [Saved(Other)] public static bool IS_TELEGRAM_CHAT_SUBSCRIBED;
    [Saved(Other)] public static bool IS_REVIEWED;
    [Saved(Other, KeepsValue = true)] public static int LAST_OPENED_SELECTOR_NORMAL_LEVELS;
    [Saved(Other, KeepsValue = true)] public static int LAST_OPENED_SELECTOR_HARD_LEVELS;
    [Saved(Other, KeepsValue = true)] public static int LAST_OPENED_SELECTOR_ENDLESS_LEVELS;
    [Saved(Other, KeepsValue = true)] public static int LAST_OPENED_BHOP_SELECTOR_NORMAL_LEVELS;
    [Saved(Other, KeepsValue = true)] public static int LAST_OPENED_BHOP_SELECTOR_HARD_LEVELS;
    [Saved(Other, KeepsValue = true)] public static int LAST_OPENED_BHOP_SELECTOR_ENDLESS_LEVELS;
    [Saved(Other)] public static bool GPG_IS_SIGNED; // what the player chose when he last signed in or out
    [Saved(Other)] public static bool TRY_TO_SIGN; // he has done so

    static readonly SaveKeys Keys = new(typeof(SaveManager), markedOnly: true);

    /// <summary>Everybody is, until he signs out.</summary>
    public static bool IsSignedIn => GPG_IS_SIGNED || !TRY_TO_SIGN;

    /// <summary>A save exists. Stays false through the first run of the program, as its sign.</summary>
    public static bool IS_SAVED;

    /// <summary>Seconds played since the program began; not saved.</summary>
    public static double CURRENT_SESSION_TIME_LEFT;
}
