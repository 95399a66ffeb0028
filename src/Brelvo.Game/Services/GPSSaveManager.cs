using System.Globalization;
using Brelvo.Game.Level;

namespace Brelvo.Game.Services;

/// <summary>The copy of the save in the cloud.</summary>
public class GPSSaveManager : MonoSingleton<GPSSaveManager>
{
    public byte[]? CloudSaveData { get => SaveManager.CloudSaveData; internal set => SaveManager.CloudSaveData = value; }

    protected override void Init()
    {
        Object.KeepAcrossScenes();
        this.Overhear(SaveManager.OnDatabaseLoaded, CheckCloudSave);
    }

    // A player who was never signed in may have a save in the cloud.
    void CheckCloudSave()
    {
        if (SaveManager.GPG_IS_SIGNED) return;
        if (GPGManager.IsAuthenticated()) LoadFromCloud();
        else Listen(GPGManager.OnGPGSigned, LoadFromCloud);
    }

    public void LoadFromCloud()
    {
        if (!GPGManager.IsAuthenticated()) Log.Error("User is not authenticated!");
    }

    /// <summary>Puts the downloaded copy in the place of the player's progress. False when it can't be used; then nothing changes.</summary>
    public bool LoadSaveToGame(bool oldSave)
    {
        if (CloudSaveData == null) { Log.Error("_cloudSaveData is null! ERROR LoadSaveToGame"); return false; }
        if (!SaveManager.LoadValues(isCloudSaveLoading: true)) return false;

        SaveManager.COUNT_CLOUD_SAVES++;
        PromotionalCodeGenerator.NextCloudSaveID();
        // The codes belong to the device that used them; how many there were stays.
        if (SaveManager.CREATED_PROMO == 0) SaveManager.CREATED_PROMO = SaveManager.CREATED_PROMO_CODES.Count;
        if (SaveManager.COLLECTED_PROMO == 0) SaveManager.COLLECTED_PROMO = SaveManager.COLLECTED_PROMOTIONAL_CODES.Count;
        SaveManager.CREATED_PROMO_CODES.Clear();
        SaveManager.COLLECTED_PROMOTIONAL_CODES.Clear();
        SaveManager.LAST_CLOUD_SAVE_TIME = Clock.Utc;
        LevelsHandler.InstanceOrNone?.MarkDataDirty();
        SaveManager.NeedToSaveToCloud = true;
        GameEventsManager.BackToMenu();
        return true;
    }

    /// <summary>How the player recognises a copy among several.</summary>
    internal static string Description() => string.Create(CultureInfo.CurrentCulture,
        $"Last save : {Clock.Local}Unique items: {SaveManager.SAVED_SKINS_ID_DICTIONARY.Count + SaveManager.SAVED_HANDS_SKINS_ID_DICTIONARY.Count}");
}
