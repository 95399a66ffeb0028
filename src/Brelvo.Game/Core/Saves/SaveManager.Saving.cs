using System.Collections;
using Brelvo.Engine.Storage;

namespace Brelvo.Game.Core.Saves;

/// <summary>When the fields are written: at once when it has been quiet, otherwise soon.</summary>
public partial class SaveManager
{
    const double Tick = 0.43;

    static bool _isSavedRecently, _isNeedToSave;

    /// <summary>Asks for a full save. Ask as often as you like.</summary>
    public static void SaveAllDatas()
    {
        if (!IsLoaded || _disabled) return;
        if (_isSavedRecently) { _isNeedToSave = true; return; }
        SaveGroups();
        SaveCachedFile();
        _isSavedRecently = true;
        Log.Info("Data saved!");
    }

    /// <summary>For the program's end: everything, now, and only then back.</summary>
    internal static void SaveBeforeExit()
    {
        if (!IsLoaded) return;
        SaveGroups();
        _file!.Write(GetCachedFile());
        SafeFile.Finish();
    }

    IEnumerator SoftSaveAllDatasCheck()
    {
        while (true)
        {
            yield return Wait.Seconds(Tick);
            _isSavedRecently = false;
            if (!IsLoaded || !_isNeedToSave) continue;
            _isNeedToSave = false;
            SaveGroups();
            SaveCachedFile();
        }
    }

    static void SaveGroups()
    {
        SaveDefaults();
        SaveEquipment();
        SaveIAPs();
        SaveTutorial();
        SaveRewards();
        SaveGameplay();
        SaveShop();
        SaveSettingsValues.SaveSettings();
        SaveRewardsValues.Save();
        SaveDepositValues.Save();
        SaveMultiplayerValues.Save();
        SaveLaboratoryValues.Save();
        SavePolygonValues.Save();
        SaveQuestValues.Save();
        SaveStatistics();
        SaveOther();
    }

    // One group each, into memory only.
    public static void SaveDefaults() { if (IsLoaded) SaveValue(nameof(IS_SAVED), true); Keys.Save(SaveGroup.Defaults); }
    public static void SaveEquipment() => Keys.Save(SaveGroup.Equipment);
    public static void SaveIAPs() => Keys.Save(SaveGroup.IAPs);
    public static void SaveTutorial() => Keys.Save(SaveGroup.Tutorial);
    public static void SaveRewards() => Keys.Save(SaveGroup.Rewards);
    public static void SaveGameplay() => Keys.Save(SaveGroup.Gameplay);
    public static void SaveShop() => Keys.Save(SaveGroup.Shop);
    public static void SaveStatistics() => Keys.Save(SaveGroup.Statistics);
    public static void SaveOther() => Keys.Save(SaveGroup.Other);
    public static void SaveMultiplayer() => SaveMultiplayerValues.Save();
}

/// <summary>Outlives the scenes, because the program may end in one that keeps no save manager.</summary>
sealed class SaveAtTheEnd : Component
{
    protected override void OnApplicationQuit() => SaveManager.SaveBeforeExit();
}
