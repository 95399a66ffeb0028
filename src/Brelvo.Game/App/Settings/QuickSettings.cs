using static Brelvo.Game.App.Settings.SettingList;

namespace Brelvo.Game.App.Settings;

/// <summary>The settings that help right now, for the pause window: a column of rows to put on a panel.</summary>
public sealed class QuickSettings : Column
{
    const float OptionWidth = 338;

    public QuickSettings()
    {
        var graphics = GraphicsType(true);
        SettingRow[] settings =
        [
            Sensitivity(), FieldOfView(), SettingList.Sounds(), Music(), Hands(), ControlType(PlayerControlSettingsManager.SetControlType),
            graphics, DrawingDistance(), GlowStart(), GlowFalloff(),
        ];
        foreach (var setting in settings)
        {
            setting.Row.OptionWidth = OptionWidth;
            Add(setting.Row);
        }
        Add(new PauseSettings { _settings = settings, _graphicsTypeBlock = graphics.Row });
    }
}
