namespace Brelvo.Game.Services;

/// <summary>Leads to the game's pages elsewhere.</summary>
public static class SocialButton
{
    /// <summary>A page was opened, by its name in reports.</summary>
    public static readonly GameEvent<string> OnSocialButtonClick = new();

    public static string Review => Links.Data.Review;
    public static string Share => Links.Data.Share;
    public static string VK => Links.Data.Network;
    public static string YouTube => Links.Data.Video;
    public static string Telegram => Computer.Language == "ru" && Links.Data.ChannelRu != "" ? Links.Data.ChannelRu : Links.Data.Channel;
    public static string Update => Links.Data.Update;
    public static string TelegramChat => Links.Data.Chat;

    /// <summary>False when it didn't open; then there is nothing to be thankful for.</summary>
    public static bool Open(string link, string name)
    {
        if (!Link.Open(link)) return false;
        OnSocialButtonClick.Raise(name);
        return true;
    }
}
