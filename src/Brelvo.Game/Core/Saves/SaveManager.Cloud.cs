using Brelvo.Engine.Storage;

namespace Brelvo.Game.Core.Saves;

/// <summary>The cloud's part: reading its copy, and writing one for it.</summary>
public partial class SaveManager
{
    static byte[]? _cloudBytes;
    static KeyValueStore? _cloudCopy;

    /// <summary>The copy downloaded last.</summary>
    public static byte[]? CloudSaveData { get; set; }

    /// <summary>The next store is also one for the cloud.</summary>
    public static bool NeedToSaveToCloud { get; set; }

    /// <summary>The downloaded copy, or nothing and an error when there is none that can be read.</summary>
    static KeyValueStore? CloudCopy()
    {
        if (_cloudCopy != null && CloudSaveData == _cloudBytes) return _cloudCopy;
        _cloudBytes = CloudSaveData;
        try { return _cloudCopy = ReadSave(CloudSaveData ?? throw new InvalidDataException("there is none.")); }
        catch (Exception error)
        {
            Log.Error($"The cloud copy can't be read: {error.Message}");
            return _cloudCopy = null;
        }
    }

    // A restore replaces all progress, so the copy must be readable as a whole, and what it replaces stays on the disk.
    static bool PrepareRestore()
    {
        if (CloudCopy() == null) return false;
        SaveGroups();
        new SafeFile("SaveFile before cloud restore.es3").Write(GetCachedFile());
        return true;
    }

    /// <summary>
    /// Tells the cloud's writer twice: first while the values that belong to this device are blank in memory, then with
    /// all of them. The disk only ever gets the whole state.
    /// </summary>
    static void SaveCachedAndCloudFile()
    {
        try
        {
            SaveValue<List<string>>(nameof(COLLECTED_PROMOTIONAL_CODES), []);
            SaveValue<Dictionary<string, string>>(nameof(CREATED_PROMO_CODES), []);
            foreach (var key in ItemShaderKeys) SaveValue<Dictionary<int, float>>(key, []);
            SaveDataController.OnSaveToCloud.Raise();
        }
        finally
        {
            SaveRewards();
            SaveSettingsValues.SaveSettings();
            _file!.Write(GetCachedFile());
        }
        SaveDataController.OnSaveToCloud.Raise();
    }

    static readonly string[] ItemShaderKeys =
    [
        nameof(SaveSettingsValues._ANIMATED_SHADERS_COLOR), nameof(SaveSettingsValues._ANIMATED_SHADERS_SPEED),
        nameof(SaveSettingsValues._ANIMATED_SHADERS_TRIGGER), nameof(SaveSettingsValues._ANIMATED_SHADERS_BRIGHTNESS),
        nameof(SaveSettingsValues._ANIMATED_SHADERS_TEXTURE_INTENSITY),
    ];
}
