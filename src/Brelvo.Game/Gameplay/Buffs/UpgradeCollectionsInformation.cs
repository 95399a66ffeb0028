/*
 * Holds what research can give each collection, and the names and icons that windows show for it.
 * The data file is read once into Asset: the nested File record takes its shape, and Read turns
 * each entry into a CollectionUpgradeInfo. The Get methods search the lists and throw when nothing
 * fits, so callers need no null check.
 */
using Brelvo.Game.Items;

namespace Brelvo.Game.Gameplay.Buffs;

/// <summary>How the windows show a buff.</summary>
public sealed record BuffViewInfo(BuffType buffType, string buffNameLocalization, string Icon);
public sealed record MegaBuffViewInfo(MegaBuffType buffType, string buffNameLocalization, string Icon);

/// <summary>All that can be researched, in the order in which it is shown: data/minigames/research.jsonc.</summary>
public sealed class UpgradeCollectionsInformation
{
    /// <summary>
    /// Recipes are resolved here too, so a word that names neither a class nor an item makes the
    /// first use of this type fail with a TypeInitializationException.
    /// </summary>
    public static readonly UpgradeCollectionsInformation Asset = DataFile.Read<File>("minigames/research.jsonc").Read();

    public List<CollectionUpgradeInfo?> UpgradesInfoList { get; init; } = [];
    public List<BuffViewInfo> BuffViewInfos { get; init; } = [];
    public List<MegaBuffViewInfo> MegaBuffViewInfos { get; init; } = [];

    public CollectionUpgradeInfo GetCollectionUpgradeInfo(ItemCollectionName name)
    {
        // The first match wins, and a null entry throws only if the search reaches it before a
        // match.
        foreach (var info in UpgradesInfoList)
        {
            if (info == null) throw new InvalidDataException("Invalid collection data!");
            if (info.CollectionName == name) return info;
        }
        throw new KeyNotFoundException($"No collection found with name {name}");
    }

    public BuffViewInfo GetBuffViewInfo(BuffType type) =>
        BuffViewInfos.Find(v => v.buffType == type) ?? throw new KeyNotFoundException($"No buff view found for buff type: {type}");
    public MegaBuffViewInfo GetMegaBuffViewInfo(MegaBuffType type) =>
        MegaBuffViewInfos.Find(v => v.buffType == type) ?? throw new KeyNotFoundException($"No mega buff view found for buff type: {type}");

    /// <summary>
    /// First and Second add up: 10 and 5 percent of one type give 10 at level 1 and 15 from level 2
    /// on.
    /// </summary>
    sealed record Entry(ItemCollectionName Name, Dictionary<BuffType, float> First, Dictionary<BuffType, float> Second, MegaBuffType Mega, string[][] Recipes);

    /// <summary>The file as the designers write it.</summary>
    sealed record File(int[] Prices, Entry[] Collections, List<BuffViewInfo> Buffs, List<MegaBuffViewInfo> Megas)
    {
        /// <summary>
        /// The collections share one Prices array, so writing to it through one of them would
        /// change the price for all.
        /// </summary>
        public UpgradeCollectionsInformation Read() => new()
        {
            BuffViewInfos = Buffs, MegaBuffViewInfos = Megas,
            UpgradesInfoList = [.. Collections.Select(c => new CollectionUpgradeInfo
            {
                CollectionName = c.Name, LocalizationNameKey = Items.Windows.ItemCells.CollectionKey(c.Name), Prices = Prices,
                BuffLevel1Values = Values(c.First), BuffLevel2Values = Values(c.Second), Level3MegaBuff = c.Mega,
                Recipe = [.. c.Recipes.Select(SkinDifficultyCraftType.Read)],
            })],
        };

        static List<BuffValue> Values(Dictionary<BuffType, float> buffs) => [.. buffs.Select(b => new BuffValue(b.Key, b.Value))];
    }
}
