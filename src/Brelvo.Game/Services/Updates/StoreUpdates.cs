namespace Brelvo.Game.Services.Updates;

/// <summary>
/// Stands in for a store that brings newer versions, which there is none. A build may name one in data/build.jsonc, to try the window with: then
/// the progress is played, and nothing is downloaded.
/// </summary>
static class StoreUpdates
{
    const float Seconds = 4;

    /// <summary>The newer version; empty for none.</summary>
    public static string Available => DebugParameters.NewerVersion;

    /// <returns>Whether it is all there.</returns>
    public static async Task<bool> Download(Action<float> progress, CancellationToken life)
    {
        for (double begin = Clock.RealNow; Clock.RealNow - begin < Seconds; await MainThread.NextFrame(life))
            progress((float)(Clock.RealNow - begin) / Seconds);
        return Available != "";
    }
}
