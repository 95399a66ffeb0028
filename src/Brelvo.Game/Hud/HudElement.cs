using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Level;
using Brelvo.Game.Multiplayer;

namespace Brelvo.Game.Hud;

public enum BuildPlatformType { Mobile, Desktop }

/// <summary>
/// Decides whether its object is seen: once a level whether it belongs there at all, and then at every change of the game's
/// state whether this is its moment. What isn't set lets everything pass.
/// </summary>
public sealed class HudElement : Component
{
    /// <summary>Under this name the player's own layout knows it.</summary>
    public string _id = "";

    // Asked once a level
    public LevelInformation.LevelBaseType[]? _elementLevelBaseType;
    public LevelInformation[]? _trueLevelsList;
    public LevelMode[]? _elementLevelMode;
    public LevelInformation.LevelGameplay[]? _levelGameplayList;
    public LevelInformation.PassWay[]? _levelPassWay;
    public BuildPlatformType[]? _platformTypes;
    public bool _onlyEnableIfLevelCompleted;
    public bool? _enabledIfMultiplayer;
    /// <summary>Only in the hub, or only elsewhere.</summary>
    public bool? _inHub;
    /// <summary>One of them is enough.</summary>
    public MegaBuffType[]? _megaBuffs;

    // Asked at every change
    public ControlType[]? _controlType;
    public bool _disableIfTutorialNotCompleted, _disableIfTutorialCompleted, _disableIfDisabledJumpButton;
    public bool _disableIfHideChat, _showFullInformationOnHud;
    public bool _disableIfHideHud = true, _disableIfPause = true;
    /// <summary>Stays beside the window that follows a loss.</summary>
    public bool _enableIfLose;

    bool _canEdit, _wasHideHUD;

    public string ID => _id;

    public void Initialize(LevelInformation level)
    {
        _canEdit = Belongs(level);
        if (!_canEdit) Object.SetActive(false);
    }

    public void UpdateState(bool isPaused)
    {
        if (_canEdit) Object.SetActive(IsItsMoment(isPaused));
    }

    public void HideHUD() => Cover(true);
    public void ShowHUD() => Cover(false);

    void Cover(bool hidden)
    {
        _wasHideHUD = hidden;
        UpdateState(Play.IsPaused);
    }

    bool Belongs(LevelInformation level)
    {
        bool race = MultiplayerController.Race != null;
        return Allows(_elementLevelBaseType, level.LevelBase) && Allows(_trueLevelsList, level) && Allows(_elementLevelMode, level.Mode)
            && Allows(_levelGameplayList, level.Gameplay) && Allows(_levelPassWay, level.LevelPassWay)
            && Allows(_platformTypes, BuildPlatform.IsDesktop ? BuildPlatformType.Desktop : BuildPlatformType.Mobile)
            && (!_onlyEnableIfLevelCompleted || LevelsHandler.IsCompletedLevel(level))
            && (_enabledIfMultiplayer ?? race) == race && (_inHub ?? level.IsHub) == level.IsHub
            && (_megaBuffs == null || Array.Exists(_megaBuffs, GameplayBuffsController.Has));
    }

    bool IsItsMoment(bool isPaused)
    {
        if (_disableIfHideHud && (_wasHideHUD || SaveSettingsValues.IS_HIDE_HUD)) return false;
        if (_disableIfPause && isPaused && !(_enableIfLose && Gate is { IsLoseWindowShow: true })) return false;
        if (Gate is { TutorialIsActive: true } ? _disableIfTutorialNotCompleted : _disableIfTutorialCompleted) return false;
        if (_disableIfDisabledJumpButton && Gate is { DisabledJumpButton: true }) return false;
        if (_disableIfHideChat && SaveSettingsValues.HIDE_CHAT || _showFullInformationOnHud && !SaveSettingsValues.SHOW_FULL_INFORMATION_HUD) return false;
        return _controlType == null || Allows(_controlType, PlayerControlSettingsManager.GetCurrentControlType());
    }

    static GameProcess? Gate => GameProcess.InstanceOrNone;
    static bool Allows<T>(T[]? listed, T one) => listed == null || Array.IndexOf(listed, one) >= 0;
}
