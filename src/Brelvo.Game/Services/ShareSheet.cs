namespace Brelvo.Game.Services;

/// <summary>
/// Stands in for a phone's list of programs to share with: the text goes where it can be pasted from, the picture into the player's own
/// folder.
/// </summary>
public sealed class ShareSheet : MenuWindow
{
    const string Picture = "ui/share.jpg", FileName = "Brelvo.jpg";
    const float PictureHeight = 236;

    /// <summary>Where the player keeps his pictures.</summary>
    internal static string Folder { get; set; } = Environment.GetFolderPath(Environment.SpecialFolder.MyPictures);

    readonly Label _text = new() { Tone = Theme.Text.Secondary }, _done = new() { Tone = Theme.Status.Success };

    public ShareSheet() : base("share.title")
    {
        Content.Add(
        [
            new Layer { Height = PictureHeight, Children = { new FillingPicture { Place = Anchor.Fill, Picture = Texture.Read(Picture) } } },
            new Label("share.about") { Style = Theme.Type.Lead },
            _text, _done,
        ]);
        var copy = new Button("share.copy") { Kind = ButtonKind.Primary, OnClick = Copy };
        Footer.Add([new Spacer(), copy]);
        FirstFocus = copy;
    }

    public string Text { set => _text.Text = value; }

    public override void Activate()
    {
        _done.SetActive(false);
        base.Activate();
    }

    void Copy()
    {
        Clipboard.Text = _text.Text;
        (_done.Key, _done.Values) = (Save() ? "share.copied" : "share.copied_text", [Folder]);
        _done.SetActive(true);
        ShareController.ShareResult(true);
    }

    static bool Save()
    {
        if (!Directory.Exists(Folder)) return false;
        try { File.Copy(DataFile.PathOf(Picture), Path.Combine(Folder, FileName), true); return true; }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { return false; }
    }
}
