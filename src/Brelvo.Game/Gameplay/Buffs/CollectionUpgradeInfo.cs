using Brelvo.Game.Items;

namespace Brelvo.Game.Gameplay.Buffs;

/// <summary>What the laboratory can make of one collection. The level that it has reached lies in the save.</summary>
public sealed class CollectionUpgradeInfo
{
    const int NoPrice = 9999999;

    public ItemCollectionName CollectionName { get; init; }
    public string LocalizationNameKey { get; init; } = "";
    public int MaxLevel { get; init; } = 3;
    public List<BuffValue> BuffLevel1Values { get; init; } = [];
    /// <summary>On top of those of the first level.</summary>
    public List<BuffValue> BuffLevel2Values { get; init; } = [];
    public MegaBuffType Level3MegaBuff { get; init; } = MegaBuffType.ShowSimpleSecrets;
    /// <summary>Coins for each step, from level 0 on.</summary>
    public int[] Prices { get; init; } = [100000, 250000, 500000];

    /// <summary>For each step from level 0 on: what its cells ask for.</summary>
    public List<SkinDifficultyCraftType>[] Recipe { get; init; } = [[], [], []];

    public int GetCurrentLevel() => SaveLaboratoryValues.COLLECTIONS_LEVEL.GetValueOrDefault((int)CollectionName);
    public string GetCurrentLevelString() => Utilities.GetRomanianNumber(GetCurrentLevel());
    public bool IsMaxLevel() => GetCurrentLevel() == MaxLevel;

    public int GetPriceByLevel(int level) => level >= 0 && level < Prices.Length ? Prices[level] : NoPrice;
    /// <summary>As owners of the premium pass pay it.</summary>
    public int GetPriceWithVipByLevel(int level) => level >= 0 && level < Prices.Length ? (int)(Prices[level] * PremiumPlan.All.Upgrades) : NoPrice;
    public int GetCurrentLevelPrice() => GetPriceByLevel(GetCurrentLevel());
    public int GetCurrentLevelPriceWithVip() => GetPriceWithVipByLevel(GetCurrentLevel());

    /// <summary>What the designers did wrong.</summary>
    public IEnumerable<string> DebugValidateRecipe()
    {
        if (Recipe.Length != MaxLevel || Recipe.Any(r => r.Count != SkinDifficultyCraftType.Cells)) yield return "Recipe Cell Difficulties levels must be 7!";
    }

    /// <summary>The buffs in force at the level that is reached.</summary>
    public IEnumerable<BuffValue> CurrentBuffs() => GetCurrentLevel() switch
    {
        < 1 => [],
        1 => BuffLevel1Values,
        _ => BuffLevel1Values.Concat(BuffLevel2Values),
    };
}
