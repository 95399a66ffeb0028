/*
 * Carries the stored settings into the running program. InitializeSettings takes the saved
 * language or, without a save, has ChooseFirstSettings fill in first values; then it bounds the
 * frame limit and the view and hands the results to rendering, application and controls.
 * SetLanguage writes the setting and LocalizationManager together, so that the two agree. On the
 * Yandex market the first language may come only later, through an event that leads to
 * FirstLanguageInitialize.
 */
using Brelvo.Game.Services;

namespace Brelvo.Game.App.Settings;

/// <summary>Puts the stored settings into force when the program starts. The very first time it chooses them after the computer.</summary>
public sealed class StartGameSettings : Component
{
    const int SlowestLimit = 60, NarrowestView = 80, WidestView = 90;

    bool _firstLanguageInitialized;

    public void InitializeSettings()
    {
        if (SaveManager.IS_SAVED) SetLanguage(SaveSettingsValues.CURRENT_LANGUAGE_ID);
        else ChooseFirstSettings();
        SettingsController.Instance?.UpdatePostProcessingVolume();
        // Bounded before it is applied below, and written back to the settings: a 50 Hz screen
        // ends at 60.
        SaveSettingsValues.FRAMES_LIMIT = Math.Max(SaveSettingsValues.FRAMES_LIMIT, SlowestLimit);
        SaveSettingsValues.FOV = Math.Clamp(SaveSettingsValues.FOV, NarrowestView, WidestView);
        MeshRenderer.SimplifiesFarAway = SaveSettingsValues.LOD_ENABLED;
        Application.FrameLimit = SaveSettingsValues.FRAMES_LIMIT;
        PlayerControlSettingsManager.SetControlType(SaveSettingsValues.CONTROL_TYPE);
    }

    public void SetLanguage(int id)
    {
        SaveSettingsValues.CURRENT_LANGUAGE_ID = id;
        LocalizationManager.SetLanguage(id);
    }

    /// <summary>A web portal tells its language once, perhaps late. What the player chose before stays.</summary>
    public void FirstLanguageInitialize(string langID)
    {
        if (_firstLanguageInitialized) return;
        langID = langID.ToLowerInvariant();
        DebugLog.Write("langID: " + langID);
        // Stops listening ahead of the save check, so that a language turned down there isn't
        // awaited any longer.
        YandexWebGL.OnLanguageInitialized.Remove(FirstLanguageInitialize);
        // A save keeps its language only from FixModerationDateEnd on; before that moment the
        // portal's language replaces it.
        if (SaveManager.IS_SAVED && Clock.Utc >= DebugParameters.FixModerationDateEnd) return;
        _firstLanguageInitialized = true;
        SetLanguage(langID.Contains("ru") ? LocalizationManager.Russian : LocalizationManager.English);
    }

    void ChooseFirstSettings()
    {
        if (BuildPlatform.IsDesktop) SaveSettingsValues.CONTROL_TYPE = (int)ControlType.Default;
        ChooseFirstLanguage();
        // Later starts keep what the player chose.
        SaveSettingsValues.FRAMES_LIMIT = BuildPlatform.IsDesktop ? (int)MathF.Round(Computer.RefreshRate) : SlowestLimit;
        DevicePower.Current.ChooseForStart();
    }

    void ChooseFirstLanguage()
    {
        switch (DebugParameters.GetCurrentAppMarket())
        {
            case DebugParameters.AppsMarket.Yandex when YandexWebGL.LanguageID == "": Listen(YandexWebGL.OnLanguageInitialized, FirstLanguageInitialize); break;
            case DebugParameters.AppsMarket.Yandex: FirstLanguageInitialize(YandexWebGL.LanguageID); break;
            // Sets no language, so LocalizationManager keeps the one it has.
            case DebugParameters.AppsMarket.CrazyGames: break;
            default: SetLanguage(Computer.Language == "ru" ? LocalizationManager.Russian : LocalizationManager.English); break;
        }
    }
}
