namespace Brelvo.Game.Level;

/// <summary>Owns one level run, from loading to completion.</summary>
public sealed class LevelController : MonoSingleton<LevelController>
{
    /// <summary>The state of the run.</summary>
    public required LevelGameData GameData { get; init; }

    public LevelGameData GetGameData() => GameData;

    /// <summary>The level stands and can be played.</summary>
    public bool LevelInitialized { get; internal set; }
}
