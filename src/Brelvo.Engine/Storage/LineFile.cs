namespace Brelvo.Engine.Storage;

/// <summary>
/// A file of the player's folder that grows line by line. When it is full it becomes the one before, and that one goes: there are never more
/// than two. The disk's work happens beside the game.
/// </summary>
/// <param name="most">Bytes that one file holds.</param>
public sealed class LineFile(string name, int most)
{
    static readonly DiskQueue Disk = new();

    readonly string? _path = UserFolder.Path is { } folder ? Path.Combine(folder, name) : null;

    public void Add(string line)
    {
        if (_path == null || !UserFolder.IsOurs) return;
        Disk.TellFailure();
        Disk.Add(() => Append(_path, line));
    }

    void Append(string path, string line)
    {
        if (File.Exists(path) && new FileInfo(path).Length + line.Length * 2 > most)
            File.Move(path, Path.ChangeExtension(path, $"before{Path.GetExtension(path)}"), true);
        File.AppendAllText(path, line + '\n');
    }

    /// <summary>Waits until everything is written. For the program's end.</summary>
    public static void Finish() => Disk.Finish();
}
