/*
 * Carries the menu's signals: loading, rewards, items and cases, mini games and windows to open.
 * Code that wants something to happen calls a method, which raises the event declared beside it,
 * and the windows and systems that listen do the work. Only ViewItem has a condition; the others
 * pass their arguments on unchecked. Nothing is remembered here, so an event says that something
 * happened now and can't be asked about later.
 */
using Brelvo.Game.Cases;
using Brelvo.Game.Items;
using Brelvo.Game.Level;
using Brelvo.Game.Level.Goals;
using Brelvo.Game.MiniGames;

namespace Brelvo.Game.Core;

/// <summary>Everything that happens in the menu.</summary>
public static class MenuEventsManager
{
    // Menu start-up, app and level start
    public static readonly GameEvent OnMenuStartLoading = new();
    public static void StartLoading() => OnMenuStartLoading.Raise();
    public static readonly GameEvent OnMenuLoaded = new();
    /// <summary>
    /// Start of loading and end of loading are two calls, and nothing checks that they come in
    /// pairs or in order.
    /// </summary>
    public static void MenuLoad() => OnMenuLoaded.Raise();
    public static readonly GameEvent OnMenuLevelInstantiate = new();
    public static void MenuLevelInstantiate() => OnMenuLevelInstantiate.Raise();
    public static readonly GameEvent OnExit = new();
    /// <summary>
    /// Only announces the wish to leave; nothing is closed or saved in this method.
    /// </summary>
    public static void ExitGame() => OnExit.Raise();
    public static readonly GameEvent OnStartAppUpdate = new();
    public static void StartAppUpdate() => OnStartAppUpdate.Raise();
    public static readonly GameEvent OnShareButtonClick = new();
    public static void ShareButtonClick() => OnShareButtonClick.Raise();
    public static readonly GameEvent OnStartLevel = new();
    /// <summary>
    /// Carries no level, so the choice has to be stored where listeners can read it before this is
    /// called.
    /// </summary>
    public static void StartLevel() => OnStartLevel.Raise();
    public static readonly GameEvent OnStartStageChanged = new();
    public static void ChangeStartStage() => OnStartStageChanged.Raise();

    // Rewards and bonuses
    public static readonly GameEvent OnMenuLevelRewardComplete = new();
    public static void MenuLevelRewardComplete() => OnMenuLevelRewardComplete.Raise();
    public static readonly GameEvent<MenuLevelRewardInformation> OnMenuLevelRewardCompleteWithInfo = new();
    /// <summary>
    /// Doesn't raise the plain OnMenuLevelRewardComplete. Listeners of that one hear nothing unless
    /// MenuLevelRewardComplete is called too.
    /// </summary>
    public static void MenuLevelRewardCompleteWithInfo(MenuLevelRewardInformation rewardInformation) => OnMenuLevelRewardCompleteWithInfo.Raise(rewardInformation);
    public static readonly GameEvent OnCompletionRewardComplete = new();
    public static void CompletionRewardComplete() => OnCompletionRewardComplete.Raise();
    public static readonly GameEvent<int> OnDailyRewardClaimed = new();
    /// <summary>
    /// The day isn't checked for its range or for having been claimed already; that is up to the
    /// caller.
    /// </summary>
    public static void DailyRewardClaimed(int day) => OnDailyRewardClaimed.Raise(day);
    public static readonly GameEvent OnTakeDailyBonus = new();
    public static void TakeDailyBonus() => OnTakeDailyBonus.Raise();
    public static readonly GameEvent OnTakeMainDailyBonus = new();
    /// <summary>
    /// The main bonus has its own event and doesn't raise OnTakeDailyBonus.
    /// </summary>
    public static void TakeMainDailyBonus() => OnTakeMainDailyBonus.Raise();
    public static readonly GameEvent OnPremiumNeed = new();
    /// <summary>
    /// Doesn't ask DebugParameters.NeedsPass: the caller has to find out first whether the pass is
    /// missing.
    /// </summary>
    public static void PremiumNeed() => OnPremiumNeed.Raise();
    public static readonly GameEvent OnUpdateShowcase = new();
    public static void UpdateShowcase() => OnUpdateShowcase.Raise();

    // Items, cases and patterns
    /// <summary>Items are looked at in the menu only.</summary>
    public static readonly GameEvent<SkinInfo> OnViewItem = new();
    /// <summary>
    /// During a game scene the call is dropped without a word: nothing is returned or thrown, so a
    /// caller can't tell that no view was opened.
    /// </summary>
    public static void ViewItem(SkinInfo skinInfo) { if (!GameController.IsGameScene) OnViewItem.Raise(skinInfo); }
    public static readonly GameEvent OnViewItemClose = new();
    /// <summary>
    /// Has no condition like that of ViewItem, and ViewPattern3D raises it too when its active time
    /// ends. Listeners must therefore bear a close without an OnViewItem before it.
    /// </summary>
    public static void ViewItemClose() => OnViewItemClose.Raise();
    public static readonly GameEvent<SkinInfo> OnBackViewItem = new();
    /// <summary>
    /// Not held back in a game scene, unlike ViewItem.
    /// </summary>
    public static void BackViewItem(SkinInfo skinInfo) => OnBackViewItem.Raise(skinInfo);
    public static readonly GameEvent<PlatformPatternInventoryItem> OnViewPatternItem = new();
    public static void ViewPatternItem(PlatformPatternInventoryItem patternInventoryItem) => OnViewPatternItem.Raise(patternInventoryItem);
    public static readonly GameEvent<List<SkinInfo>> OnDropItems = new();
    /// <summary>
    /// One call stands for the whole drop, however many items it holds.
    /// </summary>
    public static void DropItems(List<SkinInfo> drop) => OnDropItems.Raise(drop);
    public static readonly GameEvent<SkinInfo> OnItemWasRemove = new();
    /// <summary>
    /// Tells of a removal but removes nothing itself.
    /// </summary>
    public static void ItemWasRemove(SkinInfo skinInfo) => OnItemWasRemove.Raise(skinInfo);
    public static readonly GameEvent<Item> OnSelectItemOptions = new();
    public static void SelectItemOptions(Item item) => OnSelectItemOptions.Raise(item);
    public static readonly GameEvent OnUpdateFavoritesEquipment = new();
    /// <summary>
    /// Equipment, cases and patterns have separate events without arguments. A listener learns only
    /// that its kind changed and must read the favourites again.
    /// </summary>
    public static void UpdateFavoritesEquipment() => OnUpdateFavoritesEquipment.Raise();
    public static readonly GameEvent OnUpdateFavoritesCases = new();
    public static void UpdateFavoritesCases() => OnUpdateFavoritesCases.Raise();
    public static readonly GameEvent OnUpdateFavoritesPatterns = new();
    public static void UpdateFavoritesPatterns() => OnUpdateFavoritesPatterns.Raise();
    public static readonly GameEvent<int, Material, int> OnChangedHandsMaterialShaderSettings = new();
    /// <summary>
    /// The id tells listeners whose material this is, so one that shows another item can ignore the
    /// call. The flag is handed on as it is.
    /// </summary>
    public static void ChangeHandsMaterialSettings(int itemID, Material newMaterial, int flag) => OnChangedHandsMaterialShaderSettings.Raise(itemID, newMaterial, flag);
    public static readonly GameEvent<int, Material> OnChangedKnifeMaterialShaderSettings = new();
    public static void ChangeKnifeMaterialSettings(int itemID, Material newMaterial) => OnChangedKnifeMaterialShaderSettings.Raise(itemID, newMaterial);
    public static readonly GameEvent<int, Material> OnChangedPatternMaterialShaderSettings = new();
    /// <summary>
    /// ViewPattern3D calls this at each change of its light dials, with the pattern's id and the
    /// material of the chosen colour. Listeners may therefore hear it many times in a row and
    /// should stay cheap.
    /// </summary>
    public static void ChangePatternMaterialSettings(int itemID, Material newMaterial) => OnChangedPatternMaterialShaderSettings.Raise(itemID, newMaterial);
    public static readonly GameEvent<CaseInfo> OnClickOpenCaseWindow = new();
    public static void OpenCaseWindow(CaseInfo caseInfo) => OnClickOpenCaseWindow.Raise(caseInfo);
    public static readonly GameEvent OnCaseOpenedAndItemCollected = new();
    /// <summary>
    /// Names no item; listeners that need the items themselves get them from OnDropItems.
    /// </summary>
    public static void CaseOpenedAndItemCollected() => OnCaseOpenedAndItemCollected.Raise();

    // Mini games
    public static readonly GameEvent<PointerEvent, double> OnClickIncome = new();
    /// <summary>
    /// The pointer event goes along with the income, so a listener can relate the sum to the touch
    /// that earned it.
    /// </summary>
    public static void PointerDownToClickerZone(PointerEvent touch, double income) => OnClickIncome.Raise(touch, income);
    public static readonly GameEvent<double> OnClickerIncomePerSecond = new();
    public static void ClickerIncomePerSecond(double income) => OnClickerIncomePerSecond.Raise(income);
    public static readonly GameEvent<string, int> OnUpgradeInClicker = new();
    public static void UpgradeInClicker(string upgradeID, int upgradeLevel) => OnUpgradeInClicker.Raise(upgradeID, upgradeLevel);
    public static readonly GameEvent<string, int> OnUpgradeInAscent = new();
    /// <summary>
    /// Has the same shape as the clicker's event but is a separate one, so equal ids in the two
    /// games can't be mixed up.
    /// </summary>
    public static void UpgradeInAscent(string upgradeID, int upgradeLevel) => OnUpgradeInAscent.Raise(upgradeID, upgradeLevel);
    public static readonly GameEvent<List<MiniGamesUpgradeInformation>> OnUpdateClickerUpgrades = new();
    /// <summary>
    /// Hands over a whole list, where UpgradeInClicker names a single upgrade and its level.
    /// Neither raises the other's event.
    /// </summary>
    public static void UpdateClickerUpgrades(List<MiniGamesUpgradeInformation> upgrades) => OnUpdateClickerUpgrades.Raise(upgrades);
    public static readonly GameEvent<List<AscentUpgrade>> OnUpdateAscentUpgrades = new();
    public static void UpdateAscentUpgrades(List<AscentUpgrade> upgrades) => OnUpdateAscentUpgrades.Raise(upgrades);
    public static readonly GameEvent OnAscent = new();
    public static void Ascent() => OnAscent.Raise();
    public static readonly GameEvent OnStartNewAscent = new();
    /// <summary>
    /// A new ascent is told apart from Ascent, and calling one doesn't raise the other.
    /// </summary>
    public static void NewAscent() => OnStartNewAscent.Raise();
    public static readonly GameEvent<int> OnExchange = new();
    public static void Exchange(int value) => OnExchange.Raise(value);
    public static readonly GameEvent OnStartStonks = new();
    public static void StartStonks() => OnStartStonks.Raise();
    public static readonly GameEvent<float> OnStopStonks = new();
    /// <summary>
    /// The multiplier is known only at the end, so the start carries none. No check is made that
    /// StartStonks came before.
    /// </summary>
    public static void StopStonks(float multiplier) => OnStopStonks.Raise(multiplier);
    public static readonly GameEvent OnItemSold = new();
    /// <summary>
    /// Doesn't say which item was sold, unlike PutItemInCollection. Listeners can only refresh what
    /// they show.
    /// </summary>
    public static void SoldItem() => OnItemSold.Raise();
    public static readonly GameEvent<SkinInfo> OnPutItemInCollection = new();
    public static void PutItemInCollection(SkinInfo item) => OnPutItemInCollection.Raise(item);

    // Windows to open and tutorials
    public static readonly GameEvent OnOpenOffersWindow = new();
    /// <summary>
    /// Like the other methods here that open windows, it only asks: the window appears through
    /// whoever listens.
    /// </summary>
    public static void OpenOffersWindow() => OnOpenOffersWindow.Raise();
    public static readonly GameEvent OnOpenDailyRewards = new();
    public static void OpenDailyRewardsWindow() => OnOpenDailyRewards.Raise();
    public static readonly GameEvent OnOpenStatisticsWindow = new();
    public static void OpenStatisticsWindow() => OnOpenStatisticsWindow.Raise();
    public static readonly GameEvent OnOpenPromotionalCodeWindow = new();
    public static void OpenPromotionalCodeWindow() => OnOpenPromotionalCodeWindow.Raise();
    public static readonly GameEvent OnOpenGiftPromotionalCodeCreatorWindow = new();
    public static void OpenGiftPromotionalCodeCreatorWindow() => OnOpenGiftPromotionalCodeCreatorWindow.Raise();
    public static readonly GameEvent<string> OnOpenSwipeMenu = new();
    /// <summary>
    /// The menu is picked by its name as text, so the compiler won't notice a misspelt or renamed
    /// one.
    /// </summary>
    public static void OpenSwipeMenu(string menuName) => OnOpenSwipeMenu.Raise(menuName);
    public static readonly GameEvent<SkinInfo> OnOpenCraftWindowWithItem = new();
    public static void OpenCraftWindowWithItem(SkinInfo skinInfo) => OnOpenCraftWindowWithItem.Raise(skinInfo);
    public static readonly GameEvent<SkinInfo> OnOpenSellWindowWithItem = new();
    /// <summary>
    /// Brings the item along, so the window can open with it already chosen.
    /// </summary>
    public static void OpenSellWindowWithItem(SkinInfo skinInfo) => OnOpenSellWindowWithItem.Raise(skinInfo);
    public static readonly GameEvent OnOpenItemCollectorGame = new();
    public static void OpenItemCollectorMiniGame() => OnOpenItemCollectorGame.Raise();
    public static readonly GameEvent OnOpenPlayerBuffsWindow = new();
    public static void OpenPlayerBuffsWindow() => OnOpenPlayerBuffsWindow.Raise();
    public static readonly GameEvent OnOpenFirstOpenGameTutorial = new();
    public static void OpenFirstOpenGameTutorial() => OnOpenFirstOpenGameTutorial.Raise();
    public static readonly GameEvent OnStartFirstOpenGameTutorial = new();
    /// <summary>
    /// Opening the tutorial and starting it are two steps, each with its own call.
    /// </summary>
    public static void StartFirstOpenGameTutorial() => OnStartFirstOpenGameTutorial.Raise();
    public static readonly GameEvent<string, int> OnWalkthroughProgress = new();
    /// <summary>
    /// Takes whole percents, so half way is 50 and not 0.5. The value isn't clamped here.
    /// </summary>
    public static void WalkthroughProgressInPercents(string name, int value) => OnWalkthroughProgress.Raise(name, value);
}
