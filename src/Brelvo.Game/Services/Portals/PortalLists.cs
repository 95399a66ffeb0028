/*
 * Turns a portal's JSON into lists of products, purchases and leaderboard entries. The readers
 * share Read, which logs JSON it can't parse and gives null; each reader turns null into an empty
 * list.
 */
using System.Text.Json;

namespace Brelvo.Game.Services.Portals;

/// <summary>The lists that a portal hands over as JSON. The names are the portal's; what it adds to them is passed over.</summary>
public static class PortalLists
{
    /// <summary>
    /// The serializer matches these names by exact case, so a renamed parameter would silently keep
    /// its default.
    /// </summary>
    public sealed record Product(
        string id = "", string title = "", string description = "", string imageURI = "", string price = "", string priceValue = "",
        string priceCurrencyCode = "");
    public sealed record PurchaseData(
        string developerPayload = "", string productID = "", float purchaseTime = 0, string purchaseToken = "", string signature = "");
    public sealed record Entry(int score = 0, string extraData = "", int rank = 0, Player? player = null);
    public sealed record Player(
        string getAvatarSrc = "", string getAvatarSrcSet = "", string lang = "", string publicName = "", ScopePermissions? scopePermissions = null,
        string uniqueID = "");
    public sealed record ScopePermissions(string avatar = "", string public_name = "");
    sealed record EntriesList(List<Entry>? entries = null);

    public static List<Product> ProductsJsonReader(string json) => Read<List<Product>>(json) ?? [];
    public static List<PurchaseData> PurchasesJsonReader(string json) => Read<List<PurchaseData>>(json) ?? [];
    /// <summary>
    /// The rows come wrapped in an object: {"entries":[{"score":5}]} gives one entry with score 5
    /// and rank 0.
    /// </summary>
    public static List<Entry> LeaderboardJsonReader(string leaderboardJSON) => Read<EntriesList>(leaderboardJSON)?.entries ?? [];

    static T? Read<T>(string json) where T : class
    {
        // A value of the wrong type, such as a number for price, also throws and costs the whole
        // list.
        try { return JsonSerializer.Deserialize<T>(json); }
        catch (JsonException error)
        {
            Log.Error($"The portal sent a list that can't be read: {error.Message}");
            return null;
        }
    }
}
