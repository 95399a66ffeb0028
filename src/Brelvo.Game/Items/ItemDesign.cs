namespace Brelvo.Game.Items;

/// <summary>An item as designers write it. All that its rarity brings with it stands once, in data/items/rarities.jsonc.</summary>
/// <param name="Tone">Of its collection's finish.</param>
/// <param name="Of">Its collection.</param>
sealed record ItemDesign(
    int Id, string Key, string Model, string Tone, ItemCollectionName Of = ItemCollectionName.Simple, SkinItemRarity Rarity = SkinItemRarity.Common,
    float HitDistance = 6, float HitRadius = 1, bool CanBeInRecipes = true, bool SecretItem = false,
    bool Unique = false, bool Special = false, bool OnlyGiven = false)
{
    /// <param name="Recipe">How hard a recipe is that asks for one.</param>
    /// <param name="Pays">What a won run pays while one is worn.</param>
    /// <param name="Moves">The player can tune its light.</param>
    sealed record Step(SkinDifficulty Recipe, float Pays, bool Moves = false);

    static readonly Dictionary<SkinItemRarity, Step> Steps = DataFile.Read<Dictionary<SkinItemRarity, Step>>("items/rarities.jsonc");

    public static List<SkinInfo> Read(string file, SkinItemType type) => [.. DataFile.Read<ItemDesign[]>(file).Select(item => item.Build(type))];

    SkinInfo Build(SkinItemType type)
    {
        var step = Steps[Rarity];
        return new()
        {
            ID = Id, TextNameTranlation = $"items.{Key}", SkinItemType = type, SkinItemRarity = Rarity, CollectionName = Of, Model = Model,
            HitDistance = HitDistance, HitRadius = HitRadius, CanBeInRecipes = CanBeInRecipes,
            SecretItem = SecretItem, Unique = Unique, Special = Special, OnlyGiven = OnlyGiven,
            SkinDifficulty = step.Recipe, RewardsMultiplier = step.Pays, IsAnimatedShader = step.Moves,
            ShaderSettings = step.Moves ? new() { AnimatedTex = "_AnimatedTex", AnimatedTexColor = "_AnimatedColor", TriggerParameter = "_StageLight" } : new(),
            MaterialTypeAssetReference = $"Finishes/{DataFile.NameOf(Of)}/{Tone}/{(int)Rarity}{(type == SkinItemType.Hands ? "/worn" : "")}",
        };
    }
}
