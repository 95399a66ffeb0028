using Brelvo.Engine.Time;

namespace Brelvo.Engine.Assets;

/// <summary>Materials, textures and data that are loaded once and shared by everybody until the program ends.</summary>
public static class SharedAssets
{
    static Dictionary<(Type, string), Task> _loads = [];

    /// <summary>From the catalogue, or else from the data file of that name. Two requests share one load; a failed one is tried anew.</summary>
    public static Task<T> Load<T>(string address) where T : class
    {
        if (_loads.GetValueOrDefault((typeof(T), address)) is Task<T> { IsFaulted: false } load) return load;
        MainThread.Enter();
        _loads[(typeof(T), address)] = load = AssetCatalogue.All.Find<T>(address) is { } build ? Build(build) : Task.Run(() => DataFile.Read<T>(address));
        return load;
    }

    static async Task<T> Build<T>(Func<T> build)
    {
        await MainThread.NextFrame();
        return build();
    }
}
