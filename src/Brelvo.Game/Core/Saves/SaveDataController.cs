using System.Collections;
using Brelvo.Game.Level;

namespace Brelvo.Game.Core.Saves;

/// <summary>
/// Turns what happens in the game into saves; which events do it, each feature says in its <see cref="ISaveTriggers"/>. It also
/// decides when the cloud gets a copy: with every sixth save worth one, and at once after something precious.
/// </summary>
public class SaveDataController : Component
{
    const int RequestsForCloud = 5, Forced = 99;

    /// <summary>The save file is being written for the cloud too.</summary>
    public static readonly GameEvent OnSaveToCloud = new();
    /// <summary>The player may have reached more than before.</summary>
    public static readonly GameEvent OnProgressSaved = new();

    static readonly ISaveTriggers[] Triggers = [.. Roles.All<ISaveTriggers>()];
    static int _saveToCloudCounter;

    public bool _autoSaveEnabled;
    public float _autoSaveRepeatDelay = 60;

    protected override void OnEnable()
    {
        Listen(SceneLoader.OnStartLoadScene, SaveAll);
        Listen(MenuEventsManager.OnExit, SaveAll);
        foreach (var feature in Triggers) feature.AddTo(this);
        if (_autoSaveEnabled) Run(AutoSave());
    }

    IEnumerator AutoSave()
    {
        while (true)
        {
            yield return Wait.Seconds(_autoSaveRepeatDelay);
            SaveAll();
        }
    }

    public void SaveAll()
    {
        SaveManager.SaveAllDatas();
        OnProgressSaved.Raise();
        SaveCloud();
    }

    public void SaveEquipment()
    {
        SaveMultiplayerValues.Save();
        SaveManager.SaveShop();
        SaveManager.SaveEquipment();
        SaveManager.SaveRewards();
        SaveManager.SaveCachedFile();
    }

    public void SaveTutorial()
    {
        SaveManager.SaveTutorial();
        OnProgressSaved.Raise();
        SaveCloud();
    }

    public static void SaveMainGameplay()
    {
        SaveManager.SaveGameplay();
        SaveManager.SaveRewards();
        SaveRewardsValues.Save();
        SaveManager.SaveStatistics();
        SaveManager.SaveShop();
        SaveManager.SaveOther();
        SaveMultiplayerValues.Save();
        SaveManager.SaveCachedFile();
        OnProgressSaved.Raise();
        SaveCloud();
    }

    public void ForceSaveInCloud()
    {
        SaveManager.SaveAllDatas();
        ForceCloud();
    }

    /// <summary>A copy for the cloud at once.</summary>
    public static void ForceCloud()
    {
        _saveToCloudCounter = Forced;
        SaveCloud();
        SaveManager.SaveCachedFile();
    }

    /// <summary>One more save worth a cloud copy. During play and loads the copy waits.</summary>
    public static void SaveCloud()
    {
        if (_saveToCloudCounter < RequestsForCloud) _saveToCloudCounter++;
        else if (SceneLoader.InstanceOrNone is not { IsLoadingScene: true } && GameProcess.InstanceOrNone is not { IsGameProcessPlaying: true })
        {
            SaveManager.NeedToSaveToCloud = true;
            _saveToCloudCounter = 0;
        }
        DebugLog.Write($"save to cloud counter: {_saveToCloudCounter}");
    }
}
