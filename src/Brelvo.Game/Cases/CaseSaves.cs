/*
 * Joins cases and platform patterns to the save. Read puts the loaded lists in order, and AddTo
 * makes their events write the equipment out again.
 */
namespace Brelvo.Game.Cases;

sealed class CaseSaves : ISaveTriggers, ISaveReader
{
    public void Read()
    {
        CaseInventory.Initialize();
        // Edits the saved pattern list in place: ids without a pattern go, and an empty list gets
        // the first patterns.
        PlatformPatterns.Initialize();
        CaseOpener.GetRewardAfterScroll(false); // the program ended while a reel ran
    }

    public void AddTo(SaveDataController saves)
    {
        saves.Listen(CaseInventory.OnAddCase, _ => saves.SaveEquipment());
        saves.Listen(CaseInventory.OnOpenCase, _ => saves.SaveEquipment());
        saves.Listen(CaseInventory.OnOpenMultipleCase, (_, _) => saves.SaveEquipment());
        saves.Listen(PlatformPatternsInventory.OnCollectItem, _ => saves.SaveEquipment());
        saves.Listen(PlatformPatterns.OnEquipItem, saves.SaveEquipment);
        saves.Listen([MenuEventsManager.OnUpdateFavoritesCases, MenuEventsManager.OnUpdateFavoritesPatterns], SaveManager.SaveEquipment);
    }
}
