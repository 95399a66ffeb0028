/*
 * Has the whole save written when a mini game reports a step such as an exchange, an ascent or the
 * end of a stonks round, and returns open stakes at the first read.
 */
using Brelvo.Game.MiniGames.Betting;
using Brelvo.Game.MiniGames.Deposits;
using Brelvo.Game.MiniGames.Laboratory;

namespace Brelvo.Game.MiniGames;

sealed class MiniGameSaves : ISaveTriggers, ISaveReader
{
    /// <summary>
    /// Static, so it holds for every instance until the program ends, and a second Read returns no
    /// stakes.
    /// </summary>
    static bool _isRead;

    public void Read()
    {
        if (!_isRead) StonksBetCalculator.ReturnOpenStakes(); // later a bet may be running
        _isRead = true;
    }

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
