namespace Brelvo.Game.Items.Crafting;

/// <summary>What crafting can give: a rarity, or one of the unique things that research has used up.</summary>
public enum CraftItemType { Uncommon, Rare, Mythical, Legendary, Ancient, ExceedinglyRare, RandomUnique, Prime }

/// <summary>
/// What may become of the things on the table. Each adds its row to the sums; what the player reads here is what the dice obey.
/// </summary>
public sealed class CraftChances
{
    static readonly int Kinds = Enum.GetValues<CraftItemType>().Length;

    readonly float[] _shares = new float[Kinds];

    static List<int> UsedUnique => SaveLaboratoryValues.USED_UNIQUE_ITEMS_IDS;

    public CraftChances(IReadOnlyCollection<SkinInfo> table)
    {
        if (table.Count == 0) return;
        var list = CraftItemsList.Asset;
        float hands = 0;
        foreach (var item in table)
        {
            var type = item.SkinItemType == SkinItemType.Knife ? list.Knife : list.Hands;
            (Knife, hands) = (Knife + type.Knife, hands + type.Hands);
            float[] row = list.SharesOf(item);
            for (int i = 0; i < Kinds; i++) _shares[i] += row[i];
        }
        Knife /= Knife + hands;

        // Nothing was used up: nothing can come back. And Prime is never made, its share goes to the rarest that is.
        int rarest = (int)(UsedUnique.Count > 0 ? CraftItemType.RandomUnique : CraftItemType.ExceedinglyRare);
        if (UsedUnique.Count == 0) _shares[(int)CraftItemType.RandomUnique] = 0;
        _shares[rarest] += _shares[(int)CraftItemType.Prime];
        _shares[(int)CraftItemType.Prime] = 0;
        float sum = _shares.Sum();
        for (int i = 0; i < Kinds; i++) _shares[i] /= sum;
    }

    /// <summary>That it becomes a knife and not hands; like all chances here from 0 to 1.</summary>
    public float Knife { get; }
    public float this[CraftItemType type] => _shares[(int)type];

    /// <summary>What it becomes this time. Nothing when the designers forgot to fill a rarity.</summary>
    public SkinInfo? Draw()
    {
        var type = Chance.Range(0f, 1) < Knife ? SkinItemType.Knife : SkinItemType.Hands;
        var rarity = DrawRarity(Chance.Range(0f, 1));
        var candidates = rarity == CraftItemType.RandomUnique ? Unique(type) : CraftItemsList.Asset.Find(type, SkinItemRarity.Uncommon + (int)rarity);
        if (candidates.Count > 0) return Chance.Pick(candidates);
        Log.Error($"data/items/craft.jsonc has no {rarity} {type} to craft.");
        return null;
    }

    CraftItemType DrawRarity(float at)
    {
        var last = CraftItemType.Uncommon;
        foreach (var type in Enum.GetValues<CraftItemType>())
        {
            if (this[type] <= 0) continue;
            last = type;
            if ((at -= this[type]) < 0) break;
        }
        return last;
    }

    /// <summary>Of the wanted kind if there is one.</summary>
    static List<SkinInfo> Unique(SkinItemType type)
    {
        var all = ItemsInformationController.Asset.All(UsedUnique);
        var wanted = all.FindAll(i => i.SkinItemType == type);
        return wanted.Count > 0 ? wanted : all;
    }
}
