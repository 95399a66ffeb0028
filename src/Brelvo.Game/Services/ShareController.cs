namespace Brelvo.Game.Services;

/// <summary>Lets the player tell others of the game, through a page that passes texts on.</summary>
public sealed class ShareController : Component
{
    /// <summary>For the first time.</summary>
    public static readonly GameEvent OnShared = new();

    protected override void OnEnable() => Listen(MenuEventsManager.OnShareButtonClick, Share);

    static void Share()
    {
        string text = Uri.EscapeDataString(LocalizationManager.GetLocalization("share.text"));
        if (!Link.Open(SocialButton.Share.Replace("{0}", text)) || SaveManager.IS_SHARED) return;
        SaveManager.IS_SHARED = true;
        OnShared.Raise();
    }
}
