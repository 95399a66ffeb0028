namespace Brelvo.Game.App.Settings;

/// <summary>Brings the settings into force and tells who lives by them.</summary>
public class SettingsSetup
{
    public static readonly GameEvent OnUpdateAudio = new(), OnUpdatedFOV = new(), OnUpdateDrawingDistance = new(), OnUpdateUiQuality = new(),
        OnUpdateNumberOfAsteroids = new(), OnUpdatedControlType = new(), OnUpdatedLanguage = new(), OnAddShortcut = new();
    public static readonly GameEvent<bool> OnUpdateHandsEnable = new();
    /// <summary>All settings were brought into force.</summary>
    public static readonly GameEvent OnUpdatedSettings = new();
}
