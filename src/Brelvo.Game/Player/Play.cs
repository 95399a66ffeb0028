using Brelvo.Game.App;
using Brelvo.Game.Level;

namespace Brelvo.Game.Player;

/// <summary>What the player asks of the level run. The same player also stands in the menu, where there is none.</summary>
static class Play
{
    /// <summary>A player on a course of his own, without a level run, as in rooms and tests.</summary>
    public static bool IsFree { get; set; }

    public static bool IsGameScene => IsFree || GameController.IsGameScene;
    /// <summary>The game is being played right now.</summary>
    public static bool IsOn => IsFree || GameProcess.HasInstance && GameProcess.Instance!.IsGameProcessPlaying;
    public static bool IsPaused => GameProcess.HasInstance && GameProcess.Instance!.IsPaused;
    public static bool IsFrozen => GameProcess.HasInstance && GameProcess.Instance!.IsFreezePlayerBuffActive;
    public static bool IsLoading => SceneLoader.HasInstance && SceneLoader.Instance!.IsLoadingScene;
    public static LevelGameData? Run => LevelController.HasInstance ? LevelController.Instance!.GetGameData() : null;
    public static bool IsLevelReady => LevelController.HasInstance && LevelController.Instance!.LevelInitialized;
}
