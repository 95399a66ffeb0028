namespace Brelvo.Game.Services;

/// <summary>Lets the player tell others of the game: through a page that passes texts on, where there is one, else by what he can send himself.</summary>
public sealed class ShareController : Component
{
    /// <summary>For the first time.</summary>
    public static readonly GameEvent OnShared = new();

    protected override void OnEnable() => Listen(MenuEventsManager.OnShareButtonClick, Share);

    static void Share()
    {
        string text = LocalizationManager.GetLocalization("share.text");
        if (SocialButton.Share == "") MenuWindowsLoader.Open<ShareSheet>().Text = text;
        else ShareResult(Link.Open(SocialButton.Share.Replace("{0}", Uri.EscapeDataString(text))));
    }

    internal static void ShareResult(bool isShared)
    {
        if (!isShared || SaveManager.IS_SHARED) return;
        SaveManager.IS_SHARED = true;
        OnShared.Raise();
    }
}
