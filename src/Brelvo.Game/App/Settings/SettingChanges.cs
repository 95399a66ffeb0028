/*
 * Carries out a changed setting: a Change method stores the value in SaveSettingsValues, then
 * raises an event or sets the engine directly where something must follow at once. The store comes
 * before the event, so a listener that reads the saved field finds the new value. Nothing here
 * asks for a save; SettingRow wraps these methods so that SaveManager.SaveAllDatas runs after
 * them. Enforce is the second way in: SettingsSetup.UpdateSettings calls it before it fills the
 * controls, which therefore show values already corrected.
 */
namespace Brelvo.Game.App.Settings;

/// <summary>What the player's changes do, on every screen that has settings: the value is kept, and who lives by it is told.</summary>
public static class SettingChanges
{
    /// <summary>Pictures a second: the fewest a player may choose, and the step to the next choice.</summary>
    public const int FramesLimitStep = 60;

    /// <summary>Pulls what is stored into what is offered here, and brings into force what has no listeners of its own.</summary>
    public static void Enforce()
    {
        // First the floor, then the display: a stored 0 becomes 60, and a 50 Hz display then
        // lowers it to 50. The other way round 60 would win.
        SaveSettingsValues.FRAMES_LIMIT = Math.Max(SaveSettingsValues.FRAMES_LIMIT, FramesLimitStep);
        // A rate that rounds to 0 or less counts as unknown and leaves the limit alone. A stored
        // 180 on a 144 Hz display becomes 144.
        if ((int)MathF.Round(Computer.RefreshRate) is > 0 and var rate && rate < SaveSettingsValues.FRAMES_LIMIT) SaveSettingsValues.FRAMES_LIMIT = rate;
        // Keep replaces and does not clamp: a sensitivity of 5 goes back to the first value, not
        // to the most allowed.
        Keep(ref SaveSettingsValues.SENSITIVITY, nameof(SaveSettingsValues.SENSITIVITY), SettingList.LeastSensitivity, SettingList.MostSensitivity);
        Keep(ref SaveSettingsValues.SOUNDS_VOLUME, nameof(SaveSettingsValues.SOUNDS_VOLUME), 0, 1);
        Keep(ref SaveSettingsValues.MUSIC_VOLUME, nameof(SaveSettingsValues.MUSIC_VOLUME), 0, 1);
        Keep(ref SaveSettingsValues.DRAWING_DISTANCE, nameof(SaveSettingsValues.DRAWING_DISTANCE), SettingList.LeastDistance, SettingList.MostDistance);
        Keep(ref SaveSettingsValues.GLOW_OFF_START, nameof(SaveSettingsValues.GLOW_OFF_START), 0, SettingList.MostGlowStart);
        Keep(ref SaveSettingsValues.GLOW_OFF_MULTIPLIER, nameof(SaveSettingsValues.GLOW_OFF_MULTIPLIER), 0, SettingList.MostGlowOff);
        SaveSettingsValues.LOSE_GHOSTS_COUNT = Math.Clamp(SaveSettingsValues.LOSE_GHOSTS_COUNT, 0, SettingList.MostGhosts);
        // Matched exactly, since the size control can only point at an entry of the list; 1.2
        // falls back to 1.
        if (!SettingList.InterfaceSizes.Contains(SaveSettingsValues.INTERFACE_SIZE)) SaveSettingsValues.INTERFACE_SIZE = 1;
        SaveSettingsValues.FOV = (int)Math.Clamp(SaveSettingsValues.FOV, SettingList.LeastFOV, SettingList.MostFOV);
        Application.FrameLimit = SaveSettingsValues.FRAMES_LIMIT;
        MeshRenderer.SimplifiesFarAway = SaveSettingsValues.LOD_ENABLED;
        Canvases.InterfaceSize = SaveSettingsValues.INTERFACE_SIZE;
        // Glow is not among the events that UpdateSettings raises afterwards, so it is announced
        // here.
        SettingsSetup.OnUpdateGlow.Raise();
        SettingsController.Instance?.UpdatePostProcessingVolume();
        PlayerControlSettingsManager.ApplyStoredControlType();
    }

    // What is out of reach, or no number at all, was never chosen on a screen.
    static void Keep(ref float value, string key, float least, float most)
    {
        // A negated test, because comparisons with NaN are false: value < least || value > most
        // would let it pass. The key must be the field's own name, as the first value is looked up
        // by it.
        if (!(value >= least && value <= most)) value = SaveSettingsValues.First<float>(key);
    }

    static void PlaySliderSound() => Sounds.Play("Slider changing");

    public static void ChangeSensetivity(float value) { PlaySliderSound(); SaveSettingsValues.SENSITIVITY = value; }

    public static void ChangeNotifications(bool on)
    {
        SaveSettingsValues.NOTIFICATIONS = on;
        // UpdateSettings raises the same event once all settings are in force, so a listener can't
        // take it for a change of notifications alone.
        SettingsSetup.OnUpdatedSettings.Raise();
    }

    public static void ChangeDiary(bool on)
    {
        SaveSettingsValues.DIARY = on;
        SettingsSetup.OnUpdatedDiary.Raise();
    }

    public static void ChangeSoundsVolume(float value)
    {
        PlaySliderSound();
        SaveSettingsValues.SOUNDS_VOLUME = value;
        SettingsSetup.OnUpdateAudio.Raise();
    }

    public static void ChangeMusicVolume(float value)
    {
        PlaySliderSound();
        SaveSettingsValues.MUSIC_VOLUME = value;
        SettingsSetup.OnUpdateAudio.Raise();
    }

    public static void ChangeDrawingDistance(float value)
    {
        PlaySliderSound();
        SaveSettingsValues.DRAWING_DISTANCE = value;
        SettingsSetup.OnUpdateDrawingDistance.Raise();
    }

    public static void ChangeLoseGhostsCount(float value) { PlaySliderSound(); SaveSettingsValues.LOSE_GHOSTS_COUNT = (int)value; }

    /// <summary>In steps of 60 pictures a second.</summary>
    public static void ChangeFramesLimit(float steps)
    {
        PlaySliderSound();
        // Step 2 gives 120. A step below 1 is cut to 0 and lifted to 60, so the limit can't become
        // zero.
        SaveSettingsValues.FRAMES_LIMIT = Math.Max((int)steps * FramesLimitStep, FramesLimitStep);
        Application.FrameLimit = SaveSettingsValues.FRAMES_LIMIT;
    }

    public static void ChangeGlowOffStart(float value)
    {
        PlaySliderSound();
        SaveSettingsValues.GLOW_OFF_START = value;
        SettingsSetup.OnUpdateGlow.Raise();
    }

    public static void ChangeGlowOffMultiplier(float value)
    {
        PlaySliderSound();
        SaveSettingsValues.GLOW_OFF_MULTIPLIER = value;
        SettingsSetup.OnUpdateGlow.Raise();
    }

    public static void ChangeFOV(float value)
    {
        // Compared before the store, with the number kept so far: a slider set to 85 again makes
        // no sound, yet the event is still raised.
        if (MathF.Abs(value - SaveSettingsValues.FOV) > .00001f) PlaySliderSound();
        SaveSettingsValues.FOV = (int)value;
        SettingsSetup.OnUpdatedFOV.Raise();
    }

    /// <param name="aloud">The settings page is silent for a step to the next look; the pause window never is.</param>
    public static void ChangeGraphicsType(int value, bool aloud)
    {
        // Has to come before the store, which would make the difference 0. From look 0 to look 2
        // is a jump of 2 and sounds even when not aloud.
        if (aloud || Math.Abs(value - SaveSettingsValues.GRAPHICS_TYPE) > 1) PlaySliderSound();
        SaveSettingsValues.GRAPHICS_TYPE = value;
        SettingsController.Instance?.UpdatePostProcessingVolume();
    }

    public static void ChangeBloom(bool on)
    {
        SaveSettingsValues.BLOOM = on;
        SettingsController.Instance?.UpdatePostProcessingVolume();
    }

    public static void ChangeColorGrading(bool on)
    {
        SaveSettingsValues.COLOR_GRADING = on;
        SettingsController.Instance?.UpdatePostProcessingVolume();
    }

    public static void ChangUiQuality(int quality)
    {
        // The same value again ends here, without sound or event; the wrapper in SettingRow still
        // saves.
        if (quality == SaveSettingsValues.UI_QUALITY) return;
        PlaySliderSound();
        SaveSettingsValues.UI_QUALITY = quality;
        SettingsSetup.OnUpdateUiQuality.Raise();
    }

    public static void ChangNumberOfAsteroids(int numAsteroids)
    {
        if (numAsteroids == SaveSettingsValues.NUMBER_OF_ASTEROIDS) return;
        PlaySliderSound();
        SaveSettingsValues.NUMBER_OF_ASTEROIDS = numAsteroids;
        SettingsSetup.OnUpdateNumberOfAsteroids.Raise();
    }

    public static void ChangeInterfaceSize(float value) => Canvases.InterfaceSize = SaveSettingsValues.INTERFACE_SIZE = value;

    public static void ChangeLodEnable(bool on) => MeshRenderer.SimplifiesFarAway = SaveSettingsValues.LOD_ENABLED = on;

    public static void ChangeCollectedSecrets(bool on)
    {
        SaveSettingsValues.SHOW_COLLECTED_SECRETS = on;
        SettingsSetup.OnUpdateSecrets.Raise();
    }

    public static void ChangeEnabledHands(bool on)
    {
        SaveSettingsValues.ENABLE_HANDS = on;
        SettingsSetup.OnUpdateHandsEnable.Raise(on);
    }
}
