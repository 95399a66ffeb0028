namespace Brelvo.Game.Items;

/// <summary>One item of the collection: a knife, gloves or hands. Designers write them in data/items; what a wearer makes of one is in his <see cref="WornMaterials"/>.</summary>
public class SkinInfo
{
    /// <summary>A material of its own for one mesh of the model.</summary>
    public sealed class ItemMaterialLink
    {
        public string MeshRendererID { get; init; } = "";
        public string MaterialTypeAssetReference { get; init; } = "";
        /// <summary>Only the renderer's slots whose flag is set take the item's material.</summary>
        public bool ChangeMaterialsByIndex { get; init; }
        public bool[] ChangeMaterialByIndexValues { get; init; } = [];
    }

    public int ID { get; init; }
    public string TextNameTranlation { get; init; } = "";
    public SkinItemType SkinItemType { get; init; }
    public SkinItemRarity SkinItemRarity { get; init; }
    /// <summary>How far a knife reaches, in metres, and how wide.</summary>
    public float HitDistance { get; init; } = 6;
    public float HitRadius { get; init; } = 1;
    /// <summary>What a won run pays while it is worn; 1 is no more than without.</summary>
    public float RewardsMultiplier { get; init; } = 1;
    /// <summary>Address of the material of its model.</summary>
    public string MaterialTypeAssetReference { get; init; } = "";
    public ItemMaterialLink[] ItemMaterialLinks { get; init; } = [];

    public string ItemName => LocalizationManager.GetLocalization(TextNameTranlation);

    public bool HasMaterialLink(string meshID) => meshID != "" && ItemMaterialLinks.Any(l => l.MeshRendererID == meshID);
}
