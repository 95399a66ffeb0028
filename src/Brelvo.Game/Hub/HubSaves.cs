/*
 * Calls SaveAll whenever an upgrade is bought, a quest is completed or a quest reaches its next
 * persistent step.
 */
using Brelvo.Game.Hub.Quests;

namespace Brelvo.Game.Hub;

sealed class HubSaves : ISaveTriggers
{
    public void AddTo(SaveDataController saves)
    {
        saves.Listen(Polygon.OnBoughtUpgrade, _ => saves.SaveAll());
        saves.Listen(QuestManager.OnCompleteAndWrote, _ => saves.SaveAll());
        saves.Listen(QuestManager.OnNextPersistentStepAndWrote, (_, _) => saves.SaveAll());
    }
}
