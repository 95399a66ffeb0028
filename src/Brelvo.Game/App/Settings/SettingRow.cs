namespace Brelvo.Game.App.Settings;

/// <summary>
/// One setting as the screens show it: its row, how the control is filled from the save without a sound or an event, and what
/// it is for a player who never touched it.
/// </summary>
public sealed class SettingRow
{
    public required string Key { get; init; }
    public required OptionRow Row { get; init; }
    public required Action Fill { get; init; }

    /// <summary>The first value as it is written.</summary>
    public required Func<string> First { get; init; }
    /// <summary>Back to the first value, as if the player had chosen it.</summary>
    public required Action Reset { get; init; }

    /// <summary>The text that explains it.</summary>
    public required Func<string> About { get; set; }

    public static SettingRow Slide(
        string key, float min, float max, float unit, Func<float> stored, Action<float> change, float first, Func<float, string> describe)
    {
        change = Kept(change);
        var slider = new Slider { Min = min, Max = max, Unit = unit, OnChange = change, Describe = describe };
        return Make(key, slider, () => slider.Value = stored(), first, () => describe(first), change);
    }

    /// <param name="options">The options' texts, by their keys.</param>
    public static SettingRow Select(string key, string[] options, Func<int> stored, Action<int> change, int first)
    {
        change = Kept(change);
        var selector = new Selector(options) { OnChange = change };
        return Make(key, selector, () => selector.Index = stored(), first, () => LocalizationManager.GetLocalization(options[first]), change);
    }

    /// <summary>For short options that are all seen at once.</summary>
    public static SettingRow Segment(string key, string[] options, Func<int> stored, Action<int> change, int first)
    {
        change = Kept(change);
        var segments = new Segments(options) { OnChange = change };
        return Make(key, segments, () => segments.Index = stored(), first, () => LocalizationManager.GetLocalization(options[first]), change);
    }

    public static SettingRow Switch(string key, Func<bool> stored, Action<bool> change, bool first)
    {
        change = Kept(change);
        var control = new Switch { OnChange = on => { SoundPlayer.InstanceOrNone?.Switched(on); change(on); } };
        return Make(
            key, control,
            () => control.IsOn = stored(),
            first,
            () => LocalizationManager.GetLocalization(first ? "settings.on" : "settings.off"),
            change);
    }

    // The page promises it, and a player who has found his settings never wants to look for them again.
    static Action<T> Kept<T>(Action<T> change) => value => { change(value); SaveManager.SaveAllDatas(); };

    static SettingRow Make<T>(string key, Control control, Action fill, T first, Func<string> described, Action<T> change)
    {
        string about = $"{key}.about";
        return new()
        {
            Key = key, Row = new(key, control), Fill = fill, First = described, About = () => about,
            Reset = () => { change(first); fill(); },
        };
    }
}
