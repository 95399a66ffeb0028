using Brelvo.Game.Gameplay.Buffs;
using Brelvo.Game.Items;
using Brelvo.Game.MiniGames.Windows;

namespace Brelvo.Game.MiniGames.Laboratory;

/// <summary>
/// The seven items that lie on the laboratory's table. Which ones a recipe asks for is drawn from a number that each save has for itself,
/// so it stays the same for ever. One copy fills one cell.
/// </summary>
public sealed class LaboratoryRecipes
{
    const int LeastSeed = 151352, MostSeed = 285329577;

    readonly List<SkinInfo> _items = [];
    readonly HashSet<int> _chosen = [];

    /// <summary>What the cells ask for, each with how it stands.</summary>
    public List<(SkinInfo Item, RecipeState State)> Cells => [.. _items.Select((item, i) => (item, StateOf(i)))];
    public bool IsFull => _items.Count > 0 && _chosen.Count == _items.Count;

    /// <summary>For the next level; there is none after the last.</summary>
    public void UpdateRecipe(CollectionUpgradeInfo collection)
    {
        int level = collection.GetCurrentLevel();
        InitializeCells(level < collection.Recipe.Length ? collection.Recipe[level] : [], (int)collection.CollectionName, level);
    }

    public void UpdateRecipe(ArtifactInformation artifact)
    {
        int level = artifact.GetLevel();
        InitializeCells(level < ArtifactInformation.Crafted ? artifact.CellDifficultiesLevel1 : [], (int)artifact.Type, level);
    }

    void InitializeCells(List<SkinDifficultyCraftType> recipe, int subject, int level)
    {
        _chosen.Clear();
        _items.Clear();
        if (SaveLaboratoryValues.RECIPES_SEED == 0) SaveLaboratoryValues.RECIPES_SEED = Chance.Range(LeastSeed, MostSeed);
        var dice = new Random(unchecked(SaveLaboratoryValues.RECIPES_SEED + subject * (level + 1001)));
        foreach (var cell in recipe) _items.Add(cell.RecipeSkinInfo ?? Draw(cell.Difficulty, dice));
    }

    // No item twice, as long as there are others.
    SkinInfo Draw(SkinDifficulty difficulty, Random dice)
    {
        var all = ItemsInformationController.Asset.GetCombinedSkinInfosByDifficultyForRecipe(difficulty);
        var pool = all.FindAll(i => !_items.Contains(i));
        if (pool.Count == 0) { Log.Error($" Skin info list is too little! {difficulty}"); pool = all; }
        return pool[dice.Next(pool.Count)];
    }

    RecipeState StateOf(int cell)
    {
        if (_chosen.Contains(cell)) return RecipeState.Placed;
        return InventoryHelper.GetNumberOfSkins(_items[cell]) > _chosen.Count(c => _items[c] == _items[cell]) ? RecipeState.Ready : RecipeState.Missing;
    }

    /// <summary>Puts the item in, or takes it out again.</summary>
    public void ChooseItem(int cell)
    {
        switch (StateOf(cell))
        {
            case RecipeState.Ready: _chosen.Add(cell); Sounds.Play("Item put in craft"); break;
            case RecipeState.Placed: _chosen.Remove(cell); Sounds.Play("Unequip from craft"); break;
        }
    }

    /// <summary>What lies in the cells is used up. Crafting must know which unique items will never come back.</summary>
    public void TakeItems()
    {
        foreach (var item in _items.ToArray())
        {
            if (item.Unique && !SaveLaboratoryValues.USED_UNIQUE_ITEMS_IDS.Contains(item.ID)) SaveLaboratoryValues.USED_UNIQUE_ITEMS_IDS.Add(item.ID);
            Inventory.Of(item.SkinItemType).RemoveSkinWithoutReloadInventory(item.ID);
        }
        _chosen.Clear();
        foreach (var type in Enum.GetValues<SkinItemType>()) Inventory.Of(type).ReloadInventoryData();
    }
}
