using System.Text.Json;
using System.Text.Json.Serialization;
using Brelvo.Game.Items;
using Brelvo.Game.Level;

namespace Brelvo.Game.Cases;

/// <summary>One kind of case: what may be in it, how likely each rarity is, what it costs and who may buy it. Designers write them in data/cases.</summary>
public sealed class CaseInfo : IJsonOnDeserialized
{
    /// <summary>How a case is obtained: for its price, for its price by those who own the premium pass, or for an advert.</summary>
    public enum CaseType { Default, Premium, RewardedAds }

    /// <summary>What has to be reached before it is sold: completed levels, different items, or items of one collection.</summary>
    public enum ConditionsToBuy { None, PassAllLevels, AllItemsOpened, ItemsInOpenedByCollection }

    public int ID { get; init; }
    public string Key { get; init; } = "";
    /// <summary>The look of its model.</summary>
    public string MaterialTypeAssetReference { get; init; } = "";
    public SkinItemRarity CaseRarity { get; init; }
    public int Cost { get; init; } = 1;
    public CurrencyType PriceCurrency { get; init; }
    [JsonPropertyName("caseType")] public CaseType CaseTypeValue { get; init; }
    [JsonPropertyName("conditionsToBuy")] public ConditionsToBuy Condition { get; init; }
    public ItemCollectionName ItemCollectionName { get; init; } = ItemCollectionName.Simple;
    /// <summary>How much of the condition.</summary>
    public int Needed { get; init; }
    /// <summary>A weight for each rarity, the most common first.</summary>
    public float[] Chances { get; init; } = [100, 50, 35, 25, 12, 7, 3, .01f];
    /// <summary>What may be in it.</summary>
    [JsonRequired] public ItemChoice Items { get; init; } = new();

    // The reader adds the file and the line.
    void IJsonOnDeserialized.OnDeserialized()
    {
        if (!Finish.Addresses.Contains(MaterialTypeAssetReference))
            throw new JsonException($"The case \"{Key}\" looks like \"{MaterialTypeAssetReference}\", which is no finish.");
        if (ContainedItems.Count == 0) throw new JsonException($"The case \"{Key}\" is empty: there is no item like its \"items\".");
    }

    public string Name => LocalizationManager.GetLocalization($"case.{Key}");
    /// <summary>How payments for it are called in reports.</summary>
    public string TechName => $"case_{Key}";

    /// <summary>The rarest first.</summary>
    [JsonIgnore]
    public IReadOnlyList<SkinInfo> ContainedItems
    {
        get => field ??= [.. ItemsInformationController.Asset.Choose(Items).OrderByDescending(i => i.SkinItemRarity)];
        init;
    }

    /// <summary>The share of this rarity, from 0 to 1.</summary>
    public float GetDropChance(SkinItemRarity rarity) => Weights[(int)rarity] / GetAllChancePoints();

    /// <summary>The share of everything up to and with this rarity.</summary>
    public float CalculateSumDropChance(SkinItemRarity rarity) => Enumerable.Range(0, (int)rarity + 1).Sum(r => GetDropChance((SkinItemRarity)r));

    public float GetAllChancePoints() => Weights.Sum();

    float[] Weights => field ??= [.. Chances.Select((chance, rarity) => WeightOf((SkinItemRarity)rarity, chance))];

    float WeightOf(SkinItemRarity rarity, float chance)
    {
        if (!ContainedItems.Any(i => i.SkinItemRarity == rarity)) return 0; // what the case doesn't hold takes no share
        if (chance == 0) Log.Error($"{TechName} Case have skins this rarity: {rarity} but chance equals 0!");
        return chance;
    }

    public bool CanBuy() => Reached() >= Needed;

    /// <summary>How far the player is, like 3/10.</summary>
    public string GetAccessToCaseProgress() => Condition == ConditionsToBuy.None ? "100%" : $"{Reached()}/{Needed}";

    int Reached() => Condition switch
    {
        ConditionsToBuy.None => Needed,
        ConditionsToBuy.PassAllLevels => LevelsHandler.InstanceOrNone?.GetAllCompletedLevelsCount() ?? 0,
        ConditionsToBuy.AllItemsOpened => SaveManager.ALL_ITEMS_GOT_DICTIONARY.Count,
        ConditionsToBuy.ItemsInOpenedByCollection => GetCountInCollection(),
        _ => throw new ArgumentOutOfRangeException(nameof(Condition), Condition, null),
    };

    /// <summary>How often the player has received something of its collection.</summary>
    public int GetCountInCollection() => ItemsInformationController.Asset.GetCombinedSkinInfos()
        .Where(i => i.CollectionName == ItemCollectionName).Sum(i => SaveManager.ALL_ITEMS_GOT_DICTIONARY.GetValueOrDefault(i.ID));

    public bool IsEnoughCurrencyToBuy() => GameWallet.IsEnough(PriceCurrency, Cost);
}
