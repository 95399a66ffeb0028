/*
 * Stores which level is to be played, then announces it, then starts loading the gameplay scene.
 * The order counts: SaveManager and SceneStates are written before the mode's event and
 * OnLevelStart are raised, so a handler already reads the new level there.
 */
using Brelvo.Game.Level;

namespace Brelvo.Game.App.Loading;

/// <summary>The way into a level.</summary>
public sealed partial class SceneLoader
{
    public static readonly GameEvent OnLoadSimpleLevel = new(), OnLoadHardLevel = new(), OnLoadEndlessLevel = new();
    public static readonly GameEvent<LevelInformation> OnLevelStart = new();

    /// <summary>During a load this starts no second one, but the running one will find this level.</summary>
    public void LoadLevel(LevelInformation levelInformation, bool isContinue, bool sceneLoad)
    {
        if (_loadStarted && !IsLoadingScene) return;
        CustomLoading = !sceneLoad;
        SceneStates.isGameContinue = isContinue;
        // Must come before the name is overwritten. Going from hub to hub keeps the level
        // remembered earlier.
        if (levelInformation.IsHub && SaveManager.PLAY_LEVEL_NAME != LevelInformation.Hub) SaveManager.LEVEL_BEFORE_HUB = SaveManager.PLAY_LEVEL_NAME;
        SaveManager.PLAY_LEVEL_NAME = levelInformation.LevelName;
        Sounds.Play("Start game");
        // An endless level leaves the hard flag as the last simple or hard level set it.
        if (levelInformation.Mode != LevelMode.Endless) SaveManager.IS_ENABLED_HARDMOD = levelInformation.Mode == LevelMode.Hard;
        (levelInformation.Mode switch
        {
            LevelMode.Simple => OnLoadSimpleLevel,
            LevelMode.Hard => OnLoadHardLevel,
            _ => OnLoadEndlessLevel,
        }).Raise();
        OnLevelStart.Raise(levelInformation);
        StartLoadScene(SceneNames.Gameplay, sceneLoad);
    }
}
