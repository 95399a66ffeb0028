/*
 * Runs the table on which items are used up to raise a collection or an artifact by a level. One
 * LaboratoryRecipes serves both, and _isArtifacts decides whose recipe lies in it. A change of
 * subject goes through UpdateRecipe, which empties the cells, while Show only redraws and keeps
 * what was placed. Upgrade passes the recipes to UpgradeCollection or to
 * ArtifactsLaboratoryController; both return false before they have written anything.
 */
using Brelvo.Game.Cases;
using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Items;
using Brelvo.Game.MiniGames.Windows;
using Brelvo.Game.Services;

namespace Brelvo.Game.MiniGames.Laboratory;

/// <summary>The laboratory's table: research of a collection, or an artifact.</summary>
public sealed class LaboratoryController : MainWindowAddressable
{
    public static readonly GameEvent OnCollectionUpgraded = new();

    readonly LaboratoryRecipes _recipes = new();
    /// <summary>
    /// Null until Initialize has run, which must therefore come before the first UpdateRecipe.
    /// </summary>
    CollectionUpgradeInfo _currentUpgrade = null!;
    ArtifactInformation _currentArtifact = ArtifactsController.AllArtifacts[0];
    bool _isArtifacts;

    LaboratorySection Window => (LaboratorySection)Section;

    /// <summary>Begins with what the player holds in his hand.</summary>
    public override void Initialize()
    {
        _currentUpgrade = UpgradeCollectionsInformation.Asset.GetCollectionUpgradeInfo(InventoryHelper.GetSkinInfoByID(
            SaveManager.EQUIPED_SKIN_ID, SkinItemType.Knife).CollectionName);
        // Kind 1 is artifacts, and any other number means collections.
        Window.OnKind = kind => { _isArtifacts = kind == 1; UpdateRecipe(); };
        Window.OnChange = () => MenuWindowsLoader.Open<ChooseCollectionMenu>();
        Window.OnBuffs = MenuEventsManager.OpenPlayerBuffsWindow;
        // Needs the id of an existing artifact: null would pass here and only fail in
        // UpdateRecipe.
        Window.OnArtifact = id => { _currentArtifact = ArtifactsController.GetArtifactByID(id)!; UpdateRecipe(); };
        // Only Show, as UpdateRecipe would take out again what was just placed.
        Window.Recipe.OnCell = cell => { _recipes.ChooseItem(cell); Show(); };
        Window.OnMake = Upgrade;
    }

    protected override void OnEnable()
    {
        Listen(CurrencyWallet.OnCurrencyValueChanged, Show);
        // After these the player may own other items, so the placed ones are cleared and must be
        // chosen anew.
        Listen([Purchaser.OnBoughtProduct, InventoryKnives.OnInventoryLoaded, InventoryHands.OnInventoryLoaded], UpdateRecipe);
        // A new case changes only how many cases are counted, so the placed items may stay.
        Listen(CaseInventory.OnAddCase, _ => Show());
        UpdateRecipe();
    }

    public void ChooseCollection(CollectionUpgradeInfo collection)
    {
        (_currentUpgrade, _isArtifacts) = (collection, false);
        // While the page is closed only the choice is kept; OnEnable draws it later.
        if (Section.IsActive) UpdateRecipe();
    }

    void UpdateRecipe()
    {
        // For the same subject and level the seed in the save draws the same items again, so a
        // rebuild costs the player nothing but his placing.
        if (_isArtifacts) _recipes.UpdateRecipe(_currentArtifact); else _recipes.UpdateRecipe(_currentUpgrade);
        Show();
    }

    void Upgrade()
    {
        // A refusal ends here, without sounds and with the items still on the table.
        if (!(_isArtifacts ? ArtifactsLaboratoryController.Upgrade(_currentArtifact, _recipes) : UpgradeCollection(_currentUpgrade, _recipes))) return;
        Sounds.Play("Craft bt");
        Sounds.Play("Craft knife process");
        // The level has risen, so this lays out the next recipe, or an empty table after the last
        // level.
        UpdateRecipe();
    }

    /// <summary>Raises a collection by a level, for the items on the table and coins.</summary>
    public static bool UpgradeCollection(CollectionUpgradeInfo collection, LaboratoryRecipes recipes)
    {
        // Read before the level is written, since the price belongs to the level being left.
        var (level, price) = (collection.GetCurrentLevel(), PriceOf(collection));
        if (collection.IsMaxLevel()) return Refuse("collection level error!");
        if (!recipes.IsFull) return Refuse("collection upgrade failed!");
        if (!CurrencyWallet.IsEnoughMoney(price)) return Refuse("not enough money!");
        // Written first, so whoever reacts to the loss of items or coins already finds the new
        // level.
        SaveLaboratoryValues.COLLECTIONS_LEVEL[(int)collection.CollectionName] = level + 1;
        recipes.TakeItems();
        // Labelled with the level before the rise: collection 3 going from 1 to 2 is spent as
        // lab_upgrade_3_1.
        CurrencyWallet.SpendCurrency($"lab_upgrade_{(int)collection.CollectionName}_{level}", price);
        OnCollectionUpgraded.Raise();
        return true;
    }

    /// <summary>The window's button is only there for what can be made, so who comes here has gone around it.</summary>
    internal static bool Refuse(string why)
    {
        Log.Error(why);
        return false;
    }

    /// <summary>
    /// The one price that is checked and paid; Show gives the window both, so that they can stand
    /// side by side.
    /// </summary>
    static int PriceOf(CollectionUpgradeInfo collection) =>
        SaveManager.IS_PREMIUM_BOUGHT ? collection.GetCurrentLevelPriceWithVip() : collection.GetCurrentLevelPrice();

    void Show()
    {
        // Artifacts are paid for with cases, so their views carry the cases owned and needed, and
        // no coin price is handed over.
        if (_isArtifacts) Window.Show([.. ArtifactsController.AllArtifacts.Select(View)], _currentArtifact.ID, _recipes.Cells);
        else
            Window.Show(
                ResearchView.Of(_currentUpgrade), _recipes.Cells, _currentUpgrade.GetCurrentLevelPrice(),
                _currentUpgrade.GetCurrentLevelPriceWithVip());
    }

    static ArtifactView View(ArtifactInformation artifact) => new(
        artifact.ID, artifact.Icon, artifact.ItemName, artifact.LocalizationDescription, artifact.GetLevel(),
        artifact.CaseCost, artifact.CaseCountUpgradeCost, CaseInventory.CountCasesInInventoryByID(artifact.CaseCost.ID));
}
