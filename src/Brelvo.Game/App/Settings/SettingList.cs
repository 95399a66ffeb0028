/*
 * Builds the rows that the settings page and the pause window show. A method joins a text key, a
 * way to read the stored value, a way to change it and a first value for the reset, and hands them
 * to Slide, Select, Segment or Switch of SettingRow. Changes with further effects go through
 * SettingChanges, the rest write the saved field straight away; SettingRow saves after both. Two
 * screens may hold rows of the same setting: they share the stored value, not the control, so a
 * row shows a change made elsewhere only after its Fill. The limits here also serve
 * SettingChanges.Enforce.
 */
using static Brelvo.Game.App.Settings.SettingChanges;
using static Brelvo.Game.App.Settings.SettingRow;
using static Brelvo.Game.Core.Saves.SaveSettingsValues;

namespace Brelvo.Game.App.Settings;

/// <summary>Every setting there is, each made anew for the screen that asks.</summary>
public static class SettingList
{
    /// <summary>The widest and the narrowest view that fast play allows.</summary>
    public const float LeastFOV = 80, MostFOV = 90;
    public const float LeastSensitivity = .02f, MostSensitivity = 1;
    public const float LeastDistance = 500, MostDistance = 6000;
    /// <summary>
    /// The glow's start is kept in units of FullGlow metres: the most, 1000 / 150 or about 6.67,
    /// stands for 1000 metres.
    /// </summary>
    public const float MostGlowStart = 1000 / FullGlow, MostGlowOff = 1 / 30f;
    public const int MostGhosts = 5;
    const float FullGlow = 150, MostFrames = 240;
    /// <summary>
    /// The control works with the index, the save holds the factor. The order must match the texts
    /// in InterfaceSize, and a new size needs an entry in both.
    /// </summary>
    public static readonly float[] InterfaceSizes = [1, 1.15f, 1.3f];

    static string Percent(float value) => $"{value * 100:0} %";
    static string With(string key, string value) => string.Format(LocalizationManager.GetLocalization(key), value);
    /// <summary>
    /// 950 is written in metres, 2500 as 2.5 in kilometres.
    /// </summary>
    static string Long(float metres) => metres < 1000 ? With("settings.metres", $"{metres:0}") : With("settings.kilometres", $"{metres / 1000:0.0}");
    /// <summary>
    /// Keeps at least one option and at most all: of four, a count of 0 leaves the first, 2 the
    /// first two and 9 all four.
    /// </summary>
    static string[] Firsts(int count, params string[] options) => options[..Math.Clamp(count, 1, options.Length)];

    public static SettingRow ControlType(Action<int> choose)
    {
        // Select works with positions, not with stored numbers: WASD is position 1, and whatever
        // else is stored shows as position 0, which is written back as 0 when chosen.
        var setting = Select("settings.control_type", ["settings.control_default", "settings.control_keys"],
            () => CONTROL_TYPE == (int)Settings.ControlType.WASD ? 1 : 0, entry => choose(entry == 1 ? (int)Settings.ControlType.WASD : 0), 0);
        // Replaces the fixed text that Make has set. SettingDetails asks for it at each Show, so
        // the explanation follows the chosen option.
        setting.About = () => CONTROL_TYPE == (int)Settings.ControlType.WASD ? "settings.control_keys.about" : "settings.control_default.about";
        return setting;
    }

    public static SettingRow Sensitivity() =>
        Slide(
            "settings.sensitivity", LeastSensitivity, MostSensitivity, .01f,
            () => SENSITIVITY,
            ChangeSensetivity, First<float>(nameof(SENSITIVITY)),
            v => $"{v:0.00}");
    public static SettingRow InvertControl() => Switch("settings.invert", () => INVERT_CONTROL, on => INVERT_CONTROL = on, false);

    public static SettingRow Sounds() => Slide("settings.sounds", 0, 1, .01f, () => SOUNDS_VOLUME, ChangeSoundsVolume, 1, Percent);
    public static SettingRow Music() => Slide("settings.music", 0, 1, .01f, () => MUSIC_VOLUME, ChangeMusicVolume, 1, Percent);

    /// <summary>
    /// The position is also the number by which SettingsController picks a profile, so these
    /// options must keep the order of the profiles in its data file.
    /// </summary>
    public static SettingRow GraphicsType(bool aloud) =>
        Select("settings.graphics", ["settings.graphics_plain", "settings.graphics_smooth", "settings.graphics_fine"],
        () => GRAPHICS_TYPE, type => ChangeGraphicsType(type, aloud), 0);
    public static SettingRow Bloom() => Switch("settings.bloom", () => BLOOM, ChangeBloom, true);
    public static SettingRow ColorGrading() => Switch("settings.grading", () => COLOR_GRADING, ChangeColorGrading, true);
    public static SettingRow FieldOfView() => Slide("settings.fov", LeastFOV, MostFOV, 1, () => FOV, ChangeFOV, First<int>(nameof(FOV)), v => $"{v:0}°");
    /// <summary>The last step is what the display can show. Where that is the first one, there is nothing to choose.</summary>
    public static SettingRow FramesLimit()
    {
        bool isKnown = Computer.RefreshRate > 0;
        // Steps are rounded up, so that a rate between two of them still gets one: 144 / 60 = 2.4
        // gives 3 steps, and the third is written as 144, not 180. Rounding the rate first keeps
        // 60.01 from becoming two steps. An unknown rate counts as 240, which makes 4.
        float display = isKnown ? MathF.Round(Computer.RefreshRate) : MostFrames, last = Steps(display);
        var setting = Slide(
            "settings.frames", 1, last, 1,
            () => Steps(FRAMES_LIMIT),
            ChangeFramesLimit, isKnown ? last : 1,
            v => With("settings.fps", $"{MathF.Min(v * FramesLimitStep, display):0}"));
        setting.Row.SetActive(last > 1);
        return setting;

        static float Steps(float frames) => MathF.Ceiling(frames / FramesLimitStep);
    }
    public static SettingRow WholeScreen() => Switch("settings.whole_screen", () => Screen.IsWhole, on => Screen.IsWhole = on, false);
    /// <summary>
    /// A reset goes back to the device's own distance, not to a first value from the save.
    /// </summary>
    public static SettingRow DrawingDistance() =>
        Slide(
            "settings.distance", LeastDistance, MostDistance, 100,
            () => DRAWING_DISTANCE,
            ChangeDrawingDistance, DevicePower.Current.MenuDrawingDistance,
            Long);
    public static SettingRow GlowStart() =>
        Slide(
            "settings.glow_start", 0, MostGlowStart, .05f,
            () => GLOW_OFF_START,
            ChangeGlowOffStart, First<float>(nameof(GLOW_OFF_START)),
            v => Long(v * FullGlow));
    public static SettingRow GlowFalloff() =>
        Slide(
            "settings.glow_falloff", 0, MostGlowOff, 0,
            () => GLOW_OFF_MULTIPLIER,
            ChangeGlowOffMultiplier, First<float>(nameof(GLOW_OFF_MULTIPLIER)),
            v => $"{v / MostGlowOff:0.00}");

    /// <summary>
    /// The device decides how many options are offered. Its first value must lie within them, as
    /// the row reads options[first] for the text of the default.
    /// </summary>
    public static SettingRow UiQuality() => Segment("settings.effects",
        Firsts(DevicePower.Current.UiQualities, "settings.off", "settings.low", "settings.medium", "settings.high"),
        () => UI_QUALITY,
        ChangUiQuality, DevicePower.Current.UiQuality);
    public static SettingRow Asteroids() => Segment("settings.asteroids",
        Firsts(DevicePower.Current.AsteroidSteps, "settings.none", "settings.few", "settings.some", "settings.many"),
        () => NUMBER_OF_ASTEROIDS,
        ChangNumberOfAsteroids, DevicePower.Current.Asteroids);
    /// <summary>
    /// A size that is not in the list has index -1, which is raised to 0, the plain size.
    /// </summary>
    public static SettingRow InterfaceSize() => Segment("settings.size", ["settings.size_100", "settings.size_115", "settings.size_130"],
        () => Math.Max(Array.IndexOf(InterfaceSizes, INTERFACE_SIZE), 0), size => ChangeInterfaceSize(InterfaceSizes[size]), 0);
    public static SettingRow LessDetail() => Switch("settings.lod", () => LOD_ENABLED, ChangeLodEnable, true);
    public static SettingRow FrameRate() => Switch("settings.show_fps", () => SHOW_FPS, on => SHOW_FPS = on, false);

    public static SettingRow Hands() => Switch("settings.hands", () => ENABLE_HANDS, ChangeEnabledHands, true);
    public static SettingRow PlainKnife() => Switch("settings.plain_knife", () => INFINITY_SHOWING_KNIFE, on => INFINITY_SHOWING_KNIFE = on, false);
    /// <summary>
    /// The save holds the opposite, so both reading and writing turn it round.
    /// </summary>
    public static SettingRow ShowHud() => Switch("settings.show_hud", () => !IS_HIDE_HUD, on => IS_HIDE_HUD = !on, true);
    public static SettingRow FullHud() => Switch("settings.full_hud", () => SHOW_FULL_INFORMATION_HUD, on => SHOW_FULL_INFORMATION_HUD = on, true);
    public static SettingRow Chat() => Switch("settings.chat", () => !HIDE_CHAT, on => HIDE_CHAT = !on, !First<bool>(nameof(HIDE_CHAT)));
    public static SettingRow CollectedSecrets() => Switch("settings.secrets", () => SHOW_COLLECTED_SECRETS, ChangeCollectedSecrets, false);
    public static SettingRow LoseGhosts() => Slide("settings.ghosts", 0, MostGhosts, 1, () => LOSE_GHOSTS_COUNT, ChangeLoseGhostsCount, 1, v => $"{v:0}");

    /// <summary>
    /// The stored language id serves as the position in the options, so their order must follow the
    /// ids.
    /// </summary>
    public static SettingRow Language(Action<int> choose) =>
        Select("settings.language", ["settings.english", "settings.russian"], () => CURRENT_LANGUAGE_ID, choose, LocalizationManager.OfComputer);
    public static SettingRow SignedIn()
    {
        // Choosing only raises OnSign with the wish. What the switch shows comes from
        // SaveManager.IsSignedIn, so a wish that was not fulfilled is undone at the next Fill.
        var setting = Switch("settings.signed_in", () => SaveManager.IsSignedIn, SettingsSetup.OnSign.Raise, true);
        setting.Row.Add(new WhileActive(_ => setting.Fill())); // he can do it elsewhere too
        return setting;
    }
    public static SettingRow Notifications() => Switch("settings.reminders", () => NOTIFICATIONS, ChangeNotifications, true);
    public static SettingRow Diary() => Switch("settings.diary", () => DIARY, ChangeDiary, false);
    public static SettingRow Adverts() => Switch("settings.adverts", () => ENABLE_ADS, on => ENABLE_ADS = on, false);
}
