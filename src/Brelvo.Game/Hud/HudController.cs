/*
 * Runs the display of a level: OnEnable ties in what works without a level, and Initialize, called
 * once the level stands, decides which elements belong to it and writes the level's name and
 * stage. From then on events of the game make each HudElement judge again whether it is seen.
 * Every late update settles who holds the pointer and pauses a run that an advert has covered.
 */
using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer.Watching;
using Brelvo.Game.Player;
using Brelvo.Game.Player.Look;
using Brelvo.Game.Services.Adverts;

namespace Brelvo.Game.Hud;

/// <summary>
/// The display during play: shows each of its elements when its moment has come, and holds the pointer.
/// </summary>
public sealed partial class HudController : MonoSingleton<HudController>
{
    public const string MainScreen = "Main screen";

    /// <summary>The display itself, and what other features show in its place.</summary>
    public required SwipeMenu _mainSwipeMenu { get; init; }
    public required Label _textLevelName { get; init; }
    public required Label _textStage { get; init; }
    public required List<HudElement> _hudElements { get; init; }

    /// <summary>
    /// Once set it stays set, so a touch player who has looked around with a mouse or gamepad keeps
    /// the pointer captured during play.
    /// </summary>
    bool _onceControlMouseOrGamepad;

    protected override void OnEnable()
    {
        Listen(PlayerControlSettingsManager.OnChangedControlType, UpdateHudElements);
        Listen(GameEventsManager.OnHideHud, HideHUD);
        Listen(GameEventsManager.OnShowHud, ShowHUD);
        Listen(MultiplayerEventsManager.OnObserve, _ => _mainSwipeMenu.SwipeSection(ObservePlayerView.Section));
        Listen(MultiplayerEventsManager.OnCancelObserve, SwipeSectionToMainScreen);
        ListenToInput();
    }

    /// <summary>Once the level stands.</summary>
    public void Initialize(IPlayer player)
    {
        // Has to come before UpdateHudElements: an element ignores updates until Initialize has
        // found that it belongs to the level.
        InitializeHudElements();
        Listen(
            [
                GameEventsManager.OnPause,
                GameEventsManager.OnResume,
                GameEventsManager.OnLose,
                GameEventsManager.OnRestart,
                GameEventsManager.OnUpdateTutorial,
            ],
            UpdateHudElements);
        // Belonging depends on whether there is a race, so it is asked again before the states
        // are.
        Listen(MultiplayerEventsManager.OnContinueOffline, () => { InitializeHudElements(); UpdateHudElements(); });
        Listen(GameEventsManager.OnNextStageInitialized, ShowStage);
        Listen(GameEventsManager.OnRestart, ShowStage);
        Listen(GameEventsManager.OnLevelComplete, SwipeSectionToMainScreen);
        UpdateHudElements();
        Listen(LocalizationManager.OnLanguageChanged, ShowLevel);
        ShowLevel();
        ShowStage();
        SwipeSectionToMainScreen();
    }

    void ShowLevel() => _textLevelName.Text = Level.GetLevelInformation().TranslatedName;

    /// <summary>
    /// Read afresh at each use; without a LevelController it throws, so nothing that needs it may
    /// run before the level stands.
    /// </summary>
    static LevelGameData Level => LevelController.Instance!.GetGameData();

    /// <summary>Names the stage that is being played, and lets the interface take its colour.</summary>
    void ShowStage()
    {
        // With 2 of 5 stages completed this gives 3 of 5. With all 5 completed the number would be
        // 6, which Math.Min holds at 5; an endless level shows the number without a limit.
        int number = Level.GetCompletedStages() + 1, all = Level.GetAllStagesCount();
        if (Level.GetCurrentStage() is { } stage) GameTheme.FollowStage(stage.StageColor);
        if (Level.GetLevelMode() == LevelMode.Endless) (_textStage.Key, _textStage.Values) = ("hud.stage", [number]);
        else (_textStage.Key, _textStage.Values) = ("hud.stage_of", [Math.Min(number, all), all]);
    }

    public void InitializeHudElements() { foreach (var element in _hudElements) element.Initialize(Level.GetLevelInformation()); }
    public void UpdateHudElements() { foreach (var element in _hudElements) element.UpdateState(Play.IsPaused); }
    public void HideHUD() { foreach (var element in _hudElements) element.HideHUD(); }
    public void ShowHUD() { foreach (var element in _hudElements) element.ShowHUD(); }
    public void SwipeSectionToMainScreen() => _mainSwipeMenu.SwipeSection(MainScreen);

    protected override void OnLateUpdate()
    {
        // Noted before the cursor is updated, so that the first look already captures the pointer
        // in the same frame.
        _onceControlMouseOrGamepad |= RotateCamera.IsMouseOrGamepadLook;
        UpdateCursorState();
        // Asked in every frame while the advert is open; PauseButtonClick ignores it once the game
        // is paused.
        if (AdsManager.AdsOpened && Play.IsOn) PauseButtonClick();
    }

    protected override void OnDisable() => Devices.PointerCaptured = false;

    /// <summary>While the game is being played the mouse turns the view; otherwise it points at windows. Fingers need no pointer.</summary>
    void UpdateCursorState() => Devices.PointerCaptured = !AdsManager.AdsOpened && Play.IsOn
        && (BuildPlatform.IsDesktop || _onceControlMouseOrGamepad || PlayerControlSettingsManager.GetCurrentControlType() != ControlType.Joystick);
}
