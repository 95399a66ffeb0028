/*
 * Keeps the portal player's name, id and picture for the rest of the game. The setters store what
 * they are given, and those for the id and for readiness then raise an event. Pictures are
 * downloaded over HTTPS, and a failure is logged and gives null.
 */
namespace Brelvo.Game.Services.Portals;

/// <summary>Who the player is on the portal.</summary>
public static class YandexWebGLPlayerData
{
    public static readonly GameEvent OnPlayerDataInitialized = new();
    public static readonly GameEvent<string> OnPlayerUniqueIDInitialized = new();

    public static bool IsPlayerDataInitialized { get; private set; }
    public static string PlayerName { get; private set; } = "";
    public static string PlayerUniqueID { get; private set; } = "";
    public static Texture? PlayerIcon { get; private set; }

    public static void SetPlayerName(string name) => PlayerName = name;

    public static void SetUniqueID(string id)
    {
        // Stored before the event, so that a handler reading PlayerUniqueID finds the new id.
        PlayerUniqueID = id;
        OnPlayerUniqueIDInitialized.Raise(id);
    }

    public static void SetPlayerDataInitialized()
    {
        IsPlayerDataInitialized = true;
        OnPlayerDataInitialized.Raise();
    }

    /// <summary>
    /// A failed download leaves the picture that was there before.
    /// </summary>
    public static async Task SetPlayerIconUrl(string mediaUrl) => PlayerIcon = await LoadSpriteIcon(mediaUrl) ?? PlayerIcon;

    /// <summary>Anybody's picture; nothing when it can't be had.</summary>
    public static async Task<Texture?> LoadSpriteIcon(string mediaUrl)
    {
        // Relative addresses and plain http are refused before any request is made.
        if (!Uri.TryCreate(mediaUrl, UriKind.Absolute, out var address) || address.Scheme != Uri.UriSchemeHttps)
        {
            Log.Error($"No picture has the address {mediaUrl}.");
            return null;
        }
        using var client = new HttpClient();
        // HttpClient reports a timeout as TaskCanceledException, so a slow server also ends in
        // null.
        try { return Texture.Read(await client.GetByteArrayAsync(address)); }
        catch (Exception error) when (error is HttpRequestException or TaskCanceledException or InvalidOperationException)
        {
            Log.Error(error.Message);
            return null;
        }
    }
}
