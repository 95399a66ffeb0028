using System.Reflection;
using System.Text.Json;

namespace Brelvo.Game.Core;

/// <summary>
/// Values that the publisher changes without a new build. Each field holds its value from before the first fetch;
/// <see cref="RemoteAttribute"/> names its key and what it becomes when a fetch says nothing about it.
/// </summary>
public class RemoteConfigController : MonoSingleton<RemoteConfigController>
{
    // Multiplayer
    [Remote("multiplayer_enabled", false)] public static bool MultiplayerEnabled;
    [Remote("multiplayer_need_authorization", false)] public static bool MultiplayerNeedAuthorization = true;
    [Remote("multiplayer_auto_enable", false)] public static bool AutoEnableMultiplayer;
    [Remote("multiplayer_need_update_app", "3.01")] public static string MultiplayerNeedUpdateApp = "3.01"; // versions that may play together, joined by "_"
    [Remote("matchmaking_mode", 0)] public static int MatchmakingMode;
    [Remote("fast_game_auto_settings", 0)] public static int FastGameAutoSettings;
    [Remote("fast_game_need_pass_tutorials", 0)] public static int FastGameNeedPassTutorials;
    [Remote("complete_levels_count_for_multiplayer_id", 2)] public static int NeedToCompleteLevelsCountForEnableMultiplayer = 2;
    [Remote("multiplayerDailyRewardsMultiplier", 1f)] public static float MultiplayerDailyRewardsMultiplier = 1;

    // Adverts
    [Remote("ads_network", false)] public static bool AdsNetwork; // they come from one that may know the player, so he is asked first
    [Remote("wins_before_ads_offer", 3)] public static int WinsBeforeAdsOffer = 3; // so many levels are passed before a win offers one
    [Remote("multiplayer_ads_enabled", true)] public static bool MultiplayerAdsEnabled = true;
    [Remote("seconds_between_ads", 180)] public static int SecondsBetweenAds = 120;
    [Remote("seconds_before_first_ads", 300)] public static int SecondsBeforeFirstAds;
    [Remote("need_pass_tutorial_for_ads", true)] public static bool NeedPassTutorialForAds;
    [Remote("show_bottom_banner", true)] public static bool ShowBottomBanner;
    [Remote("ads_after_try_again", true)] public static bool AdsAfterTryAgain = true;
    [Remote("ads_after_back_bt_menu", true)] public static bool AdsAfterBackButtonInMenu = true;
    [Remote("ads_after_collect_secret", true)] public static bool AdsAfterCollectSecret = true;
    [Remote("seconds_before_consent")] public static int SecondsBeforeConsent;

    // Web payments, in whole roubles
    [Remote("youkassa_enabled_v3", false)] public static bool YoukassaEnabled;
    [Remote("youkassa_premium_cost", 99)] public static int YoukassaPremiumCost = 99;
    [Remote("youkassa_noadscost", 59)] public static int YoukassaNoadscost = 59;
    [Remote("youkassa_nodonatecost", 89)] public static int YoukassaNodonatecost = 89;
    [Remote("youkassa_starterkitcost", 59)] public static int YoukassaStarterkitcost = 59;
    [Remote("youkassa_cur_pack1cost", 39)] public static int YoukassaCurPack1Cost = 39;
    [Remote("youkassa_cur_pack2cost", 69)] public static int YoukassaCurPack2Cost = 69;
    [Remote("youkassa_cur_pack3cost", 99)] public static int YoukassaCurPack3Cost = 99;
    [Remote("youkassa_cur_pack4cost", 129)] public static int YoukassaCurPack4Cost = 129;
    [Remote("youkassa_diamond_research_cost", 299)] public static int YoukassaDiamondResearchCost = 299;
    [Remote("youkassa_megapack_cost", 600)] public static int YoukassaMegapackCost = 600;
    [Remote("youkassa_primepack_cost", 1200)] public static int YoukassaPrimepackCost = 1200;

    // Offers, codes and tutorials
    [Remote("auto_show_daily_rewards", true)] public static bool AutoShowDailyRewards = true;
    [Remote("vip_window_completed_levels_for_show", 2)] public static int VipCompletedLevelsCountForShow;
    [Remote("vip_window_return_menu_count_for_show", 2)] public static int VipReturnsInMenuForShowWindow;
    [Remote("premiumPacksState", 2)] public static int PremiumPacksState; // packs show from 25 opened cases on (1), from 50 (2), or always
    [Remote("vip_gifts_enabled2")] public static bool VipGiftsEnabled;
    [Remote("active_special_promocodes", "")] public static string SpecialPromo = "";
    [Remote("promocodes_enabled_builds", "-1")] static string _promoCodesEnabledBuilds = "-1"; // joined by "_"
    [Remote("first_open_game_tutorial_index", 0)] public static int FirstOpenGameTutorialId;

    public const string BuildPromocodesVersion = "18";
    const double RetrySeconds = 10;

    /// <summary>The values have come; told by <see cref="OnFetched"/>.</summary>
    public static bool IsFetched { get; private set; }
    public static bool PromoCodesEnabled { get; private set; }
    public static readonly GameEvent OnFetched = new();

    protected override void Init()
    {
        Object.KeepAcrossScenes();
        Run(async life =>
        {
            while (!await FetchDataAsync()) await MainThread.RealSeconds(RetrySeconds, life);
        });
    }

    // A file beside the program stands in for the publisher's server.
    static async Task<bool> FetchDataAsync()
    {
        DebugLog.Write("Fetching data...");
        try { Apply(await Task.Run(() => DataFile.Read<Dictionary<string, JsonElement>>("remote-config.jsonc"))); }
        catch (Exception error) when (error is IOException or InvalidDataException)
        {
            Log.Error($"FetchComplete was unsuccessful\nLastFetchStatus: Failure ({error.Message})");
            return false;
        }
        return true;
    }

    static void Apply(Dictionary<string, JsonElement> values)
    {
        DebugLog.Write($"Remote data loaded and ready for use. Last fetch time {Clock.Utc}.");
        foreach (var field in typeof(RemoteConfigController).GetFields(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
            if (field.GetCustomAttribute<RemoteAttribute>() is { } remote) field.SetValue(null, Value(remote, field.FieldType, values));
        if (_promoCodesEnabledBuilds.Split('_').Contains(BuildPromocodesVersion)) PromoCodesEnabled = true;
        IsFetched = true;
        OnFetched.Raise();
    }

    static object? Value(RemoteAttribute remote, Type type, Dictionary<string, JsonElement> values)
    {
        var silent = remote.Default ?? Activator.CreateInstance(type);
        if (!values.TryGetValue(remote.Key, out var value)) return silent;
        try { return value.Deserialize(type) ?? silent; }
        catch (JsonException error)
        {
            Log.Error($"The remote value {remote.Key} can't be read: {error.Message}");
            return silent;
        }
    }

    [AttributeUsage(AttributeTargets.Field)]
    sealed class RemoteAttribute(string key, object? defaultValue = null) : Attribute
    {
        public string Key => key;
        public object? Default => defaultValue;
    }
}
