namespace Brelvo.Game.App.Settings;

/// <summary>The few settings that the pause window offers; filled once, at the start of a game scene.</summary>
public sealed class PauseSettings : Component
{
    public IReadOnlyList<SettingRow> _settings = [];
    /// <summary>Weak computers are not offered the choice.</summary>
    public SceneObject? _graphicsTypeBlock;

    protected override void OnEnable() => SaveManager.WhenLoaded(this, UpdateSettings);

    public void UpdateSettings()
    {
        if (!SaveManager.GAME_START_CHOOSE_CONTROL_SELECTED)
        {
            PlayerControlSettingsManager.SetControlType((int)ControlType.Default);
            SaveManager.GAME_START_CHOOSE_CONTROL_SELECTED = true;
        }
        else PlayerControlSettingsManager.ApplyStoredControlType();
        _graphicsTypeBlock?.SetActive(DevicePower.Current.ChoosesGraphics);
        foreach (var setting in _settings) setting.Fill();
    }
}
