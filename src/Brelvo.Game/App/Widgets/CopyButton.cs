namespace Brelvo.Game.App.Widgets;

/// <summary>Puts a text where it can be pasted from, and says so for a moment.</summary>
public sealed class CopyButton : Button
{
    const float Seconds = 2;

    readonly string _action = "";

    /// <summary>An icon alone.</summary>
    public CopyButton() => OnClick = Copy;

    /// <param name="action">What it says before, by the text's key.</param>
    public CopyButton(string action) : base(action) => (_action, OnClick) = (action, Copy);

    /// <summary>What is copied.</summary>
    public required Func<string> What { get; init; }

    protected override void OnActiveChanged()
    {
        base.OnActiveChanged();
        Show("copy", _action);
    }

    void Copy()
    {
        Clipboard.Text = What();
        Show("check", "app.copied");
        Fade.Run(async life =>
        {
            await MainThread.RealSeconds(Seconds, life);
            Show("copy", _action);
        });
    }

    void Show(string icon, string text)
    {
        Icon = icon;
        if (Label != null) Label.Key = text;
    }
}
