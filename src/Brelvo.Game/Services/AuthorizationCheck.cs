using System.Net.NetworkInformation;

namespace Brelvo.Game.Services;

/// <summary>Who the player is, and whether he has a network. Unless data/links.jsonc names an address to ask, the computer's own word counts and nothing is sent.</summary>
public sealed class AuthorizationCheck : MonoSingleton<AuthorizationCheck>
{
    const double SecondsBetweenLooks = 30, LongestAnswer = 3;

    /// <summary>It came or went.</summary>
    public static readonly GameEvent<bool> OnUpdateInternetConnection = new();

    /// <summary>What others call the player; empty when he has just erased it.</summary>
    public static string Username => SaveSettingsValues.USERNAME.Trim();

    static bool? _isConnected;
    public static bool isConnectedToInternet => _isConnected ??= Look();

    /// <summary>How the first question to the usual address ended.</summary>
    static bool? _primaryProbeState;

    // A build may settle it in data/build.jsonc.
    static bool Look() => DebugParameters.Connection() ?? (DebugParameters.GetCurrentAppMarket() == DebugParameters.AppsMarket.Yandex || NetworkInterface.GetIsNetworkAvailable());

    protected override void Init()
    {
        Object.KeepAcrossScenes();
        Run(UpdateConnectionState);
    }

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
        string address = Purchaser.isYouKassa && _primaryProbeState == false ? SocialButton.Data.RegionalProbe : SocialButton.Data.Probe;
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
