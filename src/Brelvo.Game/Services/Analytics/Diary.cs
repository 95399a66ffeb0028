using System.Text.Encodings.Web;
using System.Text.Json;
using Brelvo.Engine.Storage;

namespace Brelvo.Game.Services.Analytics;

/// <summary>
/// Stands in for an analytics service, which there is none: what one would be sent stays in the player's folder, a line for each event,
/// and only if he wants it.
/// </summary>
static class Diary
{
    const string File = "diary.jsonl";
    const int MostBytes = 1_000_000;

    static readonly JsonSerializerOptions Readable = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    static LineFile? _file;
    static bool _tellsErrors;

    /// <summary>Whether there is a service to speak to.</summary>
    public static bool IsAvailable => SaveSettingsValues.DIARY;

    /// <summary>What went wrong in the game stands there as well.</summary>
    public static void ReportErrors()
    {
        if (_tellsErrors) return;
        _tellsErrors = true;
        Log.Written += (level, text) => { if (level == LogLevel.Error && IsAvailable) Write(new() { ["error"] = text }); };
    }

    public static void LogEvent(string name, params ReadOnlySpan<AnalyticsParameter> parameters)
    {
        var line = new Dictionary<string, object> { ["event"] = name };
        foreach (var (parameter, value) in parameters) line[parameter] = value;
        Write(line);
    }

    public static void SetUserProperty(string name, string value) => Write(new() { ["player"] = name, ["is"] = value });

    static void Write(Dictionary<string, object> line)
    {
        line["at"] = Clock.Utc.ToString("s", System.Globalization.CultureInfo.InvariantCulture);
        (_file ??= new(File, MostBytes)).Add(JsonSerializer.Serialize(line, Readable));
    }
}
