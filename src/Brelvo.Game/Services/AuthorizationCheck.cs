using System.Net.NetworkInformation;

namespace Brelvo.Game.Services;

/// <summary>Who the player is, and whether the computer has a network. Nothing is sent to find out. A build may settle it in data/build.jsonc.</summary>
public sealed class AuthorizationCheck : MonoSingleton<AuthorizationCheck>
{
    const double SecondsBetweenLooks = 30;

    /// <summary>It came or went.</summary>
    public static readonly GameEvent<bool> OnUpdateInternetConnection = new();

    /// <summary>What others call the player; empty when he has just erased it.</summary>
    public static string Username => SaveSettingsValues.USERNAME.Trim();

    static bool? _isConnected;
    public static bool isConnectedToInternet => _isConnected ??= Look();

    static bool Look() => DebugParameters.Connection() ?? NetworkInterface.GetIsNetworkAvailable();

    protected override void Init()
    {
        Object.KeepAcrossScenes();
        Run(async life =>
        {
            while (true)
            {
                UpdateConnectionState();
                await MainThread.RealSeconds(SecondsBetweenLooks, life);
            }
        });
    }

    public static void UpdateConnectionState()
    {
        bool before = isConnectedToInternet;
        _isConnected = Look();
        if (before != _isConnected) OnUpdateInternetConnection.Raise(!before);
    }
}
