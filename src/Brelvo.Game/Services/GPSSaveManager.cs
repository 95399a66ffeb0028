using Brelvo.Engine.Storage;
using Brelvo.Game.Level;

namespace Brelvo.Game.Services;

/// <summary>
/// Keeps a second copy of the save in a folder that the player chose: on another disk, or one that his computers share. It has the
/// place of a cloud. A copy that was played further than this save is never written over before the player has said so.
/// </summary>
public class GPSSaveManager : MonoSingleton<GPSSaveManager>
{
    const string FileName = "Brelvo save copy.json";
    const double ClearlyLonger = 60, LongestWaitAtTheEnd = 2;

    /// <summary>A copy was written, or one was read; false when that failed.</summary>
    public static readonly GameEvent<bool> OnSave = new(), OnLoad = new();

    Task _disk = Task.CompletedTask;
    bool _mayWrite;
    /// <summary>When the copy was written that this game wrote or read last. Any other one comes from another computer.</summary>
    long _known;

    /// <summary>The copy that was read last.</summary>
    public byte[]? CloudSaveData { get => SaveManager.CloudSaveData; internal set => SaveManager.CloudSaveData = value; }

    public static bool IsEnabled => SaveSettingsValues.CLOUD_FOLDER != "";

    /// <summary>When the copy was written last, by whichever computer; nothing without one.</summary>
    public static DateTime? Written => IsEnabled && File.Exists(CopyPath) ? File.GetLastWriteTimeUtc(CopyPath) : null;

    /// <summary>The copy that was read is worth a question: somebody has played on with it.</summary>
    public static bool IsAhead => SaveManager.LoadFromCloudSaveData(nameof(SaveManager.COMPLETED_LEVELS), new List<int>()).Count > 1
        && SaveManager.LoadFromCloudSaveData(nameof(SaveManager.TIME_LEFT), 0d) > SaveManager.TIME_LEFT + ClearlyLonger;

    static string CopyPath => Path.Combine(SaveSettingsValues.CLOUD_FOLDER, FileName);

    protected override void Init()
    {
        Object.KeepAcrossScenes();
        this.Overhear(SaveManager.OnDatabaseLoaded, CheckCloudSave);
        this.Overhear(SaveDataController.OnSaveToCloud, SaveToCloud);
    }

    void CheckCloudSave()
    {
        if (!IsEnabled) return;
        if (Written == null) _mayWrite = true;
        else LoadFromCloud();
    }

    /// <summary>False when nothing can be written there. A copy that lies there already is read, and the player asked.</summary>
    public bool Choose(string folder)
    {
        try { if (!Path.IsPathFullyQualified(folder)) return false; Directory.CreateDirectory(folder); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException or NotSupportedException) { return false; }
        (SaveSettingsValues.CLOUD_FOLDER, _mayWrite) = (folder, false);
        WriteNow();
        return true;
    }

    /// <summary>Or first the question, when somebody has played on with the copy.</summary>
    public void WriteNow()
    {
        if (_mayWrite || Written == null) KeepOurs();
        else LoadFromCloud();
    }

    /// <summary>The player goes on with what he has: the copy follows.</summary>
    public void KeepOurs()
    {
        _mayWrite = true;
        SaveManager.SaveAllDatas();
        SaveDataController.ForceCloud();
    }

    public void SaveToCloud()
    {
        if (!IsEnabled || !_mayWrite || !UserFolder.IsOurs) return;
        var (path, copy) = (CopyPath, SaveManager.GetCachedFile());
        var written = _disk.ContinueWith(_ => Write(path, copy), TaskScheduler.Default);
        _disk = written;
        Run(async _ =>
        {
            if (await written is { } isWritten) OnSave.Raise(isWritten);
            else if (_mayWrite) { _mayWrite = false; LoadFromCloud(); }
        });
    }

    /// <summary>Reads the copy; what is in it can then be seen with <see cref="SaveManager.LoadFromCloudSaveData"/>.</summary>
    public void LoadFromCloud()
    {
        if (!IsEnabled) { OnLoad.Raise(false); return; }
        string path = CopyPath;
        Run(async _ =>
        {
            CloudSaveData = await Task.Run(() => Read(path));
            bool isRead = CloudSaveData != null && SaveManager.LoadFromCloudSaveData(nameof(SaveManager.IS_SAVED), false);
            _mayWrite |= !isRead || !IsAhead;
            OnLoad.Raise(isRead);
        });
    }

    /// <summary>Puts the copy in the place of the player's progress. False when it can't be used; then nothing changes.</summary>
    public bool LoadSaveToGame()
    {
        if (CloudSaveData == null) { Log.Error("_cloudSaveData is null! ERROR LoadSaveToGame"); return false; }
        string folder = SaveSettingsValues.CLOUD_FOLDER;
        if (!SaveManager.LoadValues(isCloudSaveLoading: true)) return false;

        (SaveSettingsValues.CLOUD_FOLDER, _mayWrite) = (folder, true); // the folder has another name on each computer
        SaveManager.COUNT_CLOUD_SAVES++;
        PromotionalCodeGenerator.NextCloudSaveID();
        // The codes belong to the device that used them; how many there were stays.
        if (SaveManager.CREATED_PROMO == 0) SaveManager.CREATED_PROMO = SaveManager.CREATED_PROMO_CODES.Count;
        if (SaveManager.COLLECTED_PROMO == 0) SaveManager.COLLECTED_PROMO = SaveManager.COLLECTED_PROMOTIONAL_CODES.Count;
        SaveManager.CREATED_PROMO_CODES.Clear();
        SaveManager.COLLECTED_PROMOTIONAL_CODES.Clear();
        SaveManager.LAST_CLOUD_SAVE_TIME = Clock.Utc;
        LevelsHandler.InstanceOrNone?.MarkDataDirty();
        SaveManager.NeedToSaveToCloud = true;
        GameEventsManager.BackToMenu();
        return true;
    }

    // Whoever turns to his other computer now shall find all of it there. A folder that doesn't answer holds nobody up.
    protected override void OnApplicationQuit()
    {
        if (!IsEnabled || !_mayWrite || !SaveManager.IsLoaded) return;
        SaveManager.SaveBeforeExit();
        SaveToCloud();
        _disk.Wait(TimeSpan.FromSeconds(LongestWaitAtTheEnd));
    }

    static long TimeOf(string path) => File.Exists(path) ? File.GetLastWriteTimeUtc(path).Ticks : 0;

    byte[]? Read(string path)
    {
        Volatile.Write(ref _known, TimeOf(path));
        try { return File.ReadAllBytes(path); }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The second copy can't be read: {error.Message}");
            return null;
        }
    }

    /// <summary>Nothing when somebody else has written there: the copy must be read first.</summary>
    bool? Write(string path, byte[] copy)
    {
        try
        {
            if (TimeOf(path) is not 0 and var time && time != Volatile.Read(ref _known)) return null;
            SafeFile.Replace(path, copy);
            Volatile.Write(ref _known, TimeOf(path));
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            Log.Error($"The second copy can't be written: {error.Message}");
            return false;
        }
    }
}
