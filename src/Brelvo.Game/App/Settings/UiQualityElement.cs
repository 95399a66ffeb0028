/*
 * Copies the stored UI_QUALITY into Theme.Effects once the save is loaded and again whenever
 * OnUpdateUiQuality is raised.
 */
namespace Brelvo.Game.App.Settings;

/// <summary>Brings the setting for interface effects to the interface.</summary>
public sealed class UiQualityElement : Component
{
    protected override void OnEnable()
    {
        Listen(SettingsSetup.OnUpdateUiQuality, UpdateSettings);
        SaveManager.WhenLoaded(this, InitializeQuality);
    }

    public void UpdateSettings() => InitializeQuality();

    public void InitializeQuality()
    {
        // A stored number that Effects doesn't define leaves the theme unchanged.
        if (Enum.IsDefined((Effects)SaveSettingsValues.UI_QUALITY)) Theme.Effects = (Effects)SaveSettingsValues.UI_QUALITY;
    }
}
