namespace Brelvo.Game.Items;

/// <summary>One item of the collection: a knife, gloves or hands. Designers write them in data/items.</summary>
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
        internal Material? Material;
    }

    LocalAssetLoader? _localAssetLoader;
    Material? _material;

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

    public async Task<Material?> LoadMaterial(bool loadShaderValues)
    {
        if (_material != null) return _material;
        if (MaterialTypeAssetReference == "") { Log.Error("Material Icon Reference is NULL! " + ItemName); return null; }
        _material = await Loader.LoadMaterialAsset(MaterialTypeAssetReference);
        if (loadShaderValues) await LoadShaderSavedValue();
        return _material;
    }

    public async Task<Material?> LoadMaterial(string meshID, bool loadShaderValues)
    {
        var link = ItemMaterialLinks.First(l => l.MeshRendererID == meshID);
        if (link.Material != null) return link.Material;
        if (link.MaterialTypeAssetReference == "") { Log.Error("Material Reference is NULL! " + ItemName); return null; }
        link.Material = await Loader.LoadMaterialAsset(link.MaterialTypeAssetReference);
        if (loadShaderValues) await LoadShaderSavedValue();
        return link.Material;
    }

    /// <summary>The material as the player tuned it; nothing for an item that can't be tuned, as all of them still are.</summary>
    public Task<Material?> LoadShaderSavedValue() => Task.FromResult<Material?>(null);
    /// <summary>The same as another player tuned it.</summary>
    public Task<Material?> LoadShaderSavedValue(ShaderSettingsSendValues values) => Task.FromResult<Material?>(null);

    LocalAssetLoader Loader => _localAssetLoader ??= new();
}
