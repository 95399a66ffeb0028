namespace Brelvo.Game.Menu;

sealed class MenuSaves : ISaveTriggers
{
    public void AddTo(SaveDataController saves)
    {
        // While the menu still starts, it brings the stored settings into force itself.
        saves.Listen(SettingsSetup.OnUpdatedSettings, () => { if (MenuController.InstanceOrNone is { IsLoaded: true }) SaveManager.SaveAllDatas(); });
    }
}
