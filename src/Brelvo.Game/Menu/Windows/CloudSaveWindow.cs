/*
 * Lets the player choose the folder for the copy of the save, write it, stop it or look at it. The
 * work is done by GPSSaveManager; this window calls it and learns the outcome through OnSave and
 * OnLoad, which it hears only while it is active. Show resets the whole window on each opening,
 * and Say redraws only the state line and the buttons.
 */
using Brelvo.Game.Services;

namespace Brelvo.Game.Menu.Windows;

/// <summary>Where a second copy of the save is kept, and when it was written.</summary>
public sealed class CloudSaveWindow : MenuWindow
{
    /// <summary>Folders that many people share between their computers, and at last the one that everybody has.</summary>
    static readonly string[] Known = ["OneDrive", "Dropbox", "Google Drive", "Nextcloud", "iCloud Drive", "Documents"];

    readonly TextField _folder = new("cloud.folder") { MostCharacters = 200 };
    readonly Row _suggestions = new() { Gap = Theme.Space.X2 };
    readonly Label _state = new() { Tone = Theme.Text.Secondary };
    readonly Button _stop, _look;
    /// <summary>
    /// True between a click on look and the answer to it, so that HandleLoad can tell a wish of the
    /// player from a load that came by itself.
    /// </summary>
    bool _isLooking;

    public CloudSaveWindow() : base("cloud.copy")
    {
        Extent = Theme.Size.WindowMedium;
        _stop = new("cloud.stop") { Kind = ButtonKind.Ghost, OnClick = Stop };
        _look = new("cloud.look") { OnClick = Look };
        Content.Add([new Label("cloud.copy_text") { Style = Theme.Type.Lead, Tone = Theme.Text.Secondary }, _folder, _suggestions, _state]);
        Footer.Add([_stop, new Spacer(), _look, new Button("cloud.write") { Kind = ButtonKind.Primary, OnClick = Save }]);
        (_folder.OnSubmit, FirstFocus) = (_ => Save(), _folder);
        Add(new WhileActive(life =>
        {
            life.Listen(GPSSaveManager.OnSave, _ => Say(GPSSaveManager.Trouble));
            life.Listen(GPSSaveManager.OnLoad, HandleLoad);
            Show();
        }));
    }

    void Show()
    {
        _folder.Text = SaveSettingsValues.CLOUD_FOLDER;
        string home = Environment.GetFolderPath(Environment.SpecialFolder.UserProfile);
        // Without a home folder the path would be relative and could match something in the
        // working directory, so nothing is suggested then. Take comes after Where: the first four
        // that exist are shown, in the order of Known. A click only fills the field, and nothing
        // is written before Save.
        _suggestions.Refill(Known.Where(name => home != "" && Directory.Exists(Path.Combine(home, name))).Take(4)
            .Select(name => new Button
            {
                Content = { new Label { Text = name } },
                Format = ButtonFormat.Small,
                OnClick = () => _folder.Text = Path.Combine(home, name, "Brelvo"),
            }));
        _suggestions.SetActive(_suggestions.Children.Count > 0);
        _isLooking = false;
        Say(GPSSaveManager.Trouble);
    }

    /// <summary>
    /// The argument is a text key, or null when all is well. Trouble goes before the time of the
    /// last copy, and with neither the line says that there is none.
    /// </summary>
    void Say(string? trouble)
    {
        _stop.SetActive(GPSSaveManager.IsEnabled);
        _look.SetActive(GPSSaveManager.Written != null);
        _state.Tone = trouble == null ? Theme.Text.Secondary : Theme.Status.Danger;
        if (trouble == null && GPSSaveManager.Written is { } written)
            (_state.Key, _state.Values) = ("cloud.written", [$"{written.ToLocalTime():yyyy-MM-dd HH:mm}"]);
        else _state.Key = trouble ?? "cloud.none";
    }

    void Save()
    {
        string folder = _folder.Text.Trim();
        // The same folder while copying is on just writes again. Any other case has to be accepted
        // by Choose first, and a refusal is shown as a missing folder.
        if (folder == SaveSettingsValues.CLOUD_FOLDER && GPSSaveManager.IsEnabled) GPSSaveManager.Instance!.WriteNow();
        else if (!GPSSaveManager.Instance!.Choose(folder)) Say("cloud.no_folder");
    }

    void Stop()
    {
        GPSSaveManager.Instance!.Stop();
        Show();
    }

    void Look()
    {
        // Set before the load is started, as HandleLoad reads it when the answer comes.
        _isLooking = true;
        GPSSaveManager.Instance!.LoadFromCloud();
    }

    /// <summary>Who asks to see the copy sees it; otherwise only one that is worth a question.</summary>
    void HandleLoad(bool isRead)
    {
        if (isRead && (_isLooking || GPSSaveManager.IsAhead)) MenuWindowsLoader.Open<FoundCloudSaveWindow>();
        // Cleared after a failed load too, or the next one that comes by itself would open the
        // window unasked.
        _isLooking = false;
        Say(GPSSaveManager.Trouble);
    }
}
