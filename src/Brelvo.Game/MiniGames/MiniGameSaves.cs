using Brelvo.Game.MiniGames.Deposits;
using Brelvo.Game.MiniGames.Laboratory;

namespace Brelvo.Game.MiniGames;

sealed class MiniGameSaves : ISaveTriggers
{
    public void AddTo(SaveDataController saves)
    {
        saves.Listen(MenuEventsManager.OnExchange, _ => saves.SaveAll());
        saves.Listen(MenuEventsManager.OnAscent, saves.SaveAll);
        saves.Listen(MenuEventsManager.OnStopStonks, _ => saves.SaveAll());
        saves.Listen(MenuEventsManager.OnPutItemInCollection, _ => saves.SaveAll());
        saves.Listen([DepositHandler.OnOpenDeposit, DepositHandler.OnClaimDeposit, DepositHandler.OnPickUpEarlyDeposit], saves.SaveAll);
        saves.Listen(LaboratoryController.OnCollectionUpgraded, saves.SaveAll);
    }
}
