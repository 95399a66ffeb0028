/*
 * Ties saving to game events: a closed consent dialog and a first share call SaveManager directly,
 * while purchases go through the SaveDataController that is passed in.
 */
using Brelvo.Game.Services.Adverts;

namespace Brelvo.Game.Services;

sealed class ServiceSaves : ISaveTriggers
{
    public void AddTo(SaveDataController saves)
    {
        saves.Listen(GDPRConsentView.OnConsentDialogClosed, SaveManager.SaveAllDatas);
        // A purchase counts twice for the cloud.
        saves.Listen(Purchaser.OnBoughtProduct, saves.SaveAll);
        saves.Listen(Purchaser.OnBoughtProduct, saves.SaveAll);
        saves.Listen(Purchaser.OnBuyPremiumPass, saves.SaveAll);
        saves.Listen(ShareController.OnShared, SaveManager.SaveOther);
    }
}
