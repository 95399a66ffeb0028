using Brelvo.Engine.Storage;

namespace Brelvo.Game.Core.Saves;

/// <summary>The player's settings, and a few things that windows remember.</summary>
public static class SaveSettingsValues
{
    // Remembered by windows
    public static Dictionary<string, DateTime> NEXT_DATE_TIMER_VALUES = []; // when each repeating timer is due next
    public static string CLOUD_FOLDER = ""; // where the second copy of the save lies; empty for none
    // How the player tuned an item's or pattern's moving surface, by its id
    public static Dictionary<int, float> _ANIMATED_SHADERS_BRIGHTNESS = [];
    public static Dictionary<int, float> _ANIMATED_SHADERS_SPEED = [];
    public static Dictionary<int, float> _ANIMATED_SHADERS_TEXTURE_INTENSITY = [];
    public static Dictionary<int, float> _ANIMATED_SHADERS_COLOR = [];
    public static Dictionary<int, bool> _ANIMATED_SHADERS_TRIGGER = [];

    public static List<string> WHATS_NEW_WINDOW_FIRST_SHOW_VERSIONS = []; // versions whose news were shown
    public static Dictionary<string, Vector2> CUSTOMIZE_CONTROL_POSITIONS = []; // by the control's id, as its scale
    public static Dictionary<string, Vector2> CUSTOMIZE_CONTROL_SCALES = [];
    public static Dictionary<string, bool> SETTINGS_DICTIONARY_SAVES = []; // by panel: remembers its filters; by panel and rarity: the filter itself

    // Settings
    public static string USERNAME = ""; // what others call the player, from his first start on; he may write another
    public static float SENSITIVITY = 0.2f;
    public static int CURRENT_LANGUAGE_ID; // 0 English, 1 Russian
    public static int CONTROL_TYPE = 1; // a ControlType
    [Saved(StartsAnew = true)] public static bool IS_HIDE_HUD;
    public static bool IS_CHANGED_LAYOUT;
    public static float MUSIC_VOLUME = 1;
    public static float SOUNDS_VOLUME = 1;
    public static bool NOTIFICATIONS = true;
    public static bool INVERT_CONTROL;
    public static bool VIBRATION = true;
    public static bool SHOW_FPS;
    [Saved(StartsAnew = true)] public static bool HIDE_CHAT = true;
    public static bool ENABLE_ADS; // adverts although they were bought off
    public static bool ENABLE_HANDS = true;
    public static bool SHOW_COLLECTED_SECRETS;
    public static bool LOD_ENABLED = true;
    public static bool SHOW_FULL_INFORMATION_HUD = true;
    public static bool INFINITY_SHOWING_KNIFE; // the plain show animation instead of the knife's own
    public static bool IS_CONSENTED = true;
    public static int NEW_NPA = -1; // -1 not asked yet, 0 accepted, 1 declined
    public static bool BLOOM = true;
    public static bool COLOR_GRADING = true;
    public static bool IS_FROM_WIN_GAME_TO_MENU;
    public static Vector2 LAST_SCROLL_RECT_POSTION;
    public static int LOSE_GHOSTS_COUNT = 1; // the most lost attempts shown in a run
    public static int FOV = 85; // degrees
    public static int GRAPHICS_TYPE;
    public static int FRAMES_LIMIT = 60;
    public static float CASES_OPENING_SPEED; // seconds; 0 until one is chosen
    public static float GLOW_OFF_START = 1;
    public static float GLOW_OFF_MULTIPLIER = 0.01f;
    public static float DRAWING_DISTANCE = 3000;
    public static int UI_QUALITY = 1; // 0 to 3
    public static float INTERFACE_SIZE = 1; // 1, 1.15 or 1.3
    public static bool WHOLE_SCREEN;
    public static int NUMBER_OF_ASTEROIDS = 1; // 0 to 3
    public static bool DIARY; // writes down what an analytics service would be told
    public static bool IS_SHORTCUT_ADDED; // the offer was answered

    static readonly SaveKeys Keys = new(typeof(SaveSettingsValues));
    internal static void LoadSettings(KeyValueStore source) => Keys.Load(source);
    /// <summary>What a setting is for a player who never touched it: <c>First&lt;int&gt;(nameof(FOV))</c>.</summary>
    public static T First<T>(string key) => (T)Keys.FirstOf(key)!;
    public static void SaveSettings() => Keys.Save();
}
