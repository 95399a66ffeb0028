/*
 * Lets parts of the menu call on each other without holding references. Each event stands beside a
 * method that raises it: listeners subscribe to the field, callers use the method. MenuUIControl,
 * for one, turns many of these calls into opened windows and pages. The events are static and so
 * outlive the menu's objects, and the methods do no work of their own beyond building or checking
 * what they pass on.
 */
using Brelvo.Game.Cases;
using Brelvo.Game.Items;
using Brelvo.Game.Level;

namespace Brelvo.Game.Core;

/// <summary>Everything that happens in the menu; each feature keeps its own part of it.</summary>
public static partial class MenuEventsManager
{
    public static readonly GameEvent OnMenuStartLoading = new();
    public static void StartLoading() => OnMenuStartLoading.Raise();
    public static readonly GameEvent OnMenuLoaded = new();
    /// <summary>
    /// MenuController.Load sets IsLoaded before it calls this, so listeners already read true. The
    /// canvas may still refuse clicks then, because it is released only after all steps of the
    /// start have run.
    /// </summary>
    public static void MenuLoad() => OnMenuLoaded.Raise();
    public static readonly GameEvent OnMenuLevelInstantiate = new();
    /// <summary>
    /// MenuPolygonController raises it once the harbour's stage is initialized and coloured, so
    /// listeners can rely on the stage being there.
    /// </summary>
    public static void MenuLevelInstantiate() => OnMenuLevelInstantiate.Raise();
    public static readonly GameEvent OnExit = new();
    /// <summary>
    /// Only announces the wish to leave; nothing is closed here.
    /// </summary>
    public static void ExitGame() => OnExit.Raise();
    public static readonly GameEvent OnStartAppUpdate = new();
    public static void StartAppUpdate() => OnStartAppUpdate.Raise();
    public static readonly GameEvent OnShareButtonClick = new();
    public static void ShareButtonClick() => OnShareButtonClick.Raise();
    public static readonly GameEvent OnStartLevel = new();
    /// <summary>
    /// Carries no level, so a listener has to learn from elsewhere which one is meant.
    /// </summary>
    public static void StartLevel() => OnStartLevel.Raise();
    public static readonly GameEvent OnStartStageChanged = new();
    public static void ChangeStartStage() => OnStartStageChanged.Raise();

    // Looking at items
    /// <summary>Items are looked at in the menu only. Without one the player looks at all that he wears.</summary>
    public static readonly GameEvent<SkinInfo?> OnViewItem = new();
    /// <summary>
    /// In a game scene the call is dropped without a word, so a caller can't count on a viewer
    /// opening. In the menu MenuUIControl hides the open windows first and then opens the viewer
    /// page.
    /// </summary>
    public static void ViewItem(SkinInfo? skinInfo) { if (!GameController.IsGameScene) OnViewItem.Raise(skinInfo); }
    public static readonly GameEvent OnViewItemClose = new();
    public static void ViewItemClose() => OnViewItemClose.Raise();
    public static readonly GameEvent<SkinInfo?> OnBackViewItem = new();
    public static void BackViewItem(SkinInfo? skinInfo) => OnBackViewItem.Raise(skinInfo);
    public static readonly GameEvent<PlatformSkinInformation> OnViewPatternItem = new();
    /// <summary>
    /// Unlike ViewItem it doesn't check the scene, and a pattern is required.
    /// </summary>
    public static void ViewPatternItem(PlatformSkinInformation pattern) => OnViewPatternItem.Raise(pattern);

    // Windows to open and tutorials
    public static readonly GameEvent OnOpenOffersWindow = new();
    public static void OpenOffersWindow() => OnOpenOffersWindow.Raise();
    public static readonly GameEvent OnOpenDailyRewards = new();
    public static void OpenDailyRewardsWindow() => OnOpenDailyRewards.Raise();
    public static readonly GameEvent OnOpenStatisticsWindow = new();
    public static void OpenStatisticsWindow() => OnOpenStatisticsWindow.Raise();
    public static readonly GameEvent OnOpenPromotionalCodeWindow = new();
    public static void OpenPromotionalCodeWindow() => OnOpenPromotionalCodeWindow.Raise();
    public static readonly GameEvent OnOpenGiftPromotionalCodeCreatorWindow = new();
    public static void OpenGiftPromotionalCodeCreatorWindow() => OnOpenGiftPromotionalCodeCreatorWindow.Raise();
    /// <summary>The same with the gift already chosen.</summary>
    public static readonly GameEvent<PromotionalCode> OnGive = new();
    /// <summary>
    /// Packs both values into one PromotionalCode, which MenuUIControl hands to Choose after
    /// opening the creator window.
    /// </summary>
    public static void Give(PromotionalCodeRewardType type, int id) => OnGive.Raise(new(type, id));
    public static readonly GameEvent<string> OnOpenSwipeMenu = new();
    public static void OpenSwipeMenu(string menuName) => OnOpenSwipeMenu.Raise(menuName);
    public static readonly GameEvent<SkinInfo> OnOpenCraftWindowWithItem = new();
    public static void OpenCraftWindowWithItem(SkinInfo skinInfo) => OnOpenCraftWindowWithItem.Raise(skinInfo);
    public static readonly GameEvent<SkinInfo> OnOpenSellWindowWithItem = new();
    public static void OpenSellWindowWithItem(SkinInfo skinInfo) => OnOpenSellWindowWithItem.Raise(skinInfo);
    /// <summary>The album, at this collection or where the player left it.</summary>
    public static readonly GameEvent<ItemCollectionName?> OnOpenItemCollectorGame = new();
    /// <summary>
    /// Without an argument listeners get null, which stands for no particular collection, so they
    /// must handle it.
    /// </summary>
    public static void OpenItemCollectorMiniGame(ItemCollectionName? collection = null) => OnOpenItemCollectorGame.Raise(collection);
    public static readonly GameEvent OnOpenPlayerBuffsWindow = new();
    public static void OpenPlayerBuffsWindow() => OnOpenPlayerBuffsWindow.Raise();
    public static readonly GameEvent OnOpenFirstOpenGameTutorial = new();
    public static void OpenFirstOpenGameTutorial() => OnOpenFirstOpenGameTutorial.Raise();
    public static readonly GameEvent OnStartFirstOpenGameTutorial = new();
    public static void StartFirstOpenGameTutorial() => OnStartFirstOpenGameTutorial.Raise();
    public static readonly GameEvent<string, int> OnWalkthroughProgress = new();
    /// <summary>
    /// The value goes out as given: 40 means 40 percent, and keeping to the range is up to the
    /// caller.
    /// </summary>
    public static void WalkthroughProgressInPercents(string name, int value) => OnWalkthroughProgress.Raise(name, value);
}
