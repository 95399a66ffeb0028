using System.Diagnostics;

namespace Brelvo.Engine;

/// <summary>Pages outside the game, which the player's own browser opens.</summary>
public static class Link
{
    /// <summary>What opens them; tests look on.</summary>
    public static Func<string, bool> Opener { get; set; } = OpenInBrowser;

    /// <summary>False when there was nothing to open, or nobody who could.</summary>
    public static bool Open(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var page) && page.Scheme == Uri.UriSchemeHttps && Opener(page.AbsoluteUri);

    static bool OpenInBrowser(string address)
    {
        try { return Process.Start(new ProcessStartInfo(address) { UseShellExecute = true }) != null || OperatingSystem.IsWindows(); }
        catch (Exception error) when (error is System.ComponentModel.Win32Exception or FileNotFoundException or PlatformNotSupportedException)
        {
            Log.Error($"No browser opened {address}: {error.Message}");
            return false;
        }
    }
}
