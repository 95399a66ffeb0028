using Brelvo.Game.Cases;
using Brelvo.Game.Hub;
using Brelvo.Game.Hud.Tutorials;
using Brelvo.Game.Level;
using Brelvo.Game.Menu.Selection;
using Brelvo.Game.Rewards;
using static Brelvo.Game.Level.Goals.MenuLevelRewardInformation.RewardValue;

namespace Brelvo.Game.Menu;

/// <summary>
/// Starts the menu: its features in a fixed order, in groups with a frame between them. Until the last group the player
/// can't use what is still being built.
/// </summary>
public sealed class MenuController : MonoSingleton<MenuController>
{
    /// <summary>Seconds that a level's best time becomes when the level was redesigned.</summary>
    const float TimeAfterRedesign = 600;

    public required MenuUIControl _menuUIController;
    public required SettingsSetup _settingsSetup;
    public required ChooseLevelMode _chooseLevelMode;
    public required FirstOpenGameTutorial _firstOpenGameTutorial;
    public required QuestManager _questManager;
    public required SoundPlayer _soundPlayer;
    /// <summary>All that the player can click in the menu.</summary>
    public required Canvas _eventSystem;

    /// <summary>Everything in the menu is there.</summary>
    public bool IsLoaded { get; private set; }

    protected override void Init()
    {
        _eventSystem.Fade.Interactable = false;
        _soundPlayer.CreateInstance();
        _questManager.CreateInstance();
    }

    protected override void OnEnable() => Listen(SaveManager.OnDatabaseLoaded, InitializeMenu);

    public void InitializeMenu()
    {
        FrameLoop.StepsPhysics = false;
        _questManager.Initialize();
        GameProgressStats.Instance!.UpdateStats();
        Run(async life =>
        {
            try { await InitializeMenuAsync(life); }
            catch (Exception error) when (error is not OperationCanceledException && SceneLoader.HasInstance) { SceneLoader.Instance!.FailScene(error); }
        });
    }

    async Task InitializeMenuAsync(CancellationToken life)
    {
        DebugLog.Write("menu start loading...");
        MenuEventsManager.StartLoading();
        await MainThread.NextFrame(life);

        await PlatformPatterns.Instance!.Initialize();
        _settingsSetup.UpdateSettings();
        await MainThread.NextFrame(life);

        MenuEventsManager.MenuLevelInstantiate(); // the background came with the scene
        await MainThread.NextFrame(life);

        _chooseLevelMode.Initialize();
        _menuUIController.Initialize();
        await MainThread.NextFrame(life);

        _firstOpenGameTutorial.Initialize();
        IsLoaded = true;
        MenuEventsManager.MenuLoad();
        await MainThread.NextFrame(life);

        _eventSystem.Fade.Interactable = true;
        if (!SaveManager.VERSION_INITIALIZATIONS.Contains(Application.Version)) SaveManager.VERSION_INITIALIZATIONS.Add(Application.Version);
        ResetTimesOfRedesignedLevels();
        SaveMultiplayerValues.ID_HITTED_PLAYERS_COLLECTED.Clear();
        SaveManager.COMPLETED_REWARDS_DAILY_ENDLESS_LEVELS.Clear();
        Devices.PointerCaptured = false;
        DebugLog.Write("menu loaded: ");
    }

    // Old times say nothing about a new design. Who had beaten the developer keeps the developer's time.
    static void ResetTimesOfRedesignedLevels()
    {
        foreach (var level in LevelsHandler.Instance!.AllLevelsInfo)
        {
            if (level.UpdateLevelId == 0 || !LevelsHandler.IsCompletedLevel(level) || SaveManager.UPDATED_LEVELS_RESET.Contains(level.UpdateLevelId)) continue;
            SaveManager.UPDATED_LEVELS_RESET.Add(level.UpdateLevelId);
            bool hadBest = level.MenuLevelReward?.Rewards.Find(r => r.RewardWay == RewardAchievementWay.BestDeveloperResult)?.IsRewardCompleted() == true;
            LevelsHandler.SetNewTimeLevelCompletedInt(level, hadBest ? level.BestDeveloperTimeResult : TimeAfterRedesign);
        }
    }
}
