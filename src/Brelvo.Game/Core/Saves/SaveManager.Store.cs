using Brelvo.Engine.Storage;

namespace Brelvo.Game.Core.Saves;

/// <summary>The save file: values go into its copy in memory, and the whole copy goes to the disk.</summary>
public partial class SaveManager
{
    static KeyValueStore _store = new();
    static SafeFile? _file;

    /// <summary>The player begins anew, though he has played before: his save can't be read. It was set aside.</summary>
    public static bool IsLost => _file is { IsLost: true };

    static void OpenStore()
    {
        _file = new("SaveFile.es3") { Newest = GetNewestFile };
        _store = _file.Read(ReadSave) ?? new();
        _store.Earlier = () => _file.ReadPrevious(ReadSave);
    }

    /// <summary>Every save says that it is one. A readable file that doesn't would put all progress back to the start.</summary>
    internal static KeyValueStore ReadSave(byte[] text)
    {
        var save = KeyValueStore.From(text);
        return save.Has(nameof(IS_SAVED)) ? save : throw new InvalidDataException("this is no save.");
    }

    public static void SaveValue<T>(string key, T value) => _store.Set(key, value);
    public static void DeleteValue(string key) => _store.Remove(key);
    public static T LoadFromCache<T>(string key, T defaultValue) => _store.Get(key, defaultValue);
    public static T LoadFromCloudSaveData<T>(string key, T defaultValue) => CloudCopy() is { } copy ? copy.Get(key, defaultValue) : defaultValue;

    public static T LoadValue<T>(string key, T defaultValue, bool isCloudSaveLoading) =>
        isCloudSaveLoading ? LoadFromCloudSaveData(key, defaultValue) : LoadFromCache(key, defaultValue);

    /// <summary>The save file as it stands in memory now.</summary>
    public static byte[] GetCachedFile() => _store.ToBytes();

    /// <summary>The save file with all that has changed until now.</summary>
    public static byte[] GetNewestFile()
    {
        SaveGroups();
        return GetCachedFile();
    }

    /// <summary>Brings what stands in memory to the disk, and to the cloud's writer when that was asked for.</summary>
    public static void SaveCachedFile()
    {
        if (!IsLoaded || _disabled) return;
        if (NeedToSaveToCloud) SaveCachedAndCloudFile();
        else _file!.Write(GetCachedFile());
        NeedToSaveToCloud = false;
    }
}
