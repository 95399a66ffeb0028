namespace Brelvo.Game.App;

/// <summary>Pages of the game elsewhere, as the publisher wrote them in data/links.jsonc. Empty where there is none.</summary>
public sealed record Links(
    string Review = "", string Share = "", string Network = "", string Video = "", string Channel = "", string ChannelRu = "", string Chat = "",
    string Update = "", string Probe = "", string RegionalProbe = "", string Privacy = "", string Terms = "")
{
    static Links? _data;
    public static Links Data { get => _data ??= DataFile.Read<Links>("links.jsonc"); set => _data = value; }
}
