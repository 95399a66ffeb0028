using Brelvo.Engine.Storage;
using Brelvo.Game.Level;

namespace Brelvo.Game.Services;

/// <summary>
/// Keeps a second copy of the save in a folder that the player chose: on another disk, or one that his computers share. It has the
/// place of a cloud. A copy with which somebody has played on, here or elsewhere, is never written over before the player has said so.
/// </summary>
public class GPSSaveManager : MonoSingleton<GPSSaveManager>
{
    const string FileName = "Brelvo save copy.json";
    const double ClearlyLonger = 60, LongestWaitAtTheEnd = 2, BetweenTries = 1.5;
    const int Tries = 4;
    /// <summary>A copy that nobody asked for needs more than this behind it.</summary>
    const int LeastLevels = 5, LeastPlayed = 60;

    /// <summary>A copy was written, or one was read; false when that failed.</summary>
    public static readonly GameEvent<bool> OnSave = new(), OnLoad = new();

    /// <summary>When the copy was written that this game wrote or read last; 0 without one. Any other one comes from another computer.</summary>
    static long _known;

    Task<bool?> _disk = Task.FromResult<bool?>(true);
    bool _mayWrite, _isDue, _isWriting;
    volatile bool _isDamaged;

    /// <summary>The copy that was read last.</summary>
    public byte[]? CloudSaveData { get => SaveManager.CloudSaveData; internal set => SaveManager.CloudSaveData = value; }

    public static bool IsEnabled => SaveSettingsValues.CLOUD_FOLDER != "";

    /// <summary>When the copy was written last, by whichever computer; nothing without one.</summary>
    public static DateTime? Written => Volatile.Read(ref _known) is > 0 and var time ? new DateTime(time, DateTimeKind.Utc) : null;

    /// <summary>Why the copy doesn't follow this save, by the text's key; nothing when it does.</summary>
    public static string? Trouble { get; private set; }

    /// <summary>The copy that was read is worth a question: it was played further, or belongs to another player.</summary>
    public static bool IsAhead => OfCopy(nameof(SaveManager.COMPLETED_LEVELS), new List<int>()).Count > 1
        && (OfCopy(nameof(SaveManager.TIME_LEFT), 0d) > SaveManager.TIME_LEFT + ClearlyLonger
            || OfCopy(nameof(SaveManager.DEFAULT_PROMO_ID), "") is { Length: > 0 } player && player != SaveManager.DEFAULT_PROMO_ID);

    static T OfCopy<T>(string key, T without) => SaveManager.LoadFromCloudSaveData(key, without);
    static string CopyPath => Path.Combine(SaveSettingsValues.CLOUD_FOLDER, FileName);

    protected override void Init()
    {
        Object.KeepAcrossScenes();
        this.Overhear(SaveManager.OnDatabaseLoaded, LoadFromCloud);
        this.Overhear(SaveDataController.OnSaveToCloud, SaveToCloud);
    }

    /// <summary>False when there can be no such folder. A copy that lies there already is read, and the player asked if it is worth it.</summary>
    public bool Choose(string folder)
    {
        try { if (!Path.IsPathFullyQualified(folder)) return false; Directory.CreateDirectory(folder); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException or NotSupportedException) { return false; }
        (SaveSettingsValues.CLOUD_FOLDER, _mayWrite, _known) = (folder, false, 0);
        WriteNow();
        return true;
    }

    public void Stop()
    {
        (SaveSettingsValues.CLOUD_FOLDER, _known, Trouble) = ("", 0, null);
        SaveManager.SaveAllDatas();
    }

    /// <summary>The player asks for a copy: he gets it however little there is to keep, or first the question.</summary>
    public void WriteNow()
    {
        SaveManager.SaveAllDatas();
        _isDue = true;
        if (!_mayWrite) LoadFromCloud();
    }

    /// <summary>The player goes on with what he has: the copy follows.</summary>
    public void KeepOurs()
    {
        _mayWrite = true;
        WriteNow();
    }

    public void SaveToCloud() => _isDue |= LevelsHandler.InstanceOrNone?.GetAllCompletedLevelsCount() > LeastLevels && SaveManager.TIME_LEFT > LeastPlayed;

    // Once a frame at most, with all that the frame has changed.
    protected override void OnLateUpdate()
    {
        if (_isDue && _mayWrite && !_isWriting && IsEnabled) Run(async _ => await Write());
    }

    async Task Write()
    {
        (_isDue, _isWriting) = (false, true);
        string path = CopyPath;
        bool? isWritten = await BeginWriting();
        _isWriting = false;
        if (isWritten == null) // somebody else has been there
        {
            (_mayWrite, _isDue) = (false, true);
            LoadFromCloud();
        }
        else
        {
            Trouble = isWritten.Value ? null : await IsFolderThere(path) ? "cloud.failed" : "cloud.gone";
            OnSave.Raise(isWritten.Value);
        }
    }

    Task<bool?> BeginWriting()
    {
        var (path, copy) = (CopyPath, SaveManager.GetNewestFile());
        return _disk = _disk.ContinueWith(_ => Write(path, copy), TaskScheduler.Default);
    }

    /// <summary>Reads the copy; what is in it can then be seen with <see cref="SaveManager.LoadFromCloudSaveData"/>.</summary>
    public void LoadFromCloud()
    {
        if (IsEnabled) Run(async life => await Load(CopyPath, life));
    }

    async Task Load(string path, CancellationToken life)
    {
        var copy = await Task.Run(() => Read(path));
        for (int i = 1; i < Tries && _isDamaged; i++) // whoever brings it here may not have finished
        {
            await MainThread.RealSeconds(BetweenTries, life);
            copy = await Task.Run(() => Read(path));
        }
        copy ??= await Task.Run(() => ReadSave(SafeFile.PreviousOf(path)));
        bool isFolderThere = await IsFolderThere(path);
        if (!IsEnabled || path != CopyPath) return; // the player has changed his mind meanwhile

        if (copy != null) CloudSaveData = copy;
        _mayWrite = copy == null || !IsAhead;
        Trouble = !isFolderThere ? "cloud.gone" : copy == null && _isDamaged ? "cloud.unreadable" : _mayWrite ? null : "cloud.other";
        OnLoad.Raise(copy != null);
    }

    /// <summary>Puts the copy in the place of the player's progress. False when it can't be used; then nothing changes.</summary>
    public bool LoadSaveToGame()
    {
        if (CloudSaveData == null) { Log.Error("_cloudSaveData is null! ERROR LoadSaveToGame"); return false; }
        // These belong to this computer.
        var (folder, hasChosen, isSigned) = (SaveSettingsValues.CLOUD_FOLDER, SaveManager.TRY_TO_SIGN, SaveManager.GPG_IS_SIGNED);
        if (!SaveManager.LoadValues(isCloudSaveLoading: true)) return false;
        (SaveSettingsValues.CLOUD_FOLDER, SaveManager.TRY_TO_SIGN, SaveManager.GPG_IS_SIGNED) = (folder, hasChosen, isSigned);

        SaveManager.COUNT_CLOUD_SAVES++;
        PromotionalCodeGenerator.NextCloudSaveID();
        // The codes belong to the device that used them; how many there were stays.
        if (SaveManager.CREATED_PROMO == 0) SaveManager.CREATED_PROMO = SaveManager.CREATED_PROMO_CODES.Count;
        if (SaveManager.COLLECTED_PROMO == 0) SaveManager.COLLECTED_PROMO = SaveManager.COLLECTED_PROMOTIONAL_CODES.Count;
        SaveManager.CREATED_PROMO_CODES.Clear();
        SaveManager.COLLECTED_PROMOTIONAL_CODES.Clear();
        SaveManager.LAST_CLOUD_SAVE_TIME = Clock.Utc;
        LevelsHandler.InstanceOrNone?.MarkDataDirty();
        KeepOurs();
        GameEventsManager.BackToMenu();
        return true;
    }

    // Whoever turns to his other computer now shall find all of it there. A folder that doesn't answer holds nobody up.
    protected override void OnApplicationQuit()
    {
        if (IsEnabled && _mayWrite && SaveManager.IsLoaded) BeginWriting().Wait(TimeSpan.FromSeconds(LongestWaitAtTheEnd));
    }

    static Task<bool> IsFolderThere(string path) => Task.Run(() => Directory.Exists(Path.GetDirectoryName(path)));

    static long TimeOf(string path) => File.Exists(path) ? File.GetLastWriteTimeUtc(path).Ticks : 0;

    byte[]? Read(string path)
    {
        Volatile.Write(ref _known, TimeOf(path));
        var copy = ReadSave(path);
        _isDamaged = copy == null && File.Exists(path);
        return copy;
    }

    static byte[]? ReadSave(string path)
    {
        try
        {
            if (!File.Exists(path)) return null;
            var copy = File.ReadAllBytes(path);
            SaveManager.ReadSave(copy);
            return copy;
        }
        catch (Exception error)
        {
            Log.Error($"{path} can't be read: {error.Message}");
            return null;
        }
    }

    /// <summary>Nothing when somebody else has written there: the copy must be read first.</summary>
    bool? Write(string path, byte[] copy)
    {
        if (!UserFolder.IsOurs) return false;
        try
        {
            if (TimeOf(path) is not 0 and var time && time != Volatile.Read(ref _known)) return null;
            if (_isDamaged) SafeFile.SetAside(path); // so the good one before it stays
            SafeFile.Replace(path, copy);
            Volatile.Write(ref _known, TimeOf(path));
            _isDamaged = false;
            return true;
        }
        catch (Exception error)
        {
            Log.Error($"The second copy can't be written: {error.Message}");
            return false;
        }
    }
}
