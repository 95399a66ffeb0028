using System.Runtime.InteropServices;

namespace Brelvo.Engine;

/// <summary>What the computer is like, for the settings of a first start. The window fills in what only it can know.</summary>
public static partial class Computer
{
    /// <summary>Main memory in megabytes.</summary>
    public static int Memory { get; set; } = (int)(GC.GetGCMemoryInfo().TotalAvailableMemoryBytes >> 20);

    /// <summary>Memory of the graphics card in megabytes. Where nobody tells, half the main memory, as cards without their own take it.</summary>
    public static int GraphicsMemory { get => field > 0 ? field : Memory / 2; set; }

    /// <summary>How often the display shows a new picture, per second.</summary>
    public static float RefreshRate { get; set; } = 60;

    /// <summary>The player's language in two letters: "en", "ru", …</summary>
    public static string Language { get; set; } = FindLanguage();

    /// <summary>Where the player lives, as his settings say, in two letters: "GB", "RU", …; empty when nothing tells.</summary>
    public static string Region { get; set; } = Told().FirstOrDefault(name => name.Length >= 5 && name[2] is '_' or '-')?[3..5].ToUpperInvariant() ?? "";

    static string[] Told() =>
    [
        OperatingSystem.IsWindows() ? WindowsLanguage() : "",
        .. new[] { "LC_ALL", "LC_MESSAGES", "LANG" }.Select(Environment.GetEnvironmentVariable).OfType<string>(),
    ];

    static string FindLanguage()
    {
        return Told().FirstOrDefault(name => name.Length >= 2 && char.IsLetter(name[1]))?[..2].ToLowerInvariant() ?? "en";
    }

    // The program runs without the platform's culture data, so the runtime can't tell.
    static unsafe string WindowsLanguage()
    {
        ushort* name = stackalloc ushort[85];
        return new((char*)name, 0, Math.Max(GetUserDefaultLocaleName(name, 85) - 1, 0));
    }

    [LibraryImport("kernel32")]
    private static unsafe partial int GetUserDefaultLocaleName(ushort* name, int length);
}
