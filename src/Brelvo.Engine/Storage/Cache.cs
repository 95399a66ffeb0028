namespace Brelvo.Engine.Storage;

/// <summary>
/// What takes long to work out, kept in the player's folder for the next start. Whoever deletes it loses nothing but time.
/// </summary>
public static class Cache
{
    /// <summary>
    /// Fills the content with what was kept under this name, or else makes it and keeps it. The key says from what it is made:
    /// with another one it is made anew.
    /// </summary>
    public static void Fill(string name, long key, byte[] content, Action<byte[]> make)
    {
        if (UserFolder.Path is not { } folder) { make(content); return; }
        var path = Path.Combine(folder, "cache", name);
        if (Read(path, key, content)) return;
        make(content);
        if (UserFolder.IsOurs) Write(path, key, content);
    }

    static bool Read(string path, long key, byte[] content)
    {
        try
        {
            using var file = File.OpenRead(path);
            if (file.Length != sizeof(long) + content.Length) return false;
            Span<byte> kept = stackalloc byte[sizeof(long)];
            file.ReadExactly(kept);
            if (BitConverter.ToInt64(kept) != key) return false;
            file.ReadExactly(content);
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { return false; }
    }

    static void Write(string path, long key, byte[] content)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            using (var file = File.Create(path + ".new"))
            {
                file.Write(BitConverter.GetBytes(key));
                file.Write(content);
            }
            File.Move(path + ".new", path, true);
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Log.Info($"{path} is not kept: {error.Message}"); }
    }
}
