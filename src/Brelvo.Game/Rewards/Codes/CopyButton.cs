namespace Brelvo.Game.Rewards.Codes;

/// <summary>Puts a text where it can be pasted from, and says so for a moment.</summary>
sealed class CopyButton : Button
{
    const float Seconds = 2;

    readonly string _action;

    /// <param name="action">What it says before, by the text's key.</param>
    public CopyButton(string action = "codes.copy") : base(action) => _action = action;

    /// <summary>What is copied.</summary>
    public string Text { get; set; } = "";

    protected override void OnActiveChanged()
    {
        base.OnActiveChanged();
        Show("copy", _action);
    }

    public override void Click()
    {
        if (!IsUsable) return;
        Clipboard.Text = Text;
        Show("check", "codes.copied");
        Fade.Run(async life =>
        {
            await MainThread.RealSeconds(Seconds, life);
            Show("copy", _action);
        });
    }

    void Show(string icon, string text) => (Icon, Label!.Key) = (icon, text);
}
