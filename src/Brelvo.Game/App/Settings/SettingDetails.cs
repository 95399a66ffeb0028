namespace Brelvo.Game.App.Settings;

/// <summary>Says what a setting does, and takes it back to its first value.</summary>
sealed class SettingDetails : Panel
{
    readonly Label _title = new() { Style = Theme.Type.Title }, _about = new() { Tone = Theme.Text.Secondary };
    readonly Label _first = new() { IsNote = true, Grow = 1 };

    public SettingRow? Setting { get; private set; }

    public SettingDetails()
    {
        Width = Theme.Page.Columns(3);
        Padding = Theme.Stroke.Hair;
        Add(new Column
        {
            Children =
            {
                new WorldView { Height = 160, Radius = Theme.Radius.Panel - Theme.Stroke.Hair, RoundsBelow = false },
                new Column
                {
                    Padding = Theme.Space.X4, Gap = Theme.Space.X2,
                    Children =
                    {
                        _title, _about,
                        new Row { Children = { _first, new Button("settings.reset") { Format = ButtonFormat.Small, OnClick = () => Setting?.Reset() } } },
                    },
                },
            },
        });
    }

    /// <summary>Called at every frame: what did not change is left alone.</summary>
    public void Show(SettingRow? setting)
    {
        string? about = setting?.About();
        if (Setting == setting && _about.Key == about) return;
        Setting = setting;
        SetActive(setting != null);
        if (setting != null) (_title.Key, _about.Key) = (setting.Key, about);
        Describe();
    }

    /// <summary>Writes the first value, in the language of now.</summary>
    public void Describe() { if (Setting != null) _first.Text = string.Format(LocalizationManager.GetLocalization("settings.default"), Setting.First()); }
}
