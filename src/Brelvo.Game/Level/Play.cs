namespace Brelvo.Game.Level;

/// <summary>What everything that moves or counts asks of the run. It may also stand in the menu or in a room, where there is none.</summary>
static class Play
{
    /// <summary>A player on a course of his own, without a level run, as in rooms and tests.</summary>
    public static bool IsFree { get; set; }

    public static bool IsGameScene => IsFree || GameController.IsGameScene;
    /// <summary>The game is being played right now.</summary>
    public static bool IsOn => IsFree ? !IsPaused : GameProcess.InstanceOrNone is { IsGameProcessPlaying: true };
    public static bool IsPaused => GameProcess.InstanceOrNone is { IsPaused: true };
    /// <summary>Somebody else's run is seen through his eyes. What makes speed felt goes on, nothing else does.</summary>
    public static bool IsWatching => WatchedTime != null;
    /// <summary>Seconds for which the one who is watched has been in his stage: what moves there by a clock stands where it stood for him.</summary>
    public static float? WatchedTime { get; set; }
    /// <summary>Nothing can harm the player for a while.</summary>
    public static bool IsFrozen => GameProcess.InstanceOrNone is { IsFreezePlayerBuffActive: true };
    /// <summary>Nobody goes on just after a loss, before the window offers it.</summary>
    public static bool CanGoOn => GameProcess.InstanceOrNone is not { IsLoseWindowShow: true, CanRetry: false };
    /// <summary>All that moves by itself stands still for a while.</summary>
    public static bool IsStopped => GameProcess.InstanceOrNone is { IsStopObstaclesBuffActive: true };
    /// <summary>Who runs there, for all that aims at him.</summary>
    public static SceneObject? Player { get => field.OrNone(); set; }
    public static bool IsLoading => SceneLoader.InstanceOrNone is { IsLoadingScene: true };
    public static bool IsLevelReady => Level != null;
    /// <summary>The level that is run, once it stands.</summary>
    public static LevelController? Level => LevelController.InstanceOrNone is { LevelInitialized: true } level ? level : null;
    /// <summary>The race against others; nothing for who runs alone.</summary>
    public static IRace? Race { get; set; }
    /// <summary>The run has ended; a second completion is refused.</summary>
    public static bool IsOver { get; set; }
    public static LevelGameData? Run => LevelController.InstanceOrNone?.GetGameData();
}
