/*
 * Checks how the settings are chosen from the computer's memory at the first start, and how stored
 * ones are kept and limited at later starts. Begin brings up the save manager, says whether
 * something was saved before, lets the test store its values and only then initializes the
 * settings. The computer, the saved values and the screen are static state that the tests set and
 * read directly.
 */
using Brelvo.Game.Menu.Selection;
using Brelvo.Game.Setup;

namespace Brelvo.Tests;

public class StartSettingsTests : Fresh
{
    static void Begin(bool firstStart, Action? stored = null)
    {
        Live(new SaveManager());
        Frames(1);
        SaveManager.IS_SAVED = !firstStart;
        // The stored values have to be in place before InitializeSettings, which reads, limits and
        // applies them.
        stored?.Invoke();
        Live(new StartGameSettings()).InitializeSettings();
    }

    /// <summary>
    /// The weaker of the two decides: with 8000 of one, 1399 or 1099 of the other still gives tier
    /// 0. The top tier needs at least 3500 of memory and 1800 of graphics memory, so 3500 with 1799
    /// stays at 1.
    /// </summary>
    [Theory]
    [InlineData(1399, 8000, 0)]
    [InlineData(8000, 1099, 0)]
    [InlineData(3499, 8000, 1)]
    [InlineData(3500, 1799, 1)]
    [InlineData(3500, 1800, 2)]
    public void The_memory_decides_the_tier(int memory, int graphicsMemory, int tier)
    {
        (Computer.Memory, Computer.GraphicsMemory) = (memory, graphicsMemory);
        Assert.Equal(tier, DevicePower.Tier);
    }

    [Fact]
    public void A_first_start_chooses_after_the_computer_and_the_menu_once_more()
    {
        (Computer.Memory, Computer.GraphicsMemory, Computer.RefreshRate, Computer.Language) = (1000, 1000, 143.9f, "ru");
        Begin(firstStart: true);
        // These are the values for tier 0. The frame limit checked next is the refresh rate
        // rounded to a whole number, 143.9 to 144.
        Assert.Equal((0, 0, 3500f), (SaveSettingsValues.UI_QUALITY, SaveSettingsValues.NUMBER_OF_ASTEROIDS, SaveSettingsValues.DRAWING_DISTANCE));
        Assert.Equal(
            (144, 1, ControlType.Default),
            (Application.FrameLimit, LocalizationManager.CURRENT_LANGUAGE_ID, PlayerControlSettingsManager.GetCurrentControlType()));

        SettingList.Language(SettingsSetup.SetLanguage).Reset();
        Assert.Equal(LocalizationManager.Russian, SaveSettingsValues.CURRENT_LANGUAGE_ID);

        // The first opening of the menu chooses again and lowers the distance from 3500 to 1100.
        // It does so once, which is why the 2000 set afterwards survives the second call.
        DevicePower.Current.ChooseForMenu();
        Assert.Equal(1100, SaveSettingsValues.DRAWING_DISTANCE);
        SaveSettingsValues.DRAWING_DISTANCE = 2000; // the player's choice, kept when the menu opens again
        DevicePower.Current.ChooseForMenu();
        Assert.Equal(2000, SaveSettingsValues.DRAWING_DISTANCE);
    }

    [Fact]
    public void A_later_start_keeps_what_the_player_chose_within_its_limits()
    {
        (Computer.Memory, Computer.GraphicsMemory, Computer.RefreshRate, Computer.Language) = (2000, 2000, 144, "ru");
        Begin(firstStart: false, () =>
        {
            (SaveSettingsValues.FRAMES_LIMIT, SaveSettingsValues.FOV, SaveSettingsValues.CONTROL_TYPE) = (120, 100, 2);
            (SaveSettingsValues.LOD_ENABLED, SaveSettingsValues.WHOLE_SCREEN) = (false, true);
            (SaveSettingsValues.UI_QUALITY, SaveSettingsValues.NUMBER_OF_ASTEROIDS, SaveSettingsValues.DRAWING_DISTANCE) = (3, 3, 1234);
            (SaveSettingsValues.GLOW_OFF_START, SaveSettingsValues.GLOW_OFF_MULTIPLIER, SaveSettingsValues.LOSE_GHOSTS_COUNT) = (float.NaN, 1e30f, -3);
        });
        // Stored numbers that make no sense are brought into range: not-a-number becomes 1, the
        // huge multiplier .01 and the negative count 0.
        Assert.Equal((1, .01f, 0), (SaveSettingsValues.GLOW_OFF_START, SaveSettingsValues.GLOW_OFF_MULTIPLIER, SaveSettingsValues.LOSE_GHOSTS_COUNT));
        Assert.Equal((false, true), (MeshRenderer.SimplifiesFarAway, Screen.IsWhole));
        Screen.IsWhole = false; // by its key
        // Changing the screen directly has to reach the saved setting too, or the next start would
        // undo it. The default passed here is true, so false can only come from what was stored.
        Assert.False(SaveManager.LoadFromCache(nameof(SaveSettingsValues.WHOLE_SCREEN), true));
        // 120 frames are kept on a screen of 144, whereas the field of view is cut from 100 to 90.
        // The stored language 0 also wins over the computer's Russian.
        Assert.Equal((120, 90, 1234f), (Application.FrameLimit, SaveSettingsValues.FOV, SaveSettingsValues.DRAWING_DISTANCE));
        Assert.Equal((0, ControlType.WASD), (LocalizationManager.CURRENT_LANGUAGE_ID, PlayerControlSettingsManager.GetCurrentControlType()));

        DevicePower.Current.ChooseForMenu();
        // On this computer of tier 1 the menu lowers quality and asteroids from 3, but leaves the
        // drawing distance that the player had stored.
        Assert.Equal((0, 1, 1234f), (SaveSettingsValues.UI_QUALITY, SaveSettingsValues.NUMBER_OF_ASTEROIDS, SaveSettingsValues.DRAWING_DISTANCE));
    }

    [Fact]
    public void A_weak_computer_draws_the_world_with_fewer_pixels()
    {
        float scale = 0;
        // Subscribed before the controller comes to life, so that no update of the scale is
        // missed.
        SettingsController.OnUpdatePostProcessVolume.Add(effects => scale = effects!.Scale);
        Live(new SettingsController());
        (Computer.Memory, Computer.GraphicsMemory) = (1000, 1000);
        Begin(firstStart: true);
        Assert.InRange(scale, .5f, .9f);

        Computer.Memory = Computer.GraphicsMemory = 8000;
        // The scale is worked out when the volume is updated, so it is asked for again after the
        // memory has changed.
        SettingsController.Instance!.UpdatePostProcessingVolume();
        Assert.Equal(1, scale);
    }
}
