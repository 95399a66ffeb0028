using System.Net.NetworkInformation;

namespace Brelvo.Game.Services;

/// <summary>
/// Who the player is, and whether he has a network. Unless data/links.jsonc names an address to ask, the computer's own word counts and
/// nothing is sent.
/// </summary>
public sealed class AuthorizationCheck : MonoSingleton<AuthorizationCheck>
{
    const double SecondsBetweenLooks = 30, LongestAnswer = 3;

    /// <summary>It came or went.</summary>
    public static readonly GameEvent<bool> OnUpdateInternetConnection = new();

    public static bool IsAuthorized => GPGManager.IsAuthenticated();

    /// <summary>What others call the player. Without a profile, or a name in it, he is a number.</summary>
    public static string Username => IsAuthorized && SaveSettingsValues.USERNAME.Trim() is { Length: > 0 } name ? name : $"Player {SaveManager.USER_PROMO_ID2}";

    static bool? _isConnected;
    public static bool isConnectedToInternet => _isConnected ??= Look();

    /// <summary>How the first question to the usual address ended.</summary>
    static bool? _primaryProbeState;

    // A build may settle it in data/build.jsonc.
    static bool Look() =>
        DebugParameters.Connection()
        ?? (DebugParameters.GetCurrentAppMarket() == DebugParameters.AppsMarket.Yandex || NetworkInterface.GetIsNetworkAvailable());

    protected override void Init()
    {
        Object.KeepAcrossScenes();
        Listen(SettingsSetup.OnSign, isIn => { if (isIn) GPGManager.SignIn(); else GPGManager.SignOut(); });
    }

    protected override void OnStart() => Run(UpdateConnectionState);

    static async Task UpdateConnectionState(CancellationToken life)
    {
        while (true)
        {
            await CheckInternetConnection(life);
            await MainThread.RealSeconds(SecondsBetweenLooks, life);
        }
    }

    /// <summary>An address that doesn't answer proves nothing: it may be blocked here.</summary>
    public static async Task CheckInternetConnection(CancellationToken life)
    {
        string address = Purchaser.isYouKassa && _primaryProbeState == false ? Links.Data.RegionalProbe : Links.Data.Probe;
        bool? answers = address == "" ? null : await Answers(address, life);
        _primaryProbeState ??= answers;
        bool before = isConnectedToInternet, now = answers == true || Look();
        _isConnected = now;
        if (before != now) OnUpdateInternetConnection.Raise(now);
    }

    static async Task<bool> Answers(string address, CancellationToken life)
    {
        using var client = new HttpClient { Timeout = TimeSpan.FromSeconds(LongestAnswer) };
        try { return (await client.SendAsync(new(HttpMethod.Head, address), life)).IsSuccessStatusCode; }
        catch (Exception error) when (error is HttpRequestException or TaskCanceledException && !life.IsCancellationRequested) { return false; }
    }
}
