/*
 * Checks that the settings page, the static setting values and the running game stay in step. The
 * constructor starts the localization and settings controllers, makes the SettingsSetup events and
 * Sounds.Played write words into _told, and builds the one page that the tests of a run share
 * through _page and Setting. Some tests write the values directly and call UpdateSettings, others
 * act on rows by step, submit or key, and then values, saves and _told are compared. The tests of
 * the display editor go through _customizationControlSettings, which stores places and scales by
 * id for HudLayout.Apply to put on the real widgets.
 */
using Brelvo.Engine.Sound;
using Brelvo.Game.Menu.Selection;
using static Brelvo.Game.Core.Saves.SaveSettingsValues;

namespace Brelvo.Tests;

public class SettingsTests : UiRig
{
    /// <summary>
    /// Order and number count here: the tests compare the whole sequence, so it has to be cleared
    /// before a step whose own words are to be read.
    /// </summary>
    readonly List<string> _told = [];
    readonly SettingsPage _page;

    public SettingsTests()
    {
        Live(new LocalizationManager());
        Live(new SettingsController());
        foreach (var (happening, name) in new[]
        {
            (SettingsSetup.OnUpdateAudio, "audio"), (SettingsSetup.OnUpdatedFOV, "fov"), (SettingsSetup.OnUpdateDrawingDistance, "distance"),
            (SettingsSetup.OnUpdateUiQuality, "quality"), (SettingsSetup.OnUpdateNumberOfAsteroids, "asteroids"), (SettingsSetup.OnUpdatedSettings, "all"),
        })
            happening.Add(() => _told.Add(name));
        SettingsSetup.OnUpdateHandsEnable.Add(on => _told.Add($"hands {on}"));
        Sounds.Played.Add(name => _told.Add(name));
        // Set before the page is built, because the highest frame limit follows the display: with
        // 144 a stored 144 may stay, with 50 it falls to 50.
        Computer.RefreshRate = 144;
        _page = new SettingsPage();
    }

    /// <summary>
    /// Single makes a key that is missing or used twice fail right here, and not later on a wrong
    /// row.
    /// </summary>
    SettingRow Setting(string key) => _page.Find<SettingsSetup>(true)!._settings.Single(s => s.Key == key);

    [Fact]
    public void Filling_the_screen_changes_nothing_but_brings_everything_into_force()
    {
        (SaveManager.IS_SAVED, FRAMES_LIMIT, FOV, CONTROL_TYPE) = (true, 144, 120, 1);
        // FOV goes in as 120 and comes out as 90, CONTROL_TYPE goes in as 1 and comes out as 0,
        // while 144 frames stay because the display manages them.
        _page.Setup.UpdateSettings();
        Assert.Equal((144, 90, 0), (FRAMES_LIMIT, FOV, CONTROL_TYPE));
        Assert.Equal(144, Application.FrameLimit);
        // Each event comes once and in this order. No "Slider changing" stands among them, so
        // filling the rows must not sound like a step of the player.
        Assert.Equal(["audio", "fov", "distance", "quality", "asteroids", "all"], _told);
        Computer.RefreshRate = 50;
        _page.Setup.UpdateSettings();
        Assert.Equal(50, FRAMES_LIMIT);
        Assert.Empty(Errors);
    }

    [Fact]
    public void What_a_new_player_chose_in_his_first_run_outlasts_his_first_menu_and_pause()
    {
        // The save manager gets its frame before the values below are written, so that its start
        // cannot come after them.
        Live(new SaveManager());
        Frames(1);
        SaveManager.IS_SAVED = false;
        // The device's choice comes first and the player's own values are written over it. Neither
        // UpdateSettings nor showing QuickSettings may then replace them.
        DevicePower.Current.ChooseForStart();
        (CONTROL_TYPE, GRAPHICS_TYPE, DRAWING_DISTANCE) = ((int)ControlType.WASD, 2, 2500);
        _page.Setup.UpdateSettings();
        Show(new QuickSettings());
        Assert.Equal((ControlType.WASD, 2, 2500f), (PlayerControlSettingsManager.GetCurrentControlType(), GRAPHICS_TYPE, DRAWING_DISTANCE));
    }

    [Fact]
    public void Every_change_is_kept_and_told_at_once()
    {
        Show(_page);
        _page.Setup.UpdateSettings();
        (UI_QUALITY, NUMBER_OF_ASTEROIDS) = (0, 0);
        // Each entry holds the row's key, its section, a function that reads the value afresh, and
        // the words expected in _told. Frames and size are read from Application and Canvases,
        // which proves that the change reaches the running game and not just the stored value. The
        // text for the hands is made while ENABLE_HANDS still has its old value, hence the
        // negation.
        foreach (var (key, section, stored, told) in new (string, int, Func<object>, string)[]
        {
            ("settings.sensitivity", 0, () => SENSITIVITY, "Slider changing"),
            ("settings.invert", 0, () => INVERT_CONTROL, ""),
            ("settings.fov", 1, () => FOV, "Slider changing fov"),
            ("settings.frames", 1, () => Application.FrameLimit, "Slider changing"),
            ("settings.glow_start", 2, () => GLOW_OFF_START, "Slider changing"),
            ("settings.effects", 1, () => UI_QUALITY, "Slider changing quality"),
            ("settings.size", 1, () => Canvases.InterfaceSize, ""),
            ("settings.sounds", 3, () => SOUNDS_VOLUME, "Slider changing audio"),
            ("settings.hands", 4, () => ENABLE_HANDS, $"hands {!ENABLE_HANDS}"),
            ("settings.show_hud", 4, () => IS_HIDE_HUD, ""),
            ("settings.language", 5, () => LocalizationManager.CURRENT_LANGUAGE_ID, ""),
        })
        {
            _page.Choose(section);
            var setting = Setting(key);
            // UI_QUALITY was written after UpdateSettings, so the row has to take up the stored
            // value before it is stepped.
            setting.Fill();
            object before = stored();
            // Cleared after choosing and filling, so that only the words of the step itself are
            // compared.
            _told.Clear();
            if (setting.Row.Option is OnOff) setting.Row.Submit();
            else if (!setting.Row.Step(new(1, 0)) || stored().Equals(before)) setting.Row.Step(new(-1, 0));
            Assert.True(!before.Equals(stored()), key);
            Assert.Equal(told, string.Join(" ", _told));
        }
        // The language row comes last in the table, and its step must change the heading of the
        // page that is already open.
        Assert.Equal("Настройки", Below(_page).OfType<Label>().First().Text);
    }

    [Fact]
    public void The_last_frame_limit_is_what_the_display_shows()
    {
        FRAMES_LIMIT = 144;
        Show(_page);
        _page.Setup.UpdateSettings();
        var frames = Setting("settings.frames");
        // One step down from the display's 144 is 120, and one step up leads back to 144, which
        // the row also shows after being filled again.
        frames.Row.Step(new(-1, 0));
        Assert.Equal(120, FRAMES_LIMIT);
        frames.Row.Step(new(1, 0));
        _page.Setup.UpdateSettings();
        Assert.Equal((144, "144 fps"), (FRAMES_LIMIT, frames.First()));
        Computer.RefreshRate = 0; // not every display tells it
        // FRAMES_LIMIT was 144 a moment ago, yet with an unknown rate the new row begins with 60
        // fps.
        Assert.Equal("60 fps", SettingList.FramesLimit().First());
    }

    /// <summary>
    /// The text is the glow followed by the contrast, so "1 0" means glow without colours. With
    /// both off the handler has left no effects behind.
    /// </summary>
    [Theory]
    [InlineData(true, true, "1 0.35")]
    [InlineData(false, true, "0 0.35")]
    [InlineData(true, false, "1 0")]
    [InlineData(false, false, "")]
    public void Glow_and_colours_can_be_switched_off_apart(bool glow, bool colours, string shown)
    {
        PostEffects? now = null;
        SettingsController.OnUpdatePostProcessVolume.Add(effects => now = effects);
        SettingChanges.ChangeBloom(glow);
        // The handler keeps just the latest effects, so those of this second call must still
        // contain the choice made for the glow.
        SettingChanges.ChangeColorGrading(colours);
        Assert.Equal(shown, now == null ? "" : $"{now.Glow} {now.Contrast}");
        SettingChanges.ChangeGraphicsType(1, false);
        Assert.True(now!.SmoothEdges);
    }

    [Fact]
    public void What_the_player_changes_is_in_the_save_at_once()
    {
        Live(new SaveManager());
        Frames(1);
        Show(_page);
        _page.Choose(0);
        Setting("settings.invert").Row.Submit();
        // Read without a frame in between, so the change must be stored by the submit itself. The
        // fallback is false, so a missing entry cannot pass for the expected true.
        Assert.True(SaveManager.LoadFromCache(nameof(INVERT_CONTROL), false));
    }

    [Fact]
    public void Parts_of_the_display_are_arranged_as_large_as_the_player_will_see_them_and_stay_on_the_screen()
    {
        Canvases.InterfaceSize = 1.3f;
        var real = new Widget { Width = 200, Height = 20 };
        Scenes.Current.Add(new Canvas { FollowsInterfaceSize = true, Children = { real } });
        HudLayout.Apply(real, "cases");
        var editor = _page.Find<SettingsSetup>(true)!._customizationControlSettings!;
        Show(_page);
        editor.Open();
        Seconds(1);
        var handle = (Widget)editor._dragUiElements.Single(h => h.ID == "cases").Object;
        // The handle lies in the editor and the real widget in a canvas that follows the interface
        // size, so they are compared in pixels at a size of 1.3.
        Assert.Equal(real.PixelBox.Corner, handle.PixelBox.Corner);
        Assert.Equal(real.PixelBox.Width, handle.PixelBox.Width);
        // Farther than there is room: the handle has to stop with its right side at 1280 and its
        // top at 0.
        Drag(handle.PixelBox.Center, new(500, -300));
        Frames(1);
        Assert.Equal((1280, 0), (handle.PixelBox.Right, handle.PixelBox.Y));

        CUSTOMIZE_CONTROL_POSITIONS["cases"] = new(-1060, 0); // put there when everything was smaller
        CUSTOMIZE_CONTROL_SCALES["cases"] = new(1000); // no screen offers that, and letters so large took all memory
        HudLayout.Apply(real, "cases");
        Frames(1);
        // The width is 200 * 1.3 = 260, so the stored scale of 1000 counts as 1, and the place
        // beyond the left edge is drawn back to 0.
        Assert.Equal((0, 260), (MathF.Round(real.PixelBox.X), MathF.Round(real.PixelBox.Width)));
    }

    [Fact]
    public void A_moved_part_of_the_display_is_there_again_and_the_default_waits_for_the_save()
    {
        Live(new SaveManager());
        var editor = _page.Find<SettingsSetup>(true)!._customizationControlSettings!;
        Show(_page);
        editor.Open();
        Frames(1);
        var handle = editor._dragUiElements.Single(h => h.ID == "cases");
        var widget = (Widget)handle.Object;
        handle.Scale = 1.2f;
        editor.Close(); // without saving
        editor.Open(); // the same key, pressed twice
        Seconds(1);
        // The scale of 1.2 was never saved, so opening again must bring back 1, even with no frame
        // between closing and opening.
        Assert.Equal(1, handle.Scale);
        Drag(widget.PixelBox.Center, new(-100, 50));
        editor.SelectTransform(handle);
        handle.Scale = 1.5f;
        editor.SaveSettings();
        // The default place is (-32, 24), and the drag by (-100, 50) makes it (-132, 74).
        Assert.Equal(new(-132, 74), CUSTOMIZE_CONTROL_POSITIONS["cases"]);

        var real = new Widget();
        HudLayout.Apply(real, "cases");
        Assert.Equal((widget.Place, 1.5f), (real.Place, real.Zoom));
        // This moves the handle back but leaves the stored scale at 1.5, since SaveSettings is not
        // called again.
        editor.SetDefault();
        Assert.Equal(new(-32, 24), handle.AnchoredPosition);
        Assert.Equal(new(1.5f), CUSTOMIZE_CONTROL_SCALES["cases"]);
    }

    [Fact]
    public void The_keys_for_the_sections_lead_through_all_of_them()
    {
        Show(_page);
        _page.Setup.UpdateSettings();
        _page.Choose(0);
        var first = _page.FirstFocus;
        // Six presses lead from section 0 to section 6, and the seventh goes round to section 0.
        // The first focus of the page tells the sections apart.
        Press(Key.E, Key.E, Key.E, Key.E, Key.E, Key.E); // to the section that begins with the player's name
        Assert.NotEqual(first, _page.FirstFocus);
        Press(Key.E);
        Assert.Equal(first, _page.FirstFocus);
    }

    [Fact]
    public void The_key_takes_back_the_setting_in_hand_not_the_one_under_the_forgotten_mouse()
    {
        Show(_page);
        _page.Setup.UpdateSettings();
        _page.Choose(3);
        Frames(1);
        Devices.Pointer = Setting("settings.sounds").Row.PixelBox.Center;
        Frames(1);
        // The pointer has had a frame to rest on the sounds row before the focus goes to the music
        // row. After the key the sounds must still be at .1 while the music has risen from .2.
        Focus.Set(Setting("settings.music").Row);
        (SOUNDS_VOLUME, MUSIC_VOLUME) = (.1f, .2f);
        Frames(1);
        Press(Key.R);
        Assert.Equal((.1f, true), (SOUNDS_VOLUME, MUSIC_VOLUME > .2f));
    }

    [Fact]
    public void Keys_alone_can_move_a_part_of_the_display_scale_it_and_save()
    {
        Live(new SaveManager());
        var editor = _page.Find<SettingsSetup>(true)!._customizationControlSettings!;
        Show(_page);
        var opener = Canvases.Controls(_page).Last();
        Focus.Set(opener);
        editor.Open();
        Seconds(1);
        // Together these keys put the first part 8 lower, bring its scale to 1.05, save both and
        // close the editor.
        Press(Key.E, Key.Down, Key.Enter, Key.Right, Key.Down, Key.Right, Key.Enter);
        var moved = HudLayout.Parts[0];
        Assert.Equal(new(moved.Place.X, moved.Place.Y + 8), CUSTOMIZE_CONTROL_POSITIONS[moved.Id]);
        Assert.Equal(1.05f, CUSTOMIZE_CONTROL_SCALES[moved.Id].X, .001f);
        Seconds(1);
        // The focus has to return to the control that held it before the editor opened, so that
        // someone without a mouse can go on from there.
        Assert.Equal((false, opener), (editor.ActiveSelf, Focus.Current));
    }

    [Theory, InlineData(""), InlineData("https://example.org/privacy")]
    public void What_the_game_knows_is_told_on_the_publishers_page_or_else_here(string page)
    {
        string opened = "";
        Link.Opener = address => { opened = address; return true; };
        Links.Data = new(Privacy: page);
        Show(_page);
        _page.Choose(6);
        Below(_page).OfType<ListRow>().Single(row => row.IsActive && row.Label?.Key == "settings.privacy").Click();
        // Just one of the two may happen: either the address goes to the opener, or the text is
        // shown in a reading window.
        Assert.Equal((page, page == ""), (opened, Below(_page).OfType<ReadingWindow>().Any()));
    }
}
