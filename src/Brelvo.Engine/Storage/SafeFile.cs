using System.Globalization;

namespace Brelvo.Engine.Storage;

/// <summary>
/// A file of the player's folder that is there whole or not at all. What is written goes to a file of its own first and then
/// takes the name; the copy before it is kept. The disk's work happens beside the game, in order, and never costs a frame.
/// </summary>
public sealed class SafeFile(string name)
{
    // The disk outlives the game: a fresh start still waits for what an earlier one had to write.
    static readonly DiskQueue Disk = new();
    static readonly Dictionary<SafeFile, byte[]> Asked = [];

    /// <summary>The newest write didn't reach the disk.</summary>
    public static bool HasFailed => Disk.HasFailed;

    /// <summary>
    /// What the file should hold at the end of a frame that wrote to it. What a player does changes many values, and one of them
    /// may ask for a write before the others have followed: a power cut leaves him all of it or nothing.
    /// </summary>
    public Func<byte[]>? Newest { get; init; }

    /// <summary>Something lay there, and none of it could be read.</summary>
    public bool IsLost { get; private set; }

    readonly string? _path = UserFolder.Path is { } folder ? Path.Combine(folder, name) : null;

    /// <summary>
    /// The newest content that <paramref name="parse"/> can make sense of, or nothing. What it can't read is set aside under
    /// a name of its own, so that no later write destroys it.
    /// </summary>
    public T? Read<T>(Func<byte[], T> parse) where T : class
    {
        Finish();
        if (_path == null) return null;
        foreach (var path in (string[])[_path, PreviousOf(_path)])
        {
            if (!File.Exists(path)) continue;
            try
            {
                var content = parse(File.ReadAllBytes(path));
                IsLost = false;
                return content;
            }
            catch (Exception error)
            {
                Log.Error($"{path} can't be read and is set aside: {error.Message}");
                SetAside(path);
                IsLost = true;
            }
        }
        return null;
    }

    /// <summary>The copy before the newest, or nothing when it can't be read.</summary>
    public T? ReadPrevious<T>(Func<byte[], T> parse) where T : class
    {
        try { return _path != null && File.Exists(PreviousOf(_path)) ? parse(File.ReadAllBytes(PreviousOf(_path))) : null; }
        catch (Exception error) { Log.Error($"{PreviousOf(_path!)} can't be read: {error.Message}"); return null; }
    }

    /// <summary>Gives an unreadable file a name of its own. Where that fails, the copy before it serves all the same.</summary>
    public static void SetAside(string path)
    {
        if (!UserFolder.IsOurs) return;
        try { File.Move(path, string.Create(CultureInfo.InvariantCulture, $"{path}.unreadable-{DateTime.UtcNow:yyyyMMdd-HHmmss}"), true); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException) { Log.Error($"It had to stay where it is: {error.Message}"); }
    }

    /// <summary>Returns at once; the disk follows when the frame is over, and gets only the last of its contents.</summary>
    public void Write(byte[] content)
    {
        if (_path == null || !UserFolder.IsOurs) return;
        Disk.TellFailure();
        Asked[this] = content;
    }

    /// <summary>The frame is over.</summary>
    internal static void Frame()
    {
        if (Asked.Count == 0) return;
        foreach (var file in Asked.Keys.Where(f => f.Newest != null).ToList())
            try { Asked[file] = file.Newest!(); }
            catch (Exception error) { Log.Unhandled(nameof(SafeFile), error); }
        Begin();
    }

    static void Begin()
    {
        foreach (var (file, content) in Asked) Disk.Add(() => file.Replace(content));
        Asked.Clear();
    }

    /// <summary>Waits until everything asked for is on the disk. For the program's end.</summary>
    public static void Finish()
    {
        Begin();
        Disk.Finish();
    }

    void Replace(byte[] content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(_path)!);
        Replace(_path!, content);
    }

    /// <summary>Puts a whole file in the place of the one before it, which stays beside it. At no moment is there none.</summary>
    public static void Replace(string path, byte[] content)
    {
        var fresh = path + ".new";
        try
        {
            using var file = File.Create(fresh);
            file.Write(content);
            file.Flush(flushToDisk: true);
        }
        catch (IOException) when (File.Exists(fresh)) // half a file would only fill the disk further
        {
            File.Delete(fresh);
            throw;
        }
        if (File.Exists(path)) File.Replace(fresh, path, PreviousOf(path));
        else File.Move(fresh, path);
    }

    /// <summary>Where the copy before it lies.</summary>
    public static string PreviousOf(string path) => path + ".previous";
}

/// <summary>
/// Runs one job after the other beside the game. A failure is told on the game's thread, at the next write, and only once
/// while the disk goes on failing.
/// </summary>
sealed class DiskQueue
{
    Task _last = Task.CompletedTask;
    volatile Exception? _failure;
    volatile bool _hasFailed;

    public bool HasFailed => _hasFailed;

    public void Add(Action job) => _last = _last.ContinueWith(_ => Try(job), TaskScheduler.Default);

    void Try(Action job)
    {
        try
        {
            job();
            _hasFailed = false;
        }
        catch (Exception error)
        {
            if (!_hasFailed) _failure = error;
            _hasFailed = true;
        }
    }

    public void Finish()
    {
        _last.Wait();
        TellFailure();
    }

    public void TellFailure()
    {
        if (_failure is not { } failure) return;
        _failure = null;
        Log.Error($"A file could not be written: {failure.Message}");
    }
}
