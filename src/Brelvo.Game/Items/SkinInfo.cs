namespace Brelvo.Game.Items;

/// <summary>
/// One item of the collection: a knife, gloves or hands. Designers write them in data/items; what a wearer makes of one is in his <see cref="WornMaterials"/>.
/// </summary>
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

    /// <summary>
    /// The player's own light on it: the names that the shader has for the five values, and how far each may go. An empty name switches
    /// one off.
    /// </summary>
    public sealed class AnimatedShaderSettings
    {
        public string AnimatedTexBrightness { get; init; } = "_AnimatedTexBrightness";
        public string ScrollXSpeed { get; init; } = "_ScrollXSpeed";
        public string ScrollYSpeed { get; init; } = "_ScrollYSpeed";
        public string AnimatedTex { get; init; } = "";
        public string AnimatedTexColor { get; init; } = "";
        public string TriggerParameter { get; init; } = "";
        public float MinBrightness { get; init; }
        public float MaxBrightness { get; init; } = 1;
        public float MinSpeed { get; init; }
        public float MaxSpeed { get; init; } = 5;
        public int MinIntensity { get; init; } = 1;
        public int MaxIntensity { get; init; } = 5;
        public float MinColor { get; init; }
        public float MaxColor { get; init; } = 10;
        public bool Trigger { get; init; }
    }

    public int ID { get; init; }
    public string TextNameTranlation { get; init; } = "";
    public SkinItemType SkinItemType { get; init; }
    public SkinItemRarity SkinItemRarity { get; init; }
    public ItemCollectionName CollectionName { get; init; } = ItemCollectionName.Simple;
    /// <summary>Its form: a blade of data/items/blades.jsonc, or a <see cref="Glove"/>.</summary>
    public string Model { get; init; } = "";
    public SkinDifficulty SkinDifficulty { get; init; }
    /// <summary>Can neither be sold nor crafted away.</summary>
    public bool Unique { get; init; }
    /// <summary>Counts for more in crafting.</summary>
    public bool Special { get; init; }
    /// <summary>In no case, not crafted and not sold: it has to be given.</summary>
    public bool OnlyGiven { get; init; }
    public bool CanBeInRecipes { get; init; } = true;
    /// <summary>Hidden until the player had it once.</summary>
    public bool SecretItem { get; init; }
    /// <summary>How far a knife reaches, in metres, and how wide.</summary>
    public float HitDistance { get; init; } = 6;
    public float HitRadius { get; init; } = 1;
    /// <summary>What a won run pays while it is worn; 1 is no more than without.</summary>
    public float RewardsMultiplier { get; init; } = 1;
    /// <summary>Address of the material of its model.</summary>
    public string MaterialTypeAssetReference { get; init; } = "";
    public ItemMaterialLink[] ItemMaterialLinks { get; init; } = [];
    public bool IsAnimatedShader { get; init; }
    public AnimatedShaderSettings ShaderSettings { get; init; } = new();

    public string ItemName => LocalizationManager.GetLocalization(TextNameTranlation);
    /// <summary>For reports: the same in every language.</summary>
    public string EnglishName => LocalizationManager.GetEnglish(TextNameTranlation);

    /// <summary>A secret that he never had: its looks are not told.</summary>
    public bool IsUnknown => SecretItem && !WasReceived;
    /// <summary>The player has it, or had it once.</summary>
    public bool WasReceived => SaveManager.ALL_ITEMS_GOT_DICTIONARY.ContainsKey(ID);

    /// <summary>One copy more for the player, shown to him. Who gives it saves.</summary>
    public void AddToInventory() => Inventory.Of(SkinItemType).AddNewSkin(ID, true);
    public bool HasInInventory() => Inventory.Of(SkinItemType).ContainsInInventory(this);

    public bool HasMaterialLink(string meshID) => meshID != "" && ItemMaterialLinks.Any(l => l.MeshRendererID == meshID);
}
