using Brelvo.Game.Level.Look;
using Brelvo.Game.Services;

namespace Brelvo.Game.App.Settings;

/// <summary>Brings the settings into force, fills the settings screen with them, and tells who lives by them.</summary>
public sealed class SettingsSetup : Component
{
    public static readonly GameEvent OnUpdateAudio = new(), OnUpdatedFOV = new(), OnUpdateDrawingDistance = new(), OnUpdateUiQuality = new(),
        OnUpdateNumberOfAsteroids = new(), OnUpdatedControlType = new(), OnUpdatedLanguage = new(), OnAddShortcut = new();
    public static readonly GameEvent<bool> OnUpdateHandsEnable = new();
    /// <summary>All settings were brought into force.</summary>
    public static readonly GameEvent OnUpdatedSettings = new();

    const int SlowestLimit = 60;

    public IReadOnlyList<SettingRow> _settings = [];
    /// <summary>Only for who bought the adverts off.</summary>
    public SceneObject? _enableAds;
    public CustomizationControlSettings? _customizationControlSettings;

    bool _isInitialized;

    /// <summary>The menu calls this when it starts; the screen need not be seen for it.</summary>
    public void UpdateSettings()
    {
        if (!_isInitialized) InitializeSettings();
        PlayerControlSettingsManager.ApplyStoredControlType();
        UpdateSliders();
        UpdateSwitches();
        SaveSettingsValues.FRAMES_LIMIT = Math.Max(SaveSettingsValues.FRAMES_LIMIT, SlowestLimit);
        if ((int)Computer.RefreshRate is > 0 and var rate && rate < SaveSettingsValues.FRAMES_LIMIT) SaveSettingsValues.FRAMES_LIMIT = rate;
        Application.FrameLimit = SaveSettingsValues.FRAMES_LIMIT;
        MeshRenderer.SimplifiesFarAway = SaveSettingsValues.LOD_ENABLED;
        Canvases.InterfaceSize = SaveSettingsValues.INTERFACE_SIZE;
        OnUpdatedSettings.Raise();
    }

    void InitializeSettings()
    {
        SetLanguage(SaveSettingsValues.CURRENT_LANGUAGE_ID);
        if (SaveManager.IS_SAVED)
            SaveSettingsValues.FOV = (int)Math.Clamp(SaveSettingsValues.FOV, SettingList.LeastFOV, SettingList.MostFOV);
        else
        {
            if (BuildPlatform.IsDesktop) SaveSettingsValues.CONTROL_TYPE = (int)ControlType.Default;
            SaveSettingsValues.GRAPHICS_TYPE = 0;
        }
        DevicePower.Current.ChooseForMenu();
        _customizationControlSettings?.Initialize();
        Listen(Purchaser.OnNoAdsBought, UpdateSwitches);
        _isInitialized = SaveManager.IS_SAVED = true;
    }

    /// <summary>Fills the controls silently, and brings what they stand for into force.</summary>
    public void UpdateSliders()
    {
        foreach (var setting in _settings) setting.Fill();
        OnUpdateAudio.Raise();
        OnUpdatedFOV.Raise();
        SettingsController.Instance?.UpdatePostProcessingVolume();
        GlobalShaderValues.InstanceOrNone?.SetGlowOffStart(SaveSettingsValues.GLOW_OFF_START);
        GlobalShaderValues.InstanceOrNone?.SetGlowOffMultiplier(SaveSettingsValues.GLOW_OFF_MULTIPLIER);
        OnUpdateDrawingDistance.Raise();
    }

    public void UpdateSwitches()
    {
        foreach (var setting in _settings) setting.Fill();
        OnUpdateUiQuality.Raise();
        OnUpdateNumberOfAsteroids.Raise();
        _enableAds?.SetActive(SaveManager.IS_NO_ADS_BOUGHT);
    }

    public static void SetLanguage(int id)
    {
        SaveSettingsValues.CURRENT_LANGUAGE_ID = id;
        OnUpdatedLanguage.Raise();
        LocalizationManager.SetLanguage(id);
    }
}
