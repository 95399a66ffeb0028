namespace Brelvo.Engine.Storage;

/// <summary>Where the player's own files lie. Until the program names a folder, nothing is kept on the disk.</summary>
public static class UserFolder
{
    public static string? Path { get; set; }

    /// <summary>The usual place of a program's data on this system.</summary>
    public static string Usual(string program) =>
        System.IO.Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), program);
}
