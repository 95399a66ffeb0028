using System.Collections;
using Brelvo.Game.Cases;
using Brelvo.Game.Hub;
using Brelvo.Game.Hud.Tutorials;
using Brelvo.Game.Items;
using Brelvo.Game.Level;
using Brelvo.Game.Menu;
using Brelvo.Game.MiniGames;
using Brelvo.Game.Rewards;
using Brelvo.Game.Services;

namespace Brelvo.Game.Core.Saves;

/// <summary>
/// Turns what happens in the game into saves, so that a feature only has to tell its event. It also decides when the cloud
/// gets a copy: with every sixth save worth one, and at once after something precious.
/// </summary>
public class SaveDataController : Component
{
    const int RequestsForCloud = 5, Forced = 99;

    /// <summary>The save file is being written for the cloud too.</summary>
    public static readonly GameEvent OnSaveToCloud = new();

    static int _saveToCloudCounter;

    public bool _autoSaveEnabled;
    public float _autoSaveRepeatDelay = 60;

    protected override void OnEnable()
    {
        // Items and cases
        Listen(InventoryKnives.OnDropItem, SaveAfterDropItem);
        Listen(InventoryHands.OnDropItem, SaveAfterDropItem);
        Listen(InventoryHands.OnDropItem, _ => SaveCloud());
        Listen(MenuEventsManager.OnDropItems, _ => SaveAfterDropItem(null));
        Listen(InventoryKnives.OnEquip, SaveManager.SaveEquipment);
        Listen(InventoryHands.OnEquipChanged, SaveManager.SaveEquipment);
        Listen(CraftInventory.OnCrafted, SaveAll);
        Listen(CaseInventory.OnAddCase, _ => SaveEquipment());
        Listen(CaseInventory.OnOpenCase, _ => SaveEquipment());
        Listen(CaseInventory.OnOpenMultipleCase, (_, _) => SaveEquipment());
        Listen(MenuEventsManager.OnViewItemClose, SaveManager.SaveAllDatas);

        // The run
        Listen(GameEventsManager.OnLevelComplete, SaveAll);
        Listen(GameEventsManager.OnBeforeNextStageInitialized, SaveMainGameplay);
        Listen(GameplayTutorial.OnTutorialComplete, _ => SaveTutorial());

        // Coming and going
        Listen(SceneLoader.OnStartLoadScene, SaveAll);
        Listen(MenuEventsManager.OnExit, SaveAll);
        Listen(SettingsSetup.OnUpdatedSettings, UpdatedSettings);
        Listen(GDPRConsentView.OnConsentDialogClosed, SaveManager.SaveAllDatas);

        // The shop; a purchase counts twice for the cloud
        Listen(Purchaser.OnBoughtProduct, SaveAll);
        Listen(Purchaser.OnBoughtProduct, SaveAll);
        Listen(Purchaser.OnBuyPremiumPass, SaveAll);
        Listen(ShareController.OnShared, SaveManager.SaveOther);
        Listen(GiftPromotionalCodeCreatorWindow.OnCreatedGiftPromoCode, ForceSaveInCloud);

        // Rewards
        Listen(MenuEventsManager.OnMenuLevelRewardComplete, SaveManager.SaveAllDatas);
        Listen(MenuEventsManager.OnCompletionRewardComplete, SaveMainGameplay);
        Listen(MenuEventsManager.OnDailyRewardClaimed, _ => SaveAll());
        Listen(PeriodicCurrencyReward.OnTakeDailyReward, SaveManager.SaveAllDatas);

        // Mini games and the hub area
        Listen(MenuEventsManager.OnExchange, _ => SaveAll());
        Listen(MenuEventsManager.OnAscent, SaveAll);
        Listen(MenuEventsManager.OnStopStonks, _ => SaveAll());
        Listen(MenuEventsManager.OnItemSold, SaveManager.SaveAllDatas);
        Listen(DepositHandler.OnOpenDeposit, SaveAll);
        Listen(LaboratoryController.OnCollectionUpgraded, SaveAll);
        Listen(Polygon.OnBoughtUpgrade, _ => SaveAll());
        Listen(QuestManager.OnCompleteAndWrote, _ => SaveAll());
        Listen(QuestManager.OnNextPersistentStepAndWrote, (_, _) => SaveAll());

        if (_autoSaveEnabled) Run(AutoSave());
    }

    IEnumerator AutoSave()
    {
        while (true)
        {
            yield return Wait.Seconds(_autoSaveRepeatDelay);
            SaveAll();
        }
    }

    public void SaveAll()
    {
        SaveManager.SaveAllDatas();
        MarkCatalogue();
        SaveCloud();
    }

    public void SaveEquipment()
    {
        SaveMultiplayerValues.Save();
        SaveManager.SaveShop();
        SaveManager.SaveEquipment();
        SaveManager.SaveRewards();
        SaveManager.SaveCachedFile();
    }

    public void SaveTutorial()
    {
        SaveManager.SaveTutorial();
        MarkCatalogue();
        SaveCloud();
    }

    public static void SaveMainGameplay()
    {
        SaveManager.SaveGameplay();
        SaveManager.SaveRewards();
        SaveRewardsValues.Save();
        SaveManager.SaveStatistics();
        SaveManager.SaveShop();
        SaveManager.SaveOther();
        SaveMultiplayerValues.Save();
        SaveManager.SaveCachedFile();
        MarkCatalogue();
        SaveCloud();
    }

    /// <summary>A single precious item is worth a cloud copy at once; of several together none is.</summary>
    public void SaveAfterDropItem(SkinInfo? skinInfo)
    {
        SaveEquipment();
        if (skinInfo is { SkinItemRarity: SkinItemRarity.ExceedinglyRare or SkinItemRarity.Prime }) ForceCloud();
        MarkCatalogue();
    }

    public void ForceSaveInCloud()
    {
        SaveManager.SaveAllDatas();
        ForceCloud();
    }

    // While the menu still starts, it brings the stored settings into force itself.
    public void UpdatedSettings() { if (MenuController.InstanceOrNone is { IsLoaded: true }) SaveManager.SaveAllDatas(); }

    static void MarkCatalogue() => LevelsHandler.InstanceOrNone?.MarkDataDirty();

    static void ForceCloud()
    {
        _saveToCloudCounter = Forced;
        SaveCloud();
        SaveManager.SaveCachedFile();
    }

    /// <summary>One more save worth a cloud copy. During play and loads the copy waits.</summary>
    public static void SaveCloud()
    {
        if (_saveToCloudCounter < RequestsForCloud) _saveToCloudCounter++;
        else if (SceneLoader.InstanceOrNone is not { IsLoadingScene: true } && GameProcess.InstanceOrNone is not { IsGameProcessPlaying: true })
        {
            SaveManager.NeedToSaveToCloud = true;
            _saveToCloudCounter = 0;
        }
        DebugLog.Write($"save to cloud counter: {_saveToCloudCounter}");
    }
}
