using System.Reflection;
using Brelvo.Engine.Assets;

namespace Brelvo.Engine;

/// <summary>An icon on the player's desktop that starts this program.</summary>
public static class DesktopIcon
{
    /// <summary>The desktop; empty where there is none. Tests lay their icons elsewhere.</summary>
    public static string Folder { get; set; } = Environment.GetFolderPath(Environment.SpecialFolder.DesktopDirectory);

    /// <summary>What it starts: the program itself, also where another one has loaded it.</summary>
    public static string Program { get; set; } =
        Path.Combine(AppContext.BaseDirectory, Assembly.GetEntryAssembly()?.GetName().Name + (OperatingSystem.IsWindows() ? ".exe" : ""));

    /// <summary>What it shows; the window wears it too.</summary>
    public static string Picture => DataFile.PathOf("ui/icon.png");

    static string Name => Path.GetFileNameWithoutExtension(Program);
    static string Icon => Path.Combine(Folder, Name + (OperatingSystem.IsWindows() ? ".url" : OperatingSystem.IsLinux() ? ".desktop" : ""));

    /// <summary>There is a desktop, and no icon on it yet.</summary>
    public static bool CanAdd => Directory.Exists(Folder) && File.Exists(Program) && !File.Exists(Icon);

    /// <summary>False when the system didn't allow it.</summary>
    public static bool Add()
    {
        if (!CanAdd) return false;
        try
        {
            if (OperatingSystem.IsWindows()) File.WriteAllText(Icon, $"[InternetShortcut]\nURL={new Uri(Program)}\nIconFile={Program}\nIconIndex=0\n");
            else if (OperatingSystem.IsLinux())
            {
                File.WriteAllText(
                    Icon,
                    $"[Desktop Entry]\nType=Application\nName={Name}\nExec={Quoted(Program)}\nIcon={Picture.Replace("\\", "\\\\")}\nCategories=Game;\n");
                File.SetUnixFileMode(Icon, File.GetUnixFileMode(Icon) | UnixFileMode.UserExecute);
            }
            else File.CreateSymbolicLink(Icon, Program);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"No icon on the desktop: {error.Message}");
            return false;
        }
    }

    /// <summary>Such a line is read twice: first as a text, where \ is special, then as a command, where more signs are.</summary>
    static string Quoted(string path)
    {
        string command = string.Concat(path.Select(sign => "\"`$\\".Contains(sign) ? $"\\{sign}" : $"{sign}")).Replace("%", "%%");
        return $"\"{command.Replace("\\", "\\\\")}\"";
    }
}
