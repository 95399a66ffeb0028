namespace Brelvo.Engine.Storage;

/// <summary>Where the player's own files lie. Until the program names a folder, nothing is kept on the disk.</summary>
public static class UserFolder
{
    // Kept open while the program runs. The system opens it again even after a crash, so the file itself may stay.
    static readonly Dictionary<string, FileStream> Claims = [];

    public static string? Path
    {
        get;
        set { field = value; IsOurs = value == null || Claim(value); }
    }

    /// <summary>False when the program runs twice and the first one keeps its files here. The second then writes nothing.</summary>
    public static bool IsOurs { get; private set; } = true;

    /// <summary>The usual place of a program's data on this system.</summary>
    public static string Usual(string program) =>
        System.IO.Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), program);

    static bool Claim(string folder)
    {
        if (Claims.ContainsKey(folder)) return true;
        try
        {
            Directory.CreateDirectory(folder);
            Claims[folder] = new FileStream(System.IO.Path.Combine(folder, "in-use"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        }
        catch (IOException error) when (IsHeldByAnother(error)) { return false; }
        // Whoever can't write here finds out when he saves.
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { }
        return true;
    }

    // Windows, Linux and macOS each have a number of their own for it.
    static bool IsHeldByAnother(IOException error) =>
        error.HResult == (OperatingSystem.IsWindows() ? unchecked((int)0x80070020) : OperatingSystem.IsLinux() ? 11 : 35);
}
