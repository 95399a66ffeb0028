namespace Brelvo.Game.Items;

/// <summary>The designers' list of every item there is.</summary>
public sealed class ItemsInformationController
{
    /// <param name="Knives">What a new player owns; a number twice is two copies.</param>
    /// <param name="ItemsToGift">What a gift code may hold.</param>
    /// <param name="ItemsCanBeInShowcase">What the knife showcase may offer.</param>
    public sealed record Lists(int[] Knives, int[] Hands, ItemChoice ItemsToGift, ItemChoice ItemsCanBeInShowcase);

    public static readonly ItemsInformationController Asset = new();

    readonly Dictionary<int, SkinInfo> _byID = [];
    readonly List<SkinInfo> _combinedSkinsList;

    ItemsInformationController()
    {
        _combinedSkinsList = [.. AllKnivesInGame, .. AllHandsInGame];
        foreach (var item in _combinedSkinsList) _byID.TryAdd(item.ID, item);
        (ItemsToGift, ItemsCanBeInShowcase) = (Choose(Start.ItemsToGift), Choose(Start.ItemsCanBeInShowcase));
    }

    public List<SkinInfo> AllKnivesInGame { get; } = ItemDesign.Read("items/knives.jsonc", SkinItemType.Knife);
    public List<SkinInfo> AllHandsInGame { get; } = ItemDesign.Read("items/hands.jsonc", SkinItemType.Hands);
    public Lists Start { get; } = DataFile.Read<Lists>("items/start.jsonc");
    public List<SkinInfo> ItemsToGift { get; }
    public List<SkinInfo> ItemsCanBeInShowcase { get; }

    /// <summary>All knives, then all hands. Read it, don't change it.</summary>
    public List<SkinInfo> GetCombinedSkinInfos() => _combinedSkinsList;

    public SkinInfo? Find(int id) => _byID.GetValueOrDefault(id);

    /// <summary>The items of these numbers, in their order.</summary>
    public List<SkinInfo> All(IEnumerable<int> ids) => [.. ids.Select(id => _byID[id])];

    /// <summary>Collection after collection, knives before hands.</summary>
    public List<SkinInfo> Choose(ItemChoice choice) => [.. _combinedSkinsList.GroupBy(i => i.CollectionName).SelectMany(c => c).Where(choice.Has)];

    /// <summary>What a recipe of this difficulty may ask for.</summary>
    public List<SkinInfo> GetCombinedSkinInfosByDifficultyForRecipe(SkinDifficulty difficulty) =>
        _combinedSkinsList.FindAll(i => i.SkinDifficulty == difficulty && i.CanBeInRecipes);
}
