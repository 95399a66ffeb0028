using Brelvo.Game.Services;

namespace Brelvo.Game.App.Settings;

/// <summary>Brings the settings into force, fills the settings screen with them, and tells who lives by them.</summary>
public sealed class SettingsSetup : Component
{
    public static readonly GameEvent OnUpdateAudio = new(), OnUpdatedFOV = new(), OnUpdateDrawingDistance = new(), OnUpdateUiQuality = new(),
        OnUpdateNumberOfAsteroids = new(), OnUpdatedControlType = new(), OnUpdatedLanguage = new(),
        OnAddShortcut = new(), OnUpdateGlow = new(), OnUpdateSecrets = new(), OnAskConsent = new(), OnUpdatedDiary = new();
    public static readonly GameEvent<bool> OnUpdateHandsEnable = new();
    /// <summary>The player wants to be signed in, or out.</summary>
    public static readonly GameEvent<bool> OnSign = new();
    /// <summary>All settings were brought into force.</summary>
    public static readonly GameEvent OnUpdatedSettings = new();

    public IReadOnlyList<SettingRow> _settings = [];
    /// <summary>Only for who bought the adverts off.</summary>
    public SceneObject? _enableAds;
    /// <summary>Only where a shortcut can be added.</summary>
    public SceneObject? _addShortcut;
    public CustomizationControlSettings? _customizationControlSettings;

    bool _isInitialized;

    /// <summary>The menu calls this when it starts; the screen need not be seen for it.</summary>
    public void UpdateSettings()
    {
        if (!_isInitialized) InitializeSettings();
        SettingChanges.Enforce();
        Fill();
        foreach (var happening in (GameEvent[])
        [
            OnUpdateAudio, OnUpdatedFOV, OnUpdateDrawingDistance, OnUpdateUiQuality, OnUpdateNumberOfAsteroids, OnUpdatedSettings,
        ])
            happening.Raise();
    }

    void InitializeSettings()
    {
        SetLanguage(SaveSettingsValues.CURRENT_LANGUAGE_ID);
        DevicePower.Current.ChooseForMenu();
        _customizationControlSettings?.Initialize();
        Listen(Purchaser.OnNoAdsBought, Fill);
        _isInitialized = SaveManager.IS_SAVED = true;
    }

    /// <summary>Brings the stored values to the controls, without a sound or an event.</summary>
    void Fill()
    {
        foreach (var setting in _settings) setting.Fill();
        _enableAds?.SetActive(SaveManager.IS_NO_ADS_BOUGHT);
    }

    public void InitializeShortcutOption(bool can) => _addShortcut?.SetActive(can);

    /// <summary>One that this version doesn't speak becomes English.</summary>
    public static void SetLanguage(int id)
    {
        if (id != LocalizationManager.Russian) id = LocalizationManager.English;
        SaveSettingsValues.CURRENT_LANGUAGE_ID = id;
        OnUpdatedLanguage.Raise();
        LocalizationManager.SetLanguage(id);
    }
}
