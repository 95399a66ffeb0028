/*
 * Saves everything when a level is completed, and the main gameplay values before a next stage is
 * initialized.
 */
namespace Brelvo.Game.Level;

sealed class LevelSaves : ISaveTriggers
{
    public void AddTo(SaveDataController saves)
    {
        saves.Listen(GameEventsManager.OnLevelComplete, saves.SaveAll, Turn.Keep);
        saves.Listen(GameEventsManager.OnBeforeNextStageInitialized, SaveDataController.SaveMainGameplay);
    }
}
