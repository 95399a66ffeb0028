namespace Brelvo.Game.Services;

/// <summary>Leads to the game's pages elsewhere: data/links.jsonc.</summary>
public static class SocialButton
{
    internal sealed record Links(
        string Review = "", string Share = "", string Network = "", string Video = "", string Channel = "", string ChannelRu = "", string Chat = "",
        string Update = "", string Probe = "", string RegionalProbe = "", string Privacy = "", string Terms = "");

    static Links? _links;
    internal static Links Data { get => _links ??= DataFile.Read<Links>("links.jsonc"); set => _links = value; }

    /// <summary>A page was opened, by its name in reports.</summary>
    public static readonly GameEvent<string> OnSocialButtonClick = new();

    public static string Review => Data.Review;
    public static string Share => Data.Share;
    public static string VK => Data.Network;
    public static string YouTube => Data.Video;
    public static string Telegram => Computer.Language == "ru" && Data.ChannelRu != "" ? Data.ChannelRu : Data.Channel;
    public static string Update => Data.Update;
    public static string TelegramChat => Data.Chat;

    /// <summary>False when it didn't open; then there is nothing to be thankful for.</summary>
    public static bool Open(string link, string name)
    {
        if (!Link.Open(link)) return false;
        OnSocialButtonClick.Raise(name);
        return true;
    }
}
