namespace Brelvo.Engine;

public enum LogLevel { Info, Warning, Error }

/// <summary>The program's log. It goes to the console; tests and tools listen to <see cref="Written"/>.</summary>
public static class Log
{
    public static event Action<LogLevel, string>? Written;

    /// <summary>Whether the console also tells what went well.</summary>
    public static bool TellsAll { get; set; } = true;

    /// <summary>How many errors were written since the program began.</summary>
    public static int Errors { get; private set; }

    public static void Info(string text) => Write(LogLevel.Info, text);
    public static void Warning(string text) => Write(LogLevel.Warning, text);
    public static void Error(string text) => Write(LogLevel.Error, text);

    /// <summary>An exception that ended a callback: nobody handled it, so its whole trace is written.</summary>
    public static void Unhandled(string where, Exception error) => Error($"Unhandled in {where}: {error}");

    static void Write(LogLevel level, string text)
    {
        if (level == LogLevel.Error) Errors++;
        if (level != LogLevel.Info) Console.Error.WriteLine($"{level}: {text}");
        else if (TellsAll) Console.WriteLine(text);
        Written?.Invoke(level, text);
    }
}
