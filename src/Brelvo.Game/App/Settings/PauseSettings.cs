namespace Brelvo.Game.App.Settings;

/// <summary>The few settings that the pause window offers; filled whenever they are seen.</summary>
public sealed class PauseSettings : Component
{
    public IReadOnlyList<SettingRow> _settings = [];
    /// <summary>Weak computers are not offered the choice.</summary>
    public SceneObject? _graphicsTypeBlock;

    protected override void OnEnable() => SaveManager.WhenLoaded(this, UpdateSettings);

    public void UpdateSettings()
    {
        _graphicsTypeBlock?.SetActive(DevicePower.Current.ChoosesGraphics);
        foreach (var setting in _settings) setting.Fill();
    }
}
