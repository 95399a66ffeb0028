namespace Brelvo.Game.Cases;

sealed class CaseSaves : ISaveTriggers
{
    public void AddTo(SaveDataController saves)
    {
        saves.Listen(CaseInventory.OnAddCase, _ => saves.SaveEquipment());
        saves.Listen(CaseInventory.OnOpenCase, _ => saves.SaveEquipment());
        saves.Listen(CaseInventory.OnOpenMultipleCase, (_, _) => saves.SaveEquipment());
    }
}
