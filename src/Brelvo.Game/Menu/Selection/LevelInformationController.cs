/*
 * Shows the chosen level on one card and starts it. Initialize stores the level and its state,
 * picks the view that fits the mode, and fills the rank, the rewards and the HUD elements; the
 * getters, the leaderboard and the start methods work on that stored level, so it must run first.
 * StartLevel, ContinueLevel and GoOn end in Load, which needs no card. When the choice moves on,
 * one of two slide sequences carries the card out and back in.
 */
using Brelvo.Game.Hud;
using Brelvo.Game.Level;
using Brelvo.Game.Menu.Windows;
using Brelvo.Game.Multiplayer;
using Brelvo.Game.Rewards;

namespace Brelvo.Game.Menu.Selection;

/// <summary>What shows a level on the card.</summary>
public interface ILevelInformationView
{
    /// <summary>
    /// The state comes from the caller, so that view and card agree on it.
    /// </summary>
    void Initialize(LevelState levelState, LevelInformation levelInformation);
}

/// <summary>The card of the chosen level: what it is, what the player has reached, and the ways to start it.</summary>
public class LevelInformationController : Panel
{
    const float CardHeight = 532, Leaving = .15f, Coming = .35f;

    public readonly LevelRankInformationView _levelRankInformationView = new();
    public readonly LevelAchievementsRewardController _levelAchievementsRewardController = new() { MostInLine = 4 };
    public readonly LevelInformationView _levelInformationView;
    /// <summary>For endless levels, which have no end to reach.</summary>
    public readonly EndlessLevelInformationView _endlessLevelInformationView;

    /// <summary>Parts of the card that belong to some levels only.</summary>
    public readonly List<HudElement> _hudElements = [];

    /// <summary>
    /// Each sequence moves the card out by its width, puts it on the other side in one jump and
    /// brings it back to 0: for the left one from 0 to -Width, then from +Width to 0.
    /// </summary>
    readonly Sequence _moveLeftViewSequence, _moveRightViewSequence;
    LevelInformation _levelInformation = null!;

    public LevelInformationController()
    {
        (Width, Height, Padding) = (Theme.Page.Columns(5), CardHeight, Theme.Stroke.Hair);
        Add(_levelInformationView = new(this));
        Add(_endlessLevelInformationView = new(this) { ActiveSelf = false });
        (_moveLeftViewSequence, _moveRightViewSequence) = (Slide(-Width.Value), Slide(Width.Value));
    }

    /// <summary>
    /// The state as of the last Initialize, unless set from outside; GetLevelState asks
    /// LevelsHandler anew.
    /// </summary>
    public LevelState LevelState { get; set; }
    public LevelType Difficulty => _levelInformation.Difficulty;
    public LevelMode Mode => _levelInformation.Mode;
    public string SceneName => _levelInformation.LevelName;
    public int GetLevelNumber() => _levelInformation.LevelNumber;
    /// <summary>The first one on the card that can be taken.</summary>
    public Control? ReadyReward => _endlessLevelInformationView.ActiveSelf ? _endlessLevelInformationView.ReadyReward : _levelAchievementsRewardController.Ready;
    public LevelState GetLevelState() => LevelsHandler.GetLevelState(_levelInformation);

    public virtual void Initialize(LevelInformation levelInformation)
    {
        _levelInformation = levelInformation;
        LevelState = GetLevelState();
        // An unknown mode throws here, before either view is switched.
        ILevelInformationView view = levelInformation.Mode switch
        {
            LevelMode.Simple or LevelMode.Hard => _levelInformationView,
            LevelMode.Endless => _endlessLevelInformationView,
            _ => throw new ArgumentOutOfRangeException(nameof(levelInformation), levelInformation.Mode, null),
        };
        _levelInformationView.SetActive(view == _levelInformationView);
        _endlessLevelInformationView.SetActive(view == _endlessLevelInformationView);
        view.Initialize(LevelState, levelInformation);
        SetUpRank();
        // This one is filled for endless levels too, although ReadyReward then asks the endless
        // view.
        _levelAchievementsRewardController.Initialize(levelInformation);

        // If all three hold, the HUD elements are left as they are, with whatever level they had
        // before.
        if (levelInformation.MultiplayerEnabled && SaveManager.ANY_GAMEPLAY_TUTORIAL_IS_COMPLETED && RemoteConfigController.AutoEnableMultiplayer) return;
        foreach (var element in _hudElements)
        {
            element.Initialize(levelInformation);
            element.UpdateState(isPaused: false);
        }
    }

    public void SetUpRank() => _levelRankInformationView.SetUpRank(_levelInformation);
    public void ShowLevelLeaderboard() => MenuWindowsLoader.Open<LeaderboardWindowView>().Initialize(_levelInformation);

    public void StartLevel() => Load(_levelInformation, isContinue: false);
    public void ContinueLevel() => Load(_levelInformation, isContinue: true);
    /// <summary>As the card's main button: an unfinished run goes on.</summary>
    public void GoOn() => Load(_levelInformation, isContinue: UnfinishedRun.Of(_levelInformation) != null);

    /// <summary>Leaves the menu for a level that is played alone.</summary>
    public static void Load(LevelInformation level, bool isContinue)
    {
        Devices.PointerCaptured = true;
        // Multiplayer has to be off before the scene loads; without a controller there is nothing
        // to switch.
        MultiplayerController.InstanceOrNone?.EnabledMultiplayer = false;
        SceneLoader.Instance!.LoadLevel(level, isContinue, true);
        MenuEventsManager.StartLevel();
    }

    public void ActivateNextLevelAnimation() => Play(_moveLeftViewSequence, _moveRightViewSequence);
    public void ActivatePreviousLevelAnimation() => Play(_moveRightViewSequence, _moveLeftViewSequence);

    void Play(Sequence slide, Sequence other)
    {
        // Both sequences move the same card, so one still running has to stop before the other
        // plays.
        other.Stop();
        slide.Play(Fade);
        SoundPlayer.Instance?.PlayInterfaceClick3();
    }

    // Out at one side, in at the other; the page shows it in its own place only.
    Sequence Slide(float way) => new()
    {
        Tweens.Move(this, new(way, 0, 0), Leaving),
        () => LocalPosition = new(-way, 0, 0),
        Tweens.Move(this, Vector3.Zero, Coming),
    };

    protected override void OnActiveChanged()
    {
        base.OnActiveChanged();
        if (IsActive) return;
        // A card hidden in the middle of a slide would otherwise come back off its place.
        _moveLeftViewSequence.Stop();
        _moveRightViewSequence.Stop();
        LocalPosition = default;
    }
}
