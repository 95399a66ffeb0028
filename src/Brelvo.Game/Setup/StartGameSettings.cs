using Brelvo.Game.Services.Portals;
using static Brelvo.Game.App.Settings.SettingsSetup;

namespace Brelvo.Game.Setup;

/// <summary>Puts the stored settings into force when the program starts. The very first time it chooses them after the computer.</summary>
public sealed class StartGameSettings : Component
{
    bool _firstLanguageInitialized;

    public void InitializeSettings()
    {
        if (SaveManager.IS_SAVED) SetLanguage(SaveSettingsValues.CURRENT_LANGUAGE_ID);
        else ChooseFirstSettings();
        Screen.IsWhole = SaveSettingsValues.WHOLE_SCREEN;
        Screen.OnWhole.Add(isWhole => { SaveSettingsValues.WHOLE_SCREEN = isWhole; SaveManager.SaveAllDatas(); });
        SettingChanges.Enforce();
    }

    /// <summary>A web portal tells its language once, perhaps late. What the player chose before stays.</summary>
    public void FirstLanguageInitialize(string langID)
    {
        if (_firstLanguageInitialized) return;
        langID = langID.ToLowerInvariant();
        DebugLog.Write("langID: " + langID);
        YandexWebGL.OnLanguageInitialized.Remove(FirstLanguageInitialize);
        if (SaveManager.IS_SAVED && Clock.Utc >= DebugParameters.FixModerationDateEnd) return;
        _firstLanguageInitialized = true;
        SetLanguage(langID.Contains("ru") ? LocalizationManager.Russian : LocalizationManager.English);
    }

    void ChooseFirstSettings()
    {
        ChooseFirstLanguage();
        // He runs by himself until he wants it otherwise.
        (SaveSettingsValues.CONTROL_TYPE, SaveManager.GAME_START_CHOOSE_CONTROL_SELECTED) = ((int)ControlType.Default, true);
        // Later starts keep what the player chose.
        SaveSettingsValues.FRAMES_LIMIT = BuildPlatform.IsDesktop ? (int)MathF.Round(Computer.RefreshRate) : SettingChanges.FramesLimitStep;
        DevicePower.Current.ChooseForStart();
    }

    void ChooseFirstLanguage()
    {
        switch (DebugParameters.GetCurrentAppMarket())
        {
            case DebugParameters.AppsMarket.Yandex when YandexWebGL.LanguageID == "": Listen(YandexWebGL.OnLanguageInitialized, FirstLanguageInitialize); break;
            case DebugParameters.AppsMarket.Yandex: FirstLanguageInitialize(YandexWebGL.LanguageID); break;
            case DebugParameters.AppsMarket.CrazyGames: break;
            default: SetLanguage(LocalizationManager.OfComputer); break;
        }
    }
}
